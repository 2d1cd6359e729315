const DOUBLE_TAP = { time: 350, distance: 30 };

const controlAt = (press: MouseEvent) =>
  press.target instanceof Element
    ? press.target.closest('button, a, input, textarea, [role], [tabindex]')
    : null;

/** Mice count their clicks, fingers don't. */
function isSecondOf(first: MouseEvent, press: MouseEvent) {
  const isTouch = press instanceof PointerEvent && press.pointerType === 'touch';
  if (!isTouch) return press.detail > 1;
  return (
    press.timeStamp - first.timeStamp < DOUBLE_TAP.time &&
    Math.hypot(press.clientX - first.clientX, press.clientY - first.clientY) < DOUBLE_TAP.distance
  );
}

/**
 * A browser shows the next screen within a double press, without the transition that phones have. The second press was
 * meant for the control that has gone: it must not reach the one that stands there now.
 */
export function ignoreStrayPresses() {
  let first: { press: MouseEvent; control: Element | null } | undefined;

  document.addEventListener(
    'click',
    (press) => {
      const control = controlAt(press);
      if (first && control !== first.control && isSecondOf(first.press, press)) {
        press.preventDefault();
        press.stopPropagation();
        return;
      }
      first = { press, control };
    },
    { capture: true },
  );
}
