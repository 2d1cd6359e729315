import { client } from '@/api/client';
import {
  acceptFlexChangeShiftRequestMutation,
  upsertFlexAssignmentMutation,
} from '@/api/documents/schedules';
import { recordOf } from '@/api/errors';
import type { RequestRecord } from '@/api/records';
import { type Attempts, sendNew } from '@/api/sendNew';
import { decideOn, isAcceptedByUser, type PresentRequest } from '@/screens/requests';
import { amongAssignments, type ListedAssignment } from './newAssignment';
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

/** Makes the shift, once. */
export function planShift(attempts: Attempts, form: ShiftForm, planned: Planned) {
  if (form.isFlex) {
    const input = plannedFlexShift(form, planned);
    return sendNew<object, ListedAssignment>(attempts, {
      ...amongAssignments(input, form.isFlex),
      entered: input,
      async send() {
        const { data } = await client.mutate({
          mutation: upsertFlexAssignmentMutation,
          variables: { input },
        });
        return recordOf(data?.updateOrCreateFlexAssignment);
      },
    });
  }
  const input = plannedShift(form, planned);
  return sendNew<object, ListedAssignment>(attempts, {
    ...amongAssignments(input, form.isFlex),
    entered: input,
    async send() {
      const { data } = await client.mutate({ mutation: changeShiftMutation, variables: { input } });
      return recordOf(data?.updateOrCreateAssignment);
    },
  });
}

async function accept(request: RequestRecord, form: ShiftForm, swalValue: boolean) {
  const { files } = form;
  if (request.__typename === 'FlexRequest') {
    const variables = { input: { ...acceptedFlexShift(request.id, form), swalValue }, files };
    const { data } = await client.mutate({ mutation: acceptFlexChangeShiftRequestMutation, variables });
    return recordOf(data?.accept_change_shift_request);
  }
  const variables = { input: { ...acceptedShift(request.id, form), swalValue }, files };
  const { data } = await client.mutate({ mutation: acceptShiftMutation, variables });
  return recordOf(data?.accept_change_shift_request);
}

/** The timing of the shift that a request asks for, or was accepted with. */
const timingOf = (request: PresentRequest) =>
  ('workDayTemplate' in request ? request.workDayTemplate : request.workTimingId)?.id;

/** Accepts a request with the shift as it stands in the form. The employee may have another one on that day: `swalValue` is the yes. */
export const acceptShift = (request: RequestRecord, form: ShiftForm, swalValue: boolean) =>
  decideOn(request, {
    isDone: (present) => isAcceptedByUser(present) && timingOf(present) === form.normal_work_timing_id,
    entered: form.files.length > 0 ? form.files.length : undefined,
    send: () => accept(request, form, swalValue),
  });
