/*
 * Checks which single right lets Mona edit or comment on a task, depending on whether she made it,
 * is to do it, or neither.
 */
import { expect, test } from 'vitest';
import { makePerson } from '../company';
import type { Right } from '../rights';
import { testCompany } from '../testCompany';
import { addTask, mayOnTask } from './tasks';

const somebody = makePerson({ id: '1', name: 'Mona Adel' });
const other = '2';

test.each<[Right, string, string, boolean]>([
  ['EDIT_DELETE_MY_TASKS', somebody.id, other, true],
  ['EDIT_DELETE_MY_TASKS', other, somebody.id, false],
  ['EDIT_DELETE_ASSIGNEE_TASKS', other, somebody.id, true],
  ['EDIT_DELETE_ASSIGNEE_TASKS', other, other, false],
  ['EDIT_DELETE_TASKS_CREATED_BY_OTHERS', other, other, true],
  ['EDIT_DELETE_TASKS_CREATED_BY_OTHERS', somebody.id, somebody.id, false],
  ['BUSINESS_PARTNER_PRIVILEGES', other, other, true],
])('%s on a task made by %s for %s: %s', (right, creatorId, assigneeId, isAllowed) => {
  // The company has no people: addTask stores both ids without looking anybody up.
  const task = addTask(testCompany([]), creatorId, {
    title: 'Count the badges',
    priority: 'low',
    status: 'to_do',
    assigneeId,
  });
  expect(mayOnTask({ ...somebody, rights: [right] }, task, 'edit')).toBe(isAllowed);
  // None of the editing rights opens the comments; the partner privileges, which cover both
  // actions, do.
  expect(mayOnTask({ ...somebody, rights: [right] }, task, 'comment')).toBe(
    right === 'BUSINESS_PARTNER_PRIVILEGES',
  );
});
