// Browsers tell of Back and Forward once the page has gone there, and of the application's own steps in the same way. So each entry of the
// history carries its place: a step to another one is the browser's. Where it is held the page returns, and no screen hears of either.

interface Listener {
  /** What happens in place of the step. */
  back: () => unknown;
  layer: number;
}

let listeners: readonly Listener[] = [];

/** A step as the browser takes it. */
const go = (steps: number) => History.prototype.go.call(history, steps);

/** Where the application stands. */
let place = 0;
/** Where a step of its own leads. */
let destination: number | undefined;
/** What waits for the page's return: until then it stands elsewhere than the application. */
let waiting: (() => unknown)[] | undefined;

/** For one return, in milliseconds: a busy Firefox takes most of a second. */
const PATIENCE = 1000;
/** Presses on a busy page arrive together, so many milliseconds apart at most: they mean one. */
const SETTLES = 50;
let nextTry: ReturnType<typeof setTimeout> | undefined;

function onceReturned(change: () => unknown) {
  if (waiting) waiting.push(change);
  else change();
}

function goOn() {
  clearTimeout(nextTry);
  const changes = waiting ?? [];
  waiting = undefined;
  for (const change of changes) change();
}

/** Whoever presses Back again meanwhile may lead it astray: then once more. */
function returnToPlace(tries = 2) {
  const steps = place - (history.state?.place ?? place);
  // A step to where it stands would load the page anew.
  if (steps === 0 || tries === 0) return goOn();
  go(steps);
  // A page that was busy for so long has the timer first: what it returns by arrives right after it.
  nextTry = setTimeout(() => {
    nextTry = setTimeout(returnToPlace, SETTLES, tries - 1);
  }, PATIENCE);
}

/** Only steps within the application can be held: whoever stands on its first entry gets one more to the same page. */
function makeRoom() {
  if (place === 0) history.pushState(history.state, '');
}

const topmost = () =>
  listeners.reduce<Listener | undefined>((top, one) => (top && top.layer > one.layer ? top : one), undefined);

function hear(step: PopStateEvent) {
  const to: number | undefined = step.state?.place;
  if (to === undefined) {
    // Somebody has written a "#" behind the address, which makes a new entry.
    place += 1;
    history.replaceState(step.state, '');
    return;
  }
  if (to !== place && !waiting) {
    const isOwn = to === destination;
    destination = undefined;
    const listener = topmost();
    if (isOwn || !listener) {
      place = to;
      // What floats may have come while the application was on its way.
      if (listener?.layer) makeRoom();
      return;
    }
    waiting = [listener.back];
    // The next press on a busy page arrives right after this one: a return that met it would have Chromium break off all that is on its
    // way. From the first entry that press leaves the application, unless the page returns at once.
    if (to > 0) nextTry = setTimeout(returnToPlace, SETTLES);
    else returnToPlace();
  }
  step.stopImmediatePropagation();
  if (to === place) goOn();
}

/**
 * Some browsers ask before they go. Whoever presses Back again while a busy page still returns would have it loaded anew there, which
 * breaks off all that is on its way: so it returns only where it must.
 */
function hold(step: NavigateEvent) {
  if (step.navigationType !== 'traverse' || !step.userInitiated || !step.cancelable || waiting) return;
  const listener = topmost();
  if (!listener) return;
  step.preventDefault();
  waiting = [listener.back];
  nextTry = setTimeout(returnToPlace, SETTLES);
}

/** Comes before anything makes entries or hears of steps. */
export function listenToBack() {
  const { pushState, replaceState } = History.prototype;
  place = history.state?.place ?? 0;
  history.pushState = (state, title, url) =>
    onceReturned(() => {
      place += 1;
      pushState.call(history, { ...state, place }, title, url);
    });
  history.replaceState = (state, title, url) =>
    onceReturned(() => replaceState.call(history, { ...state, place }, title, url));
  history.go = (steps = 0) =>
    onceReturned(() => {
      destination = place + steps;
      go(steps);
    });
  history.replaceState(history.state, '');
  addEventListener('popstate', hear, { capture: true });
  window.navigation?.addEventListener('navigate', hold);
}

/**
 * From here on the browser's Back and Forward do this instead of leaving the screen, until it is stopped. The topmost `layer` comes
 * first: 0 for the screens, more for what floats above them.
 */
export function onBack(back: () => unknown, layer = 0) {
  const listener = { back, layer };
  listeners = [...listeners, listener];
  if (layer > 0) makeRoom();
  return () => {
    listeners = listeners.filter((one) => one !== listener);
  };
}
