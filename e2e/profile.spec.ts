import { EDIT_ATTENDANCE, SICK_LEAVES } from '@/foundation/requests';
import { at } from '../service/clock';
import { type Attendance, type Company, makePerson, type Person } from '../service/company';
import { addRequest } from '../service/requests/request';
import { dayShift } from '../service/testCompany';
import { data, expect, flexibleEmployee, hold, refuse, test, type Visitor } from './fixtures';
import { leastWorkOf } from './leastWork';
import { pickMoment } from './moments';

const employee = makePerson({
  id: '50',
  name: 'Salma Ibrahim',
  rights: ['VIEW_PROFILE', 'VIEW_ATTENDANCE_HISTORY', 'TAKE_BREAKS', 'APPLY_FOR_EDIT_ATTENDANCE_REQUESTS'],
  shifts: [dayShift],
  daysOff: [5, 6],
  startsAt: '2024-03-01',
});

const manager = makePerson({
  id: '51',
  name: 'Hala Nabil',
  rights: [
    'VIEW_EMPLOYEE_DAILY_STATUSES',
    'EDIT_EMPLOYEE_ATTENDANCE',
    'VIEW_EMPLOYEE_REQUESTS',
    'MANAGE_EMPLOYEE_REQUESTS',
    'VIEW_ATTENDANCE_HISTORY_LOGS',
    'VIEW_LEAVE_BALANCE_HISTORY',
  ],
  rightsOverAll: [
    'VIEW_EMPLOYEE_DAILY_STATUSES',
    'EDIT_EMPLOYEE_ATTENDANCE',
    'VIEW_EMPLOYEE_REQUESTS',
    'MANAGE_EMPLOYEE_REQUESTS',
    'VIEW_ATTENDANCE_HISTORY_LOGS',
    'VIEW_LEAVE_BALANCE_HISTORY',
  ],
});

const flexibleColleague = makePerson({
  id: '55',
  name: 'Dina Ashraf',
  isFlexible: true,
  shifts: [{ id: '5', configuration: 'FlexScheduleDetailEmployee', timingIds: ['1'], workplaceIds: ['1'] }],
});

/** A stretch of work at the office. */
function works(
  company: Company,
  person: Person,
  day: string,
  times: string,
  details: Partial<Attendance> = {},
) {
  const [from = '', to] = times.split('-');
  const place = { workplaceId: '1', placeId: '11' };
  return company.begin(person, {
    day,
    shiftId: '1',
    timingId: '1',
    status: 'Ontime',
    in: { at: at(day, from), ...place },
    out: to ? { at: at(day, to), ...place } : undefined,
    ...details,
  });
}

function asksForCorrection(company: Company, record: Attendance) {
  addRequest(company, {
    personId: record.personId,
    typeId: EDIT_ATTENDANCE,
    status: 'Pending',
    recordId: record.id,
    from: record.day,
    to: record.day,
    start: at(record.day, '08:00'),
    end: at(record.day, '17:00'),
  });
}

/** The row of a day of the month that is shown. */
const day = (person: Visitor, number: number) => person.row(new RegExp(`^${number}(March|February)`));

async function opensProfile(person: Visitor) {
  await person.presses('profile');
  await person.isOn('schedule history');
}

async function leavesAndReturns(person: Visitor) {
  await person.presses('schedule');
  await person.goesBack();
  await person.isOn('schedule history');
}

test.describe('one’s own month in shifts', () => {
  test.beforeEach(({ company }) => {
    company.people.push(structuredClone(employee));
    company.holidays.push('2024-03-13');
    works(company, employee, '2024-02-14', '08:01-16:01');
    works(company, employee, '2024-03-19', '08:00-16:10');
    asksForCorrection(company, works(company, employee, '2024-03-18', '08:10-16:30'));
    works(company, employee, '2024-03-17', '08:00-11:00');
    works(company, employee, '2024-03-17', '12:00-14:00');
    works(company, employee, '2024-03-17', '15:00-17:00');
    works(company, employee, '2024-03-14', '08:05-16:00', {
      out: { at: '2024-03-14 23:59:00', isAutomatic: true },
    });
  });

  test('shows each day with what can be done about it', { tag: '@ios' }, async ({ person, service }) => {
    await person.startsAs(employee);
    await opensProfile(person);
    await expect(day(person, 19)).toContainText(/08:00:00\sAM.*04:10:00\sPM.*08:10/);
    const withHistory = service.sent('fetchProfile').filter(({ canViewHistory }) => canViewHistory);
    expect(withHistory).toMatchObject([{ from: '2024-03-01', to: '2024-03-31' }]);
    expect(service.sent('fetchHistory')).toEqual([]);

    await expect(person.control('edit attendance', day(person, 19))).toHaveCount(1);
    await expect(person.control('view request', day(person, 18))).toHaveCount(1);
    await expect(person.control('edit attendance', day(person, 18))).toHaveCount(0);
    await expect(person.text(/AM$/, day(person, 17))).toHaveCount(2);
    await expect(person.control('edit attendance', day(person, 17))).toHaveCount(3);
    await person.scrollsToEnd();
    await person.sees('Auto Signed Out', day(person, 14));
    await person.sees('holiday', day(person, 13));
    await expect(person.control('edit attendance', day(person, 13))).toHaveCount(0);
    await person.doesNotSee('_ _ : _ _', day(person, 16));
    await person.sees('day off', day(person, 16));
  });

  test('stays at the month that was picked last', async ({ person, service }) => {
    await person.startsAs(employee);
    await opensProfile(person);
    await person.sees('04:10:00', day(person, 19));
    const february = hold();
    service.answerOnce('sign_in_outs', february);
    await person.presses('March 2024');
    await pickMoment(person, person.dialog(), '2024-02');
    await person.presses('February 2024');
    await pickMoment(person, person.dialog(), '2024-03');
    await expect(day(person, 19)).toBeVisible();
    expect(service.sent('fetchHistory')).toEqual([
      { from: '2024/02/01', to: '2024/02/29' },
      { from: '2024/03/01', to: '2024/03/31' },
    ]);
    await person.getsLate(february);
    await expect(day(person, 19)).toBeVisible();
    await person.doesNotSee('08:01:00');

    await person.presses('March 2024');
    await person.presses('previous', person.dialog());
    await person.presses('Confirm', person.dialog());
    await person.sees('March 2023');
  });

  test.describe('on the first day of the next one', () => {
    test.use({ now: '2024-04-01 08:05:00' });

    test('comes to the day before with one press', async ({ person }) => {
      await person.startsAs(employee);
      await opensProfile(person);
      await person.sees('April 2024');
      await person.presses('previous');
      await expect(day(person, 19)).toBeVisible();
      await person.presses('next');
      await person.sees('April 2024');
    });
  });

  test('knows at once of a sign-in elsewhere, and its hours after the sign-out', async ({
    person,
    service,
  }) => {
    service.company.person(employee.id)?.rights.push('CAN_SIGN_IN');
    await person.startsAs(employee);
    await opensProfile(person);
    await person.sees('04:10:00');
    await person.presses('schedule');
    await person.presses('sign in');
    await expect(person.control('sign out')).toBeEnabled();
    const monthsAsked = () => service.sent('fetchProfile').filter(({ canViewHistory }) => canViewHistory);
    await expect.poll(monthsAsked).toHaveLength(2);
    await person.goesBack();
    await expect(day(person, 20)).toContainText(/08:05:.*_ _ : _ __ _ : _ _/);

    const [record] = service.company.attendance.slice(-1);
    if (record) record.out = { at: '2024-03-20 16:35:40' };
    await person.pullsDown();
    await expect(day(person, 20)).toContainText('08:30');
  });

  test('says why a correction was not taken back, and asks for the month again', async ({
    person,
    service,
  }) => {
    await person.startsAs(employee);
    await opensProfile(person);
    await person.presses('view request', day(person, 18));
    const fetched = service.sent('fetchProfile').length;
    service.answerOnce('cancel_request', data({ __typename: 'GeneralException', message: 'Too late' }));
    await person.presses('cancel request', person.dialog('edit attendance Request'));
    await person.isTold('Error', 'Too late');
    await expect.poll(() => service.sent('fetchProfile')).toHaveLength(fetched + 1);
    await expect(person.control('view request', day(person, 18))).toBeVisible();
  });

  test('tells where and how a day was signed in', async ({ person }) => {
    await person.startsAs(employee);
    await opensProfile(person);
    await person.presses('sign in info', day(person, 14));
    const info = person.dialog('sign in info');
    await person.sees('14 March 2024', info);
    await person.sees('Lobby', info);
    await person.presses('Sign-out', info);
    await person.sees('unspecified location', info);
    await person.sees('no location available', info);
    await person.presses('Image', info);
    await person.sees('no image', info);
    await person.presses('Back', info);
    await expect(person.dialog()).toHaveCount(0);
    await person.presses('sign in info', day(person, 14));
    await person.sees('Lobby', person.dialog());
  });

  test('a larger map and the way there open outside the application', { tag: '@ios' }, async ({
    person,
    phone,
    company,
    service,
  }) => {
    const [record] = company.attendance.slice(-1);
    if (record?.in) record.in.position = { lat: 30.05, lng: 31.25 };
    await person.startsAs(employee);
    await opensProfile(person);
    await person.presses('sign in info', day(person, 14));
    await person.sees('Lobby', person.dialog('sign in info'));
    // The key of the map may be limited to the company's host.
    const page = phone.sight.views().find(({ name }) => name === 'RNCWebView');
    expect(page?.props.newSource).toMatchObject({ baseUrl: service.url });
    const larger = 'https://maps.test/?q=30.05,31.25';
    phone.surroundings.pressLinkInPage(larger);
    await expect.poll(() => phone.opened).toEqual([larger]);
  });
});

test('shows no days to who may not see them, and asks for none on the way back', async ({
  person,
  service,
}) => {
  const newcomer = makePerson({
    id: '52',
    name: 'Nour Hassan',
    rights: ['VIEW_PROFILE', 'VIEW_NOTIFICATIONS_HISTORY'],
    shifts: [dayShift],
  });
  service.people.push(newcomer);
  await person.startsAs(newcomer);
  await opensProfile(person);
  await leavesAndReturns(person);
  await expect(person.control('March 2024')).toHaveCount(0);
  expect(service.sent('fetchHistory')).toEqual([]);
  expect(service.sent('fetchProfile').some(({ canViewHistory }) => canViewHistory)).toBe(false);
});

test('changes the own picture', async ({ person, service }) => {
  await person.startsAs(flexibleEmployee);
  await opensProfile(person);
  await expect(person.pictures()).toHaveCount(0);
  const slow = hold();
  service.answerOnce('store_profile_picture', slow);
  await person.presses('Update your profile image');
  await person.picksFile('Albums');
  const picture = person.control('Update your profile image');
  await expect(picture).toHaveAttribute('aria-busy', 'true');
  await expect(picture).toBeDisabled();
  slow.release();
  await expect(person.pictures().first()).toBeVisible();
  expect(service.sent('addProfileImage')).toMatchObject([{ extension: 'png' }]);

  service.answerOnce('delete_profile_picture', refuse('busy'));
  await person.presses('Update your profile image');
  await person.presses('Remove');
  await person.isTold('Error', 'busy');
  await expect(person.control('Remove')).toBeEnabled();
  await person.presses('Remove');
  await expect(person.dialog()).toHaveCount(0);
  await expect(person.pictures()).toHaveCount(0);
});

test('a new picture that comes late is the own one all the same, wherever somebody looks by then', {
  tag: '@ios',
}, async ({ person, phone, service }) => {
  const cloud = phone.files.holdCloud();
  await person.startsAs(flexibleEmployee);
  await opensProfile(person);
  await person.presses('Update your profile image');
  await person.picksFile('Albums');
  await expect(person.control('Update your profile image')).toBeDisabled();
  await person.presses('schedule');
  await person.getsLate(cloud);
  await expect.poll(() => service.sent('addProfileImage')).toHaveLength(1);
  await person.goesBack();
  await expect(person.pictures()).not.toHaveCount(0);
});

test('a picture that comes late never takes the place of one that was chosen after it', {
  tag: '@ios',
}, async ({ person, phone, service }) => {
  const cloud = phone.files.holdCloud();
  await person.startsAs(flexibleEmployee);
  await opensProfile(person);
  const picture = person.control('Update your profile image');
  await picture.click();
  await person.picksFile('Albums');
  await expect(picture).toBeDisabled();
  await person.waits('02:00');
  await picture.click();
  await person.picksFile('Camera');
  await expect.poll(() => service.sent('addProfileImage')).toHaveLength(1);
  await expect(picture).toBeEnabled();
  await person.getsLate(cloud);
  await person.presses('schedule');
  expect(service.sent('addProfileImage')).toHaveLength(1);
});

test('who has no profile of days has a card with the picture', async ({ person, service }) => {
  const partner = makePerson({ id: '53', name: 'Laila Samy Aziz', rights: ['BUSINESS_PARTNER_PRIVILEGES'] });
  service.people.push(partner);
  await person.startsAs(partner);
  await person.presses('profile');
  await person.isOn('profile');
  await person.sees('Laila Aziz');
  await person.sees('Tolvane Trading');
  await person.presses('Update your profile image');
  await expect(person.control('Remove')).toHaveCount(0);
  await expect(person.control('Camera')).toBeEnabled();
});

test.describe('a month on flexible hours', () => {
  const clockIn = (company: Company, who: Person, date: string, times: string) =>
    works(company, who, date, times, { shiftId: '5' });

  test('sums up each day, and is asked for once', async ({ person, service, company }) => {
    clockIn(company, flexibleEmployee, '2024-03-19', '08:00-12:30');
    clockIn(company, flexibleEmployee, '2024-03-19', '13:00-18:00');
    clockIn(company, flexibleEmployee, '2024-02-29', '08:00-09:00');
    await person.startsAs(flexibleEmployee);
    await opensProfile(person);
    const workday = person.row('19March 2024');
    await expect(workday).toContainText(/00:00:00.*09:30:00.*01:30:00/);
    await person.presses('details', workday);
    await person.presses(/Flexible day/, workday);
    await expect(workday).toContainText(/08:00:00.*Head Office.*12:30:00.*04:30/);
    await expect(person.control('edit attendance')).toHaveCount(0);

    await leavesAndReturns(person);
    await expect(workday).toBeVisible();
    expect(service.sent('flexAttendanceHistory')).toHaveLength(1);

    await person.presses('previous');
    await expect(person.row('29February 2024')).toContainText('01:00:00');
    expect(service.sent('flexAttendanceHistory').at(-1)).toEqual({
      input: { date_range: { from: '2024-02-01', to: '2024-02-29' } },
    });
  });

  test('stays as quick after two years of months', async ({ person, service }) => {
    await person.startsAs(flexibleEmployee);
    await opensProfile(person);
    await person.sees('no data available');
    const asked = () => service.sent('flexAttendanceHistory').length;
    async function goesBackAMonth() {
      const known = asked();
      await person.presses('previous');
      await expect.poll(asked).toBe(known + 1);
      await person.sees('no data available');
    }
    const halfAYear = Array.from({ length: 6 }, () => goesBackAMonth);
    const atFirst = await leastWorkOf(person.device, ...halfAYear);
    for (let month = 0; month < 12; month += 1) await goesBackAMonth();
    const atLast = await leastWorkOf(person.device, ...halfAYear);
    expect(atLast).toBeLessThan(2 * atFirst + 100);
    await person.sees('March 2022');
  });
});

test.describe('a manager', () => {
  const other = makePerson({ id: '54', name: 'Tarek Fouad', shifts: [dayShift], startsAt: '2024-03-01' });

  test.beforeEach(({ company }) => {
    company.people.push(...structuredClone([employee, manager, other, flexibleColleague]));
    const late = works(company, employee, '2024-03-19', '08:40-16:40', { status: 'Late' });
    works(company, employee, '2024-03-19', '18:00-20:00');
    asksForCorrection(company, late);
    asksForCorrection(company, works(company, other, '2024-03-18', '09:11-17:11'));
    addRequest(company, {
      personId: flexibleColleague.id,
      isFlexible: true,
      typeId: SICK_LEAVES,
      status: 'Pending',
      from: '2024-03-25',
      to: '2024-03-25',
    });
    company.punches = ['07:58', '16:02'].map((time, index) => ({
      id: String(index + 1),
      personId: employee.id,
      at: at('2024-03-17', time),
      workplaceId: '1',
    }));
  });

  async function opensFromDashboard(person: Visitor, name: RegExp) {
    await person.startsAs(manager);
    await person.presses('dashboard');
    await person.presses('show all', person.row('employees'));
    await person.presses(name);
    await person.isOn('schedule history');
  }

  test('sees an employee’s month and may correct every day', async ({ person, service }) => {
    await opensFromDashboard(person, /^Salma Ibrahim/);
    await expect(day(person, 19)).toContainText(/08:40:00.*06:00:00/);
    await expect(person.control('edit attendance', day(person, 19))).toHaveCount(2);
    await expect(person.control('view request', day(person, 19))).toHaveCount(1);
    await expect(person.text('employee balance')).toHaveCount(0);

    service.answerOnce('view_request', async (proceed) => ({ ...Object(await proceed()), req_day: null }));
    await person.presses('view request', day(person, 19));
    await expect
      .poll(() => service.sent('viewAttRequest'))
      .toEqual([{ emp_id: employee.id, date: '2024-03-19', type: '10' }]);
    await person.sees('19 Mar 2024', person.dialog('accept edit attendance'));
    const fetched = service.sent('fetchProfile').length;
    await person.presses('submit', person.dialog('accept edit attendance'));
    await expect(day(person, 19)).toContainText(/08:00:00.*06:00:00/);
    await expect(person.control('view request', day(person, 19))).toHaveCount(0);
    expect(service.sent('acceptRequest')).toEqual([{ id: '1', files: [] }]);
    expect(service.sent('fetchProfile')).toHaveLength(fetched + 1);

    await person.control('edit attendance', day(person, 19)).last().click();
    const editor = person.dialog('edit attendance');
    await expect(person.control('sign in time: 06:00 pm', editor)).toBeVisible();
    const [, further] = service.company.attendance;
    expect(service.sent('fetchEditAttendanceRecord')).toMatchObject([
      { id: employee.id, signInOutId: further?.id },
    ]);
    await person.presses('cancel', editor);

    await expect(day(person, 17)).toContainText(/07:58:00\sAM.*Head Office/);
    await person.presses('view biometric logs', day(person, 17));
    const punches = person.dialog('view biometric logs');
    await person.sees('Sun - 17 Mar 2024', punches);
    await expect(person.text(/07:58:00|04:02:00/, punches)).toHaveCount(2);
    await person.presses('cancel', punches);
    expect(service.sent('getBioTimeLogsByUserAndDate')).toEqual([
      { user_id: 50, date: '2024-03-17', biotime_log_id: 1 },
    ]);

    await person.presses('statistics');
    await person.sees('employee balance');
    await person.sees('annual leave');
    await person.presses('requests', person.part('tablist').first());
    await person.sees('employee balance');
  });

  test('never sees one employee’s days under another’s name', async ({ person, service }) => {
    await opensFromDashboard(person, /^Salma Ibrahim/);
    await person.sees('08:40:00');
    await person.goesBack();

    const answer = hold(refuse('The service is busy'));
    service.answerOnce('userWithWorkingStatus', answer);
    await person.presses(/^Tarek Fouad/);
    await person.isOn('schedule history');
    await person.doesNotSee('08:40:00');
    answer.release();
    await person.isTold('Error', 'The service is busy');
    await person.doesNotSee('08:40:00');
    await person.pullsDown();
    await person.sees('09:11:00');
  });

  test('reads a whole month on flexible hours, page by page', async ({ person, service, company }) => {
    for (let date = 1; date <= 31; date += 1) {
      const text = `2024-01-${String(date).padStart(2, '0')}`;
      works(company, flexibleColleague, text, '08:00-16:00', { shiftId: '5' });
    }
    await person.startsAs(manager);
    await person.presses('requests');
    await person.presses('Dina Ashraf');
    await person.presses('previous');
    await person.presses('previous');
    await person.sees('January 2024');
    await expect(person.row('31January 2024')).toBeVisible();
    await expect
      .poll(async () => {
        await person.scrollsToEnd();
        return person.row('01January 2024').count();
      })
      .toBe(1);
    const pages = service.sent('getTimeSheetList').filter(({ page }) => page === 2);
    expect(pages).toHaveLength(1);
  });
});
