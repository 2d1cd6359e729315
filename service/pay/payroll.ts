import { monthFigures, monthOf, periodFigures } from '../attendance/figures';
import { claimsIn } from '../claims/claims';
import { addDays } from '../clock';
import type { Company, Person } from '../company';
import { adjustmentsIn, amountOf } from './adjustments/adjustments';
import { appliedPenalties } from './penalties';
import { inCents, moneyFor, type Salary, salaryOf } from './salaries';

const monthsKept = 3;
const overtimeRate = 1.5;
const socialRate = 0.11;
const taxRate = 0.1;
const medicalInsurance = 60;

const monthBefore = (month: string) => addDays(`${month}-01`, -1).slice(0, 7);

/** The months that somebody was paid for, "YYYY-MM", newest first. */
export function paidMonths(company: Company, person: Person): string[] {
  const months: string[] = [];
  let month = company.paidUntil?.slice(0, 7);
  while (month && months.length < monthsKept && month >= person.startsAt.slice(0, 7)) {
    months.push(month);
    month = monthBefore(month);
  }
  return months;
}

const sumOf = (lines: readonly { amount: number }[]) =>
  inCents(lines.reduce((total, { amount }) => total + amount, 0));

/** Hours of a text such as "02:30:00". */
function hoursIn(duration: string) {
  const [hours = 0, minutes = 0] = duration.split(':').map(Number);
  return hours + minutes / 60;
}

/** What the month's attendance adds and takes. */
function timeOf(company: Company, person: Person, month: string, salary: Salary) {
  const figures = person.isFlexible
    ? periodFigures(company, person, monthOf(month))
    : monthFigures(company, person, month);
  return {
    overtime: moneyFor(hoursIn(figures.overtime) * overtimeRate, 'hours', salary),
    unpaid: moneyFor(figures.unpaid, person.isFlexible ? 'hours' : 'days', salary),
  };
}

/** Every line of a month's salary; commissions belong to it only where the whole payroll is told. */
export function payslipOf(company: Company, person: Person, month: string, withCommissions = true) {
  const salary = salaryOf(company, person);
  const { base, allowances } = salary;
  const bonuses = adjustmentsIn(company, person, 'bonus', month)
    .filter(({ isCommission }) => withCommissions || !isCommission)
    .map((bonus) => ({ name: bonus.name, amount: amountOf(bonus, base) }));
  const deductions = adjustmentsIn(company, person, 'deduction', month).map((deduction) => ({
    name: deduction.name,
    amount: amountOf(deduction, base),
  }));
  const penalties = appliedPenalties(company, person, monthOf(month)).map(({ reason, quantity, unit }) => ({
    reason,
    amount: moneyFor(quantity, unit, salary),
  }));
  const claims = claimsIn(company, person, month).map(({ reason, amount }) => ({ reason, amount }));
  const { overtime, unpaid } = timeOf(company, person, month, salary);
  const social = inCents(base * socialRate);
  const taxes = inCents(base * taxRate);
  const gross = inCents(base + sumOf(allowances) + sumOf(bonuses) + overtime + sumOf(claims));
  const taken = sumOf(penalties) + sumOf(deductions) + unpaid + social + medicalInsurance + taxes;
  return {
    base_salary: base,
    allowances,
    bonuses,
    overtime,
    claims,
    gross_salary: gross,
    penalties,
    social,
    medical: medicalInsurance,
    taxes,
    deductions,
    unpaid,
    net_salary: inCents(gross - taken),
  };
}

interface Part {
  /** The first day of what it is paid for. */
  from: string;
  total: number;
  isCommission: boolean;
}

/** A payroll is paid in one, or in two parts: commissions are for the sales of the month before. */
export function partsOf(company: Company, person: Person, month: string): Part[] {
  const whole = payslipOf(company, person, month).net_salary;
  const salary = payslipOf(company, person, month, false).net_salary;
  const parts = [{ from: `${month}-01`, total: salary, isCommission: false }];
  if (whole === salary) return parts;
  const commissions = inCents(whole - salary);
  return [{ from: `${monthBefore(month)}-01`, total: commissions, isCommission: true }, ...parts];
}
