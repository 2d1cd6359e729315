import { client } from '@/api/client';
import { FETCH_WORK_SCHEDULE, UPSERT_SHIFT_BY_EMPLOYEE } from '@/api/documents/schedules';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';
import { shiftEmployee } from './shiftEmployee';
import type { Chosen, ShiftFormState } from './shiftForm';

type Planned = Pick<ShiftFormParams['data'], 'schedule_id' | 'resource' | 'date'> & {
  locations: readonly Chosen[];
};

const shiftsOf = async (id: string) =>
  withoutGaps((await askService(FETCH_WORK_SCHEDULE, { id })).schedule_shifts);

/** Saves a day of the schedule; a new shift once for each form that is opened. */
export async function saveShift(attempts: Attempts, form: ShiftFormState, planned: Planned) {
  const { schedule_id, resource, date } = planned;
  const sent = shiftEmployee(form, planned);
  const send = () =>
    client.mutate({
      mutation: UPSERT_SHIFT_BY_EMPLOYEE,
      variables: { schedule_id, shift_employee: sent },
    });
  // A shift that is there already can be sent again without harm.
  if (form.container_id !== null) return void (await send());

  await sendNew<object, Awaited<ReturnType<typeof shiftsOf>>[number]>(attempts, {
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
