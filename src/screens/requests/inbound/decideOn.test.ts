import { expect, test, vi } from 'vitest';
import { decideOn } from './decideOn';

const ask = vi.hoisted(() => vi.fn(() => Promise.reject(new Error('You do not have the right to do this'))));
vi.mock('@/components/answers/askService', () => ({ askService: ask }));

test.each([
  ['those of its owner', { employee: { user: { id: '21' } } }, 2],
  ['nobody’s where the owner isn’t known', {}, 1],
])('a request that may not be seen alone is looked for among %s', async (_, known, looks) => {
  ask.mockClear();
  const decision = { isDone: () => false, send: async () => 'rejected' };
  await expect(decideOn({ id: '1', status: 'Pending', ...known }, decision)).resolves.toBe('rejected');
  expect(ask).toHaveBeenCalledTimes(looks);
});
