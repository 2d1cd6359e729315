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

/** Makes the assignment, once. */
export function sendAssignment(attempts: Attempts, form: SentAssignment) {
  // Without a tick there is no compensation, whatever was typed before.
  const sent = form.compensateEmployees
    ? form
    : { ...form, employeeCompensationType: null, compensationDays: null };
  if (form.isFlex) {
    const input = serializeUpsertingFlexAssignment(sent);
    return sendNew(attempts, {
      ...amongAssignments(input, form.isFlex),
      entered: sent,
      async send() {
        const { data } = await client.mutate({ mutation: UPSERT_FLEX_ASSIGNMNET, variables: { input } });
        return recordOf(data?.updateOrCreateFlexAssignment);
      },
    });
  }
  const input = serializeAssignmentFormData(sent);
  return sendNew(attempts, {
    ...amongAssignments(input, form.isFlex),
    entered: sent,
    async send() {
      const { data } = await client.mutate({ mutation: UPSERT_ASSIGNMENT, variables: { input } });
      return recordOf(data?.updateOrCreateAssignment);
    },
  });
}
