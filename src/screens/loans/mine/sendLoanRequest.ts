import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { myLoanRequestsQuery, requestLoanMutation } from '@/api/documents/pay';
import { savedOf } from '@/api/errors';
import { withMoved } from '@/api/lookInLists';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { LOAN } from '../loanStatuses';
import type { requestInput } from './loanRequest';

const decided = [LOAN.accepted, LOAN.rejected];

/** Asks for a loan, once. Answers under which of `LOAN` the request is listed. */
export async function sendLoanRequest(attempts: Attempts, input: ReturnType<typeof requestInput>) {
  const request = await sendNew(attempts, {
    async send() {
      const { data } = await client.mutate({ mutation: requestLoanMutation, variables: { input } });
      return savedOf(data?.upsert_loan_request);
    },
    async list() {
      // Managers may have decided on it by the time that somebody looks for it.
      const asked = [LOAN.pending, ...decided].map((status) =>
        askService(myLoanRequestsQuery, { page: 1, skipRequests: false, input: { status } }),
      );
      return withMoved((await Promise.all(asked)).map((answer) => answer.myLoanRequests));
    },
    isSent: ({ name, amount }) => saysWhatWasSent([name, input.name], [amount, input.amount]),
    entered: input,
  });
  return decided.find((status) => 'status' in request && isAlike(request.status, status)) ?? LOAN.pending;
}
