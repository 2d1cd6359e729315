import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isRefusal, reasonOf, validationOf } from '@/api/errors';
import { isQuestion, sendAsking } from '@/api/questions';
import { ChangedMeanwhile } from '@/api/sendChange';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { useQuestion } from '@/components/float/useQuestion';
import { MISSING } from '@/components/form/amountFault';
import { useShowFault } from '@/components/form/marks';
import { useAttempts } from '@/components/form/useAttempts';
import { useSaving } from '@/components/form/useSaving';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { useIsInView } from '@/components/hooks/useInView';
import { goBack } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import type { ChangeShiftParams } from '@/navigation/routes';
import { showAlert } from '@/platform/alert';
import { placeNames } from '@/screens/places';
import { onPurpose, rejectRequest } from '@/screens/requests';
import { acceptShift, planShift } from './sendShift';
import {
  changed,
  emptyShift,
  missingIn,
  type ShiftForm,
  shiftOfRequest,
  withKnownTimings,
} from './shiftForm';
import { useShiftOptions } from './useShiftOptions';

/** The service's names for fields that the form calls otherwise. */
const fieldNames: Partial<Record<string, string>> = {
  applicable_on_ids: 'employee_id',
  from: 'date',
  to: 'date',
  workTimeId: 'normal_work_timing_id',
  WorkDayTemplateId: 'normal_work_timing_id',
  flex_work_day_template_id: 'normal_work_timing_id',
  ...Object.fromEntries(
    Object.entries(placeNames).flatMap(([field, names]) => names.map((name) => [name, field])),
  ),
};

type Messages = Partial<Record<string, string>>;

function messagesOf(error: unknown): Messages {
  const validation = Object.entries(validationOf(error));
  return Object.fromEntries(
    validation.map(([name, message]) => {
      const field = name.replace('input.', '');
      return [fieldNames[field] ?? field, message];
    }),
  );
}

/** One employee's shift on one day: planned by the user, or asked for in a request that is decided on here. */
export function useShiftForm({ isRequest, req, isChangeShift = false, ...given }: ChangeShiftParams) {
  const { t } = useTranslation();
  const request = isRequest ? req : undefined;
  const initial = (): ShiftForm =>
    request
      ? shiftOfRequest(request)
      : { ...emptyShift, date: given.selectedDay ?? null, employee_id: given.emp_id ?? null };
  const [held, setForm] = useState(initial);
  const { isFlexOnly } = useCompanyAttType();
  const [isFlex, setFlex] = useState(
    request ? request.__typename === 'FlexRequest' : (given.isFlex ?? isFlexOnly),
  );
  const day = request?.time_from?.slice(0, 10) ?? held.date;
  const options = useShiftOptions({ isRequest: Boolean(request), isFlex, day });
  const { asked, timings, halfWorkTimingsMenu } = options;
  let form = held;
  // What was chosen for another day counts only once the timings of this one are known.
  if (asked.error) form = { ...held, normal_work_timing_id: null };
  else if (asked.answer && !isFlex) form = withKnownTimings(held, timings, halfWorkTimingsMenu);
  const [files, setFiles] = useState<AttachmentItem[]>([]);
  const [isTried, setTried] = useState(false);
  /** What the service had against the fields, as long as they stay as they were. */
  const [told, setTold] = useState<Messages>({});
  const [refusal, setRefusal] = useState('');
  const showFault = useShowFault();
  const attempts = useAttempts('shift', request?.__typename, request?.id);
  const { ask, dialog } = useQuestion();
  const isInView = useIsInView();

  const missing = missingIn(form, isFlex);
  const errors: Messages = { ...told };
  if (isTried) for (const field of missing) errors[field] = MISSING;

  function reset() {
    setForm(initial);
    setTried(false);
    setTold({});
  }

  /** What the service has against the form is read in the form. */
  async function telling(send: () => Promise<unknown>) {
    setRefusal('');
    try {
      return await send();
    } catch (error) {
      if (error instanceof ChangedMeanwhile) throw error;
      setTold(messagesOf(error));
      if (!isRefusal(error)) throw error;
      setRefusal(reasonOf(error));
      return false;
    }
  }

  function decide() {
    if (!request) return Promise.resolve(false);
    const question = {
      isAsked: isQuestion,
      ask: () =>
        ask(textKey('This employee has another request on this day'), [
          request.employee?.user?.name,
          t(request.requestType?.name ?? ''),
          shownDate(request.req_day),
        ]),
      agreed: { swalValue: true },
    };
    return sendAsking(
      ({ swalValue = false }) => acceptShift(request, form, { files, swalValue }),
      [question],
    );
  }

  /** Whoever has left the form reads which shift it was about. */
  function nameLeft(employeeName?: string) {
    if (request) return request.employee?.user?.name;
    const timing = options.timings.find(({ id }) => id === form.normal_work_timing_id);
    return isInView() ? undefined : [employeeName, timing?.name].filter(Boolean).join('\n');
  }

  const ways = {
    attempts: request ? undefined : attempts,
    reset: request ? undefined : reset,
    onSaved: goBack,
    onOutdated: goBack,
  };
  const saving = useSaving(
    (employeeName: string) =>
      telling(async () => {
        const sent = request ? decide() : planShift(attempts, form, isFlex, { isChangeShift, employeeName });
        return (await sent) ?? false;
      }),
    { ...ways, about: nameLeft },
  );
  const rejecting = useSaving(
    () => telling(async () => request && onPurpose(ask, t, rejectRequest)(request)),
    {
      ...ways,
      about: () => nameLeft(),
    },
  );

  async function save(employeeName: string) {
    setTried(true);
    setTold({});
    if (missing.length > 0) {
      showAlert(t('warning'), t('Please fill all required fields'));
      return showFault();
    }
    await saving.save(employeeName);
  }

  return {
    request,
    /** The day whose timings are offered. */
    day,
    options,
    form,
    change(changes: Partial<ShiftForm>) {
      setForm((present) => changed(present, changes));
      setTold((present) =>
        Object.fromEntries(Object.entries(present).filter(([field]) => !(field in changes))),
      );
    },
    isFlex,
    /** Timings and employees of one kind mean nothing to the other. */
    chooseFlex(chosen: boolean) {
      if (chosen === isFlex) return;
      setFlex(chosen);
      const { normal_work_timing_id, first_half_work_timing_id, second_half_work_timing_id } = emptyShift;
      setForm({
        ...form,
        normal_work_timing_id,
        first_half_work_timing_id,
        second_half_work_timing_id,
        weight: emptyShift.weight,
        employee_id: null,
      });
    },
    files,
    setFiles,
    errors,
    refusal,
    save,
    isSaving: saving.isSaving,
    reject: () => rejecting.save(),
    isRejecting: rejecting.isSaving,
    question: dialog,
  };
}
