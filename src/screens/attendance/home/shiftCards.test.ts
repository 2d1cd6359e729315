import { expect, test } from 'vitest';
import { normalizeAvailableShifts } from './shiftCards';

const row = (timing: string, config: string | null, date = '2024-03-20') => ({
  actual_work_timing_id: timing,
  applicable_type_config_id: config,
  date,
});

test.each([
  ['no answer', undefined, []],
  [
    'two timings of one shift around another shift',
    [row('A', '1'), row('B', '2'), row('C', '1')],
    ['AC', 'B'],
  ],
  ['three timings', [row('A', '1'), row('B', '1'), row('C', '1')], ['ABC']],
  ['the same shift on two days', [row('A', '1'), row('B', '1', '2024-03-21')], ['A', 'B']],
  ['rows that belong to no shift', [row('A', null), null, row('B', null)], ['AB']],
])('cards of %s', (_, rows, cards) => {
  const timings = normalizeAvailableShifts(rows).map((shift) =>
    [shift, ...shift.alternatives].map(({ actual_work_timing_id }) => actual_work_timing_id).join(''),
  );
  expect(timings).toEqual(cards);
});
