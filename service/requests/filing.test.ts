/*
 * Files requests through a running service and checks what becomes of them: accepted at once, left
 * pending, refused, or brought up as overtime by a sign-out. Each test gets a fresh company and
 * service. The company object is shared with the service, so tests prepare data in it directly and
 * read the outcome from it. The clock follows `time`, which a test moves by assigning to it before
 * the next call.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { CLOCK_OUT, signOutMutation } from '@/api/documents/attendance';
import { GET_AVAILABLE_REQUESTS, LEAVE_MUTATION } from '@/api/documents/request-creation';
import { inboundRequestsQuery } from '@/api/documents/request-review';
import {
  NORMAL_HALF_DAY,
  NORMAL_LEAVES,
  OVERTIME,
  OVERTIME_PERMISSION,
  SICK_LEAVES,
} from '@/foundation/requests';
import { askAs } from '../asking';
import { instantOf } from '../clock';
import { type Company, makePerson, type Person } from '../company';
import { type Service, startService } from '../start';
import { dayShift, headOffice, testCompany } from '../testCompany';
import { addRequest, type FiledRequest } from './request';

const deciding = makePerson({
  id: '1',
  name: 'Amal',
  rights: ['SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES', 'VIEW_EMPLOYEE_REQUESTS', 'MANAGE_EMPLOYEE_REQUESTS'],
});
/**
 * Copies the rights of `deciding` and reports to them, so that Mona has two managers in a row
 * above her: 2, then 1.
 */
const manager = makePerson({ ...deciding, id: '2', name: 'Hala', managerId: '1' });
const mona = makePerson({
  id: '3',
  name: 'Mona',
  managerId: '2',
  rights: ['APPLY_FOR_REQUESTS', 'CAN_SIGN_IN'],
  shifts: [dayShift],
});
const day = '2024-03-20';

let service: Service;
let company: Company;
let time: string;

beforeEach(async () => {
  time = `${day} 08:00:00`;
  company = testCompany([deciding, manager, mona]);
  // The clock is a closure over `time`, not a copy of its value, so a later assignment reaches the
  // service that is already running.
  service = await startService({ company, now: () => instantOf(time) });
});

afterEach(() => service.close());

/**
 * Each call begins another record, signed in to at 08:00 and without a sign-out. The record is
 * returned, so that a test can still change it.
 */
const hasBegun = () =>
  company.begin(company.person(mona.id) ?? expect.fail(), {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: `${day} 08:00:00` },
  });

/**
 * Puts the request straight into the company, past all checks of filing. `details` come last and
 * can replace any default, even the status.
 */
const isGranted = (typeId: string, details: Partial<FiledRequest> = {}) =>
  addRequest(company, { personId: mona.id, typeId, from: day, to: day, status: 'Accepted', ...details });

const leave = (timeTo = day) => ({
  isAnnualFullDayRequest: true,
  annualFullDayRequestInput: { employeeId: mona.id, timeFrom: day, timeTo },
});
const halfDay = {
  isAnnualHalfDayRequest: true,
  annualHalfDayRequestInput: { employeeId: mona.id, requestDay: day, addInfo: 'first' },
};

// `acceptOwn` accepts at once only if every approval is the filer's own. The eight days up to
// 2024-03-27 need somebody besides the manager, and a record to correct holds back even the
// manager's own word.
test.each<[string, Person, object, string, (() => unknown)?]>([
  ['their manager', manager, leave(), 'Accepted'],
  ['their manager, on a day worked in full', manager, halfDay, 'Pending', hasBegun],
  ['their manager, for long', manager, leave('2024-03-27'), 'Pending'],
  ['somebody else', deciding, leave(), 'Pending'],
  ['themselves', mona, leave(), 'Pending'],
])('a leave that is filed for somebody by %s', async (_, who, form, status, before) => {
  // The record has to exist before the leave is filed, because filing itself decides whether to
  // accept.
  before?.();
  const { errors } = await askAs(service, who)(LEAVE_MUTATION, form);
  expect([errors, company.requests]).toMatchObject([undefined, [{ status }]]);
});

test('a leave can be made one of another kind, but no second one is filed for its day', async () => {
  // With nothing left, a normal leave is offered only because the day already is one. The half day
  // draws on the same empty balance and drops out.
  Object.assign(company.person(mona.id)?.balance ?? {}, { annual: 0 });
  isGranted(NORMAL_LEAVES);
  const offered = await askAs(service, manager)(GET_AVAILABLE_REQUESTS, { employeeID: mona.id, date: day });
  const ids = offered.data?.availableRequests?.map((type) => type?.id);
  expect(ids).toEqual(expect.arrayContaining([NORMAL_LEAVES, SICK_LEAVES]));
  expect(ids).not.toContain(NORMAL_HALF_DAY);

  // The second leave fails as one of the same family. The day off counts as a different kind, and
  // `swalValue` answers the question about that, so it gets further and fails because the day is
  // no longer a working day.
  const dayOff = { employeeId: mona.id, timeFrom: day, timeTo: day, swalValue: true };
  for (const form of [leave(), { isDayOffRequest: true, dayOffRequestInput: dayOff }]) {
    const answer = await askAs(service, manager)(LEAVE_MUTATION, form);
    // Refusals by rule arrive as data with a message, not among the errors.
    expect(Object.values(answer.data ?? {})).toMatchObject([{ message: expect.any(String) }]);
  }
  expect(company.requests).toHaveLength(1);
});

// The third column is the permission, where undefined means that none is added. One without a
// timing counts for the timing of the record. A sign-out at 18:30 yields 02:30:00, so work was
// planned until 16:00, and 15:59 is a minute short of it.
test.each<[string, string, Partial<FiledRequest> | undefined, string[]]>([
  ['permitted', '18:30', {}, ['02:30:00']],
  ['permitted, but not done', '15:59', {}, []],
  ['not permitted', '18:30', undefined, []],
  ['asked for only', '18:30', { status: 'Pending' }, []],
  ['permitted for another shift', '18:30', { timingId: '2' }, []],
])('overtime comes up for payment with the sign-out: %s', async (_, end, permission, hours) => {
  if (permission) isGranted(OVERTIME_PERMISSION, permission);
  const { id } = hasBegun();
  time = `${day} ${end}:00`;
  const where = { ...headOffice, sign_out_space_id: '1', sign_out_sub_location_id: '11' };
  await askAs(service, mona)(signOutMutation, {
    sign_in_id: id,
    skip_early_sign_out_validation: 1,
    ...where,
  });
  // Four rows expect no overtime, which would prove nothing if the sign-out itself had failed.
  expect(company.attendance).toMatchObject([{ out: { at: time } }]);
  const input = { request_type_id: [OVERTIME], status: [2] };
  const { data } = await askAs(service, manager)(inboundRequestsQuery, { input });
  const found = data?.users_requests?.data?.map((request) => request?.interval_in_time);
  expect(found).toEqual(hours);
});

test('on flexible hours it is what the whole day was longer than planned', async () => {
  Object.assign(company.person(mona.id) ?? {}, { isFlexible: true });
  isGranted(OVERTIME_PERMISSION);
  // Two records make up the day: 08:00 to 13:00 is 5 hours and 14:00 to 18:20 is 4:20. Together
  // that is 9:20, which is 1:20 more than the 8 hours planned.
  hasBegun().out = { at: `${day} 13:00:00` };
  const { id } = Object.assign(hasBegun(), { in: { at: `${day} 14:00:00` } });
  time = `${day} 18:20:00`;
  const where = { ...headOffice, clock_out_space_id: '1', clock_out_sub_location_id: '11' };
  await askAs(service, mona)(CLOCK_OUT, { input: { clock_in_id: id, ...where } });
  expect(company.requests.at(-1)).toMatchObject({
    typeId: OVERTIME,
    isFlexible: true,
    overtime: { hours: '01:20:00' },
  });
});
