import { withoutGaps } from '@/foundation/withoutGaps';
import { excludedIds, giveShift, workplacesOf } from '../assignments/assignments';
import { addDays, daysFrom, everyDay } from '../clock';
import type { Company, Named, Person, Shift } from '../company';
import { isPaidRequest, unpaidFrom } from '../pay/paid';
import { settle } from '../requests/balance';
import type { Input } from '../types';

export interface WorkTeam extends Named {
  memberIds: string[];
  /** The schedules that were published for it, the latest last. */
  published?: WorkSchedule[];
}

/** Employees whose shifts are planned together, with the timings and workplaces that they share. */
export interface WorkGroup extends Named {
  timingIds: string[];
  workplaceIds: string[];
  teams: WorkTeam[];
  /** Employees without a team. */
  memberIds: string[];
}

/** One day of a team or an employee, as it was sent. */
export interface PlannedShift {
  /** Of its container, and of its details: the client knows it by both. */
  id: string;
  detailId: string;
  /** "team-" or "emp-" and an id. */
  resource: string;
  day: string;
  input: Input<'ShiftEmployee'>;
}

/** A cycle of shifts that repeats itself. Until it is published nobody works by it. */
export interface WorkSchedule {
  id: string;
  groupId: string;
  /** The first day on which it counts. */
  start: string;
  /** The first day of the cycle. */
  draftDate: string;
  cycleDays: number;
  breakInto: number;
  teamIds: string[];
  employeeIds: string[];
  isDraft: boolean;
  changedAt: string;
  shifts: PlannedShift[];
}

/** How long a published schedule lasts. */
const DAYS_AHEAD = 366;

export const shiftIdOf = ({ id, detailId }: PlannedShift) => `${id}---${detailId}`;

/** Whether a shift makes way for what is planned after it: a day off stands alone on its day. */
export const isReplaced = (present: PlannedShift, planned: PlannedShift) =>
  present.resource === planned.resource &&
  present.day === planned.day &&
  [present, planned].some(({ input }) => input.day_off === 1);

export const groupOf = (company: Company, { groupId }: WorkSchedule) =>
  company.workGroups.find(({ id }) => id === groupId);

export const teamsOf = (company: Company, schedule: WorkSchedule) =>
  (groupOf(company, schedule)?.teams ?? []).filter(({ id }) => schedule.teamIds.includes(id));

export const employeesOf = (company: Company, schedule: WorkSchedule) =>
  withoutGaps(schedule.employeeIds.map((id) => company.person(id)));

export const peopleOf = (company: Company, ids: string[]) => withoutGaps(ids.map((id) => company.person(id)));

type PlannedDay = Pick<Shift, 'rest' | 'timingIds' | 'workplaceIds'>;

const dayOff: PlannedDay = { rest: 'Day Off', timingIds: [], workplaceIds: [] };

/** What is worked; on a day off that is allowed, but not expected. */
function workOf(input: PlannedShift['input']) {
  if (input.day_off !== 1) {
    const places = withoutGaps(input.additional_work_places).map(({ id }) => id);
    return {
      timingId: input.work_timing_id,
      others: input.alternativeWorkTimings,
      setting: input.workplace_setting?.id,
      ids: [input.space_id, ...places],
    };
  }
  const terms = input.day_off_exception_config;
  return {
    timingId: terms?.normal_work_timing_id,
    others: terms?.alternative_workTimings,
    setting: terms?.workplace_setting,
    ids: terms?.additional_work_places,
  };
}

function shiftsOf(company: Company, person: Person, schedule: WorkSchedule, input: PlannedShift['input']) {
  const { timingId, others, setting, ids } = workOf(input);
  const work: PlannedDay = {
    timingIds: withoutGaps([timingId, ...withoutGaps(others).map((other) => other.work_timing_id)]),
    workplaceIds:
      setting === 'ALL_WORKGROUP_WORKPLACES'
        ? (groupOf(company, schedule)?.workplaceIds ?? [])
        : workplacesOf(company, person, { setting, ids }),
  };
  return [...(input.day_off === 1 ? [dayOff] : []), ...(timingId ? [work] : [])];
}

/** What was recorded, asked for or assigned from a day on makes way, as whoever publishes is told; but nothing that is paid. */
function clearFrom(company: Company, person: Person, start: string) {
  company.attendance = company.attendance.filter(
    ({ personId, day }) => personId !== person.id || day < start,
  );
  company.requests = company.requests.filter(
    (request) => request.personId !== person.id || request.from < start || isPaidRequest(company, request),
  );
  company.assignments = company.assignments.map((assignment) => {
    if (assignment.isFlexible || (assignment.input.from ?? '') < start) return assignment;
    const assignment_employee_excludes = [...excludedIds(assignment), person.id];
    return { ...assignment, input: { ...assignment.input, assignment_employee_excludes } };
  });
  person.shifts = person.shifts.filter(({ day }) => !day || day < start);
}

/** Gives somebody the shifts of a schedule, from a day on. */
function place(
  company: Company,
  person: Person,
  schedule: WorkSchedule,
  planned: PlannedShift[],
  since: string,
) {
  const { start, draftDate, cycleDays } = schedule;
  const cycle = Array.from({ length: cycleDays }, (_, order) => {
    const day = addDays(draftDate, order);
    const shifts = planned
      .filter((shift) => shift.day === day)
      .flatMap(({ input }) => shiftsOf(company, person, schedule, input));
    return shifts.length > 0 ? shifts : [dayOff];
  });
  // The schedule may begin to count within a cycle, or before the first one.
  const passed = daysFrom(draftDate, start);
  const offset = ((passed % cycleDays) + cycleDays) % cycleDays;

  for (const [index, day] of everyDay(start, addDays(start, DAYS_AHEAD)).entries()) {
    if (day < since) continue;
    for (const [order, shift] of (cycle[(offset + index) % cycleDays] ?? []).entries()) {
      giveShift(company, person, day, {
        ...shift,
        configuration: 'ScheduleDetailEmployee',
        isInstead: order === 0,
      });
    }
  }
}

const plannedFor = ({ shifts }: WorkSchedule, resource: string) =>
  shifts.filter((shift) => shift.resource === resource);

/** Has somebody work by a schedule from its first day on, whatever was planned before. Paid days stay as they were. */
function follow(company: Company, person: Person, schedule: WorkSchedule, resource: string) {
  const since = unpaidFrom(company, schedule.start);
  settle(company, person, () => clearFrom(company, person, since));
  place(company, person, schedule, plannedFor(schedule, resource), since);
}

/** From its first day on these teams and employees work by the schedule. */
export function publishSchedule(
  company: Company,
  schedule: WorkSchedule,
  applyOn: { teams: string[]; employees: string[] },
) {
  for (const team of teamsOf(company, schedule)) {
    if (!applyOn.teams.includes(team.id)) continue;
    for (const person of peopleOf(company, team.memberIds)) {
      follow(company, person, schedule, `team-${team.id}`);
    }
    team.published = [...(team.published ?? []), schedule];
  }
  for (const person of employeesOf(company, schedule)) {
    if (applyOn.employees.includes(person.id)) {
      follow(company, person, schedule, `emp-${person.id}`);
    }
  }
  schedule.isDraft = false;
}

/** Somebody new in a team works by what was published for it, from a day on. */
export function joinTeam(company: Company, person: Person, team: WorkTeam, since: string) {
  team.memberIds.push(person.id);
  for (const schedule of team.published ?? []) {
    person.shifts = person.shifts.filter(({ day }) => !day || day < since || day < schedule.start);
    place(company, person, schedule, plannedFor(schedule, `team-${team.id}`), since);
  }
}
