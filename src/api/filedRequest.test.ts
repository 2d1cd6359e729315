import { expect, test } from 'vitest';
import { isLost } from './errors';
import { numberOf } from './filedRequest';

test.each([
  [{ request: { id: '7' } }],
  [{ request: { id: 7 } }],
  [{ flex_request: { id: '7', type: '1' } }],
  [{ __typename: 'Request', id: 7, type: '17' }],
])('the new request has its number in %j', (answer) => {
  expect(numberOf(answer)).toBe('7');
});

test('a refusal says no, while what says neither leaves open what was filed', () => {
  const failureOf = (answer: object | null) => {
    try {
      return numberOf(answer);
    } catch (error) {
      return error;
    }
  };
  const refusal = failureOf({ __typename: 'GeneralException', message: 'Not in March' });
  expect(refusal).toMatchObject({ message: 'Not in March' });
  expect([refusal, failureOf({}), failureOf(null)].map(isLost)).toEqual([false, true, true]);
});
