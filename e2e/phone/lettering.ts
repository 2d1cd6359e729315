import { lineOf, sizeOf } from './layout';
import type { Phone } from './phone';
import { fieldText, isField, isFromRight, type Props, textOf, type View } from './views';

const words = new Intl.Segmenter('en', { granularity: 'word' });

const firstLarge = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

const capitalized = {
  android: (text: string) => Array.from(words.segment(text), ({ segment }) => firstLarge(segment)).join(''),
  // All letters after the first become small.
  ios: (text: string) => text.toLowerCase().split(' ').map(firstLarge).join(' '),
};

/** Digits keep their order; all between them goes by the line. What is set apart is a piece of its own. */
const pieces = /\u2066[^\u2069]*\u2069|\d+(?:[:.,/+-]\d+)*|./gsu;

/** A text as its letters stand from left to right; among letters that run from the right, as it is. */
export function lettering(view: View, { platform, isRightToLeft }: Phone) {
  const { textTransform, writingDirection } = view.props;
  const text = textOf(view);
  const cased = textTransform === 'capitalize' ? capitalized[platform](text) : text;
  // Android goes by the layout where no letter says otherwise, whatever the style does.
  const isSettled = /\p{L}/u.test(text) || (platform === 'ios' && writingDirection === 'ltr');
  const isTurned = !isSettled && isFromRight(view, isRightToLeft);
  const drawn = isTurned ? (cased.match(pieces) ?? []).reverse().join('') : cased;
  return drawn.replace(/[\u2066\u2069]/g, '');
}

const arabic = /[\u0600-\u06ff]/;
const arabicOrIndian = /[\u0600-\u06ff\u0900-\u09ff]/;

/** How far the strokes of a text reach from the lowest to the highest, in sizes of its letters. */
function reachOf(text: string, { fontFamily }: Props, { isAndroid, languages }: Phone) {
  if (isAndroid) return arabicOrIndian.test(text) ? 1.4 : 1;
  // The application's own faces have no Arabic letters: an iPhone takes those that the languages of its owner are written in.
  const isLeftToPhone = arabic.test(text) && !String(fontFamily).startsWith('GeezaPro');
  return isLeftToPhone && languages.some((language) => language.startsWith('ur')) ? 2.5 : 1;
}

/** What a text or field shows, piece by piece, each with all that is said of its letters. */
function* piecesOf(view: View, around: Props = {}): Generator<[text: string, props: Props]> {
  const props = { ...around, ...view.props };
  if (isField(view)) yield [fieldText(view) || (props.placeholder ?? ''), props];
  else if (props.text) yield [props.text, props];
  for (const child of view.children) yield* piecesOf(child, props);
}

/** Whether strokes are lost that reach out of a text's box. Only Android can draw them there. */
export function losesStrokes(view: View, phone: Phone) {
  const { overflow, padding, paddingVertical = padding } = view.props;
  if (phone.isAndroid && overflow === 'visible') return false;
  // What is typed into an iPhone keeps to the inside of its field.
  const room = isField(view) && !phone.isAndroid ? 0 : 2 * Number(paddingVertical ?? 0);
  return [...piecesOf(view)].some(
    ([text, props]) =>
      props.lineHeight !== undefined &&
      lineOf(props, phone.window) + room < sizeOf(props, phone.window) * reachOf(text, props, phone),
  );
}
