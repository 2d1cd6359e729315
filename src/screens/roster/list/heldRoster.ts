import { client } from '@/api/client';
import { rosterEmployeesQuery } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { Store } from '@/state/store';

// The roster is held once for all screens that show it, as long as the account is in use.

export const PAGE = 15;

const query = rosterEmployeesQuery;
const anyPage = { query, variables: { first: PAGE } };

/** What the held list answers, and since when it is held. */
let held = { question: '', since: 0 };

export const readHeld = () => client.readQuery(anyPage)?.roasterEmployees;

export const heldSince = () => held.since;

export const watchHeld = (callback: () => void) =>
  client.cache.watch({ ...anyPage, optimistic: false, callback });

/** What the list is to answer now: a search, on a day, after all that was recorded until then. */
export function presentQuestion() {
  const { rosterSearch, attendanceChanges } = Store.getState().user;
  return [today(), attendanceChanges, rosterSearch].join(' ');
}

export const isAnswered = () => readHeld() !== undefined && held.question === presentQuestion();

/** A next page continues the list, the first one begins it anew. */
export function hold(question: string, { roasterEmployees: answered }: ResultOf<typeof query>, page: number) {
  const known = page > 1 ? withoutGaps(readHeld()?.data).map((row) => row.employee_id) : [];
  // Somebody may have moved onto this page meanwhile.
  const data = withoutGaps(answered?.data).filter((row) => !known.includes(row.employee_id));
  held = { question, since: Date.now() };
  client.writeQuery({
    query,
    variables: { first: PAGE, page },
    data: { roasterEmployees: answered && { ...answered, data } },
  });
}
