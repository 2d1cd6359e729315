import { client } from '../../api/client';
import {
  acceptFlexChangeShiftRequestMutation,
  upsertFlexAssignmentMutation,
} from '../../api/documents/schedules';
import { recordOf } from '../../api/errors';
import type { AttachmentItem } from '../../components/attachments/attachments';
import type { RequestRecord } from '../../navigation/routes';
import { acceptShiftMutation, changeShiftMutation } from './shiftDocuments';
import type { ShiftForm } from './shiftForm';
import {
  acceptedFlexShift,
  acceptedShift,
  type Planned,
  plannedFlexShift,
  plannedShift,
} from './shiftInputs';

// All throw the reason of a refusal. The documents for fixed shifts don't ask for the type of the answer: a refusal is told
// by its message.

export async function planShift(form: ShiftForm, isFlex: boolean, planned: Planned) {
  if (isFlex) {
    const variables = { input: plannedFlexShift(form, planned) };
    const { data } = await client.mutate({ mutation: upsertFlexAssignmentMutation, variables });
    return recordOf(data?.updateOrCreateFlexAssignment, 'FlexAssignment');
  }
  const variables = { input: plannedShift(form, planned) };
  const { data } = await client.mutate({ mutation: changeShiftMutation, variables });
  return recordOf<object>(data?.updateOrCreateAssignment);
}

interface Decision {
  files: AttachmentItem[];
  /** The employee may have another request on that day. */
  swalValue: boolean;
}

/** Accepts a request with the shift as it stands in the form. */
export async function acceptShift(request: RequestRecord, form: ShiftForm, { files, swalValue }: Decision) {
  if (request.__typename === 'FlexRequest') {
    const variables = { input: { ...acceptedFlexShift(request.id, form), swalValue }, files };
    const { data } = await client.mutate({ mutation: acceptFlexChangeShiftRequestMutation, variables });
    return recordOf<object>(data?.accept_change_shift_request);
  }
  const variables = { input: { ...acceptedShift(request.id, form), swalValue }, files };
  const { data } = await client.mutate({ mutation: acceptShiftMutation, variables });
  return recordOf<object>(data?.accept_change_shift_request);
}
