import { client } from '@/api/client';
import { UPSERT_ASSIGNMENT, UPSERT_FLEX_ASSIGNMNET } from '@/api/documents/schedules';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { amongAssignments } from '@/screens/shift-form';
import {
  type SentAssignment,
  serializeAssignmentFormData,
  serializeUpsertingFlexAssignment,
} from './assignmentInputs';

async function save(form: SentAssignment, isFlex: boolean) {
  if (isFlex) {
    const variables = { input: serializeUpsertingFlexAssignment(form) };
    const { data } = await client.mutate({ mutation: UPSERT_FLEX_ASSIGNMNET, variables });
    return recordOf(data?.updateOrCreateFlexAssignment, 'FlexAssignment');
  }
  const variables = { input: serializeAssignmentFormData(form) };
  const { data } = await client.mutate({ mutation: UPSERT_ASSIGNMENT, variables });
  return recordOf(data?.updateOrCreateAssignment, 'Assignment');
}

/** Makes the assignment, once for each form that is opened. */
export function sendAssignment(attempts: Attempts, form: SentAssignment, isFlex: boolean) {
  // Without a tick there is no compensation, whatever was typed before.
  const sent = form.compensateEmployees
    ? form
    : { ...form, employeeCompensationType: null, compensationDays: null };
  return sendNew(attempts, {
    ...amongAssignments(form, isFlex),
    entered: [sent, isFlex],
    send: () => save(sent, isFlex),
  });
}
