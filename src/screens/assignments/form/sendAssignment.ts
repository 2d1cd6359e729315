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

/** Makes the assignment, once for each form that is opened. */
export function sendAssignment(attempts: Attempts, form: SentAssignment, isFlex: boolean) {
  // Without a tick there is no compensation, whatever was typed before.
  const sent = form.compensateEmployees
    ? form
    : { ...form, employeeCompensationType: null, compensationDays: null };
  const entered = [sent, isFlex];
  if (isFlex) {
    const input = serializeUpsertingFlexAssignment(sent);
    return sendNew(attempts, {
      ...amongAssignments(input, isFlex),
      entered,
      async send() {
        const { data } = await client.mutate({ mutation: UPSERT_FLEX_ASSIGNMNET, variables: { input } });
        return recordOf(data?.updateOrCreateFlexAssignment, 'FlexAssignment');
      },
    });
  }
  const input = serializeAssignmentFormData(sent);
  return sendNew(attempts, {
    ...amongAssignments(input, isFlex),
    entered,
    async send() {
      const { data } = await client.mutate({ mutation: UPSERT_ASSIGNMENT, variables: { input } });
      return recordOf(data?.updateOrCreateAssignment, 'Assignment');
    },
  });
}
