import { expect, test } from 'vitest';
import { PRIVILEGES } from './privileges';
import { isAwaited } from './turns';

const manager = { id: '15', prviliege_ids: [] };
const partner = { id: '16', prviliege_ids: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };

test.each([
  ['anybody', manager, [], true],
  ['the one named, by a number', manager, [12, 15], true],
  ['the one named, by a text', manager, ['15'], true],
  ['another one', manager, ['5', 14], false],
  ['nobody knows who', manager, null, false],
  ['another one, for a business partner', partner, [14], true],
])('awaits the word of %s', (_, user, acceptors, isTheirs) => {
  expect(isAwaited(user, acceptors)).toBe(isTheirs);
});
