/*
 * Fetches an employee's profile and a month of their attendance records into the store. Both
 * workers can bring records, so they share one count of attempts, begun before the request and
 * checked after the answer. An answer that has been overtaken ends its fetch without an alert and
 * leaves the newer content alone.
 */
import { put, select } from 'typed-redux-saga';
import {
  type EmployeeMonth,
  gqlFetchEmployeeAttendanceRecords,
  gqlFetchEmployeeProfile,
} from '@/api/wrappers/attendance';
import { monthBounds } from '@/api/wrappers/month';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  type ActionOf,
  fetchEmployeeAttendanceFailed,
  fetchEmployeeAttendanceSuccess,
  fetchEmployeeProfileFailed,
  fetchEmployeeProfileSuccess,
} from '../actions';
import type { RootState } from '../store';
import { expected } from './expected';
import { beginAttempt, forThisAccount } from './outdated';
import { reportError } from './reportError';
import { guard, onLatest } from './watch';

const viewedEmployee = ({ user }: RootState) => user.viewedEmployee;

/** Both workers bring a month's records. The employee and month that were asked for last are the ones to show. */
function beginMonth({ emp_id, filter }: EmployeeMonth) {
  // Has to be taken before the request goes out. Taken after the answer, a late one would count as
  // the newest.
  const isNewest = beginAttempt('employeeHistory');
  return function* mayFill() {
    const { employeeMonth } = yield* select(({ user }: RootState) => user);
    const isShown =
      (yield* select(viewedEmployee)) === emp_id && employeeMonth === monthBounds(filter, '/').from;
    // The attempt alone isn't enough: employee and month must also match what the page shows when
    // the answer arrives. Records of employee 8 are dropped once employee 7 is viewed.
    return isShown && isNewest();
  };
}

function* handleFetchEmployeeProfileSaga({ payload }: ActionOf<'FETCH_EMPLOYEE_PROFILE_ATTEMPT'>) {
  const mayFillHistory = beginMonth(payload);
  const { data } = yield* forThisAccount(() => gqlFetchEmployeeProfile(payload));
  const profile = expected(data?.user);
  // Another employee was opened during the wait. Nothing is thrown, so the fetch ends as failed
  // without a report.
  if ((yield* select(viewedEmployee)) !== payload.emp_id) return yield* put(fetchEmployeeProfileFailed());

  yield* put(fetchEmployeeProfileSuccess(profile));
  // The profile is kept even when its records are missing or overtaken by a newer fetch of a
  // month.
  if (data?.sign_in_outs && (yield* mayFillHistory())) {
    yield* put(fetchEmployeeAttendanceSuccess(withoutGaps(data.sign_in_outs.data)));
  }
}

function* handleFetchEmployeeAttendanceSaga({
  payload,
}: ActionOf<'FETCH_EMPLOYEE_ATTENDANCE_RECORDS_ATTEMPT'>) {
  const mayFill = beginMonth(payload);
  const { data } = yield* forThisAccount(() => gqlFetchEmployeeAttendanceRecords(payload));
  // An answer without the list is thrown as a failure and reported; an overtaken one below only
  // ends the fetch.
  const records = withoutGaps(expected(data?.sign_in_outs).data);
  yield* put((yield* mayFill()) ? fetchEmployeeAttendanceSuccess(records) : fetchEmployeeAttendanceFailed());
}

export const employeeWatchers = [
  onLatest(
    'FETCH_EMPLOYEE_PROFILE_ATTEMPT',
    guard(handleFetchEmployeeProfileSaga, fetchEmployeeProfileFailed, (error, { payload }) => {
      // A quiet fetch still ends as failed in the store; only the report is left out.
      if (!payload.isQuiet) reportError(error);
    }),
  ),
  onLatest(
    'FETCH_EMPLOYEE_ATTENDANCE_RECORDS_ATTEMPT',
    guard(handleFetchEmployeeAttendanceSaga, fetchEmployeeAttendanceFailed, reportError),
  ),
];
