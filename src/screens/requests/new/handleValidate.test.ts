import { expect, test } from 'vitest';
import { handleValidate } from './handleValidate';
import { newRequestForm, type RequestForm } from './requestForm';
import { requestKind } from './requestKinds';

const oneDay = { timeFrom: '2025-03-10', timeTo: '2025-03-10' };
const twoDays = { timeFrom: '2025-03-10', timeTo: '2025-03-11' };
const listed = { employeeCanSignInFrom: 'DEFAULT', workTimeId: '7' };

test.each<
  [
    string,
    string,
    Partial<RequestForm>,
    { isFlex?: boolean; isCompanyLeave?: boolean; comment?: string },
    string[],
  ]
>([
  ['a leave', '1', oneDay, {}, []],
  ['a day on flexible hours needs hours', '1', oneDay, { isFlex: true }, ['input.leave_hours']],
  ['no hours are none', '7', { ...oneDay, leave_hours: '00:00:00' }, { isFlex: true }, ['input.leave_hours']],
  ['several days need none', '6', twoDays, { isFlex: true }, []],
  ['a day off needs none', '19', oneDay, { isFlex: true }, []],
  ['a custom leave', '11', oneDay, { isFlex: true }, ['input.payment_flag']],
  ['one of the company', '11', oneDay, { isFlex: true, isCompanyLeave: true }, ['input.leave_hours']],
  ['an open request needs a reason', '27', oneDay, { comment: ' ' }, ['input.note']],
  ['a half day', '8', {}, {}, ['input.addInfo']],
  ['a permission', '2', {}, {}, ['input.timeTo', 'input.timeFrom']],
  ['an assignment', '17', {}, {}, ['input.assignment_id']],
  ['remote work', '3', {}, {}, []],
  ['another shift', '20', {}, {}, ['input.workTimeId']],
  ['another day', '25', { workTimeId: '7' }, { isFlex: true }, ['input.workDayTemplateId']],
  ['places listed one by one', '20', listed, {}, ['input.additional_work_places']],
  [
    'those for signing out too',
    '20',
    {
      ...listed,
      signInSpecificWorkPlaces: ['1'],
      applySignInFromAsSignOutFrom: false,
      employeeCanSignOutFrom: 'DEFAULT',
    },
    {},
    ['input.additional_work_places_signout'],
  ],
])('%s', (_, type, details, { isFlex = false, isCompanyLeave, comment = '' }, missing) => {
  const form = { ...newRequestForm('2025-03-10'), requestType: type, ...details };
  expect(handleValidate(form, { kind: requestKind(type, isCompanyLeave), isFlex, comment })).toEqual(missing);
});

test('without a type nothing can be sent', () => {
  expect(handleValidate(newRequestForm(), { kind: undefined, isFlex: false, comment: '' })).toEqual([
    'requestType',
  ]);
});
