import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { myLoanRequestsQuery, requestLoanMutation } from '@/api/documents/pay';
import { savedOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { LOAN } from '../loanStatuses';
import type { requestInput } from './loanRequest';

/** Asks for a loan, once. */
export const sendLoanRequest = (attempts: Attempts, input: ReturnType<typeof requestInput>) =>
  sendNew(attempts, {
    async send() {
      const { data } = await client.mutate({ mutation: requestLoanMutation, variables: { input } });
      return savedOf(data?.upsert_loan_request);
    },
    async list() {
      const variables = { page: 1, skipRequests: false, input: { status: LOAN.pending } };
      return (await askService(myLoanRequestsQuery, variables)).myLoanRequests;
    },
    isSent: ({ name, amount }) => saysWhatWasSent([name, input.name], [amount, input.amount]),
    entered: input,
  });
