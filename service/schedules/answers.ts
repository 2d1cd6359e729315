import { withoutGaps } from '@/foundation/withoutGaps';
import type { Company, Person } from '../company';
import { nameIn } from '../lists';
import { officeAnswer, userAnswer } from '../people/people';
import type { Answer, Input } from '../types';
import {
  employeesOf,
  groupOf,
  type PlannedShift,
  peopleOf,
  shiftIdOf,
  teamsOf,
  type WorkGroup,
  type WorkSchedule,
  type WorkTeam,
} from './schedules';

const offices = (company: Company, ids: readonly (string | null | undefined)[] | null | undefined) =>
  withoutGaps(ids).map((id) => officeAnswer(company, company.workplace(id)));

const chosenOffices = (
  company: Company,
  chosen: Input<'AlternativeWorkTimingInput'>['additional_work_places'],
) =>
  offices(
    company,
    withoutGaps(chosen).map(({ id }) => id),
  );

const memberAnswer = (company: Company, person: Person): Answer<'Employee'> => ({
  user: () => userAnswer(company, person),
});

export const teamAnswer = (company: Company, group: WorkGroup, team: WorkTeam): Answer<'WorkTeam'> => ({
  id: team.id,
  name: team.name,
  work_group_id: group.id,
  workGroup: () => ({ id: group.id, name: group.name }),
  employees: () => peopleOf(company, team.memberIds).map((person) => memberAnswer(company, person)),
});

/** A work group, as far as somebody may plan for its people. */
export const groupAnswer = (
  company: Company,
  group: WorkGroup,
  planned: ReadonlySet<Person>,
): Answer<'WorkGroup'> => ({
  id: group.id,
  name: group.name,
  spaces: () => offices(company, group.workplaceIds),
  limitedWorkTimings: () => group.timingIds.map((id) => nameIn(company.timings, id)),
  workTeamsForSchedule: () =>
    group.teams
      .filter(({ memberIds }) => peopleOf(company, memberIds).every((person) => planned.has(person)))
      .map((team) => teamAnswer(company, group, team)),
  employeesNotInTeamsForSchedule: () =>
    peopleOf(company, group.memberIds)
      .filter((person) => planned.has(person))
      .map((person) => memberAnswer(company, person)),
});

/** Nobody plans days anew that are paid. */
function blockedDates(company: Company, { draftDate, teamIds, employeeIds }: WorkSchedule) {
  const end = company.paidUntil;
  if (!end || end < draftDate) return [];
  const resources = [...teamIds.map((id) => `team-${id}`), ...employeeIds.map((id) => `emp-${id}`)];
  return resources.map((resource) => ({ resource, start: draftDate, end, allDay: true }));
}

export function scheduleAnswer(
  company: Company,
  schedule: WorkSchedule,
  planned: ReadonlySet<Person>,
): Answer<'Schedule'> {
  const group = groupOf(company, schedule);
  return {
    id: schedule.id,
    work_group_id: schedule.groupId,
    workGroup: group && groupAnswer(company, group, planned),
    is_draft: schedule.isDraft,
    start: schedule.start,
    draft_date: schedule.draftDate,
    schedule_days: schedule.cycleDays,
    break_into: schedule.breakInto,
    repeat: 1,
    draft_employees: 1,
    updated_at: schedule.changedAt,
    employees: () => employeesOf(company, schedule).map((person) => userAnswer(company, person)),
    teams: () => (group ? teamsOf(company, schedule).map((team) => teamAnswer(company, group, team)) : []),
    scheduledEmployeesAndTeams: () => [
      ...schedule.employeeIds.map((user_id) => ({ user_id })),
      ...schedule.teamIds.map((work_team_id) => ({ work_team_id })),
    ],
    blockedDates: () => blockedDates(company, schedule),
  };
}

export function shiftAnswer(company: Company, shift: PlannedShift): Answer<'ScheduleShift'> {
  const { input, day, resource, detailId } = shift;
  const [kind, id] = resource.split('-');
  const timing = nameIn(company.timings, input.work_timing_id);
  return {
    id: shiftIdOf(shift),
    schedule_detail_id: detailId,
    resource,
    user: kind === 'emp' ? id : null,
    team: kind === 'team' ? id : null,
    start: day,
    end: day,
    calendar_date: day,
    day_off: input.day_off,
    title: timing?.name,
    work_timing_id: timing?.id,
    work_timing_name: timing?.name,
    space_id: input.space_id,
    location_name: company.workplace(input.space_id)?.name,
  };
}

function alternativeAnswer(
  company: Company,
  row: Input<'AlternativeWorkTimingInput'>,
): Answer<'AlternativeWorkTiming'> {
  const timing = (id: string | null | undefined) => nameIn(company.timings, id);
  return {
    weight: row.weight,
    work_timing_id: row.work_timing_id,
    work_timing: timing(row.work_timing_id),
    first_half_work_timing_id: row.first_half_work_timing_id,
    work_timing_first_half: timing(row.first_half_work_timing_id),
    second_half_work_timing_id: row.second_half_work_timing_id,
    work_timing_second_half: timing(row.second_half_work_timing_id),
    cost_center: nameIn(company.costCenters, row.cost_center_id),
    office_id: row.office_id,
    workplace_setting: row.workplace_setting?.id,
    workplace_setting_identical: row.workplace_setting_identical,
    workplace_setting_sign_out: row.workplace_setting_sign_out?.id,
    workPlacesIn: chosenOffices(company, row.additional_work_places),
    workPlacesOut: chosenOffices(company, row.additional_work_places_sign_out),
  };
}

function termsAnswer(
  company: Company,
  id: string,
  terms: Input<'ExceptionConfigInput'>,
): Answer<'DayOffExceptionConfig'> {
  const timing = (timingId: string | null | undefined) => nameIn(company.timings, timingId);
  const main = timing(terms.normal_work_timing_id);
  return {
    id,
    normalWorkTiming: main && { __typename: 'WorkTiming', ...main },
    firstHalfWorkTiming: timing(terms.first_half_work_timing_id),
    secondHalfWorkTiming: timing(terms.second_half_work_timing_id),
    dayOffAlternativeWorkTimings: withoutGaps(terms.alternative_workTimings).map((row) =>
      alternativeAnswer(company, row),
    ),
    weight: terms.weight,
    treat_as_normal: terms.treat_as_normal,
    allow_permission: terms.allow_permission,
    allow_overtime: terms.allow_overtime,
    apply_compensation: terms.apply_compensation,
    compensation_type: terms.compensation_type,
    payment_factor_id: terms.payment_factor_id,
    compensation_quantity: terms.compensation_quantity,
    workplace_setting: terms.workplace_setting,
    workplace_setting_identical: terms.workplace_setting_identical,
    workplace_setting_signout: terms.workplace_setting_signout,
    workPlacesIn: terms.additional_work_places,
    workPlacesOut: terms.additional_work_places_signout,
    cost_center: nameIn(company.costCenters, terms.cost_center_id),
  };
}

export function detailAnswer(
  company: Company,
  { detailId, day, input }: PlannedShift,
): Answer<'ScheduleDetail'> {
  const [timing] = withoutGaps(input.work_timings);
  const terms = input.day_off_exception_config;
  return {
    id: detailId,
    start: day,
    end: day,
    day_off: input.day_off,
    weight: Number(timing?.weight?.value ?? 1),
    WorkTiming: nameIn(company.timings, input.work_timing_id),
    allow_half_day: timing?.allow_half_day,
    FirstHalfWorkTiming: nameIn(company.timings, timing?.first_half_work_timing_id),
    SecondHalfWorkTiming: nameIn(company.timings, timing?.second_half_work_timing_id),
    alternativeTiming: withoutGaps(input.alternativeWorkTimings).map((row) =>
      alternativeAnswer(company, row),
    ),
    space: officeAnswer(company, company.workplace(input.space_id)),
    workplace_setting: input.workplace_setting?.id,
    workplace_setting_identical: input.workplace_setting_identical,
    workplace_setting_signout: input.workplace_setting_signout?.id,
    workPlacesIn: chosenOffices(company, input.additional_work_places),
    workPlacesOut: chosenOffices(company, input.additional_work_places_signout),
    cost_center: nameIn(company.costCenters, input.cost_center_id),
    dayOffExceptionConfig: terms && termsAnswer(company, detailId, terms),
  };
}
