import { isNative } from './nativeViews';
import { roleOf } from './roles';
import { isHidden, nameOf } from './sight';
import { isField, isWindow, lineage, type View } from './views';

/** What VoiceOver has no word for. */
const unknownToIphones = ['tab', 'alert', 'timer', 'listitem'];

const controls = ['button', 'checkbox', 'link', 'menuitem', 'option', 'radio', 'switch', 'tab'];
/** Whoever hears what they hold can do without their names, which phones don't say. */
const groups = ['alertdialog', 'dialog', 'group', 'list', 'main', 'radiogroup', 'tablist'];

/** What surrounds a view in its window. */
export function* around(view: View) {
  for (const part of lineage(view.family.parent)) {
    yield part;
    if (isWindow(part)) return;
  }
}

/** A screen reader goes there as a whole, with all that it holds. On Android it does to whatever can be pressed, too. */
export function isWhole(view: View, isAndroid: boolean) {
  const { accessible, focusable } = view.props;
  const isMeant = accessible === true || (isAndroid && focusable === true);
  return (isMeant || isField(view)) && isNative(view, isAndroid);
}

export const isPart = (view: View, isAndroid: boolean) =>
  [...around(view)].some((part) => isWhole(part, isAndroid));

/** The name of a view, its value, what it is and how it stands, as a screen reader says it. */
export function speechOf(view: View, isAndroid: boolean) {
  const { selected, checked } = view.props.accessibilityState ?? {};
  const role = roleOf(view) ?? '';
  const isKnown = isAndroid || !unknownToIphones.includes(role);
  const value = view.props.accessibilityValue?.text;
  return [nameOf(view), value, isKnown && role, selected && 'selected', checked && 'checked']
    .filter(Boolean)
    .join(', ');
}

/** What keeps somebody from a view who can't see it. */
function* obstaclesTo(view: View, isAndroid: boolean) {
  const {
    accessibilityLabel,
    accessibilityLiveRegion = 'none',
    onAccessibilityEscape,
    focusable,
  } = view.props;
  const role = roleOf(view) ?? '';
  const isThere = isNative(view, isAndroid);
  if (onAccessibilityEscape && !isThere) yield 'its way out leads nowhere';
  if (isAndroid && accessibilityLiveRegion !== 'none' && !isThere) yield 'its changes are not heard';
  if (controls.includes(role)) {
    if (!nameOf(view)) yield 'it has no name';
    if (isAndroid && !focusable) yield 'it takes no press';
    if (!isAndroid && isPart(view, isAndroid)) yield 'it is a part of something else';
    if (!isAndroid && unknownToIphones.includes(role)) yield 'it sounds like a text';
  } else if (accessibilityLabel && !groups.includes(role)) {
    const isHeard = isAndroid || isWhole(view, isAndroid) || isPart(view, isAndroid);
    if (!isThere || !isHeard) yield 'its name is not heard';
  }
}

/** What nobody could hear or press who doesn't see it. */
export const unheardIn = (views: Iterable<View>, isAndroid: boolean) =>
  [...views].flatMap((view) => {
    const obstacles = [...obstaclesTo(view, isAndroid)];
    if (obstacles.length === 0 || isHidden(view)) return [];
    // What has no name is found by the words around it.
    const name = [view, ...around(view)].map(nameOf).find(Boolean);
    return `${roleOf(view) ?? view.name} "${name}": ${obstacles.join(', ')}`;
  });
