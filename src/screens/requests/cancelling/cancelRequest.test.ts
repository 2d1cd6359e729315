/*
 * Checks leftOf against a request shown as 10 to 14 March 2025: only an answer with a status and
 * both days that ends on another day, here the 12th, leaves something to tell.
 */
import { expect, test } from 'vitest';
import { leftOf } from './cancelRequest';

const shown = { status: 'Accepted', time_from: '2025-03-10', time_to: '2025-03-14' };
const answer = {
  __typename: 'Request' as const,
  id: '1',
  requestType: null,
  ...shown,
  time_to: '2025-03-12',
};

test.each([
  ['fewer days', answer, { ...shown, time_to: '2025-03-12' }],
  ['days without a status', { ...answer, status: null }, undefined],
  ['a status without days', { ...answer, time_to: null }, undefined],
  ['what was shown, as of a request that is gone', { ...answer, time_to: '2025-03-14 00:00:00' }, undefined],
  ['nothing, where the answer was lost', true as const, undefined],
])('what is left is told by an answer that says %s', (_, told, left) => {
  expect(leftOf(shown, told)).toEqual(left);
});
