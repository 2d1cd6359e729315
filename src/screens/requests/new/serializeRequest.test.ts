import { readFileSync } from 'node:fs';
import { buildSchema, getOperationAST, getVariableValues } from 'graphql';
import { expect, test } from 'vitest';
import { LEAVE_MUTATION } from '@/api/documents/request-creation';
import { newRequestForm, type RequestForm } from './requestForm';
import { requestKind } from './requestKinds';
import type { Asked } from './requestParts';
import { serializeRequest } from './serializeRequest';

const schema = buildSchema(readFileSync('service/schema.graphql', 'utf8'));

/** The service refuses names that it doesn't know. */
function faultsOf(variables: Record<string, unknown>) {
  const { variableDefinitions = [] } = getOperationAST(LEAVE_MUTATION) ?? {};
  const { errors = [] } = getVariableValues(schema, variableDefinitions, variables);
  return errors.map(({ message }) => message);
}

const files = [{ file: 'QUJD', extension: 'png' }];
const day = '2025-03-10';
const shift = { requestableId: '7', requestableType: 'ScheduleDetailEmployee' };
const clockable = { clockableId: '7', clockableType: 'ScheduleDetailEmployee' };
const timings = {
  name: 'Early',
  work_timing_id: '70',
  alternativeWorktimings: [{ id: '71', name: 'Late' }],
};

/** A form in which everything was touched: what a type doesn't ask for must not be sent with it. */
const filledIn: Partial<RequestForm> = {
  emp_id: '21',
  date: day,
  timeFrom: day,
  timeTo: '2025-03-12',
  requestable: { ...shift, ...timings },
  addInfo: 'second',
  deductedFromEmergency: true,
  from_home_field: 'field',
  assignment_id: '5',
  payment_flag: 'unpaid',
  include_weekends_and_holidays_in_custom_requests: true,
  leave_hours: '04:30:00',
  workTimeId: '70',
  workDayTemplateId: '80',
  use_assignment_template: true,
  assignment_template_id: '9',
  employeeCanSignInFrom: 'DEFAULT',
  signInSpecificWorkPlaces: ['3', '4'],
  applySignInFromAsSignOutFrom: false,
  employeeCanSignOutFrom: 'ANY_PLACE',
  signOutSpecificWorkPlaces: ['3'],
};

const sent = { employeeId: '21', files };
const days = { timeFrom: day, timeTo: '2025-03-12' };
const flexDays = { dateFrom: day, dateTo: '2025-03-12', leaveHours: '00:00:00', clockable };
const custom = { requestTypeId: '11', paymentFlag: 'unpaid', includeDayoffAndHoliday: true };
const remote = { requestDay: day, from_field: 1 };
const timed = { requestable: { ...shift, workTimingId: '70' } };
const shiftChange = {
  ...sent,
  date: day,
  swalValue: false,
  workplace_setting: 'DEFAULT',
  additional_work_places: [3, 4],
  workplace_setting_identical: 0,
  workplace_setting_signout: 'ANY_PLACE',
  additional_work_places_signout: [],
  space_id: null,
};
const ignored = { date: day, assignment_id: '5', employee_id: '21', files };

type Case = [
  type: string,
  isFlex: boolean,
  flag: string,
  input: string,
  value: object,
  form?: Partial<RequestForm>,
];

const cases: Case[] = [
  [
    '1',
    false,
    'isAnnualFullDayRequest',
    'annualFullDayRequestInput',
    { ...sent, ...days, requestable: shift, deductedFromEmergency: true },
  ],
  [
    '1',
    true,
    'isFlexAnnualFullDayRequest',
    'flexAnnualFullDayRequestInput',
    { ...sent, ...flexDays, deductedFromEmergency: true },
  ],
  [
    '2',
    false,
    'isCreatePermission',
    'createPermissionInput',
    { ...sent, ...days, ...timed, requestDay: day },
  ],
  [
    '26',
    true,
    'isCreateUnpaidPermission',
    'createUnpaidPermissionInput',
    { ...sent, ...days, ...timed, requestDay: day },
  ],
  ['3', false, 'isHomeFlexRequest', 'homeFlexRequestInput', { ...sent, ...remote, requestable: shift }],
  ['3', true, 'isFlexWorkRemotely', 'flexWorkRemotelyRequestInput', { ...sent, ...remote, clockable }],
  [
    '3',
    true,
    'isHomeExchangeRequest',
    'homeExchangeRequestInput',
    { ...sent, ...remote, requestable: shift, instead: 'Sunday' },
    { ex_day: 'Sunday' },
  ],
  ['6', false, 'isSickLeaveRequest', 'sickLeaveRequestInput', { ...sent, ...days, requestable: shift }],
  ['6', true, 'isFlexSickLeaveRequest', 'flexSickLeaveRequestInput', { ...sent, ...flexDays }],
  ['7', false, 'isUnpaidLeaveRequest', 'unpaidLeaveRequestInput', { ...sent, ...days, requestable: shift }],
  [
    '7',
    true,
    'isFlexUnpaidLeaveRequest',
    'flexUnpaidRequestInput',
    { ...sent, ...flexDays, dateTo: day, leaveHours: '04:30:00' },
    { timeTo: day },
  ],
  [
    '8',
    false,
    'isAnnualHalfDayRequest',
    'annualHalfDayRequestInput',
    { ...timed, files, employeeId: null, requestDay: day, addInfo: 'second', deductedFromEmergency: true },
  ],
  [
    '18',
    true,
    'isUnpaidHalfDay',
    'unpaidHalfDayInput',
    { ...sent, ...timed, requestDay: day, addInfo: 'second' },
  ],
  ['11', false, 'isCustomRequest', 'customRequestInput', { ...sent, ...days, ...custom, requestable: shift }],
  ['11', true, 'isFlexCustomRequest', 'flexCustomRequestInput', { ...sent, ...flexDays, ...custom }],
  ['17', false, 'isIgnoreAssignmentRequest', 'ignoreAssignmentInput', ignored],
  ['17', true, 'isIgnoreFlexAssignmentRequest', 'ignoreFlexAssignmentInput', ignored],
  ['19', false, 'isDayOffRequest', 'dayOffRequestInput', { ...sent, ...days, swalValue: false }],
  ['19', true, 'isFlexDayOffRequest', 'flexDayOffRequestInput', { ...sent, ...days, swalValue: false }],
  [
    '20',
    false,
    'isChangeShiftRequest',
    'changeShiftRequestInput',
    { ...shiftChange, is_change_shift: true, workTimeId: '70', assignment_template_id: '9' },
  ],
  [
    '25',
    true,
    'isFlexChangeShiftRequest',
    'flexChangeShiftRequestInput',
    { ...shiftChange, is_change_shift: false, WorkDayTemplateId: '80', flex_assignment_template_id: '9' },
  ],
  [
    '32',
    false,
    'isOvertimePermission',
    'overtimePermissionInput',
    { ...sent, requestDay: day, requestable: shift },
  ],
];

const asked: Omit<Asked, 'kind'> = { isFlex: false, isForOther: false, showWorkTimingsMenu: false, files };

const formOf = (type: string, details: Partial<RequestForm> = {}): RequestForm => ({
  ...newRequestForm(day),
  ...filledIn,
  requestType: type,
  ...details,
});

test.each(cases)(
  'type %s, on flexible hours: %s, is sent as %s',
  (type, isFlex, flag, input, value, details) => {
    const variables = serializeRequest(formOf(type, details), { ...asked, kind: requestKind(type), isFlex });
    expect(variables).toEqual({ [flag]: true, [input]: value });
    expect(faultsOf(variables ?? {})).toEqual([]);
  },
);

test('every kind that the service takes is among them', () => {
  const { variableDefinitions = [] } = getOperationAST(LEAVE_MUTATION) ?? {};
  const names = variableDefinitions.map(({ variable }) => variable.name.value);
  expect(cases.flatMap(([, , flag, input]) => [flag, input]).toSorted()).toEqual(names.toSorted());
});

test('a leave of the company is a custom one, whatever its id', () => {
  const kind = requestKind('1', true);
  const plain = formOf('1', { payment_flag: undefined });
  expect(serializeRequest(plain, { ...asked, kind })).toMatchObject({
    isCustomRequest: true,
    customRequestInput: { requestTypeId: '1', paymentFlag: '' },
  });
});

test('where a shift has several timings, the chosen one is sent, and none while none is chosen', () => {
  const kind = requestKind('8');
  const onBehalf = { ...asked, kind, isForOther: true, showWorkTimingsMenu: true };
  const timingOf = (details?: Partial<RequestForm>) =>
    serializeRequest(formOf('8', details), onBehalf)?.annualHalfDayRequestInput;
  expect(timingOf({ work_timing_id: '71' })).toMatchObject({
    employeeId: '21',
    requestable: { workTimingId: '71' },
  });
  expect(timingOf()?.requestable?.workTimingId).toBeUndefined();
});

test.each(['27', '4', '21'])('type %s is not filed this way', (type) => {
  expect(serializeRequest(formOf(type), { ...asked, kind: requestKind(type) })).toBeUndefined();
});
