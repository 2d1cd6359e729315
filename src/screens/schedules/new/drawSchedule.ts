import { client } from '../../../api/client';
import { EXPORT_UPSERT_SCHECULE, GET_FIXED_SCHEDULE_DRAFTS } from '../../../api/documents/schedules';
import { recordOf } from '../../../api/errors';
import { askService } from '../../../components/answers/askService';
import { sendNew } from '../../../components/answers/sendOnce';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { scheduleInput, type WorkScheduleFormState } from './scheduleForm';

/** The drafts of the same days. */
async function draftsLike(form: WorkScheduleFormState): Promise<{ id: string | null }[]> {
  const { apply_from, cycle_days } = scheduleInput(form);
  const asked = { workGroupId: form.work_group_id, page: 1, includeWorkGroups: false };
  const { draftSchedules } = await askService(GET_FIXED_SCHEDULE_DRAFTS, asked);
  return withoutGaps(draftSchedules?.data).filter(
    ({ start, schedule_days }) => start === apply_from && schedule_days === cycle_days,
  );
}

/** Has the schedule drawn as a draft, and answers its id. */
export async function drawSchedule(form: WorkScheduleFormState) {
  const variables = { input: scheduleInput(form) };
  const { id } = await sendNew(
    async () => {
      const { data } = await client.mutate({ mutation: EXPORT_UPSERT_SCHECULE, variables });
      return { id: recordOf(data?.upsert_schedule).id };
    },
    () => draftsLike(form),
  );
  return id;
}
