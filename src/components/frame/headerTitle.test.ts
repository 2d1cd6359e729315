import { expect, test } from 'vitest';
import { headerTitle } from './headerTitle';

const details = { name: 'EmployeeDetails', params: { name: 'Mona Adel', id: '7' } };
const claims = { name: 'My Claims' };

test.each([
  ['a key in lower case', 'New Assignment', claims, '<new assignment>'],
  ['the route name', undefined, claims, '<my claims>'],
  ['the route name for null', null, claims, '<my claims>'],
  ['nothing', undefined, undefined, '<>'],
  ['the employee, whatever the title', 'profile', details, 'Mona Adel'],
  ['an employee without a name', undefined, { name: 'EmployeeDetails' }, ''],
])('the title is %s', (_, title, route, text) => {
  expect(headerTitle((key) => `<${key}>`, title, route)).toBe(text);
});
