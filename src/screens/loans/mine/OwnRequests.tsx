import { client } from '@/api/client';
import { cancleLoanRequestMutation, myLoanRequestsQuery } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import { useChange } from '@/components/answers/useChange';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useRestartAfterChange } from '@/components/lists/useRestartAfterChange';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { LoanRequestItem } from '../LoanRequestItem';
import { isPending } from '../loanStatuses';

async function cancelRequest({ id }: { id: string | null }) {
  if (!id) return;
  const { data } = await client.mutate({ mutation: cancleLoanRequestMutation, variables: { id } });
  recordOf(data?.cancel_loan_request);
}

/** What the user has asked for; pending requests can be taken back. */
export function OwnRequests({ status }: { status: number | null }) {
  const requests = usePagedList(
    myLoanRequestsQuery,
    (answer) => answer.myLoanRequests,
    { skipRequests: false, input: { status } },
    { keeps: true },
  );
  useRestartAfterChange(requests);
  const cancelling = useChange(cancelRequest, { after: requests.restart, title: 'warning' });

  return (
    <PagedList
      list={requests}
      renderItem={({ item }) => (
        <LoanRequestItem
          item={item}
          isMyLoan
          actions={
            isPending(item) && (
              <Button
                title="cancel"
                backgroundColor={colors.track}
                loading={cancelling.isRunning(item)}
                onPress={() => void cancelling.run(item)}
              />
            )
          }
        />
      )}
    />
  );
}
