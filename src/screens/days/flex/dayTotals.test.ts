import { expect, test } from 'vitest';
import { calculateTotalHoursPerDay, workedTime } from './dayTotals';

const container = (actualTotalHours: string | null) => ({
  calculatedExtraDataPerContainer: { actualTotalHours },
});

test.each([
  [['05:30:00', '04:45:10'], '10:15:10'],
  [['20:00:00', '6:30:00'], '26:30:00'],
  [['99:59:59', '00:00:01'], '100:00:00'],
  [['08:00:00', null, 'soon'], '08:00:00'],
  [[], '00:00:00'],
])('%j come to %s', (hours, total) => {
  expect(calculateTotalHoursPerDay(hours.map(container)).totalHours).toBe(total);
});

test.each([
  ['25:10:00', '25:10'],
  ['07:59:59', '07:59'],
  [null, '--:--'],
  ['soon', '--:--'],
])('a clock-in of %s reads %s', (length, shown) => {
  expect(workedTime(length)).toBe(shown);
});

test('a day without any work comes to nothing', () => {
  const nothing = '00:00:00';
  expect(calculateTotalHoursPerDay([{}, null])).toEqual({
    leave: nothing,
    totalHours: nothing,
    overtime: nothing,
  });
  expect(calculateTotalHoursPerDay(null).leave).toBe(nothing);
});
