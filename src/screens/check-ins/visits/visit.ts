import type { AttachmentItem } from '@/components/attachments/attachments';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Position } from '@/platform/position';
import { checkInAction, checkOutAction } from '@/state/actions/checkIns';
import type { CheckInForm } from '@/state/checkInTypes';
import { isFlexible } from '@/state/profileFacts';
import type { Slices } from '@/state/rootReducer';
import { type CheckInFields, openCheckInId } from '@/state/user/checkIns';

/** Arriving at a place or leaving it. */
export type Way = 'in' | 'out';

/** Where the user says to be; without an id the service doesn't check the position against a workplace. */
export interface VisitPlace {
  location_id: string | null;
  sub_location_id: string | null;
}

export interface Visit extends VisitPlace {
  position: Position;
  /** What was written, by the id of the field. */
  texts: Readonly<Record<string, string>>;
  attachments: AttachmentItem[];
  /** Only for check-ins. */
  projectId: string | null;
  onRecorded?: () => void;
}

/** A field of the form: for a text, or for files. */
export interface Field {
  id: string;
  isText: boolean;
  /** Absent for the free notes. */
  question?: string | null;
}

const notes: Field = { id: 'notes', isText: true };
const files: Field = { id: 'files', isText: false };

/** The company's questions, or free notes and files where it has none. */
export function fieldsOf(form: CheckInForm | null): Field[] {
  if (!form) return [notes, files];
  return withoutGaps(form.checkInOutFormFields).map(({ check_in_out_form_field_id, name, type }) => ({
    id: check_in_out_form_field_id ?? '',
    isText: type === 'text',
    question: name,
  }));
}

/** Every written question has its answer, if only the empty text. */
const answersTo = (form: CheckInForm, texts: Visit['texts']) =>
  fieldsOf(form)
    .filter(({ isText }) => isText)
    .map(({ id }) => ({ id: null, check_in_out_form_field_id: id, answer: texts[id] ?? '' }));

/**
 * What a check-in or check-out is about: the check-in to close, or today's record with the check-ins that it has. One more, and
 * the next is another one.
 */
export function subjectOf(way: Way, { checkInOutsInfo, checkInOutSettings }: CheckInFields) {
  if (way === 'out') return openCheckInId(checkInOutsInfo);
  const { id } = checkInOutSettings.data;
  // What the store holds may be of an earlier day.
  const last = checkInOutsInfo.id === id ? checkInOutsInfo.checkIns.at(-1) : undefined;
  return `${id} ${last?.id}`;
}

/** The action that records the visit, with today's record or the open check-in that it belongs to. */
export function visitAction(way: Way, visit: Visit, { auth, user }: Slices) {
  const { checkInOutForm: form, data: today } = user.checkInOutSettings;
  const { coords, mocked } = visit.position;
  const { location_id, sub_location_id, texts, attachments, projectId, onRecorded } = visit;
  const answers = form?.checkInOutFormFields ? answersTo(form, texts) : undefined;
  const record = {
    lng: coords.longitude,
    lat: coords.latitude,
    locationMocked: mocked,
    location_id,
    sub_location_id,
    validate_against_location: location_id !== null,
    description: form ? undefined : (texts[notes.id] ?? null),
    attachments,
    onRecorded,
    isAuthFlex: isFlexible(auth.userProfile),
  };
  return way === 'in'
    ? checkInAction({ ...record, sign_in_id: today.id, checkIn_form_answers: answers, projectId })
    : checkOutAction({
        ...record,
        check_in_id: openCheckInId(user.checkInOutsInfo),
        checkOut_form_answers: answers,
      });
}
