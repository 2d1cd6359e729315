import { isAlike } from '@/api/alike';
import type { VariablesOf } from '@/api/graphql';
import { textKey } from '@/foundation/i18n';
import { isForWholeDays } from '@/foundation/requestData';
import { timingOptions } from '@/foundation/timingLabel';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type DayType, halfDayPayments, isCustomLeave, isHalf, type LeavePayment } from '../leaveKinds';
import { momentOf, momentText, type RecordedWork, windowOf, workMeant } from '../moments';
import type { DayAnswer, DayRecord, editAttendanceMutation } from './dayDocuments';

export interface EditAttendanceFormState {
  signInOutId: string | null;
  /** One of the options, or what else the service calls the day. */
  status: string | null;
  dayType: DayType;
  /** How the half without work is booked. */
  daySubType: string | null;
  workTimingId: string | null;
  /** Days are "YYYY-MM-DD", times "HH:mm" or empty. */
  signInDate: string;
  signInTime: string;
  signOutDate: string;
  signOutTime: string;
  fromHome: boolean;
  customLeavePaymentType: LeavePayment;
  /** The request type of a leave. */
  leaveType: string | null;
  costCenter: string | null;
}

/** Only what differs from what was written down. */
export type Edits = Partial<EditAttendanceFormState>;

const attended = { value: 'attended', label: textKey('attended') };
const leave = { value: 'Leave', label: textKey('leave') };
const absent = { value: 'Absent', label: textKey('absent') };
const holiday = { value: 'Holiday', label: textKey('holiday') };
const dayOff = { value: 'Day Off', label: textKey('Day Off') };

/** What a day can be turned into, by what its shift comes from. */
export function statusOptions(source: DayRecord['getSignInConfigType']) {
  if (source?.__typename === 'Exception' && !source.assignment?.treat_as_normal) return [attended, absent];
  return source ? [attended, leave, absent, holiday, dayOff] : [attended, leave, absent, dayOff];
}

function statusOf(record: DayRecord, leaves: DayAnswer['availableRequests']) {
  const { day_type, day_sub_type, sign_in_time, status } = record;
  const isLeave = withoutGaps(leaves).some(({ id }) => id === day_sub_type);
  if (day_type === 'normal' && day_sub_type && isLeave) return leave.value;
  if (sign_in_time || status === 'Ontime') return attended.value;
  return status?.toLowerCase() === 'absent' ? absent.value : status;
}

const dayTypes: Partial<Record<string, DayType>> = { '1st_half': '1st_half', '2nd_half': '2nd_half' };

/** The form as it begins: what is written down about the day. */
export function formOf(
  record: DayRecord,
  { availableRequests }: Pick<DayAnswer, 'availableRequests'>,
): EditAttendanceFormState {
  const signIn = momentOf(record.sign_in_time, record.date ?? '');
  const signOut = momentOf(record.sign_out_time, record.date ?? '');
  const dayType = dayTypes[record.day_type ?? ''] ?? 'normal';
  const status = statusOf(record, availableRequests);
  // Nobody finds it among those that a leave can have.
  const isOtherTiming = status === leave.value && record.work_timing?.type === 'half';
  return {
    signInOutId: record.id,
    status,
    dayType,
    daySubType: record.day_sub_type || null,
    workTimingId: isOtherTiming ? null : (record.work_timing?.id ?? null),
    signInDate: signIn.day,
    signInTime: signIn.time,
    signOutDate: signOut.day,
    signOutTime: signOut.time,
    fromHome: Number(record.from_home) === 1,
    customLeavePaymentType: record.custom_leave_payment_type === 'unpaid' ? 'unpaid' : 'paid',
    // On a half day that is how its half is booked.
    leaveType:
      dayType === 'normal' && isForWholeDays(record.day_sub_type) ? record.day_sub_type || null : null,
    costCenter: record.cost_center?.id ?? null,
  };
}

type Timings = Pick<DayAnswer, 'work_timings_menu' | 'half_work_timings_menu'>;

/** When the day was worked by the record, and when the chosen timing takes sign-ins. */
export function recordedWork(record: DayRecord, menus: Timings, workTimingId: string | null): RecordedWork {
  const { work_timings_menu, half_work_timings_menu } = menus;
  return {
    day: record.date ?? '',
    start: record.sign_in_time,
    end: record.sign_out_time,
    ...windowOf(workTimingId, [record.work_timing], work_timings_menu, half_work_timings_menu),
  };
}

/** The form with what the manager has changed. A day that was not picked follows from the time beside it. */
export function editedForm(record: DayRecord, answer: DayAnswer, changes: Edits): EditAttendanceFormState {
  const form = { ...formOf(record, answer), ...changes };
  const { start, end } = workMeant(recordedWork(record, answer, form.workTimingId), {
    start: { day: changes.signInDate, time: changes.signInTime },
    end: { day: changes.signOutDate, time: changes.signOutTime },
  });
  return { ...form, signInDate: start.day, signOutDate: end.day };
}

/** A leave takes the whole day, and its timing is one for whole days. */
const hasHalfTiming = ({ status, dayType }: EditAttendanceFormState) =>
  isHalf(dayType) && status !== leave.value;

const notBooked = { daySubType: null, customLeavePaymentType: 'paid' } as const;

/** What a change of some fields brings along. Whoever goes back to what was written down finds all of it again. */
function consequencesOf(form: EditAttendanceFormState, changed: Edits, recorded: EditAttendanceFormState) {
  const next = { ...form, ...changed };
  const { daySubType, customLeavePaymentType } = next.status === recorded.status ? recorded : notBooked;
  const workTimingId = hasHalfTiming(next) === hasHalfTiming(recorded) ? recorded.workTimingId : null;
  return {
    ...(next.status !== form.status && { daySubType, customLeavePaymentType }),
    // The timings of both halves are the same.
    ...(hasHalfTiming(next) !== hasHalfTiming(form) && { workTimingId }),
  };
}

/** What the manager has changed by now. What makes no difference to the day as it was written down is no change. */
export function editsAfter(record: DayRecord, answer: DayAnswer, edits: Edits, changed: Edits): Edits {
  const form = editedForm(record, answer, edits);
  const all = { ...edits, ...consequencesOf(form, changed, formOf(record, answer)), ...changed };
  const edited = editedForm(record, answer, all);
  return Object.keys(all).reduce<Edits>((left, field) => {
    const others = Object.fromEntries(Object.entries(left).filter(([one]) => one !== field));
    return isAlike(editedForm(record, answer, others), edited) ? others : left;
  }, all);
}

/** A leave is of some type: nobody's day is stored without one. */
export const lacksLeaveType = ({ status, leaveType }: EditAttendanceFormState) =>
  status === leave.value && !leaveType;

interface Offered {
  allowCostCenter: boolean;
  isHome?: boolean;
}

/** Which fields are drawn, of those that not every day has. */
export function drawnIn(form: EditAttendanceFormState, { allowCostCenter, isHome }: Offered) {
  const isAttended = form.status === attended.value;
  const isAbsent = form.status === absent.value;
  const isLeave = form.status === leave.value;
  const isFree = form.status === holiday.value || form.status === dayOff.value;
  const isWorkDay = isAttended || isAbsent;
  return {
    dayType: isWorkDay,
    workTimingId: isWorkDay || isLeave,
    daySubType: isLeave || (isWorkDay && isHalf(form.dayType)),
    signInTime: isAttended,
    signOutTime: isAttended,
    costCenter: allowCostCenter && (isAttended || isLeave || isFree),
    fromHome: isAttended && isHome,
    customLeavePaymentType: isLeave && isCustomLeave(form.leaveType),
  };
}

type EditAttendanceInput = VariablesOf<typeof editAttendanceMutation>['input'];

/** Each status says another part of the form; null takes away what was written down before. */
export function serializeEditAttendanceVariables(form: EditAttendanceFormState): EditAttendanceInput {
  const { status, signInOutId, dayType, workTimingId, leaveType, costCenter: cost_center_id } = form;
  const isKnownHalf = halfDayPayments.some(({ value }) => value === form.daySubType);
  const day = {
    status,
    signInOutId,
    dayType: 'normal',
    daySubType: null,
    workTimingId: null,
    signInTime: null,
    signOutTime: null,
    fromHome: null,
    customLeavePaymentType: null,
  };
  const workDay = {
    ...day,
    dayType,
    daySubType: isHalf(dayType) && isKnownHalf ? form.daySubType : null,
    workTimingId,
  };

  switch (status) {
    case attended.value:
      return {
        ...workDay,
        signInTime: momentText({ day: form.signInDate, time: form.signInTime }),
        signOutTime: momentText({ day: form.signOutDate, time: form.signOutTime }),
        fromHome: form.fromHome,
        cost_center_id,
      };
    case absent.value:
      return workDay;
    case leave.value:
      return {
        ...day,
        daySubType: leaveType,
        workTimingId,
        customLeavePaymentType: isCustomLeave(leaveType) ? form.customLeavePaymentType : null,
        cost_center_id,
      };
    case holiday.value:
    case dayOff.value:
      return { ...day, cost_center_id };
  }
}

type WorkTimings = DayAnswer['work_timings_menu'];

/** The timings of one type, the day's own first when it is no longer offered. */
export function getMainWorkTimingsOptionsFromWorkTimingMenu(
  menu: WorkTimings,
  current: DayRecord['work_timing'],
  type: 'normal' | 'half' = 'normal',
) {
  const offered = withoutGaps(menu);
  if (offered.length === 0) return [];
  const isOutdated = current?.archived && current.type === type;
  return timingOptions(isOutdated ? [current, ...offered] : offered);
}
