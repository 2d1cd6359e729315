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

/** When somebody may have stopped who began at this time, "HH:mm"; nothing without one. */
export const usualEnd = (start: string) =>
  start && dayjs(`2000-01-01T${start}`).add(USUAL_HOURS, 'hour').format('HH:mm');
