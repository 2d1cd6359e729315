import { expect, test } from 'vitest';
import {
  nextAction,
  offersBreak,
  type RoasterView,
  restOf,
  statusDetails,
  tellsDates,
  timesOf,
} from './shiftLine';

test.each([
  ['Ontime', 'ontime', undefined],
  ['Minor Tardiness', 'major late', 1],
  ['Major Tardiness', 'major late', 2],
  ['Major Tardiness1', 'major late', 3],
  ['Major Tardiness10', 'major late', 12],
  ['Major Tardiness11', 'Major Tardiness11', undefined],
  ['Left early', 'Left early', undefined],
])('the status "%s" reads "%s" with level %s', (status, title, tier) => {
  expect(statusDetails(status)).toMatchObject({ title, ...(tier && { tier }) });
});

test('a free day offers nothing, unless somebody works on it', () => {
  expect(restOf({ sign_in_out_status: 'Holiday', show_in_out: 'Hide' })).toBe('Holiday');
  expect(restOf({ sign_in_out_status: 'Holiday', show_in_out: 'sign_in' })).toBeUndefined();
  expect(restOf({ sign_in_out_status: 'Ontime', show_in_out: 'hide' })).toBeUndefined();
});

test('a template is ended at the clock-in that is still open', () => {
  const clockIns = [
    { id: '1', clock_in_time: '08:00:00', clock_out_time: null },
    { id: '2', clock_in_time: '07:00:00', clock_out_time: '07:30:00' },
  ];
  expect(nextAction({ show_in_out: 'Sign Out' })).toBe('out');
  expect(timesOf({ clockIns })).toEqual({ begun: '08:00:00', ended: null });
  expect(timesOf({ clockIns: [], sign_in_time: '09:00:00' })).toEqual({
    begun: '09:00:00',
    ended: undefined,
  });
});

const line = (changes: object) => ({
  user_id: '1',
  sign_in_id: '5',
  sign_in_time: '2024-03-20 08:00:00',
  sign_out_time: null,
  sign_in_out_status: 'Ontime',
  show_in_out: 'sign_out',
  work_timing_name: null,
  actual_work_timing_id: null,
  applicable_type_configuration: null,
  applicable_type_config_id: null,
  actual_date: '2024-03-20',
  from_home: null,
  from_field: null,
  consider_permissibility_hours: null,
  sign_in_permissibility: null,
  sign_in_start_time: null,
  sign_in_end_time: null,
  ...changes,
});

const somebody = (changes: Partial<RoasterView> = {}): RoasterView => ({
  workType: 'fixed',
  employee_id: '1',
  name: 'Mona',
  imagePath: null,
  onBreak: false,
  position: null,
  department: null,
  allowBreak: true,
  maxBreakDuration: null,
  breakDetails: null,
  details: [line({})],
  ...changes,
});

test.each([
  { name: 'at work', person: somebody(), offered: true },
  { name: 'without the right to it', person: somebody({ allowBreak: false }), offered: false },
  { name: 'before work', person: somebody({ details: [line({ sign_in_time: null })] }), offered: false },
  { name: 'after work', person: somebody({ details: [line({ show_in_out: 'hide' })] }), offered: false },
  {
    name: 'on a break',
    person: somebody({ onBreak: true, details: [line({ sign_in_time: null })] }),
    offered: true,
  },
])('a break is offered $name: $offered', ({ person, offered }) => {
  expect(offersBreak(person)).toBe(offered);
});

test.each([
  { days: ['2024-03-20'], told: false },
  { days: ['2024-03-20', '2024-03-20'], told: false },
  { days: [], told: false },
  { days: ['2024-03-20', '2024-03-21'], told: true },
  { days: ['2024-03-19'], told: true },
])('the dates of $days are told on 20 March: $told', ({ days, told }) => {
  const details = days.map((actual_date) => line({ actual_date }));
  expect(tellsDates(somebody({ details }), '2024-03-20')).toBe(told);
});
