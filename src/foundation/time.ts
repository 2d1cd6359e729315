import dayjs from 'dayjs';

type Amount = number | string | null | undefined;

interface Break {
  break_in_time?: string | null;
  break_out_time?: string | null;
}

const twoDigits = (part: number) => String(part).padStart(2, '0');

function clockText(totalSeconds: number, withSeconds = true) {
  const parts = [Math.trunc(totalSeconds / 3600), Math.trunc(totalSeconds / 60) % 60];
  if (withSeconds) parts.push(totalSeconds % 60);
  return parts.map(twoDigits).join(':');
}

/** 1.1 hours are 3960 seconds, not 3960.0000000000005. */
const withoutNoise = (seconds: number) => Number(seconds.toFixed(6));

/** Seconds of an "H:M:S" text. */
export function timeToSeconds(text: string | null | undefined) {
  if (!text) return undefined;
  const [hours = Number.NaN, minutes = Number.NaN, seconds = Number.NaN] = text.split(':').map(Number);
  return hours * 3600 + minutes * 60 + seconds;
}

/** "HH:MM" from the earlier to the later date-time; mind the order. */
export function getTimeDifferent(later: string | null | undefined, earlier: string | null | undefined) {
  if (!later || !earlier) return '--:--';
  return clockText(dayjs(later).diff(earlier, 'minute') * 60, false);
}

/** The time that a day's finished breaks took, without whole days. */
export function getTotalTimeDifference(breaks: readonly (Break | null)[]) {
  if (breaks.length === 0) return '00:00:00';

  const finished = breaks
    .map((taken) => dayjs(taken?.break_out_time ?? null).diff(taken?.break_in_time ?? null, 'second'))
    .filter((seconds) => !Number.isNaN(seconds));
  if (finished.length === 0) return '0:0:0';
  return clockText(finished.reduce((total, seconds) => total + seconds, 0) % 86400);
}

/** "HH:MM:SS" or "HH:MM" of a number of hours; nothing and zero read "00:00:00" in both forms. */
export function hoursToTime(hours: Amount, withSeconds = true) {
  if (!Number(hours)) return '00:00:00';
  return clockText(Math.ceil(withoutNoise(Number(hours) * 3600)), withSeconds);
}

/** The same of a number of minutes. */
export function minutesToTime(minutes: Amount, withSeconds = true) {
  if (!Number(minutes)) return '00:00:00';
  return clockText(Math.trunc(withoutNoise(Number(minutes) * 60)), withSeconds);
}
