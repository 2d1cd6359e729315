import { saysWhatWasSent } from '@/api/alike';
import {
  inboundRequestsQuery,
  viewAttRequestQuery,
  viewFlexEditAttQuery,
} from '@/api/documents/request-review';
import { ownRequests, periodOf, timesOf, withNames } from '@/api/filedRequest';
import type { ListPage } from '@/api/lookInLists';
import type { RequestRecord } from '@/api/records';
import { askService } from '@/components/answers/askService';
import { OPEN_REQUEST } from '@/foundation/requests';
import { wordsOf } from '../card/requestTexts';
import { ALL, statusCodes } from '../inbound/inboundFilter';
import type { RequestKey } from '../requestKey';
import { type RequestForm, startDayOf } from './requestForm';
import { emergencies } from './requestKinds';
import type { Asked } from './requestParts';
import { isFiledFlexible } from './serializeRequest';

/** What a list tells of a request. */
type Told = Partial<Pick<RequestRecord, 'requestType' | 'add_info' | 'req_day' | 'time_from' | 'time_to'>>;

export interface Filed {
  id: string;
  request: RequestKey & Told;
}

/** Those of an employee for whom a manager files one. */
async function requestsOfEmployee(form: RequestForm) {
  const input = { emp_id: form.emp_id, dateRange: periodOf(form), status: statusCodes(ALL) };
  const page = withNames((await askService(inboundRequestsQuery, { page: 1, input })).users_requests);
  // Whoever may file requests for others needn't see all of theirs.
  return page && { ...page, pagination: null };
}

/** That of whoever stands before a kiosk, where no list can be seen: one of this type on this day, or none. */
async function requestOfDay(form: RequestForm, asked: Asked): Promise<ListPage<Filed>> {
  const type = (form.deductedFromEmergency && emergencies[asked.kind.type]) || asked.kind.type;
  const wanted = { emp_id: form.emp_id, date: startDayOf(form), type };
  const isFlex = isFiledFlexible(form, asked);
  const found = isFlex
    ? (await askService(viewFlexEditAttQuery, wanted)).view_flex_request
    : (await askService(viewAttRequestQuery, wanted)).view_request;
  if (!found?.id) return { data: [] };
  const request: RequestKey = { __typename: isFlex ? 'FlexRequest' : 'Request', id: found.id };
  // Another one may stand behind it.
  return { data: [{ id: found.id, request }], pagination: null };
}

/** Whether a request says of which type it is and when, and for an open one why, as the form does. */
export function isOfForm(request: Told, form: RequestForm, type: string, comment: string) {
  const told = request.requestType?.id;
  const reasons = type === OPEN_REQUEST ? [[wordsOf(request), comment] as const] : [];
  return saysWhatWasSent(
    // The service itself may take a leave for one without notice.
    [told === emergencies[type] ? type : told, type],
    ...timesOf(request, form),
    ...reasons,
  );
}

/** How a new request is found after a lost answer. */
export const amongRequests = (form: RequestForm, asked: Asked, comment: string) => ({
  list(): Promise<ListPage<Filed> | null | undefined> {
    if (asked.isAtKiosk) return requestOfDay(form, asked);
    return asked.isForOther ? requestsOfEmployee(form) : ownRequests(form);
  },
  isSent: ({ request }: Filed) => asked.isAtKiosk || isOfForm(request, form, asked.kind.type, comment),
});
