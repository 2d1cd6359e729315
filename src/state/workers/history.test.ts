/*
 * Checks that attendance months and profiles in the store belong to what was asked for last,
 * whatever the order or outcome of the answers. Held answers are released after a newer request
 * has finished or failed, which makes the overtaking certain instead of a matter of timing.
 */
import { expect } from 'vitest';
import { breakConnection, data, hold } from '../../../service/start';
import {
  fetchAttendanceRecordsAction,
  fetchEmployeeAttendanceRecordsAction,
  fetchEmployeeProfileAction,
  fetchProfileAction,
} from '../actions';
import { test, until } from '../runningStore';

const march = { year: 2024, monthKey: 3 };
const april = { from: '2024/04/01', to: '2024/04/30' };
/**
 * The id names the month or person the answer was meant for, so an expectation shows whose records
 * ended up in the store.
 */
const recordsOf = (id: string) => data({ data: [{ __typename: 'Sign_in_out', id }] });

test("a late answer leaves the newer month's records alone", async ({ store, service }) => {
  const late = hold(recordsOf('march'));
  service.answerOnce('sign_in_outs', late);
  service.answerOnce('sign_in_outs', recordsOf('april'));

  store.dispatch(fetchProfileAction(march));
  // Answers are used up in order. The profile fetch must have taken the held one before April is
  // asked for.
  await until(() => service.sent('sign_in_outs').length === 1);
  store.dispatch(fetchAttendanceRecordsAction(april));
  await until(() => !store.user().fetchingAttendanceRecordsStatus);
  late.release();
  // Only when the profile fetch has ended has its late month had the chance to replace April.
  await until(() => !store.user().fetchingProfileStatus);
  expect(store.user().attendanceHistory).toMatchObject([{ id: 'april' }]);
});

test("a profile fetch that fails stands in the way of no month's records", async ({ store, service }) => {
  const late = hold(recordsOf('march'));
  service.answerOnce('sign_in_outs', late);
  store.dispatch(fetchAttendanceRecordsAction({ from: '2024/03/01', to: '2024/03/31' }));
  await until(() => service.sent('sign_in_outs').length === 1);

  // The profile fetch is the newer one but brings no records. If it made the earlier fetch count
  // as outdated, March would never be filled.
  service.answerOnce('profile', breakConnection());
  store.dispatch(fetchProfileAction(march));
  expect(await store.alert()).toMatch('Fetch Profile Failed');
  late.release();
  await until(() => !store.user().fetchingAttendanceRecordsStatus);
  expect(store.user().attendanceHistory).toMatchObject([{ id: 'march' }]);
});

test('no month stands under the name of another, also when the new one fails', async ({ store, service }) => {
  service.answerOnce('sign_in_outs', recordsOf('march'));
  store.dispatch(fetchProfileAction(march));
  await until(() => store.user().isAttendanceHistoryKnown);

  // An answer without a list makes the fetch of April fail while March is in the store.
  service.answerOnce('sign_in_outs', data(null));
  store.dispatch(fetchAttendanceRecordsAction(april));
  expect(await store.alert()).toBe('Fetch history Failed / Something went wrong');
  // March has to be gone although nothing replaced it, and an empty history that isn't known
  // differs from a month without records.
  expect(store.user()).toMatchObject({
    attendanceHistory: [],
    isAttendanceHistoryKnown: false,
    fetchingAttendanceRecordsStatus: false,
  });
});

test('nothing shows that a month is on its way for which nobody waits', async ({ store }) => {
  const isBusy = () => [store.user().fetchingProfileStatus, store.user().fetchingEmployeeProfileStatus];
  const fetchBoth = (isQuiet: boolean) => {
    store.dispatch(fetchProfileAction(march, false, isQuiet));
    store.dispatch(fetchEmployeeProfileAction('8', march, isQuiet));
  };
  fetchBoth(true);
  // Looked at right after dispatching, while the answers are still to come.
  expect(isBusy()).toEqual([false, false]);
  // Whoever waits already does so until the newest answer.
  fetchBoth(false);
  // A quiet fetch that follows one somebody waits for must not switch the sign off.
  fetchBoth(true);
  expect(isBusy()).toEqual([true, true]);
  await until(() => !isBusy().includes(true));
});

test("nobody's profile or records stand under another employee's name", async ({ store, service }) => {
  const late = hold(data({ id: '8', name: 'Karim' }));
  service.answerOnce('user', late);
  service.answerOnce('sign_in_outs', recordsOf("Karim's"));
  store.dispatch(fetchEmployeeProfileAction('8', march));
  // The request for employee 8 has to be out before employee 7 is opened, or it wouldn't be
  // overtaken.
  await until(() => service.sent('fetchProfile').length);

  service.answerOnce('sign_in_outs', recordsOf("Mona's"));
  store.dispatch(fetchEmployeeAttendanceRecordsAction('7', march));
  await until(() => !store.user().fetchingEmployeeAttendanceStatus);
  late.release();
  await until(() => !store.user().fetchingEmployeeProfileStatus);
  // Karim's profile arrived after the page had moved on to employee 7, so it is dropped, and his
  // records with it.
  expect(store.user()).toMatchObject({
    viewedEmployee: '7',
    employeeProfile: {},
    employeeHistory: [{ id: "Mona's" }],
  });
});
