/*
 * Answers lists, menus and today's attendance counts for the employees whom the signed-in person
 * may see. Rights first narrow the company's people to a visible set; the lists then keep those
 * managed by the caller if asked, apply the filter, and cut out one page. The counts use the same
 * filter, so a person is matched alike in both. The menus of departments, offices and positions
 * depend on no particular right.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { isAssigned, shiftsOn, workingStatus } from '../attendance/day';
import type { Company, Person } from '../company';
import { type Context, caller } from '../context';
import { pageOf } from '../lists';
import { callerWith, manages, peopleUnder, type Right } from '../rights';
import type { Input, Queries } from '../types';
import { departmentsAbove } from './departments';
import { officeAnswer, userAnswer } from './people';

type Filter = Input<'UserFilterInput'> | null | undefined;

interface ListArguments {
  first?: number;
  page?: number;
  input?: Filter;
}

/**
 * The default for lists and counts; the menu below passes a wider set.
 */
const rightsToSee: Right[] = ['VIEW_EMPLOYEES', 'VIEW_EMPLOYEE_DAILY_STATUSES'];

/** Whoever may do something for others finds them in a menu. */
const rightsToAct: Right[] = [
  ...rightsToSee,
  'SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES',
  'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
  'EDIT_EMPLOYEE_ATTENDANCE',
  'MANAGE_EMPLOYEE_ATTENDANCE',
  'VIEW_EMPLOYEE_PENALTIES',
  'VIEW_EMPLOYEE_BONUSES_DEDUCTIONS',
  'ADD_EDIT_DELETE_BONUSES_DEDUCTIONS',
  'VIEW_LOAN_REQUEST',
  'VIEW_TASKS',
  'ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT',
];

/** The employees whom the signed-in person may watch. */
function visibleEmployees(context: Context, rights = rightsToSee): Person[] {
  const { company } = context;
  const asking = callerWith(context, ...rights, 'BUSINESS_PARTNER_PRIVILEGES');
  // Somebody may be reached through several rights, so a set gathers them once. Filtering the
  // company's people afterwards keeps the company's own order.
  const visible = new Set(rights.flatMap((right) => peopleUnder(company, asking, right)));
  return company.people.filter(
    (person) => visible.has(person) && person.userType === 'Employee' && person.isActive,
  );
}

function possibleManagers(context: Context): Person[] {
  const asking = callerWith(context, 'ADD_EDIT_DELETE_EMPLOYEES', 'BUSINESS_PARTNER_PRIVILEGES');
  // The caller stays in even when they are not an active employee, for instance an owner who will
  // manage the new person.
  return context.company.people.filter(
    (person) => person === asking || (person.userType === 'Employee' && person.isActive),
  );
}

/**
 * Direct reports only; people further down are left to manages.
 */
function managedBy(asking: Person, people: Person[]) {
  return people.filter(({ managerId }) => managerId === asking.id);
}

/** Those whom the filter leaves of the people under somebody. */
function amongManaged(company: Company, asking: Person, people: Person[], filter: Filter) {
  // directManaged wins when both flags are set. With neither, the people pass through unchanged.
  if (filter?.directManaged) return managedBy(asking, people);
  return filter?.managed ? people.filter((person) => manages(company, asking, person)) : people;
}

/**
 * Every condition must hold, but one whose filter field is unset lets everybody through. A
 * department also matches people in the departments below it, because the person's whole chain of
 * parents is searched.
 */
function fits(company: Company, person: Person, filter: Filter) {
  const statuses = withoutGaps(filter?.working_status);
  // Assignments and statuses are judged on this day. Only an explicit date also drops people who
  // start after it.
  const day = filter?.date || company.today();
  return (
    person.name.toLowerCase().includes(filter?.name?.trim().toLowerCase() ?? '') &&
    (!filter?.employee_id || person.id === filter.employee_id) &&
    (!filter?.office_id || person.officeId === filter.office_id) &&
    (!filter?.position_id || person.positionId === filter.position_id) &&
    (!filter?.department_id ||
      departmentsAbove(company, person.departmentId).includes(filter.department_id)) &&
    (!filter?.work_timing_id ||
      person.shifts.some(({ timingIds }) => timingIds.includes(filter.work_timing_id ?? ''))) &&
    (!filter?.on_assignment || shiftsOn(company, person, day).some(isAssigned)) &&
    (!filter?.date || filter.date >= person.startsAt) &&
    (statuses.length === 0 || statuses.includes(workingStatus(company, person, day)))
  );
}

function answerList(context: Context, people: Person[], { first, page, input }: ListArguments) {
  const { company } = context;
  const asking = caller(context);
  const among = amongManaged(company, asking, people, input);
  // Filtering comes before paging, so that the page information counts only the people who fit.
  const fitting = among.filter((person) => fits(company, person, input));
  const { data, paginatorInfo } = pageOf(fitting, first, page);
  return { paginatorInfo, data: data.map((person) => userAnswer(company, person)) };
}

/**
 * Maps each field of the answer to the working status it counts. These must match the results of
 * workingStatus exactly, or the counter stays at 0.
 */
const counters = {
  present: 'Present',
  late: 'Late',
  absent: 'Absent',
  leave: 'Leave',
  not_signed_in_yet: 'Not signed in',
  weekend_holidays: 'Day Off',
};

export const employeeQueries: Queries = {
  users_by_role: (list: ListArguments, context) => answerList(context, visibleEmployees(context), list),

  // Narrowed to direct reports before the filter runs, so no filter can widen it again.
  users: (list: ListArguments, context) =>
    answerList(context, managedBy(caller(context), visibleEmployees(context)), list),

  /** `include_auth`: managers for a new employee, who may be anybody, also whoever asks. */
  usersMenu({ include_auth }: { include_auth?: boolean | null }, context) {
    const people = include_auth ? possibleManagers(context) : visibleEmployees(context, rightsToAct);
    return people.map((person) => userAnswer(context.company, person));
  },

  t_attendance(
    {
      page_flag,
      ...scope
    }: { office_id?: string | null; department_id?: string | null; page_flag?: string | null },
    context,
  ) {
    const { company } = context;
    const visible = visibleEmployees(context);
    const watched = page_flag === 'managaed_only' ? managedBy(caller(context), visible) : visible;
    // Passing today's date leaves out people who have yet to start.
    const statuses = watched
      .filter((person) => fits(company, person, { ...scope, date: company.today() }))
      .map((person) => workingStatus(company, person));
    // Two "Present" and one "Late" give present 2, late 1 and 0 for the rest, with all at 3. A
    // status without a counter would show in all only.
    const counts = Object.entries(counters).map(([counter, status]) => [
      counter,
      statuses.filter((one) => one === status).length,
    ]);
    return { all: statuses.length, ...Object.fromEntries(counts) };
  },

  companyDepartmentsMenu: (_: never, context) => {
    caller(context);
    return context.company.departments.map(({ id, name, parentId }) => ({ id, name, parent_id: parentId }));
  },

  companyOfficesMenu: (_: never, context) => {
    caller(context);
    return context.company.workplaces.map((office) => officeAnswer(context.company, office));
  },

  companyPositionsMenu: (_: never, context) => {
    caller(context);
    return context.company.positions;
  },
};
