/*
 * Checks payrolls, payslips and penalties through the service: that the lines add up, who may read
 * or change them, and that paid months stay closed. Every test starts with a new company that is
 * paid until the end of February 2024, with two penalties for Mona in that month and one each for
 * Mona and Karim in March. The helpers ask for the same data from the side of the employee or of
 * those above, and fall back to an empty list when an answer has no data.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  applyFlexPenaltiesMutation,
  applyPenaltiesMutation,
  editPenaltyMutation,
  employeesPenaltiesQuery,
  payrollQuery,
  penaltiesQuery,
  userPayslipQuery,
} from '@/api/documents/pay';
import { askAs } from '../asking';
import { addClaim } from '../claims/claims';
import { at, instantOf } from '../clock';
import { makePerson, type Person } from '../company';
import { type Service, startService } from '../start';
import { dayShift, testCompany } from '../testCompany';
import { addAdjustment } from './adjustments/adjustments';

/**
 * With each weekday off, the days without a record bring no absences, and the exact numbers of
 * penalties below depend on that.
 */
const everyDay = [0, 1, 2, 3, 4, 5, 6];
const ownPay = { daysOff: everyDay, rights: ['VIEW_PAYROLL', 'VIEW_PAYSLIP', 'VIEW_PENALTIES'] } as const;
const mona = makePerson({
  ...ownPay,
  rights: [...ownPay.rights],
  id: '1',
  name: 'Mona',
  managerId: '3',
  shifts: [dayShift],
});
/**
 * Has Mona's manager, shift and rights, and differs in the flexible hours, which make his
 * penalties count in hours.
 */
const karim = makePerson({ ...mona, id: '2', name: 'Karim', isFlexible: true });
const hala = makePerson({
  id: '3',
  name: 'Hala',
  rights: ['VIEW_EMPLOYEE_PENALTIES', 'APPLY_REVERT_PENALTIES', 'VIEW_PAYROLL', 'VIEW_PAYSLIP'],
});
const partner = makePerson({ id: '4', name: 'Laila', rights: ['BUSINESS_PARTNER_PRIVILEGES'] });
/**
 * May look at the penalties of employees but has no right to take them back.
 */
const watcher = makePerson({ id: '5', name: 'Omar', rights: ['VIEW_EMPLOYEE_PENALTIES'] });

const february = { from: '2024-02-01', to: '2024-02-29' };
const march = { from: '2024-03-01', to: '2024-03-31' };

let service: Service;

beforeEach(async () => {
  const company = testCompany([mona, karim, hala, partner, watcher]);
  company.paidUntil = '2024-02-29';
  service = await startService({ company, now: () => instantOf('2024-03-20 08:05:00') });
  // Only a late day gets times; spreading false adds nothing, so an absence has neither in nor
  // out.
  const misses = (person: Person, day: string, status: string) =>
    company.begin(person, {
      day,
      shiftId: '1',
      timingId: '1',
      status,
      ...(status === 'Late' && { in: { at: at(day, '09:00') }, out: { at: at(day, '16:00') } }),
    });
  // The first two are in the paid month, the others in the open one.
  misses(mona, '2024-02-05', 'Late');
  misses(mona, '2024-02-06', 'Absent');
  misses(mona, '2024-03-05', 'Late');
  misses(karim, '2024-03-06', 'Absent');
});

afterEach(() => service.close());

/**
 * Without applied, both the penalties that count and those taken back are listed.
 */
const own = async (who: Person, dateRange = march, applied?: string) =>
  (await askAs(service, who)(penaltiesQuery, { input: { dateRange, applied } })).data?.penalties?.data ?? [];

/**
 * March unless the input brings its own dateRange, which replaces it.
 */
const ofEmployees = async (who: Person, input = {}) =>
  (await askAs(service, who)(employeesPenaltiesQuery, { input: { dateRange: march, ...input } })).data
    ?.hrPenalties?.data ?? [];

/**
 * The payroll is February's each time; from chooses between the whole of it and the salary alone.
 * The errors are returned too, for the test in which somebody asks about another person.
 */
const payslip = async (from: string, who = mona, userId = who.id) => {
  const input = { user_id: userId, type: 'Monthly', from, paid_at: '2024-02-29' };
  const { data, errors } = await askAs(service, who)(userPayslipQuery, { input });
  return { slip: data?.usersPaySlip, errors };
};

test('three months are paid, and their lines add up to what was paid', async () => {
  const adjustment = { personId: mona.id, payrollAt: '2024-02-20', fileIds: [], createdById: hala.id };
  addAdjustment(service.company, { ...adjustment, kind: 'bonus', name: 'Days', factorId: '2', value: 2 });
  addAdjustment(service.company, {
    ...adjustment,
    kind: 'deduction',
    name: 'Phone',
    factorId: '1',
    value: 9.9,
  });
  // The one line that splits the payroll in two parts.
  const commission = { ...adjustment, kind: 'bonus', name: 'Sales', factorId: '1', value: 500 } as const;
  addAdjustment(service.company, { ...commission, isCommission: true });

  // Without a status of its own, so that it can also be added as a claim that nobody approved. Of
  // the four claims only the first belongs on this payslip.
  const claim = { personId: mona.id, amount: 60, day: '2024-02-04', payableAt: '2024-02-18', reason: 'Taxi' };
  addClaim(service.company, { ...claim, status: 'Approved' });
  // Paid back by other means, not approved, and for the next month.
  addClaim(service.company, { ...claim, status: 'Approved', isInPayroll: false });
  addClaim(service.company, claim);
  addClaim(service.company, { ...claim, status: 'Approved', payableAt: '2024-03-18' });

  // Reading the payroll reckons the February slip and keeps it, so all adjustments and claims have
  // to be there before.
  const { data } = await askAs(service, mona)(payrollQuery, { user_id: mona.id, first: 3 });
  const rows = data?.payrollReport?.data ?? [];
  expect(rows.map((row) => row?.paid_at)).toEqual(['2024-02-29', '2024-01-31', '2023-12-31']);
  const parts = (rows[0]?.details ?? []).map((text) => JSON.parse(text ?? ''));
  // Commissions come first, with 1 January as their first day because they are for the month
  // before; the salary follows from 1 February.
  expect(parts).toMatchObject([{ TOTAL: 500, IS_COMMISSION: true }, { FROM: '2024-02-01' }]);

  // The payroll as a whole, then the salary alone.
  for (const [place, total] of [rows[0]?.payable_amount, parts[1].TOTAL].entries()) {
    // The first day of the commissions asks for the whole payroll, that of the second part for the
    // salary without them.
    const { slip } = await payslip(parts[place].FROM);
    // Lists and amounts can be null in the answer's types; both count as 0.
    const sum = (lines: readonly ({ amount: number | null } | null)[] | null | undefined) =>
      (lines ?? []).reduce((all, line) => all + (line?.amount ?? 0), 0);
    const given =
      Number(slip?.base_salary) +
      sum(slip?.allowances) +
      sum(slip?.bonuses) +
      sum(slip?.claims) +
      Number(slip?.overtime);
    // Installments are left out, as nobody has a loan in this test.
    const taken =
      sum(slip?.penalties) +
      sum(slip?.deductions) +
      Number(slip?.unpaid) +
      Number(slip?.social) +
      Number(slip?.medical) +
      Number(slip?.taxes);
    // Newest first: the absence of the 6th costs a full day, 200, and the late arrival of the 5th
    // a quarter of it, 50.
    expect(slip?.penalties).toEqual([
      { reason: 'Absence', amount: 200 },
      { reason: 'Late', amount: 50 },
    ]);
    expect(slip?.claims).toEqual([{ reason: 'Taxi', amount: 60 }]);
    // Two bonuses in the whole payroll; the commission is missing from the salary alone.
    expect(slip?.bonuses?.length).toBe(2 - place);
    // Adding fractions can leave tiny differences, so the sums are compared to five decimals.
    expect(given).toBeCloseTo(slip?.gross_salary ?? 0, 5);
    expect(given - taken).toBeCloseTo(slip?.net_salary ?? 0, 5);
    expect(slip?.net_salary).toBe(total);
  }
});

test('nobody reads the pay of others', async () => {
  // Hala manages Mona and holds both rights to read pay, so what is refused here is only that the
  // pay is somebody else's.
  const { data, errors } = await askAs(service, hala)(payrollQuery, { user_id: mona.id });
  expect([data?.payrollReport, errors?.length]).toEqual([null, 1]);
  expect((await payslip('2024-02-01', hala, mona.id)).errors).toHaveLength(1);
});

test('a penalty is the same in both lists and in the count', async () => {
  const dashboard = `{
    userDashboardData(month_year: "2024-03") { penlaties_count }
    flexUserDashboardData(from: "2024-03-01", to: "2024-03-31") { penlaties_count }
  }`;
  for (const who of [mona, karim]) {
    const asEmployee = await own(who);
    // The list for those above may tell more about each penalty, but must agree in every field
    // that the employee sees.
    expect(await ofEmployees(hala, { emp_id: who.id })).toMatchObject(asEmployee);
    const { data } = await askAs(service, who)(dashboard);
    const counted = { penlaties_count: asEmployee.length };
    // The length is compared with 1 as well, or empty lists and counts of 0 would pass.
    expect([data, asEmployee.length]).toEqual([
      { userDashboardData: counted, flexUserDashboardData: counted },
      1,
    ]);
  }
  expect(await own(mona, february)).toHaveLength(2);
});

test.each([
  ['someone with the right', true, hala],
  ['a business partner', true, partner],
  ['someone who may only look', false, watcher],
  ['the employee', false, mona],
])('%s takes a penalty back: %s', async (_, isAllowed, who) => {
  const [penalty] = await own(mona);
  // The answer isn't looked at; whether it was allowed shows in the list of applied penalties,
  // read again as the employee.
  await askAs(service, who)(applyPenaltiesMutation, { id: penalty?.id });
  expect(await own(mona, march, 'applied')).toHaveLength(isAllowed ? 0 : 1);
});

test('a penalty is changed in its own units, and never once it is paid', async () => {
  const ask = askAs(service, hala);
  const [late] = await own(mona);
  const [paid] = await own(mona, february);
  const edit = async (id: string | null | undefined, quantity_unit: string, quantity: number | null) =>
    (await ask(editPenaltyMutation, { input: { id, quantity_unit, quantity } })).errors?.[0]?.extensions;
  // Mona's hours aren't flexible, so her penalties count in days and hours are refused.
  expect(await edit(late?.id, 'hours', 1)).toMatchObject({ category: 'validation' });
  expect(await edit(late?.id, 'days', null)).toMatchObject({ category: 'validation' });
  // Unit and amount would be valid here, which leaves the paid month as the reason for the
  // refusal.
  expect(await edit(paid?.id, 'days', 0)).toMatchObject({
    reason: 'The payroll of this day is already paid',
  });
  // The mutation for flexible hours doesn't know a penalty that counts in days.
  expect((await ask(applyFlexPenaltiesMutation, { id: late?.id })).errors).toHaveLength(1);

  // Zero is allowed: the penalty stays in the lists at no cost, and only skip_zero_penalties hides
  // it.
  expect(await edit(late?.id, 'days', 0)).toBeUndefined();
  expect(await own(mona)).toMatchObject([{ quantity: 0, quantity_unit: 'days' }]);
  expect(await ofEmployees(hala, { emp_id: mona.id, skip_zero_penalties: true })).toEqual([]);
});
