import { expect, test } from 'vitest';
import { fetchNotificationsQuery } from '@/api/documents/account';
import { acceptFlexRequestMutation, acceptRequestMutation } from '@/api/documents/request-review';
import { askAs } from '../asking';
import { clockStartingAt } from '../clock';
import { makePerson } from '../company';
import { addRequest } from '../requests/request';
import { startService } from '../start';
import { dayShift, testCompany } from '../testCompany';

const mai = makePerson({
  id: '15',
  name: 'Mai',
  rights: ['MANAGE_EMPLOYEE_REQUESTS', 'VIEW_NOTIFICATIONS_HISTORY'],
});
const eman = makePerson({
  id: '21',
  name: 'Eman',
  rights: ['CAN_SIGN_IN', 'VIEW_NOTIFICATIONS_HISTORY'],
  managerId: '15',
  shifts: [dayShift],
});
const nabil = makePerson({ id: '22', name: 'Nabil', rights: ['VIEW_NOTIFICATIONS_HISTORY'] });

const signIn = `mutation ($input: SignInInput!) { sign_in(input: $input) { id } }`;

test('whom it concerns hears of decisions, and of work away from the workplace', async ({
  onTestFinished,
}) => {
  const company = testCompany([mai, eman, nabil]);
  const service = await startService({ company, locales: null, now: clockStartingAt('2025-03-04 08:40:00') });
  onTestFinished(() => service.close());
  const who = (id: string) => askAs(service, company.person(id));
  const told = async (id: string, about: string | null = null) => {
    const answer = await who(id)(fetchNotificationsQuery, {
      notify_for_id: about,
      fetchEmployeesFilterOptions: false,
    });
    return answer.data?.user_notifications_history?.data;
  };

  const asked = {
    personId: '21',
    typeId: '3',
    from: '2025-03-10',
    to: '2025-03-10',
    status: 'Pending',
  } as const;
  addRequest(company, asked);
  addRequest(company, { ...asked, isFlexible: true });
  await who('15')(acceptRequestMutation, { id: '1', files: [] });
  await who('15')(acceptFlexRequestMutation, { id: '1', files: [] });
  expect(await told('21')).toMatchObject([
    { message_title: 'Request accepted', seen: false, notifiable: null },
    {
      message_body: 'Mai accepted your request: Work Remotely',
      notifiable: { __typename: 'Request', status: 'Accepted', req_day: '2025-03-10' },
    },
  ]);

  const shift = { applicable_type_config_id: '1', actual_work_timing_id: '1', date: '2025-03-04' };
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
