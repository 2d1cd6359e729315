const focusable = 'input, textarea, button, [tabindex]';

/** How far below the window's top an element begins. */
export const topOf = async (element: unknown) =>
  element instanceof HTMLElement ? element.getBoundingClientRect().top : 0;

/** Scrolls to a part of a form and gives it the focus, or else to the first control in it. */
export async function bringIntoView(element: unknown, _scroller?: unknown) {
  if (!(element instanceof HTMLElement)) return;
  element.scrollIntoView({ block: 'center' });
  const control = element.matches(focusable) ? element : element.querySelector<HTMLElement>(focusable);
  control?.focus({ preventScroll: true });
}
