import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';
import { today } from '@/foundation/time';
import { daysOf, placesBefore, yearsAround } from './calendarDays';
import { readMoment, shownMoment, writtenIn } from './dateTexts';

test.each([
  ['a day', '2025-03-04', 'YYYY-MM-DD', 'ddd-DD/MM/YYYY', 'Tue-04/03/2025'],
  ['an ISO text', '2025-03-04T09:05:00', 'YYYY-MM-DD HH:mm', 'DD/MM/YYYY HH:mm', '04/03/2025 09:05'],
  ['a time', '14:30', 'HH:mm', 'hh:mm a', '02:30 pm'],
  ['a time with seconds', '00:00:00', 'HH:mm:ss', 'HH:mm:ss', '00:00:00'],
  ['what is no date', 'Invalid Date', 'HH:mm', 'HH:mm', undefined],
  ['nothing', '', 'HH:mm', 'HH:mm', undefined],
])('reads %s', (_, value, valueFormat, format, text) => {
  const moment = readMoment(value, valueFormat);
  expect(moment && shownMoment(moment, format)).toBe(text);
});

test('a time is read as one of the present day', () => {
  expect(readMoment('14:30', 'HH:mm')).toEqual({ day: today(), time: '14:30' });
});

test('midnight is shown where the clocks go forward at that hour', () => {
  vi.stubEnv('TZ', 'Africa/Cairo');
  onTestFinished(() => void vi.unstubAllEnvs());
  const midnight = readMoment('2024-04-26 00:00', 'YYYY-MM-DD HH:mm');
  expect(midnight && shownMoment(midnight, 'DD/MM/YYYY hh:mm a')).toBe('26/04/2024 12:00 am');
});

test.each([
  ['YYYY-MM-DD', '2024-04-26'],
  ['YYYY-MM', '2024-04'],
  ['HH:mm', '00:30'],
  ['YYYY-MM-DD HH:mm:ss', '2024-04-26 00:30:00'],
])('what was picked is written as %s', (valueFormat, text) => {
  expect(writtenIn(valueFormat, '2024-04-26', '00:30')).toBe(text);
});

test.each([
  ['2024-02', 4, 29],
  ['2025-06', 0, 30],
  ['2026-08', 6, 31],
])('the calendar page of %s', (month, before, count) => {
  const days = daysOf(dayjs(month));
  expect([placesBefore(dayjs(month)), days.length, days[0]]).toEqual([before, count, `${month}-01`]);
});

test('years come in pages of twelve', () => {
  expect(yearsAround(2026)).toEqual(yearsAround(2016));
  expect(yearsAround(2028)[0]).toBe(2028);
});
