import { expect, test } from 'vitest';
import { PRIVILEGES } from './privileges';
import { isAwaited, isOthersTurn } from './turns';

const manager = { id: '15', prviliege_ids: [] };
const partner = { id: '16', prviliege_ids: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };

test.each([
  ['anybody', manager, [], 'the user'],
  ['the one named, by a number', manager, [12, 15], 'the user'],
  ['the one named, by a text', manager, ['15'], 'the user'],
  ['another one', manager, ['5', 14], 'others'],
  ['nobody knows who', manager, null, 'nobody'],
  ['another one, for a business partner', partner, [14], 'the user'],
])('awaits the word of %s', (_, user, acceptors, awaited) => {
  expect(isAwaited(user, acceptors)).toBe(awaited === 'the user');
  expect(isOthersTurn(user, acceptors)).toBe(awaited === 'others');
});
