import { client } from '../../../api/client';
import { EXPORT_UPSERT_SCHECULE, GET_FIXED_SCHEDULE_DRAFTS } from '../../../api/documents/schedules';
import { isLost, recordOf } from '../../../api/errors';
import { askService } from '../../../components/answers/askService';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { scheduleInput, type WorkScheduleFormState } from './scheduleForm';

async function findDraft(form: WorkScheduleFormState) {
  const { apply_from, cycle_days } = scheduleInput(form);
  const asked = { workGroupId: form.work_group_id, page: 1, includeWorkGroups: false };
  const { draftSchedules } = await askService(GET_FIXED_SCHEDULE_DRAFTS, asked);
  return withoutGaps(draftSchedules?.data).find(
    ({ start, schedule_days }) => start === apply_from && schedule_days === cycle_days,
  );
}

/**
 * Has the schedule drawn as a draft and answers its id. After a lost answer it looks for the draft: whoever sent it again
 * would have two.
 */
export async function drawSchedule(form: WorkScheduleFormState) {
  try {
    const variables = { input: scheduleInput(form) };
    const { data } = await client.mutate({ mutation: EXPORT_UPSERT_SCHECULE, variables });
    return recordOf(data?.upsert_schedule).id;
  } catch (error) {
    const draft = isLost(error) && (await findDraft(form).catch(() => undefined));
    if (!draft) throw error;
    return draft.id;
  }
}
