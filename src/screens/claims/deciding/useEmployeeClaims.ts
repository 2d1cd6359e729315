import { useEffect, useRef, useState } from 'react';
import { CLAIM } from '@/api/wrappers/claims';
import { useInView } from '@/components/hooks/useInView';
import {
  fetchAllEmployeeClaimRequestsAction,
  fetchExtraEmployeeClaimRequestsAction,
  resetPaginationAction,
} from '@/state/actions/claims';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isSameQuestion } from '@/state/user/claims';
import type { ClaimsFilter } from '../claimsFilter';

/** The employees' claims, one status at a time. The store holds them. */
export function useEmployeeClaims({ from, to, paidFilter }: ClaimsFilter) {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<number>(CLAIM.pending);
  const user = useAppSelector((state) => state.user);
  const pagination = user.employeeClaimRequestsPagination;

  const filter = { from, to };
  const question = { filter, status, paidFilter };
  const isAsked = isSameQuestion(user.employeeClaimRequestsAsked, question);

  function loading(): 'first' | 'next' | null {
    if (isAsked && !user.fetchingEmployeeClaimRequestsStatus) return null;
    return user.fetchingExtraEmployeeClaimRequestsStatus ? 'next' : 'first';
  }

  const refresh = () => void dispatch(fetchAllEmployeeClaimRequestsAction(filter, status, paidFilter));

  function leave() {
    dispatch(resetPaginationAction('employeeClaimRequestsPagination'));
    // Whoever comes back begins with what waits for them.
    setStatus(CLAIM.pending);
  }

  const rows = isAsked ? user.employeeClaimRequests : [];
  const hasMore = isAsked && pagination?.hasMorePages === true;

  function loadMore() {
    if (!hasMore || loading()) return;
    const next = (pagination?.currentPage ?? 1) + 1;
    dispatch(fetchExtraEmployeeClaimRequestsAction(filter, status, paidFilter, next));
  }

  // A list that is scrolled to its end as soon as it appears doesn't tell that it was reached. It keeps its first `look`.
  const onLook = useRef((_last: number | null | undefined) => {});
  useEffect(() => {
    onLook.current = (last) => last === rows.length - 1 && !user.employeeClaimRequestsError && loadMore();
  });
  const [look] = useState(
    () =>
      ({ viewableItems }: { viewableItems: readonly { index: number | null }[] }) =>
        onLook.current(viewableItems.at(-1)?.index),
  );

  useInView(refresh, leave, [JSON.stringify(question)]);

  return {
    filter,
    status,
    setStatus,
    list: {
      rows,
      loading: loading(),
      hasMore,
      error: user.employeeClaimRequestsError,
      refresh,
      loadMore,
      look,
    },
  };
}
