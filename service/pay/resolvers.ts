/*
 * Answers the queries and mutations about payrolls, payslips and penalties. Pay can be read only
 * by the person it belongs to, while penalties can also be listed and changed by those whose
 * rights reach the employee. Each resolver first settles who is asking, then takes its figures
 * from the payroll or penalty functions and puts them into the shape of the schema. A change to a
 * penalty goes through changeable, which holds the checks, and then changed, which stores the
 * decision and reads the penalty again.
 */
import { monthOf } from '../attendance/figures';
import type { Company, Person } from '../company';
import type { Context } from '../context';
import { currency } from '../currency';
import { invalid, missingRight, refusal } from '../errors';
import { pageOf } from '../lists';
import { userAnswer } from '../people/people';
import { callerWith, manages, peopleUnder, type Right } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { paidMonths, partsOf, payslipOf } from './payroll';
import { decide, type Penalty, penaltiesOf, penaltyById } from './penalties';
import { isUnit, salaryOf } from './salaries';

/** Pay is nobody else's business, whatever rights they have. */
function callerAbout(context: Context, userId: string | null | undefined, right: Right) {
  // The right is needed even for one's own pay. Without a user id the question is about the
  // caller.
  const asking = callerWith(context, right);
  if (userId && userId !== asking.id) throw missingRight();
  return asking;
}

function payrollRow(company: Company, person: Person, month: string): Answer<'PayrollRow'> {
  const slip = payslipOf(company, person, month);
  const management = salaryOf(company, person).isExternal ? 'External' : 'Internal';
  // Shadows nothing from the payroll, but unlike the sum there it doesn't pass its result through
  // inCents.
  const sumOf = (lines: { amount: number }[]) => lines.reduce((total, { amount }) => total + amount, 0);
  // Three kinds of deduction have no column of their own and are added up in d_others: deductions,
  // installments and unpaid leave. Each entry of details is a JSON text that the reader has to
  // parse, in the order in which partsOf gives the parts.
  return {
    user: userAnswer(company, person),
    type: 'MONTHLY',
    status: 'Paid',
    management_type: management,
    paid_at: monthOf(month).to,
    currency,
    base_salary: slip.base_salary,
    allowances: sumOf(slip.allowances),
    bonuses: sumOf(slip.bonuses),
    overtime: slip.overtime,
    e_others: sumOf(slip.claims),
    penalties: sumOf(slip.penalties),
    social: slip.social,
    medical: slip.medical,
    taxes: slip.taxes,
    d_others: sumOf(slip.deductions) + sumOf(slip.installments) + slip.unpaid,
    total: slip.net_salary,
    details: partsOf(company, person, month).map(({ total, from, isCommission }) =>
      JSON.stringify({ TOTAL: total, FROM: from, IS_COMMISSION: isCommission, MANAGEMENT_TYPE: management }),
    ),
  };
}

function payslipAnswer(context: Context, input: Input<'PaySlipInput'> | null | undefined): Answer<'PaySlip'> {
  const { company } = context;
  const person = callerAbout(context, input?.user_id, 'VIEW_PAYSLIP');
  // Only the month of paid_at counts, so 2024-02-28 finds "2024-02". A month that isn't among the
  // paid ones kept for this person finds nothing.
  const month = paidMonths(company, person).find((paid) => paid === input?.paid_at?.slice(0, 7));
  if (!month || salaryOf(company, person).isExternal) throw refusal('There is no payslip for this month');
  // The payroll as a whole begins with its first part.
  const isSecondPart = partsOf(company, person, month).findIndex(({ from }) => from === input?.from) > 0;
  // Commissions are left out only if from is the first day of the second part. The first part is
  // at 0 and an unknown or missing day gives -1, so both lead to the whole payroll. What follows
  // the spread adds the fields that the reckoned slip doesn't have.
  return {
    ...payslipOf(company, person, month, !isSecondPart),
    user: userAnswer(company, person),
    date: monthOf(month).to,
    currency,
    deductibles: [],
    loans: [],
  };
}

/**
 * The user is a function, so that this answer is only built when it is asked for. canApply and
 * canEdit mirror the check in changeable: once the day is paid, both are false.
 */
function penaltyFields(company: Company, penalty: Penalty) {
  const { person, isPaid } = penalty;
  return {
    id: penalty.id,
    employee: { user: () => userAnswer(company, person) },
    date: penalty.day,
    penalty_reason: penalty.reason,
    full_cause: penalty.reason,
    deducted_from: 'Salary',
    quantity: penalty.quantity,
    quantity_unit: penalty.unit,
    apply_flag: penalty.isApplied,
    canApply: !isPaid,
    canEdit: !isPaid,
    edited: penalty.isEdited,
    hasComplementaryPenalty: penalty.hasPartFromLeave,
    created_at: penalty.day,
  };
}

/**
 * The list holds both kinds, and the type name tells which one an entry is.
 */
const penaltyAnswer = (company: Company, penalty: Penalty) => ({
  __typename: penalty.person.isFlexible ? ('FlexPenalty' as const) : ('Penalty' as const),
  ...penaltyFields(company, penalty),
});

interface PenaltyArguments {
  first?: number | null;
  page?: number | null;
  input?: Input<'PenaltyFilterInput'> | null;
}

/**
 * A filter that is missing, or has a value not named here, lets everything through. An edited
 * penalty has no part from the annual leave any more and so drops out under 'Annual'.
 */
function fits({ isApplied, quantity, hasPartFromLeave }: Penalty, input: PenaltyArguments['input']) {
  if (input?.applied === 'applied' && !isApplied) return false;
  if (input?.applied === 'not_applied' && isApplied) return false;
  if (input?.deducted_from === 'Annual' && !hasPartFromLeave) return false;
  return !input?.skip_zero_penalties || quantity > 0;
}

function listPenalties(company: Company, people: Person[], { first, page, input }: PenaltyArguments) {
  // The schema allows null where a Period wants undefined; a missing end leaves that side of the
  // period unset.
  const period = { from: input?.dateRange?.from ?? undefined, to: input?.dateRange?.to ?? undefined };
  const found = people
    .flatMap((person) => penaltiesOf(company, person, period))
    .filter((penalty) => fits(penalty, input))
    .toSorted((one, other) => other.day.localeCompare(one.day));
  const { data, paginatorInfo } = pageOf(found, first, page);
  return { paginatorInfo, data: data.map((penalty) => penaltyAnswer(company, penalty)) };
}

/** The penalty that somebody may change; those of paid months stay as they were paid. */
function changeable(context: Context, id: string | null | undefined, isFlexible: boolean) {
  const { company } = context;
  const asking = callerWith(context, 'APPLY_REVERT_PENALTIES', 'BUSINESS_PARTNER_PRIVILEGES');
  // Worked out anew from the attendance, so a record that no longer brings a penalty gives
  // undefined here.
  const penalty = penaltyById(company, id);
  // Covers two cases: an unknown penalty, whose undefined equals neither true nor false, and one
  // of the other kind, sent to the wrong mutation. After this line penalty is known to be set.
  if (penalty?.person.isFlexible !== isFlexible) throw refusal('This penalty no longer exists');
  const reached = peopleUnder(company, asking, 'APPLY_REVERT_PENALTIES');
  // The right alone isn't enough; the person has to be among those whom the caller reaches with
  // it.
  if (!reached.includes(penalty.person)) throw missingRight();
  if (penalty.isPaid) throw refusal('The payroll of this day is already paid');
  return penalty;
}

/**
 * The penalty passed in was worked out before the decision, so it is looked up again; otherwise
 * the answer would show the old state.
 */
function changed(company: Company, penalty: Penalty, decision: Parameters<typeof decide>[2]) {
  decide(company, penalty, decision);
  return penaltyFields(company, penaltyById(company, penalty.id) ?? penalty);
}

function switchPenalty(context: Context, id: string | null | undefined, isFlexible: boolean) {
  const penalty = changeable(context, id, isFlexible);
  // A switch, not a setting: an applied penalty is reverted, a reverted one applies again, and
  // sending the mutation twice restores the start.
  return changed(context.company, penalty, { isReverted: penalty.isApplied });
}

function editPenalty(
  context: Context,
  input: Input<'EditPenaltyInput'> | null | undefined,
  isFlexible: boolean,
) {
  const penalty = changeable(context, input?.id, isFlexible);
  const { quantity, quantity_unit: unit } = input ?? {};
  // Penalties on flexible hours count in hours, all others in days, and an edit can't change that.
  const otherUnit = isFlexible ? 'days' : 'hours';
  if (!isUnit(unit) || unit === otherUnit) throw invalid({ 'input.quantity_unit': ['Choose a unit'] });
  // Zero passes, which keeps the penalty but makes it cost nothing.
  if (typeof quantity !== 'number' || quantity < 0) throw invalid({ 'input.quantity': ['Enter an amount'] });
  // Unit and quantity are stored together. The unit is what marks a penalty as edited, and with
  // that the part from the annual leave ends.
  return changed(context.company, penalty, { quantity, unit });
}

type Chosen = { id?: string | null };
type Edited = { input?: Input<'EditPenaltyInput'> | null };

export const payQueries: Queries = {
  payroll_v2(asked: { user_id?: string; first?: number; page?: number; isExternal?: number }, context) {
    const { company } = context;
    const person = callerAbout(context, asked.user_id, 'VIEW_PAYROLL');
    // Only an explicit 0 leaves external people out; without the argument their months are listed
    // as well.
    const isLeftOut = asked.isExternal === 0 && salaryOf(company, person).isExternal;
    const months = isLeftOut ? [] : paidMonths(company, person);
    const { data } = pageOf(months, asked.first, asked.page);
    return { data: data.map((month) => payrollRow(company, person, month)) };
  },

  my_pay_slip: ({ input }: { input?: Input<'PaySlipInput'> | null }, context) =>
    payslipAnswer(context, input),

  // The caller is the only person in the list, so no input can widen it to others.
  penalties: (asked: PenaltyArguments, context) =>
    listPenalties(context.company, [callerWith(context, 'VIEW_PENALTIES')], asked),

  users_penalties_by_role(asked: PenaltyArguments, context) {
    const { company } = context;
    const asking = callerWith(context, 'VIEW_EMPLOYEE_PENALTIES', 'BUSINESS_PARTNER_PRIVILEGES');
    const { emp_id, managed } = asked.input ?? {};
    // The filters only narrow the people whom the caller reaches: emp_id to one of them, managed
    // to those the caller manages. An id outside that circle gives an empty list, not an error.
    const people = peopleUnder(company, asking, 'VIEW_EMPLOYEE_PENALTIES').filter(
      (person) =>
        person.userType === 'Employee' &&
        (!emp_id || person.id === emp_id) &&
        (!managed || manages(company, asking, person)),
    );
    return listPenalties(company, people, asked);
  },
};

/**
 * Each action comes twice, for ordinary and for flexible hours, and differs only in the flag that
 * changeable compares with the person.
 */
export const payMutations: Mutations = {
  switch_apply_flag: ({ id }: Chosen, context) => switchPenalty(context, id, false),
  switch_apply_flag_per_flex: ({ id }: Chosen, context) => switchPenalty(context, id, true),
  edit_penalty: ({ input }: Edited, context) => editPenalty(context, input, false),
  edit_penalty_per_flex: ({ input }: Edited, context) => editPenalty(context, input, true),
};
