import dayjs from 'dayjs';

const DAY_WIDTH = 48;

/**
 * How far a phone scrolls the strip of a month to show a day of it. In right-to-left strips Android counts from the left
 * end, iOS from the right one.
 */
export function dayOffset(day: string, windowWidth: number, countsFromFarEnd: boolean) {
  const date = dayjs(day);
  const before = DAY_WIDTH * (date.date() - 1);
  return countsFromFarEnd
    ? DAY_WIDTH * date.daysInMonth() - windowWidth / 2 - before
    : before - (windowWidth - 100) / 2;
}
