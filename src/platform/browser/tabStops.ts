export const radiosIn = (group: Element) => [...group.querySelectorAll<HTMLElement>('[role=radio]')];

const isChosen = (radio: HTMLElement) => radio.getAttribute('aria-checked') === 'true';

/** All but the radio that has the focus, else the chosen one, else the first. */
function passedIn(group: Element) {
  const radios = radiosIn(group);
  // Others can't be pressed.
  const stops = radios.filter(({ tabIndex }) => tabIndex === 0);
  const stop = radios.find((radio) => radio === document.activeElement) ?? stops.find(isChosen) ?? stops[0];
  return stops.filter((radio) => radio !== stop);
}

const controls = 'button, a, input, textarea, [tabindex="0"]';

/** Firefox stops at whatever scrolls, which is of use only where nothing in it takes the focus. */
const scrollsAroundControls = (box: HTMLElement) =>
  !box.hasAttribute('tabindex') &&
  (box.scrollHeight > box.clientHeight || box.scrollWidth > box.clientWidth) &&
  box.querySelector(controls) !== null;

/**
 * The Tab key takes each group of radio buttons as one stop, and what scrolls around controls as none. It moves on as soon as this
 * has run.
 */
export function skipStops() {
  const radios = [...document.querySelectorAll('[role=radiogroup]')].flatMap(passedIn);
  const scrollers = [...document.querySelectorAll<HTMLElement>('div, ul')].filter(scrollsAroundControls);
  for (const passed of [...radios, ...scrollers]) passed.tabIndex = -1;
  setTimeout(() => {
    for (const radio of radios) radio.tabIndex = 0;
    for (const scroller of scrollers) scroller.removeAttribute('tabindex');
  });
}
