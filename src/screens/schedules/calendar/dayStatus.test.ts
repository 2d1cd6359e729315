import { expect, test } from 'vitest';
import { statusName, statusOf, timingNames } from './dayStatus';

test.each([
  ['Leave---1', 'Late', false, 'leave'],
  ['Leave---2', 'Ontime', false, 'pendingLeave'],
  ['Leave---0', null, true, 'pendingLeave'],
  [null, null, false, 'notSignedIn'],
  ['Permission---1', '', false, 'notSignedIn'],
  [null, 'Ontime', true, 'onTime'],
  [null, 'Absent', false, 'absent'],
  [null, null, true, 'dayOff'],
  [null, 'Late', false, 'other'],
  [null, 'Late', true, 'other'],
])('a request %o, a sign-in %o, weekend %o: %s', (request_data, sign_in_data, weekend, status) => {
  expect(statusName({ request_data, sign_in_data, weekend })).toBe(status);
});

test.each([
  ['Leave---1', null, 'leave'],
  ['Leave---2', null, 'pending leave'],
  ['Leave---0', null, undefined],
  [null, null, undefined],
  [null, 'Late', 'late'],
  [null, 'Minor Tardiness', 'minor tardiness'],
])('a request %o and a sign-in %o read %o', (request_data, sign_in_data, word) => {
  const { label, hasWord } = statusOf({ request_data, sign_in_data, weekend: false });
  expect(hasWord ? label : undefined).toBe(word);
});

test('cuts long names of timings', () => {
  expect(timingNames(`Day shift, ${'x'.repeat(50)}`)).toEqual(['Day shift', 'x'.repeat(37)]);
});
