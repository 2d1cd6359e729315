import dayjs, { type ConfigType } from 'dayjs';
import { isLayoutRightToLeft } from '@/platform/direction';
import { inOnePiece } from './time';

/** The service's dates are what a calendar and a clock on the wall show: a zone behind them changes nothing. */
const onTheWall = (date: ConfigType) =>
  typeof date === 'string' ? date.replace(/(:\d\d.*)(Z|[+-]\d\d:?\d\d)$/, '$1') : date;

/** Behind a weekday in Arabic letters a day turns round at its dashes, but not at slashes. */
export const inReadingOrder = (format: string) =>
  isLayoutRightToLeft() ? format.replace(/ddd.*/, (day) => day.replace(/([DMY])-(?=[DMY])/g, '$1/')) : format;

/**
 * A date as people read it: names of months and weekdays in the user's language, Latin digits. What is missing or can't
 * be read shows as "--".
 */
export function shownDate(date: ConfigType, format = 'DD MMM YYYY') {
  const read = date ? dayjs(onTheWall(date)) : undefined;
  if (!read?.isValid()) return '--';
  const text = read.format(inReadingOrder(format));
  // Keeps its order within a sentence that runs right to left.
  return isLayoutRightToLeft() ? `\u2068${text}\u2069` : text;
}

/** The time at which work has ended, behind its day where that isn't the day of the beginning. */
export function shownEnd(time: string, end: string | null | undefined, start: string | null | undefined) {
  const [first, last] = [start, end].map((moment) => /^\d{4}-\d\d-\d\d/.exec(moment ?? '')?.[0]);
  return first && last && first !== last ? `${shownDate(last, 'ddd DD/MM')} ${time}` : time;
}

/** From the first to the last day: "01 Mar 2024 ~ 31 Mar 2024". The mark keeps them from changing places in a line right to left. */
export const shownPeriod = (from: ConfigType, to: ConfigType) =>
  `${isLayoutRightToLeft() ? '\u200f' : ''}${shownDate(from)} ~ ${shownDate(to)}`;

/** Keeps each date within a text on one line, with its time behind it. */
export const withWholeDates = (text: string) =>
  text.replace(
    /(\d{1,4}([-/])\d{1,2}\2\d{1,4})(?: (\d\d:\d\d(?::\d\d)?(?: \S+)?))?/g,
    (_, date: string, _separator, time?: string) =>
      date.replace(/[-/]/g, '$&\u2060') + (time ? `\u00a0${inOnePiece(time)}` : ''),
  );
