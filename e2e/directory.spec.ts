import { makePerson, type Person } from '../service/company';
import type { Right } from '../service/rights';
import { dayShift } from '../service/testCompany';
import { breakConnection, expect, hold, test, type Visitor } from './fixtures';

const user = makePerson({
  id: '20',
  name: 'Mona Adel',
  departmentId: '1',
  rights: ['VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT'],
});

const colleague = (id: string, name: string, details: Partial<Person> = {}) =>
  makePerson({ id, name, departmentId: '1', shifts: [dayShift], ...details });

test.beforeEach(({ company }) => {
  company.departments = [
    { id: '1', name: 'Operations' },
    { id: '2', name: 'People' },
  ];
  company.people = structuredClone([
    user,
    colleague('21', 'Karim Samir', { phone: '', email: '' }),
    colleague('22', 'Salma Ibrahim'),
    colleague('23', 'Tarek Fouad', { departmentId: '2', managerId: '20' }),
  ]);
  for (const person of company.people.slice(2)) {
    const mark = { at: '2024-03-20 08:00:00' };
    company.begin(person, { day: '2024-03-20', shiftId: '1', timingId: '1', status: 'Ontime', in: mark });
  }
});

async function opensDirectory(person: Visitor, people: Person[], ...rights: Right[]) {
  people.find(({ id }) => id === user.id)?.rights.push(...rights);
  await person.startsAs(user);
  await person.presses('menu');
  await person.presses('employee directory');
}

test('finds who is there now, and everybody of the department', async ({ person, company, service }) => {
  await opensDirectory(person, company.people);
  await person.sees('Salma Ibrahim');
  await person.doesNotSee('Karim Samir');
  await person.presses('All');
  await person.sees('Karim Samir');
  await person.doesNotSee('Tarek Fouad');
  await expect(person.control(/^(follow|call|mail)$/)).toHaveCount(0);
  expect(service.sent('fetchEmployeeDirectory')).toEqual([
    { page: 1, available: true, managed: false, department_id: '1' },
    { page: 1, available: false, managed: false, department_id: '1' },
  ]);
});

test('follows somebody, and reaches those who left a number', { tag: '@ios' }, async ({
  person,
  company,
}) => {
  const rights = ['WATCH_OTHER_EMPLOYEES', 'VIEW_EMPLOYEE_PHONE_NUMBERS', 'VIEW_EMPLOYEE_EMAILS'] as const;
  await opensDirectory(person, company.people, ...rights);
  await person.presses('All');
  await expect(person.control(/^(call|mail), Salma Ibrahim$/, person.row('Salma Ibrahim'))).toHaveCount(2);
  await expect(person.control(/^(call|mail)/, person.row('Karim Samir'))).toHaveCount(0);
  await person.presses('follow', person.row('Salma Ibrahim'));
  await expect(person.control('unfollow', person.row('Salma Ibrahim'))).toHaveCount(1);
  await person.presses('unfollow', person.row('Salma Ibrahim'));
  await expect(person.control('follow', person.row('Salma Ibrahim'))).toHaveCount(1);
});

test('whoever is followed already is found after a lost answer, be it on a later page', async ({
  person,
  company,
  service,
}) => {
  for (let id = 30; id < 45; id += 1) company.people.splice(1, 0, colleague(String(id), `Colleague ${id}`));
  await opensDirectory(person, company.people, 'WATCH_OTHER_EMPLOYEES');
  service.answerOnce('watch_employee', breakConnection('after'));
  await person.presses('All');
  await person.scrollsTo(person.row('Salma Ibrahim'));
  await person.presses('follow', person.row('Salma Ibrahim'));
  await expect(person.control('unfollow', person.row('Salma Ibrahim'))).toHaveCount(1);
  await expect(person.alert()).toHaveCount(0);
});

test('asks for nobody while a follow is on its way, then from the first page on', async ({
  person,
  company,
  service,
}) => {
  const asked = () => service.sent('fetchEmployeeDirectory').map(({ page, available }) => [page, available]);
  await opensDirectory(person, company.people, 'WATCH_OTHER_EMPLOYEES');
  const late = hold();
  service.answerOnce('watch_employee', late);
  await person.presses('follow', person.row('Salma Ibrahim'));
  await person.presses('All');
  await expect.poll(() => service.sent('followUser')).toHaveLength(1);
  expect(asked()).toEqual([[1, true]]);
  late.release();
  await expect(person.control('unfollow', person.row('Salma Ibrahim'))).toHaveCount(1);
  expect(asked()).toEqual([
    [1, true],
    [1, false],
  ]);
});

test('a manager who resets the filter stays in the own department', async ({ person, company, service }) => {
  const asked = () => service.sent('fetchEmployeeDirectory').at(-1);
  await opensDirectory(person, company.people);
  await person.presses('filter');
  await person.presses('managed');
  await person.presses('apply');
  await expect.poll(asked).toMatchObject({ managed: true, department_id: '1' });
  await person.presses('filter');
  await expect(person.control(/^departments/)).toHaveCount(0);
  await person.presses('reset');
  await person.presses('apply');
  await expect.poll(asked).toMatchObject({ managed: false, department_id: '1' });
});

test('whoever has just logged in sees the own department, once it is known', async ({
  person,
  company,
  service,
}) => {
  const late = hold();
  service.answerAlways('fetchProfile', late);
  await person.logsIn(company.people[0] ?? user);
  await person.presses('menu');
  await person.presses('employee directory');
  await person.presses('filter');
  await person.presses('managed');
  late.release();
  await person.presses('apply');
  await expect
    .poll(() => service.sent('fetchEmployeeDirectory').at(-1))
    .toMatchObject({ managed: true, department_id: '1' });
});

test('whoever may see other departments chooses among them', async ({ person, company }) => {
  await opensDirectory(person, company.people, 'VIEW_EMPLOYEE_DIRECTORY_IN_OTHER_DEPARTMENTS');
  await person.presses('filter');
  await person.chooses('departments', 'People');
  await person.presses('apply');
  await person.sees('Tarek Fouad');
  await person.doesNotSee('Salma Ibrahim');
  await person.presses('filter');
  await person.presses('reset');
  await person.presses('apply');
  await person.sees('Salma Ibrahim');
  await person.sees('Tarek Fouad');
});
