import { client } from '../../../api/client';
import { FETCH_WORK_SCHEDULE, UPSERT_SHIFT_BY_EMPLOYEE } from '../../../api/documents/schedules';
import { askService } from '../../../components/answers/askService';
import { sendOnce } from '../../../components/answers/sendOnce';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { ShiftFormParams } from '../../../navigation/routes';
import { shiftEmployee } from './shiftEmployee';
import type { ShiftFormState } from './shiftForm';

type Planned = ShiftFormParams['data'];

/** A shift that the day didn't have before. */
async function findNew({ schedule_id, resource, date, shiftIds }: Planned) {
  const { schedule_shifts } = await askService(FETCH_WORK_SCHEDULE, { id: schedule_id });
  return withoutGaps(schedule_shifts).find(
    (shift) =>
      shift.resource === resource && shift.start === date && !shiftIds.some((known) => known === shift.id),
  );
}

export function saveShift(form: ShiftFormState, planned: Planned) {
  const variables = { schedule_id: planned.schedule_id, shift_employee: shiftEmployee(form, planned) };
  return sendOnce<unknown>(
    () => client.mutate({ mutation: UPSERT_SHIFT_BY_EMPLOYEE, variables }),
    // One that was there before can be sent again without harm.
    async () => (form.container_id === null ? findNew(planned) : undefined),
  );
}
