import { client } from '@/api/client';
import {
  acceptLoanRequestMutation,
  fetchLoanRequestsQuery,
  rejectLoanRequestMutation,
} from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { LoanRequest } from '@/api/records';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { withCents } from '@/foundation/amounts';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { LOAN } from '../loanStatuses';
import { approvalInput, type LoanReviewFormState, reviewOf } from './loanReview';

const EVERYTHING = 9999;

/** What the approvals that are on their way are known by. */
export const LOAN_REQUEST = 'loan request';

/** Somebody may have asked for several loans. */
export const aboutLoan = ({ employee, name }: LoanRequest) =>
  [employee?.user?.name, name].filter(Boolean).join('\n');

/** How far a request has come: its terms, and which managers have given their word for them. */
export interface Standing {
  status: string | null;
  words: (string | null | undefined)[];
  terms: string;
}

/** Nobody rounds the parts of a loan, and new ones are numbered by the service. */
function termsOf(req: LoanRequest, form: LoanReviewFormState) {
  const { installments, amount, notes, ...terms } = approvalInput(req, form);
  return JSON.stringify({
    ...terms,
    notes: notes || null,
    amount: withCents(amount),
    installments: installments.map((part) => [withCents(part.amount), part.payment_date]),
  });
}

const approvers = ({ layerApproval }: LoanRequest, haveApproved: boolean) =>
  withoutGaps(layerApproval).flatMap(({ isApproved, acceptor }) =>
    isApproved || !haveApproved ? [acceptor?.id] : [],
  );

export const standingOf = (req: LoanRequest): Standing => ({
  status: req.status,
  words: approvers(req, true),
  terms: termsOf(req, reviewOf(req)),
});

async function standingNow({ id, employee }: LoanRequest) {
  const lists = await Promise.all(
    [LOAN.pending, LOAN.accepted, LOAN.rejected].map(async (status) => {
      const variables = { filters: { status, user_id: employee?.user?.id }, perPage: EVERYTHING, page: 1 };
      return withoutGaps((await askService(fetchLoanRequestsQuery, variables)).loanRequests?.data);
    }),
  );
  const present = lists.flat().find((one) => one.id === id);
  return present && standingOf(present);
}

/** Gives the user's word for a loan on these terms. */
export function approveLoan(known: Known<Standing | null>, req: LoanRequest, form: LoanReviewFormState) {
  const words = known.shown?.words ?? [];
  const terms = termsOf(req, form);
  const ownId = readProfile()?.id;
  // Who isn't asked by name speaks in another's place: any further word may be theirs.
  const hasOwnWord = (present: Standing) =>
    approvers(req, false).includes(ownId)
      ? present.words.includes(ownId)
      : present.status === String(LOAN.accepted) || present.words.length > words.length;
  return sendChange(known, {
    // One that was taken back is no longer as it was shown.
    lookUp: async () => (await standingNow(req)) ?? null,
    isDone: (present) => present?.terms === terms && hasOwnWord(present),
    // What a colleague has approved on the same terms still lacks the user's own word.
    entered: terms,
    async send() {
      const variables = { input: approvalInput(req, form) };
      const { data } = await client.mutate({ mutation: acceptLoanRequestMutation, variables });
      return recordOf(data?.accept_loan_request, 'LoanRequest');
    },
  });
}

export const rejectLoan = (req: LoanRequest) =>
  sendChange(
    { shown: standingOf(req) },
    {
      lookUp: () => standingNow(req),
      isDone: (present) => present?.status === String(LOAN.rejected),
      async send() {
        const { data } = await client.mutate({
          mutation: rejectLoanRequestMutation,
          variables: { id: req.id ?? '' },
        });
        return recordOf(data?.reject_loan_request, 'LoanRequest');
      },
    },
  );
