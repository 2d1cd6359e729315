/*
 * Runs the workers for employees, penalties, the roster and single facts against a running store
 * and a service whose answers the tests choose. An answer has to be set before the dispatch that
 * asks for it, and the tests then wait for a flag or a value, since dispatch returns before the
 * answer is there. Where the order of answers matters, they are held back and released by hand.
 */
import { expect } from 'vitest';
import { data, hold, refuse } from '../../../../service/start';
import { logoutAction } from '../../actions';
import { test, until } from '../../runningStore';
import {
  fetchEmployeesNamesAction,
  fetchEmployeesPenalties,
  fetchExtraEmployeesPenalties,
  fetchMyEmployeesAction,
} from '../actions/employees';
import {
  fetchOfficeTimeAction,
  fetchProfileBalanceAction,
  fetchUserStatusAction,
  selectOfficeAction,
  setDeviceTokenAction,
} from '../actions/facts';
import { fetchRosterAction } from '../actions/roster';

/** A page of twenty employees, or the penalties of as many. */
const page = (currentPage: number, name = 'Row') =>
  data({
    data: Array.from({ length: 20 }, (_, row) => ({
      __typename: 'Penalty',
      id: `${name} ${currentPage}.${row}`,
    })),
    paginatorInfo: { currentPage, hasMorePages: true },
  });

/**
 * The state is expected to hold these under other keys, such as All for all, so the renaming is
 * tested as well.
 */
const counts = data({ all: 60, present: 40, late: 5, absent: 10, leave: 5 });

test('a page of employees that could not be fetched joins the others the next time', async ({
  store,
  service,
}) => {
  service.answerAlways('t_attendance', counts);
  // The attempt raises the flag during the dispatch, so the wait can't end on the false left by
  // the page before.
  const fetchPage = async (number: number) => {
    store.dispatch(fetchMyEmployeesAction('Absent', number));
    await until(() => !store.user().fetchingMyEmployeesStatus);
  };
  for (const number of [1, 2]) {
    service.answerOnce('users', page(number));
    await fetchPage(number);
  }
  // A filter of 'Absent' also asks for those who are 'Not signed in'.
  expect(service.sent('users')[0]).toEqual({ page: 1, working_status: ['Absent', 'Not signed in'] });
  expect(store.user()).toMatchObject({
    myEmployeesPagination: { currentPage: 2, hasMorePages: true },
    myEmployeesDailyStatuses: { All: 60, Present: 40, Late: 5, Absent: 10, Leave: 5 },
  });

  // Page 3 fails with the 40 rows of pages 1 and 2 held. They must stay, so that the second try
  // brings the list to 60.
  service.answerOnce('users', refuse('Not now'));
  await fetchPage(3);
  expect(await store.alert()).toBe('Error / Not now');
  expect(store.user().myEmployees).toHaveLength(40);
  service.answerOnce('users', page(3));
  await fetchPage(3);
  expect(store.user().myEmployees).toHaveLength(60);
});

test('a late page of penalties joins no other list', async ({ store, service }) => {
  const march = { from: '2024-03-01', to: '2024-03-31' };
  service.answerOnce('users_penalties_by_role', page(1, 'All'));
  store.dispatch(fetchEmployeesPenalties(march, 1));
  await until(() => store.user().employeesPenaltis.length === 20);

  // Page 2 is held back so that it is still under way when another list is asked for.
  const late = hold(page(2, 'All'));
  service.answerOnce('users_penalties_by_role', late);
  store.dispatch(fetchExtraEmployeesPenalties(march, 2));
  // An answer set by answerOnce serves one request, so this request must have arrived before the
  // next answer is set.
  await until(() => service.sent('users_penalties_by_role').length === 2);
  const managed = hold(page(1, 'Managed'));
  service.answerOnce('users_penalties_by_role', managed);
  store.dispatch(fetchEmployeesPenalties(march, 1, 'Karim', true));
  await until(() => service.sent('users_penalties_by_role').length === 3);
  late.release();
  // The released page should change nothing, so there is no condition to wait for; a short pause
  // gives it time to arrive.
  await new Promise((done) => setTimeout(done, 100));
  // The late page has neither joined the emptied list nor lowered the flag, which now belongs to
  // the newer fetch.
  expect(store.user()).toMatchObject({ employeesPenaltis: [], fetchingEmployeesPenaltiesStatus: true });

  managed.release();
  await until(() => !store.user().fetchingEmployeesPenaltiesStatus);
  expect(store.user().employeesPenaltis.map(({ id }) => id)).toContain('Managed 1.0');
  // Twenty and not forty: the rows of 'All' are gone, and only the managed page counts.
  expect(store.user().employeesPenaltis).toHaveLength(20);
  // With managed set, the name 'Karim' from the action is not part of the request.
  expect(service.sent('users_penalties_by_role').at(-1)).toEqual({
    page: 1,
    input: { dateRange: march, managed: true },
  });
});

test('a roster begins anew or goes on, and tells each employee’s day', async ({ store, service }) => {
  // The service nests the user, the day's record and the button; the test expects them as one flat
  // row.
  const entries = (name: string) =>
    data({
      data: [
        {
          user: { id: '8', name, on_break: false, face: { id: '3', path: '/face.jpg' } },
          getTodaySignIn: { sign_in_time: '08:00:00', working_status: 'Present' },
          sign_in_out_button_status: { show: 'sign_out' },
        },
      ],
      paginatorInfo: { currentPage: 1, hasMorePages: false },
    });
  for (const name of ['Karim', 'Mona']) {
    service.answerOnce('getUsersOfficeSignInOutInfo', entries(name));
    store.dispatch(fetchRosterAction({ page: name === 'Karim' ? 1 : 2, name: 'm' }));
    await until(() => !store.user().RosterIsLoading);
  }
  expect(service.sent('fetchRoster')).toEqual([
    { page: 1, name: 'm' },
    { page: 2, name: 'm' },
  ]);
  // Both answers carry user id '8' and currentPage 1, and still both rows are kept: without
  // isReset the roster only grows.
  expect(store.user().employeeRoster.data).toMatchObject([
    {
      user_id: '8',
      user_name: 'Karim',
      sign_in_time: '08:00:00',
      button_status: 'sign_out',
      working_status: 'Present',
      face_path: '/face.jpg',
      on_break: false,
    },
    { user_name: 'Mona' },
  ]);

  // With isReset the two rows held give way to the new one.
  service.answerOnce('getUsersOfficeSignInOutInfo', entries('Omar'));
  store.dispatch(fetchRosterAction({ page: 1, isReset: true }));
  await until(() => !store.user().RosterIsLoading);
  expect(store.user().employeeRoster.data).toMatchObject([{ user_name: 'Omar' }]);
});

test('facts about the user, the office and the device', async ({ store, service }) => {
  store.dispatch(fetchProfileBalanceAction());
  store.dispatch(fetchUserStatusAction());
  store.dispatch(fetchOfficeTimeAction());
  store.dispatch(fetchEmployeesNamesAction());
  store.dispatch(setDeviceTokenAction('push token'));
  store.dispatch(selectOfficeAction({ id: '3', name: 'Front Office' }));
  // These facts have no loading flag to watch, so the test waits for the values themselves.
  await until(() => store.user().officeTime && store.auth().userProfile.employee);
  // The names come by a request of their own and may arrive after the other facts.
  await until(() => JSON.stringify(store.user().employeesNames).includes('Karim'));
  expect(store.user()).toMatchObject({
    device_token: 'push token',
    officeTime: { time: expect.any(String) },
    employeesNames: [
      { id: '7', name: 'Mona' },
      { id: '8', name: 'Karim' },
    ],
  });
  // The name 'Mona' stands beside the balance because the answer is merged into the profile
  // instead of replacing it.
  expect(store.auth()).toMatchObject({
    selectedOffice: { name: 'Front Office' },
    isSignedIn: false,
    userProfile: { name: 'Mona', employee: { balance: { remaining_annual_leaves: 21 } } },
  });

  service.answerOnce('profile', refuse('Not now'));
  store.dispatch(fetchProfileBalanceAction());
  expect(await store.alert()).toBe('Fetch Current Balance Failed / Not now');
  // Logging out must leave neither the device token nor the names of employees behind.
  store.dispatch(logoutAction());
  expect(store.user()).toMatchObject({ device_token: null, employeesNames: [] });
});
