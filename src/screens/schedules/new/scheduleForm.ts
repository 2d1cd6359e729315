import type { EXPORT_UPSERT_SCHECULE, FETCH_SCHEDULE_WORK_GROUPS } from '@/api/documents/schedules';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { wholeNumberIn } from '@/foundation/amounts';
import { withoutGaps } from '@/foundation/withoutGaps';

type WorkGroup = NonNullable<
  NonNullable<ResultOf<typeof FETCH_SCHEDULE_WORK_GROUPS>['work_groups_menu']>[number]
>;
type ScheduleInput = NonNullable<VariablesOf<typeof EXPORT_UPSERT_SCHECULE>['input']>;
type Member = NonNullable<NonNullable<ScheduleInput['work_team_id']>[number]>;

/** A team or an employee that can be chosen. Both count their ids from 1. */
interface MemberOption {
  key: string;
  name: string | null;
  emp_code?: string | null;
  member: Member;
}

export interface WorkScheduleFormState {
  /** The first day on which the schedule counts, "YYYY-MM-DD". */
  apply_from: string | null;
  /** The day from which the cycle is drawn, "YYYY-MM-DD". */
  start_date: string | null;
  /** As typed. */
  cycle_days: string;
  /** Days of an interval, as typed. */
  break_into: string;
  work_group_id: string | null;
  /** Nothing until somebody has confirmed a choice. */
  work_team_id: MemberOption[] | null;
}

export const newSchedule: WorkScheduleFormState = {
  apply_from: null,
  start_date: null,
  cycle_days: '7',
  break_into: '7',
  work_group_id: null,
  work_team_id: null,
};

/** Who can be planned depends on the day. */
export const appliedFrom = (form: WorkScheduleFormState, day: string): WorkScheduleFormState => ({
  ...form,
  apply_from: day,
  start_date: form.start_date ?? day,
  work_group_id: null,
  work_team_id: null,
});

/** The teams of a work group, then its employees without one. */
export const membersOf = (group: WorkGroup | undefined): MemberOption[] => [
  ...withoutGaps(group?.WorkTeams).map(({ id, name, work_group_id }) => ({
    key: `team-${id}`,
    name,
    member: { id, name, work_group_id },
  })),
  ...withoutGaps(group?.employeesNotInTeams).flatMap(({ user }) =>
    user
      ? {
          key: `emp-${user.id}`,
          name: user.name,
          emp_code: user.emp_code,
          member: { id: user.id, name: user.name, user_type: user.user_type },
        }
      : [],
  ),
];

/** From one day on; nothing for anything else. */
const daysIn = (typed: string) => wholeNumberIn(typed) || undefined;

export const isComplete = (form: WorkScheduleFormState) =>
  Object.values(form).every((value) => value !== null) &&
  daysIn(form.cycle_days) !== undefined &&
  daysIn(form.break_into) !== undefined;

export const breaksTooLong = ({ break_into, cycle_days }: WorkScheduleFormState) =>
  (daysIn(break_into) ?? 0) > (daysIn(cycle_days) ?? 0);

export const scheduleInput = (form: WorkScheduleFormState): ScheduleInput => ({
  id: null,
  apply_from: form.apply_from,
  schedule_start_date: form.start_date,
  cycle_days: daysIn(form.cycle_days),
  break_into: daysIn(form.break_into),
  work_group_id: form.work_group_id,
  work_team_id: form.work_team_id?.map(({ member }) => member),
  draft_employees: 1,
  repeat: 1,
  mirror: true,
  reset: 0,
});
