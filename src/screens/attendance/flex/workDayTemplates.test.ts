import { expect, test } from 'vitest';
import { buttonOf } from './workDayTemplates';

test.each([
  { show_in_out: 'clockIn', clockIns: [], button: 'clock in' },
  { show_in_out: 'clockIn', clockIns: null, button: 'clock in' },
  { show_in_out: 'clockIn', clockIns: ['Sign Out', 'hide'], button: 'clock in' },
  { show_in_out: 'clockIn', clockIns: ['clockIn'], button: 'clock in' },
  { show_in_out: 'clockIn', clockIns: ['hide', 'Sign Out'], button: 'clock out' },
  { show_in_out: 'hide', clockIns: ['Sign Out'], button: 'clock out' },
  { show_in_out: 'hide', clockIns: ['clockIn'], button: null },
  { show_in_out: 'hide', clockIns: [], button: null },
])('a day marked $show_in_out after $clockIns offers: $button', ({ show_in_out, clockIns, button }) => {
  const marked = clockIns?.map((mark) => ({ id: '1', show_in_out: mark }));
  expect(buttonOf({ show_in_out, clockIns: marked })).toBe(button);
});
