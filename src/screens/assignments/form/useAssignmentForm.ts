import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { applicableWorktimingsQuery } from '../../../api/documents/request-creation';
import {
  GET_ASSIGNMENT_FORM_OPTIONS_DATA,
  GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN,
  getWorkDayTemplates,
} from '../../../api/documents/schedules';
import { useAnswer } from '../../../components/answers/useAnswer';
import { useChange } from '../../../components/answers/useChange';
import { useServerMessages } from '../../../components/answers/useServerMessages';
import { useAllowCostCenter } from '../../../components/companySettings';
import { backTo } from '../../../components/navigate';
import { useOnFocus } from '../../../components/useOnFocus';
import { showAlert } from '../../../platform/alert';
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
const fieldNames = {
  name: ['name'],
  from: ['from', 'to'],
  applicableIds: ['applicable_on_ids'],
  excludedEmployees: ['assignment_employee_excludes', 'assignment_flex_employee_excludes'],
  normalWorkTiming: ['normal_work_timing_id', 'flex_work_day_template_id'],
  weight: ['weight'],
  firstHalfWorkTiming: ['first_half_work_timing_id'],
  secondHalfWorkTiming: ['second_half_work_timing_id'],
  costCenter: ['cost_center', 'cost_center_id'],
  employeeCanSignInFrom: ['workplace_setting'],
  signInSpecificWorkPlaces: ['additional_work_places'],
  employeeCanSignOutFrom: ['workplace_setting_signout', 'workplace_setting_sign_out'],
  signOutSpecificWorkPlaces: ['additional_work_places_signout', 'additional_work_places_sign_out'],
  space_id: ['space_id'],
  retainDefaultShifts: ['treat_as_normal'],
  // The one entry is named by the place of its kind.
  compensationDays: [`${compensation(0)}.quantity`, `${compensation(1)}.quantity`],
  payable_at: [`${compensation(0)}.month_year_payroll`],
} satisfies Partial<Record<keyof AssignmentFormState, string[]>>;

/** A new assignment while it is being filled in. */
export function useAssignmentForm() {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const [form, setForm] = useState(emptyAssignment);
  const [isFlex, setFlex] = useState(false);
  /** What is missing is marked from the first try to save on. */
  const [isTried, setTried] = useState(false);
  const messages = useServerMessages(fieldNames);

  const parts = partsOf(form, isFlex);
  const [employee = null] = form.applicableIds;
  const lieuDate = parts.isInLieu ? form.inLieuOfWorkdayDate : null;

  const options = useAnswer(GET_ASSIGNMENT_FORM_OPTIONS_DATA, { allowCostCenter });
  const timings = useAnswer(
    GET_WT_LISTS_FOR_ASSIGNMENT_SCREEN,
    form.from && !isFlex ? { workTimingDate: form.from } : null,
  );
  const templates = useAnswer(getWorkDayTemplates, isFlex ? {} : null);
  const lieuShifts = useAnswer(
    applicableWorktimingsQuery,
    lieuDate ? { employee_id: employee, date: lieuDate, for: 'Leave' } : null,
  );

  function reset() {
    setForm(emptyAssignment);
    setTried(false);
  }
  useOnFocus(reset);

  const [checkedMenus, setCheckedMenus] = useState(timings.answer);
  if (timings.answer !== checkedMenus) {
    setCheckedMenus(timings.answer);
    if (timings.answer) {
      const { normalWorkTimingsMenu, halfWorkTimingsMenu } = timings.answer;
      setForm(withinMenus(form, normalWorkTimingsMenu, halfWorkTimingsMenu));
    }
  }

  const requestables = requestablesOf(lieuShifts.answer?.employee);
  const [only] = requestables.length === 1 ? requestables : [];
  const inLieuOfWorkdayRequestable = form.inLieuOfWorkdayRequestable ?? only?.id ?? null;
  const filled = { ...form, inLieuOfWorkdayRequestable };

  const saving = useChange(
    () => {
      messages.clear();
      const requestable = requestables.find(({ id }) => id === inLieuOfWorkdayRequestable) ?? null;
      return messages.reading(() =>
        sendAssignment({ ...form, inLieuOfWorkdayRequestable: requestable }, isFlex),
      );
    },
    { title: 'Error' },
  );

  const faults = faultsOf(filled, isFlex);

  async function save() {
    setTried(true);
    if (Object.keys(faults).length > 0) {
      return showAlert(t('Error'), t('Please fill all the Required Fields'));
    }
    if (await saving.run()) backTo('AssignmentsScreen');
  }

  return {
    form: filled,
    isFlex,
    parts,
    change: (changes: Partial<AssignmentFormState>) => setForm((present) => changed(present, changes)),
    chooseFlex(chosen: boolean) {
      if (chosen === isFlex) return;
      setFlex(chosen);
      setForm(ofOtherKind);
    },
    reset,
    options,
    timings,
    templates,
    lieuShifts,
    requestables,
    errors: { ...messages.fields, ...(isTried && faults) },
    refusal: messages.general,
    save,
    isSaving: saving.running,
    /** What may still change the choice of timings, or of the shift to make up for, is waited for. */
    canSave: !timings.loading && (!parts.isInLieu || inLieuOfWorkdayRequestable !== null),
  };
}

export type AssignmentForm = ReturnType<typeof useAssignmentForm>;
