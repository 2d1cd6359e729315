import { inboundRequestsQuery } from '@/api/documents/request-review';
import type { RequestRecord } from '@/api/records';
import { askService } from '@/components/answers/askService';
import { REQUESTS_STATUS } from '@/foundation/requests';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ALL, statusCodes } from './inboundFilter';

/** A request of an employee as the service has it by now; nothing where it is gone. */
export async function requestNow({ __typename, id, employee, requestType }: RequestRecord) {
  const input = {
    page: 'requests_list',
    emp_id: employee?.user?.id,
    request_type_id: [requestType?.id ?? null],
    status: statusCodes(ALL),
  };
  const { users_requests } = await askService(inboundRequestsQuery, { page: 1, input });
  return withoutGaps(users_requests?.data).find((one) => one.__typename === __typename && one.id === id);
}

type Decided = Pick<RequestRecord, 'status' | 'layer_approvals'>;

/** Whether the user's word is given. Others may still have to give theirs. */
export const isAcceptedByUser = ({ status, layer_approvals }: Decided) =>
  status === REQUESTS_STATUS.accepted ||
  withoutGaps(layer_approvals).some(
    ({ acceptor, isApproved }) => isApproved && acceptor?.id === readProfile()?.id,
  );
