import { type Press, strayPresses } from '../strayPresses';

// Whatever takes a press can have the focus; a dialog has it only until something in it does.
const controls = 'button, a, input, textarea, [tabindex]:not(dialog)';
const fields = 'input, textarea, [contenteditable]';

/** What can't be pressed for now is none. */
function controlOf({ target }: Event) {
  const control = target instanceof Element ? target.closest(controls) : null;
  return control?.ariaDisabled === 'true' ? null : control;
}

/** With whether it is on, where it is a switch or a choice. */
const nameOf = (control: Element | null) =>
  [control?.getAttribute('aria-label') ?? control?.textContent, control?.ariaChecked].join(' ');

function middleOf(control: Element) {
  const { x, y, width, height } = control.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
}

/** Fast networks show the next screen, or the next state of a button, within a double press. */
export function ignoreStrayPresses() {
  const isStray = strayPresses();
  let isMouse = false;
  /** What had the focus as the key went down that may still be held. */
  let heldOn: Element | null = null;

  function ignore(event: Event) {
    event.preventDefault();
    event.stopPropagation();
  }

  function judge(event: Event, press: Pick<Press, 'x' | 'y' | 'isSecond'>) {
    const control = controlOf(event);
    const isChoice = typeof control?.ariaChecked === 'string';
    if (isStray({ ...press, at: event.timeStamp, control, name: nameOf(control), isChoice })) ignore(event);
  }

  const listen = { capture: true };
  document.addEventListener(
    'pointerdown',
    ({ pointerType }) => {
      isMouse = pointerType === 'mouse';
    },
    listen,
  );
  document.addEventListener(
    'click',
    (press) => {
      // Keys and scripts bring about clicks too, which count none.
      if (press.detail === 0) return;
      // Mice count their clicks, by what the user has set as the time of a double one.
      judge(press, { x: press.clientX, y: press.clientY, isSecond: isMouse ? press.detail > 1 : undefined });
    },
    listen,
  );
  document.addEventListener(
    'keydown',
    (press) => {
      const control = controlOf(press);
      if (!press.repeat) heldOn = control;
      if ((press.key !== 'Enter' && press.key !== ' ') || !control || control.matches(fields)) return;
      if (control === heldOn) judge(press, middleOf(control));
      else ignore(press);
    },
    listen,
  );
}
