import {
  requestCommentsQuery,
  requestsQuery,
  viewAttRequestQuery,
  viewFlexEditAttQuery,
} from '@/api/documents/request-review';
import { isFor } from '@/api/filedRequest';
import { askService } from '@/components/answers/askService';
import {
  EMERGENCY_HALF_DAY,
  EMERGENCY_LEAVES,
  NORMAL_HALF_DAY,
  NORMAL_LEAVES,
  OPEN_REQUEST,
} from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ALL, statusCodes } from '../inbound/inboundFilter';
import { type RequestForm, startDayOf } from './requestForm';
import type { Asked } from './requestParts';
import { isFiledFlexible } from './serializeRequest';

/** What a leave without notice is filed as. */
const withoutNotice: Partial<Record<string, string>> = {
  [NORMAL_LEAVES]: EMERGENCY_LEAVES,
  [NORMAL_HALF_DAY]: EMERGENCY_HALF_DAY,
};

export interface Filed {
  id: string | null;
  req_day: string | null;
  time_from: string | null;
  time_to: string | null;
  add_info?: object | null;
}

/** The user's latest ones of a type. */
async function ownRequests(type: string, isFlex: boolean): Promise<Filed[]> {
  const input = { request_type_id: [type], status: statusCodes(ALL) };
  const { requests } = await askService(requestsQuery, { page: 1, input });
  return withoutGaps(requests?.data).filter(({ __typename }) => (__typename === 'FlexRequest') === isFlex);
}

/** That of somebody else on one day, which whoever files for them may see: one, or none. */
async function requestOfDay(form: RequestForm, type: string, isFlex: boolean): Promise<Filed[]> {
  const wanted = { emp_id: form.emp_id, date: startDayOf(form), type };
  const found = isFlex
    ? (await askService(viewFlexEditAttQuery, wanted)).view_flex_request
    : (await askService(viewAttRequestQuery, wanted)).view_request;
  if (!found?.id) return [];
  const told = await askService(requestCommentsQuery, { requestId: found.id, isFlex });
  return withoutGaps([told.flex_request ?? told.get_request]);
}

/** Whether a request says when, and for an open one why, as the form does. */
export function isOfForm({ add_info, ...filed }: Filed, form: RequestForm, reason?: string) {
  const isForSameReason = !reason || !add_info || !('data' in add_info) || add_info.data === reason;
  return isForSameReason && isFor(filed, form);
}

/** How a new request is found after a lost answer. */
export function amongRequests(form: RequestForm, asked: Asked, comment: string) {
  const isOpen = asked.kind.type === OPEN_REQUEST;
  const isFlex = isFiledFlexible(form, asked);
  const type = (form.deductedFromEmergency && withoutNotice[asked.kind.type]) || asked.kind.type;
  return {
    list: () => (asked.isForOther ? requestOfDay(form, type, isFlex) : ownRequests(type, isFlex)),
    isSent: (filed: Filed) => isOfForm(filed, form, isOpen ? comment : undefined),
  };
}
