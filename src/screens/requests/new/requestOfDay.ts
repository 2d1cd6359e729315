import { viewAttRequestQuery, viewFlexEditAttQuery } from '../../../api/documents/request-review';
import { askService } from '../../../components/answers/askService';
import {
  EMERGENCY_HALF_DAY,
  EMERGENCY_LEAVES,
  NORMAL_HALF_DAY,
  NORMAL_LEAVES,
  OPEN_REQUEST,
} from '../../../foundation/requests';
import { type RequestForm, startDayOf } from './requestForm';
import type { Asked } from './requestParts';
import { isFiledFlexible } from './serializeRequest';

/** What a leave without notice is filed as. */
const withoutNotice: Partial<Record<string, string>> = {
  [NORMAL_LEAVES]: EMERGENCY_LEAVES,
  [NORMAL_HALF_DAY]: EMERGENCY_HALF_DAY,
};

/** What the service holds already of the form's type, for its employee and its first day: one request, or none. */
export async function requestOfDay(form: RequestForm, asked: Asked) {
  const { type } = asked.kind;
  const wanted = {
    emp_id: form.emp_id,
    date: startDayOf(form),
    type: (form.deductedFromEmergency && withoutNotice[type]) || type,
  };
  const isFlexible = type === OPEN_REQUEST ? asked.isFlex : isFiledFlexible(form, asked);
  const request = isFlexible
    ? (await askService(viewFlexEditAttQuery, wanted)).view_flex_request
    : (await askService(viewAttRequestQuery, wanted)).view_request;
  return request?.id ? [{ id: request.id }] : [];
}
