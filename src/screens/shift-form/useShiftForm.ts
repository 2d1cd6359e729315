/*
 * Runs the form for one shift and sends it in one of three ways: as a new plan, as an accepted
 * request or as a rejected one. useEntry holds the values, which decide what timings
 * useShiftOptions asks for; once those arrive they are worked back into the values. Saving ends in
 * `send`, which picks the way by whether there is a request and then by the isRejected mark that
 * `decide` sets just before.
 */
import { useTranslation } from 'react-i18next';
import { dayOf } from '@/api/filedRequest';
import { isQuestion, sendAsking } from '@/api/questions';
import type { RequestRecord } from '@/api/records';
import { namesOfDrawn } from '@/components/answers/serverMessages';
import { useArrival } from '@/components/answers/useArrival';
import { useQuestion } from '@/components/float/useQuestion';
import { MISSING } from '@/components/form/amountFault';
import { entriesOf } from '@/components/form/entries';
import { useEntry } from '@/components/form/useEntry';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { goBack } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ChangeShiftParams } from '@/navigation/routes';
import { placeNames } from '@/screens/places';
import { onPurpose, rejectRequest } from '@/screens/requests';
import { acceptShift, planShift } from './sendShift';
import {
  changed,
  emptyShift,
  hasHalves,
  missingIn,
  ofOtherKind,
  type ShiftForm,
  shiftOfRequest,
  withKnownTimings,
  withUnknownTimings,
} from './shiftForm';
import { useShiftOptions } from './useShiftOptions';

const shiftEntries = entriesOf<ShiftForm>('shift');

/** What the service calls the fields. */
const names = {
  employee_id: ['applicable_on_ids'],
  date: ['from', 'to'],
  normal_work_timing_id: [
    'normal_work_timing_id',
    'flex_work_day_template_id',
    'workTimeId',
    'WorkDayTemplateId',
  ],
  first_half_work_timing_id: ['first_half_work_timing_id'],
  second_half_work_timing_id: ['second_half_work_timing_id'],
};

const titles = {
  change: { plan: textKey('change shift'), request: textKey('change shift request') },
  additional: { plan: textKey('additional shift'), request: textKey('additional shift request') },
};

/** One employee's shift on one day: planned by the user, or asked for in a request that is decided on here. */
export function useShiftForm({ isRequest, req, isChangeShift = false, ...given }: ChangeShiftParams) {
  const { t } = useTranslation();
  const { isFlexOnly } = useCompanyAttType();
  const { ask, dialog } = useQuestion();
  // The code below goes by `request` and not by isRequest, so without a req the form behaves as a
  // plan.
  const request = isRequest ? req : undefined;
  const title = titles[isChangeShift ? 'change' : 'additional'][request ? 'request' : 'plan'];

  function accept(wished: RequestRecord, entered: ShiftForm) {
    const question = {
      isAsked: isQuestion,
      ask: () =>
        ask(textKey('This employee has another request on this day'), [
          wished.employee?.user?.name,
          t(wished.requestType?.name ?? ''),
          shownDate(dayOf(wished)),
        ]),
      agreed: { swalValue: true },
    };
    // swalValue is false until the user has agreed to the question; agreeing supplies the true
    // from `agreed` for another call of acceptShift.
    return sendAsking(({ swalValue = false }) => acceptShift(wished, entered, swalValue), [question]);
  }

  const entry = useEntry(shiftEntries, {
    // A request brings its own values. A plan starts from the empty shift with what the caller
    // already knows, and isFlex falls back to the company's setting only when the caller gave
    // none, so a given false stays false.
    initial: () =>
      request
        ? shiftOfRequest(request)
        : {
            ...emptyShift,
            date: given.selectedDay ?? null,
            employee_id: given.emp_id ?? null,
            isFlex: given.isFlex ?? isFlexOnly,
          },
    opensWith: [isChangeShift, given.emp_id, given.selectedDay],
    edits: request && `${request.__typename} ${request.id}`,
    // The flags depend on the form: the employee's is off with a request or a given name, the
    // date's with a request or a given day, and those of the halves follow hasHalves for the
    // present values.
    names: (form) => ({
      ...namesOfDrawn(names, {
        employee_id: !request && !given.name,
        date: !request && !given.selectedDay,
        first_half_work_timing_id: hasHalves(form),
        second_half_work_timing_id: hasHalves(form),
      }),
      ...placeNames(form),
    }),
    // Turns the list of missing fields into faults by field: ['date'] becomes { date: MISSING },
    // and an empty list becomes {}.
    check: (entered) => Object.fromEntries(missingIn(entered).map((field) => [field, MISSING])),
    missing: { title: 'warning', text: textKey('Please fill all required fields') },
    async send(entered, attempts) {
      if (!request) {
        return planShift(attempts, entered, { isChangeShift, employeeName: nameOf(entered) ?? '' });
      }
      // Has to come before accepting, since a rejected request would otherwise go on to
      // acceptShift.
      if (entered.isRejected) return onPurpose(ask, t, rejectRequest)(request);
      // Null or undefined from accepting is turned into false, so the caller of `send` gets a
      // definite value.
      return (await accept(request, entered)) ?? false;
    },
    // Reads `options`, a const that is set further down because it needs the entry's values. It
    // may therefore run only after the hook's body has passed that line; called during useEntry
    // itself it would throw.
    about(entered) {
      const timing = request
        ? undefined
        : options.timings.find(({ id }) => id === entered.normal_work_timing_id);
      // Name and timing stand on two lines, and one that isn't known is dropped together with its
      // line break.
      return [title, [nameOf(entered), timing?.name].filter(Boolean).join('\n')];
    },
    opensAnywhere: !request,
    onOutdated: goBack,
  });
  const { values, update, fill, isSaving } = entry;

  /** The day whose timings are offered. */
  const day = request?.time_from?.slice(0, 10) ?? values.date;
  // The first ten characters of a request's time_from win over the form's date, so "2024-05-01
  // 09:00" asks for "2024-05-01". In a plan, picking another date changes the question.
  const options = useShiftOptions({ isRequest: Boolean(request), isFlex: values.isFlex, day });
  const { asked, timings, halfWorkTimingsMenu } = options;

  // A request's employee comes first, then the name the caller gave, then a search among the
  // offered employees. The result is undefined while those haven't arrived or nobody is picked.
  function nameOf({ employee_id }: ShiftForm) {
    if (request) return request.employee?.user?.name;
    const employees = withoutGaps(options.offered.answer?.assignmentUsersList);
    return given.name ?? employees.find(({ id }) => id === employee_id)?.name;
  }

  // Templates are the same on every day.
  const ofDay = values.isFlex ? undefined : asked;
  // Works on the values present at the time of arrival, not on those of this render, so what was
  // entered meanwhile is kept in view. For a flexible shift ofDay is undefined and nothing is
  // handed on.
  useArrival<unknown>(ofDay?.answer, () =>
    fill((present) => withKnownTimings(present, timings, halfWorkTimingsMenu)),
  );
  useArrival(ofDay?.error, () => fill(withUnknownTimings));

  function decide(isRejected: boolean) {
    // The mark is set before saving because `send` reads it. Accepting writes false explicitly, so
    // an earlier rejection that failed doesn't linger; the mark also tells which of the two
    // buttons is busy.
    fill((present) => ({ ...present, isRejected }));
    return entry.save();
  }

  return {
    ...entry,
    request,
    title,
    name: nameOf(values),
    day,
    options,
    form: values,
    change: (changes: Partial<ShiftForm>) => update((present) => changed(present, changes)),
    // ofOtherKind isn't told which kind is wished, so choosing the present one must do nothing or
    // it would switch away from it.
    chooseFlex: (isFlex: boolean) => isFlex !== values.isFlex && update(ofOtherKind),
    accept: () => decide(false),
    isAccepting: isSaving && !values.isRejected,
    reject: () => decide(true),
    isRejecting: isSaving && values.isRejected,
    question: dialog,
  };
}
