import { duration, timeOnDial } from '../../clock';
import type {
  Attendance,
  CheckIn,
  CheckInMark,
  Company,
  Mark,
  Punch,
  Workplace,
  WorkTiming,
} from '../../company';
import { fileAnswer, officeAnswer, userAnswer } from '../../people/people';
import type { Answer } from '../../types';
import { minutesOf, openCheckInOf } from '../day';
import { hasPendingCorrection, leaveOf, statusOf } from '../history';
import { timingOf } from '../shifts';

export const flag = (value: boolean | undefined) => (value ? 1 : 0);

function subPlaceAnswer(company: Company, mark: Mark | undefined): Answer<'SubLocation'> | null {
  const office = company.workplace(mark?.workplaceId);
  const place = office?.places.find(({ id }) => id === mark?.placeId);
  return office && place ? { ...place, office_id: office.id } : null;
}

export function placeNames(company: Company, mark: Mark | undefined) {
  const office = company.workplace(mark?.workplaceId);
  return { office: office?.name, place: office?.places.find(({ id }) => id === mark?.placeId)?.name };
}

const officeOf = (company: Company, mark: Mark | undefined) =>
  officeAnswer(company, company.workplace(mark?.workplaceId));

export function placeChoices(offices: Workplace[]): Answer<'OfficeWithSubLocations'>[] {
  return offices.map(({ id, name, places }) => ({
    office: { id, name },
    subLocations: places.map((place) => ({ ...place, office_id: id })),
  }));
}

export const choiceAnswer = (offices: Workplace[]) => ({
  __typename: 'GroupOfOfficesWithSubLocations' as const,
  listOfOffices: placeChoices(offices),
});

function formAnswers(company: Company, mark: CheckInMark | undefined): Answer<'CheckInOutFormAnswer'>[] {
  const questions = company.people.flatMap(({ profile }) => [
    ...(profile.checkInForm?.questions ?? []),
    ...(profile.checkOutForm?.questions ?? []),
  ]);
  return (mark?.answers ?? []).map(({ questionId, answer }) => ({
    id: questionId,
    answer,
    checkInOutFormField: { id: questionId, name: questions.find(({ id }) => id === questionId)?.name },
  }));
}

export function checkInAnswer(company: Company, record: Attendance, checkIn: CheckIn) {
  const { in: start, out: end } = checkIn;
  return {
    id: checkIn.id,
    sign_in_id: record.id,
    check_in_time: start.at,
    check_in_description: start.note,
    check_in_lat: start.position?.lat,
    check_in_lng: start.position?.lng,
    checkInOffice: officeOf(company, start),
    checkInSpace: officeOf(company, start),
    checkInLocation: subPlaceAnswer(company, start),
    checkInFiles: start.fileIds.map((id) => fileAnswer(company, id) ?? null),
    checkInFormAnswers: formAnswers(company, start),
    check_out_time: end?.at,
    check_out_description: end?.note,
    check_out_lat: end?.position?.lat,
    check_out_lng: end?.position?.lng,
    checkOutOffice: officeOf(company, end),
    checkOutSpace: officeOf(company, end),
    checkOutLocation: subPlaceAnswer(company, end),
    checkOutFiles: (end?.fileIds ?? []).map((id) => fileAnswer(company, id) ?? null),
    checkOutFormAnswers: formAnswers(company, end),
    project: company.projects.find(({ id }) => id === checkIn.projectId),
  };
}

const buttonStatus = (record: Attendance) => (openCheckInOf(record) ? 'checkout' : 'checkin');

export const workTimingAnswer = (timing: WorkTiming): Answer<'WorkTiming'> => ({
  id: timing.id,
  name: timing.name,
  work_timing_profile_type: timing.isHalf ? 'half' : 'normal',
  work_hours: timing.hours,
  weight: timing.isHalf ? 0.5 : 1,
  sign_in_req: true,
  sign_in_start_time: `${timing.from}:00`,
  sign_in_end_time: `${timing.until}:00`,
  archived: false,
  face_rekognition: timing.needsFace ?? false,
  home_face_rekognition: timing.needsFaceAtHome ?? false,
  apply_facial_challenge_to_sign_in: false,
});

/** What a day's shift comes from. */
function configurationOf(company: Company, record: Attendance): Answer<'SignInConfigType'> | null {
  const shift = company.person(record.personId)?.shifts.find(({ id }) => id === record.shiftId);
  if (
    shift?.configuration === 'ScheduleDetailEmployee' ||
    shift?.configuration === 'AttendanceProfileWorkTiming'
  ) {
    return { __typename: shift.configuration, id: shift.id };
  }
  return shift ? { __typename: 'Exception', id: shift.id, assignment: { treat_as_normal: true } } : null;
}

const dayTypes = { first: '1st_half', second: '2nd_half' };

/** A shift's record. */
export function signInOutAnswer(
  company: Company,
  record: Attendance,
): Answer<'Sign_in_out'> & { __typename: 'Sign_in_out' } {
  const person = company.person(record.personId);
  const timing = timingOf(company, record);
  const checkIns = record.checkIns.map((checkIn) => checkInAnswer(company, record, checkIn));
  const { half, leaveTypeId } = leaveOf(company, record);
  return {
    __typename: 'Sign_in_out',
    id: record.id,
    date: record.day,
    status: statusOf(company, record),
    day_type: half ? dayTypes[half] : 'normal',
    day_sub_type: leaveTypeId,
    custom_leave_payment_type: leaveTypeId && (record.isPaidLeave ? 'paid' : 'unpaid'),
    cost_center: company.costCenters.find(({ id }) => id === record.costCenterId),
    getSignInConfigType: () => configurationOf(company, record),
    emp_id: record.personId,
    employee: () => person && userAnswer(company, person),
    sign_in_time: record.in?.at,
    sign_out_time: record.out?.at,
    work_day_hours: record.out && duration(minutesOf(company, [record])),
    from_home: flag(record.isRemote),
    from_field: flag(record.isInField),
    auto_signed_out: record.out?.isAutomatic ?? false,
    signed_in_outside_specified_locations: record.in?.isElsewhere ?? false,
    signed_out_outside_specified_locations: record.out?.isElsewhere ?? false,
    signInSubLocation: subPlaceAnswer(company, record.in),
    signOutSubLocation: subPlaceAnswer(company, record.out),
    sign_in_lat: record.in?.position?.lat,
    sign_in_lng: record.in?.position?.lng,
    sign_out_lat: record.out?.position?.lat,
    sign_out_lng: record.out?.position?.lng,
    sign_in_face: fileAnswer(company, record.in?.faceId),
    sign_out_face: fileAnswer(company, record.out?.faceId),
    work_timing_id: record.timingId,
    work_timing: timing && workTimingAnswer(timing),
    canEdit: true,
    hasPendingEditAttendanceRequests: hasPendingCorrection(company, record),
    multiple_sign_ins: [],
    breakInOuts: record.breaks.map(({ id, from, to }) => ({
      id,
      date: record.day,
      break_in_time: from,
      break_out_time: to,
    })),
    penalties: [],
    checkIns,
    openCheckInOut: checkIns.filter(({ check_out_time }) => !check_out_time),
    checkInOutButtonStatus: buttonStatus(record),
    hasBioTimeLogs: false,
  };
}

/** A punch of a fingerprint device. */
export function punchAnswer(
  company: Company,
  punch: Punch,
): Answer<'BioTimeLog'> & { __typename: 'BioTimeLog' } {
  const person = company.person(punch.personId);
  const day = punch.at.slice(0, 10);
  const ofDay = company.punches.filter(
    ({ personId, at }) => personId === punch.personId && at.startsWith(day),
  );
  return {
    __typename: 'BioTimeLog',
    id: punch.id,
    date: day,
    user: () => person && userAnswer(company, person),
    punch_time: timeOnDial(punch.at),
    punch_id: punch.id,
    location: officeOf(company, punch),
    hasMultipleBioTimeLogs: ofDay.length > 1,
  };
}

/** The same on flexible hours. */
export function clockInAnswer(
  company: Company,
  record: Attendance,
): Answer<'Clockin'> & { __typename: 'Clockin' } {
  const ofDay = company.attendance.filter(
    ({ personId, day }) => personId === record.personId && day === record.day,
  );
  return {
    __typename: 'Clockin',
    id: record.id,
    order: ofDay.indexOf(record) + 1,
    clock_in_time: record.in?.at,
    clock_out_time: record.out?.at,
    working_time: record.in && record.out && duration(minutesOf(company, [record])),
    show_in_out: record.out ? 'clockIn' : 'Sign Out',
    clockInOffice: officeOf(company, record.in),
    clockOutOffice: officeOf(company, record.out),
    clockInSubLocation: subPlaceAnswer(company, record.in),
    clockOutSubLocation: subPlaceAnswer(company, record.out),
    clock_in_lat: record.in?.position?.lat,
    clock_in_lng: record.in?.position?.lng,
    clock_out_lat: record.out?.position?.lat,
    clock_out_lng: record.out?.position?.lng,
    hasPendingEditAttendanceRequests: hasPendingCorrection(company, record),
    checkIns: record.checkIns.map((checkIn) => checkInAnswer(company, record, checkIn)),
    checkInOutButtonStatus: buttonStatus(record),
  };
}
