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

/** All that a shift says, or is to say. */
export const textOfShift = (form: ShiftFormState, planned: Planned) =>
  JSON.stringify(shiftEmployee({ ...form, schedule_detail_id: null }, planned));

async function textNow(container_id: string, { schedule_detail_id }: ShiftFormState, planned: Planned) {
  const id = `${container_id}---${schedule_detail_id}`;
  const answer = await unlessRefused(() => askService(FETCH_SCHEDULE_SHIFT_DETAILS, { id }));
  const [detail] = withoutGaps(answer?.ScheduleDetail);
  return detail && textOfShift(serializeData(detail, container_id), planned);
}

/** What an open form knows of its shift, and of the attempts to save a new one. */
export interface Planning extends Known<string> {
  attempts: Attempts;
}

/** Saves a day of the schedule, once, and only what the user has seen of it. */
export async function saveShift(planning: Planning, form: ShiftFormState, planned: Planned) {
  const { schedule_id, resource, date } = planned;
  const sent = shiftEmployee(form, planned);
  const send = () =>
    client.mutate({
      mutation: UPSERT_SHIFT_BY_EMPLOYEE,
      variables: { schedule_id, shift_employee: sent },
    });
  const { container_id } = form;
  if (container_id !== null) {
    const entered = textOfShift(form, planned);
    await sendChange(planning, {
      send,
      lookUp: () => textNow(container_id, form, planned),
      isDone: (present) => present === entered,
    });
    return;
  }

  await sendNew<object, Awaited<ReturnType<typeof shiftsOf>>[number]>(planning.attempts, {
    send,
    list: () => shiftsOf(schedule_id),
    // Another manager may have planned for the same day meanwhile.
    isSent: (shift) =>
      shift.resource === resource &&
      shift.start === date &&
      Boolean(shift.day_off) === form.day_off &&
      (form.day_off || shift.work_timing_id === sent.work_timing_id),
    entered: sent,
  });
}
