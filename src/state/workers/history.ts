import { put } from 'typed-redux-saga';
import { reasonOf } from '../../api/errors';
import { gqlFetchAttendanceRecords } from '../../api/wrappers/attendance';
import { withoutGaps } from '../../foundation/withoutGaps';
import { showAlert } from '../../platform/alert';
import { type ActionOf, fetchAttendanceRecordsFailed, fetchAttendanceRecordsSuccessAction } from '../actions';
import { expected } from './expected';
import { beginAttempt, forThisAccount, Outdated } from './outdated';
import { guard, onLatest } from './watch';

function* handleFetchAttendanceRecordsSaga({ payload }: ActionOf<'FETCH_ATTENDANCE_RECORDS_ATTEMPT'>) {
  const isNewest = beginAttempt('attendanceHistory');
  const { data } = yield* forThisAccount(() => gqlFetchAttendanceRecords(payload));
  if (!isNewest()) throw new Outdated();
  yield* put(fetchAttendanceRecordsSuccessAction(withoutGaps(expected(data?.sign_in_outs).data)));
}

export const historyWatchers = [
  onLatest(
    'FETCH_ATTENDANCE_RECORDS_ATTEMPT',
    guard(handleFetchAttendanceRecordsSaga, fetchAttendanceRecordsFailed, (error) =>
      showAlert('Fetch history Failed', reasonOf(error)),
    ),
  ),
];
