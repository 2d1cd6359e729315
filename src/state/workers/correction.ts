/*
 * Sends corrections of an attendance day and brings the result to the dialog that asked, or to an
 * alert when that dialog has gone. The worker notes whose day it is and what was shown, then
 * `deliver` sends the correction, using the day's month to find out whether one is already waiting
 * and whether the day has changed. Failures the dialog should show are thrown on to the guard.
 * After a success, or when others changed the day, the page is fetched again if it still shows
 * that month.
 */
import { put, select } from 'typed-redux-saga';
import { reasonOf, recordOf } from '@/api/errors';
import { ChangedMeanwhile, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { MayBeSaved } from '@/api/sendOnce';
import { gqlFetchAttendanceRecords, gqlFetchEmployeeAttendanceRecords } from '@/api/wrappers/attendance';
import { monthBounds } from '@/api/wrappers/month';
import { type EditAttRequest, editAttRequestModal } from '@/api/wrappers/requests';
import { localizeFns } from '@/foundation/localize';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { announce } from '@/platform/announce';
import {
  type ActionOf,
  editAttRequestModalFailed,
  editAttRequestModalSuccess,
  fetchEmployeeProfileAction,
  fetchProfileAction,
} from '../actions';
import type { RootState } from '../store';
import type { AttendanceRecord } from '../types';
import { asRecorded, type EditAttRequestModalData } from '../user/dialogs';
import { Abandoned, forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

/**
 * Further sign-ins of a day are nested in its record, so they are laid out beside it before the
 * search. Undefined when no record has the id.
 */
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

/**
 * '2024-03-05' gives { year: '2024', monthKey: 3 }: the year stays text, and the month loses its
 * leading zero.
 */
function monthOf(date: string) {
  const [year = '', month] = date.split('-');
  return { year, monthKey: Number(month) };
}

/** What the dialog shows of the day. */
const shownFor =
  ({ id }: EditAttRequest) =>
  ({ user }: RootState) =>
    user.editAttRequestModalData.id === id ? user.editAttRequestModalData : undefined;

/**
 * The place counts only when `home` is set, so a leftover place on an ordinary day makes no
 * difference between two states of it.
 */
const factsOf = ({ sign_in_time, sign_out_time, home, from_home_field }: EditAttRequestModalData) => ({
  sign_in_time,
  sign_out_time,
  place: home ? from_home_field : undefined,
});

/** Others have changed the day since it was shown. */
class DayChanged extends ChangedMeanwhile {
  constructor(readonly present: EditAttRequestModalData) {
    super();
  }
}

/**
 * The service is asked for a whole month and the day is picked out by id. Without a date there is
 * no month to name, and the filter is null.
 */
async function fetchRecord({ id, date }: EditAttRequest, emp_id: string | null) {
  const filter = date ? monthOf(date) : null;
  const { data } = emp_id
    ? await gqlFetchEmployeeAttendanceRecords({ emp_id, filter })
    : await gqlFetchAttendanceRecords(monthBounds(filter, '/'));
  return recordIn(withoutGaps(data?.sign_in_outs?.data), id);
}

function deliver(
  attempts: Attempts,
  correction: EditAttRequest,
  emp_id: string | null,
  shown: EditAttRequestModalData | undefined,
) {
  // Filled by `list` and read when sending. It stays undefined until a look has found the day.
  let present: EditAttRequestModalData | undefined;

  /** What the correction leaves as it was shown would undo what others have put right. */
  const sendAsShown = () =>
    sendChange(
      { shown: factsOf(shown ?? present ?? {}) },
      {
        of: ['correction', correction.id],
        // Compares with the day as `list` last found it, without another request.
        lookUp: async () => present && factsOf(present),
        isDone: () => false,
        async send() {
          const { data } = await editAttRequestModal(correction);
          return recordOf(data?.edit_attendance_request);
        },
      },
    );

  return sendNew<unknown, AttendanceRecord>(attempts, {
    send: () =>
      sendAsShown().catch((error) => {
        // Only a change whose present state is known becomes a DayChanged, as the dialog is given
        // that state. Other errors pass unaltered.
        throw error instanceof ChangedMeanwhile && present ? new DayChanged(present) : error;
      }),
    /** The record while a correction of it waits for a decision: there can be one. */
    async list() {
      // An undefined result means the day wasn't found; an empty list means it was found with no
      // correction waiting.
      const record = await fetchRecord(correction, emp_id);
      present = record && asRecorded(record);
      return record && { data: record.hasPendingEditAttendanceRequests ? [record] : [] };
    },
    // The list holds at most the one day, so whatever is in it counts as this correction.
    isSent: () => true,
    entered: correction,
  });
}

/** A page that shows another month by now would be set back; it asks for this one when somebody returns to it. */
function* fetchDaysAgain({ date }: EditAttRequest, emp_id: string | null) {
  if (!date) return;
  const month = monthOf(date);
  const { viewedEmployee, employeeMonth, attendanceMonth } = yield* select(({ user }: RootState) => user);
  const shownMonth = emp_id ? employeeMonth : attendanceMonth;
  // With April shown, '2024/04/01' differs from the '2024/03/01' of a correction in March, and
  // nothing is fetched. A page without a month yet doesn't stop the fetch.
  if (shownMonth && shownMonth !== monthBounds(month, '/').from) return;
  if (!emp_id) yield* put(fetchProfileAction(month));
  else if (viewedEmployee === emp_id) yield* put(fetchEmployeeProfileAction(emp_id, month));
}

function* handleEditAttRequestModalSaga({
  payload,
  attempts,
  ended,
}: ActionOf<'EDIT_ATT_REQUEST_MODAL_ATTEMPT'>) {
  // Both are read before sending: during the wait the dialog may come to show another day.
  const emp_id = yield* select(employeeOf(payload));
  const shown = yield* select(shownFor(payload));
  let isSaved = false;
  try {
    yield* forThisAccount(() => deliver(attempts, payload, emp_id, shown));
    isSaved = true;
  } catch (error) {
    if (error instanceof DayChanged) yield* fetchDaysAgain(payload, emp_id);
    // Goes on before the dialog or an alert is touched: the outcome no longer concerns whoever is
    // here now.
    if (error instanceof Abandoned) throw error;
    if (yield* select(isAwaited(payload))) {
      // Whoever reads the question in the dialog and submits again means it.
      if (error instanceof MayBeSaved) error.agree();
      throw error;
    }
    // The dialog no longer shows this day, so the alert names its date. Returning instead of
    // throwing keeps the failure out of a dialog that may be open for another day.
    showAlert(localizeFns('Edit attendance request'), `${shownDate(payload.date)}\n${reasonOf(error)}`);
    return;
  } finally {
    // Runs on each way out, also after a throw or the return above, so the caller hears exactly
    // once per attempt whether it was saved.
    ended?.(isSaved);
  }
  announce(localizeFns('request submitted'));
  // Without this check, the success would settle a dialog that has been opened for another day
  // meanwhile.
  if (yield* select(isAwaited(payload))) yield* put(editAttRequestModalSuccess());
  yield* fetchDaysAgain(payload, emp_id);
}

/**
 * The reason becomes the dialog's message. After a DayChanged the present day goes along with it.
 */
export const correctionWatchers = [
  onEvery(
    'EDIT_ATT_REQUEST_MODAL_ATTEMPT',
    guard(handleEditAttRequestModalSaga, (error) =>
      editAttRequestModalFailed(reasonOf(error), error instanceof DayChanged ? error.present : undefined),
    ),
  ),
];
