import { expect, test } from 'vitest';
import { sortMessages } from './serverMessages';

const names = { signIn: ['sign_in_time', 'signInTime'], dayType: ['dayType'] };

test.each([
  [{ 'input.signInTime': 'Too late' }, { signIn: 'Too late' }, ''],
  [{ 'input.signInTime': 'Late', 'input.sign_in_time': 'Too late' }, { signIn: 'Too late' }, ''],
  [
    { 'input.dayType': 'No half days', 'input.date': 'Paid already' },
    { dayType: 'No half days' },
    'Paid already',
  ],
])('%o is read where it belongs', (validation, fields, general) => {
  expect(sortMessages(validation, names)).toEqual({ fields, general });
});
