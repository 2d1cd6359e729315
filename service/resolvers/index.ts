import type { Mutations, Queries } from '../types';
import { accountMutations, accountQueries } from './account';
import { attendanceMutations, attendanceQueries } from './attendance';
import { breakMutations, breakQueries } from './breaks';
import { checkInMutations, checkInQueries } from './checkIns';
import { flexMutations, flexQueries } from './flex';
import { historyQueries } from './history';
import { rosterMutations, rosterQueries } from './roster';

/** The root fields that the service answers; every family adds its own. */
export const queries: Queries = {
  ...accountQueries,
  ...attendanceQueries,
  ...flexQueries,
  ...breakQueries,
  ...checkInQueries,
  ...historyQueries,
  ...rosterQueries,
};

export const mutations: Mutations = {
  ...accountMutations,
  ...attendanceMutations,
  ...flexMutations,
  ...breakMutations,
  ...checkInMutations,
  ...rosterMutations,
};
