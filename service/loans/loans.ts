import { approvalsOf, approve, checkTurn, type DecidedInTurn } from '../approvals';
import { type Company, keptBy, type Person } from '../company';
import { currency } from '../currency';
import { exception } from '../errors';
import { has } from '../rights';

/** So many managers decide on a loan, one after the other. */
const LEVELS = 2;

interface Installment {
  id: string;
  amount: number;
  /** "YYYY-MM-DD" */
  day: string;
}

/** Money that an employee asks the company for; once it is approved, it is a loan. */
export interface Loan extends DecidedInTurn {
  id: string;
  personId: string;
  name: string;
  amount: number;
  notes?: string;
  /** "YYYY-MM-DD" */
  startsOn?: string;
  installments: Installment[];
  currencyId?: string;
  grantedOn?: string;
  isInPayroll?: boolean;
  status: 'pending' | 'accepted' | 'rejected';
  filedAt: string;
  /** Who gave the last word, and when. */
  granted?: { personId: string; at: string };
}

/** What a manager settles when they approve. */
export type LoanTerms = Pick<
  Loan,
  'name' | 'amount' | 'notes' | 'startsOn' | 'installments' | 'currencyId' | 'grantedOn' | 'isInPayroll'
>;

/** All of a company, newest first. */
export const loansOf = keptBy((): Loan[] => []);

export function addLoan(
  company: Company,
  details: Pick<Loan, 'personId' | 'name' | 'amount'> & Partial<Loan>,
): Loan {
  const person = company.person(details.personId);
  const loan: Loan = {
    id: company.nextId(),
    status: 'pending',
    installments: [],
    filedAt: company.now(),
    approvals: person && approvalsOf(company, person, LEVELS, 'ACCEPT_REJECT_LOAN_REQUEST'),
    ...details,
  };
  loansOf(company).unshift(loan);
  return loan;
}

/** A loan is settled with its last installment. */
export function isSettled(company: Company, { installments }: Loan) {
  const last = installments
    .map(({ day }) => day)
    .sort()
    .at(-1);
  return last !== undefined && last < company.today();
}

/** What an employee's payroll of a month ("YYYY-MM") takes back of their loans; those in other currencies are paid back elsewhere. */
export const installmentsDue = (company: Company, person: Person, month: string) =>
  loansOf(company)
    .filter(({ personId, status }) => personId === person.id && status === 'accepted')
    .filter(({ isInPayroll, currencyId }) => isInPayroll && currencyId === currency.id)
    .flatMap(({ name: loanName, installments }) =>
      installments
        .filter(({ day }) => day.startsWith(month))
        .map(({ id, amount }) => ({ id, loanName, amount, currencySymbol: currency.symbol })),
    );

const isUnderway = ({ approvals = [] }: Loan) => approvals.some(({ isGiven }) => isGiven);

function checkPending({ status }: Loan) {
  if (status !== 'pending') throw exception('This request was decided already');
}

/** Gives a manager's word. The first one settles the terms, the next one confirms them; business partners may change them. */
export function accept(company: Company, loan: Loan, person: Person, terms: LoanTerms) {
  checkPending(loan);
  checkTurn(loan, person);
  if (!isUnderway(loan) || has(person, 'BUSINESS_PARTNER_PRIVILEGES')) Object.assign(loan, terms);
  if (!approve(loan, person)) return;
  loan.status = 'accepted';
  loan.granted = { personId: person.id, at: company.now() };
}

export function reject(loan: Loan, person: Person) {
  checkPending(loan);
  checkTurn(loan, person);
  loan.status = 'rejected';
}

/** Takes back what nobody has decided yet. */
export function withdraw(company: Company, person: Person, id: string) {
  const loans = loansOf(company);
  const place = loans.findIndex((loan) => loan.id === id && loan.personId === person.id);
  const isOpen = loans[place]?.status === 'pending';
  if (isOpen) loans.splice(place, 1);
  return isOpen;
}
