import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { client } from '../client';
import type { followUserMutation } from '../documents/account';
import { fetchEmployeeDirectoryGql, managedEmployeesQuery } from '../documents/employees';
import { employeesPenaltiesQuery } from '../documents/pay';
import { recordOf } from '../errors';
import type { VariablesOf } from '../graphql';
import { lookInLists, readFound } from '../lookInLists';
import { sendOnce } from '../sendOnce';
import { gqlFollowUser } from './account';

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

interface Following extends VariablesOf<typeof followUserMutation> {
  /** The list and the page of the directory on which they stand. */
  at: VariablesOf<typeof fetchEmployeeDirectoryGql>;
}

/** Follows somebody, or no longer; throws the reason of a refusal. */
export const followUser = ({ user_id, watch, at }: Following) =>
  sendOnce(
    {},
    {
      send: async () => recordOf((await gqlFollowUser({ user_id, watch })).data?.watch_employee),
      async isDone() {
        const ask = async (page: number) =>
          (await client.query({ query: fetchEmployeeDirectoryGql, variables: { ...at, page } })).data
            ?.employees_directory;
        const isFollowed = await readFound(
          lookInLists([ask], ({ id }) => id === user_id, at.page ?? 1),
          ({ watched_by }) => withoutGaps(watched_by).some(({ id }) => id === readProfile()?.id),
        );
        return typeof isFollowed === 'boolean' ? isFollowed === watch : undefined;
      },
    },
  );
