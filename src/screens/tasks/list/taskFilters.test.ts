/*
 * Checks that `showing` loosens just those filters that would hide a task which was sent, and
 * leaves the others alone.
 */
import { expect, test } from 'vitest';
import { noFilters, showing, type TaskFilters } from './taskFilters';

/**
 * The due date carries a time, while filters hold days: it has to be cut to '2024-03-20' before
 * comparing.
 */
const sent = { status: 'to_do', priority: 'high', assign_to: '21', due_date: '2024-03-20 23:59:59' };

// Each row has a name, the filters chosen and what differs from them afterwards; an empty last
// object means that all are kept.
test.each<[string, Partial<TaskFilters>, Partial<TaskFilters>]>([
  ['nothing is chosen', {}, {}],
  ['it fits', { employees: ['21'], status: 'to_do', priority: 'high', due_date_to: '2024-03-31' }, {}],
  ['others are chosen', { employees: ['22'] }, { employees: ['22', '21'] }],
  [
    'another status or priority is',
    { status: 'completed', priority: 'low' },
    { status: null, priority: null },
  ],
  ['it is due earlier', { due_date_from: '2024-03-25' }, { due_date_from: '2024-03-20' }],
  ['it is due later', { due_date_to: '2024-03-10' }, { due_date_to: '2024-03-20' }],
])('a task that was just sent shows on the board where %s', (_, chosen, changed) => {
  const filters = { ...noFilters, ...chosen };
  expect(showing(filters, sent)).toEqual({ ...filters, ...changed });
});
