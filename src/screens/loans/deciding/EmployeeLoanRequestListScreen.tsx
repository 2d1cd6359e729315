import { useState } from 'react';
import { fetchLoanRequestsQuery } from '@/api/documents/pay';
import type { LoanRequest } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { useQuestion } from '@/components/float/useQuestion';
import { useIsSaving } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useRestartAfterChange } from '@/components/lists/useRestartAfterChange';
import { openAbove } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { DecisionButtons, OthersDecide } from '@/components/press/DecisionButtons';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { useAppSelector } from '@/state/hooks';
import { LoanRequestItem } from '../LoanRequestItem';
import { employeesTabs, LOAN } from '../loanStatuses';
import { loanSubject } from '../loanSubject';
import { aboutLoan, rejectLoan, requestsOf } from './decideLoan';
import { canDecide, isWaiting, mayEdit } from './decisions';
import { LoansFilter, type LoansFilterValues } from './LoansFilter';
import { loanReviews } from './loanReview';

/** The loans that employees ask for, one status at a time; from here they are refused, or reviewed and granted. */
export function EmployeeLoanRequestListScreen() {
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const [filters, setFilters] = useState<LoansFilterValues>({ status: LOAN.pending, user_id: null });
  const requests = usePagedList(
    fetchLoanRequestsQuery,
    (answer) => answer.loanRequests,
    { ...requestsOf(filters.status, filters.user_id), page: 1 },
    { keeps: true },
  );
  useRestartAfterChange(requests);
  const { ask, dialog } = useQuestion();
  const rejecting = useChange(rejectLoan, {
    after: requests.restart,
    afterRefusal: true,
    title: 'warning',
    about: aboutLoan,
  });

  async function reject(req: LoanRequest) {
    const subject = loanSubject(req.employee?.user?.name, req);
    if (await ask(textKey("you won't be able to revert this action"), subject)) await rejecting.run(req);
  }

  const isApproving = useIsSaving(loanReviews);

  return (
    <Screen
      header={
        <MainHeader
          title="loan requests"
          leftButton={<BackButton />}
          rightButton={<LoansFilter filter={filters} setFilter={setFilters} />}
        />
      }
    >
      <Tabs
        options={employeesTabs}
        value={filters.status}
        onChange={(status) => setFilters({ status, user_id: null })}
      />
      <PagedList
        list={requests}
        renderItem={({ item }) => (
          <LoanRequestItem
            item={item}
            actions={
              (isWaiting(user, item) && <OthersDecide />) ||
              (canDecide(user, item) && (
                <DecisionButtons
                  accept={textKey('review')}
                  isAccepting={isApproving(item.id)}
                  isRejecting={rejecting.isRunning(item)}
                  onReject={() => void reject(item)}
                  onAccept={() =>
                    openAbove('EmployeeLoanRequestForm', { allowEdit: mayEdit(user, item), req: item })
                  }
                />
              ))
            }
          />
        )}
      />
      {dialog}
    </Screen>
  );
}
