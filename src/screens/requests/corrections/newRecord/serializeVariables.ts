import type { VariablesOf } from '@/api/graphql';
import { numberIn } from '@/foundation/amounts';
import { isCustomLeave } from '../leaveKinds';
import { momentText } from '../moments';
import type { createPastSignIn } from './recordDocuments';
import type { SignInRecordFormState } from './signInReducer';
import type { WorkOfRecord } from './workTimes';

type Times = Pick<WorkOfRecord, 'start' | 'end'>;

type SignInWithAssignmentInput = NonNullable<VariablesOf<typeof createPastSignIn>['input']>;

function compensation({ type, payment_factor_id, quantity, payable_at }: SignInRecordFormState) {
  if (!type) return [];
  const isBonus = type === 'bonus';
  return [
    {
      type,
      payment_factor_id: isBonus ? payment_factor_id : null,
      quantity: numberIn(quantity) ?? null,
      month_year_payroll: (isBonus && payable_at?.split('-').reverse().join('-')) || null,
    },
  ];
}

const workOf = (form: SignInRecordFormState, { start, end }: Times) => ({
  sign_in_time: momentText(start),
  sign_out_time: momentText(end),
  sign_in_space_id: form.sign_in_location_id,
  sign_out_space_id: form.sign_out_location_id,
  home: form.home ? 1 : 0,
});

const noWork = { sign_in_time: null, sign_out_time: null };

/** Each kind of day says another part of the form. */
export function serializeVariables(form: SignInRecordFormState, times: Times): SignInWithAssignmentInput {
  const { employee_id, date, status, work_timing_id, day_type, leave_type } = form;
  const record = { employee_id, date, cost_center_id: form.costCenter };

  if (status === 'DayOff') {
    return {
      ...record,
      ...noWork,
      status: 'Day Off',
      day_type: 'normal',
      work_timing_id: null,
      retain_default_work_timing: false,
      treat_as_normal: true,
    };
  }

  if (!form.treat_as_normal) {
    return {
      ...record,
      ...workOf(form, times),
      status: 'attended',
      day_type: 'normal',
      work_timing_id,
      weight: 0,
      retain_default_work_timing: true,
      assignment_compensation_configurations: compensation(form),
      allow_permission: form.allow_permission,
    };
  }

  const workDay = {
    ...record,
    status,
    day_type,
    day_sub_type: day_type === 'normal' ? null : form.day_sub_type,
    work_timing_id,
    weight: numberIn(form.weight) ?? null,
    first_half_work_timing_id: form.first_half_work_timing_id,
    second_half_work_timing_id: form.second_half_work_timing_id,
    retain_default_work_timing: form.retain_default_work_timing,
    treat_as_normal: true,
  };
  if (status === 'attended') return { ...workDay, ...workOf(form, times) };
  if (status === 'Absent') return { ...workDay, ...noWork };
  return {
    ...workDay,
    ...noWork,
    day_type: 'normal',
    day_sub_type: leave_type,
    custom_leave_payment_type: isCustomLeave(leave_type) ? form.custom_leave_payment_type : 'paid',
  };
}
