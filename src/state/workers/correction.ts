import { put, select } from 'typed-redux-saga';
import { reasonOf, recordOf } from '@/api/errors';
import { sendOnce } from '@/api/sendOnce';
import { gqlFetchAttendanceRecords, gqlFetchEmployeeAttendanceRecords } from '@/api/wrappers/attendance';
import { monthBounds } from '@/api/wrappers/month';
import { type EditAttRequest, editAttRequestModal } from '@/api/wrappers/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  type ActionOf,
  editAttRequestModalFailed,
  editAttRequestModalSuccess,
  fetchEmployeeProfileAction,
  fetchProfileAction,
} from '../actions';
import type { RootState } from '../store';
import type { AttendanceRecord } from '../types';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

const recordIn = (records: AttendanceRecord[], id: EditAttRequest['id']) =>
  records
    .flatMap((record) => [record, ...withoutGaps(record.multiple_sign_ins)])
    .find((record) => record.id === id);

/** The employee on whose page the record stands; nobody where it is the user's own. */
const employeeOf =
  ({ id }: EditAttRequest) =>
  ({ user }: RootState) =>
    recordIn(user.employeeHistory, id) ? user.viewedEmployee : null;

function monthOf(date: string) {
  const [year = '', month] = date.split('-');
  return { year, monthKey: Number(month) };
}

/** Whether the service has the correction, though its answer never arrived. */
async function hasArrived({ id, date }: EditAttRequest, emp_id: string | null) {
  const filter = date ? monthOf(date) : null;
  const { data } = emp_id
    ? await gqlFetchEmployeeAttendanceRecords({ emp_id, filter })
    : await gqlFetchAttendanceRecords(monthBounds(filter, '/'));
  return Boolean(recordIn(withoutGaps(data?.sign_in_outs?.data), id)?.hasPendingEditAttendanceRequests);
}

const deliver = (correction: EditAttRequest, emp_id: string | null) =>
  sendOnce<unknown>(
    {},
    {
      async send() {
        const { data } = await editAttRequestModal(correction);
        return recordOf(data?.edit_attendance_request, 'Request');
      },
      isDone: () => hasArrived(correction, emp_id),
    },
  );

function* handleEditAttRequestModalSaga({ payload }: ActionOf<'EDIT_ATT_REQUEST_MODAL_ATTEMPT'>) {
  const emp_id = yield* select(employeeOf(payload));
  yield* forThisAccount(() => deliver(payload, emp_id));
  yield* put(editAttRequestModalSuccess());
  if (!payload.date) return;
  const month = monthOf(payload.date);
  yield* put(emp_id ? fetchEmployeeProfileAction(emp_id, month) : fetchProfileAction(month));
}

export const correctionWatchers = [
  onEvery(
    'EDIT_ATT_REQUEST_MODAL_ATTEMPT',
    guard(handleEditAttRequestModalSaga, (error) => editAttRequestModalFailed(reasonOf(error))),
  ),
];
