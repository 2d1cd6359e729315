/*
 * Loads the attendance records of one month and decides whether they may still be shown. The
 * handler takes its place among the attempts before it asks the service. Once the answer is in, it
 * puts either the records or a plain failure into the store. Errors thrown on the way end in an
 * alert.
 */
import { put, select } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { gqlFetchAttendanceRecords } from '@/api/wrappers/attendance';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { type ActionOf, fetchAttendanceRecordsFailed, fetchAttendanceRecordsSuccessAction } from '../actions';
import type { RootState } from '../store';
import { expected } from './expected';
import { beginAttempt, forThisAccount } from './outdated';
import { guard, onLatest } from './watch';

/** The own profile can bring a month's records too. The month that was asked for last is the one to show. */
export function beginMonth(month: string) {
  // The attempt is numbered here and not when the answer comes, so this must be called before the
  // request goes out.
  const isNewest = beginAttempt('attendanceHistory');
  return function* mayFill() {
    const shown = yield* select(({ user }: RootState) => user.attendanceMonth);
    // The month is compared first because `isNewest()` also records this attempt as the one that
    // filled the list. An answer for another month must not leave that mark.
    return shown === month && isNewest();
  };
}

function* handleFetchAttendanceRecordsSaga({ payload }: ActionOf<'FETCH_ATTENDANCE_RECORDS_ATTEMPT'>) {
  const mayFill = beginMonth(payload.from);
  const { data } = yield* forThisAccount(() => gqlFetchAttendanceRecords(payload));
  const records = withoutGaps(expected(data?.sign_in_outs).data);
  // An answer that came too late is no error: nothing is thrown, so the user sees no alert.
  yield* put(
    (yield* mayFill()) ? fetchAttendanceRecordsSuccessAction(records) : fetchAttendanceRecordsFailed(),
  );
}

export const historyWatchers = [
  onLatest(
    'FETCH_ATTENDANCE_RECORDS_ATTEMPT',
    guard(handleFetchAttendanceRecordsSaga, fetchAttendanceRecordsFailed, (error) =>
      showAlert(localizeFns('Fetch history Failed'), reasonOf(error)),
    ),
  ),
];
