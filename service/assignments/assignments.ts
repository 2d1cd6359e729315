import { withoutGaps } from '@/foundation/withoutGaps';
import { isExtra, recordsOf } from '../attendance/day';
import { everyDay } from '../clock';
import type { Company, Person, Shift } from '../company';
import { departmentsAbove } from '../people/departments';
import { settle } from '../requests/balance';
import type { Input } from '../types';

type FixedInput = Input<'UpdateOrCreateAssignmentInput'>;
type FlexInput = Input<'UpdateOrCreateFlexAssignmentInput'>;

/** Other shifts than the usual ones for some employees over a period, as they were sent. */
export type Assignment = { id: string; createdById: string } & (
  | { isFlexible: false; input: FixedInput }
  | { isFlexible: true; input: FlexInput }
);

type Ids = readonly (string | number | null | undefined)[] | null | undefined;

const texts = (ids: Ids) => withoutGaps(ids).map(String);

export const excludedIds = (assignment: Assignment) =>
  texts(
    assignment.isFlexible
      ? assignment.input.assignment_flex_employee_excludes
      : assignment.input.assignment_employee_excludes,
  );

export const timingIdOf = ({ isFlexible, input }: Assignment) =>
  (isFlexible ? input.flex_work_day_template_id : input.normal_work_timing_id) ?? undefined;

const groupsOf = {
  employee: (_: Company, { id }: Person) => [id],
  department: (company: Company, { departmentId }: Person) => departmentsAbove(company, departmentId),
  office: (_: Company, { officeId }: Person) => [officeId],
};

const isGroup = (name: string | null | undefined): name is keyof typeof groupsOf =>
  name !== null && name !== undefined && name in groupsOf;

/** The employees to whom it applies: of a department also those of the departments below. */
export function assignedPeople(company: Company, assignment: Assignment) {
  const { apply_on, applicable_on_ids } = assignment.input;
  const chosen = texts(applicable_on_ids);
  const excluded = excludedIds(assignment);
  const groups = groupsOf[isGroup(apply_on) ? apply_on : 'employee'];
  return company.people.filter(
    (person) =>
      person.userType === 'Employee' &&
      person.isFlexible === assignment.isFlexible &&
      !excluded.includes(person.id) &&
      groups(company, person).some((id) => chosen.includes(id)),
  );
}

/** Where an assigned shift may be worked; an empty list allows every place. */
export function workplacesOf(
  company: Company,
  person: Person,
  { setting, ids }: { setting: string | null | undefined; ids: Ids },
) {
  if (setting === 'default_office_location') return [person.officeId];
  if (setting === 'ALL_COMPANY_WORKPLACES') return company.workplaces.map(({ id }) => id);
  return setting === 'ANY_PLACE' ? [] : texts(ids);
}

function shiftOf(company: Company, person: Person, assignment: Assignment): Omit<Shift, 'id' | 'day'> {
  const { isFlexible, input } = assignment;
  const timingId = timingIdOf(assignment);
  const others = withoutGaps(input.alternative_workTimings).map(({ work_timing_id }) => work_timing_id);
  const isAdditional = isFlexible ? input.retain_work_day_template : input.retain_default_work_timing;
  return {
    configuration: 'exception',
    assignmentId: assignment.id,
    isInstead: isAdditional !== 1,
    rest: timingId ? undefined : input.is_holiday ? 'Holiday' : 'Day Off',
    timingIds: texts([timingId ?? null, ...withoutGaps(others)]),
    workplaceIds: workplacesOf(company, person, {
      setting: input.workplace_setting,
      ids: input.additional_work_places,
    }),
    isRemoteAllowed: input.allow_home ?? false,
  };
}

const hasRecord = (company: Company, person: Person, { id, day }: Shift) =>
  recordsOf(company, person, day).some(({ shiftId }) => shiftId === id);

/** Puts a shift into its day. What takes the place of the others leaves alone what was added, and what was signed in to. */
export function putShift(company: Company, person: Person, shift: Shift) {
  const makesWay = (known: Shift) =>
    known.day === shift.day && !isExtra(known) && !hasRecord(company, person, known);
  const replaced = shift.isInstead ? person.shifts.filter(makesWay) : [];
  if (replaced.length > 0) person.shifts = person.shifts.filter((known) => !replaced.includes(known));
  person.shifts.push({ ...shift, replaced });
}

/** Gives somebody a shift of one day, or a rest, and answers its id. */
export function giveShift(company: Company, person: Person, day: string, shift: Omit<Shift, 'id' | 'day'>) {
  const id = company.nextId();
  putShift(company, person, { ...shift, id, day });
  return id;
}

/** These shifts without one of them, also where that had made way itself; what had made way for it comes back. */
const without = (shifts: Shift[], id: string): Shift[] =>
  shifts.flatMap((shift) => {
    if (!shift.replaced?.length) return shift.id === id ? [] : [shift];
    const replaced = without(shift.replaced, id);
    return shift.id === id ? replaced : [{ ...shift, replaced }];
  });

/** Takes a shift of one day away again, unless it was signed in to. */
export function takeShift(company: Company, person: Person, id: string) {
  const shift = person.shifts.find((known) => known.id === id);
  if (shift && hasRecord(company, person, shift)) return undefined;
  person.shifts = without(person.shifts, id);
  return shift;
}

/** Keeps an assignment, new or changed, and gives its shifts to these people. A leave costs no day that becomes a holiday. */
export function publish(company: Company, assignment: Assignment, people: Person[]) {
  company.assignments = [...company.assignments.filter(({ id }) => id !== assignment.id), assignment];
  const concerned = new Set([...company.people.filter((person) => appliesTo(person, assignment)), ...people]);
  for (const person of concerned) {
    settle(company, person, () => {
      person.shifts = person.shifts.filter(({ assignmentId }) => assignmentId !== assignment.id);
      if (people.includes(person)) assign(company, person, assignment);
    });
  }
}

/** Gives somebody the shifts of an assignment, or its rest, from a day on. */
function assign(company: Company, person: Person, assignment: Assignment, since = '') {
  const { from, to } = assignment.input;
  const shift = shiftOf(company, person, assignment);
  for (const day of everyDay(from ?? '', to ?? '')) {
    if (day >= since) giveShift(company, person, day, shift);
  }
}

/** Holidays of a department or an office hold for whoever joins it later too. */
export function giveHolidays(company: Company, person: Person) {
  for (const assignment of company.assignments) {
    const isHoliday = shiftOf(company, person, assignment).rest === 'Holiday';
    if (isHoliday && assignedPeople(company, assignment).includes(person)) {
      assign(company, person, assignment, person.startsAt);
    }
  }
}

/** Tells on which days an assignment holds for any of these people: on others it may have made way for something else. */
export function daysAssignedTo(people: Person[]) {
  const keyOf = (assignmentId: string | undefined, day: string | undefined) => `${assignmentId} ${day}`;
  const held = new Set(
    people.flatMap(({ shifts }) => shifts.map((shift) => keyOf(shift.assignmentId, shift.day))),
  );
  return ({ id }: Assignment, day: string) => held.has(keyOf(id, day));
}

/** Whether somebody's days follow it: they may have been out of reach for whoever made it, or have got another one since. */
export const appliesTo = (person: Person, { id }: Assignment) =>
  person.shifts.some(({ assignmentId }) => assignmentId === id);
