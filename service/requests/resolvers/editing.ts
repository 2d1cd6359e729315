/*
 * Reads a single attendance day, and lets managers correct it or write one down by hand. Both
 * mutations test the reach over the employee and then the payroll, before anything is written.
 * Their forms differ in field names, so each is first brought to one common day entry, which goes
 * to rewriteDay or writeDay. The answer is built from the resulting record, after all changes to
 * it.
 */
import { recordById } from '../../attendance/history';
import { signInOutAnswer } from '../../attendance/resolvers/records';
import { momentOf } from '../../clock';
import type { Attendance, Company } from '../../company';
import { type Context, caller } from '../../context';
import { exception, missingRight, refusal } from '../../errors';
import { isPaidDay } from '../../pay/paid';
import { peopleUnder, type Right } from '../../rights';
import type { Input, Mutations, Queries } from '../../types';
import { type DayEntry, rewriteDay, writeDay } from '../editing';

/**
 * Holding either one is enough, because the people reached through each right are pooled.
 */
const editingRights: Right[] = ['EDIT_EMPLOYEE_ATTENDANCE', 'MANAGE_EMPLOYEE_ATTENDANCE'];

/** Somebody whose days the caller may correct, or write down. */
function editablePerson(context: Context, id: string | null | undefined, ...rights: Right[]) {
  // Further rights given by the caller of this function widen the circle; they don't add
  // conditions. An unknown person and one out of reach get the same refusal.
  const { company } = context;
  const person = company.person(id);
  const reached = [...editingRights, ...rights].flatMap((right) =>
    peopleUnder(company, caller(context), right),
  );
  if (!person || !reached.includes(person)) throw missingRight();
  return person;
}

/**
 * Called before a day is rewritten or written, so that attendance behind a paid payroll stays as
 * it was paid.
 */
function checkPayroll(company: Company, day: string) {
  if (isPaidDay(company, day)) throw refusal('The payroll of this day is already paid');
}

/**
 * Any other day type, or none, finds nothing here and so means no half at all.
 */
const halves: Partial<Record<string, Attendance['half']>> = { '1st_half': 'first', '2nd_half': 'second' };

/**
 * Null and left out mean the same in entryOf: attended, paid, not remote. Only the exact word
 * 'unpaid' makes a leave unpaid.
 */
interface DayForm {
  status?: string | null;
  dayType?: string | null;
  leaveTypeId?: string | null;
  payment?: string | null;
  timingId?: string | null;
  start?: string | null;
  end?: string | null;
  isRemote?: boolean | null;
}

/** What both forms say about a day, each under names of its own. */
const entryOf = (form: DayForm): DayEntry => ({
  status: form.status ?? 'attended',
  half: halves[form.dayType ?? ''],
  leaveTypeId: form.leaveTypeId ?? undefined,
  isPaidLeave: form.payment !== 'unpaid',
  timingId: form.timingId ?? undefined,
  start: momentOf(form.start),
  end: momentOf(form.end),
  isRemote: form.isRemote ?? false,
});

export const editingQueries: Queries = {
  signInOut({ id }: { id?: string | null }, context) {
    const { company } = context;
    const record = recordById(company, id);
    // An unknown id answers null, whereas editAttendance refuses it.
    if (!record) return null;
    // One's own day needs no right. For the days of others, reading is open to more rights than
    // editing is, and any one of the four will do.
    if (record.personId !== caller(context).id) {
      const rights: Right[] = [...editingRights, 'MANAGE_EMPLOYEE_REQUESTS', 'VIEW_ATTENDANCE_HISTORY_LOGS'];
      const reached = rights.flatMap((right) => peopleUnder(company, caller(context), right));
      if (!reached.some((person) => person.id === record.personId)) throw missingRight();
    }
    return signInOutAnswer(company, record);
  },

  cost_centers_menu(_: never, context) {
    caller(context);
    return { data: context.company.costCenters };
  },
};

export const editingMutations: Mutations = {
  editAttendance({ input }: { input: Input<'EditAttendanceInput'> }, context) {
    const { company } = context;
    const record = recordById(company, input.signInOutId);
    if (!record) throw refusal('There is no such day in the attendance history');
    // The reach is tested on the record's owner, as the input names only the record.
    editablePerson(context, record.personId);
    checkPayroll(company, record.day);
    const entry = entryOf({
      status: input.status,
      dayType: input.dayType,
      leaveTypeId: input.daySubType,
      payment: input.customLeavePaymentType,
      timingId: input.workTimingId,
      start: input.signInTime,
      end: input.signOutTime,
      isRemote: input.fromHome,
    });
    // Left out it stays, while null takes it away.
    if ('cost_center_id' in input) entry.costCenterId = input.cost_center_id ?? undefined;
    // Works on the very record that is answered next, so the two lines can't change places.
    rewriteDay(company, record, entry);
    return signInOutAnswer(company, record);
  },

  create_attendance_with_assignment({ input }: { input: Input<'SignInWithAssignmentInput'> }, context) {
    const { company } = context;
    const person = editablePerson(context, input.employee_id, 'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES');
    // The first ten characters are the year, month and day; a time after them is cut off.
    const day = input.date?.slice(0, 10);
    // Text order equals date order for days written year first. Today itself is allowed, and a
    // missing or empty date is refused too.
    if (!day || day > company.today()) {
      throw exception('Only a day that has come can be written down');
    }
    checkPayroll(company, day);
    const entry = entryOf({
      status: input.status,
      dayType: input.day_type,
      leaveTypeId: input.day_sub_type,
      payment: input.custom_leave_payment_type,
      timingId: input.work_timing_id,
      start: input.sign_in_time,
      end: input.sign_out_time,
      isRemote: input.home === 1,
    });
    // Null and left out are the same here, unlike in editAttendance, where leaving it out keeps
    // the old one.
    const costCenterId = input.cost_center_id ?? undefined;
    // Retaining the default timing makes the day additional, and exceptional as well unless it is
    // to be treated as normal. So true with treat_as_normal left out sets both flags, true with
    // true sets only isAdditional, and left out sets neither.
    const record = writeDay(company, person, day, {
      ...entry,
      costCenterId,
      isAdditional: input.retain_default_work_timing ?? false,
      isExceptional: input.retain_default_work_timing === true && input.treat_as_normal !== true,
    });
    // The places are set on the finished record, and only for a side it has. A missing id leaves
    // that side without a workplace.
    if (record.in) record.in.workplaceId = input.sign_in_space_id ?? undefined;
    if (record.out) record.out.workplaceId = input.sign_out_space_id ?? undefined;
    return signInOutAnswer(company, record);
  },
};
