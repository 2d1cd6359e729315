import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { setRightToLeft } from '@/platform/direction';
import { setDateLocale } from './dateLocale';
import { inReadingOrder, shownDate, withWholeDates } from './shownDate';

afterEach(() => void setDateLocale('en-US'));

test.each([
  ['a day', '2024-03-05', undefined, '05 Mar 2024'],
  ['a moment of the service', '2024-03-05 23:30:00', 'dddd, D MMMM, HH:mm', 'Tuesday, 5 March, 23:30'],
  ['a moment with a zone', '2024-03-05T23:30:00.000+02:00', 'DD/MM HH:mm', '05/03 23:30'],
  ['a moment of UTC', '2024-03-05T23:30:00Z', 'DD/MM HH:mm', '05/03 23:30'],
  ['a date of the library', dayjs('2024-03-05'), 'MMMM YYYY', 'March 2024'],
  ['nothing', null, undefined, '--'],
  ['no date', 'soon', undefined, '--'],
])('shows %s', (_, date, format, text) => {
  expect(shownDate(date, format)).toBe(text);
});

test.each([
  ['en-US', 'Wednesday 06 March 2024, 02:05 PM'],
  ['ar-EG', 'الأربعاء 06 مارس 2024, 02:05 م'],
  ['ur-PK', 'بدھ 06 مارچ 2024, 02:05 PM'],
  ['bn-BD', 'বুধবার 06 মার্চ 2024, 02:05 PM'],
  ['hi-IN', 'बुधवार 06 मार्च 2024, 02:05 PM'],
])('speaks %s, with Latin digits', (locale, text) => {
  setDateLocale(locale);
  expect(shownDate('2024-03-06 14:05:00', 'dddd DD MMMM YYYY, hh:mm A')).toBe(text);
});

test.each([
  ['ddd DD-MM-YYYY hh:mm a', 'ddd DD/MM/YYYY hh:mm a'],
  ['ddd-DD/MM/YYYY', 'ddd-DD/MM/YYYY'],
  ['ddd - DD MMM YYYY', 'ddd - DD MMM YYYY'],
  ['YYYY-MM-DD', 'YYYY-MM-DD'],
])('a day behind its weekday keeps its order from right to left: %s', async (format, ordered) => {
  expect(inReadingOrder(format)).toBe(format);
  setRightToLeft(true);
  vi.resetModules();
  const restarted = await import('./shownDate');
  setRightToLeft(false);
  expect(restarted.inReadingOrder(format)).toBe(ordered);
});

test.each([
  [
    'from 20-03-2024 09:00 am to 21-03-2024',
    'from 20-\u206003-\u20602024\u00a009:00\u00a0am to 21-\u206003-\u20602024',
  ],
  ['Shift 7 - 8, Room 2-1', 'Shift 7 - 8, Room 2-1'],
])('dates within a text stay on one line: %s', (text, unbroken) => {
  expect(withWholeDates(text)).toBe(unbroken);
});

test('from right to left a day stands before its time, not within it', async () => {
  setRightToLeft(true);
  vi.resetModules();
  const restarted = await import('./shownDate');
  setRightToLeft(false);
  const [day, time] = ['20/\u206003/\u20602024', '09:00\u00a0ص'];
  expect(restarted.withWholeDates('20/03/2024 09:00 ص')).toBe(`${day}\u00a0\u200f\u2068${time}\u2069`);
});
