let isSilent = false;

/** Has the browser ask before the page is closed or loaded again while that would lose something. */
export function askBeforeUnload(wouldLose: () => boolean) {
  addEventListener('beforeunload', (event) => {
    if (isSilent || !wouldLose()) return;
    event.preventDefault();
    // Chrome before 119 asks for this alone.
    event.returnValue = true;
  });
}

/** For steps of the application itself, which ask nobody. Those that open another program leave the page where it is. */
export function leaveSilently(step: () => void) {
  isSilent = true;
  step();
  setTimeout(() => {
    isSilent = false;
  }, 1000);
}
