/*
 * Reckons what somebody is paid for a month and keeps the result, so that later changes don't
 * reach a payslip that was read before. Salary, adjustments, penalties, claims, installments,
 * overtime and unpaid leave are gathered by reckon into one slip. payslipOf stores that slip per
 * person and month, once with commissions and once without, and partsOf takes the difference
 * between the two as the part paid for commissions.
 */
import { OVERTIME } from '@/foundation/requests';
import { monthFigures, monthOf, periodFigures } from '../attendance/figures';
import { claimsIn } from '../claims/claims';
import { addDays, hoursIn } from '../clock';
import { type Company, keptBy, type Person } from '../company';
import { installmentsDue } from '../loans/loans';
import { adjustmentsIn, amountOf } from './adjustments/adjustments';
import { appliedPenalties } from './penalties';
import { inCents, moneyFor, salaryOf } from './salaries';

const monthsKept = 3;
const overtimeRate = 1.5;
const socialRate = 0.11;
const taxRate = 0.1;
const medicalInsurance = 60;

/**
 * A day before the first is in the month before, across a new year too: "2024-01" gives "2023-12".
 */
const monthBefore = (month: string) => addDays(`${month}-01`, -1).slice(0, 7);

/** The months that somebody was paid for, "YYYY-MM", newest first. */
export function paidMonths(company: Company, person: Person): string[] {
  const months: string[] = [];
  // Without paidUntil there is no month to begin with and the list stays empty. Months as
  // "YYYY-MM" sort as text, and the one in which somebody started still counts. Paid until
  // 2024-02-29 gives 2024-02, 2024-01 and 2023-12.
  let month = company.paidUntil?.slice(0, 7);
  while (month && months.length < monthsKept && month >= person.startsAt.slice(0, 7)) {
    months.push(month);
    month = monthBefore(month);
  }
  return months;
}

const sumOf = (lines: readonly { amount: number }[]) =>
  inCents(lines.reduce((total, { amount }) => total + amount, 0));

/** Hours of overtime that are paid with a month, whenever they were worked. */
function overtimeIn(company: Company, person: Person, month: string) {
  // The month chosen for the payment goes before the day of the work, and the hours accepted for
  // payment go before those asked for.
  const hours = company.requests
    .filter(
      ({ personId, typeId, status }) =>
        personId === person.id && typeId === OVERTIME && status === 'Accepted',
    )
    .filter(({ from, overtime }) => (overtime?.payableAt ?? from).startsWith(month))
    .map(({ overtime }) => hoursIn(overtime?.payableHours ?? overtime?.hours ?? ''));
  return hours.reduce((total, one) => total + one, 0);
}

/** Days of unpaid leave, or hours on flexible ones. */
const unpaidIn = (company: Company, person: Person, month: string) =>
  person.isFlexible
    ? moneyFor(periodFigures(company, person, monthOf(month)).unpaid, 'hours', salaryOf(company, person))
    : moneyFor(monthFigures(company, person, month).unpaid, 'days', salaryOf(company, person));

function reckon(company: Company, person: Person, month: string, withCommissions: boolean) {
  const salary = salaryOf(company, person);
  const { base, allowances } = salary;
  // Commissions are left out only when the salary is told alone; all other bonuses are in both
  // slips.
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
  const installments = installmentsDue(company, person, month);
  const overtime = moneyFor(overtimeIn(company, person, month) * overtimeRate, 'hours', salary);
  const unpaid = unpaidIn(company, person, month);
  // Both rates apply to the base alone, so bonuses, overtime and claims raise the gross but not
  // what is held back here.
  const social = inCents(base * socialRate);
  const taxes = inCents(base * taxRate);
  const gross = inCents(base + sumOf(allowances) + sumOf(bonuses) + overtime + sumOf(claims));
  const lists = [penalties, deductions, installments].map(sumOf);
  // Starts from the amounts that aren't lists. With a base of 6000, allowances of 400, overtime of
  // 75 and an installment of 100, the gross is 6475, taken are 1420, and 5055 remain.
  const taken = lists.reduce((total, sum) => total + sum, unpaid + social + medicalInsurance + taxes);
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
    installments,
    unpaid,
    net_salary: inCents(gross - taken),
  };
}

const payslipsOf = keptBy(() => new Map<string, ReturnType<typeof reckon>>());

/**
 * Every line of a paid month's salary; commissions belong to it only where the whole payroll is told. It is reckoned once: what was
 * paid stays, whatever is changed later.
 */
export function payslipOf(company: Company, person: Person, month: string, withCommissions = true) {
  const payslips = payslipsOf(company);
  // Such as "1,2024-02,true". The flag has to be in the key, or the slip with commissions would be
  // handed out as the one without.
  const key = [person.id, month, withCommissions].join();
  const payslip = payslips.get(key) ?? reckon(company, person, month, withCommissions);
  // Later callers get this very object, so they must copy it rather than change it.
  payslips.set(key, payslip);
  return payslip;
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
  // Nothing came from commissions, so there is a single part.
  if (whole === salary) return parts;
  const commissions = inCents(whole - salary);
  // The commissions stand first, and the payslip query relies on that order to tell the parts
  // apart. A difference of 500 for 2024-02 gives a part from 2024-01-01, followed by the salary
  // from 2024-02-01.
  return [{ from: `${monthBefore(month)}-01`, total: commissions, isCommission: true }, ...parts];
}
