import { ARROWS_CHOOSE } from '../choiceGroups';
import { isLayoutRightToLeft } from '../direction';

const choices = ['radio', 'checkbox', 'switch', 'option', 'tab'].map((role) => `[role=${role}]`).join();

const stepOf = (key: string) => {
  if (key === 'ArrowDown') return 1;
  if (key === 'ArrowUp') return -1;
  if (key === 'ArrowRight') return isLayoutRightToLeft() ? -1 : 1;
  if (key === 'ArrowLeft') return isLayoutRightToLeft() ? 1 : -1;
  return 0;
};

/** The Tab key takes a group of radio buttons as one stop. It moves on as soon as this has run. */
function leaveOut(radios: HTMLElement[]) {
  const stops = radios.filter(({ tabIndex }) => tabIndex === 0);
  for (const stop of stops) stop.tabIndex = -1;
  setTimeout(() => {
    for (const stop of stops) stop.tabIndex = 0;
  });
}

/** Drawn choices answer to the keys of the browser's own: the space bar chooses, arrows move among radio buttons. */
export function listenToChoiceKeys() {
  document.addEventListener('keydown', (press) => {
    const control = press.target;
    if (!(control instanceof HTMLElement) || !control.matches(choices)) return;
    if (press.key === ' ') {
      press.preventDefault();
      control.click();
      return;
    }
    const group = control.closest('[role=radiogroup]');
    if (!group) return;
    const radios = [...group.querySelectorAll<HTMLElement>('[role=radio]')];
    if (press.key === 'Tab') leaveOut(radios.filter((radio) => radio !== control));
    const step = stepOf(press.key);
    if (!step) return;
    press.preventDefault();
    const next = radios[radios.indexOf(control) + step];
    next?.focus();
    if (group.id.startsWith(ARROWS_CHOOSE)) next?.click();
  });
}
