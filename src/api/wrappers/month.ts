/** A month as screens hold it: "3", "03" and 3 are March. */
export interface MonthFilter {
  year: number | string;
  monthKey: number | string;
}

const twoDigits = (part: number | string) => String(part).padStart(2, '0');

/** First and last day as the service reads them; without a month both are empty. */
export function monthBounds(month: MonthFilter | null | undefined, separator: '-' | '/') {
  if (!month) return { from: '', to: '' };

  const { year, monthKey } = month;
  const lastDay = new Date(Date.UTC(Number(year), Number(monthKey), 0)).getUTCDate();
  const dayText = (day: number) => [year, twoDigits(monthKey), twoDigits(day)].join(separator);
  return { from: dayText(1), to: dayText(lastDay) };
}
