import { expect, test } from 'vitest';
import { type LastAttempt, MayBeSaved, sendOnce } from './sendOnce';

const lost = () => new Error('Failed to fetch', { cause: 'offline' });
const refused = () => new Error('Already signed in');

type Step = Error | string | boolean;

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
  [
    'a look that is refused: the user says',
    [
      { sent: lost(), looked: refused(), gets: 'Failed to fetch' },
      { looked: refused(), gets: 'It may have been saved already. Save it again?' },
      { sent: 'saved', looked: refused(), gets: 'saved' },
    ],
  ],
])('%s', async (_, presses) => {
  const last: LastAttempt = {};
  for (const { sent, looked, gets } of presses) {
    const told = async <Value>(step: Step | undefined) => {
      if (step instanceof Error) throw step;
      if (step === undefined) throw new Error('Nobody should have asked');
      return step as Value;
    };
    const outcome = await sendOnce(last, {
      send: () => told<string>(sent),
      isDone: () => told<boolean>(looked),
    }).catch((error: Error) => error);
    if (outcome instanceof MayBeSaved) outcome.agree();
    expect(outcome instanceof Error ? outcome.message : outcome).toBe(gets);
  }
});
