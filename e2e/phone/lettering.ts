import type { Phone } from './phone';
import { isFromRight, textOf, type View } from './views';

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
