import { type Assignment, assignedPeople, publish } from '../service/assignments/assignments';
import { type Company, makePerson, type Person } from '../service/company';
import { dayShift } from '../service/testCompany';
import { expectUsableByAll } from './accessibility';
import { breakConnection, expect, flexibleEmployee, hold, refuse, test, type Visitor } from './fixtures';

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

const isMade = (company: Company, assignment: Assignment) =>
  publish(company, assignment, assignedPeople(company, assignment));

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
  await person.sees('01 Mar 2024 ~ 31 Mar 2024');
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

test('the form is emptied only after a question', async ({ person }) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.presses('reset');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'cancel');
  await expect(person.field('name')).toHaveValue('Stocktaking');
  await person.presses('reset');
  await person.isTold('Are you sure?', 'Stocktaking', 'confirm');
  await expect(person.field('name')).toHaveValue('');
  await person.presses('reset');
  await expect(person.alert()).toHaveCount(0);
});

test('an alternative timing says where it is worked', async ({ person, service }) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  await person.presses('add alternative timing');
  const alternative = person.part('group', { name: 'alternative timing #1' });
  await person.control(/^select work timing/, alternative).click();
  await person.presses(/^Day shift/);
  await person.presses('confirm', person.dialog());
  await person.presses('save');
  await expect(person.text('This Field is required', alternative)).toBeInViewport();
  expect(service.sent('upsertAssignment')).toEqual([]);

  await person.presses('apply default location settings', alternative);
  await person.presses('save');
  await person.isOn('assignments');
  expect(service.sent('upsertAssignment')).toMatchObject([
    { input: { alternative_workTimings: [{ workplace_setting: { id: 'default_office_location' } }] } },
  ]);
});

test('an exceptional shift on flexible hours without pay', async ({ person, service }) => {
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await person.chooses('employees', eman.name);
  await person.presses('a flexible work schedule');
  await namesIt(person, 'Fair', farid);
  await person.presses('exceptional shift');
  await person.chooses('work day template', 'Flexible day');
  await person.chooses('cost center', 'Harbour');
  await person.presses('compensate employees');
  await person.types('amount', '2');
  await person.presses('compensate employees');
  await person.presses('save');
  await person.isOn('assignments');
  await person.sees('Fair');
  expect(service.sent('upsertFlexAssignment')).toMatchObject([
    {
      input: {
        applicable_on_ids: [22],
        cost_center_id: '1',
        flex_assignment_compensation_configurations: [],
      },
    },
  ]);
});

test('where nobody has fixed hours, assignments and shifts begin with flexible ones', async ({
  person,
  company,
}) => {
  company.attendanceType = 'flex';
  company.person(manager.id)?.rights.push('CHANGE_SHIFT');
  await person.startsAs(manager);
  for (const [action, field] of [
    ['New Assignment', 'employees'],
    ['change shifts', 'employee'],
  ] as const) {
    await person.presses('quick actions');
    await person.presses(action);
    await expect(person.part('radio', { name: 'a flexible work schedule', checked: true })).toBeVisible();
    await person.chooses(field, farid.name);
  }
});

test('assignments and one of them', async ({ person, service }) => {
  const day = (date: string, who: Person) => ({ from: date, to: date, applicable_on_ids: [who.id] });
  const createdById = manager.id;
  const known: Assignment[] = [
    {
      id: '1',
      createdById,
      isFlexible: false,
      input: { ...day('2024-03-04', eman), name: 'Spring', is_holiday: true, normal_work_timing_id: '1' },
    },
    { id: '2', createdById, isFlexible: false, input: { ...day('2024-03-05', eman), name: 'Bridge' } },
    {
      id: '3',
      createdById,
      isFlexible: true,
      input: {
        ...day('2024-03-07', farid),
        name: 'Fair',
        flex_work_day_template_id: '1',
        workplace_setting: 'DEFAULT',
        additional_work_places: ['3'],
      },
    },
  ];
  for (const assignment of known) isMade(service.company, assignment);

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
  // The first screen may still ask for its own.
  const asked = service.requests.slice(before).flatMap(({ fields }) => fields);
  expect(asked.filter((field) => field?.toLowerCase().includes('assignment'))).toEqual(['flex_assignment']);
  await person.presses('back');
  await person.isOn('assignments');
});

test('a day off for a department changes the day of its employees', async ({ person, company }) => {
  company.departments = [{ id: '4', name: 'Harbour' }];
  for (const one of company.people) one.departmentId = '4';
  company
    .person(manager.id)
    ?.rights.push('VIEW_EMPLOYEES', 'ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS');
  await opensNewAssignment(person);
  await person.types('name', 'Storm');
  await person.picks('from', D);
  await person.presses('departments');
  await person.chooses('departments', 'Harbour');
  // What was begun for a work day asks for nothing on a day off.
  await person.presses('Specific work places');
  await person.presses('day off');
  await person.presses('save');
  await person.sees('day off', person.row('Storm'));
  await person.presses('employees');
  await person.sees(/day off/i, person.row(eman.name));
});

test('a holiday for a department says whom it leaves out, where the company has both kinds of hours', async ({
  person,
  company,
}) => {
  company.departments = [{ id: '4', name: 'Harbour' }];
  await opensNewAssignment(person);
  await person.presses('holiday');
  await person.doesNotSee(/^Only for/);
  await person.presses('departments');
  await person.chooses('departments', 'Harbour');
  await person.sees('Only for: a fixed work timing');
  await person.presses('offices');
  await person.presses('a flexible work schedule');
  await person.sees('Only for: a flexible work schedule');

  company.attendanceType = 'fixed';
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await person.presses('offices');
  await person.sees('exclude employees');
  await person.doesNotSee(/^Only for/);
});

test('an employee sees another shift on the own schedule and among the own assignments', async ({
  person,
  company,
}) => {
  const input = { name: 'Evening', from: D, to: D, applicable_on_ids: [eman.id], normal_work_timing_id: '2' };
  const [, who] = company.people;
  if (who) {
    who.rights.push('VIEW_ASSIGNMENTS_DEFAULT_PRIVILEGE', 'CAN_SIGN_IN');
    publish(company, { id: '1', createdById: manager.id, isFlexible: false, input }, [who]);
  }
  await person.startsAs(eman);
  await person.sees('Late shift');
  await person.doesNotSee('Day shift');
  await person.presses('menu');
  await person.presses('my assignments');
  await person.sees('Late shift', person.row('Evening'));
});

test('the details of an assignment scroll by keyboard', async ({ person, company, page }) => {
  const input = { name: 'Evening', from: D, to: D, applicable_on_ids: [eman.id], normal_work_timing_id: '2' };
  publish(
    company,
    { id: '1', createdById: manager.id, isFlexible: false, input },
    company.people.slice(1, 2),
  );
  await page.setViewportSize({ width: 360, height: 320 });
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.presses(/^Evening/);
  const name = person.text('Eman Adel');
  await expect(name).toBeInViewport();
  await page.getByRole('button', { name: 'back' }).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('End');
  await expect(name).not.toBeInViewport();
  // Some browsers scroll by keyboard only what can have the focus.
  await expectUsableByAll(person);
});

test('what the service has against it is read beside the fields', async ({ person, service }) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  service.answerOnce(
    'updateOrCreateAssignment',
    refuse('validation', { validation: { 'input.normal_work_timing_id': ['This timing is archived'] } }),
  );
  await person.presses('save');
  await person.sees('This timing is archived');
  await person.presses('save');
  await person.isOn('assignments');
});

test('an assignment whose answer was lost is not made twice', async ({ person, service }) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  service.answerOnce('updateOrCreateAssignment', breakConnection('after'));
  await person.presses('save');
  await person.isOn('assignments');
  await person.sees('Stocktaking');
  expect(service.company.assignments).toHaveLength(1);

  // What is there already says nothing about another one of the same name.
  await person.presses('new assignment');
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  service.answerOnce('updateOrCreateAssignment', breakConnection());
  await person.presses('save');
  await person.isTold('Error');
  await person.isOn('new assignment');
});

test('a new assignment whose answer is lost, and whose look is lost too, stands once after the second press', async ({
  person,
  service,
}) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.picks('to', '2024-06-20');
  await person.chooses('work timing', /^Late shift/);
  const asked = service.sent('getAssignments').length;
  service.answerOnce('updateOrCreateAssignment', breakConnection('after'));
  service.answerOnce('Assignments', (proceed) => proceed());
  service.answerOnce('Assignments', breakConnection());
  await person.presses('save');
  await person.isTold('Error');
  await person.isOn('new assignment');
  await person.presses('save');
  await person.isOn('assignments');
  await person.sees('Stocktaking');
  expect(service.company.assignments).toHaveLength(1);
  // Its first day is enough to know it by.
  const looks = service.sent('getAssignments').slice(asked, -1);
  expect(looks).toEqual(looks.map(() => ({ from: D, to: D, type: ['fixed'] })));
});

test('an assignment whose answer was lost is made again only on demand by whoever enters it again', async ({
  person,
  service,
}) => {
  const enters = async () => {
    await namesIt(person, 'Stocktaking', eman);
    await person.presses('exceptional shift');
    await person.chooses('work timing', /^Late shift/);
    await person.presses('compensate employees');
    await person.chooses('type', 'Days');
    await person.types('amount', '2');
    await person.presses('save');
  };
  await opensNewAssignment(person);
  service.answerOnce('updateOrCreateAssignment', (...request) => {
    service.answerOnce('Assignments', breakConnection());
    return breakConnection('after')(...request);
  });
  await enters();
  await person.isTold('Error');
  await person.presses('dashboard');
  await person.goesBack();
  await expect(person.field('name')).toHaveValue('Stocktaking');
  await person.presses('back');
  await person.isTold('Are you sure?', /Stocktaking\s*What you have entered will be lost/, 'confirm');
  await person.presses('new assignment');
  await expect(person.field('name')).toHaveValue('');
  await enters();
  await person.isAskedAgain('cancel');
  expect(service.company.assignments).toHaveLength(1);
});

test('an assignment whose answer was lost is made again only on demand after a new login', async ({
  person,
  service,
}) => {
  const enters = async () => {
    await person.presses('quick actions');
    await person.presses('New Assignment');
    await namesIt(person, 'Storm', eman);
    await person.presses('day off');
    await person.presses('save');
  };
  await person.logsIn(manager);
  service.answerOnce('updateOrCreateAssignment', (...request) => {
    service.answerOnce('Assignments', breakConnection());
    return breakConnection('after')(...request);
  });
  await enters();
  await person.isTold('Error');
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(manager);
  await enters();
  await person.isAskedAgain('cancel');
  expect(service.company.assignments).toHaveLength(1);
});

test('an assignment of another month, or of hours that are filtered out, shows in the list once it is saved', async ({
  person,
}) => {
  const enters = async (name: string, day: string) => {
    await person.types('name', name);
    await person.picks('from', day);
    await person.chooses('employees', eman.name);
    await person.presses('day off');
    await person.presses('save');
    await person.isOn('assignments');
    await person.sees('day off', person.row(name));
  };
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await enters('Stocktaking', '2024-04-03');
  await person.presses('filter');
  await person.presses('fixed');
  await person.presses('apply');
  await person.sees('no assignments available');
  await person.presses('new assignment');
  await enters('Storm', '2024-05-06');
});

test('the list follows the month', async ({ person, service }) => {
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.returnsAt('2024-04-01 00:15:00');
  await expect
    .poll(() => service.sent('getAssignments').at(-1))
    .toMatchObject({ from: '2024-04-01', to: '2024-04-30' });
});

test('an exceptional shift on flexible hours makes up for a work day', async ({ person, service }) => {
  service.company.person(manager.id)?.rights.push('VIEW_EMPLOYEES');
  await person.startsAs(manager);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await person.presses('a flexible work schedule');
  await namesIt(person, 'Fair', farid);
  await person.presses('exceptional shift');
  await person.chooses('work day template', 'Flexible day');
  await person.presses('compensate employees');
  await person.presses('in lieu of workday');
  await person.picks('date', '2024-03-21');
  await person.presses('save');
  await person.isOn('assignments');
  const clockable = { clockableType: 'FlexScheduleDetailEmployee' };
  expect(service.sent('upsertFlexAssignment')).toMatchObject([
    { input: { flex_assignment_compensation_configurations: [{ request: { clockable } }] } },
  ]);
});

test('while nobody knows the timings of its first day, only an assignment without work is made', async ({
  person,
  service,
}) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  await person.picks('to', '2024-03-22');
  service.answerOnce('work_timings_menu', breakConnection());
  await person.picks('from', '2024-03-21');
  await person.presses('save');
  await expect(person.control('please try again')).toBeInViewport();
  expect(service.sent('upsertAssignment')).toEqual([]);

  const late = hold();
  service.answerOnce('work_timings_menu', late);
  await person.presses('please try again');
  await expect(person.control('save')).toBeDisabled();
  await person.presses('day off');
  await person.presses('save');
  await person.isOn('assignments');
  late.release();
  expect(service.sent('upsertAssignment')).toMatchObject([{ input: { from: '2024-03-21' } }]);
});

test('a work day is made up for only once its shifts are known', async ({ person, service }) => {
  service.company.person(manager.id)?.rights.push('VIEW_EMPLOYEES');
  service.company.person(eman.id)?.shifts.push({ ...dayShift, id: '8', timingIds: ['3'] });
  await opensNewAssignment(person);
  await namesIt(person, 'Fair', eman);
  await person.presses('exceptional shift');
  await person.chooses('work timing', /^Late shift/);
  await person.presses('compensate employees');
  await person.presses('in lieu of workday');
  await person.picks('date', '2024-03-21');
  await person.chooses('requestable', 'Night shift');

  await person.presses('menu');
  await person.presses('assignments');
  const late = hold();
  service.answerOnce('employee', late);
  await person.presses('new assignment');
  await expect(person.field('name')).toHaveValue('Fair');
  await person.sees(/^Late shift/);
  await expect(person.control('save')).toBeDisabled();
  late.release();
  await person.presses('save');
  await person.isOn('assignments');
  const requestable = { requestableId: '8' };
  expect(service.sent('upsertAssignment')).toMatchObject([
    { input: { assignment_compensation_configurations: [{ request: { requestable } }] } },
  ]);
});

test('a refused assignment is told in an alert, and in the form where that was left', async ({
  person,
  service,
}) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  const late = hold(refuse('March is paid already'));
  service.answerOnce('updateOrCreateAssignment', late);
  await person.presses('save');
  await person.presses('dashboard');
  await person.getsLate(late);
  await person.isTold('Error', /March is paid already/);
  await person.goesBack();
  await expect(person.field('name')).toHaveValue('Stocktaking');
  await person.sees('March is paid already');

  service.answerOnce('updateOrCreateAssignment', refuse('April is paid too'));
  await person.presses('save');
  await person.isTold('Error', 'April is paid too');
  await person.doesNotSee(/is paid/);
});

test('a form that was changed after a lost answer is not taken for what was saved', async ({
  person,
  service,
}) => {
  await opensNewAssignment(person);
  await namesIt(person, 'Stocktaking', eman);
  await person.chooses('work timing', /^Late shift/);
  service.answerOnce('updateOrCreateAssignment', breakConnection('after'));
  service.answerOnce('Assignments', (proceed) => proceed());
  service.answerOnce('Assignments', breakConnection());
  await person.presses('save');
  await person.isTold('Error');
  await person.chooses('work timing', /^Night shift/);
  await person.presses('save');
  await person.sees(/Your first entry was saved after all/);
  expect(service.company.assignments).toMatchObject([{ input: { normal_work_timing_id: '2' } }]);
});

test('150 long assignments are drawn as they come into view', async ({ person, service }) => {
  for (let place = 1; place <= 150; place += 1) {
    isMade(service.company, {
      id: String(place),
      createdById: manager.id,
      isFlexible: false,
      input: {
        name: `Harbour ${place}`,
        from: '2024-03-01',
        to: '2024-03-31',
        applicable_on_ids: [eman.id],
        retain_default_work_timing: 1,
      },
    });
  }
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.sees('Harbour 1');
  await expect(person.control(/^Harbour 1 /)).toHaveCount(1);
  // A list draws ten screens ahead, little by little.
  expect(await person.part('listitem').count()).toBeLessThan(100);
});

test('a press beside the filter applies it', async ({ person, page, service }) => {
  await person.startsAs(manager);
  await person.presses('menu');
  await person.presses('assignments');
  await person.sees('no assignments available');
  await person.presses('filter');
  await person.presses('flexible');
  await person.picks('from', '2024-02-01');
  await page.mouse.click(5, 5);
  await expect
    .poll(() => service.sent('getAssignments').at(-1))
    .toEqual({ from: '2024-02-01', to: '2024-03-31', type: ['fixed'] });
});
