/*
 * Checks the functions behind the form for a new schedule, without drawing it or asking the
 * service. The tests start from one filled form and copy it for their changes, so none of them
 * affects another.
 */
import { expect, test } from 'vitest';
import {
  appliedFrom,
  breaksTooLong,
  isComplete,
  membersOf,
  newSchedule,
  scheduleInput,
  type WorkScheduleFormState,
} from './scheduleForm';

/**
 * The team and the employee both have the id "3", so nothing but the prefix of the key can tell
 * them apart.
 */
const people = membersOf({
  id: '5',
  name: 'Harbour',
  WorkTeams: [{ id: '3', name: 'Night Team', work_group_id: '5', employees: [] }],
  employeesNotInTeams: [{ user: { id: '3', name: 'Omar', user_type: 'Employee', emp_code: 'T3' } }],
});

/**
 * The order matters: appliedFrom sets group and people to null, and the lines after it fill them.
 * Both lengths remain "7" from newSchedule.
 */
const filled: WorkScheduleFormState = {
  ...appliedFrom(newSchedule, '2024-04-01'),
  work_group_id: '5',
  work_team_id: people,
};

test('the first day is also the first of the cycle until that has one; another first day asks for the people anew', () => {
  expect(filled.start_date).toBe('2024-04-01');
  // The start is already set by now, so it stays in April while the first day moves to May.
  expect(appliedFrom(filled, '2024-05-01')).toMatchObject({
    apply_from: '2024-05-01',
    start_date: '2024-04-01',
    work_group_id: null,
    work_team_id: null,
  });
});

test('a team and an employee with the same number are two', () => {
  expect(people.map(({ key }) => key)).toEqual(['team-3', 'emp-3']);
  expect(people[1]).toMatchObject({ emp_code: 'T3' });
  // The code tells people apart, and isn't sent.
  expect(scheduleInput(filled).work_team_id?.[1]).toEqual({ id: '3', name: 'Omar', user_type: 'Employee' });
  expect(scheduleInput(filled)).toMatchObject({
    id: null,
    schedule_start_date: '2024-04-01',
    cycle_days: 7,
    work_team_id: [
      { id: '3', name: 'Night Team', work_group_id: '5' },
      { id: '3', name: 'Omar', user_type: 'Employee' },
    ],
  });
});

// Each row holds the changes, then what isComplete and breaksTooLong should answer. A cycle of
// "-7" yields no days and counts as 0, so a break of 7 is too long; a break of "0" also counts as
// 0, which is not more than 7.
test.each([
  [{}, true, false],
  [{ cycle_days: '10', break_into: '7' }, true, false],
  [{ cycle_days: '7', break_into: '10' }, true, true],
  [{ break_into: '0' }, false, false],
  [{ break_into: '' }, false, false],
  [{ break_into: '1.5' }, false, false],
  [{ cycle_days: '-7' }, false, true],
  [{ work_team_id: null }, false, false],
])('with %o it is complete: %o, and has too long intervals: %o', (changes, complete, tooLong) => {
  const form = { ...filled, ...changes };
  expect([isComplete(form), breaksTooLong(form)]).toEqual([complete, tooLong]);
});
