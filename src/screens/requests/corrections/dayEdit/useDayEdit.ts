import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { client } from '@/api/client';
import { GET_COST_CENTERS_OPTIONS } from '@/api/documents/schedules';
import { recordOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { useServerMessages } from '@/components/answers/useServerMessages';
import { useShowFault } from '@/components/form/marks';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { getReqData } from '@/foundation/requestData';
import { dayText } from '@/foundation/time';
import { showAlert } from '@/platform/alert';
import type { EditAttendanceLogScreenProps } from '../props';
import {
  type DayAnswer,
  type DayRecord,
  editAttendanceMutation,
  fetchEditAttendanceRecord,
} from './dayDocuments';
import {
  consequencesOf,
  type EditAttendanceFormState,
  formOf,
  lacksLeaveType,
  serializeEditAttendanceVariables,
} from './dayEdit';

/** What the service calls the fields; it has two names for most. */
const fieldNames = {
  status: ['status'],
  dayType: ['dayType', 'day_type'],
  workTimingId: ['workTimingId', 'work_timing_id', 'first_half_work_timing_id', 'second_half_work_timing_id'],
  daySubType: ['daySubType', 'day_sub_type'],
  signInTime: ['sign_in_time', 'signInTime'],
  signOutTime: ['sign_out_time', 'signOutTime'],
  costCenter: ['costCenter', 'cost_center_id'],
  fromHome: ['fromHome', 'home'],
  customLeavePaymentType: ['customLeavePaymentType', 'custom_leave_payment_type'],
} as const;

type Day = Pick<EditAttendanceLogScreenProps, 'emp_id' | 'name' | 'signInRecord' | 'selectedDay'>;

const variablesOf = ({ emp_id, signInRecord: { sign_in_id }, selectedDay }: Day) =>
  emp_id && sign_in_id && dayText(selectedDay) === selectedDay
    ? { id: emp_id, date: selectedDay, signInOutId: sign_in_id, workTimingDate: selectedDay }
    : null;

/** A recorded day while a manager corrects it. */
export function useDayEdit({ refetchAllEmployees, ...day }: Day & { refetchAllEmployees: () => unknown }) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const loaded = useAnswer(fetchEditAttendanceRecord, variablesOf(day));
  const costCenters = useAnswer(GET_COST_CENTERS_OPTIONS, allowCostCenter ? {} : null);
  const [changes, setChanges] = useState<Partial<EditAttendanceFormState>>({});
  const known = useRef<Known<string | undefined>>({ shown: undefined });
  const [hasTried, setTried] = useState(false);
  const showFault = useShowFault();
  const messages = useServerMessages(fieldNames);

  const { answer } = loaded;
  const record = answer?.signInOut;
  const form = answer && record ? { ...formOf(record, answer), ...changes } : undefined;

  const inputOf = ({ costCenter, ...edited }: EditAttendanceFormState) =>
    serializeEditAttendanceVariables({ ...edited, costCenter: allowCostCenter ? costCenter : null });

  /** What would be sent to leave the day as it is. */
  const writtenDown = (told: DayAnswer | null | undefined) =>
    told?.signInOut ? JSON.stringify(inputOf(formOf(told.signInOut, told))) : undefined;

  async function save(edited: EditAttendanceFormState) {
    const input = inputOf(edited);
    const shown = writtenDown(answer);
    known.current.shown = shown;
    try {
      await sendChange(known.current, {
        isDone: (present) => present === JSON.stringify(input),
        async lookUp() {
          const variables = variablesOf(day);
          return writtenDown(variables && (await askService(fetchEditAttendanceRecord, variables)));
        },
        async send() {
          const { data } = await client.mutate({ mutation: editAttendanceMutation, variables: { input } });
          return recordOf(data?.editAttendance);
        },
      });
    } catch (error) {
      // The form shows what the day says now, with what was changed here.
      if (known.current.shown !== shown) await loaded.refresh();
      throw error;
    }
  }

  const saving = useChange(
    (edited: EditAttendanceFormState) =>
      messages.reading(
        () => save(edited),
        (reason) => showAlert(t('validation-message'), reason),
      ),
    { after: refetchAllEmployees, about: () => day.name },
  );

  return {
    loaded,
    costCenters: allowCostCenter ? costCenters : undefined,
    record,
    form,
    ...getReqData(answer?.availableRequests ?? [], 'edit_att'),
    messages,
    /** The day was to be saved as a leave of no type. */
    asksForLeaveType: hasTried && form !== undefined && lacksLeaveType(form),

    handleInputChange(changed: Partial<EditAttendanceFormState>) {
      if (form) setChanges({ ...changes, ...consequencesOf(form, changed), ...changed });
    },

    /** Begins anew with what the service has. */
    reload() {
      setChanges({});
      return loaded.refresh();
    },

    /** Answers true once the day is saved. */
    async handleSaveRequest() {
      if (!form) return false;
      setTried(true);
      if (!lacksLeaveType(form)) return saving.run(form);
      showFault();
      return false;
    },
    isSaving: saving.running,
  };
}

/** What every section of the form is given. */
export interface SectionProps {
  edit: ReturnType<typeof useDayEdit>;
  form: EditAttendanceFormState;
  record: DayRecord;
}
