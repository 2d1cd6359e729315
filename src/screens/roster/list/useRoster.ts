import { useRef, useState, useSyncExternalStore } from 'react';
import { rosterEmployeesQuery } from '@/api/documents/attendance';
import { askService } from '@/components/answers/askService';
import { useOnFocus } from '@/components/hooks/useOnFocus';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { withoutGaps } from '@/foundation/withoutGaps';
import { changeRosterSearch } from '@/state/actions/roster';
import { useAppSelector } from '@/state/hooks';
import { Store } from '@/state/store';
import { heldSince, hold, isAnswered, PAGE, presentQuestion, readHeld, watchHeld } from './heldRoster';

interface Request {
  loading: 'first' | 'next' | null;
  error?: unknown;
}

/** The employees of the shared device's office, page by page. */
export function useRoster() {
  const list = useSyncExternalStore(watchHeld, readHeld);
  const since = useSyncExternalStore(watchHeld, heldSince);
  const [request, setRequest] = useState<Request>({ loading: null });
  const asked = useRef<{ question: string }>(null);
  const rows = withoutGaps(list?.data).map((row) => ({ ...row, id: row.employee_id }));

  /** Only the newest answer counts. */
  async function ask(page: number, first: number) {
    const own = { question: presentQuestion() };
    const end = (error?: unknown) => {
      if (asked.current !== own) return;
      asked.current = null;
      setRequest({ loading: null, error });
    };

    asked.current = own;
    setRequest({ loading: page > 1 ? 'next' : 'first' });
    try {
      const name = Store.getState().user.rosterSearch;
      const answer = await askService(rosterEmployeesQuery, { first, page, name });
      if (asked.current === own) hold(own.question, answer, page);
      end();
    } catch (error) {
      end(error);
    }
  }

  /** The list is there already for who only looked elsewhere. */
  function askAnew() {
    if (!isAnswered() && asked.current?.question !== presentQuestion()) ask(1, PAGE);
  }

  useOnReturn(askAnew, () => Store.dispatch(changeRosterSearch('')));
  useOnFocus(askAnew, [useAppSelector(({ user }) => user.rosterSearch)]);

  return {
    ...request,
    rows,
    hasMore: list?.paginatorInfo?.hasMorePages ?? false,
    settled: list !== undefined || request.error !== undefined,
    /** When the service said so. */
    since,
    refresh: () => ask(1, PAGE),
    // A list that is still to be answered has no next page.
    loadMore: () => ask(isAnswered() ? Math.floor(rows.length / PAGE) + 1 : 1, PAGE),
    /** Fetches all rows that are shown in one piece, so that nobody loses their place. */
    reload: () => ask(1, withoutGaps(readHeld()?.data).length || PAGE),
  };
}
