import dayjs from 'dayjs';
import { isAlike } from '@/api/alike';
import { timeReadFrom } from '@/components/dates/typedTime';
import { shownDate } from '@/foundation/shownDate';
import { dayText, SHORTEST_WORK, USUAL_HOURS } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';

/** Here the service ends work that nobody has ended. */
const AUTOMATIC_END = '23:59';

/** Nobody comes and leaves within so many minutes: one of both was a mistake. */
const AT_ONCE = 12;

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

/** The earliest first. */
const inOrder = <Moments extends PickedMoment[]>(...moments: Moments) =>
  moments.sort((one, other) => `${one.day} ${one.time}`.localeCompare(`${other.day} ${other.time}`));

/** What somebody has picked of a moment. The day follows from the time, unless it was picked too. */
export type Picked = Partial<PickedMoment>;

/** A time that was typed while nobody knew when the work begins, without a choice of AM or PM. */
export interface Typed extends Picked {
  isGuess?: boolean;
}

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
  /** The present time, "YYYY-MM-DD HH:mm", where a colleague signs somebody in or out: that has happened by now. */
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
export function openingOf({ day, opening, closing }: RecordedWork) {
  const opens = momentOf(opening, day);
  const closes = momentOf(closing, opens.day);
  if (!opens.time || !closes.time) return undefined;
  const end = closes.day > opens.day ? closes : firstFrom(closes.time, later(opens, 1));
  return minutesBetween(opens, end) < 12 * 60 ? opens : undefined;
}

/** Whether somebody who works the shift may well come then: up to an hour before or after the time for it. */
export function isTimeToCome(work: RecordedWork, moment: string | null) {
  const opens = openingOf(work);
  const comes = momentOf(moment, work.day);
  if (!opens || !comes.time) return false;
  const closes = firstFrom(momentOf(work.closing, work.day).time, opens);
  const [earliest, , latest] = inOrder(later(opens, -60), comes, later(closes, 60));
  return comes !== earliest && comes !== latest;
}

/** A typed time lies in the twelve hours from a moment on. AM or PM may put it up to six hours before them, on the same day. */
function halfDayFrom(dial: PickedMoment, day: string) {
  const [, calendar] = inOrder(later(dial, -6 * 60), { day, time: '00:00' }, dial);
  return { dial, calendar };
}

/** Nobody comes more than three hours before the window opens, be that on the day before. One that opens at midnight only tells the day. */
function earliestSignIn({ day, opening }: RecordedWork) {
  const dayBegins = { day, time: '00:00' };
  const opens = momentOf(opening, day);
  return opens.time && !isAlike(opens, dayBegins) ? later(opens, -3 * 60) : dayBegins;
}

/**
 * From when on somebody came whom a colleague signs in. It was half an hour from now at the latest, or when the window closed. Where the
 * service proposes when the shift begins, they came no more than an hour before that, and not before the window opened. One that opens at
 * midnight tells of no shift.
 */
function signInsFrom(work: RecordedWork, proposed: PickedMoment, now: PickedMoment) {
  const { day, opening, closing } = work;
  const [opens, closes] = [momentOf(opening, day), momentOf(closing, day)];
  const latest = closes.time && minutesBetween(closes, now) > 0 ? closes : later(now, 30);
  const [, earliest] = inOrder(earliestSignIn(work), later(latest, -12 * 60));
  if (!opens.time || !proposed.time || (opens.time === '00:00' && isAlike(opens, proposed))) return earliest;
  const [, ofShift] = inOrder(opens, later(proposed, -60));
  return inOrder(earliest, ofShift)[0];
}

/** Whether somebody left when the record ends. One that ends within a morning's first hours was more likely ended by mistake. */
function tellsLeaving(start: PickedMoment, end: PickedMoment) {
  if (!end.time || end.time === AUTOMATIC_END) return false;
  const minutes = minutesBetween(start, end);
  return minutes >= (start.time < '12:00' ? 4 * 60 : 0) && minutes <= 13 * 60;
}

/** Who types when work began means so many minutes of it at least: fewer in place of little recorded work. */
const leastWork = (recorded: number) =>
  recorded < AT_ONCE ? AT_ONCE : Math.min(Math.round(recorded / 5), SHORTEST_WORK * 60);

/** From when on a typed beginning is meant: on a dial of twelve hours, then on the calendar. */
function startsFrom(
  work: RecordedWork,
  { start, end }: Record<'start' | 'end', PickedMoment>,
  opening: PickedMoment | undefined,
) {
  const { day } = work;
  if (opening) {
    // It is work of that day, whatever the hour, but for a night before or after it.
    const dial = later(opening, -3 * 60);
    const [, calendar] = inOrder(later(opening, -18 * 60), { day, time: '00:00' }, dial);
    return { dial, calendar };
  }

  const now = momentOf(work.now, day);
  if (now.time && now.day >= day) return halfDayFrom(signInsFrom(work, start, now), day);

  // Nobody has come tomorrow yet: that time was proposed.
  if (now.time || !start.time) return halfDayFrom({ day, time: '04:00' }, day);
  if (!tellsLeaving(start, end)) return halfDayFrom(later(start, -9.5 * 60), day);
  const latest = later(end, -leastWork(minutesBetween(start, end)));
  const [earliest] = inOrder(later(latest, -12 * 60), later(start, -4 * 60));
  return halfDayFrom(earliest, day);
}

/** From when on a typed end is meant: nobody works for less than an hour, unless nothing else can be. */
function endsFrom(begun: PickedMoment, recorded: PickedMoment, now: string | undefined) {
  const isWithin = (limit: number, moment: PickedMoment) => {
    const minutes = moment.time ? minutesBetween(begun, moment) : -1;
    return minutes >= 0 && minutes < limit;
  };
  if (isWithin(12 * 60, momentOf(now, begun.day))) return later(begun, 1);
  if (isWithin(AT_ONCE, recorded)) return later(begun, AT_ONCE);
  return later(begun, isWithin(60, recorded) ? 1 : SHORTEST_WORK * 60);
}

/**
 * From when to when somebody has worked, by what is picked in place of what was recorded. A time that is typed means the first such one
 * from a certain moment on: so work lasts between one hour and thirteen. Beside it stands what the two pickers are told.
 */
export function workMeant(work: RecordedWork, picked: { start?: Picked; end?: Picked } = {}) {
  const { day } = work;
  const opening = openingOf(work);
  const recorded = { start: momentOf(work.start, day), end: momentOf(work.end, day) };
  const from = startsFrom(work, recorded, opening);
  const start = meant(picked.start ?? {}, recorded.start, from.calendar);
  const begun = start.time ? start : (opening ?? { day, time: '09:00' });
  const end = meant(picked.end ?? {}, recorded.end, later(begun, 1));
  return {
    start,
    end,
    pickers: {
      start: { typedFrom: from.dial.time, startsAt: begun.time },
      end: {
        typedFrom: endsFrom(begun, recorded.end, work.now).time,
        startsAt: end.time || later(begun, USUAL_HOURS * 60).time,
        isProposed: end.time === AUTOMATIC_END,
      },
    },
  };
}

/** What was picked, with guesses read anew once it is known when the work begins. */
export function readGuesses(work: RecordedWork, { start, end }: { start: Typed; end: Typed }) {
  if (!openingOf(work)) return { start, end };
  const read = ({ isGuess, ...picked }: Typed, typedFrom: string): Picked =>
    isGuess && picked.time ? { ...picked, time: timeReadFrom(typedFrom, picked.time) } : picked;
  const begun = read(start, workMeant(work).pickers.start.typedFrom);
  return { start: begun, end: read(end, workMeant(work, { start: begun }).pickers.end.typedFrom) };
}
