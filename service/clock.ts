/**
 * The service writes wall-clock times without a zone: days as "YYYY-MM-DD", times as "YYYY-MM-DD HH:mm:ss".
 * They sort and compare as texts. Days and minutes are counted as if they were UTC, which has no gaps.
 */

const minute = 60_000;
const day = 24 * 60 * minute;

const clocks = new Map<string | undefined, Intl.DateTimeFormat>();

/** Making a clock costs a thousand times as much as reading it. */
function clockIn(timeZone: string | undefined) {
  const known = clocks.get(timeZone);
  if (known) return known;
  // The Swedish form is the wire's own.
  const clock = new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium', timeZone });
  clocks.set(timeZone, clock);
  return clock;
}

export const wallTime = (instant: Date, timeZone?: string): string => clockIn(timeZone).format(instant);

function toInstant(time: string) {
  return Date.parse(`${time.length === 10 ? `${time} 00:00:00` : time}Z`.replace(' ', 'T'));
}

function toText(instant: number) {
  return new Date(instant).toISOString().slice(0, 19).replace('T', ' ');
}

export const dayOf = (time: string) => time.slice(0, 10);

export const timeOf = (time: string) => time.slice(11, 19);

/** What people write down has no seconds. */
export const isSameMinute = (one: string, other: string) => one.slice(0, 16) === other.slice(0, 16);

export const earliest = (...moments: string[]) => moments.toSorted()[0] ?? '';

export const latest = (...moments: string[]) => moments.toSorted().at(-1) ?? '';

/** On a dial of twelve hours: "05:00:00 PM". */
export function timeOnDial(time: string) {
  const hour = Number(time.slice(11, 13));
  const onDial = String(hour % 12 || 12).padStart(2, '0');
  return `${onDial}${time.slice(13, 19)} ${hour < 12 ? 'AM' : 'PM'}`;
}

export const at = (day: string, time: string) => `${day} ${time.length === 5 ? `${time}:00` : time}`;

/** A time as forms send it, with or without seconds. */
export const momentOf = (text: string | null | undefined) =>
  text ? at(text.slice(0, 10), text.slice(11)) : undefined;

export const addMinutes = (time: string, minutes: number) => toText(toInstant(time) + minutes * minute);

export const addDays = (date: string, days: number) => dayOf(toText(toInstant(date) + days * day));

/** From one day to another, however long they are. */
export const daysFrom = (from: string, to: string) => (toInstant(to) - toInstant(from)) / day;

/** Every day of a period, first and last one included. */
export function everyDay(from: string, to: string): string[] {
  const days = [];
  for (let day = from.slice(0, 10); day <= to.slice(0, 10); day = addDays(day, 1)) days.push(day);
  return days;
}

export const minutesBetween = (from: string, to: string) => (toInstant(to) - toInstant(from)) / minute;

/** 0 is Sunday. */
export const weekdayOf = (day: string) => new Date(toInstant(day)).getUTCDay();

/** The hours of a duration such as "02:30:00". */
export function hoursIn(duration: string) {
  const [hours = 0, minutes = 0, seconds = 0] = duration.split(':').map(Number);
  return hours + minutes / 60 + seconds / 3600;
}

/** A number of minutes as "HH:mm:ss". */
export function duration(minutes: number): string {
  const seconds = Math.max(0, Math.round(minutes * 60));
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
}

/** The instant of a wall-clock time in a zone. */
export function instantOf(time: string, timeZone?: string): Date {
  const shown = toInstant(time);
  const aheadAt = (instant: number) => toInstant(wallTime(new Date(instant), timeZone)) - instant;
  // Near a change of the clocks the first guess may lie on its other side.
  return new Date(shown - aheadAt(shown - aheadAt(shown)));
}

/** A clock that shows this wall-clock time now and runs on. */
export function clockStartingAt(time: string, timeZone?: string) {
  const ahead = instantOf(time, timeZone).getTime() - Date.now();
  return () => new Date(Date.now() + ahead);
}
