import { client } from '../../../api/client';
import { FETCH_WORK_SCHEDULE, UPSERT_SHIFT_BY_EMPLOYEE } from '../../../api/documents/schedules';
import { isLost } from '../../../api/errors';
import { askService } from '../../../components/answers/askService';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { ShiftFormParams } from '../../../navigation/routes';
import { shiftEmployee } from './shiftEmployee';
import type { ShiftFormState } from './shiftForm';

type Planned = ShiftFormParams['data'];

/** Whether the day has a shift that it didn't have before. */
async function hasArrived({ schedule_id, resource, date, shiftIds }: Planned) {
  const { schedule_shifts } = await askService(FETCH_WORK_SCHEDULE, { id: schedule_id });
  return withoutGaps(schedule_shifts).some(
    (shift) =>
      shift.resource === resource && shift.start === date && !shiftIds.some((known) => known === shift.id),
  );
}

/** Saves a shift. After a lost answer it looks whether a new one is there: whoever sent it again would have two. */
export async function saveShift(form: ShiftFormState, planned: Planned) {
  const variables = { schedule_id: planned.schedule_id, shift_employee: shiftEmployee(form, planned) };
  try {
    await client.mutate({ mutation: UPSERT_SHIFT_BY_EMPLOYEE, variables });
  } catch (error) {
    const isNew = form.container_id === null;
    if (!isLost(error) || !isNew || !(await hasArrived(planned).catch(() => false))) throw error;
  }
}
