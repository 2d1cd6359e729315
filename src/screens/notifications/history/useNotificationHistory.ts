import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useRenewalOfHeld } from '@/components/answers/useRenewal';
import { useInView } from '@/components/hooks/useInView';
import type { Standing } from '@/components/lists/pager';
import { useNextPages } from '@/components/lists/useNextPages';
import { presentSession } from '@/foundation/session';
import {
  emptyNotificationsHistory,
  fetchNotificationsAttempt,
  renewNotificationsAttempt,
  updateNotificationsStatusAttempt,
} from '@/state/actions/notifications';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/store';
import type { NotificationFields, NotificationMessage } from '@/state/user/notifications';

interface Employee {
  id: string | null;
  name: string | null;
}

const everything = { employee: null as Employee | null, from: '', to: '' };

type Filter = typeof everything;

const questionOf = ({ employee, from, to }: Filter) => ({ notify_for_id: employee?.id ?? null, from, to });

/** `asked` is the page that was asked for last; none before the first one. */
function standingOf(
  { data, isLoading, paginatorInfo, isKnown }: NotificationFields['notificationHistory'],
  asked: number,
): Standing & { rows: NotificationMessage[] } {
  const page = paginatorInfo?.currentPage ?? 1;
  return {
    rows: data,
    page,
    hasMore: paginatorInfo?.hasMorePages ?? false,
    loading: isLoading ? (asked > 1 ? 'next' : 'first') : null,
    // The newest request has failed, unless it is still on its way.
    error: !isKnown || asked > page,
  };
}

/** The history of notifications, which the store holds while somebody looks at it. Whoever leaves it has read them all. */
export function useNotificationHistory() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { notificationHistory, watchAndManagedEmployees } = useAppSelector(({ user }) => user);
  const [filter, setFilter] = useState(everything);
  /** The page that was asked for last; none before the first one. */
  const [askedPage, setAskedPage] = useState(0);
  const reader = useRef(presentSession());

  function ask(filter: Filter, page: number, fetchEmployeesFilterOptions = false) {
    setAskedPage(page);
    const asked = { ...questionOf(filter), page, fetchEmployeesFilterOptions };
    dispatch(fetchNotificationsAttempt({ ...asked, resetData: page === 1 }));
  }

  function arrive() {
    reader.current = presentSession();
    ask(filter, 1, true);
  }

  function leave() {
    setFilter(everything);
    setAskedPage(0);
    dispatch(emptyNotificationsHistory());
    // Whoever is signed in by now has read nothing.
    if (presentSession() === reader.current) dispatch(updateNotificationsStatusAttempt());
  }

  useInView(arrive, leave);
  const { askedAt } = useRenewalOfHeld(notificationHistory.data, () =>
    dispatch(renewNotificationsAttempt(questionOf(filter))),
  );

  const nextPages = useNextPages(
    () => standingOf(store.getState().user.notificationHistory, askedPage),
    (page) => ask(filter, page),
  );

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
      ...standingOf(notificationHistory, askedPage),
      settled: askedPage > 0,
      askedAt,
      refresh: () => ask(filter, 1, true),
      ...nextPages,
    },
  };
}
