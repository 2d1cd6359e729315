import { ARROWS_CHOOSE } from '../choiceGroups';
import { isLayoutRightToLeft } from '../direction';

const choices = ['radio', 'checkbox', 'switch', 'option', 'tab'].map((role) => `[role=${role}]`).join();

const radiosIn = (group: Element) => [...group.querySelectorAll<HTMLElement>('[role=radio]')];

const stepOf = (key: string) => {
  if (key === 'ArrowDown') return 1;
  if (key === 'ArrowUp') return -1;
  if (key === 'ArrowRight') return isLayoutRightToLeft() ? -1 : 1;
  if (key === 'ArrowLeft') return isLayoutRightToLeft() ? 1 : -1;
  return 0;
};

const isChosen = (radio: HTMLElement) => radio.getAttribute('aria-checked') === 'true';

/** What the Tab key passes in a group: all but the radio that has the focus, else the chosen one, else the first. */
function passedIn(group: Element) {
  const radios = radiosIn(group);
  // Others can't be pressed.
  const stops = radios.filter(({ tabIndex }) => tabIndex === 0);
  const stop = radios.find((radio) => radio === document.activeElement) ?? stops.find(isChosen) ?? stops[0];
  return stops.filter((radio) => radio !== stop);
}

/** The Tab key takes each group of radio buttons as one stop. It moves on as soon as this has run. */
function passGroups() {
  const passed = [...document.querySelectorAll('[role=radiogroup]')].flatMap(passedIn);
  for (const radio of passed) radio.tabIndex = -1;
  setTimeout(() => {
    for (const radio of passed) radio.tabIndex = 0;
  });
}

/** Drawn choices answer to the keys of the browser's own: the space bar chooses, arrows move among radio buttons. */
export function listenToChoiceKeys() {
  document.addEventListener('keydown', (press) => {
    if (press.key === 'Tab') return passGroups();
    const control = press.target;
    if (!(control instanceof HTMLElement) || !control.matches(choices)) return;
    if (press.key === ' ') {
      press.preventDefault();
      control.click();
      return;
    }
    const group = control.closest('[role=radiogroup]');
    if (!group) return;
    const radios = radiosIn(group);
    const step = stepOf(press.key);
    if (!step) return;
    press.preventDefault();
    const next = radios[radios.indexOf(control) + step];
    next?.focus();
    if (group.id.startsWith(ARROWS_CHOOSE)) next?.click();
  });
}
