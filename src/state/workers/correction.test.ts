/*
 * Sends corrections of an attendance day through a running store to a service with prepared
 * answers, and checks what becomes of the dialog and the pages behind it. The answers are set up
 * before the actions go out, and the tests wait on the store or on the requests that were sent.
 * The cases turn on whether the month that is fetched again shows a correction as waiting. The
 * last two tests look at which month is fetched or kept afterwards.
 */
import { expect } from 'vitest';
import { breakConnection, data, hold, refuse } from '../../../service/start';
import {
  editAttRequestModalAttempt,
  fetchAttendanceRecordsAction,
  fetchEmployeeProfileAction,
  fetchProfileAction,
  showEditAttRequestModal,
} from '../actions';
import { test, until } from '../runningStore';

const march = { from: '2024/03/01', to: '2024/03/31' };
/**
 * The date decides which month is looked through: '2024-03-05' leads to the month that begins on
 * '2024/03/01'.
 */
const correction = {
  id: '30',
  date: '2024-03-05',
  sign_in_time: '2024-03-05 08:00:00',
  home: 0,
  from_field: 0,
};
const { id, sign_in_time } = correction;
/**
 * A month with the one day that is corrected. The worker finds it by its id, and the flag tells it
 * whether a correction has arrived.
 */
const monthWith = (hasPendingEditAttendanceRequests: boolean) =>
  data({ data: [{ __typename: 'Sign_in_out', id, sign_in_time, hasPendingEditAttendanceRequests }] });

// An empty `told` means that the dialog closes without a message. The last two cases break the
// connection alike; only `isThere`, what the month shows afterwards, tells a lost request from a
// lost answer.
test.for([
  {
    what: 'a refusal',
    reply: data({ __typename: 'GeneralException', message: 'Too late' }),
    isThere: false,
    told: 'Too late',
  },
  {
    what: 'a paid payroll',
    reply: data({ __typename: 'PaidPayrollException' }),
    isThere: false,
    told: 'Something went wrong',
  },
  {
    what: 'a lost request',
    reply: breakConnection(),
    isThere: false,
    told: 'Ensure that your internet connection is working properly',
  },
  { what: 'a lost answer', reply: breakConnection(), isThere: true, told: '' },
])('$what leaves the dialog as it should be', async ({ reply, isThere, told }, { store, service }) => {
  service.answerAlways('sign_in_outs', monthWith(false));
  // The month changes at the moment the correction arrives, so a look before sending finds nothing
  // waiting and a look afterwards finds what the case prescribes.
  service.answerOnce('edit_attendance_request', (...request) => {
    service.answerAlways('sign_in_outs', monthWith(isThere));
    return reply(...request);
  });
  store.dispatch(fetchAttendanceRecordsAction(march));
  await until(() => store.user().isAttendanceHistoryKnown);

  // The dialog has to hold this day's id first: the worker gives a result only to the dialog that
  // still shows the day.
  store.dispatch(showEditAttRequestModal(correction));
  store.dispatch(editAttRequestModalAttempt(correction));
  await until(() => !store.user().editAttRequestModal.isLoading);
  expect(store.user().editAttRequestModal).toMatchObject({ isVissible: told !== '', modalMessage: told });
});

test('a lost answer about a day on the board is looked for among the days of its employee', async ({
  store,
  service,
}) => {
  service.answerOnce('edit_attendance_request', breakConnection());
  // The look before sending finds nothing waiting; the one after the broken connection finds the
  // correction, so it counts as saved.
  service.answerOnce('users_sign_in_outs_by_role', monthWith(false));
  service.answerAlways('users_sign_in_outs_by_role', monthWith(true));
  const ofKarim = { ...correction, emp_id: '8' };
  store.dispatch(showEditAttRequestModal(ofKarim));
  store.dispatch(editAttRequestModalAttempt(ofKarim));
  await until(() => !store.user().editAttRequestModal.isVissible);
  // One look before and one after the attempt, both for the employee's month and not the user's
  // own.
  expect(service.sent('fetchemployeeHistory')).toMatchObject(
    Array(2).fill({ emp_id: '8', from: '2024/03/01' }),
  );
});

test('where nobody can tell whether it counted, the dialog asks, and the next submit goes out', async ({
  store,
  service,
}) => {
  // The same object goes with each submit, which lets a later one know of the earlier attempt
  // whose outcome is unclear.
  const attempts = {};
  const told = () => store.user().editAttRequestModal.modalMessage;
  async function submits() {
    store.dispatch(editAttRequestModalAttempt(correction, attempts));
    await until(() => !store.user().editAttRequestModal.isLoading);
  }
  // With the month refused each time, no look can settle whether the first attempt arrived.
  service.answerAlways('sign_in_outs', refuse('Not for you'));
  service.answerOnce('edit_attendance_request', breakConnection());
  service.answerOnce('edit_attendance_request', data({ __typename: 'Request', id: '4' }));
  store.dispatch(showEditAttRequestModal(correction));
  await submits();
  expect(told()).toContain('internet connection');
  await submits();
  expect(told()).toBe('It may have been saved already. Save it again?');
  // The second submit only brought up the question. The third one sends, and uses the second
  // prepared answer.
  expect(service.sent('editAttRequest')).toHaveLength(1);
  await submits();
  expect(store.user().editAttRequestModal.isVissible).toBe(false);
});

test("a correction on an employee's page has that page fetched again", async ({ store, service }) => {
  service.answerAlways('sign_in_outs', monthWith(false));
  service.answerAlways('user', data({ id: '8', name: 'Karim' }));
  service.answerOnce('edit_attendance_request', data({ __typename: 'Request', id: '4' }));
  store.dispatch(fetchEmployeeProfileAction('8', { year: 2024, monthKey: 3 }));
  await until(() => store.user().isEmployeeHistoryKnown);

  // The page's first fetch has been counted by now, so only a further request can end the wait
  // below.
  const asked = service.sent('userWithWorkingStatus').length;
  store.dispatch(editAttRequestModalAttempt({ ...correction, emp_id: '8' }));
  await until(() => service.sent('userWithWorkingStatus').length > asked);
  expect(service.sent('userWithWorkingStatus').at(-1)).toMatchObject({ emp_id: '8', from: '2024/03/01' });
});

test.for([
  { whose: 'own', emp_id: undefined },
  { whose: 'employee’s', emp_id: '8' },
])(
  'the $whose page keeps a month that was chosen before the answer',
  async ({ emp_id }, { store, service }) => {
    const april = { year: 2024, monthKey: 4 };
    // The held answer leaves time to choose April while the correction of a day in March is still
    // on its way.
    const slow = hold(data({ __typename: 'Request', id: '4' }));
    service.answerAlways('sign_in_outs', monthWith(false));
    service.answerAlways('users_sign_in_outs_by_role', monthWith(false));
    service.answerAlways('user', data({ id: '8', name: 'Karim' }));
    service.answerOnce('edit_attendance_request', slow);
    store.dispatch(showEditAttRequestModal(correction));
    store.dispatch(editAttRequestModalAttempt({ ...correction, emp_id }));
    // April may be chosen only once the correction has left; otherwise this wouldn't test a change
    // during the wait.
    await until(() => service.sent('editAttRequest').length > 0);
    store.dispatch(emp_id ? fetchEmployeeProfileAction(emp_id, april) : fetchProfileAction(april));
    const isKnown = () => store.user()[emp_id ? 'isEmployeeHistoryKnown' : 'isAttendanceHistoryKnown'];
    await until(isKnown);

    slow.release();
    await until(() => !store.user().editAttRequestModal.isVissible);
    // A fetch of March after the answer would have set this back to '2024/03/01'.
    expect(store.user()[emp_id ? 'employeeMonth' : 'attendanceMonth']).toBe('2024/04/01');
    expect(isKnown()).toBe(true);
  },
);
