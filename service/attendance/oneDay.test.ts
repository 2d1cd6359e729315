import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  FETCH_MY_SCHEDULE_QUERY,
  historyQuery,
  signInMutation,
  signOutMutation,
} from '@/api/documents/attendance';
import { allEmployeesQuery, getDashboardWidgetsQuery, myDashBord } from '@/api/documents/employees';
import { acceptRequestMutation, rejectRequestMutation } from '@/api/documents/request-review';
import { DAY_OFF, NORMAL_HALF_DAY, NORMAL_LEAVES, SICK_LEAVES } from '@/foundation/requests';
import { askAs } from '../asking';
import { addDays, instantOf, weekdayOf } from '../clock';
import { type Company, makePerson, type Shift } from '../company';
import { addRequest } from '../requests/request';
import { type Service, startService } from '../start';
import { dayShift, headOffice, testCompany } from '../testCompany';
import { calendarDays } from './resolvers/calendar';

const manager = makePerson({
  id: '1',
  name: 'Hala',
  rights: [
    'VIEW_EMPLOYEES',
    'VIEW_EMPLOYEE_DAILY_STATUSES',
    'VIEW_EMPLOYEE_REQUESTS',
    'MANAGE_EMPLOYEE_REQUESTS',
    'EDIT_EMPLOYEE_ATTENDANCE',
  ],
});
const mona = makePerson({
  id: '2',
  name: 'Mona',
  managerId: '1',
  rights: ['CAN_SIGN_IN', 'VIEW_ATTENDANCE_HISTORY'],
  shifts: [dayShift],
});
const day = '2024-03-20';

let service: Service;
let company: Company;
let time: string;

beforeEach(async () => {
  time = `${day} 08:30:00`;
  company = testCompany([manager, mona]);
  service = await startService({ company, now: () => instantOf(time) });
  // A history begins with the first day of work.
  hasBegun('2024-03-19').out = { at: '2024-03-19 16:00:00' };
});

afterEach(() => service.close());

const decide = (document: typeof acceptRequestMutation | typeof rejectRequestMutation, id: string) =>
  askAs(service, manager)(document, { id });

async function isGranted(typeId: string, details = {}) {
  const { id } = addRequest(company, {
    personId: mona.id,
    typeId,
    status: 'Pending',
    from: day,
    to: day,
    ...details,
  });
  await decide(acceptRequestMutation, id);
  return id;
}

const hasBegun = (on = day) =>
  company.begin(company.person(mona.id) ?? expect.fail(), {
    day: on,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: `${on} 08:00:00` },
  });

const edit = 'mutation ($input: EditAttendanceInput) { editAttendance(input: $input) { id } }';

async function isWrittenDown(input: object, { id } = hasBegun()) {
  const answer = await askAs(service, manager)(edit, { input: { signInOutId: id, ...input } });
  expect(answer.errors).toBeUndefined();
}

const annualLeave = { status: 'Leave', daySubType: NORMAL_LEAVES };
const worked = { status: 'attended', signInTime: `${day} 08:00` };

/** Has a shift of this day alone, by a published schedule unless it says otherwise. */
const isPlanned = (details: Partial<Shift> = {}, on = day) =>
  company.person(mona.id)?.shifts.push({
    id: '9',
    configuration: 'ScheduleDetailEmployee',
    day: on,
    timingIds: ['1'],
    workplaceIds: ['1'],
    ...details,
  });

/** Work of a day for which the history has nothing but an empty row. */
const workIsWrittenDown = () => {
  const person = company.person(mona.id) ?? expect.fail();
  const empty = company.begin(person, { day, shiftId: '', timingId: '', status: '' });
  return isWrittenDown({ ...worked, workTimingId: '1' }, empty);
};

const extra = { configuration: 'exception' };

const isWeekend = () => Object.assign(company.person(mona.id) ?? {}, { daysOff: [weekdayOf(day)] });

/** The day in the eyes of everybody who can see it. */
async function seen() {
  const own = askAs(service, mona);
  const schedule = await own(FETCH_MY_SCHEDULE_QUERY, { date: day });
  const history = await own(historyQuery, { from: day, to: day });
  const figures = await own(myDashBord, { month_year: '2024-03' });
  const managers = askAs(service, manager);
  const board = await managers(allEmployeesQuery, { date: day });
  const counters = await managers(getDashboardWidgetsQuery, {});
  const counts = Object.entries(counters.data?.t_attendance ?? {});
  const employee = figures.data?.profile?.employee;
  const balance = employee && 'balance' in employee ? employee.balance : null;
  return {
    own: schedule.data?.getAvaliableWorktimingsToSignInOut?.map(
      (row) => `${row?.show_in_out} ${row?.sign_in_out_status}`,
    ),
    history: history.data?.sign_in_outs?.data?.map((row) => row?.status),
    board: board.data?.users?.data?.[0]?.emp_multiple_sign_ins?.map((card) => card?.status),
    counted: counts
      .filter(([counter, count]) => counter !== 'all' && count === 1)
      .map(([counter]) => counter),
    used: figures.data?.userDashboardData?.normal_leaves,
    left: balance?.remaining_annual_leaves,
  };
}

/** What a month of work schedules says of a day that counts as this. */
const inMonth: Partial<Record<string, string>> = {
  leave: 'Leave---1',
  weekend: 'weekend',
  present: 'Ontime',
  late: 'Late',
  absent: 'Absent',
};

function seenInMonth() {
  const person = company.person(mona.id) ?? expect.fail();
  const [shown] = calendarDays(company, person, { start: day, end: day });
  return shown?.request_data ?? shown?.sign_in_data ?? (shown?.weekend ? 'weekend' : undefined);
}

const untouched = { used: 0, left: 21 };
const onLeave = { history: ['Leave'], board: ['Leave'], counted: ['leave'] };
const atWork = {
  own: ['sign_out Ontime'],
  history: ['Ontime'],
  board: ['Ontime'],
  counted: ['present'],
};

test.each<[string, () => unknown, Partial<Awaited<ReturnType<typeof seen>>>]>([
  ['a sign-in', () => hasBegun(), { ...atWork, ...untouched }],
  [
    'a sign-in of yesterday that nobody ended',
    () => {
      for (const record of company.attendance) record.out = undefined;
    },
    { own: ['sign_in null'], history: [], board: [null], counted: ['not_signed_in_yet'], ...untouched },
  ],
  [
    'an accepted leave',
    () => isGranted(NORMAL_LEAVES),
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'a leave that was accepted after the sign-in',
    async () => {
      hasBegun();
      await isGranted(NORMAL_LEAVES);
    },
    { ...atWork, ...untouched },
  ],
  [
    'a leave that was rejected in the end',
    async () => decide(rejectRequestMutation, await isGranted(NORMAL_LEAVES)),
    { own: ['sign_in null'], history: [], board: [null], counted: ['not_signed_in_yet'], ...untouched },
  ],
  [
    'a day off',
    () => isGranted(DAY_OFF),
    { own: ['hide Day Off'], history: ['Day Off'], board: ['Day Off'], counted: ['weekend'], ...untouched },
  ],
  [
    'half a leave, before the other half begins',
    () => isGranted(NORMAL_HALF_DAY, { half: 'second' }),
    {
      own: ['sign_in null'],
      history: [],
      board: [null],
      counted: ['not_signed_in_yet'],
      used: 0.5,
      left: 20.5,
    },
  ],
  [
    'a planned day off on which one may work',
    () => {
      isPlanned({ isInstead: true, rest: 'Day Off', timingIds: [] });
      isPlanned();
    },
    {
      own: ['hide Day Off', 'sign_in null'],
      history: ['Day Off'],
      board: ['Day Off', null],
      counted: ['weekend'],
      ...untouched,
    },
  ],
  [
    'work that was merely offered on a planned day off, once it is over',
    () => {
      isPlanned({ isInstead: true, rest: 'Day Off', timingIds: [] });
      isPlanned();
      time = `${day} 10:30:00`;
    },
    { own: ['hide Day Off'], history: ['Day Off'], board: ['Day Off'], counted: ['weekend'], ...untouched },
  ],
  [
    'a leave on a published schedule',
    () => {
      isPlanned({ isInstead: true });
      return isGranted(NORMAL_LEAVES);
    },
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'a leave that a manager wrote down on a published schedule',
    () => {
      isPlanned({ isInstead: true });
      return isWrittenDown(annualLeave);
    },
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'a shift that was added to a weekend',
    () => {
      isWeekend();
      isPlanned(extra);
    },
    {
      own: ['hide Weekend', 'sign_in null'],
      history: ['Day Off'],
      board: ['Day Off', null],
      counted: ['weekend'],
      ...untouched,
    },
  ],
  [
    'a shift that was added to a weekend, and missed',
    () => {
      isWeekend();
      isPlanned(extra);
      time = `${day} 10:30:00`;
    },
    { own: ['hide Absent'], history: [], board: ['Absent'], counted: ['absent'], ...untouched },
  ],
  [
    'a shift that was added to a leave',
    async () => {
      await isGranted(NORMAL_LEAVES);
      isPlanned(extra);
    },
    {
      own: ['hide Normal Leaves', 'sign_in null'],
      history: ['Leave'],
      board: ['Leave', null],
      counted: ['leave'],
      used: 1,
      left: 20,
    },
  ],
  [
    'a shift that was added to a leave, and missed',
    async () => {
      await isGranted(NORMAL_LEAVES);
      isPlanned(extra);
      time = `${day} 10:30:00`;
    },
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'a shift that was added to a leave, and worked',
    async () => {
      await isGranted(NORMAL_LEAVES);
      isPlanned(extra);
      const added = { workTimingId: '1', applicableTypeConfigId: '9', date: day };
      const { errors } = await askAs(service, mona)(signInMutation, { ...added, ...headOffice });
      expect(errors).toBeUndefined();
    },
    {
      own: ['sign_out Late'],
      history: ['Late'],
      board: ['Late'],
      counted: ['late'],
      used: 1,
      left: 20,
    },
  ],
  [
    'a leave that a manager wrote down',
    () => isWrittenDown(annualLeave),
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'a leave that a manager wrote down and took back',
    async () => {
      const record = hasBegun();
      await isWrittenDown(annualLeave, record);
      await isWrittenDown(worked, record);
    },
    { ...atWork, ...untouched },
  ],
  [
    'half a leave that a manager wrote down',
    () => isWrittenDown({ ...worked, dayType: '1st_half', daySubType: NORMAL_HALF_DAY }),
    { ...atWork, used: 0.5, left: 20.5 },
  ],
  [
    'an absence that a manager wrote down',
    () => isWrittenDown({ status: 'Absent' }),
    { own: ['sign_in Absent'], history: ['Absent'], board: ['Absent'], counted: ['absent'], ...untouched },
  ],
  [
    'a leave that was accepted after all',
    async () => {
      await isWrittenDown({ status: 'Absent' });
      await isGranted(NORMAL_LEAVES);
    },
    { ...onLeave, own: ['hide Normal Leaves'], used: 1, left: 20 },
  ],
  [
    'work that a manager wrote down for a granted leave',
    async () => {
      await isGranted(NORMAL_LEAVES);
      await workIsWrittenDown();
    },
    { ...atWork, ...untouched },
  ],
  [
    'work that a manager wrote down for a leave, which was rejected then',
    async () => {
      const id = await isGranted(NORMAL_LEAVES);
      await workIsWrittenDown();
      await decide(rejectRequestMutation, id);
      time = `${day} 10:30:00`;
    },
    { ...atWork, ...untouched },
  ],
  [
    'work that a manager wrote down for a weekend',
    () => {
      isWeekend();
      return workIsWrittenDown();
    },
    { ...atWork, ...untouched },
  ],
  [
    'work that a manager wrote down for a planned day off',
    () => {
      isPlanned({ isInstead: true, rest: 'Day Off', timingIds: [] });
      return workIsWrittenDown();
    },
    { ...atWork, ...untouched },
  ],
  [
    'an absence that a manager wrote down for a planned day off',
    () => {
      isPlanned({ isInstead: true, rest: 'Day Off', timingIds: [] });
      return isWrittenDown({ status: 'Absent' });
    },
    { own: ['sign_in Absent'], history: ['Absent'], board: ['Absent'], counted: ['absent'], ...untouched },
  ],
  [
    'work in a shift that was taken away since',
    () => {
      hasBegun().shiftId = '77';
      isPlanned({ isInstead: true, rest: 'Day Off', timingIds: [] });
    },
    { ...atWork, ...untouched },
  ],
  [
    'a granted leave that a manager turned into another one',
    async () => {
      const record = hasBegun();
      await isGranted(NORMAL_LEAVES);
      await isWrittenDown({ ...annualLeave, daySubType: SICK_LEAVES }, record);
    },
    { ...onLeave, own: ['hide Sick Leaves'], ...untouched },
  ],
])('%s shows the same everywhere', async (_, happens, expected) => {
  await happens();
  expect(await seen()).toEqual(expected);
  expect(seenInMonth()).toBe(inMonth[expected.counted?.[0] ?? '']);
});

test.each([
  ['a weekend', () => isWeekend(), 'Weekend', 'Day Off'],
  ['a leave', () => isGranted(NORMAL_LEAVES, { to: addDays(day, 7) }), 'Normal Leaves', 'Leave'],
])('a shift that was added to %s is seen days before', async (_, happens, reason, told) => {
  await happens();
  const ahead = addDays(day, 7);
  isPlanned(extra, ahead);
  const own = await askAs(service, mona)(FETCH_MY_SCHEDULE_QUERY, { date: ahead });
  expect(own.data?.getAvaliableWorktimingsToSignInOut).toMatchObject([
    { sign_in_out_status: reason },
    { sign_in_out_status: null, show_in_out: 'hide', work_timing_name: 'Day shift' },
  ]);
  const board = await askAs(service, manager)(allEmployeesQuery, { date: ahead });
  // The leave keeps nobody from being signed in to what was added to it.
  expect(board.data?.users?.data?.[0]?.emp_multiple_sign_ins).toMatchObject([
    { status: told },
    { status: null, request_status_name: null, work_timing_name: 'Day shift' },
  ]);
});

test('whoever works the second half comes at noon, and is not late', async () => {
  await isGranted(NORMAL_HALF_DAY, { half: 'second', timingId: '1' });
  time = `${day} 12:05:00`;
  const own = askAs(service, mona);
  const shift = { workTimingId: '1', applicableTypeConfigId: '1', date: day };
  const answer = await own(signInMutation, { ...shift, ...headOffice });
  expect(answer.errors).toBeUndefined();
  expect(company.attendance.at(-1)).toMatchObject({ status: 'Ontime', half: 'second', leaveTypeId: '8' });
  time = `${day} 16:05:00`;
  await own(signOutMutation, { sign_in_id: company.attendance.at(-1)?.id, ...headOffice });
  expect(company.attendance.at(-1)?.out?.at).toBe(time);
});

test('half a day off in one shift leaves the other one whole', async () => {
  await isGranted(NORMAL_HALF_DAY, { half: 'second', timingId: '2' });
  time = `${day} 08:05:00`;
  const shift = { workTimingId: '1', applicableTypeConfigId: '1', date: day };
  const answer = await askAs(service, mona)(signInMutation, { ...shift, ...headOffice });
  expect(answer.errors).toBeUndefined();
  expect(company.attendance.at(-1)).toMatchObject({ day, status: 'Ontime' });
  expect(company.attendance.at(-1)?.half).toBeUndefined();
});
