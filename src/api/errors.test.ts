import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { expect, test, vi } from 'vitest';
import {
  allReasonsOf,
  isLost,
  namedRecordOf,
  reasonOf,
  recordOf,
  savedOf,
  successOf,
  validationOf,
} from './errors';
import {
  isEarlySignOutQuestion,
  isEmailQuestion,
  isOvertimeQuestion,
  isQuestion,
  sendAsking,
} from './questions';

const errorWith = (message: string, extensions?: Record<string, unknown>) =>
  new CombinedGraphQLErrors({ errors: [{ message, extensions }, { message: 'second' }] });

test.each([
  [errorWith('swal', { reason: 'You are 400 m away' }), 'You are 400 m away'],
  [errorWith('Refused', { reason: '' }), 'Refused'],
  [errorWith('Refused'), 'Refused'],
  [errorWith('validation', { validation: { 'input.day': ['This day is paid'] } }), 'This day is paid'],
  [new Error('No connection'), 'No connection'],
  [undefined, ''],
])('the reason of a failure %#', (error, reason) => {
  expect(reasonOf(error)).toBe(reason);
});

test('the messages about refused values, told as a list or as a text', () => {
  const validation = { 'input.a': ['A is taken', 'A is long'], 'input.b': 'B is missing', 'input.c': [] };
  const error = errorWith('validation', { validation });
  expect(validationOf(error)).toEqual({ 'input.a': 'A is taken', 'input.b': 'B is missing' });
  expect(allReasonsOf(error)).toBe('A is taken,A is long,B is missing');
  expect(validationOf(new Error('No connection'))).toEqual({});
  expect(allReasonsOf(new Error('No connection'))).toBe('No connection');
});

const thrownBy = (fail: () => unknown) => {
  try {
    return fail();
  } catch (error) {
    return error;
  }
};

// Whoever takes a refusal for a lost answer looks for a record that can't be there, or sends again what was refused.
test.each([
  ['no connection', new Error('No connection', { cause: new TypeError('Failed to fetch') }), true],
  ['a refusal', errorWith('Refused', { reason: 'Too late' }), false],
  ['a refusal with a cause', Object.assign(errorWith('Refused'), { cause: 'the answer' }), false],
  ['a question', errorWith('swal'), false],
  ['a refusal inside the answer', thrownBy(() => recordOf({ status: 'fail', message: 'Too late' })), false],
  ['another status', thrownBy(() => successOf({ status: 'later' })), false],
  ['no status', thrownBy(() => successOf({ status: null })), true],
  ['an answer without an id', thrownBy(() => savedOf({ id: null })), true],
  ['nothing', undefined, false],
])('whether %s leaves open what the service did', (_, error, isOpen) => {
  expect(isLost(error)).toBe(isOpen);
});

type RequestAnswer =
  | { __typename?: 'Request'; id: string }
  | { __typename?: 'GeneralException'; message: string | null }
  | { __typename?: 'PaidPayrollException' };

const wentWrong = 'Something went wrong';

// Whatever is taken for a refusal by mistake is done, told as failed and done again.
test.each<[RequestAnswer | null | undefined, string | undefined]>([
  [{ __typename: 'Request', id: '4' }, undefined],
  [{ id: '4' }, undefined],
  [{ __typename: 'GeneralException', message: 'Too late' }, 'Too late'],
  [{ __typename: 'GeneralException', message: null }, wentWrong],
  [{ __typename: 'PaidPayrollException' }, wentWrong],
  [{ message: 'Too late' }, 'Too late'],
  [{}, undefined],
  [null, undefined],
])('the answer %o is refused with "%s"', (answer, reason) => {
  const record = () => recordOf(answer);
  if (reason) expect(record).toThrow(reason);
  else expect(record()).toEqual(answer ?? {});
});

test('an exception that the caller has an answer to is handed on', () => {
  const answer = { __typename: 'EditException' as const, message: 'Too late' };
  expect(() => recordOf(answer)).toThrow('Too late');
  expect(recordOf(answer, 'EditException')).toBe(answer);
});

test('of a status only "fail" refuses, and only "success" is one where that is asked for', () => {
  const answers = ['success', 'Success', 'done', null, 'fail'].map((status) => ({ status, message: 'Told' }));
  const passes = (read: (answer: (typeof answers)[number]) => unknown) =>
    answers.map((answer) => !(thrownBy(() => read(answer)) instanceof Error));
  expect(passes(recordOf)).toEqual([true, true, true, true, false]);
  expect(passes(successOf)).toEqual([true, true, false, false, false]);
  expect(() => successOf(null)).toThrow(wentWrong);
  expect(recordOf({ id: '4', status: 'Pending' }).id).toBe('4');
});

test('a check-in is known by its name', () => {
  const answer = { __typename: 'CheckIn' as const, check_in_id: '4' };
  expect(namedRecordOf(answer, 'CheckIn').check_in_id).toBe('4');
  expect(() => namedRecordOf({ __typename: 'OpenCheckIn', message: 'Close it' }, 'CheckIn')).toThrow(
    'Close it',
  );
});

test.each([
  [errorWith('swal'), [true, false, false, false]],
  [errorWith('Refused', { parameters: { workhoursExceed: false } }), [false, true, false, false]],
  [errorWith('Refused', { parameters: { workhoursExceed: true } }), [false, false, false, false]],
  [errorWith('Refused', { parameters: { force_confirm: true } }), [false, false, true, false]],
  [
    errorWith('Refused', { validation: { 'input.flex_user_input.force_email': ['Taken'] } }),
    [false, false, false, true],
  ],
  [new Error('swal'), [false, false, false, false]],
])('the kinds of questions %#', (error, kinds) => {
  const tests = [isQuestion, isEarlySignOutQuestion, isOvertimeQuestion, isEmailQuestion];
  expect(tests.map((isAsked) => isAsked(error))).toEqual(kinds);
});

const early = errorWith('Refused', { reason: 'Too early', parameters: { workhoursExceed: false } });
const away = errorWith('swal', { reason: 'Too far' });

function signOutAnswered(...answers: (Error | string)[]) {
  const send = vi.fn(async (_agreed: { anywhere?: 1; early?: 1 }) => {
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const ask = vi.fn(async (reason: string) => reason !== 'No');
  const outcome = sendAsking(send, [
    { isAsked: isQuestion, ask, agreed: { anywhere: 1 } },
    { isAsked: isEarlySignOutQuestion, ask, agreed: { early: 1 } },
  ]);
  return { send, ask, outcome };
}

test('asks what the service asks and sends again with all that was agreed', async () => {
  const { send, ask, outcome } = signOutAnswered(early, away, 'done');
  await expect(outcome).resolves.toBe('done');
  expect(ask.mock.calls).toEqual([['Too early'], ['Too far']]);
  expect(send.mock.calls).toEqual([[{}], [{ early: 1 }], [{ early: 1, anywhere: 1 }]]);
});

test('sends no more after a no, and leaves other failures to the caller', async () => {
  const declined = signOutAnswered(errorWith('swal', { reason: 'No' }), 'done');
  await expect(declined.outcome).resolves.toBeUndefined();
  expect(declined.send).toHaveBeenCalledOnce();

  await expect(signOutAnswered(errorWith('Refused')).outcome).rejects.toThrow('Refused');
});
