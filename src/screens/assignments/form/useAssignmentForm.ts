import { applicableWorktimingsQuery } from '@/api/documents/request-creation';
import {
  GET_ASSIGNMENT_FORM_OPTIONS_DATA,
  GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN,
  getWorkDayTemplates,
} from '@/api/documents/schedules';
import { namesOfDrawn } from '@/components/answers/serverMessages';
import { useAnswer } from '@/components/answers/useAnswer';
import { useArrival } from '@/components/answers/useArrival';
import { useShowFault } from '@/components/form/marks';
import { useEntry } from '@/components/form/useEntry';
import { useAllowCostCenter, useCompanyAttType } from '@/components/hooks/companySettings';
import { backTo } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { placeNames } from '@/screens/places';
import { assignmentEntries } from './assignmentEntries';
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
  from: ['from'],
  to: ['to'],
  applicableIds: ['applicable_on_ids'],
  excludedEmployees: ['assignment_employee_excludes', 'assignment_flex_employee_excludes'],
  normalWorkTiming: ['normal_work_timing_id', 'flex_work_day_template_id'],
  weight: ['weight'],
  firstHalfWorkTiming: ['first_half_work_timing_id'],
  secondHalfWorkTiming: ['second_half_work_timing_id'],
  costCenter: ['cost_center', 'cost_center_id'],
  retainDefaultShifts: ['treat_as_normal'],
  // The one entry is named by the place of its kind.
  compensationDays: [`${compensation(0)}.quantity`, `${compensation(1)}.quantity`],
  payable_at: [`${compensation(0)}.month_year_payroll`],
};

function namesIn(form: AssignmentFormState, allowCostCenter: boolean) {
  const { hasWork, hasWeight, hasHalves, isNormal, isCompensated, isBonus, isInLieu } = partsOf(form);
  const drawn = namesOfDrawn(names, {
    excludedEmployees: form.excludeEmployees,
    normalWorkTiming: hasWork,
    weight: hasWeight,
    firstHalfWorkTiming: hasHalves,
    secondHalfWorkTiming: hasHalves,
    costCenter: hasWork && allowCostCenter,
    retainDefaultShifts: isNormal,
    compensationDays: isCompensated && !isInLieu,
    payable_at: isBonus,
  });
  return { ...drawn, ...(hasWork && placeNames(form)) };
}

/** A new assignment while it is being filled in. */
export function useAssignmentForm() {
  const { allowCostCenter } = useAllowCostCenter();
  const { isFlexOnly } = useCompanyAttType();
  const { values, update, fill, ...entry } = useEntry(assignmentEntries, {
    initial: () => ({ ...emptyAssignment, isFlex: isFlexOnly }),
    names: (form) => namesIn(form, allowCostCenter),
    check: faultsOf,
    missing: { title: textKey('Error'), text: textKey('Please fill all the Required Fields') },
    send: (entered, attempts) =>
      sendAssignment(attempts, {
        ...entered,
        inLieuOfWorkdayRequestable:
          requestables.find(({ id }) => id === entered.inLieuOfWorkdayRequestable) ?? null,
      }),
    title: textKey('Error'),
    about: ({ name }) => [textKey('new assignment'), name],
    sent: ({ isFlex, from }) => ({ isFlex, from }),
    opensAnywhere: true,
    onSaved: () => backTo('AssignmentsScreen'),
  });
  const { isFlex } = values;
  const parts = partsOf(values);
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
  const needsTimings = parts.hasWork && !isFlex;
  const isShiftKnown = requestables.some(({ id }) => id === values.inLieuOfWorkdayRequestable);
  const showFault = useShowFault();

  useArrival(timings.answer, ({ normalWorkTimingsMenu, halfWorkTimingsMenu }) =>
    fill((present) => withinMenus(present, normalWorkTimingsMenu, halfWorkTimingsMenu)),
  );
  useArrival(lieuShifts.answer, () => {
    const [only, ...others] = requestables;
    if (only && others.length === 0) fill((present) => ({ ...present, inLieuOfWorkdayRequestable: only.id }));
  });

  return {
    ...entry,
    form: values,
    parts,
    change: (changes: Partial<AssignmentFormState>) => update((present) => changed(present, changes)),
    chooseFlex: (chosen: boolean) => chosen !== isFlex && update(ofOtherKind),
    async reset() {
      if (await entry.mayGoOn()) entry.reset({ isFlex });
    },
    options,
    timings,
    templates,
    lieuShifts,
    requestables,
    /** What may still change the choice of timings, or of the shift to make up for, is waited for. */
    canSave: !(needsTimings && timings.loading) && (!parts.isInLieu || isShiftKnown),
    /** While nobody knows which timings the first day has, a press only brings the way to ask again into view. */
    save: needsTimings && timings.error ? showFault : entry.save,
  };
}

export type AssignmentForm = ReturnType<typeof useAssignmentForm>;
