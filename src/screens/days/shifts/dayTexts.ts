import dayjs from 'dayjs';
import { timeText } from '@/foundation/time';
import type { AttendanceRecord } from '@/state/types';

/** Stands for a time that is missing. */
const NO_TIME = '_ _ : _ _';

export const signTime = (time: string | null | undefined) => timeText(time, 'hh:mm:ss A') || NO_TIME;

/** The device writes "05:00:00 PM" or "05:00 PM", in every language. */
export function punchTime(text: string | null | undefined) {
  const [, hour, rest, half] = text?.match(/^(0[1-9]|1[0-2]):([0-5]\d(?::[0-5]\d)?) ([AP]M)$/i) ?? [];
  if (!hour || !half) return NO_TIME;
  const hours = (Number(hour) % 12) + (half.toUpperCase() === 'PM' ? 12 : 0);
  return signTime(`${String(hours).padStart(2, '0')}:${rest}`);
}

/** Hours are told once the day is over. */
export function workedHours({ sign_out_time, work_day_hours }: AttendanceRecord) {
  const [, worked] = /^(\d+:[0-5]\d)(:[0-5]\d)?$/.exec(work_day_hours ?? '') ?? [];
  return (sign_out_time && worked) || NO_TIME;
}

export const isRestDay = (status: string | null | undefined) =>
  ['day off', 'holiday'].includes(status?.toLowerCase() ?? '');

/** The number of the day and the name of its month. */
export function dayParts(date: string | null | undefined) {
  const day = dayjs(date?.slice(0, 10) || null);
  return day.isValid() ? { number: day.format('D'), month: day.format('MMMM') } : { number: '--', month: '' };
}
