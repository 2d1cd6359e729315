import dayjs from 'dayjs';
import { monthBounds } from '@/api/wrappers/month';

/** A month as the page holds it: "2024-03". */
export type Month = string;

export const monthOf = (date?: Date): Month => dayjs(date).format('YYYY-MM');

/** Whole months on or back, whatever their lengths. */
export const moveMonth = (month: Month, by: number): Month =>
  dayjs(`${month}-01`).add(by, 'month').format('YYYY-MM');

export function filterOf(month: Month) {
  const [year = '', monthKey = ''] = month.split('-');
  return { year, monthKey };
}

/** First and last day, as most questions take them or with the other sign between. */
export const daysOf = (month: Month, separator: '-' | '/' = '-') => monthBounds(filterOf(month), separator);
