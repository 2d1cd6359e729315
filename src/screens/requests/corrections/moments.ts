import dayjs from 'dayjs';
import { shownDate } from '@/foundation/shownDate';
import { dayText } from '@/foundation/time';

/** People work about so many hours: from there an hour that is typed means the right half of the day. */
export const USUAL_HOURS = 8;

/** A day and a time of day, as they are picked one by one. */
export interface PickedMoment {
  /** "YYYY-MM-DD" */
  day: string;
  /** "HH:mm", or empty */
  time: string;
}

/** What the service recorded, "YYYY-MM-DD HH:mm:ss"; without it the day of the record is offered. */
export const momentOf = (recorded: string | null | undefined, day: string): PickedMoment => ({
  day: recorded?.slice(0, 10) || day,
  time: recorded?.slice(11, 16) ?? '',
});

/** "YYYY-MM-DD HH:mm"; nothing where no time is set. */
export const momentText = ({ day, time }: PickedMoment) => (day && time ? `${day} ${time}` : null);

/** Shifts run past midnight: the day before and the day after can be meant too. */
export function daysAround(day: string | null | undefined, format = 'ddd DD/MM') {
  if (!day) return [];
  return [-1, 0, 1].map((distance) => {
    const value = dayText(dayjs(day).add(distance, 'day'));
    return { value, label: shownDate(value, format) };
  });
}

const NOON = '12:00';

/** "HH:mm" of a time or date-time of the service, which may be missing. */
const clockOf = (moment: string | null | undefined) => /\d\d:\d\d/.exec(moment ?? '')?.[0] ?? '';

const hoursAfter = (time: string, hours: number) =>
  dayjs(`2000-01-01T${time}`).add(hours, 'hour').format('HH:mm');

/** People sign in late rather than early, and a night shift must stay in the evening. */
function expectedStart(recorded: string, opening: string) {
  if (opening >= NOON) return opening;
  if (!recorded || (recorded >= '05:00' && recorded <= NOON)) return '09:00';
  return hoursAfter(recorded, -6);
}

interface Beginning {
  /** When work began by the record, as the service tells it. */
  recorded?: string | null;
  /** The same as it is entered, "HH:mm" or empty. */
  entered?: string;
  /** From when on one may sign in, where that is known. */
  opening?: string | null;
}

/** About when somebody came and left, "HH:mm": who types an hour means the one in that half of the day. */
export function expectedTimes({ recorded, entered, opening }: Beginning) {
  const start = expectedStart(clockOf(recorded), clockOf(opening));
  return { start, end: hoursAfter(entered || clockOf(recorded) || start, USUAL_HOURS) };
}
