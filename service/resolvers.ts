/*
 * Joins the queries and mutations of all the families below into the two maps of root fields that
 * the service answers. There is no logic here: a family keeps its own resolvers and rights, and
 * its fields become reachable by being spread into a map. The spreads are flat, so field names
 * must be unique across families. If two families used the same name, the one spread later would
 * replace the other without an error. A new family therefore needs its import and a line in each
 * map it has fields for.
 */
import { announcementMutations, announcementQueries } from './announcements/resolvers';
import { assetMutations, assetQueries } from './assets/resolvers';
import { assignmentMutations, assignmentQueries } from './assignments/resolvers';
import { attendanceMutations, attendanceQueries } from './attendance/resolvers/attendance';
import { boardMutations, boardQueries } from './attendance/resolvers/board';
import { breakMutations, breakQueries } from './attendance/resolvers/breaks';
import { checkInMutations, checkInQueries } from './attendance/resolvers/checkIns';
import { dashboardQueries } from './attendance/resolvers/dashboards';
import { flexMutations, flexQueries } from './attendance/resolvers/flex';
import { historyQueries } from './attendance/resolvers/history';
import { rosterMutations, rosterQueries } from './attendance/resolvers/roster';
import { timeSheetQueries } from './attendance/resolvers/timeSheet';
import { claimMutations, claimQueries } from './claims/resolvers';
import { hiringMutations, hiringQueries } from './hiring/resolvers';
import { letterMutations, letterQueries } from './letters/resolvers';
import { loanMutations, loanQueries } from './loans/resolvers';
import { notificationMutations, notificationQueries } from './notifications/resolvers';
import { adjustmentMutations, adjustmentQueries } from './pay/adjustments/resolvers';
import { payMutations, payQueries } from './pay/resolvers';
import { accountMutations, accountQueries } from './people/account';
import { employeeQueries } from './people/employees';
import { pettyCashMutations, pettyCashQueries } from './petty-cash/resolvers';
import { requestMutations, requestQueries } from './requests/resolvers';
import { scheduleMutations, scheduleQueries } from './schedules/resolvers';
import { subscriptionQueries } from './subscription/resolvers';
import { taskMutations, taskQueries } from './tasks/resolvers';
import type { Mutations, Queries } from './types';

/** The root fields that the service answers; every family adds its own. */
export const queries: Queries = {
  ...accountQueries,
  ...adjustmentQueries,
  ...announcementQueries,
  ...assetQueries,
  ...assignmentQueries,
  ...attendanceQueries,
  ...flexQueries,
  ...boardQueries,
  ...breakQueries,
  ...checkInQueries,
  ...claimQueries,
  ...hiringQueries,
  ...historyQueries,
  ...employeeQueries,
  ...dashboardQueries,
  ...loanQueries,
  ...letterQueries,
  ...notificationQueries,
  ...payQueries,
  ...pettyCashQueries,
  ...requestQueries,
  ...rosterQueries,
  ...scheduleQueries,
  ...taskQueries,
  ...subscriptionQueries,
  ...timeSheetQueries,
};

/**
 * Fewer families than above, because history, employees, dashboards, the subscription and time
 * sheets bring queries alone. The order differs slightly from the queries, which has no effect as
 * long as no two families share a field name; with a shared name, the later line would win.
 */
export const mutations: Mutations = {
  ...accountMutations,
  ...adjustmentMutations,
  ...announcementMutations,
  ...assetMutations,
  ...assignmentMutations,
  ...attendanceMutations,
  ...flexMutations,
  ...boardMutations,
  ...breakMutations,
  ...checkInMutations,
  ...claimMutations,
  ...hiringMutations,
  ...letterMutations,
  ...loanMutations,
  ...notificationMutations,
  ...payMutations,
  ...pettyCashMutations,
  ...requestMutations,
  ...rosterMutations,
  ...scheduleMutations,
  ...taskMutations,
};
