/*
 * Sends the form as a new draft and answers the id it got. Besides the mutation, sendNew receives
 * the means to recognise a draft that an earlier attempt has already made: the drafts of the work
 * group, and a test that compares one of them with the form by its start, its days and its
 * members.
 */
import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { EXPORT_UPSERT_SCHECULE, GET_FIXED_SCHEDULE_DRAFTS } from '@/api/documents/schedules';
import { savedOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import { fetchSchedule } from '../plannedShifts';
import { scheduleInput, type WorkScheduleFormState } from './scheduleForm';

/** The latest drafts of the work group. */
async function draftsOf({ work_group_id }: WorkScheduleFormState) {
  const asked = { workGroupId: work_group_id, page: 1, includeWorkGroups: false };
  return (await askService(GET_FIXED_SCHEDULE_DRAFTS, asked)).draftSchedules;
}

/** Whether a schedule is planned for those whom the form names, and nobody else. */
async function isForMembers(id: string, { work_team_id }: WorkScheduleFormState) {
  const { schedule } = await fetchSchedule(id);
  // The prefixes are those that membersOf puts into the keys of the form, so team 3 and employee 3
  // are compared as "team-3" and "emp-3".
  const planned = [
    ...withoutGaps(schedule?.teams).map((team) => `team-${team.id}`),
    ...withoutGaps(schedule?.employees).map((employee) => `emp-${employee.id}`),
  ];
  return isAlike(
    planned,
    work_team_id?.map(({ key }) => key),
  );
}

/** Has the schedule drawn as a draft, once, and answers its id. */
export async function drawSchedule(attempts: Attempts, form: WorkScheduleFormState) {
  const input = scheduleInput(form);
  const { id } = await sendNew(attempts, {
    list: () => draftsOf(form),
    isSent({ id, start, schedule_days }) {
      // Start and days are compared first because they are at hand. The members take a further
      // request for the whole schedule, which is skipped when the days differ or the draft has no
      // id.
      const isOfSameDays = saysWhatWasSent([start, input.apply_from], [schedule_days, input.cycle_days]);
      return isOfSameDays && id !== null && isForMembers(id, form);
    },
    entered: input,
    async send() {
      const { data } = await client.mutate({ mutation: EXPORT_UPSERT_SCHECULE, variables: { input } });
      return savedOf(data?.upsert_schedule);
    },
  });
  return id;
}
