import { useRef, useState, useSyncExternalStore } from 'react';
import { client } from '../../../api/client';
import { rosterEmployeesQuery } from '../../../api/documents/attendance';
import type { ResultOf } from '../../../api/graphql';
import { askService } from '../../../components/answers/askService';
import { useOnFocus } from '../../../components/useOnFocus';
import { useOnReturn } from '../../../components/useOnReturn';
import { today } from '../../../foundation/time';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { changeRosterSearch } from '../../../state/actions';
import { useAppSelector } from '../../../state/hooks';
import { Store } from '../../../state/store';

const PAGE = 15;
const query = rosterEmployeesQuery;
const anyPage = { query, variables: { first: PAGE } };

// The list is held once for all screens that show it, as long as the account is in use.
const readHeld = () => client.readQuery(anyPage)?.roasterEmployees;
const watchHeld = (callback: () => void) => client.cache.watch({ ...anyPage, optimistic: false, callback });

/** What the held list answers, and since when it is held. */
let held = { question: '', since: 0 };

/** A search, on a day, after all that was recorded until then. */
function presentQuestion() {
  const { rosterSearch, attendanceChanges } = Store.getState().user;
  return [today(), attendanceChanges, rosterSearch].join(' ');
}

function hold(answer: ResultOf<typeof query>, page: number) {
  const known = new Set(page > 1 ? withoutGaps(readHeld()?.data).map((row) => row.employee_id) : []);
  const { roasterEmployees } = answer;
  // Somebody may have moved onto this page meanwhile.
  const data = withoutGaps(roasterEmployees?.data).filter((row) => !known.has(row.employee_id));
  client.writeQuery({
    query,
    variables: { first: PAGE, page },
    data: { roasterEmployees: roasterEmployees && { ...roasterEmployees, data } },
  });
}

interface Request {
  loading: 'first' | 'next' | null;
  error?: unknown;
}

/** The employees of the shared device's office, page by page. */
export function useRoster() {
  const list = useSyncExternalStore(watchHeld, readHeld);
  const since = useSyncExternalStore(watchHeld, () => held.since);
  const [{ loading, error }, setRequest] = useState<Request>({ loading: null });
  const asked = useRef<{ question: string }>(null);
  const rows = withoutGaps(list?.data).map((row) => ({ ...row, id: row.employee_id }));

  /** Only the newest answer counts. */
  async function ask(page: number, first: number) {
    const own = { question: presentQuestion() };
    asked.current = own;
    setRequest({ loading: page > 1 ? 'next' : 'first' });
    let error: unknown;
    try {
      const answer = await askService(query, { first, page, name: Store.getState().user.rosterSearch });
      if (asked.current !== own) return;
      held = { ...own, since: Date.now() };
      hold(answer, page);
    } catch (reason) {
      error = reason;
    }
    if (asked.current !== own) return;
    asked.current = null;
    setRequest({ loading: null, error });
  }

  /** The list is there already for who only looked elsewhere. */
  function askAnew() {
    const question = presentQuestion();
    const isAnswered = list !== undefined && held.question === question;
    if (!isAnswered && asked.current?.question !== question) ask(1, PAGE);
  }

  useOnReturn(askAnew, () => Store.dispatch(changeRosterSearch('')));
  useOnFocus(askAnew, [useAppSelector(({ user }) => user.rosterSearch)]);

  return {
    rows,
    loading,
    error,
    hasMore: list?.paginatorInfo?.hasMorePages ?? false,
    settled: list !== undefined || error !== undefined,
    /** When the service said so. */
    since,
    refresh: () => ask(1, PAGE),
    loadMore: () => ask(Math.floor(rows.length / PAGE) + 1, PAGE),
    /** Fetches all rows that are shown in one piece, so that nobody loses their place. */
    reload: () => ask(1, withoutGaps(readHeld()?.data).length || PAGE),
  };
}
