/*
 * Checks who is told of what, from the outside: a real service runs on a test company, people act
 * through the same GraphQL documents that the application uses, and told reads back somebody's
 * notifications. One test covers decisions and signing in elsewhere, the other a request that
 * passes through two managers. Each test gets a newly started service, which is closed afterwards.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { fetchNotificationsQuery } from '@/api/documents/account';
import { LEAVE_MUTATION } from '@/api/documents/request-creation';
import {
  acceptFlexRequestMutation,
  acceptRequestMutation,
  requestCommentMutation,
} from '@/api/documents/request-review';
import { askAs } from '../asking';
import { clockStartingAt } from '../clock';
import { type Company, makePerson } from '../company';
import { addRequest } from '../requests/request';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';

const mai = makePerson({
  id: '15',
  name: 'Mai',
  rights: [
    'MANAGE_EMPLOYEE_REQUESTS',
    'VIEW_EMPLOYEE_REQUESTS',
    'COMMENT_ON_REQUESTS',
    'VIEW_NOTIFICATIONS_HISTORY',
  ],
});
/**
 * Mai is her manager, so Mai decides on her requests and hears of her signing in elsewhere.
 */
const eman = makePerson({
  id: '21',
  name: 'Eman',
  rights: ['CAN_SIGN_IN', 'APPLY_FOR_REQUESTS', 'COMMENT_ON_MY_REQUESTS', 'VIEW_NOTIFICATIONS_HISTORY'],
  managerId: '15',
  shifts: [dayShift],
});
/**
 * Neither manages nor follows anybody, so he shows that notifications do not reach bystanders.
 */
const nabil = makePerson({ id: '22', name: 'Nabil', rights: ['VIEW_NOTIFICATIONS_HISTORY'] });

const signIn = `mutation ($input: SignInInput!) { sign_in(input: $input) { id } }`;

let service: Service;
let company: Company;

beforeEach(async () => {
  company = testCompany([mai, eman, nabil]);
  // The clock starts at a set time, so the dates in the tests do not depend on the day they run.
  service = await startService({ company, locales: null, now: clockStartingAt('2025-03-04 08:40:00') });
});

afterEach(() => service.close());

const who = (id: string) => askAs(service, company.person(id));

/**
 * What one person finds in their history, newest first; with a second id, only what is about that
 * other person.
 */
async function told(id: string, about: string | null = null) {
  const answer = await who(id)(fetchNotificationsQuery, {
    notify_for_id: about,
    fetchEmployeesFilterOptions: false,
  });
  return answer.data?.user_notifications_history?.data;
}

test('whom it concerns hears of decisions, and of work away from the workplace', async () => {
  const asked = {
    personId: '21',
    typeId: '3',
    from: '2025-03-10',
    to: '2025-03-10',
    status: 'Pending',
  } as const;
  // The same request twice, once regular and once flexible. Both are accepted under id 1 below:
  // the mutation tells them apart, not the id.
  addRequest(company, asked);
  addRequest(company, { ...asked, isFlexible: true });
  await who('15')(acceptRequestMutation, { id: '1', files: [] });
  await who('15')(acceptFlexRequestMutation, { id: '1', files: [] });
  // The flexible request was accepted last, so it comes first, and it has no record to show: its
  // notifiable is null.
  expect(await told('21')).toMatchObject([
    { message_title: 'Request accepted', seen: false, notifiable: null },
    {
      message_body: 'Mai accepted your request: Work Remotely',
      notifiable: { __typename: 'Request', status: 'Accepted', req_day: '2025-03-10' },
    },
  ]);

  const shift = { applicable_type_config_id: '1', actual_work_timing_id: '1', date: '2025-03-04' };
  // Skipping the location check lets the sign in go through from far away, and it is then recorded
  // as made elsewhere.
  const faraway = { lat: 0, lng: 0, skip_location_validation: 1 };
  expect(await who('21')(signIn, { input: { ...shift, ...faraway } })).not.toHaveProperty('errors');
  expect(await told('15', '21')).toMatchObject([
    {
      message_title: 'Sign In',
      message_body: 'Eman signed in',
      notifiable: { __typename: 'Sign_in_out', signed_in_outside_specified_locations: true },
    },
  ]);
  expect(await told('22')).toEqual([]);
});

test('each manager hears of a request once it awaits their word, and its owner of what others say', async () => {
  // Amal becomes Mai's manager, so a request of Eman now needs two words, Mai's and then Amal's.
  company.people.push(makePerson({ ...mai, id: '14', name: 'Amal' }));
  Object.assign(company.person('15') ?? {}, { managerId: '14' });
  const answer = await who('21')(LEAVE_MUTATION, {
    isAnnualFullDayRequest: true,
    annualFullDayRequestInput: { employeeId: '21', timeFrom: '2025-03-09', timeTo: '2025-03-13', files: [] },
  });
  expect(answer.errors).toBeUndefined();
  const request = {
    message_title: 'New request',
    message_body: 'Eman sent a request: Normal Leaves',
    notifiable: { __typename: 'Request', status: 'Pending', time_to: '2025-03-13' },
  };
  expect(await told('15', '21')).toMatchObject([request]);
  // Amal is not told yet, since Mai's word comes first.
  expect(await told('14')).toEqual([]);

  // Both comment, but only Mai's comment leads to a notification: nobody is told of their own.
  for (const id of ['21', '15']) {
    await who(id)(requestCommentMutation, { input: { request_id: '1', comment: 'Who stands in?' } });
  }
  expect(await told('21')).toMatchObject([
    {
      message_body: 'Mai commented on your request: Normal Leaves',
      notifiable: { __typename: 'RequestComments', comment: 'Who stands in?' },
    },
  ]);

  await who('15')(acceptRequestMutation, { id: '1', files: [] });
  // Mai's approval leaves the request pending, so it is passed on to Amal and no decision goes to
  // Eman. Her single notification is still the comment.
  expect(await told('14')).toMatchObject([request]);
  expect(await told('21'), 'nothing is decided yet').toHaveLength(1);
  expect(await told('15')).toHaveLength(1);
});
