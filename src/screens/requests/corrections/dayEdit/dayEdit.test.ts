import { expect, test } from 'vitest';
import type { DayRecord } from './dayDocuments';
import {
  type EditAttendanceFormState,
  type Edits,
  editedForm,
  formOf,
  getMainWorkTimingsOptionsFromWorkTimingMenu,
  heldOf,
  lacksLeaveType,
  serializeEditAttendanceVariables,
  statusOptions,
  timesLost,
} from './dayEdit';

const worked: DayRecord = {
  id: '9',
  date: '2025-03-03',
  emp_id: '21',
  sign_in_time: '2025-03-03 22:05:10',
  sign_out_time: '2025-03-04 02:00:00',
  work_timing: null,
  auto_signed_out: false,
  status: 'Late',
  from_home: 0,
  day_type: 'normal',
  day_sub_type: null,
  employee: null,
  sign_in_location: null,
  sign_out_location: null,
  custom_leave_payment_type: null,
  getSignInConfigType: null,
  cost_center: { id: '4' },
};
const notWorked = { ...worked, sign_in_time: null, sign_out_time: null };
const availableRequests = [{ id: '1', name: 'Annual' }];
const answerWith = (signInOut: DayRecord) => ({
  availableRequests,
  work_timings_menu: [],
  half_work_timings_menu: [],
  employee: null,
  signInOut,
});

test.each<[string, Partial<DayRecord>, string]>([
  ['worked, whatever it is called', { ...worked, status: 'Absent' }, 'attended'],
  ['on time without a sign-in', { status: 'Ontime' }, 'attended'],
  ['without work', { status: 'absent' }, 'Absent'],
  ['a leave that is still offered', { status: 'Leave', day_sub_type: '1' }, 'Leave'],
  ['a half day', { status: 'Absent', day_type: '1st_half', day_sub_type: '1' }, 'Absent'],
  ['called something else', { status: 'Suspended' }, 'Suspended'],
])('a day %s opens as it is', (_what, details, status) => {
  expect(formOf({ ...notWorked, ...details }, { availableRequests }).status).toBe(status);
});

test('what is not changed is sent as it was written down', () => {
  const input = serializeEditAttendanceVariables(formOf(worked, { availableRequests }));
  expect(input).toMatchObject({
    signInTime: '2025-03-03 22:05',
    signOutTime: '2025-03-04 02:00',
    cost_center_id: '4',
  });
});

test.each<[string, Edits, object]>([
  ['follows its time', { signOutTime: '23:30' }, { signOutDate: '2025-03-03' }],
  [
    'counts once it was picked',
    { signOutTime: '23:30', signOutDate: '2025-03-04' },
    { signOutDate: '2025-03-04' },
  ],
  ['follows a later beginning', { signInTime: '23:45', signOutTime: '23:30' }, { signOutDate: '2025-03-04' }],
])('the day of a sign-out %s', (_, changes, days) => {
  expect(editedForm(worked, answerWith(worked), changes)).toMatchObject({ ...changes, ...days });
});

const form: EditAttendanceFormState = {
  ...formOf(worked, { availableRequests }),
  dayType: '2nd_half',
  daySubType: '9',
  absentSubType: '18',
  workTimingId: '5',
  halfTimingId: '6',
  leaveType: '11',
  customLeavePaymentType: 'unpaid',
};
const nothing = {
  signInOutId: '9',
  dayType: 'normal',
  daySubType: null,
  workTimingId: null,
  signInTime: null,
  signOutTime: null,
  fromHome: null,
  customLeavePaymentType: null,
};
const half = { dayType: '2nd_half', daySubType: '18', workTimingId: '6' };

test.each<[Edits, object | undefined]>([
  [{ status: 'Absent' }, { ...nothing, ...half, status: 'Absent' }],
  [
    { status: 'Absent', absentSubType: '1' },
    { ...nothing, ...half, daySubType: null, status: 'Absent' },
  ],
  [
    { status: 'Leave' },
    {
      ...nothing,
      status: 'Leave',
      daySubType: '11',
      workTimingId: '5',
      customLeavePaymentType: 'unpaid',
      cost_center_id: '4',
    },
  ],
  [
    { status: 'Leave', leaveType: '1' },
    { ...nothing, status: 'Leave', daySubType: '1', workTimingId: '5', cost_center_id: '4' },
  ],
  [{ status: 'Holiday' }, { ...nothing, status: 'Holiday', cost_center_id: '4' }],
  [{ status: 'Suspended' }, undefined],
])('%o sends what belongs to it', (changes, input) => {
  expect(serializeEditAttendanceVariables({ ...form, ...changes })).toStrictEqual(input);
});

test.each<[string, Partial<DayRecord>, string | null]>([
  ['a leave', { day_sub_type: '1' }, '1'],
  ['a half day', { day_type: '1st_half', day_sub_type: '8' }, null],
  ['what is no leave', { day_sub_type: '22' }, null],
])('%s turned into a leave has the type that was chosen for one', (_, details, daySubType) => {
  const asLeave = { ...formOf({ ...worked, ...details }, { availableRequests }), status: 'Leave' };
  expect(serializeEditAttendanceVariables(asLeave)).toMatchObject({ daySubType });
  expect(lacksLeaveType(asLeave)).toBe(daySubType === null);
});

const [came, left] = [worked.sign_in_time, worked.sign_out_time];

test.each<[string, DayRecord, Edits, (typeof came)[]]>([
  ['an absence', worked, { status: 'Absent' }, [came, left]],
  ['a leave on a day without a sign-out', { ...worked, sign_out_time: null }, { status: 'Leave' }, [came]],
  ['no sign-out any more', worked, { signOutTime: '' }, [left]],
  ['other times', worked, { signInTime: '22:30', signOutTime: '03:00' }, []],
  ['an absence without work', notWorked, { status: 'Absent' }, []],
])('%s takes recorded times away, or none', (_, record, changes, lost) => {
  const edited = editedForm(record, answerWith(record), changes);
  expect(timesLost(record, serializeEditAttendanceVariables(edited))).toEqual(lost);
});

const timing = {
  id: '1',
  name: 'Day shift',
  sign_in_req: true,
  sign_in_start_time: '20:00:00',
  sign_in_end_time: '23:00:00',
  work_hours: 8,
  type: 'normal',
  archived: false,
};
const whole = { ...worked, work_timing: timing };
const secondHalf = {
  ...worked,
  day_type: '2nd_half',
  day_sub_type: '9',
  work_timing: { ...timing, id: '6', type: 'half' },
};
const notSignedOut = { ...whole, sign_out_time: null };
const unpaidLeave = { ...notWorked, day_sub_type: '1', custom_leave_payment_type: 'unpaid' };

const leave: Edits = { status: 'Leave' };
const atWork: Edits = { status: 'attended' };
const absent: Edits = { status: 'Absent' };
const firstHalf: Edits = { dayType: '1st_half' };
const wholeDay: Edits = { dayType: 'normal' };
const longWork: Edits = { signOutTime: '23:30', signOutDate: '2025-03-04' };

/** What is held after some presses, each on what the ones before have left. */
const heldAfter = (record: DayRecord, presses: Edits[]) =>
  presses.reduce<ReturnType<typeof heldOf>>(
    ({ hidden, changes }, press) => heldOf(record, answerWith(record), { ...hidden, ...changes, ...press }),
    { hidden: {}, changes: {} },
  );

test.each<[string, DayRecord, Edits[], Edits]>([
  ['the chosen status', secondHalf, [atWork], {}],
  ['the chosen day type', whole, [{ dayType: 'normal' }], {}],
  ['a leave, and back', secondHalf, [leave, atWork], {}],
  ['a leave of some type, and back', whole, [leave, { leaveType: '6' }, atWork], {}],
  ['another status than a leave, and back', unpaidLeave, [atWork, leave], {}],
  ['half a day, and back', whole, [firstHalf, { daySubType: '8' }, { halfTimingId: '4' }, wholeDay], {}],
  ['the other half', secondHalf, [firstHalf], firstHalf],
  ['the whole day', secondHalf, [wholeDay], wholeDay],
  ['a leave', secondHalf, [leave], leave],
  ['an absence', secondHalf, [absent], absent],
  ['another time, and back', whole, [{ signOutTime: '23:30' }, { signOutTime: '02:00' }], {}],
  ['the day as it was recorded, of another time', whole, [{ signOutTime: '23:30' }, longWork], longWork],
  ['the day of a missing time', notSignedOut, [{ signOutDate: '2025-03-04' }], { signOutDate: '2025-03-04' }],
])('of %s only what shows, and differs from the record, would be missed', (_, record, presses, missed) => {
  expect(heldAfter(record, presses).changes).toEqual(missed);
});

test.each<[string, DayRecord, Edits[], object]>([
  [
    'the booking of a half, after an absence',
    secondHalf,
    [{ daySubType: '8' }, absent, { absentSubType: '18' }, atWork],
    { daySubType: '8' },
  ],
  [
    'the same for the absence',
    secondHalf,
    [absent, { absentSubType: '18' }, atWork, absent],
    { daySubType: '18', workTimingId: '6' },
  ],
  ['no booking of another status', secondHalf, [{ daySubType: '8' }, absent], { daySubType: null }],
  [
    'a half, after a leave',
    secondHalf,
    [{ daySubType: '8' }, { halfTimingId: '4' }, leave, atWork],
    { daySubType: '8', workTimingId: '4' },
  ],
  [
    'a half, after the whole day',
    whole,
    [firstHalf, { daySubType: '8' }, { halfTimingId: '4' }, wholeDay, firstHalf],
    { daySubType: '8', workTimingId: '4' },
  ],
  [
    'the timing of the whole day, after a half',
    whole,
    [{ workTimingId: '2' }, firstHalf, wholeDay],
    { workTimingId: '2' },
  ],
  [
    'no timing of the whole day for a half',
    whole,
    [{ workTimingId: '2' }, firstHalf],
    { workTimingId: null },
  ],
  [
    'a leave, after work',
    unpaidLeave,
    [{ leaveType: '11' }, { customLeavePaymentType: 'paid' }, atWork, leave],
    { daySubType: '11', customLeavePaymentType: 'paid' },
  ],
])('%s is sent as it was chosen last', (_, record, presses, sent) => {
  const { hidden, changes } = heldAfter(record, presses);
  const edited = editedForm(record, answerWith(record), { ...hidden, ...changes });
  expect(serializeEditAttendanceVariables(edited)).toMatchObject(sent);
});

test('an assignment beside the schedule is worked or not', () => {
  const names = (treat_as_normal: boolean | null) =>
    statusOptions({
      __typename: 'Exception',
      id: '1',
      assignment: { first_half_work_timing_id: null, second_half_work_timing_id: null, treat_as_normal },
    }).map(({ value }) => value);
  expect(names(false)).toEqual(['attended', 'Absent']);
  expect(names(true)).toEqual(['attended', 'Leave', 'Absent', 'Holiday', 'Day Off']);
  expect(statusOptions(null).map(({ value }) => value)).toEqual(['attended', 'Leave', 'Absent', 'Day Off']);
});

test('an old timing can be kept where its kind is offered', () => {
  const current = { ...timing, type: 'half', archived: true };
  const menu = [{ ...timing, id: '2' }];
  const ids = (type?: 'half') =>
    getMainWorkTimingsOptionsFromWorkTimingMenu(menu, current, type).map(({ id }) => id);
  expect(ids('half')).toEqual(['1', '2']);
  expect(ids()).toEqual(['2']);
  expect(getMainWorkTimingsOptionsFromWorkTimingMenu([], current, 'half')).toEqual([]);
});
