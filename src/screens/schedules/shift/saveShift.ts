import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { FETCH_SCHEDULE_SHIFT_DETAILS, UPSERT_SHIFT_BY_EMPLOYEE } from '@/api/documents/schedules';
import { unlessRefused } from '@/api/errors';
import { GONE, Gone } from '@/api/lookInLists';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ShiftFormParams } from '@/navigation/routes';
import { containerOf, fetchShifts, type ListedShift, lookUpShift } from '../plannedShifts';
import { serializeData } from './serializeData';
import { shiftEmployee } from './shiftEmployee';
import type { Chosen, ShiftFormState } from './shiftForm';

type Planned = Pick<
  ShiftFormParams['data'],
  'schedule_id' | 'resource' | 'date' | 'container_id' | 'shifts'
> & {
  locations: readonly Chosen[];
};

/**
 * All that a shift says, or is to say. What was chosen is known by its id, since not every choice is kept with its name; what was
 * left open is the same as a no.
 */
const contentOf = (form: ShiftFormState, planned: Planned): unknown =>
  JSON.parse(
    JSON.stringify(
      shiftEmployee({ ...form, container_id: null, schedule_detail_id: null }, planned),
      (key, value) => (key === 'name' ? undefined : value || undefined),
    ),
  );

/** A stored shift as the form holds it. */
async function lookUpDetails(id: string, { schedule_id, container_id }: Planned) {
  const answer = await unlessRefused(() => askService(FETCH_SCHEDULE_SHIFT_DETAILS, { id }));
  const [detail] = withoutGaps(answer?.ScheduleDetail);
  if (detail) return serializeData(detail, container_id);
  return (await lookUpShift(schedule_id, id)) instanceof Gone ? GONE : undefined;
}

const send = (form: ShiftFormState, planned: Planned) =>
  client.mutate({
    mutation: UPSERT_SHIFT_BY_EMPLOYEE,
    variables: { schedule_id: planned.schedule_id, shift_employee: shiftEmployee(form, planned) },
  });

/** A day off stands alone on its day. Sent as new, it might be kept beside a shift, and whoever is off would be absent. */
const replacedBy = ({ day_off }: ShiftFormState, { shifts }: Planned) =>
  shifts.find((shift) => day_off || shift.day_off)?.id;

/** Saves a new shift, once. What it can't stand beside becomes it, as if that had been opened. */
export function addShift(attempts: Attempts, form: ShiftFormState, planned: Planned) {
  const entered = contentOf(form, planned);
  let replaced = replacedBy(form, planned);
  // Once it has become what was sent it counts as new, so that a lost answer is known again.
  const isYetToBecomeIt = (shift: ListedShift | null) =>
    shift?.id === replaced && Boolean(shift?.day_off) !== form.day_off;
  return sendNew<object, ListedShift>(attempts, {
    send: () => send({ ...form, container_id: containerOf(replaced) }, planned),
    async list() {
      const { data } = await fetchShifts(planned.schedule_id);
      // What a colleague has made of it meanwhile stays.
      if (data && !data.some(isYetToBecomeIt)) replaced = undefined;
      return { data: data?.filter((shift) => !isYetToBecomeIt(shift)) };
    },
    async isSent({ id, resource, start }) {
      const isOfThatDay = saysWhatWasSent([resource, planned.resource], [start, planned.date]);
      if (!isOfThatDay || !id) return false;
      // Another manager may have planned for the same day meanwhile.
      const present = await lookUpDetails(id, planned);
      if (!present || present instanceof Gone) return false;
      return isAlike(contentOf(present, planned), entered);
    },
    entered,
  });
}

/** Saves what was changed of a shift as it was shown. */
export const changeShift = (
  known: Known<ShiftFormState>,
  shift_id: string,
  form: ShiftFormState,
  planned: Planned,
) =>
  sendChange(known, {
    of: ['planned shift', shift_id],
    lookUp: () => lookUpDetails(shift_id, planned),
    isDone: (present) => isAlike(contentOf(present, planned), contentOf(form, planned)),
    send: () => send(form, planned),
  });
