/*
 * Checks the tree of departments and the lists of ids taken from it, also where a parent is
 * unknown or departments form a circle.
 */
import { expect, test } from 'vitest';
import {
  buildTree,
  getAllChildDepartmentIds,
  getAllChildDepartmentIdsFromMultipleDepartments,
} from './departments';

const department = (id: string, parent_id: string | null) => ({ id, name: `Department ${id}`, parent_id });
const company = [
  department('1', null),
  department('11', '1'),
  department('2', null),
  department('111', '11'),
  department('12', '1'),
  department('9', 'not in the list'),
];

test('nests departments in their order and leaves out those without a known parent', () => {
  expect(buildTree(company)).toEqual([
    {
      id: '1',
      name: 'Department 1',
      children: [
        { id: '11', name: 'Department 11', children: [{ id: '111', name: 'Department 111' }] },
        { id: '12', name: 'Department 12' },
      ],
    },
    { id: '2', name: 'Department 2' },
  ]);
  expect(buildTree(null)).toEqual([]);
});

test('collects a department with everything below it', () => {
  expect(getAllChildDepartmentIds(company, '1')).toEqual(['1', '11', '111', '12']);
  // The ids keep the order in which they were asked for, each followed by what lies below it.
  expect(getAllChildDepartmentIdsFromMultipleDepartments(['2', '11'], company)).toEqual(['2', '11', '111']);
  expect(getAllChildDepartmentIdsFromMultipleDepartments(undefined, company)).toEqual([]);
});

test('visits departments that lie below themselves once', () => {
  // 1 lies below 3, 3 below 2 and 2 below 1, while 4 lies below itself. The walk from 1 meets 2,
  // then 3, and stops where 1 comes round again.
  const circle = [department('1', '3'), department('2', '1'), department('3', '2'), department('4', '4')];
  expect(getAllChildDepartmentIds(circle, '1')).toEqual(['1', '2', '3']);
  expect(getAllChildDepartmentIds(circle, '4')).toEqual(['4']);
  // None of them has null as its parent, so the walk from the top finds nothing.
  expect(buildTree(circle)).toEqual([]);
});
