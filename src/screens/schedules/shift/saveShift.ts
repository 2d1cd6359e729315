import { client } from '@/api/client';
import {
  FETCH_SCHEDULE_SHIFT_DETAILS,
  FETCH_WORK_SCHEDULE,
  UPSERT_SHIFT_BY_EMPLOYEE,
} from '@/api/documents/schedules';
import { unlessRefused } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';
import { serializeData } from './serializeData';
import { shiftEmployee } from './shiftEmployee';
import type { Chosen, ShiftFormState } from './shiftForm';

type Planned = Pick<ShiftFormParams['data'], 'schedule_id' | 'resource' | 'date'> & {
  locations: readonly Chosen[];
};

const shiftsOf = async (id: string) =>
  withoutGaps((await askService(FETCH_WORK_SCHEDULE, { id })).schedule_shifts);

/**
 * All that a shift says, or is to say. What was chosen is known by its id, since not every choice is kept with its name; what was
 * left open is the same as a no.
 */
export const textOfShift = (form: ShiftFormState, planned: Planned) =>
  JSON.stringify(
    shiftEmployee({ ...form, container_id: null, schedule_detail_id: null }, planned),
    (key, value) => (key === 'name' ? undefined : value || undefined),
  );

/** What a stored shift says; `null` where it is gone. */
async function textNow(id: string, planned: Planned) {
  const answer = await unlessRefused(() => askService(FETCH_SCHEDULE_SHIFT_DETAILS, { id }));
  const [detail] = withoutGaps(answer?.ScheduleDetail);
  return detail ? textOfShift(serializeData(detail, id), planned) : null;
}

/** What an open form knows of its shift, and of the attempts to save a new one. */
export interface Planning extends Known<string | null> {
  /** Of the stored shift, whatever the form makes of it; `null` for a new one. */
  shiftId: string | null;
  attempts: Attempts;
}

/** Saves a day of the schedule, once, and only what the user has seen of it. */
export async function saveShift(planning: Planning, form: ShiftFormState, planned: Planned) {
  const { schedule_id } = planned;
  const sent = shiftEmployee(form, planned);
  const send = () =>
    client.mutate({
      mutation: UPSERT_SHIFT_BY_EMPLOYEE,
      variables: { schedule_id, shift_employee: sent },
    });
  const entered = textOfShift(form, planned);
  const { shiftId } = planning;
  if (shiftId !== null) {
    await sendChange(planning, {
      send,
      // One that somebody has deleted would be made anew.
      lookUp: () => textNow(shiftId, planned),
      isDone: (present) => present === entered,
    });
    return;
  }

  await sendNew<object, Awaited<ReturnType<typeof shiftsOf>>[number]>(planning.attempts, {
    send,
    list: () => shiftsOf(schedule_id),
    // Another manager may have planned for the same day meanwhile.
    isSent: async ({ id, resource, start }) =>
      resource === planned.resource &&
      start === planned.date &&
      id !== null &&
      (await textNow(id, planned)) === entered,
    entered: sent,
  });
}
