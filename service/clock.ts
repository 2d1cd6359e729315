/**
 * The service writes wall-clock times without a zone: days as "YYYY-MM-DD", times as "YYYY-MM-DD HH:mm:ss".
 * They sort and compare as texts; to count with them they are read as if they were UTC, which has no gaps.
 */

const minute = 60_000;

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

export const addDays = (day: string, days: number) => dayOf(addMinutes(day, days * 24 * 60));

/** Every day of a period, first and last one included. */
export function daysBetween(from: string, to: string): string[] {
  const days = [];
  for (let day = from.slice(0, 10); day <= to.slice(0, 10); day = addDays(day, 1)) days.push(day);
  return days;
}

export const minutesBetween = (from: string, to: string) => (toInstant(to) - toInstant(from)) / minute;

/** 0 is Sunday. */
export const weekdayOf = (day: string) => new Date(toInstant(day)).getUTCDay();

/** A number of minutes as "HH:mm:ss". */
export function duration(minutes: number): string {
  const seconds = Math.max(0, Math.round(minutes * 60));
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
}

/** The instant of a wall-clock time in a zone. */
export function instantOf(time: string, timeZone?: string): Date {
  const guess = toInstant(time);
  const shift = toInstant(wallTime(new Date(guess), timeZone)) - guess;
  return new Date(guess - shift);
}

/** A clock that shows this wall-clock time now and runs on. */
export function clockStartingAt(time: string, timeZone?: string) {
  const ahead = instantOf(time, timeZone).getTime() - Date.now();
  return () => new Date(Date.now() + ahead);
}
