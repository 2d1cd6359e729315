import { useState } from 'react';
import { useStore } from 'react-redux';
import { CLAIM, type ClaimsQuestion } from '@/api/wrappers/claims';
import { useRenewalOfHeld } from '@/components/answers/useRenewal';
import { useInView } from '@/components/hooks/useInView';
import type { Standing } from '@/components/lists/pager';
import { useNextPages } from '@/components/lists/useNextPages';
import {
  fetchAllEmployeeClaimRequestsAction,
  fetchExtraEmployeeClaimRequestsAction,
  renewEmployeeClaimRequestsAction,
  resetPaginationAction,
} from '@/state/actions/claims';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/store';
import { type Claim, type ClaimFields, isSameQuestion } from '@/state/user/claims';
import type { ClaimsFilter } from '../claimsFilter';

/** A list that others were asked for last has no claims of these. */
function standingOf(user: ClaimFields, question: ClaimsQuestion): Standing & { rows: Claim[] } {
  const { employeeClaimRequestsPagination: pagination, fetchingEmployeeClaimRequestsStatus: isBusy } = user;
  if (!isSameQuestion(user.employeeClaimRequestsAsked, question))
    return { rows: [], page: 0, hasMore: false, loading: 'first' };
  return {
    rows: user.employeeClaimRequests,
    page: pagination?.currentPage ?? 0,
    hasMore: pagination?.hasMorePages ?? false,
    total: pagination?.total,
    loading: isBusy ? (user.fetchingExtraEmployeeClaimRequestsStatus ? 'next' : 'first') : null,
    error: user.employeeClaimRequestsError,
  };
}

/** The employees' claims, one status at a time. The store holds them. */
export function useEmployeeClaims({ from, to, paidFilter }: ClaimsFilter) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [status, setStatus] = useState<number>(CLAIM.pending);
  const user = useAppSelector((state) => state.user);

  const filter = { from, to };
  const question = { filter, status, paidFilter };

  const refresh = () => void dispatch(fetchAllEmployeeClaimRequestsAction(filter, status, paidFilter));

  function leave() {
    dispatch(resetPaginationAction('employeeClaimRequestsPagination'));
    // Whoever comes back begins with what waits for them.
    setStatus(CLAIM.pending);
  }

  useInView(refresh, leave, [JSON.stringify(question)]);
  const { askedAt } = useRenewalOfHeld(user.employeeClaimRequests, () =>
    dispatch(renewEmployeeClaimRequestsAction()),
  );

  const nextPages = useNextPages(
    () => standingOf(store.getState().user, question),
    (last, from) => {
      for (let page = from; page <= last; page += 1)
        dispatch(fetchExtraEmployeeClaimRequestsAction(filter, status, paidFilter, page));
    },
  );

  return {
    filter,
    status,
    setStatus,
    list: { ...standingOf(user, question), askedAt, refresh, ...nextPages },
  };
}
