import dayjs from 'dayjs';

const DAY_WIDTH = 48;

/** How far a phone scrolls the strip of a month to show a day of it. Phones count from the left in every layout. */
export function dayOffset(day: string, windowWidth: number, isRightToLeft: boolean) {
  const date = dayjs(day);
  const before = DAY_WIDTH * (date.date() - 1);
  return isRightToLeft
    ? DAY_WIDTH * date.daysInMonth() - windowWidth / 2 - before
    : before - (windowWidth - 100) / 2;
}
