import { client } from '../client';
import { managedEmployeesQuery } from '../documents/employees';
import { employeesPenaltiesQuery } from '../documents/pay';

export interface EmployeesQuestion {
  /** "All", "Absent", or a working status by the service's name for it. */
  status: string;
  page: number;
}

function workingStatuses(status: string) {
  if (status === 'All') return null;
  return status === 'Absent' ? [status, 'Not signed in'] : [status];
}

export const gqlFetchMyEmployees = ({ status, page }: EmployeesQuestion) =>
  client.query({
    query: managedEmployeesQuery,
    variables: { page, working_status: workingStatuses(status) },
  });

export interface PenaltiesQuestion {
  filter: { from: string | null; to: string | null };
  page: number;
  /** The service finds penalties by no name. */
  name?: string;
  managed?: boolean;
}

export const gqlFetchEmployeesPenalties = ({ filter, page, managed = false }: PenaltiesQuestion) =>
  client.query({
    query: employeesPenaltiesQuery,
    variables: { page, input: { dateRange: { from: filter.from, to: filter.to }, managed } },
  });
