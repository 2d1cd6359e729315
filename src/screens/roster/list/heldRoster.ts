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

interface Held {
  /** What the list answers. */
  question: string;
  /** How many pages it has. */
  pages: number;
  /** When the service told of each employee, by their id. */
  toldAt: ReadonlyMap<string | null, number>;
}

let held: Held = { question: '', pages: 0, toldAt: new Map() };

export const readHeld = () => client.readQuery(anyPage)?.roasterEmployees;

export const whenTold = () => held.toldAt;

export const watchHeld = (callback: () => void) =>
  client.cache.watch({ ...anyPage, optimistic: false, callback });

/** By which name the list is sought; keyboards add a blank to what they complete. */
export const soughtName = () => Store.getState().user.rosterSearch.trim();

/** What the list is to answer now: a search, on a day, after all that was recorded until then. */
export function presentQuestion() {
  return [today(), Store.getState().user.attendanceChanges, soughtName()].join(' ');
}

export const isAnswered = () => readHeld() !== undefined && held.question === presentQuestion();

/** A list that is still to be answered has no page yet. */
export const pagesHeld = () => (isAnswered() ? held.pages : 0);

/** Part of the list: so many employees from the beginning of a page on. */
export interface Part {
  page: number;
  first: number;
}

/** A next page continues the list, the first one begins it anew. */
export function hold(question: string, answer: ResultOf<typeof query>, { page, first }: Part) {
  const toldAt = new Map(page > 1 ? held.toldAt : []);
  for (const row of withoutGaps(answer.roasterEmployees?.data)) toldAt.set(row.employee_id, Date.now());
  held = { question, toldAt, pages: page - 1 + Math.floor(first / PAGE) };
  client.writeQuery({ query, variables: { first: PAGE, page }, data: answer });
}
