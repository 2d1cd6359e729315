let isOpening = false;

/** For whoever opens a screen: it takes the focus, since what was pressed lies behind it. Tabs keep theirs. */
export function opensScreen() {
  isOpening = true;
}

/** Answers once whether the screen that comes into view was opened so. */
export function wasOpened() {
  const was = isOpening;
  isOpening = false;
  return was;
}
