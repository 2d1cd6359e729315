import { client } from '../../../api/client';
import { GET_ASSIGNMENTS, UPSERT_ASSIGNMENT, UPSERT_FLEX_ASSIGNMNET } from '../../../api/documents/schedules';
import { recordOf } from '../../../api/errors';
import { askService } from '../../../components/answers/askService';
import { sendNew } from '../../../components/answers/sendOnce';
import { withoutGaps } from '../../../foundation/withoutGaps';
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

async function assignmentsLike({ name, from, to }: SentAssignment, isFlex: boolean) {
  if (!from || !to) return [];
  const { Assignments } = await askService(GET_ASSIGNMENTS, { from, to, type: [isFlex ? 'flex' : 'fixed'] });
  return withoutGaps(Assignments)
    .flatMap(({ assignments }) => withoutGaps(assignments))
    .filter((kept) => kept.name === name && kept.from === from && kept.to === to);
}

export function sendAssignment(form: SentAssignment, isFlex: boolean) {
  // Without a tick there is no compensation, whatever was typed before.
  const sent = form.compensateEmployees
    ? form
    : { ...form, employeeCompensationType: null, compensationDays: null };
  return sendNew<{ id: string | null }>(
    () => save(sent, isFlex),
    () => assignmentsLike(form, isFlex),
  );
}
