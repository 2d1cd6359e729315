/** Once it is drawn, and unless something in it has the focus already. */
export function focusOn(view: unknown) {
  requestAnimationFrame(() => {
    if (!(view instanceof HTMLElement) || view.contains(document.activeElement)) return;
    // For this once: presses on it must not take the focus from what stands in it.
    view.tabIndex = -1;
    view.focus({ preventScroll: true });
    view.addEventListener('blur', () => view.removeAttribute('tabindex'), { once: true });
  });
}

/** What had the focus as each open dialog came. */
const openers = new Map<Element, Element>();

/** What had the focus as screens were opened above it, the last one at the end. */
let left: readonly Element[] = [];

/** By entries that have gone from a list with something of these in them: the others, the nearest first. */
const neighbours = new WeakMap<Element, readonly Element[]>();

/** An element, or what has taken its place: the next entry of a list that it went from. */
function inPlaceOf(element: Element | null): Element | undefined {
  if (!element || element.isConnected) return element ?? undefined;
  const heirs = neighbours.get(element);
  return heirs ? heirs.find(({ isConnected }) => isConnected) : inPlaceOf(element.parentElement);
}

/** Before a dialog takes the focus. Answers what gives it back once the dialog has closed. */
export function lendFocus(dialog: Element) {
  const opener = document.activeElement;
  if (opener && !dialog.contains(opener)) openers.set(dialog, opener);
  return () => {
    const lender = openers.get(dialog);
    openers.delete(dialog);
    // The browser gives it back to what is still there.
    if (lender && !lender.isConnected) focusOn(inPlaceOf(lender));
  };
}

/** Before a screen opens above what was pressed. */
export function leaveFocus() {
  let pressed = document.activeElement;
  for (let dialog = pressed?.closest('dialog'); dialog; dialog = pressed?.closest('dialog')) {
    pressed = openers.get(dialog) ?? null;
  }
  if (pressed && pressed !== document.body) left = [...left.filter((one) => one !== pressed), pressed];
}

/** Back in a view: whatever was pressed there last has the focus again, unless something else has it by now. */
export function returnFocus(view: unknown) {
  if (!(view instanceof HTMLElement)) return;
  // The bar below the screens belongs to all of them.
  const isHere = (one: Element | undefined) => one && (view.contains(one) || !one.closest('[role=main]'));
  const pressed = left.findLast((one) => isHere(inPlaceOf(one)));
  if (!pressed) return;
  left = left.slice(0, left.indexOf(pressed));
  requestAnimationFrame(() => {
    const present = inPlaceOf(pressed);
    if (document.activeElement !== document.body || !(present instanceof HTMLElement)) return;
    if (present === pressed) present.focus({ preventScroll: true });
    else focusOn(present);
  });
}

/** Before an entry goes from its list: where it holds the focus, the next entry gets it. */
export function passFocus(entry: unknown) {
  if (!(entry instanceof HTMLElement)) return;
  const holders = [document.activeElement, ...openers.values(), ...left];
  if (!holders.some((one) => entry.contains(one))) return;
  const entries = [...(entry.closest('[role=list]')?.querySelectorAll('[role=listitem]') ?? [])];
  const place = entries.indexOf(entry);
  neighbours.set(entry, [...entries.slice(place + 1), ...entries.slice(0, place).reverse()]);
  if (entry.contains(document.activeElement)) requestAnimationFrame(() => focusOn(inPlaceOf(entry)));
}
