import { myLoanRequestsQuery } from '@/api/documents/pay';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useAppSelector } from '@/state/hooks';
import { LoanRequestItem } from '../LoanRequestItem';

/** The loans that were granted to the user. */
export function OwnLoans({ status }: { status: number | null }) {
  const user_id = useAppSelector(({ auth }) => auth.userProfile.id);
  const loans = usePagedList(
    myLoanRequestsQuery,
    (answer) => answer.getMyLoans,
    { skipRequests: true, loanInput: { status, user_id } },
    { keeps: true },
  );
  return <PagedList list={loans} renderItem={({ item }) => <LoanRequestItem item={item} isMyLoan />} />;
}
