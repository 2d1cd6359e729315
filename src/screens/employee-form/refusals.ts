import { validationOf } from '@/api/errors';
import { textKey } from '@/foundation/i18n';
import type { Faults } from './validation';

/** What the service has against a field. */
export interface Refusal {
  /** By the last part of the service's name of it, such as "email" of "input.user_input.email". */
  field: string;
  message: string;
  /** Somebody has changed the field since. */
  isCorrected?: boolean;
}

export const refusalsIn = (error: unknown): Refusal[] =>
  Object.entries(validationOf(error)).map(([name, message]) => ({
    field: name.slice(name.lastIndexOf('.') + 1),
    message,
  }));

/** They stand on the first step, whatever else is refused. */
export const isContact = ({ field }: Refusal) => field === 'email' || field === 'phone';

/** The refusals once somebody has changed some fields. */
export function corrected(refused: readonly Refusal[], changes: object): readonly Refusal[] {
  const fields = 'has_credentials' in changes ? ['email', 'phone'] : Object.keys(changes);
  return refused.map((one) => (fields.includes(one.field) ? { ...one, isCorrected: true } : one));
}

/** What the fields show of them. */
export const toldAtFields = (refused: readonly Refusal[]): Faults =>
  Object.fromEntries(
    refused.filter(({ isCorrected }) => !isCorrected).map(({ field, message }) => [field, message]),
  );

const general = textKey('general info');
const schedule = textKey('work schedule');
const payment = textKey('payment');

/** Where the form has what the service refuses, by the service's name of it: its step and its label. */
const places: Partial<Record<string, readonly string[]>> = {
  name: [general, textKey('name')],
  starts_at: [general, textKey('Start date')],
  date_of_birth: [general, textKey('date of birth')],
  joining_date: [general, textKey('joining date')],
  emp_code: [general, textKey('employee code')],
  probation_period: [general, textKey('Probation Period')],
  office_id: [general, textKey('office')],
  department_id: [general, textKey('department')],
  position_id: [general, textKey('position')],
  role_id: [general, textKey('role')],
  manager_id: [general, textKey('direct manager')],
  national_id: [general, textKey('National ID')],
  insurance_number: [general, textKey('insurance number')],
  number_id: [general, textKey('Number ID')],
  residency_number: [general, textKey('residency number')],
  company_custom_fields: [general, textKey('custom fields')],
  attendanceType: [schedule],
  attendanceProfileId: [schedule, textKey('attendance profile')],
  workGroupId: [schedule, textKey('work group')],
  flex_work_group_id: [schedule, textKey('work group')],
  weekStartDay: [schedule, textKey('first day of the week')],
  permissionLeavesBreakSettingId: [schedule, textKey('leave and break profile')],
  beginning_balance: [schedule, textKey('beginning leave balance')],
  annual_leaves: [schedule, textKey('annual leaves')],
  emergency_leaves: [schedule, textKey('emergency credit')],
  sick_leaves: [schedule, textKey('sick leaves')],
  payment_method: [payment, textKey('payment method')],
  bank_id: [payment, textKey('Bank')],
  account_number: [payment, textKey('account number')],
  iban: [payment, textKey('IBAN')],
  card_number: [payment, textKey('card number')],
  workday_locations: [textKey('workplaces')],
};

/** Translation keys: the step and the label of a refused field. What the form doesn't ask for keeps the service's name. */
export const refusedPlace = (field: string) => places[field] ?? [field];
