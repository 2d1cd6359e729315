import { isParagraph, type Props, type View } from './views';

const isColored = (color: unknown) => typeof color === 'number' && color >>> 24 !== 0;
const isTrue = (value: unknown) => value === true;
const isOther =
  (...usual: unknown[]) =>
  (value: unknown) =>
    !usual.includes(value);
const isAny = () => true;

/** What makes a plain `View` a native one, by the name of the property and its value. */
const draws: Record<string, (value: unknown) => boolean> = {
  accessible: isTrue,
  accessibilityElementsHidden: isTrue,
  accessibilityViewIsModal: isTrue,
  backgroundColor: isColored,
  boxShadow: isAny,
  collapsable: isOther(true),
  display: isOther('flex'),
  experimental_backgroundImage: isAny,
  filter: isAny,
  importantForAccessibility: isOther('auto'),
  nativeID: isAny,
  opacity: isOther(1),
  outlineWidth: isOther(0),
  overflow: isOther('visible'),
  pointerEvents: isOther('auto', 'box-none'),
  removeClippedSubviews: isTrue,
  shadowColor: isColored,
  testID: isAny,
  transform: isAny,
  zIndex: isAny,
};

const drawsOnAndroid: typeof draws = { elevation: isOther(0), focusable: isTrue };

const isBorder = (name: string) => /^border.*Width$/.test(name);
const listensToTouches = (name: string) => /^on(Click|Pointer|Touch|Responder|(Start|Move)Should)/.test(name);

const isDrawn = (props: Props, isAndroid: boolean) =>
  Object.entries(props).some(
    ([name, value]) =>
      draws[name]?.(value) ||
      (isAndroid && drawsOnAndroid[name]?.(value)) ||
      isBorder(name) ||
      listensToTouches(name),
  );

/**
 * Whether the system knows a view at all. Of a `View` that only places others React Native makes none, and whatever the
 * application says of it is lost.
 */
export const isNative = (view: View, isAndroid: boolean) =>
  view.name === 'RCTView'
    ? isDrawn(view.props, isAndroid) || view.family.parent?.props.collapsableChildren === false
    : isParagraph(view) || !view.name.endsWith('Text');
