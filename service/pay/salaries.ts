import { type Company, keptBy, type Person } from '../company';
import { amountOf, DAYS, FIXED_AMOUNT, HOURS } from './adjustments/adjustments';

export interface Salary {
  /** Each month, in the company's currency. */
  base: number;
  allowances: { name: string; amount: number }[];
  /** Somebody else reckons and pays it. */
  isExternal?: boolean;
}

const usual: Salary = { base: 6000, allowances: [{ name: 'Transport', amount: 400 }] };

/** The salaries that differ from the usual one, by person. */
export const salariesOf = keptBy(() => new Map<string, Salary>());

export const salaryOf = (company: Company, { id }: Person) => salariesOf(company).get(id) ?? usual;

const factors = { fixed_amount: FIXED_AMOUNT, days: DAYS, hours: HOURS };

export type Unit = keyof typeof factors;

export const isUnit = (name: string | null | undefined): name is Unit =>
  typeof name === 'string' && Object.hasOwn(factors, name);

export const inCents = (amount: number) => Math.round(amount * 100) / 100;

/** What some working time costs, or an amount itself: reckoned as for bonuses and deductions. */
export const moneyFor = (value: number, unit: Unit, { base }: Salary) =>
  amountOf({ factorId: factors[unit], value }, base);
