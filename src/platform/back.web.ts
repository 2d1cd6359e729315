/** Hears the browser's Back before the screens do; the listener answers true where nothing else shall come of it. */
export function onBack(listener: () => boolean) {
  const { navigation } = window;
  if (!navigation) return () => {};
  const onMove = (move: NavigateEvent) => {
    // What floats above the screen has taken it already.
    if (move.defaultPrevented || move.navigationType !== 'traverse' || !move.userInitiated) return;
    if (move.cancelable && listener()) move.preventDefault();
  };
  navigation.addEventListener('navigate', onMove);
  return () => navigation.removeEventListener('navigate', onMove);
}
