/*
 * Checks the attendance board, signing in and out on somebody's behalf, and the employee
 * directory, by sending queries to a started service as different people. Each test gets its own
 * service, whose clock stands at a fixed day and at the time held in `time`. Some tests also
 * change the service's company directly, to set up what a query should then find.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { allEmployeesQuery, fetchEmployeeDirectoryGql } from '@/api/documents/employees';
import { SICK_LEAVES } from '@/foundation/requests';
import { askAs } from '../asking';
import { instantOf } from '../clock';
import { makePerson, type Person } from '../company';
import { addRequest } from '../requests/request';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';

/**
 * As an owner and not an employee, this person sees the whole board without being on it.
 */
const hr = makePerson({
  id: '1',
  name: 'Omar',
  userType: 'owner',
  rights: ['VIEW_EMPLOYEES'],
  rightsOverAll: ['VIEW_EMPLOYEES'],
});
const manager = makePerson({
  id: '2',
  name: 'Hala',
  rights: ['VIEW_EMPLOYEES', 'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES'],
  departmentId: '1',
});
const mona = makePerson({
  id: '3',
  name: 'Mona',
  managerId: '2',
  shifts: [dayShift],
  rights: ['VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT'],
  departmentId: '1',
});
/**
 * Stands two levels below the manager and in another department, which tells apart direct from
 * indirect management and one department from the next.
 */
const sami = makePerson({ id: '4', name: 'Sami', managerId: '3', shifts: [dayShift], departmentId: '2' });
const other = makePerson({ id: '5', name: 'Nour', shifts: [dayShift] });
const day = '2024-03-20';

let service: Service;
/**
 * The service reads this at each call of its clock, so a test moves the time by assigning it,
 * without a new start.
 */
let time: string;

beforeEach(async () => {
  time = '08:25:00';
  const company = testCompany([hr, manager, mona, sami, other]);
  company.departments = [
    { id: '1', name: 'Operations' },
    { id: '2', name: 'People' },
  ];
  service = await startService({ company, now: () => instantOf(`${day} ${time}`) });
});

afterEach(() => service.close());

/**
 * A refused query also ends as an empty list here, so a test of a refusal has to ask directly and
 * look at the errors.
 */
async function boardOf(person: Person, filter = {}) {
  const { data } = await askAs(service, person)(allEmployeesQuery, { date: day, ...filter });
  return data?.users?.data ?? [];
}

const namesOf = (rows: readonly ({ name: string | null } | null)[]) => rows.map((row) => row?.name);

const signInOnBehalf = `mutation ($signInInput: SignInOnBehalfInput) {
  sign_in_on_behalf(input: $signInInput) { id date }
}`;
const signOutOnBehalf = `mutation ($signOutInput: SignOutOnBehalfInput) {
  sign_out_on_behalf(input: $signOutInput) { id date }
}`;

/**
 * A sign-in that is accepted at 08:25. The refused cases each start from it and change only what
 * they are about.
 */
const told = {
  user_id: '3',
  date: day,
  sign_in_time: `${day} 08:20`,
  location_id: '1',
  sign_in_sub_location_id: '11',
  work_timing_id: '1',
  applicable_type_config_id: '1',
  from_home: 0,
};

test('a manager sees the people below, HR sees everybody', async () => {
  expect(namesOf(await boardOf(manager))).toEqual(['Mona', 'Sami']);
  expect(namesOf(await boardOf(manager, { directManaged: true }))).toEqual(['Mona']);
  expect(namesOf(await boardOf(hr))).toEqual(['Hala', 'Mona', 'Sami', 'Nour']);
  // Managing somebody is not enough: Mona has a person below her but lacks the right to view
  // employees.
  const refused = await askAs(service, mona)(allEmployeesQuery, { date: day });
  expect(refused.errors?.[0]?.extensions.category).toBe('authorization');
});

test('the board tells of each day what is planned, what was done and why nobody came', async () => {
  const { company } = service;
  addRequest(company, { personId: '4', typeId: SICK_LEAVES, status: 'Accepted', from: day, to: day });
  expect(await boardOf(manager)).toMatchObject([
    { emp_multiple_sign_ins: [{ status: null, work_timing_name: 'Day shift', sign_in_id: null }] },
    { emp_multiple_sign_ins: [{ request_status_name: 'Accepted', work_timing_name: null }] },
  ]);
  expect(namesOf(await boardOf(manager, { working_status: ['Leave'] }))).toEqual(['Sami']);
  // The leave covers only the present day, so on the day before both count as absent. Today at
  // 08:25 the missing sign-in has no status yet.
  const yesterday = { date: '2024-03-19', working_status: ['Absent'] };
  expect(await boardOf(manager, yesterday)).toMatchObject([
    { name: 'Mona', emp_multiple_sign_ins: [{ status: 'Absent' }] },
    { name: 'Sami' },
  ]);
});

test('a manager signs somebody in and out, within the rules of the shift', async () => {
  const ask = askAs(service, manager);
  const signIn = (changes = {}) => ask(signInOnBehalf, { signInInput: { ...told, ...changes } });
  // The manager reaches neither an outsider nor themselves. At 11:00 both the hours of the shift
  // and the clock speak against the sign-in, and the expected reason shows that the hours are
  // checked first.
  for (const [changes, reason] of [
    [{ user_id: '5' }, 'right'],
    [{ user_id: '2' }, 'right'],
    [{ sign_in_time: `${day} 11:00` }, 'takes sign-ins'],
    [{ sign_in_time: `${day} 08:30` }, 'future'],
    [{ date: '2024-03-21', sign_in_time: '2024-03-21 08:00' }, 'future'],
    [{ sign_in_sub_location_id: null }, 'location'],
    [{ from_home: 1 }, 'remotely'],
  ] as const) {
    expect((await signIn(changes)).errors?.[0]?.extensions.reason).toContain(reason);
  }
  // Works only because none of the refused attempts above has left a sign-in behind.
  await signIn();
  const [row] = await boardOf(manager);
  expect(row).toMatchObject({
    working_status: 'Late',
    emp_multiple_sign_ins: [{ sign_in_time: `${day} 08:20:00`, sign_in_location_name: 'Lobby' }],
  });

  // The id comes from the row just read, so the sign-in has to come before this.
  const signOutInput = {
    user_id: '3',
    sign_in_id: row?.emp_multiple_sign_ins?.[0]?.sign_in_id,
    sign_out_time: `${day} 12:00`,
    location_id: '1',
    sign_out_sub_location_id: '11',
  };
  // The same input is sent at two times: at 08:25 noon still lies ahead, and at 12:00 it is merely
  // early. Neither attempt may sign out, or the last one, which skips the check for leaving early,
  // would have nothing left to close.
  const ahead = await ask(signOutOnBehalf, { signOutInput });
  expect(ahead.errors?.[0]?.extensions.reason).toContain('future');
  time = '12:00:00';
  const early = await ask(signOutOnBehalf, { signOutInput });
  expect(early.errors?.[0]?.extensions.parameters).toEqual({ workhoursExceed: false });
  await ask(signOutOnBehalf, { signOutInput: { ...signOutInput, skip_early_sign_out_validation: 1 } });
  expect(service.company.attendance[0]?.out?.at).toBe(`${day} 12:00:00`);
});

// The proposal is the start of the shift once that has passed, and otherwise the present. For
// tomorrow's shift it therefore bears today's date, 2024-03-20 08:25.
test.each([
  ['the start of a shift that has begun', '08:25:00', day, `${day} 08:00`],
  ['the present before a shift', '07:45:00', day, `${day} 07:45`],
  ['the present for a shift of tomorrow', '08:25:00', '2024-03-21', `${day} 08:25`],
])('whoever signs somebody in is proposed %s', async (_, now, date, expected) => {
  time = now;
  const { data } = await askAs(
    service,
    manager,
  )(`{ get_sign_in_info(user_id: "3", work_timing_id: "1", date: "${date}") { expected_sign_in_time } }`);
  expect(data).toEqual({ get_sign_in_info: { expected_sign_in_time: expected } });
});

test('the directory ends at one’s own department, unless one may see others', async () => {
  const ask = askAs(service, mona);
  const names = async (filter = {}) =>
    namesOf((await ask(fetchEmployeeDirectoryGql, filter)).data?.employees_directory?.data ?? []);
  expect(await names()).toEqual(['Hala', 'Mona']);
  expect(await names({ available: true })).toEqual([]);
  // Takes the third person, Mona, out of the running company. The added right counts from the next
  // query on.
  const [, , known] = service.company.people;
  known?.rights.push('VIEW_EMPLOYEE_DIRECTORY_IN_OTHER_DEPARTMENTS');
  // Nour, who was given no department, is found through the right over other departments.
  expect(await names()).toEqual(['Hala', 'Mona', 'Sami', 'Nour']);
  expect(await names({ department_id: '2' })).toEqual(['Sami']);
});

test('a company of thousands is no slower than a small one', async () => {
  const { company } = service;
  // Adds 2000 people, ids 100 to 2099, each with a shift and a sign-in. This happens before the
  // measuring starts, so only the query counts.
  for (let id = 100; id < 2100; id += 1) {
    const person = makePerson({ id: String(id), name: `Employee ${id}`, shifts: [dayShift] });
    company.people.push(person);
    company.begin(person, {
      day,
      shiftId: '1',
      timingId: '1',
      status: 'Ontime',
      in: { at: `${day} 08:00:00` },
    });
  }
  // The processor's work, not time: the machine may be busy.
  const start = process.cpuUsage();
  await boardOf(hr, { page: 90 });
  // `cpuUsage` counts in microseconds and, given a start, answers the difference; divided by 1000
  // it is milliseconds, so the limit is one second. The service runs in this same process, which
  // is why its work is included.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000);
});
