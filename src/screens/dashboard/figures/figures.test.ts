import { describe, expect, it } from 'vitest';
import { type MonthFigures, monthCards, type PeriodFigures, periodCards } from './figureCards';
import { decimalHours, progressWidth } from './workedHours';

const month: MonthFigures = {
  user_id: '1',
  name: 'Mona Adel',
  total_hours: '80:30',
  expected_hours: '160:00',
  absent_days: 1,
  remote_days: 1,
  normal_leaves: 0,
  emergency_leaves: 2,
  unpaid_leaves: 0,
  sick_leaves: 0.5,
  permissions_time: 1.5,
  permissions_balance: 2,
  accepted_overtime_hours: '100:30:00',
  penlaties_count: 0,
  used_grace_minutes: 5,
  grace_minutes_balance: 115,
};

const period: PeriodFigures = {
  user_id: '1',
  name: 'Karim Samir',
  total_hours: '40:00',
  expected_hours: '80:00',
  absent_days: 0,
  remote_hours: 1,
  normal_leave_hours: 8,
  emergency_leave_hours: 0,
  unpaid_leave_hours: 0,
  sick_leave_hours: null,
  accepted_overtime_hours: '12:45:30',
  penlaties_count: 0,
};

const read = (cards: ReturnType<typeof monthCards>) =>
  cards.map(({ title, text }) => [title, text].filter(Boolean).join(' '));

describe('the figures of a month in shifts', () => {
  it('names each with its unit', () => {
    expect(read(monthCards(month, String))).toEqual([
      'Absent 1 day',
      'used remote days 1 day',
      'used sick leaves 0.5 days',
      'emergency 2 days',
      'used permissions 1.5 hours',
      'used annual leaves 0 days',
      'accepted overtime 100:30 hours',
      'used grace minutes 5 minutes',
      'penalties 0.0',
    ]);
  });

  it.each<[string, Partial<MonthFigures>, string, string | undefined]>([
    [
      'a plain figure for no permissions',
      { permissions_time: 0 },
      'used permissions',
      'used permissions 0 hours',
    ],
    ['a decimal for penalties', { penlaties_count: 2 }, 'penalties', 'penalties 2.0'],
    ['no card for what is null', { remote_days: null }, 'used remote days', undefined],
    ['no grace without a balance', { grace_minutes_balance: null }, 'used grace minutes', undefined],
  ])('has %s', (_, changes, title, card) => {
    const cards = read(monthCards({ ...month, ...changes }, String));
    expect(cards.find((one) => one.startsWith(title))).toBe(card);
  });

  it('keeps every card while nothing is known', () => {
    expect(monthCards(undefined, String)).toHaveLength(9);
    expect(read(monthCards(null, String))).toContain('Absent');
  });
});

it('counts hours of somebody on flexible hours', () => {
  expect(read(periodCards(period, String))).toEqual([
    'Absent 0 days',
    'used remote hours 1 hour',
    'emergency 0 hours',
    'used annual leaves 8 hours',
    'accepted overtime 12:45 hours',
    'penalties',
  ]);
});

it.each([
  ['07:30', '7.50'],
  ['80:30:36', '80.51'],
  ['0:00', '0.00'],
  ['', undefined],
  [null, undefined],
  ['soon', undefined],
])('reads %s as %s hours', (duration, hours) => {
  expect(decimalHours(duration)).toBe(hours);
});

it.each([
  ['80:30', '160:00', '50.31%'],
  ['20:00', '80:00', '25%'],
  ['90:00', '80:00', '100%'],
  ['20:00', '00:00', '0%'],
  ['20:00', null, '0%'],
  [null, '80:00', '0%'],
])('%s of %s hours fill %s of the bar', (total_hours, expected_hours, width) => {
  expect(progressWidth({ total_hours, expected_hours })).toBe(width);
});
