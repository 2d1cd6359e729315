import type { Dayjs } from 'dayjs';

/** How many days of the month's first week lie before it. */
export function placesBefore(month: Dayjs) {
  const first = month.startOf('month');
  return (first.day() - first.startOf('week').day() + 7) % 7;
}

/** The month's days as "YYYY-MM-DD". */
export function daysOf(month: Dayjs) {
  const days = Array.from({ length: month.daysInMonth() }, (_, position) => String(position + 1));
  return days.map((day) => `${month.format('YYYY-MM')}-${day.padStart(2, '0')}`);
}

/** The twelve years of a page that holds the given one. */
export function yearsAround(year: number) {
  const first = year - (year % 12);
  return Array.from({ length: 12 }, (_, position) => first + position);
}
