import { latinDigits } from '@/foundation/amounts';

const onlyDigits = (text: string) => latinDigits(text).replace(/\D/g, '');

/** The digits that have come into a text, wherever the cursor stood; none where another text took its place. */
function addedTo(before: string, text: string) {
  const differs = [...before].findIndex((digit, index) => digit !== text[index]);
  const from = differs < 0 ? before.length : differs;
  const added = text.slice(from, from + text.length - before.length);
  return before.slice(0, from) + added + before.slice(from) === text ? added : '';
}

/** After two digits the next one begins anew. */
function begunIn(before: string, digits: string) {
  const added = before.length === 2 ? addedTo(before, digits) : '';
  return added.length === 1 ? added : digits;
}

/** What has been typed of the minutes. A digit that would make too much begins anew. */
export function typedMinute(before: string, text: string) {
  const digits = begunIn(before, onlyDigits(text));
  const lastTwo = digits.slice(-2);
  return Number(lastTwo) <= 59 ? lastTwo : digits.slice(-1);
}

/**
 * Hour and minutes of digits that were typed in one go: what can't belong to the hour any more goes on in the minutes. Of three digits
 * two are minutes wherever they can be: "130" is half past one, until "1305" is typed.
 */
export function hourAndMinute(digits: string) {
  const isShort = /^[1-9][0-5]\d$/.test(digits) || Number(digits.slice(0, 2)) > 23;
  const end = isShort ? 1 : 2;
  return { hour: digits.slice(0, end), minute: typedMinute('', digits.slice(end)) };
}

/**
 * All digits since the first one of the hour, after a change of its text. Nothing where that only ends the hour, with a colon, a full stop
 * or a space. A whole time may have come from elsewhere, with seconds or "PM".
 */
export function typedFromHour(typed: string | undefined, shown: string, text: string) {
  const [hour = '', minute] = latinDigits(text).match(/\d+/g) ?? [];
  const later = /pm/i.test(text) && Number(hour) < 12 ? 12 : 0;
  if (minute) return String(Number(hour) + later).padStart(2, '0') + minute;
  if (/[:.\s]/.test(text)) return undefined;
  return typed !== undefined && hour.startsWith(typed) ? hour : begunIn(shown, hour);
}

/** The same after a change of the minutes' text. Nothing where other digits took their place, or one is too many. */
export function typedOnInMinute(typed: string, shown: string, text: string) {
  const now = onlyDigits(text);
  if (now !== shown && shown.startsWith(now)) return typed.slice(0, now.length - shown.length);
  const added = addedTo(shown, now);
  const digits = typed + added;
  const { hour, minute } = hourAndMinute(digits);
  return added && hour + minute === digits ? digits : undefined;
}

/** Nobody who thinks in halves of the day types these hours. */
export const tellsHalf = (typed: number) => typed === 0 || typed > 12;

/**
 * The hour meant by a typed one on a dial of twelve. With its minutes it is the first such time from `typedFrom` on ("HH:mm"):
 * nobody looks at AM and PM. Without that it stays in the half of the day that shows.
 */
export function hourFrom(typed: number, minute: number, shown: number, typedFrom?: string) {
  if (tellsHalf(typed)) return typed;
  const morning = typed % 12;
  if (!typedFrom) return morning + (shown < 12 ? 0 : 12);
  const [hour = 0, from = 0] = typedFrom.split(':').map(Number);
  const minutesAfter = (morning - hour) * 60 + minute - from;
  return (minutesAfter + 24 * 60) % (24 * 60) < 12 * 60 ? morning : morning + 12;
}

/** The hour that is meant where one was typed of which nobody has chosen the half of the day. */
export const hourReadFrom = (typedFrom: string | undefined, hour: number, minute: number) =>
  hourFrom(hour % 12 || 12, minute, hour, typedFrom);

/** The same of a time, "HH:mm". */
export function timeReadFrom(typedFrom: string, time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return `${String(hourReadFrom(typedFrom, hour, minute)).padStart(2, '0')}${time.slice(2)}`;
}
