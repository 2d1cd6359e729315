import { expect, test } from 'vitest';
import { transformScheduleData } from './scheduleGrid';

const schedule = {
  teams: [{ id: '7', name: 'Night GUARDS', work_group_id: '3' }],
  employees: [
    { id: '5', name: 'Mona Adel', user_type: 'employee', emp_code: 'E5' },
    { id: null, name: 'Nobody' },
  ],
  draft_date: '2025-02-26',
  schedule_days: 10,
  break_into: 7,
  blockedDates: [{ resource: 'emp-5', start: '2025-02-27 00:00:00', end: '2025-03-01', allDay: true }],
};

const shift = (resource: string, start: string, rest: object = {}) => ({
  id: `${resource} ${start}`,
  resource,
  start,
  ...rest,
});

test('gives teams, then employees, a row of intervals with their days, shifts and blocked days', () => {
  const rows = transformScheduleData({
    schedule,
    schedule_shifts: [
      shift('team-7', '2025-02-26', { title: 'Early Shift', location_name: 'Head Office' }),
      shift('team-7', '2025-02-26', { day_off: 1 }),
      shift('team-7', '2025-02-27 08:00:00', { title: 'has a time' }),
      shift('emp-5', '2025-03-07'),
    ],
  });

  expect(rows.map((row) => row.emp_or_work_team)).toEqual([
    { type: 'team', id: '7', work_team_id: '7', name: 'Night GUARDS', work_group_id: '3' },
    { type: 'emp', id: '5', user_id: '5', name: 'Mona Adel', user_type: 'employee', emp_code: 'E5' },
  ]);
  expect(rows[0]?.intervals.map(({ interval_order, data }) => [interval_order, data.length])).toEqual([
    ['1', 7],
    ['2', 3],
  ]);

  const [teamDays = [], employeeDays = []] = rows.map(({ intervals }) =>
    intervals.flatMap(({ data }) => data),
  );
  expect(teamDays[0]).toEqual({
    day: '2025-02-26',
    disabled: false,
    shifts: [
      {
        id: 'team-7 2025-02-26',
        work_place: { name: 'Head Office' },
        work_timing: { name: 'Early Shift' },
        day_off: false,
      },
      {
        id: 'team-7 2025-02-26',
        work_place: { name: 'none' },
        work_timing: { name: 'day off' },
        day_off: true,
      },
    ],
  });
  expect(teamDays.slice(1).flatMap(({ shifts }) => shifts)).toEqual([]);
  expect(teamDays.some(({ disabled }) => disabled)).toBe(false);
  expect(employeeDays.filter(({ disabled }) => disabled).map(({ day }) => day)).toEqual([
    '2025-02-27',
    '2025-02-28',
    '2025-03-01',
  ]);
  expect(employeeDays.at(-1)).toMatchObject({
    day: '2025-03-07',
    shifts: [{ work_timing: { name: undefined } }],
  });
});

test.each([
  [14, 7, [7, 7]],
  [10, null, [10]],
  [10, 0, [10]],
  [0, 7, []],
])('%o days in intervals of %o', (schedule_days, break_into, lengths) => {
  const [row] = transformScheduleData({ schedule: { ...schedule, schedule_days, break_into } });
  expect(row?.intervals.map(({ data }) => data.length)).toEqual(lengths);
});
