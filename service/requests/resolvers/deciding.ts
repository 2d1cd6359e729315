/*
 * Accepts, rejects and corrects requests on a manager's behalf. A decision on an existing request
 * first goes through decidable, which finds it and tests the caller's reach, and then changes the
 * request in place. The special acceptances for days off, shifts and overtime do their own checks
 * and then join the common path in accepted, which calls decidable once more. Corrections are
 * different: they file a new request and settle it in one go. The changed request is then answered
 * in its fixed or flexible form.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { correctRecord, recordById } from '../../attendance/history';
import { workTimingAnswer } from '../../attendance/resolvers/records';
import { momentOf } from '../../clock';
import type { Context } from '../../context';
import { missingRight, question, RefusedMember, refusal } from '../../errors';
import { tellDecision } from '../../notifications/occasions';
import { isPaid } from '../../pay/adjustments/adjustments';
import { checkUnpaidRequest } from '../../pay/paid';
import { callerWith, peopleUnder, subjectOf } from '../../rights';
import type { Input, Mutations } from '../../types';
import { checkTimes, fileCorrection } from '../correcting';
import { accept, recordToCorrect, reject } from '../deciding';
import { acceptOwn } from '../filing';
import { overlapsOf } from '../overlap';
import { findRequest, type WishedShift } from '../request';
import { flexRequestAnswer, requestAnswer } from './answers';
import { wishedShift } from './filing';

/**
 * Taken from one form's input, and used as the type of the files for every form here.
 */
type Files = Input<'AnnualFullDayRequestInput'>['files'];

/** A request on which the caller may decide. */
function decidable(context: Context, id: string | null | undefined, isFlexible: boolean) {
  // The order decides which refusal is seen: the caller's rights first, then whether the request
  // exists, and the reach over its owner last.
  const { company } = context;
  const person = callerWith(context, 'MANAGE_EMPLOYEE_REQUESTS', 'BUSINESS_PARTNER_PRIVILEGES');
  const request = findRequest(company, id, isFlexible);
  if (!request) throw refusal('This request no longer exists');
  const owner = company.person(request.personId);
  // An owner who can't be found is refused just like one out of reach. The test compares objects,
  // not ids, so both sides must come from the same company's people.
  if (!owner || !peopleUnder(company, person, 'MANAGE_EMPLOYEE_REQUESTS').includes(owner))
    throw missingRight();
  // The person here is the caller who decides, not the employee who owns the request.
  return { request, person };
}

interface Decision {
  id?: string | null;
  files?: Files;
}

/**
 * Common path of the acceptances. The attachments are kept after accept, so a request that it
 * refuses by throwing leaves no files behind.
 */
function accepted(context: Context, { id, files }: Decision, isFlexible: boolean) {
  const { company } = context;
  const { request, person } = decidable(context, id, isFlexible);
  accept(company, request, person);
  tellDecision(company, request, person);
  // New files are added after those already on the request: ['a'] with a newly kept 'b' becomes
  // ['a', 'b']. Assigning only the new ones would lose what the employee attached.
  request.fileIds = [...(request.fileIds ?? []), ...company.keepAttachments(files)];
  return request;
}

/**
 * Same order as in accepted, deciding first and telling afterwards, but with no files to keep.
 */
function rejected(context: Context, id: string | undefined, isFlexible: boolean) {
  const { request, person } = decidable(context, id, isFlexible);
  reject(context.company, request, person);
  tellDecision(context.company, request, person);
  return request;
}

interface DayOffDecision {
  /**
   * A true swalValue is the caller's yes to the question about another request on the day.
   */
  input: { id?: string | null; swalValue?: boolean | null };
  files?: Files;
}

/** Asks first when the employee wants something else of that day too. */
function acceptedDayOff(context: Context, { input, files }: DayOffDecision, isFlexible: boolean) {
  // The reach is tested before the overlap is looked at, so that a caller without it learns
  // nothing about the employee's other requests.
  const { request } = decidable(context, input.id, isFlexible);
  // The first call, without swalValue, gets the question if there are different requests; the same
  // call with true skips the test and accepts.
  if (!input.swalValue && overlapsOf(context.company, request).different.length > 0) {
    throw question('This employee has another request on this day');
  }
  return accepted(context, { id: input.id, files }, isFlexible);
}

/** The manager may change the shift on the way. */
function acceptedShift(context: Context, decision: Decision, shift: WishedShift, isFlexible: boolean) {
  // Tested here as well as in accepted, because the shift is written to the request before
  // accepted is reached.
  const { request } = decidable(context, decision.id, isFlexible);
  const known = request.shift;
  const assignmentTemplateId = known?.assignmentTemplateId;
  // An empty timing id means that the manager picked none, and || then keeps the one asked for: ''
  // with a known '7' gives '7', and with nothing known ''. The assignment template always stays
  // the request's own. The new shift must be in place before accepting, so that accept works with
  // it.
  request.shift = { ...shift, assignmentTemplateId, timingId: shift.timingId || (known?.timingId ?? '') };
  return accepted(context, decision, isFlexible);
}

interface OvertimeDecision extends Decision {
  interval_in_time?: string | null;
  payable_at?: string | null;
  /**
   * Sent as true to let hours above the limit pass.
   */
  force_confirm?: boolean | null;
}

/**
 * Compared as text, which gives the right order only because both sides have two-digit hours and
 * minutes.
 */
const mostOvertime = '04:00';

/** "2:5" is two hours and five minutes. */
const hoursOf = (typed: string | null | undefined) =>
  typed
    ?.split(':')
    .slice(0, 2)
    .map((part) => part.padStart(2, '0'))
    .join(':');

/** More than a day's limit is paid only on purpose. */
function acceptedOvertime(context: Context, decision: OvertimeDecision, isFlexible: boolean) {
  const { interval_in_time, payable_at: day, force_confirm: isForced } = decision;
  // Seconds are dropped and both parts padded, so '3:30:00' becomes '03:30'.
  const hours = hoursOf(interval_in_time);
  // Padding never shortens, so '100:00' fails the pattern. So do '2', which has no minutes, and
  // '2:75'.
  if (!hours || !/^\d{2}:[0-5]\d$/.test(hours) || !day)
    throw refusal('Overtime needs its hours and a payable date');
  // '04:00' itself passes and '04:01' doesn't. The refusal carries force_confirm, the flag that
  // the next call must send to get through.
  if (hours > mostOvertime && !isForced) {
    throw refusal('Max over time per day', { parameters: { force_confirm: true } });
  }
  const { request } = decidable(context, decision.id, isFlexible);
  const isPaidIn = (payrollAt: string | undefined) => payrollAt && isPaid(context.company, { payrollAt });
  // Both ends are tested: overtime can't leave a payroll that is paid, nor be moved into one. Both
  // tests come before accepted, so a refused date leaves a pending request pending.
  if (isPaidIn(request.overtime?.payableAt)) throw refusal('It is paid already');
  if (isPaidIn(day)) throw refusal('The payroll of this month is paid already');
  // Only a pending request is accepted and told about. With any other status the call just sets
  // the payable hours and date, without a second notice.
  if (request.status === 'Pending') accepted(context, decision, isFlexible);
  const payableHours = `${hours}:00`;
  // The order of the spread matters. The request's own hours override the granted ones, while the
  // payable values come last and win: '03:00:00' asked and '2:30' granted keeps hours at
  // '03:00:00' with '02:30:00' payable. With no overtime stored, both are '02:30:00'.
  request.overtime = { hours: payableHours, ...request.overtime, payableHours, payableAt: day };
  return request;
}

interface CorrectionForm {
  id?: string | null;
  emp_id?: string | null;
  /**
   * Only 1 means yes here and in from_field; null or any other number counts as no.
   */
  home?: number | null;
  from_field?: number | null;
  files?: Files;
}

/**
 * Files a correction and settles it within the same call, so it doesn't go through decidable. The
 * id names an attendance record, not a request, and may be missing. Only the flexible caller puts
 * isFlexible in times.
 */
function correction(
  context: Context,
  { id, emp_id, home, from_field, files }: CorrectionForm,
  times: { start?: string; end?: string; isFlexible?: boolean },
) {
  const { company } = context;
  const person = subjectOf(context, emp_id, 'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF');
  const filedBy = callerWith(
    context,
    'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS',
    'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF',
  );
  const request = fileCorrection(company, person, filedBy, {
    ...times,
    recordId: id ?? undefined,
    isRemote: home === 1,
    isInField: from_field === 1,
  });
  // This must come before tellDecision, which then finds the request as acceptOwn left it. Files
  // are kept only once neither filing nor accepting has thrown.
  acceptOwn(company, request, filedBy);
  request.fileIds = company.keepAttachments(files);
  tellDecision(company, request, filedBy);
  return request;
}

export const decidingMutations: Mutations = {
  // A request whose day has a record to correct isn't accepted here. The refusal hands over what a
  // correction needs: the record's id, the request's type and the first half-day timing, if there
  // is one. Edit_Attendance_And_Accept_Request then does both at once.
  accept_request(decision: Decision, context) {
    const { company } = context;
    const { request } = decidable(context, decision.id, false);
    const record = recordToCorrect(company, request);
    if (record) {
      const timing = company.timings.find(({ isHalf }) => isHalf);
      throw new RefusedMember('EditAttendanceAndAcceptRequestException', 'This day was worked in full', {
        messageForEdit: 'The attendance of this day must be corrected first',
        SignInId: record.id,
        RequestTypeId: request.typeId,
        workTiming: timing && workTimingAnswer(timing),
      });
    }
    return requestAnswer(company, accepted(context, decision, false));
  },

  // Goes straight to the acceptance, without asking recordToCorrect as the fixed form does.
  accept_flex_request: (decision: Decision, context) =>
    flexRequestAnswer(context.company, accepted(context, decision, true)),

  accept_day_off_request: (decision: DayOffDecision, context) =>
    requestAnswer(context.company, acceptedDayOff(context, decision, false)),

  accept_flex_day_off_request: (decision: DayOffDecision, context) =>
    flexRequestAnswer(context.company, acceptedDayOff(context, decision, true)),

  accept_overtime: (decision: OvertimeDecision, context) =>
    requestAnswer(context.company, acceptedOvertime(context, decision, false)),

  accept_overtime_flex: (decision: OvertimeDecision, context) =>
    flexRequestAnswer(context.company, acceptedOvertime(context, decision, true)),

  accept_change_shift_request: (
    { input, files }: { input: Input<'AcceptRequestChangeShiftInput'>; files?: Files },
    context,
  ) => {
    // The list may be missing and so may single entries in it, hence the optional chaining and
    // withoutGaps.
    const otherTimingIds = withoutGaps(input.alternative_workTimings?.map((other) => other?.work_timing_id));
    const shift = { ...wishedShift(input, input.workTimeId), otherTimingIds };
    return requestAnswer(context.company, acceptedShift(context, { id: input.id, files }, shift, false));
  },

  accept_flex_change_shift_request: (
    { input, files }: { input: Input<'AcceptFlexRequestChangeShiftInput'>; files?: Files },
    context,
  ) => {
    // The flexible form names a day template in place of a work timing, and has no alternatives.
    const shift = wishedShift(input, input.WorkDayTemplateId);
    return flexRequestAnswer(context.company, acceptedShift(context, { id: input.id, files }, shift, true));
  },

  reject_request: ({ id }: Decision & { id?: string }, context) =>
    requestAnswer(context.company, rejected(context, id, false)),

  reject_flex_request: ({ id }: Decision & { id?: string }, context) =>
    flexRequestAnswer(context.company, rejected(context, id, true)),

  Edit_Attendance_And_Accept_Request(
    { input }: { input: Input<'EditAttendanceAndAcceptRequestInput'> },
    context,
  ) {
    const { company } = context;
    // The input names both a request and a record, and decidable covers only the request.
    const { request } = decidable(context, input.RequestId, false);
    checkUnpaidRequest(company, request);
    const record = recordById(company, input.signInOutId);
    const start = momentOf(input.signInTime);
    // The record must belong to the request's owner; otherwise reach over one employee would open
    // the days of another. An unknown record fails the same comparison. A start is required, while
    // the end may be missing as far as this line goes.
    if (record?.personId !== request.personId || !start) throw refusal('There is no such day to correct');
    const end = momentOf(input.signOutTime);
    checkTimes(company, { recordId: record.id, start, end });
    // Accepting comes after the checks on pay, owner and times, so a bad time leaves the request
    // undecided. The record is changed only once accepting has gone through.
    accepted(context, { id: request.id }, false);
    // The half and the leave type come from the request, not the input, so the corrected day
    // matches the leave just accepted. An empty timing id keeps the record's own.
    correctRecord(company, record, {
      timingId: input.workTimingId || record.timingId,
      half: request.half,
      leaveTypeId: request.typeId,
      in: start,
      out: end,
    });
    return requestAnswer(company, request);
  },

  edit_attendance_request: ({ input }: { input: Input<'EditAttendanceRequestInput'> }, context) =>
    requestAnswer(
      context.company,
      correction(context, input, { start: momentOf(input.sign_in_time), end: momentOf(input.sign_out_time) }),
    ),

  // The answer is wrapped in a payload of its own, where the fixed form gives the request bare.
  flexEditAttendanceRequest: ({ input }: { input: Input<'FlexEditAttendanceRequestInput'> }, context) => ({
    __typename: 'FlexEditAttendance',
    flex_request: flexRequestAnswer(
      context.company,
      correction(context, input, {
        isFlexible: true,
        start: momentOf(input.clock_in_time),
        end: momentOf(input.clock_out_time),
      }),
    ),
  }),
};
