import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { isAlike } from '@/api/alike';
import { client } from '@/api/client';
import { GET_COST_CENTERS_OPTIONS } from '@/api/documents/schedules';
import { savedOf, serverReasonOf } from '@/api/errors';
import { unlessLoggedOut } from '@/api/sameAccount';
import { ChangedMeanwhile, type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { namesOfDrawn } from '@/components/answers/serverMessages';
import { useAnswer } from '@/components/answers/useAnswer';
import { useQuestion } from '@/components/float/useQuestion';
import { entriesOf } from '@/components/form/entries';
import { useEntry } from '@/components/form/useEntry';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { useIsInView } from '@/components/hooks/useInView';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { getReqData } from '@/foundation/requestData';
import { shownDate } from '@/foundation/shownDate';
import { dayText, timeText } from '@/foundation/time';
import { showAlert } from '@/platform/alert';
import type { EditAttendanceLogScreenProps } from '../props';
import {
  type DayAnswer,
  type DayRecord,
  editAttendanceMutation,
  fetchEditAttendanceRecord,
} from './dayDocuments';
import {
  drawnIn,
  type EditAttendanceFormState,
  type Edits,
  editedForm,
  formOf,
  heldOf,
  lacksLeaveType,
  leaveLost,
  serializeEditAttendanceVariables,
  timesLost,
} from './dayEdit';

const timingNames = [
  'workTimingId',
  'work_timing_id',
  'first_half_work_timing_id',
  'second_half_work_timing_id',
];
const subTypeNames = ['daySubType', 'day_sub_type'];

/** What the service calls the fields; it has two names for most. */
const fieldNames = {
  status: ['status'],
  dayType: ['dayType', 'day_type'],
  workTimingId: timingNames,
  halfTimingId: timingNames,
  daySubType: subTypeNames,
  absentSubType: subTypeNames,
  signInTime: ['sign_in_time', 'signInTime'],
  signOutTime: ['sign_out_time', 'signOutTime'],
  costCenter: ['costCenter', 'cost_center_id'],
  fromHome: ['fromHome', 'home'],
  customLeavePaymentType: ['customLeavePaymentType', 'custom_leave_payment_type'],
  leaveType: subTypeNames,
};

type Day = Pick<EditAttendanceLogScreenProps, 'emp_id' | 'name' | 'signInRecord' | 'selectedDay'>;

const variablesOf = ({ emp_id, signInRecord: { sign_in_id }, selectedDay }: Day) =>
  emp_id && sign_in_id && dayText(selectedDay) === selectedDay
    ? { id: emp_id, date: selectedDay, signInOutId: sign_in_id, workTimingDate: selectedDay }
    : null;

/** Only what the manager has changed: the rest follows the record, which others may change. */
const edits = entriesOf<Edits>('edit of a day');

interface DayEdit extends Day {
  refetchAllEmployees: () => unknown;
  close: () => void;
}

/** A recorded day while a manager corrects it. */
export function useDayEdit({ refetchAllEmployees, close, ...day }: DayEdit) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const loaded = useAnswer(fetchEditAttendanceRecord, variablesOf(day));
  const costCenters = useAnswer(GET_COST_CENTERS_OPTIONS, allowCostCenter ? {} : null);
  const known = useRef<Known<ReturnType<typeof serializeEditAttendanceVariables>>>({ shown: undefined });
  const { ask, dialog } = useQuestion();
  const isInView = useIsInView();

  const { answer } = loaded;
  const record = answer?.signInOut;
  const formWith = (changes: Edits) => (answer && record ? editedForm(record, answer, changes) : undefined);

  const inputOf = ({ costCenter, ...edited }: EditAttendanceFormState) =>
    serializeEditAttendanceVariables({ ...edited, costCenter: allowCostCenter ? costCenter : null });

  /** What would be sent to leave the day as it is. */
  const writtenDown = (told: DayAnswer | null | undefined) =>
    told?.signInOut ? inputOf(formOf(told.signInOut, told)) : undefined;

  async function save(changes: Edits) {
    const edited = formWith(changes);
    if (!edited) return false;
    const input = inputOf(edited);
    known.current.shown = writtenDown(answer);
    try {
      return await sendChange(known.current, {
        of: ['recorded day', edited.signInOutId],
        isDone: (present) => isAlike(present, input),
        async lookUp() {
          const variables = variablesOf(day);
          return writtenDown(variables && (await askService(fetchEditAttendanceRecord, variables)));
        },
        async send() {
          const { data } = await client.mutate({ mutation: editAttendanceMutation, variables: { input } });
          return savedOf(data?.editAttendance);
        },
      });
    } catch (error) {
      // The form shows what the day says now, with what was changed here.
      if (error instanceof ChangedMeanwhile) await loaded.refresh();
      const reason = serverReasonOf(error);
      if (reason && isInView()) showAlert(t('validation-message'), reason);
      throw error;
    }
  }

  const offered = getReqData(answer?.availableRequests ?? [], 'edit_att');
  const entry = useEntry(edits, {
    edits: day.signInRecord.sign_in_id,
    initial: () => ({}),
    names(changes) {
      const form = formWith(changes);
      if (!form) return {};
      const { costCenter, fromHome, ...drawn } = drawnIn(form);
      return namesOfDrawn(fieldNames, {
        ...drawn,
        costCenter: costCenter && allowCostCenter,
        fromHome: fromHome && offered.reqFlags.isHome,
      });
    },
    check(changes) {
      const form = formWith(changes);
      return { leaveType: form && lacksLeaveType(form) ? textKey('This Field is required') : undefined };
    },
    send: (changes) => unlessLoggedOut(save(changes)).finally(refetchAllEmployees),
    about: () => [textKey('edit attendance'), day.name],
    onClose: close,
  });
  const form = formWith(entry.values);

  /** What the day says of work or of a leave, and would say no more. */
  function losses() {
    // A leave without a type isn't sent.
    if (!answer || !record || !form || lacksLeaveType(form)) return undefined;
    const leave = leaveLost(record, answer, form);
    if (leave) return filledIn(t('The recorded leave will be deleted: {{leave}}'), { leave: t(leave) });
    const hours = timesLost(record, inputOf(form)).map((time) => timeText(time));
    if (hours.length === 0) return undefined;
    return filledIn(t('The recorded hours will be deleted: {{hours}}'), {
      hours: hours.join('\u00a0~\u00a0'),
    });
  }

  /** The narrow choices stand side by side: whoever meets the wrong one would take a day's pay from somebody. */
  async function saveOnPurpose() {
    const lost = losses();
    if (!lost || (await ask(lost, [day.name, shownDate(day.selectedDay)]))) await entry.save();
  }

  return {
    ...entry,
    save: () => void saveOnPurpose(),
    loaded,
    costCenters: allowCostCenter ? costCenters : undefined,
    record,
    form,
    question: dialog,
    ...offered,

    handleInputChange(changed: Edits) {
      if (answer && record) entry.revise((chosen) => heldOf(record, answer, { ...chosen, ...changed }));
    },
  };
}

/** What every section of the form is given. */
export interface SectionProps {
  edit: ReturnType<typeof useDayEdit>;
  form: EditAttendanceFormState;
  record: DayRecord;
}
