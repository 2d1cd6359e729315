import { client } from '@/api/client';
import {
  ACCEPT_FLEX_DAY_OFF_REQUEST,
  acceptDayOffMutation,
  acceptFlexRequestMutation,
  acceptRequestMutation,
  rejectFlexRequestMutation,
  rejectRequestMutation,
} from '@/api/documents/request-review';
import { recordOf } from '@/api/errors';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { isFlexRequest, type RequestKey } from '../cancelling/cancelRequest';

// Fixed and flexible requests share their numbers, so each decision goes by the kind of the record. All throw the reason
// of a refusal.

/** A request with the files that go along with its acceptance. */
export type Acceptance = RequestKey & { files?: AttachmentItem[] };

export async function rejectRequest(request: RequestKey) {
  const variables = { id: request.id };
  if (isFlexRequest(request)) {
    const { data } = await client.mutate({ mutation: rejectFlexRequestMutation, variables });
    return recordOf(data?.reject, 'FlexRequest', 'FlexEditAttendance');
  }
  const { data } = await client.mutate({ mutation: rejectRequestMutation, variables });
  return recordOf(data?.reject, 'Request', 'EditAttendanceAndAcceptRequestException');
}

/** Answers with what is wrong where the day's attendance has to be corrected first. */
export async function acceptRequest({ files = [], ...request }: Acceptance) {
  const variables = { id: request.id, files };
  if (isFlexRequest(request)) {
    const { data } = await client.mutate({ mutation: acceptFlexRequestMutation, variables });
    return recordOf(data?.accept, 'FlexRequest', 'FlexEditAttendance');
  }
  const { data } = await client.mutate({ mutation: acceptRequestMutation, variables });
  return recordOf(data?.accept, 'Request', 'EditAttendanceAndAcceptRequestException');
}

/** The service asks first when the employee wants something else of that day too; `swalValue` is the yes. */
export async function acceptDayOff({ files = [], ...request }: Acceptance, swalValue: boolean) {
  const variables = { input: { id: request.id, swalValue }, files };
  if (isFlexRequest(request)) {
    const { data } = await client.mutate({ mutation: ACCEPT_FLEX_DAY_OFF_REQUEST, variables });
    return recordOf(data?.accept_flex_day_off_request, 'FlexRequest');
  }
  const { data } = await client.mutate({ mutation: acceptDayOffMutation, variables });
  return recordOf(data?.accept_day_off_request, 'Request');
}
