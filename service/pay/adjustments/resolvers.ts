/*
 * Lists, saves and deletes the bonuses and deductions of employees, and tells employees their own.
 * Both kinds run through the same functions, and the field that was asked decides the kind.
 * Whoever the caller reaches with their rights bounds what they see and change. Changes pass all
 * their checks before anything is stored, and a record whose payroll is paid can no longer be
 * edited or deleted.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Company, Person } from '../../company';
import { type Context, caller } from '../../context';
import { currency } from '../../currency';
import { invalid, missingRight, RefusedMember } from '../../errors';
import { nameIn, pageOf } from '../../lists';
import { departmentsAbove } from '../../people/departments';
import { fileAnswer, userAnswer } from '../../people/people';
import { callerWith, peopleUnder, type Right } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import { salaryOf } from '../salaries';
import {
  type Adjustment,
  type AdjustmentKind,
  addAdjustment,
  adjustmentsOf,
  amountOf,
  DAYS,
  FIXED_AMOUNT,
  HOURS,
  isPaid,
  removeAdjustment,
} from './adjustments';
import { policiesOf } from './policies';

const toChange: Right[] = ['ADD_EDIT_DELETE_BONUSES_DEDUCTIONS'];
/**
 * Whoever may change records may also see them, without needing the right to view.
 */
const toView: Right[] = ['VIEW_EMPLOYEE_BONUSES_DEDUCTIONS', ...toChange];

/** The employees on whom the caller may use any of the rights. */
function reachedPeople(context: Context, rights: Right[]) {
  const asking = callerWith(context, ...rights, 'BUSINESS_PARTNER_PRIVILEGES');
  // Several rights can reach the same person, hence the set. Filtering the company's own list
  // afterwards keeps its order and leaves out whoever is not an employee.
  const reached = new Set(rights.flatMap((right) => peopleUnder(context.company, asking, right)));
  return context.company.people.filter((person) => reached.has(person) && person.userType === 'Employee');
}

/**
 * Turns a stored record into what the schema tells. Whether it is paid is worked out anew from the
 * company's paid date each time, as the record holds no such mark.
 */
function adjustmentAnswer(company: Company, adjustment: Adjustment) {
  const { id, name, personId, factorId, value, payrollAt, createdById, createdAt } = adjustment;
  const person = company.person(personId);
  const isSettled = isPaid(company, adjustment);
  const maker = company.person(createdById);
  return {
    id,
    name,
    description: adjustment.description,
    // A function, so that the person's answer is built only when the field is asked for.
    user: () => person && userAnswer(company, person),
    // Days and hours become money with the payroll.
    amount:
      person && (isSettled || factorId === FIXED_AMOUNT)
        ? amountOf(adjustment, salaryOf(company, person).base)
        : 0,
    value,
    payment_factor_id: factorId,
    currency,
    isCommission: adjustment.isCommission ? 1 : 0,
    payroll_at: payrollAt,
    month_year_payroll: payrollAt.slice(0, 7),
    payment_status: isSettled ? 'Paid' : 'Unpaid',
    cost_center: nameIn(company.costCenters, adjustment.costCenterId),
    files: adjustment.fileIds.map((fileId) => fileAnswer(company, fileId)),
    createdBy: maker && { id: maker.id, name: maker.name },
    created_at: createdAt,
    updated_at: adjustment.updatedAt,
  };
}

/** Newest first. */
const listed = (company: Company, kind: AdjustmentKind, fits: (adjustment: Adjustment) => boolean) =>
  adjustmentsOf(company)
    .filter((adjustment) => adjustment.kind === kind && fits(adjustment))
    .reverse()
    .map((adjustment) => adjustmentAnswer(company, adjustment));

/** What somebody's own profile tells of them. */
export const ownAdjustments = (company: Company, { id }: Person) => ({
  // No right is checked here: the filter on the person's own id is what keeps the records of
  // others out.
  bonuses: () => listed(company, 'bonus', ({ personId }) => personId === id),
  deductions: () => listed(company, 'deduction', ({ personId }) => personId === id),
});

interface ListArguments {
  first: number;
  page?: number;
  input?: Input<'BonusesFilterInput'> | null;
}

/**
 * Unlike a change, a list never refuses because of a person out of reach: asking for one by
 * `user_id` just finds nothing.
 */
function list(context: Context, kind: AdjustmentKind, { first, page, input }: ListArguments) {
  const { company } = context;
  const visible = new Set(reachedPeople(context, toView).map(({ id }) => id));
  // Each part of the filter that is left out lets everything through. Both dates count as inside
  // the period and compare as text, which works for YYYY-MM-DD. For `isCommission`, 0 asks for
  // those that are no commission, while null asks for both.
  const { user_id, status, from, to, isCommission } = input ?? {};
  const fits = (adjustment: Adjustment) =>
    visible.has(adjustment.personId) &&
    (!user_id || adjustment.personId === user_id) &&
    (!from || adjustment.payrollAt >= from) &&
    (!to || adjustment.payrollAt <= to) &&
    (status !== 'paid' || isPaid(company, adjustment)) &&
    (status !== 'un_paid' || !isPaid(company, adjustment)) &&
    (typeof isCommission !== 'number' || (adjustment.isCommission ?? false) === (isCommission === 1));
  // The page is cut last, from the filtered list, so a page is not thinned out by records that the
  // caller may not see.
  return pageOf(listed(company, kind, fits), first, page);
}

type Sent = Input<'BonusInput'>;

/**
 * One match is enough: being chosen by id, belonging below the department, or sitting in the
 * office.
 */
const isFor = (company: Company, person: Person, { user_id, department_id, office_id }: Sent) =>
  withoutGaps(user_id).includes(person.id) ||
  departmentsAbove(company, person.departmentId).some((id) => id === department_id) ||
  person.officeId === office_id;

/** For whom it is: of a group those whom the caller reaches, of chosen people every one. */
function recipients(context: Context, sent: Sent) {
  const { company } = context;
  const found = reachedPeople(context, toChange).filter((person) => isFor(company, person, sent));
  // With 5 and 7 chosen and only 5 in reach, one is found for two ids, and the whole request is
  // refused. A group is just narrowed to those in reach, unless nobody is left.
  if (found.length === 0 || found.length < withoutGaps(sent.user_id).length) throw missingRight();
  return found;
}

/**
 * For refusals that the client gets as an ordinary answer with the status 'fail', not as an error.
 */
const refuse = (message: string) => new RefusedMember('StatusResponse', message);

/**
 * Works out what is paid and when, either from a policy or from the values sent. A factor that is
 * sent wins: the policy is then not even looked up.
 */
function termsOf(kind: AdjustmentKind, sent: Sent) {
  const payrollAt = sent.payroll_at ?? '';
  const factorId = sent.payment_factor_id;
  const policy = factorId ? undefined : policiesOf[kind].find(({ id }) => id === sent.policy_id);
  // Gathered before throwing, so that a missing policy and a missing date are reported together.
  const missing = {
    ...(!factorId && !policy && { 'input.policy_id': ['Choose a policy'] }),
    ...(!/^\d{4}-\d{2}-\d{2}$/.test(payrollAt) && { 'input.payroll_at': ['Choose a date'] }),
  };
  if (Object.keys(missing).length > 0) throw invalid(missing);
  if (policy) {
    // Factor and value come from the policy, whatever value was sent; only the name can be
    // replaced. Policy 2 of the deductions gives two hours, called 'Private phone calls' if no
    // name came.
    return { payrollAt, factorId: policy.factorId, value: policy.value, name: sent.name || policy.name };
  }
  const value = Number(sent.value);
  if (!sent.name) throw invalid({ 'input.name': ['Enter a name'] });
  // Written as `!(value > 0)` because a missing value becomes NaN, which `value <= 0` would let
  // through.
  if (!factorId || ![FIXED_AMOUNT, DAYS, HOURS].includes(factorId) || !(value > 0)) {
    throw invalid({ 'input.value': ['Enter an amount above zero'] });
  }
  return { payrollAt, factorId, value, name: sent.name };
}

/** What is paid stays as it was paid. */
function changeable(context: Context, kind: AdjustmentKind, id: string) {
  const { company } = context;
  const reached = reachedPeople(context, toChange);
  const found = adjustmentsOf(company).find((known) => known.kind === kind && known.id === id);
  if (!found) throw refuse('It is no longer there');
  if (!reached.some((person) => person.id === found.personId)) throw missingRight();
  if (isPaid(company, found)) throw refuse('It is paid already');
  return found;
}

function save(context: Context, kind: AdjustmentKind, sent: Sent | null | undefined) {
  const { company } = context;
  const asking = callerWith(context, ...toChange, 'BUSINESS_PARTNER_PRIVILEGES');
  if (!sent) throw refuse('There is nothing to save');
  // An edit is checked twice: here for the person and month that the record has now, and below for
  // those that it is to get. Otherwise a record could be moved into a payroll that is already
  // paid.
  const known = sent.id ? changeable(context, kind, sent.id) : undefined;
  const people = recipients(context, sent);
  const details = {
    ...termsOf(kind, sent),
    isCommission: sent.isCommission === 1,
    description: sent.description ?? undefined,
    costCenterId: sent.cost_center_id ?? undefined,
  };
  if (isPaid(company, details)) throw refuse('The payroll of this month is paid already');
  // Attachments are kept only after the last check, so a refused request leaves none behind.
  const fileIds = company.keepAttachments(sent.files);
  if (known) {
    // The files sent are added to those already there. The new array matters: records saved
    // together for a group share one, and pushing to it would change them all.
    Object.assign(known, details, {
      personId: people[0]?.id,
      fileIds: [...known.fileIds, ...fileIds],
      updatedAt: company.now(),
    });
  } else {
    // Each recipient gets a record with an id of its own, so one can later be edited or deleted
    // without the others.
    for (const { id } of people) {
      addAdjustment(company, { ...details, kind, personId: id, fileIds, createdById: asking.id });
    }
  }
  return { status: 'success', message: 'Saved successfully' } satisfies Answer<'StatusResponse'>;
}

function remove(context: Context, kind: AdjustmentKind, id: string) {
  // `changeable` runs first and throws if the record is gone, out of reach or paid, so nothing is
  // removed then.
  removeAdjustment(context.company, changeable(context, kind, id));
  return { status: 'success', message: 'Deleted successfully' } satisfies Answer<'StatusResponse'>;
}

function policyMenu(context: Context, kind: AdjustmentKind) {
  caller(context);
  // Only id and name go out; the client sends the id back, and `termsOf` looks up what the policy
  // is worth.
  return { data: policiesOf[kind].map(({ id, name }) => ({ id, name })) };
}

export const adjustmentQueries: Queries = {
  bonuses: (asked: ListArguments, context) => list(context, 'bonus', asked),
  deductions: (asked: ListArguments, context) => list(context, 'deduction', asked),
  bonus_policies: (_: never, context) => policyMenu(context, 'bonus'),
  deduction_policies: (_: never, context) => policyMenu(context, 'deduction'),
};

/**
 * The kind is fixed by the field, not sent by the client: `delete_bonus` with id 1 can't touch
 * deduction 1.
 */
export const adjustmentMutations: Mutations = {
  upsert_bonus: ({ input }: { input?: Sent }, context) => save(context, 'bonus', input),
  upsert_deduction: ({ input }: { input?: Sent }, context) => save(context, 'deduction', input),
  delete_bonus: ({ id }: { id: string }, context) => remove(context, 'bonus', id),
  delete_deduction: ({ id }: { id: string }, context) => remove(context, 'deduction', id),
};
