import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** A point in time, or text; null and the empty text mean that nothing is chosen. */
export type DatePickerValue = Date | string | null | undefined;

/** Reads text by the format, or as an ISO text without one. What can't be read counts as nothing chosen. */
export function readDate(value: DatePickerValue, valueFormat?: string) {
  if (!value) return undefined;
  const date = typeof value === 'string' && valueFormat ? dayjs(value, valueFormat) : dayjs(value);
  return date.isValid() ? date : undefined;
}

/** A picked day and time in the form of a value. As points in time some would be others: where the clocks go forward they don't exist. */
export const writtenIn = (valueFormat: string, day: string, time: string) =>
  valueFormat
    .replace('YYYY-MM-DD', day)
    .replace('YYYY-MM', day.slice(0, 7))
    .replace('HH:mm', time)
    .replace('ss', '00');
