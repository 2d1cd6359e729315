import { inboundRequestsQuery, requestsQuery } from '@/api/documents/request-review';
import { dayOf, periodOf } from '@/api/filedRequest';
import { hasMorePages } from '@/api/lookInLists';
import { askService } from '@/components/answers/askService';
import { EDIT_ATTENDANCE, REQUESTS_STATUS } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { PENDING } from '@/screens/requests';

/** The service looks up the last correction of a day, whichever record that is about, and also once somebody has decided on it. */
export const isWaiting = ({ status }: { status?: string | null }) => status === REQUESTS_STATUS.pending;

/** All corrections of a day that wait for a decision: an employee's, or the user's own. */
export async function correctionsOfDay(date: string, employeeId?: string) {
  const input = {
    status: [PENDING],
    request_type_id: [EDIT_ATTENDANCE],
    dateRange: periodOf({ date }),
  };
  const ask = async (page: number) =>
    employeeId
      ? (await askService(inboundRequestsQuery, { page, input: { ...input, emp_id: employeeId } }))
          .users_requests
      : (await askService(requestsQuery, { page, input })).requests;

  const found = [];
  for (let page = 1; ; page += 1) {
    const list = await ask(page);
    const rows = withoutGaps(list?.data);
    found.push(...rows.filter((request) => dayOf(request) === date));
    if (!list || rows.length === 0 || !hasMorePages(list)) return found;
  }
}
