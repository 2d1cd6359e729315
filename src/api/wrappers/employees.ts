import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { client } from '../client';
import type { followUserMutation } from '../documents/account';
import { fetchEmployeeDirectoryGql, managedEmployeesQuery } from '../documents/employees';
import { employeesPenaltiesQuery } from '../documents/pay';
import { recordOf } from '../errors';
import { findInPages } from '../findInPages';
import type { VariablesOf } from '../graphql';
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
  /** Where to look for them in the directory; everywhere unless given. */
  department_id?: string | null;
}

/** Follows somebody, or no longer; throws the reason of a refusal. */
export const followUser = ({ user_id, watch, department_id = null }: Following) =>
  sendOnce(
    {},
    {
      send: async () => recordOf((await gqlFollowUser({ user_id, watch })).data?.watch_employee),
      async isDone() {
        const asked = { available: false, managed: false, department_id };
        const present = await findInPages(
          async (page) =>
            (await client.query({ query: fetchEmployeeDirectoryGql, variables: { ...asked, page } })).data
              ?.employees_directory,
          ({ id }) => id === user_id,
        );
        const isFollowed = withoutGaps(present?.watched_by).some(({ id }) => id === readProfile()?.id);
        return present !== undefined && isFollowed === watch;
      },
    },
  );
