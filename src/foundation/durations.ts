import dayjs from 'dayjs';
import { clockText } from './time';

type Amount = number | string | null | undefined;

interface Break {
  break_in_time?: string | null;
  break_out_time?: string | null;
}

/** 1.1 hours are 3960 seconds, not 3960.0000000000005. */
const withoutNoise = (seconds: number) => Number(seconds.toFixed(6));

/** Who comes back before they left did so in the night in which the clocks go back an hour. */
function secondsTaken(taken: Break | null) {
  const seconds = dayjs(taken?.break_out_time ?? null).diff(taken?.break_in_time ?? null, 'second');
  return seconds < 0 ? seconds + 3600 : seconds;
}

/** The time that a day's finished breaks took, without whole days. */
export function getTotalTimeDifference(breaks: readonly (Break | null)[]) {
  if (breaks.length === 0) return '00:00:00';

  const finished = breaks.map(secondsTaken).filter((seconds) => !Number.isNaN(seconds));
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
