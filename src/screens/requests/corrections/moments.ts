import dayjs from 'dayjs';
import { shownDate } from '@/foundation/shownDate';
import { dayText, SHORTEST_WORK, USUAL_HOURS } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';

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

/** By the clock on the wall, whether it was changed meanwhile or not. */
function later({ day, time }: PickedMoment, minutes: number): PickedMoment {
  const start = dayjs(`${day}T${time}`);
  const then = start.minute(start.minute() + minutes);
  return { day: dayText(then), time: then.format('HH:mm') };
}

/** The first moment with this time of day from another one on. */
const firstFrom = (time: string, { day, time: since }: PickedMoment): PickedMoment => ({
  day: time >= since ? day : dayText(dayjs(day).add(1, 'day')),
  time,
});

const minutesBetween = (earlier: PickedMoment, later: PickedMoment) =>
  dayjs(`${later.day}T${later.time}`).diff(`${earlier.day}T${earlier.time}`, 'minute');

/** What somebody has picked of a moment. The day follows from the time, unless it was picked too. */
export type Picked = Partial<PickedMoment>;

function meant({ day, time }: Picked, recorded: PickedMoment, since: PickedMoment): PickedMoment {
  if (day || !time) return { day: day ?? recorded.day, time: time ?? recorded.time };
  // Work may have lasted for more than a day: who says the same again means that.
  const isSame = time === recorded.time && `${recorded.day} ${time}` >= `${since.day} ${since.time}`;
  return isSame ? recorded : firstFrom(time, since);
}

export interface RecordedWork {
  /** The day that it counts for. */
  day: string;
  /** When somebody came and left, as the service tells it. */
  start?: string | null;
  end?: string | null;
  /** From when until when one may sign in, where that is known. */
  opening?: string | null;
  closing?: string | null;
  /** The present time, "YYYY-MM-DD HH:mm", where work ends by now. */
  now?: string;
}

interface Timing {
  id: string | null;
  sign_in_start_time: string | null;
  sign_in_end_time: string | null;
}

export type TimingMenu = readonly (Timing | null)[] | null | undefined;

export type SignInWindow = Pick<RecordedWork, 'opening' | 'closing'>;

/** From when until when a timing takes sign-ins, if one of the menus has it. */
export function windowOf(id: string | null | undefined, ...menus: TimingMenu[]): SignInWindow {
  const timing = menus.flatMap(withoutGaps).find((one) => one.id === id);
  return { opening: timing?.sign_in_start_time, closing: timing?.sign_in_end_time };
}

/** When the shift takes its first sign-ins. Where it does so for half a day or longer, that tells nothing. */
function openingOf({ day, opening, closing }: RecordedWork) {
  const opens = momentOf(opening, day);
  const closes = momentOf(closing, opens.day);
  if (!opens.time || !closes.time) return undefined;
  const end = closes.day > opens.day ? closes : firstFrom(closes.time, later(opens, 1));
  return minutesBetween(opens, end) < 12 * 60 ? opens : undefined;
}

/** From when on a typed beginning is meant: on a dial of twelve hours, then on the calendar. */
function startsFrom(day: string, recorded: PickedMoment, opening: PickedMoment | undefined) {
  if (opening) return { dial: later(opening, -3 * 60), calendar: later(opening, -9 * 60) };
  if (!recorded.time) return { dial: { day, time: '04:00' }, calendar: { day, time: '00:00' } };
  const earliest = later(recorded, -9.5 * 60);
  return { dial: earliest, calendar: earliest };
}

/** From when on a typed end is meant: nobody works for less than an hour, unless nothing else can be. */
function endsFrom(begun: PickedMoment, recorded: PickedMoment, now: string | undefined) {
  const isWithin = (hours: number, moment: PickedMoment) => {
    const minutes = moment.time ? minutesBetween(begun, moment) : -1;
    return minutes >= 0 && minutes < hours * 60;
  };
  const isShort = isWithin(1, recorded) || isWithin(12, momentOf(now, begun.day));
  return later(begun, isShort ? 1 : SHORTEST_WORK * 60);
}

/**
 * From when to when somebody has worked, by what is picked in place of what was recorded. A time that is typed means the first such one
 * from a certain moment on: so work lasts between one hour and thirteen. Beside it stands what the two pickers are told.
 */
export function workMeant(work: RecordedWork, picked: { start?: Picked; end?: Picked } = {}) {
  const { day } = work;
  const opening = openingOf(work);
  const [recordedStart, recordedEnd] = [momentOf(work.start, day), momentOf(work.end, day)];
  const from = startsFrom(day, recordedStart, opening);
  const start = meant(picked.start ?? {}, recordedStart, from.calendar);
  const begun = start.time ? start : (opening ?? { day, time: '09:00' });
  const end = meant(picked.end ?? {}, recordedEnd, later(begun, 1));
  return {
    start,
    end,
    pickers: {
      start: { typedFrom: from.dial.time, startsAt: begun.time },
      end: {
        typedFrom: endsFrom(begun, recordedEnd, work.now).time,
        startsAt: end.time || later(begun, USUAL_HOURS * 60).time,
      },
    },
  };
}
