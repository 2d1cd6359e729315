import dayjs from 'dayjs';
import { shownDate } from '@/foundation/shownDate';
import { dayText, USUAL_HOURS } from '@/foundation/time';

/** A day and a time of day, as they are picked one by one. */
export interface PickedMoment {
  /** "YYYY-MM-DD" */
  day: string;
  /** "HH:mm", or empty */
  time: string;
}

/** What the service tells of a moment, with or without its day; in place of a missing one stands the day of the record. */
export const momentOf = (told: string | null | undefined, day: string): PickedMoment => ({
  day: /^\d{4}-\d\d-\d\d/.exec(told ?? '')?.[0] ?? day,
  time: /\d\d:\d\d/.exec(told ?? '')?.[0] ?? '',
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

/** By the clock on the wall, whether it was changed meanwhile or not. */
function later({ day, time }: PickedMoment, minutes: number): PickedMoment {
  const start = dayjs(`${day}T${time}`);
  const then = start.minute(start.minute() + minutes);
  return { day: dayText(then), time: then.format('HH:mm') };
}

/** The next moment with this time of day. */
const nextAt = (time: string, { day, time: since }: PickedMoment): PickedMoment => ({
  day: time > since ? day : dayText(dayjs(day).add(1, 'day')),
  time,
});

/** People sign in late rather than early, and a night shift must stay in the evening. */
function expectedStart(recorded: PickedMoment, opening: PickedMoment) {
  if (opening.time >= NOON) return opening;
  if (!recorded.time || (recorded.time >= '05:00' && recorded.time <= NOON))
    return { ...recorded, time: '09:00' };
  return later(recorded, -6 * 60);
}

/** Nobody comes earlier than nine hours before they are expected: who is expected at nine comes on that day, at midnight or later. */
const EARLIEST = -9 * 60 - 1;

/** What somebody has picked of a moment. The day follows from the time, unless it was picked too. */
export type Picked = Partial<PickedMoment>;

function meant({ day, time }: Picked, recorded: PickedMoment, since: PickedMoment): PickedMoment {
  if (day) return { day, time: time ?? recorded.time };
  if (time === undefined) return recorded;
  // Work may have lasted for more than a day: who says the same again means that.
  const isSame = time === recorded.time && `${recorded.day} ${time}` > `${since.day} ${since.time}`;
  return isSame ? recorded : nextAt(time, since);
}

export interface RecordedWork {
  /** The day that it counts for. */
  day: string;
  /** When somebody came and left, as the service tells it. */
  start?: string | null;
  end?: string | null;
  /** From when on one may sign in, where that is known. */
  opening?: string | null;
}

/**
 * From when to when somebody has worked, by what is picked in place of what was recorded: they came about when they were expected, and
 * left within a day. Beside it stand the times to expect, "HH:mm": who types an hour means the one in that half of the day.
 */
export function workMeant({ day, ...recorded }: RecordedWork, picked: { start?: Picked; end?: Picked } = {}) {
  const recordedStart = momentOf(recorded.start, day);
  const expected = expectedStart(recordedStart, momentOf(recorded.opening, day));
  const start = meant(picked.start ?? {}, recordedStart, later(expected, EARLIEST));
  const begun = start.time ? start : expected;
  const end = meant(picked.end ?? {}, momentOf(recorded.end, day), begun);
  return { start, end, expected: { start: expected.time, end: later(begun, USUAL_HOURS * 60).time } };
}
