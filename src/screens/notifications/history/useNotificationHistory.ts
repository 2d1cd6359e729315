import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useInView } from '@/components/hooks/useInView';
import { readToken } from '@/foundation/session';
import {
  emptyNotificationsHistory,
  fetchNotificationsAttempt,
  updateNotificationsStatusAttempt,
} from '@/state/actions/notifications';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/store';

interface Employee {
  id: string | null;
  name: string | null;
}

const everything = { employee: null as Employee | null, from: '', to: '' };

type Filter = typeof everything;

/** The history of notifications, which the store holds while somebody looks at it. Whoever leaves it has read them all. */
export function useNotificationHistory() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { notificationHistory, watchAndManagedEmployees } = useAppSelector(({ user }) => user);
  const { data, isLoading, paginatorInfo, isKnown } = notificationHistory;
  const [filter, setFilter] = useState(everything);
  /** The page that was asked for last; none before the first one. */
  const [page, setPage] = useState(0);
  const reader = useRef(readToken());

  function ask({ employee, from, to }: Filter, page: number, fetchEmployeesFilterOptions = false) {
    setPage(page);
    const asked = { notify_for_id: employee?.id ?? null, from, to, page, fetchEmployeesFilterOptions };
    dispatch(fetchNotificationsAttempt({ ...asked, resetData: page === 1 }));
  }

  function arrive() {
    reader.current = readToken();
    ask(filter, 1, true);
  }

  function leave() {
    setFilter(everything);
    setPage(0);
    dispatch(emptyNotificationsHistory());
    // Whoever is signed in by now has read nothing.
    if (readToken() === reader.current) dispatch(updateNotificationsStatusAttempt());
  }

  useInView(arrive, leave);

  return {
    filter,
    employees: watchAndManagedEmployees,

    narrow(changes: Partial<Filter>) {
      const next = { ...filter, ...changes };
      if (JSON.stringify(next) === JSON.stringify(filter)) return;
      setFilter(next);
      ask(next, 1);
    },

    list: {
      rows: data,
      loading: isLoading ? (page > 1 ? ('next' as const) : ('first' as const)) : null,
      hasMore: paginatorInfo?.hasMorePages ?? false,
      settled: page > 0,
      error: !isKnown,
      refresh: () => ask(filter, 1, true),
      loadMore() {
        // A list can tell twice that its end is near before the first time is drawn.
        const isAsked = store.getState().user.notificationHistory.isLoading;
        if (!isAsked) ask(filter, (paginatorInfo?.currentPage ?? 1) + 1);
      },
    },
  };
}
