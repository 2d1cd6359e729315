/** Lets a control's content be removed by keyboard where a finger would press long; the result ends it. */
export function onDeleteKey(element: unknown, remove: () => void) {
  if (!(element instanceof HTMLElement)) return;
  const listen = ({ key }: KeyboardEvent) => {
    if (key === 'Delete' || key === 'Backspace') remove();
  };
  element.addEventListener('keydown', listen);
  return () => element.removeEventListener('keydown', listen);
}
