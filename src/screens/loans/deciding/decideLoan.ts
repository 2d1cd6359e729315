import { isAlike } from '@/api/alike';
import { client } from '@/api/client';
import {
  acceptLoanRequestMutation,
  fetchLoanRequestsQuery,
  rejectLoanRequestMutation,
} from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import { lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import type { LoanRequest } from '@/api/records';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { withCents } from '@/foundation/amounts';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { LOAN } from '../loanStatuses';
import { approvalInput, type LoanReviewFormState, loanReviews, reviewOf } from './loanReview';

/** Somebody may have asked for several loans. */
export const aboutLoan = ({ employee, name }: LoanRequest) =>
  [employee?.user?.name, name].filter(Boolean).join('\n');

/** The terms of a loan. Nobody rounds its parts, and new ones are numbered by the service. */
function termsOf(req: LoanRequest, form: LoanReviewFormState) {
  const { installments, amount, ...terms } = approvalInput(req, form);
  return {
    ...terms,
    amount: withCents(amount),
    installments: installments.map((part) => [withCents(part.amount), part.payment_date]),
  };
}

const approvers = ({ layerApproval }: LoanRequest, haveApproved: boolean) =>
  withoutGaps(layerApproval).flatMap(({ isApproved, acceptor }) =>
    isApproved || !haveApproved ? [String(acceptor?.id)] : [],
  );

/** How far a request has come: its terms, and which managers have given their word for them. */
export const standingOf = (req: LoanRequest) => ({
  status: req.status,
  words: approvers(req, true),
  terms: termsOf(req, reviewOf(req)),
});

export type Standing = ReturnType<typeof standingOf>;

/** What is asked for a page of requests of one status. */
export const requestsOf = (status: number, user_id: string | null) => ({
  filters: { status, user_id },
  perPage: 20,
});

/** A request waits among everybody's, and is decided among those of its employee. */
function standingNow(req: LoanRequest) {
  const userId = req.employee?.user?.id ?? null;
  const lists = [
    requestsOf(LOAN.pending, null),
    requestsOf(LOAN.accepted, userId),
    requestsOf(LOAN.rejected, userId),
  ];
  const found = lookInLists(
    lists.map(
      (asked) => async (page: number) =>
        (await askService(fetchLoanRequestsQuery, { ...asked, page })).loanRequests,
    ),
    ({ id }) => id === req.id,
    shownPageOf(req),
  );
  return readFound(found, standingOf);
}

/** Gives the user's word for a loan on these terms. */
export function approveLoan(known: Known<Standing>, req: LoanRequest, form: LoanReviewFormState) {
  const { words } = known.shown;
  const terms = termsOf(req, form);
  const ownId = String(readProfile()?.id);
  // Who isn't asked by name speaks in another's place: any further word may be theirs.
  const hasOwnWord = (present: Standing) =>
    approvers(req, false).includes(ownId)
      ? present.words.includes(ownId)
      : isAlike(present.status, LOAN.accepted) || present.words.length > words.length;
  return sendChange(known, {
    of: ['loan request', req.id],
    lookUp: () => standingNow(req),
    isDone: (present) => isAlike(present.terms, terms) && hasOwnWord(present),
    // What a colleague has approved on the same terms still lacks the user's own word.
    entered: terms,
    async send() {
      const variables = { input: approvalInput(req, form) };
      const { data } = await client.mutate({ mutation: acceptLoanRequestMutation, variables });
      return recordOf(data?.accept_loan_request);
    },
  });
}

export function rejectLoan(req: LoanRequest) {
  loanReviews.forget(req.id);
  return sendChange(
    { shown: standingOf(req) },
    {
      of: ['loan request', req.id],
      lookUp: () => standingNow(req),
      isDone: ({ status }) => isAlike(status, LOAN.rejected),
      async send() {
        const { data } = await client.mutate({
          mutation: rejectLoanRequestMutation,
          variables: { id: req.id ?? '' },
        });
        return recordOf(data?.reject_loan_request);
      },
    },
  );
}
