import type { Attempts } from '@/api/sendNew';
import { sameValues } from '@/components/hooks/general';
import { metresBetween } from '@/foundation/metresBetween';
import { readProfile } from '@/foundation/session';
import type { OpenCheckInInput } from './openCheckIn';

// People check in many times a day: only what says the same, at one place and within some minutes, is sent once more.
const METRES = 200;
const MILLISECONDS = 10 * 60_000;

/** In texts as it is sent, in numbers as it is told. */
interface Place {
  lat?: string | number | null;
  lng?: string | number | null;
}

const pointOf = ({ lat, lng }: Place) => ({ lat: Number(lat ?? Number.NaN), lng: Number(lng ?? Number.NaN) });

/** Whoever stays at a desk is found at another position each time, and the service may keep fewer digits of it. */
const isNear = (one: Place, other: Place) => metresBetween(pointOf(one), pointOf(other)) <= METRES;

const writtenIn = ({ notes, open_check_in_form_answers }: OpenCheckInInput) =>
  JSON.stringify([notes || null, open_check_in_form_answers]);

/** Whether both say the same of one place. */
export const isSameCheckIn = (one: OpenCheckInInput, other: OpenCheckInInput) =>
  isNear(one, other) &&
  writtenIn(one) === writtenIn(other) &&
  // Whatever comes back has the very files that were picked for it. Names tell nothing: all photos may have the same.
  sameValues(one.open_check_in_files ?? [], other.open_check_in_files ?? []);

/** One check-in, however often it is sent. */
interface Sending {
  personId: string | null | undefined;
  /** Without the photo of the face, which is another one each time. */
  input: OpenCheckInInput;
  /** When it was sent last, by the clock of this device. */
  sentAt: number;
  attempts: Attempts;
}

let sendings: readonly Sending[] = [];

/** The records of those that have ended: none is that of another one. */
const recorded = new Set<string | null | undefined>();

export const isTaken = (id: string | null | undefined) => recorded.has(id);

/** It is on its way, or nobody knows what became of it. */
const isOpen = ({ attempts }: Sending) => Boolean(attempts.underWay?.length || attempts.lost?.length);

/** The check-in that is sent once more, or a new one. */
export function sendingOf(input: OpenCheckInInput): Sending {
  const now = Date.now();
  const personId = readProfile()?.id;
  sendings = sendings.filter((one) => isOpen(one) && Math.abs(now - one.sentAt) <= MILLISECONDS);
  const known = sendings.find((one) => one.personId === personId && isSameCheckIn(one.input, input));
  if (known) return known;
  const sending = { personId, input: { ...input, face: null }, sentAt: now, attempts: {} };
  sendings = [...sendings, sending];
  return sending;
}

/** It is recorded: from now on the same is another check-in. */
export function endSending(sending: Sending, recordId: string | null | undefined) {
  recorded.add(recordId);
  sendings = sendings.filter((one) => one !== sending);
}

/** Whether a record is that of this check-in and can't be that of another one: it tells no more than the place. */
export function isSurelyOf(sending: Sending, record: Place) {
  const others = sendings.filter(
    (one) => one !== sending && one.personId === sending.personId && isOpen(one),
  );
  return isNear(record, sending.input) && !others.some(({ input }) => isNear(record, input));
}
