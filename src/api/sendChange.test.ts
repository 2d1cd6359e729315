import { expect, test } from 'vitest';
import { type Known, sendChange } from './sendChange';

const lost = () => new Error('Failed to fetch', { cause: 'offline' });
const refused = () => new Error('Paid already');

const CHANGED = 'Somebody else has changed it meanwhile, so nothing was saved';
const SAVED = 'Your first entry was saved after all. Look at it before you save again.';

interface Press {
  /** What the looks find, one after the other: an amount, nothing, or a failure. */
  looks: (number | undefined | Error)[];
  enters?: number;
  /** Whatever the service answers; without it nothing may be sent. */
  sent?: string | Error;
  gets: string | true;
}

/** Somebody was shown 50 and enters another amount. */
test.each<[string, Press[]]>([
  ['as shown', [{ looks: [50], sent: 'saved', gets: 'saved' }]],
  [
    'changed by somebody else, then seen',
    [
      { looks: [60], gets: CHANGED },
      { looks: [60], sent: 'saved', gets: 'saved' },
    ],
  ],
  ['already as wanted', [{ looks: [80], gets: true }]],
  ['not found, which the service judges', [{ looks: [undefined], sent: refused(), gets: 'Paid already' }]],
  ['a look that fails', [{ looks: [lost()], gets: 'Failed to fetch' }]],
  ['a lost answer to a change that counted', [{ looks: [50, 80], sent: lost(), gets: true }]],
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
  const known: Known<number> = { shown: 50 };
  for (const { looks, enters = 80, sent, gets } of presses) {
    const outcome = await sendChange(known, {
      async lookUp() {
        const found = looks.shift();
        if (found instanceof Error) throw found;
        return found;
      },
      isDone: (present) => present === enters,
      async send() {
        if (sent === undefined) throw new Error('Nothing should have been sent');
        if (sent instanceof Error) throw sent;
        return sent;
      },
    }).catch((error: Error) => error.message);
    expect(outcome).toBe(gets);
  }
});

test.each([
  ['was there', 50, true],
  ['was never found', undefined, 'Failed to fetch'],
])('after a lost answer a record is known to be deleted where it %s', async (_, found, gets) => {
  const looks = [found, undefined];
  const outcome = await sendChange<number, never>(
    { shown: 50 },
    {
      lookUp: async () => looks.shift(),
      isDone: (present) => present === undefined,
      send: () => Promise.reject(lost()),
    },
  ).catch((error: Error) => error.message);
  expect(outcome).toBe(gets);
});
