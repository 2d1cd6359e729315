import { ARROWS_CHOOSE } from '../choiceGroups';
import { isLayoutRightToLeft } from '../direction';
import { radiosIn, skipStops } from './tabStops';

const choices = ['radio', 'checkbox', 'switch', 'option', 'tab'].map((role) => `[role=${role}]`).join();

const stepOf = (key: string) => {
  if (key === 'ArrowDown') return 1;
  if (key === 'ArrowUp') return -1;
  if (key === 'ArrowRight') return isLayoutRightToLeft() ? -1 : 1;
  if (key === 'ArrowLeft') return isLayoutRightToLeft() ? 1 : -1;
  return 0;
};

/** Drawn choices answer to the keys of the browser's own: the space bar chooses, arrows move among radio buttons. */
export function listenToChoiceKeys() {
  document.addEventListener('keydown', (press) => {
    if (press.key === 'Tab') return skipStops();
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
