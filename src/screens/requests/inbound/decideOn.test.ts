import { beforeEach, expect, test, vi } from 'vitest';
import { decideOn } from './decideOn';

const ask = vi.hoisted(() => vi.fn());
vi.mock('@/components/answers/askService', () => ({ askService: ask }));

beforeEach(() => {
  ask.mockReset();
  ask.mockRejectedValue(new Error('You do not have the right to do this'));
});

test.each([
  ['those of its owner', { employee: { user: { id: '21' } } }, 2],
  ['nobody’s where the owner isn’t known', {}, 1],
])('a request that may not be seen alone is looked for among %s', async (_, known, looks) => {
  const decision = { isDone: () => false, send: async () => 'rejected' };
  await expect(decideOn({ id: '1', status: 'Pending', ...known }, decision)).resolves.toBe('rejected');
  expect(ask).toHaveBeenCalledTimes(looks);
});

const recorded = { actualSignIn: '2025-03-17 08:56:00', actualSignOut: '2025-03-17 17:32:00' };
const corrected = { actual_sign_in_out: { ...recorded, actualSignOut: '2025-03-17 18:32:00' } };

test.each([
  ['is refused where others have changed the recorded times', true, corrected, false],
  [
    'goes out where they are told in another form',
    true,
    { actual_sign_in_out: { ...recorded, actualSignOut: '2025-03-17 17:32' } },
    true,
  ],
  ['goes out where nobody tells them', true, {}, true],
  ['goes out where they are told as nothing', true, { actual_sign_in_out: null }, true],
  ['goes out where it leaves them alone', false, corrected, true],
])('a decision on a correction %s', async (about, corrects, present, isSent) => {
  ask.mockResolvedValue({ get_request: { status: 'Pending', ...present } });
  const shown = { id: about, status: 'Pending', payable_at: '2025-03-31', actual_sign_in_out: recorded };
  const decided = decideOn(shown, { isDone: () => false, corrects, send: async () => 'sent' });
  if (isSent) await expect(decided).resolves.toBe('sent');
  else await expect(decided).rejects.toThrow('Somebody else has changed it meanwhile');
});
