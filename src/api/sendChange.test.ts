/*
 * Plays rows of presses against `sendChange`, most of them about a form that was shown 50 and
 * enters 80. `press` builds a change from the scripted looks and reply, and reduces the outcome to
 * a text or true. The presses of a row share a record id and, until the form is opened anew,
 * `known`, so a lost attempt or a difference already told shapes what the next press gets. Told
 * differences outlive a single call, which is why rows must not share an id.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GONE, type Gone } from './lookInLists';
import { ChangedMeanwhile, type Known, sendChange } from './sendChange';
import { MayBeSaved } from './sendOnce';

/**
 * Stands for a lost answer, after which the record is looked up again; what `refused` makes is
 * passed on without another look.
 */
const lost = () => new Error('Failed to fetch', { cause: 'offline' });
const refused = () => new Error('Paid already');

const CHANGED = 'Somebody else has changed it meanwhile, so nothing was saved';
const SAVED = 'Your first entry was saved after all. Look at it before you save again.';
const ASKED = 'It may have been saved already. Save it again?';

/** A look that never ends. */
const SLOW = new Promise<never>(() => {});

interface Press {
  /** What the looks find, one after the other: an amount, nothing, or a failure. */
  looks: (number | string | Gone | null | undefined | Error | typeof SLOW)[];
  enters?: number;
  removes?: boolean;
  /** Whatever the service answers; without it nothing may be sent. */
  sent?: string | Error;
  /** The form was opened anew, with what the list showed by then. */
  opensWith?: number;
  gets: string | true;
}

/** Each row of the table is about a record of its own. */
let records = 0;

async function press(
  known: Known<number | string>,
  id: number,
  { looks, enters = 80, sent, ...rest }: Press,
) {
  const outcome = await sendChange(known, {
    of: ['sum', id],
    removes: rest.removes,
    async lookUp() {
      // Each look uses up one entry: `[50, 80]` gives 50 before sending and 80 after a lost
      // answer. Once the entries are used up, a look finds nothing.
      const found = looks.shift();
      if (found instanceof Error) throw found;
      return found;
    },
    // Compares numbers, so an amount told as text counts too: "80.00" is as wanted when 80 is
    // entered.
    isDone: (present) => Number(present) === enters,
    async send() {
      // No row expects this message, so a request that goes out unforeseen fails its row.
      if (sent === undefined) throw new Error('Nothing should have been sent');
      if (sent instanceof Error) throw sent;
      return sent;
    },
  }).catch((error: Error) => error);
  // Plays the user's yes to the question, so the next press of the row may send even if its look
  // tells nothing.
  if (outcome instanceof MayBeSaved) outcome.agree();
  return outcome instanceof Error ? outcome.message : outcome;
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** Somebody was shown 50 and enters another amount. */
test.each<[string, Press[]]>([
  ['as shown', [{ looks: [50], sent: 'saved', gets: 'saved' }]],
  ['as shown, in another form', [{ looks: ['50.00'], sent: 'saved', gets: 'saved' }]],
  [
    'changed by somebody else, then seen',
    [
      { looks: [60], gets: CHANGED },
      { looks: [60], sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'told in two ways, which is nobody’s change',
    [
      { looks: [60], gets: CHANGED },
      { opensWith: 50, looks: [60], sent: 'saved', gets: 'saved' },
      { opensWith: 50, looks: [70], gets: CHANGED },
    ],
  ],
  ['already as wanted', [{ looks: [80], gets: true }]],
  ['not found, which the service judges', [{ looks: [undefined], sent: refused(), gets: 'Paid already' }]],
  ['an answer of nothing', [{ looks: [null], sent: 'saved', gets: 'saved' }]],
  ['a look that the service refuses', [{ looks: [refused()], sent: 'saved', gets: 'saved' }]],
  ['a look that fails', [{ looks: [lost()], gets: 'Failed to fetch' }]],
  ['a look that takes too long', [{ looks: [SLOW], sent: 'saved', gets: 'saved' }]],
  [
    'looks that take too long after a lost answer: the user says',
    [
      { looks: [50, SLOW], sent: lost(), gets: 'Failed to fetch' },
      { looks: [SLOW], gets: ASKED },
      { looks: [SLOW], sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'gone: never saved anew by a form that still shows it',
    [
      { looks: [GONE], gets: CHANGED },
      { looks: [GONE], gets: CHANGED },
      { opensWith: 50, looks: [GONE], sent: 'saved', gets: 'saved' },
    ],
  ],
  ['gone, as it was to be', [{ removes: true, looks: [GONE], gets: true }]],
  ['a lost answer to a change that counted', [{ looks: [50, 80], sent: lost(), gets: true }]],
  [
    'a lost answer to a deletion that counted',
    [{ removes: true, looks: [50, GONE], sent: lost(), gets: true }],
  ],
  [
    'a lost answer about what was never found',
    [{ removes: true, looks: [undefined, GONE], sent: lost(), gets: 'Failed to fetch' }],
  ],
  [
    'a lost answer to one that did not',
    [
      { looks: [50, 50], sent: lost(), gets: 'Failed to fetch' },
      { looks: [50], sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'nobody could look: the next press does',
    [
      { looks: [50, lost()], sent: lost(), gets: 'Failed to fetch' },
      { looks: [80], gets: true },
    ],
  ],
  [
    'nobody can ever look: the user says',
    [
      { looks: [refused(), refused()], sent: lost(), gets: 'Failed to fetch' },
      { looks: [refused()], gets: ASKED },
      { looks: [refused()], sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'another amount after one that counted',
    [
      { looks: [50, lost()], sent: lost(), gets: 'Failed to fetch' },
      { looks: [80], enters: 90, gets: SAVED },
      { looks: [80], enters: 90, sent: 'saved', gets: 'saved' },
    ],
  ],
  [
    'somebody else after a lost attempt',
    [
      { looks: [50, lost()], sent: lost(), gets: 'Failed to fetch' },
      { looks: [60], gets: CHANGED },
    ],
  ],
])('%s', async (_, presses) => {
  records += 1;
  let known: Known<number | string> = { shown: 50 };
  for (const one of presses) {
    // A new object has no lost attempt and shows 50 again. When 60 was found for 50 and refused,
    // the same 60 for 50 now goes out, while 70 is a new difference and is refused. For `GONE` the
    // object itself counts: a second press with the same `known` is refused again, one with a new
    // `known` is sent.
    if (one.opensWith !== undefined) known = { shown: one.opensWith };
    // The clock must move while the press is under way: waiting for the press first would hang on
    // `SLOW`.
    const [outcome] = await Promise.all([press(known, records, one), vi.advanceTimersByTimeAsync(10_000)]);
    expect(outcome).toBe(one.gets);
  }
});

test('who looks at something that is gone is told so', async () => {
  // No row uses this id, so no difference told earlier can let the change through.
  const change = {
    of: ['sum', 'gone'] as const,
    lookUp: async () => GONE,
    isDone: () => false,
    send: async () => 'saved',
  };
  const error = await sendChange({ shown: 50 }, change).catch((failure: unknown) => failure);
  // `press` keeps only the message, which is the same for changed and gone records, so `isGone` is
  // checked here.
  expect(error instanceof ChangedMeanwhile && error.isGone).toBe(true);
});
