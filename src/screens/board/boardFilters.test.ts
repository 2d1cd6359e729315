import { expect, test } from 'vitest';
import { boardVariables, type EmployeeBoardFilters, statusOptions } from './boardFilters';

const filters: EmployeeBoardFilters = { date: '2024-03-20', working_status: 'All', managed: false };

test.each<[Partial<EmployeeBoardFilters>, object]>([
  [{}, { working_status: null, page_flag: 'all_employees_list' }],
  [{ working_status: 'Absent' }, { working_status: ['Absent', 'Not signed in'] }],
  [{ working_status: 'Day Off' }, { working_status: ['Day Off'] }],
  [{ directManaged: true }, { directManaged: true, page_flag: 'managaed_only' }],
])('%o asks for %o', (changes, asked) => {
  expect(boardVariables({ ...filters, ...changes }, 'sa ')).toMatchObject({
    date: '2024-03-20',
    name: 'sa',
    ...asked,
  });
});

test('each status is offered with its number, 0 while nobody knows it', () => {
  const counts = { All: 23, Present: 20, Late: 1, Absent: 2, not_signed_in_yet: 3, Leave: null, dayoff: 1 };
  const labels = statusOptions(counts, (key) => key).map(({ label }) => label);
  expect(labels).toEqual(['ALL 23', 'PRESENT 20', 'ABSENT 5', 'LATE 1', 'ON LEAVE 0', 'day off 1']);
  expect(statusOptions(undefined, (key) => key)[0]).toEqual({ label: 'ALL 0', value: 'All' });
});
