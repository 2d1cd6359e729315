import { beforeEach, expect, test, vi } from 'vitest';
import { type LastAttempt, MayBeSaved, sendOnce } from './sendOnce';

const lost = () => new Error('Failed to fetch', { cause: 'offline' });
const refused = () => new Error('Already signed in');

/** A look that never ends. */
const SLOW = new Promise<never>(() => {});

type Step = Error | string | boolean | typeof SLOW;

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** Presses once for each row: what comes of sending and of looking, and what the user gets. */
test.each<[string, { sent?: Step; looked?: Step; gets: string | boolean }[]]>([
  ['an answer', [{ sent: 'saved', gets: 'saved' }]],
  ['a refusal, for which nobody looks', [{ sent: refused(), gets: 'Already signed in' }]],
  ['a lost answer to what was done', [{ sent: lost(), looked: true, gets: true }]],
  [
    'a lost answer to what was not done',
    [
      { sent: lost(), looked: false, gets: 'Failed to fetch' },
      { sent: 'saved', looked: false, gets: 'saved' },
    ],
  ],
  [
    'a lost look: the next press looks before it sends',
    [
      { sent: lost(), looked: lost(), gets: 'Failed to fetch' },
      { looked: lost(), gets: 'Failed to fetch' },
      { looked: true, gets: true },
      { sent: 'saved', gets: 'saved' },
    ],
  ],
  ...[refused(), SLOW].map((looked): [string, { sent?: Step; looked: Step; gets: string }[]] => [
    `a look that ${looked === SLOW ? 'takes too long' : 'is refused'}: the user says`,
    [
      { sent: lost(), looked, gets: 'Failed to fetch' },
      { looked, gets: 'It may have been saved already. Save it again?' },
      { sent: 'saved', looked, gets: 'saved' },
    ],
  ]),
])('%s', async (_, presses) => {
  const last: LastAttempt = {};
  for (const { sent, looked, gets } of presses) {
    const told = async <Value>(step: Step | undefined) => {
      if (step instanceof Error) throw step;
      if (step === undefined) throw new Error('Nobody should have asked');
      return step as Value;
    };
    const pressed = sendOnce(last, {
      send: () => told<string>(sent),
      isDone: () => told<boolean>(looked),
    }).catch((error: Error) => error);
    const [outcome] = await Promise.all([pressed, vi.advanceTimersByTimeAsync(10_000)]);
    if (outcome instanceof MayBeSaved) outcome.agree();
    expect(outcome instanceof Error ? outcome.message : outcome).toBe(gets);
  }
});
