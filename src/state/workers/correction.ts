import { put, select } from 'typed-redux-saga';
import { reasonOf, recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { gqlFetchAttendanceRecords, gqlFetchEmployeeAttendanceRecords } from '@/api/wrappers/attendance';
import { monthBounds } from '@/api/wrappers/month';
import { type EditAttRequest, editAttRequestModal } from '@/api/wrappers/requests';
import { localizeFns } from '@/foundation/localize';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import {
  type ActionOf,
  editAttRequestModalFailed,
  editAttRequestModalSuccess,
  fetchEmployeeProfileAction,
  fetchProfileAction,
} from '../actions';
import type { RootState } from '../store';
import type { AttendanceRecord } from '../types';
import { forThisAccount, Outdated } from './outdated';
import { guard, onEvery } from './watch';

const recordIn = (records: AttendanceRecord[], id: EditAttRequest['id']) =>
  records
    .flatMap((record) => [record, ...withoutGaps(record.multiple_sign_ins)])
    .find((record) => record.id === id);

/** The employee whose day it is; nobody where it is the user's own. */
const employeeOf =
  ({ emp_id }: EditAttRequest) =>
  ({ auth }: RootState) =>
    emp_id && emp_id !== auth.userProfile.id ? emp_id : null;

/** Whether the dialog that asked is still open: it may have been closed, and another day's opened. */
const isAwaited =
  ({ id }: EditAttRequest) =>
  ({ user }: RootState) =>
    user.editAttRequestModal.isLoading && user.editAttRequestModalData.id === id;

function monthOf(date: string) {
  const [year = '', month] = date.split('-');
  return { year, monthKey: Number(month) };
}

/** The record while a correction of it waits for a decision: there can be one. */
async function awaitedFor({ id, date }: EditAttRequest, emp_id: string | null) {
  const filter = date ? monthOf(date) : null;
  const { data } = emp_id
    ? await gqlFetchEmployeeAttendanceRecords({ emp_id, filter })
    : await gqlFetchAttendanceRecords(monthBounds(filter, '/'));
  const record = recordIn(withoutGaps(data?.sign_in_outs?.data), id);
  return record?.hasPendingEditAttendanceRequests ? [record] : [];
}

const deliver = (attempts: Attempts, correction: EditAttRequest, emp_id: string | null) =>
  sendNew<unknown, AttendanceRecord>(attempts, {
    async send() {
      const { data } = await editAttRequestModal(correction);
      return recordOf(data?.edit_attendance_request, 'Request');
    },
    list: () => awaitedFor(correction, emp_id),
    isSent: () => true,
    entered: correction,
  });

function* handleEditAttRequestModalSaga({ payload, attempts }: ActionOf<'EDIT_ATT_REQUEST_MODAL_ATTEMPT'>) {
  const emp_id = yield* select(employeeOf(payload));
  try {
    yield* forThisAccount(() => deliver(attempts, payload, emp_id));
  } catch (error) {
    if (error instanceof Outdated || (yield* select(isAwaited(payload)))) throw error;
    showAlert(localizeFns('Edit attendance request'), `${shownDate(payload.date)}\n${reasonOf(error)}`);
    return;
  }
  if (yield* select(isAwaited(payload))) yield* put(editAttRequestModalSuccess());
  if (!payload.date) return;
  const month = monthOf(payload.date);
  if (!emp_id) yield* put(fetchProfileAction(month));
  else if (yield* select(({ user }: RootState) => user.viewedEmployee === emp_id))
    yield* put(fetchEmployeeProfileAction(emp_id, month));
}

export const correctionWatchers = [
  onEvery(
    'EDIT_ATT_REQUEST_MODAL_ATTEMPT',
    guard(handleEditAttRequestModalSaga, (error) => editAttRequestModalFailed(reasonOf(error))),
  ),
];
