/*
 * Keeps two paged lists, the employees whom the user manages and the penalties of employees, each
 * with its pagination and loading flag. An attempt for page 1 puts the first values back, so old
 * rows are gone while the answer is under way; an attempt for a later page leaves the rows alone.
 * The answer is then joined by the currentPage it reports, not by the page that was asked for.
 */
import type { managedEmployeesQuery } from '@/api/documents/employees';
import type { employeesPenaltiesQuery } from '@/api/documents/pay';
import type { ResultOf } from '@/api/graphql';
import { eachOnce } from '@/foundation/eachOnce';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Patches } from '../../patches';
import { employeesFields } from '../../user/firstValues';

type EmployeesAnswer = ResultOf<typeof managedEmployeesQuery>;

export type EmployeesPage = NonNullable<EmployeesAnswer['users']>;
export type DailyStatuses = NonNullable<EmployeesAnswer['usersStatus']>;
export type PenaltiesPage = NonNullable<ResultOf<typeof employeesPenaltiesQuery>['hrPenalties']>;

/**
 * Gets the type of one row from the type of a page. Both the data and its rows may be null, and
 * both nulls are taken out, since the joined lists hold only real rows.
 */
type RowOf<Page extends { data: unknown }> = NonNullable<
  NonNullable<Page['data']> extends (infer Row)[] ? Row : never
>;

export interface EmployeesFields {
  /** Those whom the user manages, page by page, and how many of them are present, late and so on today. */
  myEmployees: RowOf<EmployeesPage>[];
  myEmployeesPagination: EmployeesPage['pagination'];
  myEmployeesDailyStatuses: DailyStatuses;
  fetchingMyEmployeesStatus: boolean;
  /** As the service lists them. */
  employeesNames: unknown;
  employeesPenaltis: RowOf<PenaltiesPage>[];
  usersPenaltiesPagination: PenaltiesPage['pagination'];
  fetchingEmployeesPenaltiesStatus: boolean;
}

/**
 * Named like the state fields, so the patches below can put them back by shorthand.
 */
const { myEmployees, myEmployeesDailyStatuses, employeesPenaltis } = employeesFields;

/** A first page begins the list anew, every other one goes on with it. */
const joined = <Row>(
  rows: Row[],
  {
    data,
    pagination,
  }: { data: readonly (Row | null)[] | null; pagination: { currentPage: number | null } | null },
) => eachOnce([...(pagination?.currentPage === 1 ? [] : rows), ...withoutGaps(data)]);

/**
 * Serves the first and the extra fetch, as the page number alone decides. For page 2 the condition
 * is false, and spreading false adds no field.
 */
const askForPenalties = ({ payload }: { payload: { page: number } }) => ({
  fetchingEmployeesPenaltiesStatus: true,
  ...(payload.page === 1 && { employeesPenaltis }),
});

export const employeesPatches: Patches<EmployeesFields> = {
  FETCH_MY_EMPLOYEES_ATTEMPT: ({ payload }) => ({
    fetchingMyEmployeesStatus: true,
    ...(payload.page === 1 && { myEmployees, myEmployeesDailyStatuses }),
  }),
  // The counts come anew with every page and replace the former ones; they are not added up.
  FETCH_MY_EMPLOYEES_SUCCESS: ({ payload, dailyStatus }, state) => ({
    fetchingMyEmployeesStatus: false,
    myEmployees: joined(state.myEmployees, payload),
    myEmployeesPagination: payload.pagination,
    myEmployeesDailyStatuses: dailyStatus,
  }),
  // What was fetched stays, for another try to go on with.
  FETCH_MY_EMPLOYEES_FAILED: () => ({ fetchingMyEmployeesStatus: false }),

  FETCH_EMPLOYEES_NAMES_SUCCESS: ({ payload }) => ({ employeesNames: payload }),

  FETCH_EMPLOYEES_PENALTIES_ATTEMPT: askForPenalties,
  FETCH_EXTRA_EMPLOYEES_PENALTIES_ATTEMPT: askForPenalties,
  // With 20 rows held, a currentPage of 2 adds its rows to them and a currentPage of 1 drops them
  // first. An answer without pagination counts as a later page, so the rows stay.
  FETCH_EMPLOYEES_PENALTIES_SUCCESS: ({ payload }, state) => ({
    fetchingEmployeesPenaltiesStatus: false,
    employeesPenaltis: joined(state.employeesPenaltis, payload),
    usersPenaltiesPagination: payload.pagination,
  }),
  FETCH_EMPLOYEES_PENALTIES_FAILED: () => ({ fetchingEmployeesPenaltiesStatus: false }),
};
