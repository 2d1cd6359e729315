/** What the service has against an entry, and what was entered then. */
interface Told<Values> {
  values?: Values;
  /** By field: a translation key, or a text of the service. */
  fields: Partial<Record<string, string>>;
  general: string;
  /** Nobody looked at the form as it came: an alert has told it, and the form tells it once more. */
  isUnseen?: boolean;
}

export const nothingTold = { fields: {}, general: '' };

export interface State<Values> {
  /** What a form begins with, such as today's date: that is set anew whenever somebody comes to it. */
  base: Values;
  /** What it fills in by itself, such as the only currency. */
  fills: Partial<Values>;
  /** What somebody has changed of it. */
  changes: Partial<Values>;
  /** What somebody has chosen for another kind of thing than the form shows now. It comes back with that, and nobody misses it. */
  hidden: Partial<Values>;
  /** When somebody last changed it, or sent it. */
  changedAt: number;
  /** The files that it had went with the page before. It holds until somebody adds one. */
  lacksFiles: boolean;
  /** Somebody has said that it goes without them. The next page asks anew. */
  mayLackFiles: boolean;
  /** How many files somebody is looking for, or waits for. */
  comingFiles: number;
  isSending: boolean;
  /** It was saved, though its form may still be open: it never comes back as if it were new. */
  isSaved: boolean;
  /** Only the screen around its form was left: it is to be found as it is. */
  isAside: boolean;
  /** Somebody has tried to save it: what is missing is marked. */
  isTried: boolean;
  told: Told<Values>;
}

/** What tells an entry from others of its kind. */
export interface Subject {
  /** All that its form opens with: for whom, on behalf or not, on which day. */
  opensWith?: unknown;
  /** The id of the record that is changed. What somebody closes unsent of it is given up. */
  edits?: string | null;
  /** Off where nobody else may find it, such as the next in line at a kiosk. */
  isKept?: boolean;
}

/** What somebody makes of something, as long as it is neither saved nor given up. */
export interface Entry<Values> extends Subject {
  key: string;
  /** Tells it from one that says the same. */
  id: string;
  current: () => State<Values>;
  subscribe: (listener: () => void) => () => void;
  change: (changes: Partial<State<Values>>) => void;
}

const isNothing = (value: unknown) =>
  value === '' || value == null || (Array.isArray(value) && value.length === 0);

export const valuesOf = <Values extends object>({ base, fills, hidden, changes }: State<Values>): Values => ({
  ...base,
  ...fills,
  ...hidden,
  ...changes,
});

/** Not a file, which says nothing by its fields. */
const hasParts = (value: unknown): value is object =>
  Array.isArray(value) || Object.prototype.toString.call(value) === '[object Object]';

/** Whatever has parts, such as a phone number, is made anew with each change: it counts by what it says. */
function saysTheSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other) || (isNothing(one) && isNothing(other))) return true;
  if (!hasParts(one) || !hasParts(other)) return false;
  const parts = Object.keys({ ...one, ...other });
  return parts.every((part) => saysTheSame(Reflect.get(one, part), Reflect.get(other, part)));
}

/** Whether somebody has changed anything that they would miss. */
export function isTouched<Values extends object>({ base, fills, changes }: State<Values>) {
  const begun = { ...base, ...fills };
  return Object.entries(changes).some(([field, value]) => !saysTheSame(value, Reflect.get(begun, field)));
}

export function holdsFiles(entered: object) {
  const files = Reflect.get(entered, 'files');
  return Array.isArray(files) && files.length > 0;
}

/** Whether the next page will miss files, should this one go now. */
export const losesFiles = <Values extends object>({ lacksFiles, comingFiles, changes }: State<Values>) =>
  lacksFiles || comingFiles > 0 || holdsFiles(changes);

/** Whether it may come back after a browser has dropped the page, or a phone has ended the application. */
export function mayOutlivePage<Values extends object>({ edits, isKept, current }: Entry<Values>) {
  const state = current();
  return !edits && isKept !== false && !state.isSaved && (losesFiles(state) || isTouched(state));
}

/** What a rule makes of the present values, as far as it differs from them. */
function changesBy<Values extends object>(state: State<Values>, rule: (present: Values) => Values) {
  const present = valuesOf(state);
  return Object.fromEntries(
    Object.entries(rule(present)).filter(([field, value]) => !Object.is(value, Reflect.get(present, field))),
  );
}

/** The ways to change what an entry holds. */
export const writersOf = <Values extends object>({ current, change }: Entry<Values>) => ({
  /** For what somebody changes. */
  change: (changed: Partial<Values>) => change({ changes: { ...current().changes, ...changed } }),
  /** The same where it follows from the present values. */
  update: (rule: (present: Values) => Values) =>
    change({ changes: { ...current().changes, ...changesBy(current(), rule) } }),
  /** For an entry of changes alone: what the rule leaves out is as it was before. */
  revise: (rule: (present: Values) => Pick<State<Values>, 'changes' | 'hidden'>) =>
    change(rule(valuesOf(current()))),
  /** For what the form fills in by itself, such as the only choice. */
  fill(rule: (present: Values) => Values) {
    const { fills, changes } = current();
    const filled = changesBy(current(), rule);
    const replaced = Object.entries(filled).filter(([field]) => field in changes);
    change({
      fills: { ...fills, ...filled },
      ...(replaced.length > 0 && { changes: { ...changes, ...Object.fromEntries(replaced) } }),
    });
  },
  /** For a file that somebody picks for it, from the choice on: phones and browsers may end the page behind that. */
  async awaitFile<Picked>(file: Promise<Picked>) {
    change({ comingFiles: current().comingFiles + 1 });
    try {
      return await file;
    } finally {
      change({ comingFiles: current().comingFiles - 1 });
    }
  },
  /** For a button that empties the form, but for what is `kept`. */
  reset: (kept: Partial<Values> = {}) =>
    change({ fills: {}, hidden: {}, changes: kept, isTried: false, told: nothingTold }),
});
