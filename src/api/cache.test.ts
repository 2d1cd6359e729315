/*
 * Follows the one cached roster through a first page, a next page, a search and a clearing. The
 * steps build on each other in the shared cache, so their order matters.
 */
import { expect, test } from 'vitest';
import { clearCache, graphqlCache } from './cache';
import { rosterEmployeesQuery } from './documents/attendance';
import type { ResultOf } from './graphql';

type Roster = NonNullable<ResultOf<typeof rosterEmployeesQuery>['roasterEmployees']>;
type Row = NonNullable<NonNullable<Roster['data']>[number]>;

/**
 * Every field is given, if only as null, because the cache cannot answer a query from a record
 * that lacks some.
 */
const row = (employee_id: string): Row => ({
  employee_id,
  workType: null,
  name: null,
  imagePath: null,
  onBreak: null,
  position: null,
  department: null,
  allowBreak: null,
  maxBreakDuration: null,
  breakDetails: null,
  details: null,
});

/**
 * The page in the variables decides whether the list is continued; `currentPage` is merely stored
 * with it.
 */
function arrives(variables: { page?: number; name?: string }, currentPage: number, ids: string[]) {
  const roasterEmployees: Roster = {
    paginatorInfo: { currentPage, hasMorePages: true, total: 3 },
    data: ids.map(row),
  };
  graphqlCache.writeQuery({
    query: rosterEmployeesQuery,
    variables: { first: 15, ...variables },
    data: { roasterEmployees },
  });
}

/**
 * Reads without page or name and still finds the list, as these are no part of its key.
 */
function kept() {
  const roster = graphqlCache.readQuery({ query: rosterEmployeesQuery, variables: { first: 15 } });
  const { paginatorInfo, data } = roster?.roasterEmployees ?? {};
  return [paginatorInfo?.currentPage, data?.map((employee) => employee?.employee_id)];
}

test('the roster is one list that next pages continue and every new answer replaces', async () => {
  arrives({}, 1, ['1', '2']);
  arrives({ page: 2 }, 2, ['3']);
  expect(kept()).toEqual([2, ['1', '2', '3']]);

  arrives({ page: 1, name: 'sa' }, 1, ['2']);
  expect(kept()).toEqual([1, ['2']]);

  await clearCache();
  expect(kept()).toEqual([undefined, undefined]);
});
