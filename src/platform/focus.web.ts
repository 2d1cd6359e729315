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
