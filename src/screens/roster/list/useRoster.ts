import { useRef, useState, useSyncExternalStore } from 'react';
import { rosterEmployeesQuery } from '@/api/documents/attendance';
import { askService } from '@/components/answers/askService';
import { useInView } from '@/components/hooks/useInView';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { newestRequest, type Request } from '@/components/lists/pager';
import { useNextPages } from '@/components/lists/useNextPages';
import { eachOnce } from '@/foundation/eachOnce';
import { withoutGaps } from '@/foundation/withoutGaps';
import { changeRosterSearch } from '@/state/actions/roster';
import { useAppSelector } from '@/state/hooks';
import { Store } from '@/state/store';
import {
  hold,
  isAnswered,
  PAGE,
  type Part,
  pagesHeld,
  presentQuestion,
  readHeld,
  soughtName,
  watchHeld,
  whenTold,
} from './heldRoster';

/** Somebody who has moved onto a later page meanwhile stands there too. */
const rowsOf = (list: ReturnType<typeof readHeld>) =>
  eachOnce(withoutGaps(list?.data).map((row) => ({ ...row, id: row.employee_id })));

/** The employees of the shared device's office, page by page. */
export function useRoster() {
  const list = useSyncExternalStore(watchHeld, readHeld);
  const toldAt = useSyncExternalStore(watchHeld, whenTold);
  const [request, setRequest] = useState<Request>({ loading: null });
  const [requests] = useState(() => newestRequest(setRequest));
  const asked = useRef('');

  function ask(part: Part) {
    const question = presentQuestion();
    asked.current = question;
    const name = soughtName();
    return requests.send(
      part.page > 1 ? 'next' : 'first',
      () => askService(rosterEmployeesQuery, { ...part, name }),
      (answer) => hold(question, answer, part),
    );
  }

  const refresh = () => ask({ page: 1, first: PAGE });

  /** The list is there already for who only looked elsewhere. */
  function askAnew() {
    const isOnItsWay = requests.current().loading && asked.current === presentQuestion();
    if (!isAnswered() && !isOnItsWay) void refresh();
  }

  useOnReturn(askAnew, () => Store.dispatch(changeRosterSearch('')));
  useInView(askAnew, undefined, [useAppSelector(({ user }) => user.rosterSearch)]);

  /** Fetches all rows that are shown in one piece, so that nobody loses their place. */
  const reload = () => ask({ page: 1, first: rowsOf(readHeld()).length || PAGE });

  const hasMore = list?.paginatorInfo?.hasMorePages ?? false;
  const nextPages = useNextPages(
    () => ({
      ...requests.current(),
      rows: rowsOf(readHeld()),
      page: pagesHeld(),
      hasMore,
      total: readHeld()?.paginatorInfo?.total,
    }),
    (page, from) => ask(from < page ? { page: 1, first: page * PAGE } : { page, first: PAGE }),
  );

  return {
    ...request,
    rows: rowsOf(list),
    hasMore,
    settled: list !== undefined || request.error !== undefined,
    /** When the service told how an employee's day stands. */
    toldAt,
    refresh,
    ...nextPages,
    reload,
    /** The same, unless something is on its way already. */
    renew: () => requests.current().loading ?? reload(),
  };
}
