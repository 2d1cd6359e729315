import { client } from '@/api/client';
import {
  ACCEPT_FLEX_DAY_OFF_REQUEST,
  ACCEPT_FLEX_OVERTIME_REQUEST,
  acceptDayOffMutation,
  acceptFlexRequestMutation,
  acceptOvertimeRequestMutation,
  acceptRequestMutation,
  rejectFlexRequestMutation,
  rejectRequestMutation,
} from '@/api/documents/request-review';
import { recordOf, savedOf } from '@/api/errors';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { REQUESTS_STATUS } from '@/foundation/requests';
import { timeToSeconds } from '@/foundation/time';
import { isFlexRequest } from '../requestKey';
import { decideOn, forgetRequest, isAcceptedByUser, type ShownRequest } from './decideOn';

// Fixed and flexible requests share their numbers, so each decision goes by the kind of the record. All throw the reason
// of a refusal, and answer true where the request was decided so already.

/** A request with the files that go along with its acceptance. */
export type Acceptance = ShownRequest & { files?: AttachmentItem[] };

/** Files can't be told from the request: where there are any, somebody else's acceptance isn't the same. */
const enteredIn = (files: AttachmentItem[]) => (files.length > 0 ? files.length : undefined);

export function rejectRequest(request: ShownRequest) {
  forgetRequest(request);
  return decideOn(request, {
    isDone: ({ status }) => status === REQUESTS_STATUS.rejected,
    async send() {
      const variables = { id: request.id };
      if (isFlexRequest(request)) {
        const { data } = await client.mutate({ mutation: rejectFlexRequestMutation, variables });
        return recordOf(data?.reject);
      }
      const { data } = await client.mutate({ mutation: rejectRequestMutation, variables });
      return recordOf(data?.reject);
    },
  });
}

/** Answers with what is wrong where the day's attendance has to be corrected first. */
export const acceptRequest = ({ files = [], ...request }: Acceptance) =>
  decideOn(request, {
    isDone: isAcceptedByUser,
    entered: enteredIn(files),
    corrects: true,
    async send() {
      const variables = { id: request.id, files };
      if (isFlexRequest(request)) {
        const { data } = await client.mutate({ mutation: acceptFlexRequestMutation, variables });
        return recordOf(data?.accept);
      }
      const { data } = await client.mutate({ mutation: acceptRequestMutation, variables });
      return recordOf(data?.accept, 'EditAttendanceAndAcceptRequestException');
    },
  });

/** The service asks first when the employee wants something else of that day too; `swalValue` is the yes. */
export const acceptDayOff = ({ files = [], ...request }: Acceptance, swalValue: boolean) =>
  decideOn(request, {
    isDone: isAcceptedByUser,
    entered: enteredIn(files),
    async send() {
      const variables = { input: { id: request.id, swalValue }, files };
      if (isFlexRequest(request)) {
        const { data } = await client.mutate({ mutation: ACCEPT_FLEX_DAY_OFF_REQUEST, variables });
        return recordOf(data?.accept_flex_day_off_request);
      }
      const { data } = await client.mutate({ mutation: acceptDayOffMutation, variables });
      return recordOf(data?.accept_day_off_request);
    },
  });

/** How much of the overtime is paid, as typed ("2:5"), and when. Above a limit the service asks; `force_confirm` is the yes. */
interface Payment {
  interval: string;
  payable_at: string;
  force_confirm: boolean;
}

export const acceptOvertime = ({ files = [], ...request }: Acceptance, payment: Payment) =>
  decideOn(request, {
    isDone: (present) =>
      isAcceptedByUser(present) &&
      timeToSeconds(present.payable_interval_in_time) === timeToSeconds(payment.interval) &&
      present.payable_at?.slice(0, 10) === payment.payable_at,
    entered: enteredIn(files),
    async send() {
      const variables = { req_id: request.id, ...payment };
      if (isFlexRequest(request)) {
        const mutation = ACCEPT_FLEX_OVERTIME_REQUEST;
        const { data } = await client.mutate({ mutation, variables: { ...variables, files } });
        return savedOf(data?.accept_overtime_flex);
      }
      const { data } = await client.mutate({ mutation: acceptOvertimeRequestMutation, variables });
      return savedOf(data?.accept);
    },
  });
