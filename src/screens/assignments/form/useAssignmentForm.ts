import { useRef, useState } from 'react';
import { applicableWorktimingsQuery } from '@/api/documents/request-creation';
import {
  GET_ASSIGNMENT_FORM_OPTIONS_DATA,
  GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN,
  getWorkDayTemplates,
} from '@/api/documents/schedules';
import { useAnswer } from '@/components/answers/useAnswer';
import { useArrival } from '@/components/answers/useArrival';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { useAllowCostCenter, useCompanyAttType } from '@/components/hooks/companySettings';
import { useInView } from '@/components/hooks/useInView';
import { backTo, tell } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import type { SentAssignment } from '@/navigation/routes';
import { placeNames } from '@/screens/places';
import {
  type AssignmentFormState,
  changed,
  emptyAssignment,
  faultsOf,
  ofOtherKind,
  partsOf,
  withinMenus,
} from './assignmentForm';
import { requestablesOf } from './requestables';
import { sendAssignment } from './sendAssignment';

const compensation = (position: number) => `assignment_compensation_configurations.${position}`;

/** What the service calls the fields. */
const names = {
  name: ['name'],
  from: ['from', 'to'],
  applicableIds: ['applicable_on_ids'],
  excludedEmployees: ['assignment_employee_excludes', 'assignment_flex_employee_excludes'],
  normalWorkTiming: ['normal_work_timing_id', 'flex_work_day_template_id'],
  weight: ['weight'],
  firstHalfWorkTiming: ['first_half_work_timing_id'],
  secondHalfWorkTiming: ['second_half_work_timing_id'],
  costCenter: ['cost_center', 'cost_center_id'],
  ...placeNames,
  retainDefaultShifts: ['treat_as_normal'],
  // The one entry is named by the place of its kind.
  compensationDays: [`${compensation(0)}.quantity`, `${compensation(1)}.quantity`],
  payable_at: [`${compensation(0)}.month_year_payroll`],
};

/** A new assignment while it is being filled in. */
export function useAssignmentForm() {
  const { allowCostCenter } = useAllowCostCenter();
  const { isFlexOnly } = useCompanyAttType();
  const [isFlex, setFlex] = useState(isFlexOnly);
  const attempts = useAttempts('assignment');
  /** For the list, which may open only then. */
  const sent = useRef<SentAssignment>(undefined);
  const { values, update, ...saving } = useForm(emptyAssignment, {
    names,
    check: (entered) => faultsOf(entered, isFlex),
    missing: { title: textKey('Error'), text: textKey('Please fill all the Required Fields') },
    send: (entered) =>
      sendAssignment(
        attempts,
        {
          ...entered,
          inLieuOfWorkdayRequestable:
            requestables.find(({ id }) => id === entered.inLieuOfWorkdayRequestable) ?? null,
        },
        isFlex,
      ),
    lostTitle: textKey('Error'),
    about: ({ name }) => [textKey('new assignment'), name],
    attempts,
    onSent({ from }) {
      sent.current = { isFlex, from };
      tell('AssignmentsScreen', { sent: sent.current });
    },
    onSaved: () => backTo('AssignmentsScreen', { sent: sent.current }),
  });
  const change = (changes: Partial<AssignmentFormState>) => update((present) => changed(present, changes));

  const parts = partsOf(values, isFlex);
  const [employee = null] = values.applicableIds;
  const lieuDate = parts.isInLieu ? values.inLieuOfWorkdayDate : null;

  const options = useAnswer(GET_ASSIGNMENT_FORM_OPTIONS_DATA, { allowCostCenter });
  const timings = useAnswer(
    GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN,
    values.from && !isFlex ? { workTimingDate: values.from } : null,
  );
  const templates = useAnswer(getWorkDayTemplates, isFlex ? {} : null);
  const lieuShifts = useAnswer(
    applicableWorktimingsQuery,
    lieuDate ? { employee_id: employee, date: lieuDate, for: 'Leave' } : null,
  );
  const requestables = requestablesOf(lieuShifts.answer?.employee);

  // Whoever returns begins anew, but for what was on its way: the service may have refused it meanwhile.
  const isLeftSending = useRef(false);
  useInView(
    () => isLeftSending.current || saving.reset(),
    () => {
      isLeftSending.current = saving.isSaving;
    },
  );
  useArrival(timings.answer, ({ normalWorkTimingsMenu, halfWorkTimingsMenu }) =>
    update((present) => withinMenus(present, normalWorkTimingsMenu, halfWorkTimingsMenu)),
  );
  useArrival(lieuShifts.answer, () => {
    const [only, ...others] = requestables;
    if (only && others.length === 0) change({ inLieuOfWorkdayRequestable: only.id });
  });

  return {
    ...saving,
    form: values,
    isFlex,
    parts,
    change,
    chooseFlex(chosen: boolean) {
      if (chosen === isFlex) return;
      setFlex(chosen);
      update(ofOtherKind);
    },
    options,
    timings,
    templates,
    lieuShifts,
    requestables,
    /** What may still change the choice of timings, or of the shift to make up for, is waited for. */
    canSave: !timings.loading && (!parts.isInLieu || values.inLieuOfWorkdayRequestable !== null),
  };
}

export type AssignmentForm = ReturnType<typeof useAssignmentForm>;
