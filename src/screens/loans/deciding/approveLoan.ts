import { client } from '@/api/client';
import { acceptLoanRequestMutation, fetchLoanRequestsQuery } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { LoanRequest } from '@/api/records';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { LOAN } from '../loanStatuses';
import { approvalInput, type LoanReviewFormState } from './loanReview';

const wordsGiven = ({ layerApproval }: LoanRequest) =>
  withoutGaps(layerApproval).filter(({ isApproved }) => isApproved).length;

/** Whether a request has been approved since it was opened, once more or for good. */
async function isApprovedSince(req: LoanRequest) {
  const user_id = req.employee?.user?.id;
  const [waiting, accepted] = await Promise.all(
    [LOAN.pending, LOAN.accepted].map(async (status) => {
      const variables = { filters: { status, user_id }, perPage: 20, page: 1 };
      const { loanRequests } = await askService(fetchLoanRequestsQuery, variables);
      return withoutGaps(loanRequests?.data).find(({ id }) => id === req.id);
    }),
  );
  return Boolean(accepted || (waiting && wordsGiven(waiting) > wordsGiven(req)));
}

/** Gives the user's word for a loan on these terms. */
export const approveLoan = (last: LastAttempt, req: LoanRequest, form: LoanReviewFormState) =>
  sendOnce(last, {
    async send() {
      const variables = { input: approvalInput(req, form) };
      const { data } = await client.mutate({ mutation: acceptLoanRequestMutation, variables });
      return recordOf(data?.accept_loan_request, 'LoanRequest');
    },
    isDone: () => isApprovedSince(req),
  });
