import { client } from '../client';
import { employeeProfileQuery } from '../documents/account';
import { employeeHistoryQuery, historyQuery } from '../documents/attendance';
import type { VariablesOf } from '../graphql';
import { type MonthFilter, monthBounds } from './month';

export const gqlFetchAttendanceRecords = ({ from, to }: VariablesOf<typeof historyQuery>) =>
  client.query({ query: historyQuery, variables: { from, to } });

export interface EmployeeMonth {
  emp_id: string;
  filter?: MonthFilter | null;
}

export const gqlFetchEmployeeAttendanceRecords = ({ emp_id, filter }: EmployeeMonth) =>
  client.query({ query: employeeHistoryQuery, variables: { emp_id, ...monthBounds(filter, '/') } });

export const gqlFetchEmployeeProfile = ({ emp_id, filter }: EmployeeMonth) =>
  client.query({ query: employeeProfileQuery, variables: { emp_id, ...monthBounds(filter, '/') } });
