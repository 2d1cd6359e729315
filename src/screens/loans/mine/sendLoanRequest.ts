import { client } from '@/api/client';
import { myLoanRequestsQuery, requestLoanMutation } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { LOAN } from '../loanStatuses';
import type { requestInput } from './loanRequest';

export const sendLoanRequest = (attempts: Attempts, input: ReturnType<typeof requestInput>) =>
  sendNew(attempts, {
    async send() {
      const { data } = await client.mutate({ mutation: requestLoanMutation, variables: { input } });
      return recordOf(data?.upsert_loan_request, 'LoanRequest');
    },
    async list() {
      const variables = { page: 1, skipRequests: false, input: { status: LOAN.pending } };
      const { myLoanRequests } = await askService(myLoanRequestsQuery, variables);
      return withoutGaps(myLoanRequests?.data);
    },
    isSent: ({ name, amount }) => name === input.name && amount === input.amount,
    entered: input,
  });
