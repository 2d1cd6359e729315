/*
 * Follows requests from filing to decision and back, with an employee and their manager talking to
 * a running service. Outcomes are read both from the answers and from the service's company, where
 * acceptance changes balances, shifts and attendance records. Each test starts its own service, so
 * request ids count from 1 again and tests can name them without looking them up. Where the rules
 * of filing don't matter, requests are put into the company directly.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import {
  applicableWorktimingsQuery,
  GET_AVAILABLE_REQUESTS,
  LEAVE_MUTATION,
} from '@/api/documents/request-creation';
import {
  acceptRequestMutation,
  cancelRequestMutation,
  inboundRequestsQuery,
  rejectRequestMutation,
  requestsQuery,
} from '@/api/documents/request-review';
import { CHANGE_SHIFT, IGNORE_ASSIGNMENT } from '@/foundation/requests';
import { askAs } from '../asking';
import { shiftsOn } from '../attendance/day';
import { clockStartingAt } from '../clock';
import { makePerson } from '../company';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';
import { addRequest } from './request';

/**
 * Nobody stands above this manager, so their word alone settles a request. The test of long
 * absences adds a second manager.
 */
const manager = makePerson({
  id: '15',
  name: 'Mai',
  rights: [
    'EDIT_EMPLOYEE_ATTENDANCE',
    'VIEW_EMPLOYEE_REQUESTS',
    'MANAGE_EMPLOYEE_REQUESTS',
    'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES',
  ],
  rightsOverManaged: ['VIEW_EMPLOYEE_REQUESTS', 'MANAGE_EMPLOYEE_REQUESTS'],
});
const employee = makePerson({
  id: '21',
  name: 'Eman',
  rights: ['APPLY_FOR_REQUESTS'],
  managerId: '15',
  shifts: [dayShift],
});

let service: Service;

beforeEach(async () => {
  service = await startService({
    company: testCompany([manager, employee]),
    locales: null,
    now: clockStartingAt('2025-03-04 07:40:00'),
  });
});

afterEach(() => service.close());

/**
 * Looks the person up at the time of the call, so it sees the company of the current test with
 * whatever that test changed before.
 */
const who = (id: string) => askAs(service, service.company.person(id));

/**
 * Filed for the employee unless another id is given, which only the test about a stranger does.
 */
const leave = (timeFrom: string, timeTo: string, employeeId = '21') => ({
  isAnnualFullDayRequest: true,
  annualFullDayRequestInput: {
    employeeId,
    timeFrom,
    timeTo,
    requestable: { requestableId: '1', requestableType: 'AttendanceProfileWorkTiming' },
    files: [],
  },
});

const balance = () => service.company.person('21')?.balance.annual;

test('a leave is asked for, granted by the manager and taken back', async () => {
  const ask = who('21');
  const decide = who('15');
  const offered = await ask(GET_AVAILABLE_REQUESTS, { employeeID: '21', date: '2025-03-10' });
  expect(offered.data?.availableRequests).toContainEqual(
    expect.objectContaining({ id: '1', name: 'Normal Leaves', isCompanyCustomLeave: null }),
  );
  const timings = await ask(applicableWorktimingsQuery, {
    employee_id: '21',
    date: '2025-03-10',
    for: 'Leave',
  });
  expect(timings.data?.employee).toMatchObject({
    applicableWorkTimings: { default: [{ id: '1', work_timing: { name: 'Day shift' } }], exceptions: [] },
  });

  const filed = await ask(LEAVE_MUTATION, leave('2025-03-10', '2025-03-12'));
  expect(filed).toEqual({
    data: { annualFullDayRequest: { request: { id: '1', employee: { user: { name: 'Eman' } } } } },
  });
  const inbound = await decide(inboundRequestsQuery, { page: 1, input: { status: [2] } });
  expect(inbound.data?.users_requests?.data).toMatchObject([{ id: '1', pending_acceptors: [15] }]);
  // A pending request takes nothing from the balance yet.
  expect(balance()).toBe(21);

  await decide(acceptRequestMutation, { id: '1', files: [] });
  // Acceptance takes the three days from the 10th to the 12th: 21 - 3 = 18.
  expect(balance()).toBe(18);
  // Taken back with an end date, the leave is shortened instead of dropped. The 10th stays used
  // and two days return: 18 + 2 = 20.
  await ask(cancelRequestMutation, { id: '1', end_date: '2025-03-10' });
  expect(balance()).toBe(20);
  const own = await ask(requestsQuery, { page: 1, input: { status: [1] } });
  expect(own.data?.requests?.data).toMatchObject([{ time_from: '2025-03-10', time_to: '2025-03-10' }]);
});

test('what collides with another request, or with the balance, is refused as data', async () => {
  const ask = who('21');
  await ask(LEAVE_MUTATION, leave('2025-03-10', '2025-03-12'));
  const message = (answer: Awaited<ReturnType<typeof ask>>) => answer.data?.annualFullDayRequest;
  // First and last days are inclusive, so sharing only the 12th is enough to collide.
  expect(message(await ask(LEAVE_MUTATION, leave('2025-03-12', '2025-03-13')))).toEqual({
    message: 'There is already a request for these days',
  });
  // April is clear of the first leave, so this one gets as far as the balance. That is still 21,
  // because the three days in March are only pending.
  expect(message(await ask(LEAVE_MUTATION, leave('2025-04-01', '2025-04-30')))).toEqual({
    message: 'This takes 30 of a balance of 21',
  });
});

test('a day off beside another request is a question', async () => {
  const ask = who('21');
  await ask(LEAVE_MUTATION, leave('2025-03-10', '2025-03-10'));
  // `swalValue` is the user's answer to the question about other requests. False makes the service
  // ask, true lets the request pass.
  const dayOff = (swalValue: boolean) =>
    ask(LEAVE_MUTATION, {
      isDayOffRequest: true,
      dayOffRequestInput: { employeeId: '21', timeFrom: '2025-03-10', timeTo: '2025-03-10', swalValue },
    });
  expect((await dayOff(false)).errors).toMatchObject([
    { message: 'swal', extensions: { reason: 'There is another request on these days' } },
  ]);
  // The id is 2 because the attempt that ended in a question was never kept and used up no number.
  expect((await dayOff(true)).data?.day_off_request).toMatchObject({ request: { id: '2' } });
});

test('nobody asks for a stranger', async () => {
  const answer = await who('21')(LEAVE_MUTATION, leave('2025-03-10', '2025-03-10', '15'));
  // A missing right is reported among the errors, whereas a broken rule of filing comes back as
  // data.
  expect(answer.errors?.[0]?.extensions.category).toBe('authorization');
});

test('a changed shift lasts as long as its request', async () => {
  const ask = who('21');
  const shifts = () => service.company.person('21')?.shifts.map(({ day, timingIds }) => [day, ...timingIds]);
  await ask(LEAVE_MUTATION, {
    isChangeShiftRequest: true,
    changeShiftRequestInput: { employeeId: '21', date: '2025-03-10', workTimeId: '2', is_change_shift: true },
  });
  await who('15')(acceptRequestMutation, { id: '1', files: [] });
  // The usual shift has no day and stays as it was; the change only adds one for the 10th.
  expect(shifts()).toEqual([
    [undefined, '1'],
    ['2025-03-10', '2'],
  ]);
  // Rejecting is possible after acceptance too, and takes the added shift away again.
  await who('15')(rejectRequestMutation, { id: '1' });
  expect(shifts()).toEqual([[undefined, '1']]);
});

describe('on a day with a shift by schedule and an added one', () => {
  const day = '2025-03-10';
  const ofDay = { ...dayShift, day };

  // Runs after the outer `beforeEach`, so the service is already there. Shift 7 stands in for the
  // usual one on this day with timing 1, and shift 8 comes on top with timing 3.
  beforeEach(() => {
    service.company
      .person('21')
      ?.shifts.push(
        { ...ofDay, id: '7', configuration: 'ScheduleDetailEmployee', isInstead: true },
        { ...ofDay, id: '8', configuration: 'exception', timingIds: ['3'] },
      );
  });

  // The timings worked on that day as one text, such as "1 3". They are sorted because a replaced
  // shift may come back in another position.
  const worked = () => {
    const person = service.company.person('21') ?? expect.fail();
    return shiftsOn(service.company, person, day)
      .flatMap(({ timingIds }) => timingIds)
      .toSorted()
      .join(' ');
  };

  // Filed as pending and accepted through the service, because `addRequest` only stores a request.
  // Adding it as accepted would leave the shifts untouched.
  async function isGrantedShift(timingId: string) {
    const shift = { timingId, signIn: { setting: 'ANY_PLACE', workplaceIds: [] } };
    const wish = {
      personId: '21',
      typeId: CHANGE_SHIFT,
      from: day,
      to: day,
      status: 'Pending' as const,
      shift,
    };
    const { id } = addRequest(service.company, wish);
    await who('15')(acceptRequestMutation, { id });
    return id;
  }

  test('a changed shift takes the place of the scheduled one alone, which comes back after it', async () => {
    expect(worked()).toBe('1 3');
    const id = await isGrantedShift('2');
    // Timing 2 replaces the scheduled 1, while the added shift with 3 is left alone.
    expect(worked()).toBe('2 3');
    await who('15')(rejectRequestMutation, { id });
    expect(worked()).toBe('1 3');
  });

  test('of two changes each can be taken back, in any order', async () => {
    const first = await isGrantedShift('2');
    const second = await isGrantedShift('4');
    // The second change replaces the first one's shift, so 2 is gone and not worked beside 4.
    expect(worked()).toBe('3 4');
    await who('15')(rejectRequestMutation, { id: first });
    // Taking back the first change has no visible effect, since its shift had already given way to
    // the second.
    expect(worked()).toBe('3 4');
    await who('15')(rejectRequestMutation, { id: second });
    // What comes back is the scheduled timing 1, not the 2 of the first change, which has been
    // rejected meanwhile.
    expect(worked()).toBe('1 3');
  });

  test('a shift that was signed in to stays, whatever is decided afterwards', async () => {
    const person = service.company.person('21') ?? expect.fail();
    const signsInTo = (shiftId = '') =>
      service.company.begin(person, {
        day,
        shiftId,
        timingId: '1',
        status: 'Ontime',
        in: { at: `${day} 08:00:00` },
      });
    // Signing in to the scheduled shift before the change is accepted keeps it from being
    // replaced, so 2 joins 1 and 3.
    signsInTo('7');
    const id = await isGrantedShift('2');
    expect(worked()).toBe('1 2 3');
    // The shift just granted is the last in the list. Once it is signed in to, rejecting the
    // change no longer removes it.
    signsInTo(person.shifts.at(-1)?.id);
    await who('15')(rejectRequestMutation, { id });
    expect(worked()).toBe('1 2 3');
  });

  test('whoever is left out of an assignment works as before it', async () => {
    await isGrantedShift('2');
    // Has to be read right after the grant, while the changed shift is still the last one.
    const assignmentId = service.company.person('21')?.shifts.at(-1)?.id;
    const wish = { personId: '21', typeId: IGNORE_ASSIGNMENT, from: day, to: day, assignmentId };
    const { id } = addRequest(service.company, { ...wish, status: 'Pending' });
    await who('15')(acceptRequestMutation, { id });
    // Leaving out the changed shift brings back the scheduled one that it had replaced.
    expect(worked()).toBe('1 3');
    await who('15')(rejectRequestMutation, { id });
    // Rejecting the request to be left out restores the assignment, so 2 takes the place of 1
    // again.
    expect(worked()).toBe('2 3');
  });
});

test('a shift wished by a template reaches the manager with it, and the employee with all its timings', async () => {
  // Without `isFlexible` the template belongs to the fixed form, as does the request, and
  // `templateOf` only matches the two within one form.
  service.company.shiftTemplates = [
    {
      id: '5',
      name: 'Harbour duty',
      timingId: '2',
      otherTimingIds: ['3'],
      signIn: { setting: 'DEFAULT', workplaceIds: ['3'] },
    },
  ];
  await who('21')(LEAVE_MUTATION, {
    isChangeShiftRequest: true,
    changeShiftRequestInput: {
      employeeId: '21',
      date: '2025-03-10',
      workTimeId: '2',
      is_change_shift: true,
      assignment_template_id: '5',
      workplace_setting: 'default_office_location',
      additional_work_places: [],
    },
  });
  const document =
    'mutation { accept_request(id: "1") { ... on Request { assignmentTemplate { name alternativeWorkTimings { work_timing { id } } } } } }';
  expect((await who('15')(document)).data?.accept_request).toEqual({
    assignmentTemplate: { name: 'Harbour duty', alternativeWorkTimings: [{ work_timing: { id: '3' } }] },
  });
  // Nobody signs in to it from anywhere: the default office is their own.
  const { officeId, shifts } = service.company.person('21') ?? expect.fail();
  // The wished timing comes first and the alternatives of the template follow it.
  expect(shifts.at(-1)).toMatchObject({ timingIds: ['2', '3'], workplaceIds: [officeId] });
});

test('half a leave on a day that was worked in full needs the record corrected first', async () => {
  const { company } = service;
  company.timings.push({
    id: '4',
    name: 'Half a day',
    from: '08:00',
    until: '10:00',
    hours: 4,
    isHalf: true,
  });
  const person = company.person('21') ?? expect.fail();
  const day = '2025-03-04';
  // Signed in to under the timing of the full day, which is what stands in the way of accepting a
  // half day.
  const record = company.begin(person, {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: `${day} 08:00:00` },
  });
  // `half` names the half that is worked, so the leave is for the second one.
  addRequest(company, { personId: '21', typeId: '8', from: day, to: day, status: 'Pending', half: 'first' });

  const decide = who('15');
  const first = await decide(acceptRequestMutation, { id: '1', files: [] });
  // This acceptance doesn't go through yet. It answers with the record that needs correcting and
  // the half-day timing that it should get.
  expect(first.data?.accept).toMatchObject({
    SignInId: record.id,
    RequestTypeId: '8',
    workTiming: { id: '4' },
  });
  const correct = `mutation ($input: EditAttendanceAndAcceptRequestInput) {
    Edit_Attendance_And_Accept_Request(input: $input) { ... on Request { id } }
  }`;
  const times = { signInTime: `${day} 08:00`, signOutTime: `${day} 12:00` };
  // Corrects the record and accepts the request in one step.
  await decide(correct, { input: { RequestId: '1', signInOutId: record.id, workTimingId: '4', ...times } });
  // `begin` returned the very record that the company keeps, so the correction shows in it without
  // another lookup.
  expect(record).toMatchObject({ timingId: '4', half: 'first', out: { at: `${day} 12:00:00` } });
  expect(company.requests).toMatchObject([{ status: 'Accepted' }]);
  // Half a day is taken: 21 - 0.5 = 20.5.
  expect(balance()).toBe(20.5);
});

test('a long absence needs the word of two managers, a shorter one that of the nearest', async () => {
  const { company } = service;
  // A deep copy, so that the two managers share no lists of rights.
  company.people.push({ ...structuredClone(manager), id: '14', name: 'Amal' });
  // Has to come before filing, because `fileRequest` fixes the approvals that a request needs at
  // that moment.
  Object.assign(company.person('15') ?? {}, { managerId: '14' });
  // Five days need both managers, while the four of the next leave need only the nearest.
  await who('21')(LEAVE_MUTATION, leave('2025-03-09', '2025-03-13'));
  await who('21')(LEAVE_MUTATION, leave('2025-03-16', '2025-03-19'));
  const states = () => company.requests.map(({ status }) => status);

  // One after the other, so that each decision is complete before the next begins.
  for (const id of ['1', '2']) await who('15')(acceptRequestMutation, { id, files: [] });
  expect(states()).toEqual(['Pending', 'Accepted']);
  // Only the long leave is still open, with the first level given and the second awaited from 14.
  const inbound = await who('14')(inboundRequestsQuery, { page: 1, input: { status: [2] } });
  expect(inbound.data?.users_requests?.data).toMatchObject([
    {
      pending_acceptors: [14],
      layer_approvals: [
        { level: 1, isApproved: true },
        { level: 2, isApproved: false },
      ],
    },
  ]);
  await who('14')(acceptRequestMutation, { id: '1', files: [] });
  expect(states()).toEqual(['Accepted', 'Accepted']);
});

test('everybody decides in turn', async () => {
  // The only approval belongs to 14, so 15 has no say here although they are the employee's
  // manager.
  const approvals = [{ personId: '14', isGiven: false }];
  const day = '2025-03-10';
  addRequest(service.company, {
    personId: '21',
    typeId: '1',
    from: day,
    to: day,
    status: 'Pending',
    approvals,
  });
  const message = 'The decision of another manager is awaited';
  expect((await who('15')(acceptRequestMutation, { id: '1' })).data?.accept).toMatchObject({ message });
  // Rejecting out of turn is refused just as accepting is, and both refusals come as data.
  expect((await who('15')(rejectRequestMutation, { id: '1' })).data?.reject).toMatchObject({ message });
});

test('a manager corrects a day, and only the days of those whom one manages', async () => {
  const { company } = service;
  company.costCenters = [{ id: '4', name: 'Harbour' }];
  const person = company.person('21') ?? expect.fail();
  const day = '2025-03-03';
  // An absence has no times at all, so the correction has to supply both.
  const record = company.begin(person, {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Absent',
    costCenterId: '4',
  });
  const edit =
    'mutation ($input: EditAttendanceInput) { editAttendance(input: $input) { cost_center { id } } }';
  const worked = {
    signInOutId: record.id,
    status: 'attended',
    signInTime: `${day} 08:30`,
    signOutTime: `${day} 16:30`,
  };

  // Each case spoils one field of an otherwise valid correction: no sign-in for an attended day,
  // and a sign-out dated the day after. The error has to name that very field under `input`.
  for (const [field, changes] of [
    ['sign_in_time', { signInTime: null }],
    ['sign_out_time', { signOutTime: '2025-03-04 16:30' }],
  ] as const) {
    const refused = await who('15')(edit, { input: { ...worked, ...changes } });
    expect(refused.errors?.[0]?.extensions).toMatchObject({
      validation: { [`input.${field}`]: [expect.any(String)] },
    });
  }
  // The same input succeeds for the manager below, so it is the person that is refused here, not
  // the data.
  expect((await who('21')(edit, { input: worked })).errors?.[0]?.extensions.category).toBe('authorization');
  expect((await who('15')(edit, { input: worked })).data).toEqual({
    editAttendance: { cost_center: { id: '4' } },
  });
  // The status sent was "attended"; signing in at 08:30 turns it into "Late". The cost center was
  // not sent and stays as it was.
  expect(record).toMatchObject({
    status: 'Late',
    in: { at: `${day} 08:30:00` },
    out: { at: `${day} 16:30:00` },
  });
});
