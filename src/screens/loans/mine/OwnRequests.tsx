import { client } from '@/api/client';
import { cancleLoanRequestMutation, myLoanRequestsQuery } from '@/api/documents/pay';
import { successOf } from '@/api/errors';
import { useChange } from '@/components/answers/useChange';
import { useQuestion } from '@/components/float/useQuestion';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useRestartAfterChange } from '@/components/lists/useRestartAfterChange';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { useAppSelector } from '@/state/hooks';
import { LoanRequestItem } from '../LoanRequestItem';
import { isPending } from '../loanStatuses';
import { loanSubject } from '../loanSubject';

interface OwnRequest {
  id: string | null;
  name: string | null;
  amount: number | null;
}

async function cancelRequest({ id }: OwnRequest) {
  if (!id) return;
  const { data } = await client.mutate({ mutation: cancleLoanRequestMutation, variables: { id } });
  successOf(data?.cancel_loan_request);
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
  const ownName = useAppSelector(({ auth }) => auth.userProfile.name);
  const { ask, dialog } = useQuestion();
  const cancelling = useChange(cancelRequest, { after: requests.restart, title: 'warning' });

  async function cancel(request: OwnRequest) {
    const subject = loanSubject(ownName, request);
    if (await ask(textKey("you won't be able to revert this action"), subject)) await cancelling.run(request);
  }

  return (
    <>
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
                  onPress={() => void cancel(item)}
                />
              )
            }
          />
        )}
      />
      {dialog}
    </>
  );
}
