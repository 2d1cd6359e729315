/*
 * End-to-end checks of the dashboard: a manager's counters and the lists behind them, one person's
 * figures, and the figures that people see about themselves. Each test first fills the company's
 * state with people, attendance and requests, then drives the screens through `person`. What the
 * screens show is compared with that data, and `service.sent` tells which queries went out and
 * with what input. Answers are refused, broken or held through `service.answerOnce` before the
 * step that asks for them, so the order of set-up and presses matters. The people declared at the
 * top are shared by the tests, which is why they are mostly put into the company as clones.
 */
import { EMERGENCY_LEAVES, NORMAL_LEAVES, SICK_LEAVES } from '@/foundation/requests';
import { at } from '../service/clock';
import { type Company, makePerson, type Person } from '../service/company';
import { accept } from '../service/requests/deciding';
import { addRequest, type FiledRequest } from '../service/requests/request';
import { dayShift } from '../service/testCompany';
import {
  breakConnection,
  data,
  expect,
  flexibleEmployee,
  hold,
  refuse,
  test,
  type Visitor,
} from './fixtures';

const manager = makePerson({
  id: '60',
  name: 'Hala Nabil',
  rights: ['VIEW_EMPLOYEE_DAILY_STATUSES', 'VIEW_EMPLOYEE_REQUESTS'],
  rightsOverAll: ['VIEW_EMPLOYEE_DAILY_STATUSES', 'VIEW_EMPLOYEE_REQUESTS'],
});

const head = makePerson({
  id: '62',
  name: 'Nadia Fouad',
  rights: ['VIEW_EMPLOYEE_DAILY_STATUSES', 'VIEW_ATTENDANCE_HISTORY_LOGS', 'VIEW_EMPLOYEE_REQUESTS'],
  rightsOverAll: ['VIEW_EMPLOYEE_DAILY_STATUSES', 'VIEW_ATTENDANCE_HISTORY_LOGS', 'VIEW_EMPLOYEE_REQUESTS'],
});

const employee = makePerson({
  id: '61',
  name: 'Salma Ibrahim',
  rights: ['VIEW_PROFILE'],
  shifts: [dayShift],
});

/**
 * Ids run from 101 to 145, clear of the other people here. The dot ending each name keeps
 * "Employee 1." from being a part of "Employee 10.", so a search for the text finds one person.
 */
const staff = Array.from({ length: 45 }, (_, index) =>
  makePerson({ id: String(101 + index), name: `Employee ${index + 1}.`, shifts: [dayShift] }),
);

/** A stretch of work at the office, or its beginning. */
function works(company: Company, person: Person, day: string, times: string) {
  // "08:00-15:30" gives both ends, while "08:00" leaves `to` undefined, so the attendance is begun
  // without a sign-out.
  const [from = '', to] = times.split('-');
  company.begin(person, {
    day,
    shiftId: person.isFlexible ? '5' : '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: at(day, from), workplaceId: '1' },
    out: to ? { at: at(day, to), workplaceId: '1' } : undefined,
  });
}

/**
 * Files a request of a single day, with the same date at both ends, and always for `employee`,
 * whoever is using the app in the test.
 */
const asksFor = (company: Company, typeId: string, day: string, status: FiledRequest['status'] = 'Pending') =>
  addRequest(company, { personId: employee.id, typeId, from: day, to: day, status });

/**
 * Waits until the dashboard is open, so the checks that follow don't run on the screen before it.
 * Whatever answers or data the first load needs must be set up before this call.
 */
async function opensDashboard(person: Visitor, who: Person) {
  await person.startsAs(who);
  await person.presses('dashboard');
  await person.isOn('dashboard');
}

test.describe('a manager’s dashboard', () => {
  test.beforeEach(({ company }) => {
    // The clones let tests change rights and offices, as some below do, without altering the
    // constants that other tests start from.
    company.people = structuredClone([manager, employee, ...staff]);
    // Only the 45 staff sign in on 20 March; the manager and `employee` don't, so the "present"
    // counter starts at 45 while 47 people exist.
    for (const one of staff) works(company, one, '2024-03-20', '08:00');
    // Two sick leaves and one leave of another type, on different days, let a test tell by the
    // date shown whether the list is narrowed to one type.
    asksFor(company, SICK_LEAVES, '2024-03-25');
    asksFor(company, SICK_LEAVES, '2024-03-26');
    asksFor(company, NORMAL_LEAVES, '2024-03-27');
  });

  test('leads from a number to the people behind it', { tag: '@ios' }, async ({ person, service }) => {
    await opensDashboard(person, manager);
    await person.sees('45', person.row('present'));
    await person.sees('0', person.row('absent'));
    // A counter of 0 offers no list to open.
    await expect(person.control('show all', person.row('absent'))).toHaveCount(0);

    await person.presses('show all', person.row('present'));
    await person.isOn('present');
    await person.sees('Employee 1.');
    // Later pages load only on scrolling, so each attempt scrolls again until the last name
    // appears. Waiting for exactly 1 also fails if a page is shown twice.
    await expect
      .poll(async () => {
        await person.scrollsToEnd();
        return person.text('Employee 45.').count();
      })
      .toBe(1);
    // One more scroll at the end of the list must ask for nothing: the check below allows pages 1,
    // 2 and 3, once each and in order, and no fourth.
    await person.scrollsToEnd();
    const input = {
      office_id: null,
      department_id: null,
      status: 'Present',
      working_status: ['Present'],
      page_flag: 'daily_status_list',
    };
    expect(service.sent('dashboardUsers')).toEqual([1, 2, 3].map((page) => ({ input, page })));
  });

  test('counts again after a change that the manager made', async ({ person, service }) => {
    const late = makePerson({ id: '99', name: 'Adel Samy', managerId: '60', shifts: [dayShift] });
    service.people.push(late);
    // The rights go to the company's copy of the manager, found by id, since changing the constant
    // would not reach the clone.
    service.company.person(manager.id)?.rights.push('VIEW_EMPLOYEES', 'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES');
    await opensDashboard(person, manager);
    await person.sees('45', person.row('present'));
    await person.presses('employees');
    await person.presses('search');
    await person.types('search', 'Adel');
    await person.presses('sign in', person.row('Adel Samy'));
    await person.chooses('work place', 'Head Office');
    await person.presses('submit');
    await person.presses('dashboard');
    await person.sees('46', person.row('present'));
    // One query for the first opening and one for the return after the sign-in. The count of 46 is
    // the 45 staff plus Adel Samy.
    expect(service.sent('getDashboardWidgets')).toHaveLength(2);
  });

  test('says why there are no numbers, and counts again', async ({ person, service }) => {
    // Only the first answer is refused, so the retry below gets the real numbers.
    service.answerOnce('t_attendance', refuse('The day is being counted'));
    await opensDashboard(person, manager);
    await person.sees('The day is being counted');
    await person.doesNotSee('no requests available');
    await person.presses('please try again');
    await person.sees('45', person.row('present'));
  });

  test('tells a lost connection once, and shows no cards without numbers', async ({ person, service }) => {
    await person.startsAs(manager);
    // The queries are broken after the start and before the dashboard is pressed, so the helper
    // that does both can't be used. Each breaks once, which lets a single retry bring back both
    // the counters and the hours.
    for (const query of ['t_attendance', 'userDashboardData', 'getUserOfficeBoundaries']) {
      service.answerOnce(query, breakConnection());
    }
    await person.presses('dashboard');
    await expect(person.control('please try again')).toHaveCount(1);
    // Until all answers are lost, that tries the first of them again.
    await person.doesNotSee('used this month');
    await expect(person.alert()).toHaveCount(0);
    await person.doesNotSee('present');
    await person.doesNotSee('hours worked per month');
    await person.presses('please try again');
    await person.sees('45', person.row('present'));
    await person.sees('hours worked per month');
  });

  test('opens the requests of one type, each time anew', async ({ person, service }) => {
    await opensDashboard(person, manager);
    // The second round shows that coming back to the list asks the service again instead of
    // reusing the first answer; two equal inputs are expected below.
    for (const _ of [1, 2]) {
      await person.presses('see more', person.row('sick leaves'));
      await person.isOn('inbound requests');
      await person.sees('25 Mar');
      await person.doesNotSee('27 Mar');
      await person.presses('dashboard');
      await person.isOn('dashboard');
    }
    const ofType6 = expect.objectContaining({ status: [2], request_type_id: ['6'] });
    expect(service.sent('fetchUsersRequests').map(({ input }) => input)).toEqual([ofType6, ofType6]);
  });

  test('opens the requests of one type, whatever was sought among them', async ({ person, service }) => {
    // Reads the input of the latest query, or undefined before there is one, so it is polled
    // rather than checked once.
    const asked = () => service.sent('fetchUsersRequests').at(-1)?.input;
    await opensDashboard(person, manager);
    await person.presses('see more', person.row('sick leaves'));
    await person.presses('search');
    await person.types('Search By Name..', 'salma');
    await person.presses('Search By Name');
    await expect.poll(asked).toMatchObject({ name: 'salma', request_type_id: ['6'] });
    await person.presses(/^Salma Ibrahim/, person.row('25 Mar'));
    await person.isOn('schedule history');
    // Going back to the list keeps the search, whereas opening it from the dashboard, as done
    // further down, drops the name and keeps only the type.
    await person.goesBack();
    await expect(person.field('Search By Name..')).toHaveValue('salma');
    await expect.poll(asked).toMatchObject({ name: 'salma', request_type_id: ['6'] });

    await person.presses(/^Salma Ibrahim/, person.row('25 Mar'));
    await person.isOn('schedule history');
    await person.presses('dashboard');
    await person.presses('see more', person.row('sick leaves'));
    await expect.poll(asked).toMatchObject({ name: '', request_type_id: ['6'] });
  });

  test('counts the people of one office', async ({ person, service, page }) => {
    // The last five people are Employee 41 to Employee 45, all signed in, so the office's count
    // must be 5. They move before the dashboard opens.
    for (const one of service.people.slice(-5)) one.officeId = '3';
    await opensDashboard(person, manager);
    await person.sees('45', person.row('present'));
    await person.presses('filter');
    await person.chooses('offices', 'Front Office');
    await page.mouse.click(20, 20);
    // The pattern is anchored because a plain "5" is also a part of the earlier "45".
    await person.sees(/^5$/, person.row('present'));
    expect(service.sent('getDashboardWidgets')).toEqual([
      { office_id: null, department_id: null },
      { office_id: '3', department_id: null },
    ]);

    await person.presses('filter');
    await person.presses('reset');
    // Resetting alone sends no query; the numbers are asked for again only once "apply" is
    // pressed.
    expect(service.sent('getDashboardWidgets')).toHaveLength(2);
    await person.presses('apply');
    await person.sees('45', person.row('present'));
  });

  test('goes on to one person’s month and figures', async ({ person, service }) => {
    service.people.push(structuredClone(head));
    works(service.company, employee, '2024-03-19', '08:00-15:30');
    works(service.company, employee, '2024-03-20', '08:01');
    asksFor(service.company, EMERGENCY_LEAVES, '2024-03-18', 'Accepted');
    await opensDashboard(person, head);
    await person.presses('show all', person.row('employees'));
    await person.isOn('all');
    await person.presses(/^Salma Ibrahim/);
    await person.isOn('schedule history');
    await person.sees('03:30:00');

    // Set only after the dashboard has been opened, because the viewer's own dashboard can ask
    // this query too and would use up the single refusal.
    service.answerOnce('userDashboardData', refuse('The figures are being counted'));
    await person.presses('statistics');
    await person.isTold('warning', 'The figures are being counted');
    await person.presses('please try again');
    await person.sees(/^1\sday$/, person.row('emergency'));
    await person.doesNotSee('hours worked per month');
    // The last query is the one for the person looked at and carries that person's id, while
    // people's own figures are asked for with a null or no other id.
    expect(service.sent('myDashBord').at(-1)).toEqual({ month_year: '2024-03', user_id: '61' });

    // One step back from the statistics lands on the list of people, not on the schedule history
    // that was shown before them.
    await person.goesBack();
    await person.isOn('all');
    await person.goesBack();
    await person.isOn('dashboard');
  });

  test('shows the figures of somebody whose hours nobody has named', async ({ person, service }) => {
    service.people.push(structuredClone(head));
    asksFor(service.company, EMERGENCY_LEAVES, '2024-03-18', 'Accepted');
    // Lets the real answer through and blanks one field of it. `Object` turns the untyped answer
    // into something that can be spread, and the change holds for every such query in the test.
    service.answerAlways('userWithWorkingStatus', async (proceed) => ({
      ...Object(await proceed()),
      work_day_type: null,
    }));
    await opensDashboard(person, head);
    await person.presses('show all', person.row('employees'));
    await person.presses(/^Salma Ibrahim/);
    await person.presses('statistics');
    await person.sees(/^1\sday$/, person.row('emergency'));
  });
});

// Checks that four views agree on the same four people. Forgetful signed in on both 18 and 19
// March but never out on the 19th, missing has nothing, punched has only a raw punch on the 19th,
// and away has an accepted leave from 18 to 21 March.
test('the counters, the board, the months and the balance tell the same of everybody', async ({
  person,
  service: { company },
}) => {
  const since = { startsAt: '2024-03-18', managerId: head.id, departmentId: '4', shifts: [dayShift] };
  const forgetful = makePerson({ ...since, id: '71', name: 'Adel Samy' });
  const missing = makePerson({ ...since, id: '72', name: 'Tarek Fouad' });
  const punched = makePerson({ ...since, id: '73', name: 'Dina Ashraf' });
  const away = makePerson({ ...since, id: '74', name: 'Rania Hamdy' });
  company.departments = [{ id: '4', name: 'Harbour' }];
  company.people = structuredClone([head, forgetful, missing, punched, away]);
  company
    .person(head.id)
    ?.rights.push('VIEW_EMPLOYEES', 'VIEW_LEAVE_BALANCE_HISTORY', 'ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS');
  works(company, forgetful, '2024-03-18', '08:00-16:00');
  works(company, forgetful, '2024-03-19', '08:00');
  company.punches = [{ id: '1', personId: punched.id, at: '2024-03-19 08:10:00', workplaceId: '1' }];
  const leave = { from: '2024-03-18', to: '2024-03-21', typeId: NORMAL_LEAVES };
  accept(company, addRequest(company, { ...leave, personId: away.id, status: 'Pending' }), head);

  await person.startsAs(head);
  await person.presses('quick actions');
  await person.presses('New Assignment');
  await person.types('name', 'Founding day');
  // The holiday is added after the leave was accepted and falls on its last day, so the leave must
  // shrink from four days to three, 18 to 20 March.
  await person.picks('from', '2024-03-21');
  await person.presses('departments');
  await person.chooses('departments', 'Harbour');
  await person.presses('holiday');
  await person.presses('save');
  await person.isOn('assignments');

  await person.presses('dashboard');
  // The company has five people, the head included: one is on leave and the other four have not
  // signed in. Absences of earlier days don't show in these counters.
  for (const [counter, count] of [
    ['present', '0'],
    ['absent', '0'],
    ['not signed in', '4'],
    ['on leave', '1'],
  ] as const) {
    await person.sees(count, person.row(counter));
  }

  await person.presses('show all', person.row('employees'));
  // Missing is absent on the 18th and 19th, which makes 2. Punched is absent on the 18th only, as
  // the punch counts for the 19th. Forgetful has 0, since a missing sign-out is no absence.
  for (const [{ name }, absences, leaves] of [
    [forgetful, 0, 0],
    [missing, 2, 0],
    [punched, 1, 0],
    [away, 0, 3],
  ] as const) {
    await person.presses(new RegExp(`^${name}`));
    await person.presses('statistics');
    await person.sees(new RegExp(`^${absences}\\s`), person.row('Absent'));
    await person.sees(new RegExp(`^${leaves}\\s`), person.row('used annual leaves'));
    // The balance left is 21 less the leave used: 18 for away and 21 for the others.
    await person.sees(new RegExp(`^${21 - leaves}$`));
    await person.goesBack();
  }

  await person.presses('employees');
  await person.presses(/^19$/);
  await person.sees(/absent/i, person.row(missing.name));
  await person.sees('Day shift', person.row(punched.name));
  await person.doesNotSee(/absent/i, person.row(punched.name));
});

test.describe('one’s own figures', () => {
  test.beforeEach(({ company }) => {
    company.people.push(structuredClone(employee));
    // The two months hold different totals, 7.50 hours in March and 2.00 in February, so the
    // figure itself tells which month is on screen.
    works(company, employee, '2024-03-19', '08:00-15:30');
    works(company, employee, '2024-02-14', '08:00-10:00');
    asksFor(company, SICK_LEAVES, '2024-03-18', 'Accepted');
  });

  test('are those of the month that was picked last', async ({ person, service }) => {
    await opensDashboard(person, employee);
    await person.sees(/^7.50\/\d+.00$/);
    await person.sees(/^1\sday$/, person.row('used sick leaves'));
    await person.sees('annual leave');
    await expect(person.control('filter')).toHaveCount(0);

    // `shown` is the month the control displays now, as the control is found by that label;
    // `month` is the one to pick in the dialog.
    const picks = async (shown: string, month: string) => {
      await person.presses(shown);
      await person.presses(month, person.dialog());
      await person.presses('ok', person.dialog());
    };
    // January's answer is held back while February is picked and answered. When it arrives late,
    // it must not replace February's 2.00 hours.
    const january = hold();
    service.answerOnce('userDashboardData', january);
    await picks('March-2024', 'January');
    await picks('January-2024', 'February');
    await person.sees(/^2.00\//);
    await person.sees('February');
    await person.getsLate(january);
    await person.sees(/^2.00\//);
    expect(service.sent('myDashBord').map(({ month_year }) => month_year)).toEqual([
      '2024-03',
      '2024-01',
      '2024-02',
    ]);

    // Cancelling the dialog leaves the chosen month as it was.
    await person.presses('February-2024');
    await person.presses('cancel', person.dialog());
    await expect(person.control('February-2024')).toBeVisible();
  });

  test('can be asked for again after a refusal', async ({ person, service }) => {
    service.answerOnce('userDashboardData', refuse('The figures are being counted'));
    await opensDashboard(person, employee);
    await person.sees('The figures are being counted');
    await person.presses('please try again');
    await person.sees(/^7.50\//);
    await person.doesNotSee('The figures are being counted');
    await person.pullsDown();
    // Three queries: the refused one, the retry and the pull. The refusal is set under
    // `userDashboardData`, but the same request is recorded as `myDashBord`.
    await expect.poll(() => service.sent('myDashBord')).toHaveLength(3);
    await person.sees(/^7.50\//);
  });

  // With fixed shifts the figures go by month, so a refused period is reported and the hours still
  // appear.
  test('stand also where the office’s period is refused, which is told', async ({ person, service }) => {
    service.answerOnce('getUserOfficeBoundaries', refuse('The period is closed'));
    await opensDashboard(person, employee);
    await person.isTold('error', 'The period is closed');
    await person.sees(/^7.50\//);
  });

  test('cover the office’s period on flexible hours, or a chosen one', async ({
    person,
    service,
    company,
  }) => {
    works(company, flexibleEmployee, '2024-03-19', '08:00-12:15');
    await opensDashboard(person, flexibleEmployee);
    // 08:00 to 12:15 is four and a quarter hours, hence 4.25.
    await person.sees(/^4.25\//);
    const asked = () => service.sent('flexUserDashboardData');
    expect(asked()).toEqual([{ from: '2024-03-01', to: '2024-03-31', user_id: null }]);
    await person.sees('01 Mar 2024 ~ 31 Mar 2024');
    expect(service.sent('myDashBord')).toEqual([]);

    await person.presses('filter');
    await person.picks('from', '2024-03-20');
    await person.presses('apply');
    // The work was on 19 March, so a range beginning on the 20th leaves no hours. Only the start
    // was picked; the end stays at 31 March.
    await person.sees(/^0.00\//);
    await person.sees('20 Mar 2024 ~ 31 Mar 2024');
    await person.presses('filter');
    await person.presses('reset');
    await person.presses('apply');
    // Waits for the third query before the inputs are compared. After a reset the range is 20
    // March alone, not the office's period that the first query used.
    await expect.poll(asked).toHaveLength(3);
    await person.sees('20 Mar 2024 ~ 20 Mar 2024');
    expect(asked().slice(1)).toEqual([
      { from: '2024-03-20', to: '2024-03-31', user_id: null },
      { from: '2024-03-20', to: '2024-03-20', user_id: null },
    ]);
  });

  test('wait for the office’s period on flexible hours', async ({ person, service }) => {
    service.answerOnce('getUserOfficeBoundaries', refuse('The period is closed'));
    await opensDashboard(person, flexibleEmployee);
    await person.isTold('error', 'The period is closed');
    // On flexible hours the period is the range to ask for, so without it no figures are
    // requested. The retry fetches the period first, and 0.00 follows because no work is recorded
    // for this person.
    expect(service.sent('flexUserDashboardData')).toEqual([]);
    await person.presses('please try again');
    await person.sees(/^0.00\//);
  });

  test('stand without a figure on flexible hours where the office has no period', async ({
    person,
    service,
  }) => {
    // Here the period is answered, but as null. That is no error: the card stands without a
    // number, and neither a filter nor a query for figures appears.
    service.answerOnce('getUserOfficeBoundaries', data(null));
    await opensDashboard(person, flexibleEmployee);
    await person.sees('used remote hours');
    await expect(person.control('filter')).toHaveCount(0);
    expect(service.sent('flexUserDashboardData')).toEqual([]);
  });

  test('are nothing that an owner has', async ({ person, service }) => {
    const owner = makePerson({
      id: '63',
      name: 'Omar Fathy',
      userType: 'owner',
      rights: ['VIEW_EMPLOYEE_DAILY_STATUSES'],
    });
    service.people.push(owner);
    await opensDashboard(person, owner);
    // Seeing the counters first makes sure the dashboard has loaded, so the checks for absent
    // cards and unsent queries below mean something.
    await person.sees('employees');
    await person.doesNotSee('used this month');
    await person.doesNotSee('balance');
    for (const query of ['myDashBord', 'flexUserDashboardData', 'getUserOfficeBoundaries']) {
      expect(service.sent(query)).toEqual([]);
    }
  });
});
