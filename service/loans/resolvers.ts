/*
 * Answers the loan queries and mutations of the GraphQL API. Queries filter the company's kept
 * loans, cut one page with pageOf, and turn its rows into answers: requestAnswer shows a loan as
 * something asked for, loanAnswer as money being paid back. Mutations build the details from
 * nullable input, let checkLoan refuse them, and then hand over to the functions that change the
 * loan. Accepting and rejecting both go through decidable first, which finds the request and
 * checks that the caller may decide on it.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { approvalLevels, awaitedPeople } from '../approvals';
import type { Company } from '../company';
import { type Context, caller } from '../context';
import { currenciesOf, currency } from '../currency';
import { exception, invalid, missingRight } from '../errors';
import { pageOf } from '../lists';
import { salaryOf } from '../pay/salaries';
import { employmentAnswer, userAnswer } from '../people/people';
import { callerWith, has, peopleUnder, subjectOf } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { accept, addLoan, isSettled, type Loan, loansOf, reject, withdraw } from './loans';

/**
 * These ids go out as strings in answers and come back as numbers in the status filters. ONGOING
 * and SETTLED split the accepted loans further and share no number with them.
 */
const statusIds = { pending: 2, accepted: 1, rejected: 5 };
const ONGOING = 4;
const SETTLED = 3;

interface Asked<Filter> {
  first?: number | null;
  page?: number | null;
  input?: Filter | null;
}

/**
 * Everything that depends on a decision hangs on the status alone. A loan with the first of its
 * two approvals is still pending, so it still lists awaited people and can be accepted.
 */
function requestAnswer(company: Company, loan: Loan): Answer<'LoanRequest'> & { __typename: 'LoanRequest' } {
  const isPending = loan.status === 'pending';
  return {
    __typename: 'LoanRequest',
    id: loan.id,
    // A function, so that the person is looked up only when the query selects this field.
    employee: () => {
      const person = company.person(loan.personId);
      return person && employmentAnswer(company, person);
    },
    name: loan.name,
    amount: loan.amount,
    notes: loan.notes,
    currency_id: loan.currencyId,
    status: String(statusIds[loan.status]),
    granted_on: loan.grantedOn,
    starting_from: loan.startsOn,
    include_payroll: loan.isInPayroll,
    installments_number: loan.installments.length,
    installments: loan.installments.map(({ id, amount, day }) => ({ id, amount, payment_date: day })),
    pendingAcceptors: isPending ? awaitedPeople(loan) : [],
    layerApproval: approvalLevels(company, loan),
    canAccept: isPending,
    canReject: isPending,
    canCancel: isPending,
    created_at: loan.filedAt,
  };
}

/**
 * Meant for accepted loans, since accept is what fills in granted. A loan without installments, or
 * whose last one falls today, counts as ongoing, because isSettled wants a last day before today.
 */
function loanAnswer(company: Company, loan: Loan): Answer<'Loan'> {
  const isDone = isSettled(company, loan);
  return {
    id: loan.id,
    name: loan.name,
    amount: loan.amount,
    notes: loan.notes,
    status: { id: String(isDone ? SETTLED : ONGOING), status: isDone ? 'settled' : 'ongoing' },
    granted_on: loan.grantedOn,
    createdBy: () => {
      const person = company.person(loan.granted?.personId);
      return person && userAnswer(company, person);
    },
    created_at: loan.granted?.at,
  };
}

export const loanQueries: Queries = {
  getMyLoans({ first, page, input }: Asked<Input<'LoanFilterPerMyProfile'>>, context) {
    const { company } = context;
    const person = caller(context);
    // Settled or ongoing is worked out from the installments at each reading and not stored:
    // status 3 keeps loans whose last installment day has passed, 4 the other accepted ones.
    // Without a status, both stay.
    const loans = loansOf(company).filter(
      (loan) =>
        loan.personId === person.id &&
        loan.status === 'accepted' &&
        (!input?.status || input.status === (isSettled(company, loan) ? SETTLED : ONGOING)),
    );
    // Paging comes before answering, so answers are built for the rows of one page only, while the
    // total still counts every match.
    const { data, paginatorInfo } = pageOf(loans, first, page);
    return { data: data.map((loan) => loanAnswer(company, loan)), paginatorInfo };
  },

  myLoanRequests({ first, page, input }: Asked<Input<'MyLoanRequestFilter'>>, context) {
    const { company } = context;
    const person = caller(context);
    const loans = loansOf(company).filter(
      (loan) => loan.personId === person.id && (!input?.status || input.status === statusIds[loan.status]),
    );
    const { data, paginatorInfo } = pageOf(loans, first, page);
    return { data: data.map((loan) => requestAnswer(company, loan)), paginatorInfo };
  },

  loanRequests({ first, page, input }: Asked<Input<'LoanRequestFilter'>>, context) {
    const { company } = context;
    const person = callerWith(context, 'VIEW_LOAN_REQUEST', 'BUSINESS_PARTNER_PRIVILEGES');
    // A set of ids, so that each loan is checked without going through the people again.
    const people = new Set(peopleUnder(company, person, 'VIEW_LOAN_REQUEST').map(({ id }) => id));
    const loans = loansOf(company).filter(
      (loan) =>
        people.has(loan.personId) &&
        (!input?.status || input.status === statusIds[loan.status]) &&
        (!input?.user_id || input.user_id === loan.personId),
    );
    const { data, paginatorInfo } = pageOf(loans, first, page);
    return { data: data.map((loan) => requestAnswer(company, loan)), paginatorInfo };
  },

  currencies({ office_id }: { office_id?: string | null }, context) {
    caller(context);
    // Without an office, all currencies are given; a currency that names no offices suits every
    // office.
    return currenciesOf(context.company)
      .filter(({ officeIds }) => !office_id || !officeIds || officeIds.includes(office_id))
      .map(({ id, name, symbol }) => ({ id, name, symbol }));
  },

  relevant_user_salary_config({ user_id, date }: { user_id?: string | null; date?: string | null }, context) {
    const person = subjectOf(context, user_id, 'ACCEPT_REJECT_LOAN_REQUEST');
    // A date before the person's start has no configuration to show. Without a date this check is
    // skipped.
    if (date && date < person.startsAt) return null;
    const { isExternal = false } = salaryOf(context.company, person);
    return {
      salary_management_type: isExternal ? 'external' : 'internal',
      userSalaryConfigDetail: { currency },
    };
  },
};

type InstallmentsInput = Input<'LoanRequestInput'>['installments'];

/**
 * Gaps become values that checkLoan refuses: a missing amount turns into 0 and a missing date into
 * an empty text, so the error can name the row. A row without an id gets a new one.
 */
const installmentsIn = (company: Company, rows: InstallmentsInput) =>
  withoutGaps(rows).map(({ id, amount, payment_date }) => ({
    id: id ?? company.nextId(),
    amount: amount ?? 0,
    day: payment_date ?? '',
  }));

/** What every loan has, and each of its installments. */
function checkLoan({ name, amount, installments }: Pick<Loan, 'name' | 'amount' | 'installments'>) {
  // A name of spaces alone counts as missing.
  if (!name.trim()) throw invalid({ 'input.name': ['The name is required'] });
  // Written as a negation so that NaN fails too: NaN <= 0 would be false and let it pass.
  if (!(amount > 0)) throw invalid({ 'input.amount': ['Enter an amount above 0'] });
  // Rows count from 0 in the error's key, so a bad amount in the second row is reported under
  // installments[1].amount. The first fault found ends the check.
  for (const [place, row] of installments.entries()) {
    if (!(row.amount > 0)) {
      throw invalid({ [`installments[${place}].amount`]: ['Enter an amount above 0'] });
    }
    if (!row.day) throw invalid({ [`installments[${place}].payment_date`]: ['The date is required'] });
  }
}

/** A request on which the caller may decide. */
function decidable(context: Context, id: string | null | undefined) {
  // The order decides which error the caller sees: first the right itself, then whether the
  // request exists, then whether its owner is among the people the caller decides for. Whether it
  // is still pending and whose turn it is are left to accept and reject.
  const { company } = context;
  const person = callerWith(context, 'ACCEPT_REJECT_LOAN_REQUEST', 'BUSINESS_PARTNER_PRIVILEGES');
  const loan = loansOf(company).find((known) => known.id === id);
  if (!loan) throw exception('This request no longer exists');
  const isUnder = peopleUnder(company, person, 'ACCEPT_REJECT_LOAN_REQUEST').some(
    (one) => one.id === loan.personId,
  );
  if (!isUnder) throw missingRight();
  return { company, person, loan };
}

export const loanMutations: Mutations = {
  upsert_loan_request({ input }: { input?: Input<'LoanRequestInput'> | null }, context) {
    const { company } = context;
    const person = callerWith(context, 'REQUEST_CANCEL_LOAN');
    const mayPlan = has(person, 'INSTALLMENTS_IN_LOAN_REQUEST');
    // The owner is the caller and not part of the input. Without the right to plan installments, a
    // start date and installments that were sent are dropped silently, not refused.
    const details = {
      personId: person.id,
      name: input?.name ?? '',
      amount: input?.amount ?? 0,
      notes: input?.notes ?? undefined,
      startsOn: (mayPlan && input?.starting_from) || undefined,
      installments: mayPlan ? installmentsIn(company, input?.installments) : [],
    };
    // Must come before addLoan, which puts the loan in the company's list at once.
    checkLoan(details);
    return requestAnswer(company, addLoan(company, details));
  },

  accept_loan_request({ input }: { input?: Input<'AcceptLoanRequestInput'> | null }, context) {
    const { company, person, loan } = decidable(context, input?.request_id);
    // A missing amount or 0 becomes NaN, which checkLoan refuses. Unlike in a new request, a
    // currency and a grant date are needed here as well.
    const terms = {
      name: input?.name ?? '',
      amount: Number(input?.amount || Number.NaN),
      notes: input?.notes ?? undefined,
      currencyId: input?.currency_id ?? undefined,
      grantedOn: input?.granted_on || undefined,
      startsOn: input?.starting_from || undefined,
      isInPayroll: input?.include_payroll ?? false,
      installments: installmentsIn(company, input?.installments),
    };
    // All checks run before accept, because accept copies the terms onto the loan. They also run
    // for the second manager, whose terms replace the first one's only with the business partner
    // right.
    checkLoan(terms);
    if (!terms.grantedOn) throw invalid({ 'input.granted_on': ['The date is required'] });
    if (!currenciesOf(company).some(({ id }) => id === terms.currencyId)) {
      throw invalid({ 'input.currency_id': ['The currency is required'] });
    }
    accept(company, loan, person, terms);
    // After the first approval the loan comes back still pending; only the last one turns it into
    // accepted.
    return requestAnswer(company, loan);
  },

  reject_loan_request({ id }: { id: string }, context) {
    const { company, person, loan } = decidable(context, id);
    reject(loan, person);
    return requestAnswer(company, loan);
  },

  // Fails by its status and throws nothing here. withdraw gives false for an unknown id, somebody
  // else's loan and a decided one, so all three get the same answer.
  cancel_loan_request: ({ id }: { id: string }, context) =>
    withdraw(context.company, caller(context), id)
      ? { status: 'success', message: 'The request was cancelled' }
      : { status: 'fail', message: 'This request was decided already' },
};
