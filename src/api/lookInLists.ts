import { withoutGaps } from '@/foundation/withoutGaps';

export class Gone {
  // No record passes for it.
  protected readonly isGone = true;
}

/** What a look-up answers where the record is missing from its own lists, read to the end. */
export const GONE = new Gone();

interface PageInfo {
  hasMorePages: boolean | null;
}

/** A page of a list as the service answers it; documents ask for the record of its place under one of two names. */
export interface ListPage<Row> {
  data?: readonly (Row | null)[] | null;
  pagination?: PageInfo | null;
  paginatorInfo?: PageInfo | null;
}

/** Whether further pages follow; nothing where the answer doesn't tell. A list without pages is whole. */
export function hasMorePages({ pagination, paginatorInfo }: ListPage<unknown>) {
  const info = pagination === undefined ? paginatorInfo : pagination;
  return info === undefined ? false : (info?.hasMorePages ?? undefined);
}

/** Several lists as one, for a record that may stand in any of them. */
export function joined<Row>(pages: readonly (ListPage<Row> | null | undefined)[]): ListPage<Row> {
  const more = pages.map((page) => (page?.data ? hasMorePages(page) : undefined));
  const isTold = more.every((hasMore) => hasMore !== undefined);
  return {
    data: pages.flatMap((page) => page?.data ?? []),
    pagination: { hasMorePages: isTold ? more.includes(true) : null },
  };
}

/** A list with the first rows of others to which a record may have been moved by now. Whether it is whole it says itself. */
export const withMoved = <Row>([own, ...others]: readonly (ListPage<Row> | null | undefined)[]):
  | ListPage<Row>
  | undefined =>
  own?.data ? { ...own, data: [own, ...others].flatMap((page) => page?.data ?? []) } : undefined;

/** Asks for a page of a list, as its screen does. */
type AskForPage<Row> = (page: number) => Promise<ListPage<Row> | null | undefined>;

/** So many requests a look may take: people wait for it. */
const MOST_REQUESTS = 5;

const shownOn = new WeakMap<object, number>();

/** Lists tell on which page each of their records stood, since it is looked for there first. */
export function rememberPage(rows: readonly unknown[], page: number) {
  for (const row of rows) if (typeof row === 'object' && row !== null) shownOn.set(row, page);
}

/** The page that showed a record; the first one where nobody remembers. */
export const shownPageOf = (row: object) => shownOn.get(row) ?? 1;

interface ReadList<Row> {
  ask: AskForPage<Row>;
  /** The page to begin with, and those around it before others. */
  first: number;
  last: number;
  read: ReadonlySet<number>;
}

/** The next page to read; nothing once all were read. */
function nextPage({ first, last, read }: ReadList<unknown>) {
  const unread = Array.from({ length: last }, (_, place) => place + 1).filter((page) => !read.has(page));
  return unread.sort((one, other) => Math.abs(one - first) - Math.abs(other - first))[0];
}

/**
 * Looks for a record where the service tells only lists: in its own one, from the page on which it stood, and in turn in others to which
 * it may have been moved. Answers nothing where that can't be told in a few requests.
 */
export async function lookInLists<Row>(
  lists: readonly AskForPage<Row>[],
  isIt: (row: Row) => boolean,
  shownPage = 1,
): Promise<Row | Gone | undefined> {
  const waiting = lists.map((ask, place): ReadList<Row> => {
    const first = place === 0 ? shownPage : 1;
    return { ask, first, last: first, read: new Set() };
  });
  let isWhole = true;
  for (let requests = 0; ; requests += 1) {
    const list = waiting.shift();
    const page = list && nextPage(list);
    if (!list || !page) return isWhole ? GONE : undefined;
    if (requests === MOST_REQUESTS) return undefined;
    const answer = await list.ask(page);
    const found = withoutGaps(answer?.data).find(isIt);
    if (found) return found;
    const hasMore = answer?.data ? hasMorePages(answer) : undefined;
    isWhole &&= hasMore !== undefined;
    const rest = {
      ...list,
      read: new Set([...list.read, page]),
      last: hasMore ? Math.max(list.last, page + 1) : list.last,
    };
    if (nextPage(rest)) waiting.push(rest);
  }
}

/** What people see of a record that was looked up. */
export async function readFound<Row, Present>(
  look: Promise<Row | Gone | null | undefined>,
  read: (row: Row) => Present,
) {
  const found = await look;
  if (found instanceof Gone) return found;
  return found === null || found === undefined ? undefined : read(found);
}
