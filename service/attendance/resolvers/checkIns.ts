/*
 * Handles check-ins, the visits made to places while signed in, and open check-ins, which need no
 * shift. A visit is an entry on the open attendance record with a mark for its start and later one
 * for its end; both marks are built by markOf, which holds the common checks of position, place,
 * face and answers. Fixed and flexible hours share the same functions and differ in the name of
 * the answer's type. Open check-ins go into a list of the company instead.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import type {
  Attendance,
  CheckIn,
  CheckInMark,
  Company,
  Person,
  Position,
  QuestionForm,
} from '../../company';
import { type Context, caller } from '../../context';
import { exception, invalid, RefusedMember, refusal } from '../../errors';
import { questionForms } from '../../hiring/work';
import { formAnswer, officeAnswer, userAnswer } from '../../people/people';
import { callerWith } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import { openCheckInOf, openRecord } from '../day';
import { officesAround } from '../places';
import { timingOf } from '../shifts';
import { checkInAnswer } from './records';

/** Positions are texts in check-ins. */
function positionOf({ lat, lng }: { lat?: string | null; lng?: string | null }): Position {
  // A missing coordinate becomes an empty text, which parses to NaN and is refused, while a real 0
  // passes. The error is filed under input.lat whichever of the two is wrong.
  const position = { lat: Number.parseFloat(lat ?? ''), lng: Number.parseFloat(lng ?? '') };
  if (Number.isFinite(position.lat) && Number.isFinite(position.lng)) return position;
  throw invalid({ 'input.lat': ['The position is not valid.'] });
}

function verifyLocation(
  { input }: { input?: Input<'VerifyMyLocationInput'> },
  context: Context,
): Answer<'VerifyLocationUnion'> {
  const { company } = context;
  const record = openRecord(company, caller(context));
  if (!record) throw exception('You need to sign in before you check in');
  // Only a check-out needs an open check-in; other types, or none, go on with just the running
  // shift.
  if (input?.type === 'check_out' && !openCheckInOf(record)) throw exception('You have no open check-in');
  const { here, near } = officesAround(company.workplaces, positionOf(input ?? {}));
  // With the closest office 400 m away nothing is here but something is near, so the answer is
  // surroundedOffices. At 1200 m both lists are empty and the answer is availableOffices with no
  // entries. Either list runs from the closest office outwards.
  const isOnlyNear = here.length === 0 && near.length > 0;
  return {
    __typename: 'AvailableOrSurroundedOffices',
    responseType: isOnlyNear ? 'surroundedOffices' : 'availableOffices',
    offices: (isOnlyNear ? near : here).map((office) => officeAnswer(company, office)),
  };
}

/** The profile's own setting decides alone; otherwise the work timing does, and flexible hours ask for none. */
function needsFace(company: Company, person: Person, record: Attendance, way: 'in' | 'out') {
  const { checkInFaces } = person.profile;
  // The profile can differ between coming and going; the timing below knows only office and home
  // and treats both ways alike.
  if (checkInFaces) return checkInFaces[way];
  if (person.isFlexible) return false;
  const timing = timingOf(company, record);
  return (record.isRemote ? timing?.needsFaceAtHome : timing?.needsFace) ?? false;
}

interface FormAnswer {
  questionId?: string | null;
  answer?: string | null;
}

/**
 * One answer to a question outside the form refuses them all. Without a form any answer is
 * therefore refused, while an empty list passes. An answer of null is kept as an empty text.
 */
function answersTo(form: QuestionForm | undefined, answers: FormAnswer[]) {
  return answers.map(({ questionId, answer }) => {
    const question = form?.questions.find(({ id }) => id === questionId);
    if (!question) throw invalid({ 'input.answers': ['The question does not belong to the form.'] });
    return { questionId: question.id, answer: answer ?? '' };
  });
}

/** What check-ins and check-outs, fixed and flexible, have in common. */
type Visit = Pick<
  Input<'CheckInInput'>,
  'lat' | 'lng' | 'location_id' | 'sub_location_id' | 'validate_against_location' | 'description' | 'face'
>;

/**
 * The parts that differ between the two ways: each has its own form, and the inputs name their
 * answers and files differently.
 */
interface VisitPapers {
  form: QuestionForm | undefined;
  answers: Input<'CheckInInput'>['checkIn_form_answers'];
  files: Input<'CheckInInput'>['checkin_files'];
  needsFace: boolean;
}

function markOf(company: Company, visit: Visit, papers: VisitPapers): CheckInMark {
  const position = positionOf(visit);
  const office = company.workplace(visit.location_id);
  // The chosen office is measured alone, so being at another office does not count. An unknown or
  // missing location_id is never there, which matters only if the input asks for validation;
  // otherwise the mark is kept without a workplace.
  const isThere = office && officesAround([office], position).here.length > 0;
  if (visit.validate_against_location && !isThere) {
    throw new RefusedMember('InvalidLocationException', 'You are not at this workplace');
  }
  const face = company.keepInlineFile('face', visit.face);
  if (papers.needsFace && !face) throw exception('A photo of your face is required');
  const answers = withoutGaps(papers.answers).map(({ check_in_out_form_field_id: questionId, answer }) => ({
    questionId,
    answer,
  }));
  // Properties are evaluated in order, so a wrong answer throws before the attachments are kept.
  return {
    at: company.now(),
    position,
    workplaceId: office?.id,
    placeId: visit.sub_location_id ?? undefined,
    faceId: face?.id,
    note: visit.description ?? undefined,
    answers: answersTo(papers.form, answers),
    fileIds: company.keepAttachments(papers.files),
  };
}

function checkIn(input: Input<'CheckInInput'>, context: Context) {
  const { company } = context;
  const person = caller(context);
  const { profile } = person;
  const record = openRecord(company, person);
  if (!profile.allowsCheckIns) throw exception('You are not allowed to check in');
  // The sign_in_id is optional, but one that is given must be that of the open record, so that a
  // visit meant for an earlier shift does not land on the current one.
  if (!record || (input.sign_in_id && input.sign_in_id !== record.id)) {
    throw exception('You need to sign in before you check in');
  }
  // A record has at most one open check-in at a time, which lets checkOut find its entry without
  // being given an id.
  if (openCheckInOf(record)) throw new RefusedMember('OpenCheckInException', 'You are already checked in');
  const project = company.projects.find(({ id }) => id === input.project_id);
  if (input.project_id && !project) throw exception('This project is not yours');
  // The mark is built before the entry is added, so a refusal for place, face or answers leaves
  // the record's list as it was.
  const mark = markOf(company, input, {
    form: profile.checkInForm,
    answers: input.checkIn_form_answers,
    files: input.checkin_files,
    needsFace: needsFace(company, person, record, 'in'),
  });
  const entry: CheckIn = { id: company.nextId(), in: mark, projectId: project?.id };
  record.checkIns.push(entry);
  return checkInAnswer(company, record, entry);
}

function checkOut(input: Input<'CheckOutInput'>, context: Context) {
  const { company } = context;
  const person = caller(context);
  const record = openRecord(company, person);
  const entry = openCheckInOf(record);
  // The permission for check-ins is not asked again here, so a visit already begun can be ended
  // after it has been withdrawn.
  if (!record || !entry || (input.check_in_id && input.check_in_id !== entry.id)) {
    throw exception('You have no open check-in');
  }
  // The end is assigned only once markOf has returned; if it throws, the check-in stays open and
  // can be tried again.
  entry.out = markOf(company, input, {
    form: person.profile.checkOutForm,
    answers: input.checkOut_form_answers,
    files: input.checkout_files,
    needsFace: needsFace(company, person, record, 'out'),
  });
  return checkInAnswer(company, record, entry);
}

export const checkInQueries: Queries = {
  verify_my_location: verifyLocation,
  flex_verify_my_location: verifyLocation,

  checkInOutForms(_: never, context) {
    const { company } = context;
    // Called only for its refusal; the person it returns is not needed.
    callerWith(context, 'ADD_EDIT_DELETE_EMPLOYEES', 'BUSINESS_PARTNER_PRIVILEGES');
    return questionForms(company).map((form) => formAnswer(company, form));
  },

  user({ id }: { id?: string | null }, context) {
    const asking = caller(context);
    const person = context.company.person(id ?? asking.id);
    if (!person) throw refusal('Employee not found');
    // Looking up oneself, with or without an id, needs no right.
    if (person !== asking) callerWith(context, 'VIEW_EMPLOYEES', 'BUSINESS_PARTNER_PRIVILEGES');
    return userAnswer(context.company, person);
  },
};

export const checkInMutations: Mutations = {
  check_in: ({ input }: { input: Input<'CheckInInput'> }, context) => ({
    __typename: 'CheckIn',
    ...checkIn(input, context),
  }),

  // The flexible input calls the record's id clockin_id; it is passed on as sign_in_id so that
  // checkIn compares it with the open record.
  flex_check_in: ({ input }: { input: Input<'FlexCheckInInput'> }, context) => ({
    __typename: 'FlexCheckIn',
    ...checkIn({ ...input, sign_in_id: input.clockin_id }, context),
  }),

  check_out: ({ input }: { input: Input<'CheckOutInput'> }, context) => ({
    __typename: 'CheckIn',
    ...checkOut(input, context),
  }),

  flex_check_out: ({ input }: { input: Input<'FlexCheckOutInput'> }, context) => ({
    __typename: 'FlexCheckIn',
    ...checkOut(input, context),
  }),

  async open_check_in({ input }: { input: Input<'OpenCheckInInput'> }, context) {
    const { company } = context;
    const person = callerWith(context, 'SEND_OPEN_CHECK_IN');
    const { openCheckInForm: form, allowsOpenCheckIns, openCheckInNeedsFace } = person.profile;
    if (!allowsOpenCheckIns) throw refusal('You are not allowed to send open check-ins');
    const face = company.keepInlineFile('face', input.face);
    if (openCheckInNeedsFace && !face) throw refusal('A photo of your face is required');
    const files = withoutGaps(input.open_check_in_files);
    // Without a form this is undefined, and no file is demanded.
    const needsFile = form?.questions.some(({ type, isRequired }) => type === 'attachment' && isRequired);
    if (needsFile && files.length === 0) {
      throw invalid({ 'input.open_check_in_files': ['Please upload the required attachment'] });
    }
    const answers = withoutGaps(input.open_check_in_form_answers).map((entry) => ({
      questionId: entry.open_check_in_form_field_id,
      answer: entry.answer,
    }));
    // Position and answers are evaluated before the uploads are awaited, so wrong input fails
    // before any file is stored. The time is also taken beforehand, so a slow upload does not
    // shift it.
    const entry = {
      id: company.nextId(),
      personId: person.id,
      at: company.now(),
      position: positionOf(input),
      note: input.notes ?? undefined,
      answers: answersTo(form, answers),
      fileIds: await Promise.all(files.map((file) => company.keepUpload(file))),
      faceId: face?.id,
    };
    // Reached only when every upload has succeeded; a single failure rejects the whole request and
    // no entry is listed.
    company.openCheckIns.push(entry);
    return { id: entry.id, user_id: person.id, datetime: entry.at, ...entry.position };
  },
};
