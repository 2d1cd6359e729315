/*
 * Answers the claim queries and mutations of the API on top of the functions in claims.ts, which
 * hold the list and its state. A query first settles whose claims may be seen, then filters, pages
 * and converts them; a mutation checks the caller and the input before it changes a claim. Every
 * claim that goes out passes through claimAnswer, which works out what depends on the company's
 * paid months and on who is asking.
 */
import type { Company } from '../company';
import { type Context, caller } from '../context';
import { currency } from '../currency';
import { exception, invalid, missingRight, refusal } from '../errors';
import { pageOf } from '../lists';
import { fileAnswer, userAnswer } from '../people/people';
import { callerWith, has, peopleUnder } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import {
  addClaim,
  approve,
  type Claim,
  canEdit,
  claimsOf,
  isListed,
  isPaid,
  reject,
  withdraw,
} from './claims';

interface ClaimsAsked {
  first?: number | null;
  page?: number | null;
  input?: Input<'ClaimsFilterInput'>;
}

/**
 * "Paid" is never stored: an approved claim payable on 2024-03-25 reads as paid once paidUntil
 * reaches that day, and canEdit turns false with it. People can't edit their own claims here,
 * whatever the status.
 */
function claimAnswer(
  company: Company,
  claim: Claim,
  isOwn: boolean,
): Answer<'Claim'> & { __typename: 'Claim' } {
  const person = company.person(claim.personId);
  return {
    __typename: 'Claim',
    id: claim.id,
    user: () => person && userAnswer(company, person),
    amount: claim.amount,
    currency,
    reason: claim.reason,
    incurred_at: claim.day,
    files: claim.fileIds.map((id) => fileAnswer(company, id)),
    status: isPaid(company, claim) ? 'Paid' : claim.status,
    canEdit: !isOwn && canEdit(company, claim),
    payroll_at: claim.payableAt,
    include_in_payroll: claim.isInPayroll,
    created_at: claim.filedAt,
  };
}

function listed(company: Company, ids: Set<string>, { first, page, input }: ClaimsAsked, isOwn = false) {
  // Filtering comes before paging, so that pages are cut from the claims this caller may see; the
  // newest stay first.
  const claims = claimsOf(company).filter(
    (claim) => ids.has(claim.personId) && isListed(company, claim, input ?? {}),
  );
  const { data, paginatorInfo } = pageOf(claims, first, page);
  return { data: data.map((claim) => claimAnswer(company, claim, isOwn)), paginatorInfo };
}

export const claimQueries: Queries = {
  my_claims: (asked: ClaimsAsked, context) =>
    listed(context.company, new Set([caller(context).id]), asked, true),

  claims(asked: ClaimsAsked, context) {
    const person = callerWith(context, 'VIEW_EMPLOYEE_CLAIMS', 'BUSINESS_PARTNER_PRIVILEGES');
    const people = peopleUnder(context.company, person, 'VIEW_EMPLOYEE_CLAIMS');
    return listed(context.company, new Set(people.map(({ id }) => id)), asked);
  },
};

/** The amount of a claim, which is more than nothing. */
function amountIn(amount: string | number | null | undefined) {
  // Empty, null and 0 become NaN, as does text that is no number. The negated comparison refuses
  // NaN too, which `read <= 0` would let through.
  const read = Number(amount || Number.NaN);
  if (!(read > 0)) throw invalid({ 'input.amount': ['Enter an amount above 0'] });
  return read;
}

/** A claim on which the caller may decide. */
function decidable(context: Context, id: string | null | undefined) {
  const { company } = context;
  const person = callerWith(context, 'MANAGE_CLAIM_REQUESTS', 'BUSINESS_PARTNER_PRIVILEGES');
  const claim = claimsOf(company).find((known) => known.id === id);
  if (!claim) throw refusal('This claim no longer exists');
  // Holding the right isn't enough: the claim's person must also be among those the caller has it
  // for. Whether the claim is still open is left to approve and reject.
  const isUnder = peopleUnder(company, person, 'MANAGE_CLAIM_REQUESTS').some(
    ({ id }) => id === claim.personId,
  );
  if (!isUnder) throw missingRight();
  return claim;
}

export const claimMutations: Mutations = {
  upsert_claim({ input }: { input: Input<'ClaimInput'> }, context) {
    const { company } = context;
    const person = caller(context);
    if (!has(person, 'APPLY_FOR_CLAIM_REQUESTS')) throw missingRight();
    const { reason, incurred_at: day } = input;
    if (!reason?.trim()) throw invalid({ 'input.reason': ['The reason is required'] });
    if (!day || day > company.today()) throw exception('Money is asked back after it was spent');
    // The amount is read before the attachments are kept, so a refused amount leaves no files
    // behind. Status and payroll flag come from the defaults of addClaim: pending and included.
    const claim = addClaim(company, {
      personId: person.id,
      amount: amountIn(input.amount),
      reason,
      day,
      fileIds: company.keepAttachments(input.attachments),
    });
    return claimAnswer(company, claim, true);
  },

  claim_actions({ input }: { input: Input<'ClaimActionsInput'> }, context) {
    const { company } = context;
    const claim = decidable(context, input.id);
    if (input.action_type === 'accept') {
      // A missing amount must arrive as undefined, since null wouldn't trigger the default in
      // approve that keeps the filed amount. The payment details are replaced as a whole: leaving
      // out payroll_at clears an earlier day.
      approve(company, claim, {
        amount: input.amount === undefined || input.amount === null ? undefined : amountIn(input.amount),
        payableAt: input.payroll_at ?? undefined,
        isInPayroll: input.include_in_payroll ?? true,
        costCenterId: input.cost_center_id ?? undefined,
      });
    } else {
      reject(company, claim);
    }
    return claimAnswer(company, claim, false);
  },

  // An id that is unknown, belongs to somebody else or is already decided gives the "fail" answer
  // instead of an error.
  cancel_claim: ({ id }: { id?: string | null }, context) =>
    withdraw(context.company, caller(context), id)
      ? { status: 'success', message: 'The claim was cancelled' }
      : { status: 'fail', message: 'This claim was decided already' },
};
