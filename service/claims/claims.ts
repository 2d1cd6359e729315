import { withoutGaps } from '@/foundation/withoutGaps';
import { type Company, keptBy, type Person } from '../company';
import { refusal } from '../errors';

/** Money that an employee spent for the company and asks back. */
export interface Claim {
  id: string;
  personId: string;
  amount: number;
  reason: string;
  /** When it was spent. */
  day: string;
  fileIds: string[];
  status: 'Pending' | 'Approved' | 'Rejected';
  /** The day on which it is to be paid. */
  payableAt?: string;
  isInPayroll: boolean;
  costCenterId?: string;
  filedAt: string;
}

/** All of a company, newest first. */
export const claimsOf = keptBy((): Claim[] => []);

export function addClaim(
  company: Company,
  details: Pick<Claim, 'personId' | 'amount' | 'day'> & Partial<Claim>,
): Claim {
  const claim: Claim = {
    id: company.nextId(),
    reason: '',
    fileIds: [],
    status: 'Pending',
    isInPayroll: true,
    filedAt: company.now(),
    ...details,
  };
  claimsOf(company).unshift(claim);
  return claim;
}

/** An approved claim is paid with the payroll of its month. */
export const isPaid = ({ paidUntil = '' }: Company, { status, payableAt }: Claim) =>
  status === 'Approved' && payableAt !== undefined && payableAt <= paidUntil;

/** What an employee's payroll of a month ("YYYY-MM") pays back. */
export const claimsIn = (company: Company, person: Person, month: string) =>
  claimsOf(company).filter(
    ({ personId, status, isInPayroll, payableAt }) =>
      personId === person.id && status === 'Approved' && isInPayroll && payableAt?.slice(0, 7) === month,
  );

/** What is approved can be changed until it is paid. */
export const canEdit = (company: Company, claim: Claim) =>
  claim.status === 'Approved' && !isPaid(company, claim);

const statusIds = { Pending: 2, Approved: 1, Rejected: 5 };
const PAID = 3;
const UNPAID = 4;

interface ClaimFilter {
  from?: string | null;
  to?: string | null;
  /** What was decided, and whether it is paid. */
  status?: readonly (number | null | undefined)[] | null;
}

/** Whether a claim belongs into a list. */
export function isListed(company: Company, claim: Claim, { from, to, status }: ClaimFilter) {
  const asked = withoutGaps(status);
  const payments = asked.filter((id) => [PAID, UNPAID].includes(id));
  const decisions = asked.filter((id) => !payments.includes(id));
  const isApproved = claim.status === 'Approved';
  // Whoever asks for the paid ones alone means those that are approved.
  const isMeant = decisions.length > 0 ? decisions.includes(statusIds[claim.status]) : isApproved;
  if (asked.length > 0 && !isMeant) return false;
  // Nobody may overlook what waits, however old it is.
  if (claim.status === 'Pending') return true;

  const payment = isPaid(company, claim) ? PAID : UNPAID;
  if (isApproved && payments.length > 0 && !payments.includes(payment)) return false;
  return (!from || claim.day >= from) && (!to || claim.day <= to);
}

interface Acceptance {
  amount?: number;
  payableAt?: string;
  isInPayroll: boolean;
  costCenterId?: string;
}

/** Approves a claim, or changes what was approved; without an amount it is paid as it was filed. */
export function approve(company: Company, claim: Claim, { amount = claim.amount, ...payment }: Acceptance) {
  if (claim.status !== 'Pending' && !canEdit(company, claim)) throw refusal('This claim is closed');
  const { paidUntil = '' } = company;
  if (payment.payableAt && payment.payableAt <= paidUntil) throw refusal('That month is paid already');
  Object.assign(claim, { ...payment, amount, status: 'Approved' });
}

export function reject(company: Company, claim: Claim) {
  if (claim.status !== 'Pending' && !canEdit(company, claim)) throw refusal('This claim is closed');
  claim.status = 'Rejected';
  claim.payableAt = undefined;
}

/** Takes back what nobody has decided yet. */
export function withdraw(company: Company, person: Person, id: string | null | undefined) {
  const claims = claimsOf(company);
  const place = claims.findIndex((claim) => claim.id === id && claim.personId === person.id);
  const isOpen = claims[place]?.status === 'Pending';
  if (isOpen) claims.splice(place, 1);
  return isOpen;
}
