import type { Company } from '../../company';
import { addressOf } from '../../people/people';
import type { Answer } from '../../types';
import type { DayCard } from '../dayCards';
import { flag, placeNames } from './records';

export function cardAnswer(company: Company, card: DayCard): Answer<'AttendanceCard'> {
  const { record, shift, window } = card;
  const signedIn = placeNames(company, record?.in);
  const signedOut = placeNames(company, record?.out);
  return {
    sign_in_id: record?.id,
    status: card.status,
    work_timing_id: card.timingId,
    work_timing_name: card.name,
    exception_id: shift?.configuration === 'exception' ? shift.id : null,
    applicable_type_configuration: shift?.configuration,
    applicable_type_config_id: shift?.id,
    sign_in_req: true,
    request_status_name: card.requestStatus,
    sign_in_start_datetime: window?.from,
    sign_in_end_datetime: window?.until,
    sign_in_time: record?.in?.at,
    sign_out_time: record?.out?.at,
    sign_in_location_name: signedIn.place ?? signedIn.office,
    sign_out_location_name: signedOut.place ?? signedOut.office,
    from_home: flag(record?.isRemote),
    from_field: flag(record?.isInField),
    sign_in_lat: record?.in?.position?.lat,
    sign_in_lng: record?.in?.position?.lng,
    sign_out_lat: record?.out?.position?.lat,
    sign_out_lng: record?.out?.position?.lng,
    sign_in_face_path: (_: never, context) => addressOf(context, record?.in?.faceId),
    sign_out_face_path: (_: never, context) => addressOf(context, record?.out?.faceId),
  };
}
