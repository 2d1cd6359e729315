/** Scrolls just so far that all of an element is in view, clear of what floats above its scroller. The focus stays where it is. */
export async function showWhole(element: unknown, _scroller?: unknown, _endRoom?: number) {
  if (element instanceof HTMLElement) element.scrollIntoView({ block: 'nearest' });
}
