import { withoutGaps } from '@/foundation/withoutGaps';
import { calendarDays } from '../attendance/resolvers/calendar';
import type { Company, Person } from '../company';
import { type Context, caller } from '../context';
import { invalid, missingRight, refusal } from '../errors';
import { pageOf } from '../lists';
import { userAnswer } from '../people/people';
import { peopleUnder, type Right } from '../rights';
import type { Input, Mutations, Queries } from '../types';
import { detailAnswer, groupAnswer, scheduleAnswer, shiftAnswer, teamAnswer } from './answers';
import {
  employeesOf,
  isReplaced,
  peopleOf,
  publishSchedule,
  shiftIdOf,
  teamsOf,
  type WorkSchedule,
} from './schedules';

const toPlan: Right[] = [
  'PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS',
  'PLAN_NEW_SCHEDULES_FOR_MANAGED_TEAMS_AND_MANAGED_EMPLOYEES',
];
const toView: Right[] = ['VIEW_EMPLOYEE_SCHEDULES', ...toPlan];

const LONGEST_CYCLE = 366;

/** The employees whose shifts the caller may plan, or see. */
function reached(context: Context, rights: Right[]): ReadonlySet<Person> {
  const asking = caller(context);
  return new Set(
    rights
      .flatMap((right) => peopleUnder(context.company, asking, right))
      .filter(({ userType }) => userType === 'Employee'),
  );
}

function everybodyIn(company: Company, schedule: WorkSchedule) {
  const inTeams = teamsOf(company, schedule).flatMap(({ memberIds }) => peopleOf(company, memberIds));
  return [...inTeams, ...employeesOf(company, schedule)];
}

/** Nobody sees or changes a schedule of which a single employee is none of theirs. */
const schedulesOf = (context: Context, people: ReadonlySet<Person>) =>
  context.company.schedules.filter((schedule) =>
    everybodyIn(context.company, schedule).every((person) => people.has(person)),
  );

function scheduleOf(context: Context, id: string | null | undefined, rights: Right[]) {
  const found = schedulesOf(context, reached(context, rights)).find((schedule) => schedule.id === id);
  if (!found) throw missingRight();
  return found;
}

/** A draft, to be changed. */
function draftOf(context: Context, id: string | null | undefined) {
  const schedule = scheduleOf(context, id, toPlan);
  if (!schedule.isDraft) throw refusal('This schedule is published already');
  schedule.changedAt = context.company.now();
  return schedule;
}

function daysIn(count: number | null | undefined, field: string) {
  if (count && count > 0 && count <= LONGEST_CYCLE) return count;
  throw invalid({ [`input.${field}`]: [`The ${field.replace('_', ' ')} must be 1 to ${LONGEST_CYCLE}.`] });
}

function drawSchedule(context: Context, input: Input<'ScheduleInput'>): WorkSchedule {
  const { company } = context;
  const { apply_from: start, schedule_start_date: draftDate } = input;
  const group = company.workGroups.find(({ id }) => id === input.work_group_id);
  const members = withoutGaps(input.work_team_id);
  if (!group) throw invalid({ 'input.work_group_id': ['The work group is required.'] });
  if (!start || !draftDate) throw invalid({ 'input.apply_from': ['The first day is required.'] });
  if (members.length === 0) throw invalid({ 'input.work_team_id': ['Choose employees or teams.'] });
  const idsOf = (isTeam: boolean) =>
    withoutGaps(members.filter((member) => Boolean(member.work_group_id) === isTeam).map(({ id }) => id));
  return {
    id: company.nextId(),
    groupId: group.id,
    start,
    draftDate,
    cycleDays: daysIn(input.cycle_days, 'cycle_days'),
    breakInto: daysIn(input.break_into, 'break_into'),
    teamIds: group.teams.flatMap(({ id }) => (idsOf(true).includes(id) ? [id] : [])),
    employeeIds: group.memberIds.filter((id) => idsOf(false).includes(id)),
    isDraft: true,
    changedAt: company.now(),
    shifts: [],
  };
}

export const scheduleQueries: Queries = {
  employees_i_manage: (_: never, context) =>
    [...reached(context, toView)]
      .filter(({ isActive }) => isActive)
      .map((person) => userAnswer(context.company, person)),

  calendar({ input }: { input: Input<'calendarInput'> }, context) {
    const people = reached(context, toView);
    const asked = peopleOf(context.company, withoutGaps(input.employees));
    if (asked.some((person) => !people.has(person))) throw missingRight();
    return { results: asked.flatMap((person) => calendarDays(context.company, person, input)) };
  },

  work_groups_menu(_: never, context) {
    const people = reached(context, toView);
    return context.company.workGroups.map((group) => groupAnswer(context.company, group, people));
  },

  workTeams({ first }: { first?: number }, context) {
    caller(context);
    const { company } = context;
    const teams = company.workGroups.flatMap((group) =>
      group.teams.map((team) => teamAnswer(company, group, team)),
    );
    return { data: pageOf(teams, first, 1).data };
  },

  /** Whoever has none of its people doesn't see the group. */
  work_groups_menu_for_plan_schedule(_: never, context) {
    const { company } = context;
    const people = reached(context, toPlan);
    return company.workGroups
      .filter(({ memberIds, teams }) =>
        peopleOf(company, [...memberIds, ...teams.flatMap((team) => team.memberIds)]).some((person) =>
          people.has(person),
        ),
      )
      .map((group) => groupAnswer(company, group, people));
  },

  draftSchedules(
    { first, page, workGroupId }: { first?: number; page?: number; workGroupId?: string | null },
    context,
  ) {
    const people = reached(context, toView);
    const drafts = schedulesOf(context, people)
      .filter(({ isDraft, groupId }) => isDraft && (!workGroupId || groupId === workGroupId))
      .toReversed();
    const { data, paginatorInfo } = pageOf(drafts, first, page);
    return { data: data.map((draft) => scheduleAnswer(context.company, draft, people)), paginatorInfo };
  },

  schedule: ({ id }: { id: string }, context) =>
    scheduleAnswer(context.company, scheduleOf(context, id, toView), reached(context, toView)),

  schedule_shifts: ({ id }: { id: string }, context) =>
    scheduleOf(context, id, toView).shifts.map((shift) => shiftAnswer(context.company, shift)),

  ScheduleDetail({ id }: { id: string }, context) {
    const shifts = schedulesOf(context, reached(context, toView)).flatMap((schedule) => schedule.shifts);
    const found = shifts.find((shift) => shiftIdOf(shift) === id);
    if (!found) throw refusal('This shift is no longer there');
    return [detailAnswer(context.company, found)];
  },

  changedShiftCheck({ schedule_id }: { schedule_id: string }, context) {
    const schedule = scheduleOf(context, schedule_id, toPlan);
    const listed = (owners: { id: string; name: string }[]) => ({
      id: owners.map(({ id }) => id),
      name: owners.map(({ name }) => name),
    });
    return {
      employees: listed(employeesOf(context.company, schedule)),
      teams: listed(teamsOf(context.company, schedule)),
    };
  },
};

export const scheduleMutations: Mutations = {
  upsert_schedule({ input }: { input: Input<'ScheduleInput'> }, context) {
    const { company } = context;
    const people = reached(context, toPlan);
    const schedule = drawSchedule(context, input);
    if (!everybodyIn(company, schedule).every((person) => people.has(person))) throw missingRight();
    company.schedules.push(schedule);
    return scheduleAnswer(company, schedule, people);
  },

  publish_schedule(
    { schedule_id, apply_on }: { schedule_id: string; apply_on?: Input<'applyOnInput'> | null },
    context,
  ) {
    const schedule = draftOf(context, schedule_id);
    publishSchedule(context.company, schedule, {
      teams: withoutGaps(apply_on?.teams),
      employees: withoutGaps(apply_on?.employees),
    });
    return scheduleAnswer(context.company, schedule, reached(context, toPlan));
  },

  delete_draft({ id }: { id: string }, context) {
    const draft = draftOf(context, id);
    context.company.schedules = context.company.schedules.filter((schedule) => schedule !== draft);
    return { status: 'success' };
  },

  upsert_shift_by_employee({ input }: { input: Input<'ShiftByEmployeeInput'> }, context) {
    const { company } = context;
    const draft = draftOf(context, input.schedule_id);
    const sent = input.shift_employee;
    const [kind, owner = ''] = (sent?.resource ?? '').split('-');
    const owners = kind === 'team' ? draft.teamIds : draft.employeeIds;
    if (!sent?.resource || !sent.start || !owners.includes(owner)) {
      throw refusal('This schedule has no such day');
    }
    if (sent.day_off !== 1 && !sent.work_timing_id) throw refusal('A shift needs a work timing');
    const known = draft.shifts.find(({ id }) => id === sent.container_id);
    const shift = {
      id: known?.id ?? company.nextId(),
      detailId: known?.detailId ?? company.nextId(),
      resource: sent.resource,
      day: sent.start,
      input: sent,
    };
    const kept = draft.shifts.filter((present) => present === known || !isReplaced(present, shift));
    draft.shifts = known ? kept.map((present) => (present === known ? shift : present)) : [...kept, shift];
    return shiftAnswer(company, shift);
  },

  delete_shift({ input }: { input: Input<'DeleteShiftInput'> }, context) {
    const draft = draftOf(context, input.schedule_id);
    const ids = withoutGaps(input.container_ids);
    const [removed] = draft.shifts.filter((shift) => ids.includes(shiftIdOf(shift)));
    if (!removed) throw refusal('This shift is no longer there');
    draft.shifts = draft.shifts.filter((shift) => !ids.includes(shiftIdOf(shift)));
    return shiftAnswer(context.company, removed);
  },
};
