import type { getOpenCheckinFormData, OPEN_CHECKIN_MUTATION } from '@/api/documents/check-ins';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { type AttachmentItem, uploadsOf } from '@/components/attachments/attachments';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { FaceCaptureResult } from '@/platform/face';
import type { Position } from '@/platform/position';

export type OpenCheckInInput = NonNullable<VariablesOf<typeof OPEN_CHECKIN_MUTATION>['input']>;

type Rules = NonNullable<ResultOf<typeof getOpenCheckinFormData>['profile']>['attendance_profile'];

export type OpenCheckInForm = NonNullable<NonNullable<Rules>['openCheckInForm']>;

/** What is known of an open check-in before the user adds anything. */
export interface Draft {
  position: Position;
  face?: FaceCaptureResult;
  /** Absent where the company asks nothing. */
  form?: OpenCheckInForm | null;
}

/** What the user adds. */
export interface FilledForm {
  /** By the id of the question. */
  answers: Readonly<Record<string, string>>;
  notes?: string;
  attachments: readonly AttachmentItem[];
}

export const questionsOf = (form: OpenCheckInForm | null | undefined) =>
  withoutGaps(form?.checkInOutFormFields);

/** Some question asks for a file that nobody has attached. */
export const missesAttachment = (form: Draft['form'], attachments: FilledForm['attachments']) =>
  attachments.length === 0 &&
  questionsOf(form).some(({ type, attachement_required }) => type === 'attachment' && attachement_required);

function answersTo(form: OpenCheckInForm, answers: FilledForm['answers']) {
  return questionsOf(form)
    .filter(({ type }) => type !== 'attachment')
    .map(({ id, checkInOutForm }) => ({
      id: checkInOutForm?.id,
      open_check_in_form_field_id: id,
      answer: answers[id ?? ''] ?? '',
    }));
}

export function openCheckInInput({ position, face, form }: Draft, filled: FilledForm): OpenCheckInInput {
  return {
    lng: String(position.coords.longitude),
    lat: String(position.coords.latitude),
    mocked_location_in: position.mocked ? 1 : 0,
    ...(face && { face: { file: face.data, extension: face.mime } }),
    ...(typeof face?.liveness === 'number' && { liveness_ratio_in: String(face.liveness) }),
    ...(form && { open_check_in_form_answers: answersTo(form, filled.answers) }),
    ...(filled.notes !== undefined && { notes: filled.notes }),
    open_check_in_files: uploadsOf(filled.attachments),
  };
}
