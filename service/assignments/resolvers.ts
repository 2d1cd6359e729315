/*
 * Answers the queries and mutations about assignments and decides who may make, change or see one.
 * Both mutations go through `save`, which checks the days and the caller's reach before `publish`
 * stores the assignment and gives out its shifts. The queries pick from `company.assignments` what
 * the caller may see and build each answer anew from the stored input, in a fixed or a flexible
 * form. Reach comes from two tables of rights, one for assigning and one for viewing, both read by
 * `reachedPeople`. Whether an assignment holds on a day is read from people's shifts, not from its
 * own period.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { everyDay } from '../clock';
import type { Company, Person } from '../company';
import { type Context, caller } from '../context';
import { exception, missingRight } from '../errors';
import { nameIn } from '../lists';
import { employmentAnswer, officeAnswer, userAnswer } from '../people/people';
import { has, peopleUnder, type Right } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import {
  type Assignment,
  appliesTo,
  assignedPeople,
  daysAssignedTo,
  excludedIds,
  publish,
  timingIdOf,
} from './assignments';

/** By whom a right counts: everybody under one's management, or those of one's own or of the other groups. */
type Reach = [right: Right, isReached: (asking: Person, person: Person) => boolean][];

/**
 * The four rules are alternatives: one held right is enough. Somebody of another department who
 * shares the caller's office is reached through the right over other departments or through the
 * one over the caller's own office.
 */
const groups = (
  myDepartment: Right,
  otherDepartments: Right,
  myOffice: Right,
  otherOffices: Right,
): Reach => [
  [myDepartment, (asking, person) => asking.departmentId === person.departmentId],
  [otherDepartments, (asking, person) => asking.departmentId !== person.departmentId],
  [myOffice, (asking, person) => asking.officeId === person.officeId],
  [otherOffices, (asking, person) => asking.officeId !== person.officeId],
];

const toAssign = {
  overManaged: ['CHANGE_SHIFT', 'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS'],
  overGroups: groups(
    'ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_DEPARTMENT',
    'ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_DEPARTMENTS',
    'ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_OFFICE',
    'ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_OFFICES',
  ),
} satisfies { overManaged: Right[]; overGroups: Reach };

/**
 * Kept apart from `toAssign`, so a right to assign does not by itself show what others have made.
 * Makers still see their own, because `visibleAssignments` also looks at who created an
 * assignment.
 */
const toView = {
  overManaged: ['VIEW_EMPLOYEE_ASSIGNMENTS'],
  overGroups: groups(
    'VIEW_ASSIGNMENTS_IN_MY_DEPARTMENT',
    'VIEW_ASSIGNMENTS_IN_OTHER_DEPARTMENTS',
    'VIEW_ASSIGNMENTS_IN_MY_OFFICE',
    'VIEW_ASSIGNMENTS_IN_OTHER_OFFICES',
  ),
} satisfies { overManaged: Right[]; overGroups: Reach };

/** Whose assignments the caller may make, or see. */
function reachedPeople(context: Context, { overManaged, overGroups }: typeof toAssign | typeof toView) {
  const asking = caller(context);
  // Each right may reach different people, so they are looked up one by one; the set joins the
  // results and drops whoever was found twice.
  const managed = new Set(overManaged.flatMap((right: Right) => peopleUnder(context.company, asking, right)));
  const held = overGroups.filter(([right]) => has(asking, right));
  return context.company.people.filter(
    (person) =>
      person.userType === 'Employee' &&
      (managed.has(person) || held.some(([, isReached]) => isReached(asking, person))),
  );
}

/**
 * Everything is checked before `publish`, which changes the company and people's shifts at once.
 * An input with the id of a stored assignment replaces that one.
 */
function save(context: Context, assignment: Assignment) {
  const { company } = context;
  const { name, from, to, apply_on, treat_as_normal } = assignment.input;
  // A missing or null `treat_as_normal` counts as a rest here too; only an explicit false does
  // not.
  const isRest = treat_as_normal !== false && !timingIdOf(assignment);
  const isChangeOfShift = assignment.input.change_shift === true;
  // Days can be compared as text because the year comes first. Equal days pass, which makes an
  // assignment of a single day.
  if (!from || !to || from > to) throw exception('An assignment needs its days');
  if (isRest && isChangeOfShift) throw exception('A shift needs a timing');
  const known = company.assignments.find(({ id }) => id === assignment.id);
  // The maker in `assignment` is the caller of the mutation, so only the one who created an
  // assignment can change it.
  if (known && known.createdById !== assignment.createdById) throw missingRight();
  const reached = reachedPeople(context, toAssign);
  const people = assignedPeople(company, assignment);
  const assignable = people.filter((person) => reached.includes(person));
  const namesPeople = apply_on !== 'department' && apply_on !== 'office';
  // People who were named must all be within reach, while a department or an office is cut down to
  // those who are. With three people of whom two are reached, named employees are refused (2 < 3),
  // but a department is saved for the two. A group that comes out empty is refused in both cases.
  if (assignable.length === 0 || (namesPeople && assignable.length < people.length)) throw missingRight();
  publish(company, assignment, assignable);
  return { id: assignment.id, name, from, to };
}

/**
 * Whatever is neither a department nor an office is read as an employee, the same fallback as in
 * `assignedPeople`. An id that belongs to nobody gives null and keeps its place in the list.
 */
const applicantsOf = (company: Company, { apply_on, applicable_on_ids }: Assignment['input']) =>
  withoutGaps(applicable_on_ids).map((id) => {
    if (apply_on === 'department') {
      return { __typename: 'Department' as const, ...nameIn(company.departments, id) };
    }
    if (apply_on === 'office') return { __typename: 'Office' as const, ...nameIn(company.workplaces, id) };
    const person = company.person(id);
    return person ? employmentAnswer(company, person) : null;
  });

/** "DD-MM-YYYY" as the other days are written. */
const dayOfRequest = (date: string | null | undefined) => date?.split('-').reverse().join('-');

/**
 * The part that both kinds have in common; `fixedAnswer` and `flexAnswer` spread it into theirs.
 * The places are those that were sent, whatever the workplace setting makes of them when shifts
 * are given.
 */
function sharedAnswer(company: Company, assignment: Assignment) {
  const { id, createdById, input } = assignment;
  const maker = company.person(createdById);
  return {
    id,
    name: input.name,
    from: input.from,
    to: input.to,
    apply_on: input.apply_on,
    is_holiday: input.is_holiday ?? false,
    treat_as_normal: input.treat_as_normal,
    workplace_setting: input.workplace_setting,
    workplace_setting_identical: input.workplace_setting_identical,
    offices: withoutGaps(input.additional_work_places).map((place) =>
      officeAnswer(company, company.workplace(String(place))),
    ),
    allow_overtime: input.allow_overtime,
    allow_home: input.allow_home,
    cost_center: nameIn(company.costCenters, input.cost_center_id),
    createdBy: maker && userAnswer(company, maker),
  };
}

const excludedAnswer = (company: Company, assignment: Assignment) =>
  excludedIds(assignment).map((id) => ({ user: nameIn(company.people, id) }));

/**
 * An applicant of the flexible kind becomes null here, as this answer has no room for one;
 * `flexAnswer` does the reverse. Compensation entries take the assignment's id unless they bring
 * their own, and their request is reduced to its day, turned from 20-03-2024 into 2024-03-20.
 */
function fixedAnswer(
  company: Company,
  assignment: Extract<Assignment, { isFlexible: false }>,
): Answer<'Assignment'> & { __typename: 'Assignment' } {
  const { id, input } = assignment;
  return {
    __typename: 'Assignment',
    ...sharedAnswer(company, assignment),
    assignmentApplicants: applicantsOf(company, input).map((applicable) => ({
      applicable: applicable?.__typename === 'FlexEmployee' ? null : applicable,
    })),
    employeeExcludes: excludedAnswer(company, assignment),
    retain_default_work_timing: input.retain_default_work_timing,
    normalWorkTiming: nameIn(company.timings, input.normal_work_timing_id),
    firstHalfWorkTiming: nameIn(company.timings, input.first_half_work_timing_id),
    secondHalfWorkTiming: nameIn(company.timings, input.second_half_work_timing_id),
    workplace_setting_signout: input.workplace_setting_signout,
    allow_permission: input.allow_permission,
    assignmentCompensationConfigurations: withoutGaps(input.assignment_compensation_configurations).map(
      ({ request, ...entry }) => ({ id, ...entry, request: { time_from: dayOfRequest(request?.date) } }),
    ),
    assignmentAbsenceAction: input.assignment_absence_action,
  };
}

/**
 * Differs from the fixed answer in more than field names: the absence action is spread into the
 * answer itself instead of being nested. It comes last, so its fields win over earlier ones of the
 * same name, and a missing action adds nothing.
 */
function flexAnswer(
  company: Company,
  assignment: Extract<Assignment, { isFlexible: true }>,
): Answer<'FlexAssignment'> & { __typename: 'FlexAssignment' } {
  const { id, input } = assignment;
  return {
    __typename: 'FlexAssignment',
    ...sharedAnswer(company, assignment),
    flexAssignmentApplicants: applicantsOf(company, input).map((applicable) => ({
      applicable: applicable?.__typename === 'Employee' ? null : applicable,
    })),
    employeeExcludes: excludedAnswer(company, assignment),
    retain_work_day_template: input.retain_work_day_template,
    flexWorkDayTemplate: nameIn(company.templates, input.flex_work_day_template_id),
    workplace_setting_sign_out: input.workplace_setting_sign_out,
    flexAssignmentCompensationConfigurations: withoutGaps(
      input.flex_assignment_compensation_configurations,
    ).map(({ request, ...entry }) => ({
      id,
      ...entry,
      request: { date_from: dayOfRequest(request?.date) },
    })),
    ...input.flex_assignment_absence_action,
  };
}

const answerOf = (company: Company, assignment: Assignment) =>
  assignment.isFlexible ? flexAnswer(company, assignment) : fixedAnswer(company, assignment);

interface Listed {
  input: Input<'AssignmentFilterInput'>;
}

/** Every day of the period with the assignments that hold on it, also where there are none. */
function dayList(
  company: Company,
  holds: (assignment: Assignment, day: string) => boolean,
  { input: { from, to, type } }: Listed,
) {
  // Without a type no assignment passes, and the days come back with empty lists.
  const listed = company.assignments.filter(({ isFlexible }) =>
    type?.includes(isFlexible ? 'flex' : 'fixed'),
  );
  return everyDay(from ?? '', to ?? '').map((date) => ({
    day: date,
    date,
    assignments: listed
      .filter((assignment) => holds(assignment, date))
      .map((assignment) => answerOf(company, assignment)),
  }));
}

/**
 * Somebody else's assignment is visible as long as one person in reach still has a shift of it.
 * Once other shifts have taken the place of all of those, only its maker sees it.
 */
function visibleAssignments(context: Context) {
  const visible = reachedPeople(context, toView);
  const asking = caller(context);
  return context.company.assignments.filter(
    (assignment) =>
      assignment.createdById === asking.id || visible.some((person) => appliesTo(person, assignment)),
  );
}

/**
 * An id that does not exist and one out of the caller's view end in the same error, so the answer
 * does not tell them apart.
 */
function visibleAssignment(context: Context, id: string) {
  const found = visibleAssignments(context).find((assignment) => assignment.id === id);
  if (!found) throw missingRight();
  return found;
}

export const assignmentQueries: Queries = {
  Assignments(asked: Listed, context) {
    const { company } = context;
    const asking = caller(context);
    // Both lookups are built once, before the days are gone through, so that each pair of
    // assignment and day costs one look into a set. The caller's own assignments are held against
    // everybody, those of others only against the people in view: a day on which only somebody out
    // of reach follows one stays without it.
    const holds = daysAssignedTo(company.people);
    const holdsInReach = daysAssignedTo(reachedPeople(context, toView));
    const isSeen = (assignment: Assignment, day: string) =>
      assignment.createdById === asking.id ? holds(assignment, day) : holdsInReach(assignment, day);
    return dayList(company, isSeen, asked);
  },

  AssignmentsForEmployee: (asked: Listed, context) =>
    dayList(context.company, daysAssignedTo([caller(context)]), asked),

  // An assignment of the other kind is answered with null rather than an error, though the caller
  // may see it; `flex_assignment` mirrors this.
  assignment({ id }: { id: string }, context) {
    const found = visibleAssignment(context, id);
    return found.isFlexible ? null : fixedAnswer(context.company, found);
  },

  flex_assignment({ id }: { id: string }, context) {
    const found = visibleAssignment(context, id);
    return found.isFlexible ? flexAnswer(context.company, found) : null;
  },

  // Offers the people `save` would accept, since both use the rights to assign and not those to
  // view.
  assignmentUsersList: (_: never, context) =>
    reachedPeople(context, toAssign).map((person) => userAnswer(context.company, person)),

  assignmentDepartmentsList(_: never, context) {
    caller(context);
    return context.company.departments.map(({ id, name, parentId }) => ({ id, name, parent_id: parentId }));
  },

  assignmentOfficesList(_: never, context) {
    caller(context);
    const { company } = context;
    // A place counts as a mere workplace when nobody at all has it as their office, whether
    // employee or not.
    return company.workplaces.map(({ id, name }) => ({
      id,
      name,
      is_workplace: !company.people.some(({ officeId }) => officeId === id),
    }));
  },
};

/**
 * A new assignment gets its id here, before `save` runs. An id that was sent is kept even if
 * nothing is stored under it yet.
 */
export const assignmentMutations: Mutations = {
  updateOrCreateAssignment: ({ input }: { input: Input<'UpdateOrCreateAssignmentInput'> }, context) => ({
    __typename: 'Assignment',
    ...save(context, {
      id: input.id ?? context.company.nextId(),
      createdById: caller(context).id,
      isFlexible: false,
      input,
    }),
  }),

  updateOrCreateFlexAssignment: (
    { input }: { input: Input<'UpdateOrCreateFlexAssignmentInput'> },
    context,
  ) => ({
    __typename: 'FlexAssignment',
    ...save(context, {
      id: input.id ?? context.company.nextId(),
      createdById: caller(context).id,
      isFlexible: true,
      input,
    }),
  }),
};
