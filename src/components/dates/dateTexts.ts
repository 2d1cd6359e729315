import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { dayText } from '@/foundation/time';

dayjs.extend(customParseFormat);

/** Null and the empty text mean that nothing is chosen. */
export type DatePickerValue = string | null | undefined;

/** A day and a time of day. Together they may be no point in time: where the clocks go forward an hour is missing. */
export interface Moment {
  /** "YYYY-MM-DD" */
  day: string;
  /** "HH:mm", maybe with seconds. */
  time: string;
}

/** Reads text by the format; a time alone is one of the present day. What can't be read counts as nothing chosen. */
export function readMoment(value: DatePickerValue, valueFormat: string): Moment | undefined {
  if (!value) return undefined;
  const date = dayjs(value, valueFormat);
  if (!date.isValid()) return undefined;
  const [time = '00:00'] = /\d\d:\d\d(:\d\d)?/.exec(value) ?? [];
  return { day: dayText(date), time };
}

/** As people read it, also where the clocks leave that hour out. */
export const shownMoment = ({ day, time }: Moment, format: string) =>
  dayjs(day).format(format.replace(/h.*/i, (clock) => `[${dayjs(`2000-01-01T${time}`).format(clock)}]`));

/** A picked moment in the form of a value. */
export const writtenIn = (valueFormat: string, day: string, time: string) =>
  valueFormat
    .replace('YYYY-MM-DD', day)
    .replace('YYYY-MM', day.slice(0, 7))
    .replace('HH:mm', time)
    .replace('ss', '00');
