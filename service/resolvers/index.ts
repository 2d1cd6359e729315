/*
 * Gathers the resolvers of each family into two maps, one for queries and one for mutations, so
 * that a root field is found in one place. The spreads run in order: if two families used the same
 * field name, the later one would win.
 */
import type { Mutations, Queries } from '../types';
import { accountMutations, accountQueries } from './account';
import { assignmentMutations, assignmentQueries } from './assignments';
import { attendanceMutations, attendanceQueries } from './attendance';
import { boardMutations, boardQueries } from './board';
import { breakMutations, breakQueries } from './breaks';
import { checkInMutations, checkInQueries } from './checkIns';
import { dashboardQueries } from './dashboards';
import { employeeQueries } from './employees';
import { flexMutations, flexQueries } from './flex';
import { historyQueries } from './history';
import { requestMutations, requestQueries } from './requests';
import { rosterMutations, rosterQueries } from './roster';
import { scheduleMutations, scheduleQueries } from './schedules';
import { timeSheetQueries } from './timeSheet';

/** The root fields that the service answers; every family adds its own. */
export const queries: Queries = {
  ...accountQueries,
  ...assignmentQueries,
  ...attendanceQueries,
  ...flexQueries,
  ...boardQueries,
  ...breakQueries,
  ...checkInQueries,
  ...historyQueries,
  ...employeeQueries,
  ...dashboardQueries,
  ...requestQueries,
  ...rosterQueries,
  ...scheduleQueries,
  ...timeSheetQueries,
};

/**
 * Dashboards, employees, history and time sheets have no entry here because they bring in queries
 * alone; a family that gains mutations must be spread here too.
 */
export const mutations: Mutations = {
  ...accountMutations,
  ...assignmentMutations,
  ...attendanceMutations,
  ...flexMutations,
  ...boardMutations,
  ...breakMutations,
  ...checkInMutations,
  ...requestMutations,
  ...rosterMutations,
  ...scheduleMutations,
};
