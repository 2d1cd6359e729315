import type { Assignment } from '../service/assignments';
import { publish } from '../service/assignments';
import { type Company, makePerson, type Person } from '../service/company';
import { dayShift } from '../service/testCompany';
import { expect, flexibleEmployee, test, type Visitor } from './fixtures';

const D = '2024-03-20';

const manager = makePerson({
  id: '15',
  name: 'Mai Nabil',
  rights: ['ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS', 'VIEW_EMPLOYEE_ASSIGNMENTS'],
});

const eman = makePerson({ id: '21', name: 'Eman Adel', managerId: '15', shifts: [dayShift] });
const farid = makePerson({ ...flexibleEmployee, id: '22', name: 'Farid Samir', managerId: '15' });

test.use({ now: `${D} 09:00:00`, timezoneId: 'Africa/Cairo' });

test.beforeEach(({ company }) => {
  company.people = structuredClone([manager, eman, farid]);
  company.costCenters = [{ id: '1', name: 'Harbour' }];
});

async function opensNewAssignment(person: Visitor) {
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.presses('new assignment');
}

/** One employee on one day. */
async function namesIt(person: Visitor, name: string, who: Person) {
  await person.types('name', name);
  await person.picks('from', D);
  await person.chooses('employees', who.name);
}

test('an exceptional shift without pay', { tag: '@ios' }, async ({ person, service }) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.presses('exceptional shift');
  await person.chooses('work timing', /^Late shift/);
  await person.presses('compensate employees');
  await person.types('amount', '2');
  await person.presses('compensate employees');
  await person.presses('save');
  await person.isOn('assignments');
  await person.sees('Stocktaking');
  expect(service.sent('upsertAssignment')).toMatchObject([
    {
      input: {
        name: 'Stocktaking',
        from: D,
        to: D,
        applicable_on_ids: [21],
        treat_as_normal: false,
        assignment_compensation_configurations: [],
      },
    },
  ]);
});

test('an exceptional shift on flexible hours without pay', async ({ person, service }) => {
  await opensNewAssignment(person);
  await person.presses('a flexible work schedule');
  await namesIt(person, 'Fair', farid);
  await person.presses('exceptional shift');
  await person.chooses('work day template', 'Flexible day');
  await person.presses('compensate employees');
  await person.types('amount', '2');
  await person.presses('compensate employees');
  await person.presses('save');
  await person.sees('Fair');
  expect(service.sent('upsertFlexAssignment')).toMatchObject([
    { input: { applicable_on_ids: [22], flex_assignment_compensation_configurations: [] } },
  ]);
});

function assigns(company: Company, details: Pick<Assignment, 'isFlexible' | 'input'>) {
  const assignment = { id: company.nextId(), createdById: manager.id, ...details } as Assignment;
  publish(company, assignment, []);
}

test('assignments and one of them', async ({ person, service }) => {
  const { company } = service;
  const day = (date: string, who: Person) => ({ from: date, to: date, applicable_on_ids: [who.id] });
  assigns(company, {
    isFlexible: false,
    input: { ...day('2024-03-04', eman), name: 'Spring', is_holiday: true, normal_work_timing_id: '1' },
  });
  assigns(company, { isFlexible: false, input: { ...day('2024-03-05', eman), name: 'Bridge' } });
  assigns(company, {
    isFlexible: true,
    input: {
      ...day('2024-03-07', farid),
      name: 'Fair',
      flex_work_day_template_id: '1',
      workplace_setting: 'DEFAULT',
      additional_work_places: ['3'],
    },
  });

  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.sees('holiday', person.row('Spring'));
  await person.sees('day off', person.row('Bridge'));
  await person.sees('Flexible day', person.row('Fair'));
  await person.sees('07 Mar 2024');
  await person.doesNotSee('06 Mar 2024', person.part('heading'));

  const before = service.requests.length;
  await person.presses(/^Fair/);
  await person.isOn('Fair');
  await person.sees('Employees must sign in from specific work places');
  expect(service.requests.slice(before).flatMap(({ fields }) => fields)).toEqual(['flex_assignment']);
  await person.presses('back');
  await person.isOn('assignments');
});
