import { type Company, keptBy, type Person } from '../../company';

export type AdjustmentKind = 'bonus' | 'deduction';

/** What a value counts, by the ids that applications know. */
export const FIXED_AMOUNT = '1';
export const DAYS = '2';
export const HOURS = '8';

/** Something that one payroll of one employee gives or takes beside the salary. */
export interface Adjustment {
  /** Bonuses and deductions are numbered apart: only kind and id together name a record. */
  id: string;
  kind: AdjustmentKind;
  personId: string;
  name: string;
  factorId: string;
  value: number;
  /** The day on which it is paid with the salary; its month is the payroll's. */
  payrollAt: string;
  isCommission?: boolean;
  description?: string;
  costCenterId?: string;
  fileIds: string[];
  createdById: string;
  createdAt: string;
  updatedAt: string;
}

/** All of a company, oldest first. */
export const adjustmentsOf = keptBy((): Adjustment[] => []);

const lastIdsOf = keptBy(() => ({ bonus: 0, deduction: 0 }));

export function addAdjustment(company: Company, details: Omit<Adjustment, 'id' | 'createdAt' | 'updatedAt'>) {
  const lastIds = lastIdsOf(company);
  lastIds[details.kind] += 1;
  const now = company.now();
  const id = String(lastIds[details.kind]);
  const adjustment = { ...details, id, createdAt: now, updatedAt: now };
  adjustmentsOf(company).push(adjustment);
  return adjustment;
}

export function removeAdjustment(company: Company, adjustment: Adjustment) {
  const all = adjustmentsOf(company);
  all.splice(all.indexOf(adjustment), 1);
}

export const monthOf = ({ payrollAt }: Pick<Adjustment, 'payrollAt'>) => payrollAt.slice(0, 7);

/** Paid with the payroll of its month; nothing changes it from then on. */
export const isPaid = (company: Company, adjustment: Pick<Adjustment, 'payrollAt'>) =>
  monthOf(adjustment) <= (company.paidUntil ?? '').slice(0, 7);

/** What an employee's payroll of a month ("YYYY-MM") gives or takes. */
export const adjustmentsIn = (company: Company, person: Person, kind: AdjustmentKind, month: string) =>
  adjustmentsOf(company).filter(
    (adjustment) =>
      adjustment.kind === kind && adjustment.personId === person.id && monthOf(adjustment) === month,
  );

const daysOfMonth = 30;
const hoursOfDay = 8;

/** In money: a day is a thirtieth of the monthly salary, an hour an eighth of a day. */
export function amountOf({ factorId, value }: Pick<Adjustment, 'factorId' | 'value'>, salary: number) {
  const unit = { [DAYS]: salary / daysOfMonth, [HOURS]: salary / daysOfMonth / hoursOfDay }[factorId] ?? 1;
  return Math.round(value * unit * 100) / 100;
}
