/*
 * Checks the home screen, where people sign in and out or clock in and out: which day it opens on,
 * which buttons it offers, and what it says when an answer is late, empty, refused or lost. A test
 * sets up the company, queues answers where needed, starts as somebody, and then compares the
 * screen with the requests and the attendance that the service recorded. Time is part of most
 * checks, so tests move the clock by waiting or by coming back later. Answers queued for one name
 * are used up in order, and must be queued before the request they are meant for.
 */
import { PERMISSIONS } from '@/foundation/requests';
import { clockStartingAt } from '../service/clock';
import { makePerson } from '../service/company';
import { addRequest } from '../service/requests/request';
import type { Service } from '../service/start';
import { dayShift } from '../service/testCompany';
import {
  breakConnection,
  data,
  doneSilently,
  employee,
  expect,
  flexibleEmployee,
  hold,
  refuse,
  test,
  type Visitor,
} from './fixtures';
import { middleOf } from './middleOf';

const network = 'Ensure that your internet connection is working properly';

/** The schedule's root field. */
const shifts = 'getAvaliableWorktimingsToSignInOut';

/**
 * The text of the checked radio is the day of the month. A chosen timing is a checked radio too,
 * so this fits only screens on which no timing has been chosen.
 */
const chosenDay = (person: Visitor) => person.part('radio', { checked: true });

test('signs in with one press', { tag: '@ios' }, async ({ person, service }) => {
  // The shift is there before the day is asked for by its name.
  const second = hold();
  // The first request is answered as usual and the second one held back. The sign-in times must
  // therefore be seen before `release` below.
  service.answerOnce(shifts, (proceed) => proceed());
  service.answerOnce(shifts, second);
  await person.logsIn(employee);
  await person.sees('sign-in starting - 08:00 AM - 10:00 AM');
  second.release();

  await person.presses('sign in');
  await expect(person.control('sign out')).toBeEnabled();
  await expect(person.part('timer')).toHaveAccessibleName(/^00:00:\d\d$/);
  await person.waits('02:00');
  await expect(person.part('timer')).toHaveAccessibleName(/^00:02:\d\d$/);

  const days = service.sent('fetchMySchedule').map(({ date }) => date);
  // The first request leaves the day to the service, the second asks for that day by its date, and
  // the third follows the sign-in.
  expect(days).toEqual([null, '2024-03-20', '2024-03-20']);
  expect(service.sent('Get_sign_in_info')).toEqual([
    expect.objectContaining({ userId: null, lat: 30.05, lng: 31.25 }),
  ]);
  const sent = service.requests.map(({ operation }) => operation);
  // `indexOf` gives -1 for what was never sent, which would pass here too; the check above rules
  // that out.
  expect(sent.indexOf('Get_sign_in_info')).toBeLessThan(sent.indexOf('signIn'));
  const signIn = service.requests.find(({ operation }) => operation === 'signIn');
  // Eight word characters in a row also rule out the text 'null', which a device without a name
  // sends.
  expect(signIn?.headers['x-mac-id']).toMatch(/\w{8}/);
  expect(signIn?.variables).toMatchObject({
    from_home: 0,
    skip_location_validation: 0,
    mocked: 0,
    sign_in_space_id: '1',
    sign_in_sub_location_id: '11',
  });
  expect(signIn?.variables).not.toHaveProperty('face');
});

test('leaves with a permission unasked, and comes back after it', async ({ person, service }) => {
  const day = '2024-03-20';
  // An accepted permission from 10:00 to 12:00 on the day of the shift. It covers both the leaving
  // at 10:05 and the return at 11:55.
  addRequest(service.company, {
    ...{ personId: employee.id, typeId: PERMISSIONS, timingId: '1', status: 'Accepted', from: day, to: day },
    ...{ start: `${day} 10:00:00`, end: `${day} 12:00:00` },
  });
  await person.startsAs(employee);
  await person.presses('sign in');
  await expect(person.control('sign out')).toBeEnabled();
  await person.returnsAt(`${day} 10:05:00`);
  await person.presses('sign out');
  await expect(person.control('sign in')).toBeEnabled();
  await person.returnsAt(`${day} 11:55:00`);
  await person.presses('sign in');
  await expect(person.control('sign out')).toBeEnabled();
  // Two records, as coming back starts a new one. The second sign-in is at 11:55, long after the
  // window that ends at 10:00, and still has to count as on time.
  expect(service.company.attendance).toMatchObject([{ status: 'Ontime' }, { status: 'Ontime' }]);
});

test('whoever can’t see it hears that the sign-in was recorded', async ({ person, page }) => {
  await person.startsAs(employee);
  // Only what changes within it is read out, not what appears together with it.
  const region = await page.locator('[aria-live=polite]', { hasText: 'sign-in starting' }).elementHandle();
  // Gives false once the element has left the page, and false matches none of the patterns below.
  const heard = () => region?.evaluate((element) => element.isConnected && element.textContent);
  await person.presses('sign in');
  await expect.poll(heard).toMatch(/^08:05:\d\d\sAM.*Lobby$/);
  await person.presses('sign out');
  await person.presses('Yes');
  await expect.poll(heard).toMatch(/^08:05\sAM.*08:0\d\sAM/);
  await person.presses('19');
  // Waits for the other day to be there; otherwise the count of zero could be met while it is
  // still loading.
  await person.sees('Day shift');
  await expect(page.locator('[aria-live=polite]')).toHaveCount(0);
});

test('so does whoever clocks in', async ({ person, page }) => {
  await person.startsAs(flexibleEmployee);
  const region = page.locator('[aria-live=polite]');
  // The number and its label follow each other without a space in the text, so '0clock-ins' is a
  // count of 0, which one press turns into 1.
  await expect(region).toHaveText(/^0clock-ins/);
  await person.presses('clock in');
  await expect(region).toHaveText(/^1clock-ins/);
});

test.describe('after the time for signing in', () => {
  // Noon lies after the day shift's window, 08:00 to 10:00, and inside that of the late shift,
  // which opens at 11:00 although the shift starts at 14:00.
  test.use({ now: '2024-03-20 12:00:00', isTranslated: true });

  for (const [locale, word, signIn] of [
    ['en-US', 'absent', 'sign in'],
    ['ar-EG', 'غياب', 'تسجيل الحضور'],
  ] as const) {
    test(`a missed shift says so, and the next one is signed in to: ${locale}`, async ({
      person,
      service,
    }) => {
      const { company } = service;
      const late = {
        id: '7',
        name: 'Late shift',
        from: '14:00',
        until: '16:00',
        earliest: '11:00',
        hours: 8,
      };
      company.timings.push(late);
      const worker = makePerson({
        id: '41',
        name: 'Hoda Zaki',
        locale,
        rights: ['CAN_SIGN_IN'],
        shifts: [dayShift, { ...dayShift, id: '2', timingIds: ['7'] }],
      });
      company.people.push(worker);
      await person.startsAs(worker);
      await person.sees(word);
      await expect(person.text(word)).toHaveCount(1);
      await person.sees(/08:00.*10:00/);
      // One button for two shifts: the missed one must not offer any.
      await expect(person.control(signIn)).toHaveCount(1);
    });
  }
});

test('an empty answer counts as far as the day shows it', async ({ person, service }) => {
  await person.startsAs(employee);
  // An empty answer, and nothing recorded. The application has to look at the day to tell this
  // from the case below, where the answer is just as empty but the sign-in was recorded.
  service.answerOnce('sign_in', data(null));
  await person.presses('sign in');
  await person.isTold('something went wrong', 'Nothing was recorded, please try again');
  service.answerOnce('sign_in', doneSilently());
  await person.presses('sign in');
  await expect(person.control('sign out')).toBeEnabled();
  await expect(person.alert()).toHaveCount(0);
  // One record after two presses, so the first press really left nothing behind.
  expect(service.company.attendance).toHaveLength(1);
});

test('a device that has lost its name gets one before it signs in', async ({ person, service, page }) => {
  // Goes through the login, because the name that is sent with it is compared at the end.
  await person.logsIn(employee);
  await expect(person.control('sign in')).toBeEnabled();
  // Runs on the next load before the page's own scripts, so the application already finds its
  // storage without the name.
  await page.addInitScript(() => {
    const stored = JSON.parse(localStorage.getItem('persist:attendance_root') ?? '{}');
    // `auth` is stored as JSON text inside JSON, so it has to be parsed and written on its own.
    // The other stored values stay as they are.
    const auth = JSON.stringify({ ...JSON.parse(stored.auth ?? '{}'), mac_id: null });
    localStorage.setItem('persist:attendance_root', JSON.stringify({ ...stored, auth }));
  });
  await person.reloads();
  await person.presses('sign in');
  await expect(person.control('sign out')).toBeVisible();

  const namesIn = (operation: string) =>
    service.requests.filter((sent) => sent.operation === operation).map(({ headers }) => headers['x-mac-id']);
  // The first request still goes out without a name, as the text 'null'. By the time of the
  // sign-in the device must have the same name again that it logged in with.
  expect(namesIn('Get_sign_in_info')).toEqual(['null']);
  expect(namesIn('signIn')).toEqual([service.sent('authUser')[0]?.mac_id]);
});

test.describe('a shift with alternative timings', () => {
  /** Chooses between two timings of one shift, and has another shift on the same day. */
  const chooser = makePerson({
    id: '35',
    name: 'Dina Samy',
    rights: ['CAN_SIGN_IN'],
    shifts: [
      { ...dayShift, timingIds: ['1', '8'] },
      { ...dayShift, id: '2', timingIds: ['9'] },
    ],
  });

  test.beforeEach(({ service: { company } }) => {
    // The same window for both timings, so nothing but the missing choice can keep a button
    // disabled.
    const window = { from: '08:00', until: '10:00', hours: 8 };
    company.timings.push({ id: '8', name: 'Long day', ...window }, { id: '9', name: 'Extra', ...window });
    // A copy, as a test below changes the timings of this person's shift.
    company.people.push(structuredClone(chooser));
  });

  test('waits for the choice', async ({ person, service }) => {
    // Keeps the sign-in unanswered, so that the buttons can be looked at in the meantime.
    const slow = hold();
    service.answerOnce('sign_in', slow);
    await person.startsAs(chooser);
    await expect(person.control('sign in')).toHaveCount(2);
    const [shift, other] = [person.control('sign in').first(), person.control('sign in').last()];
    // Two timings and none chosen: the button has to wait. The other shift has a single timing and
    // is ready at once.
    await expect(shift).toBeDisabled();
    await expect(other).toBeEnabled();

    await person.part('radio', { name: 'Long day' }).click();
    await shift.click();
    await expect.poll(() => service.sent('signIn')).toMatchObject([{ workTimingId: '8' }]);
    await expect(shift).toHaveAttribute('aria-busy', 'true');
    // Only the pressed button shows that it is busy, but both are blocked, so that no second
    // sign-in starts during the first.
    await expect(other).not.toHaveAttribute('aria-busy', 'true');
    await expect(other).toBeDisabled();
    slow.release();

    await expect(person.control('sign out')).toBeEnabled();
    await person.sees('Long day');
    await person.doesNotSee('Day shift');
  });

  test('is signed in to by keyboard, in the timing that the arrow keys chose', async ({
    person,
    service,
    page,
  }) => {
    const { keyboard } = page;
    const focused = page.locator(':focus');
    const groups = (name: string) => page.getByRole('group', { name, exact: true });
    await person.startsAs(chooser);
    // A shift's group is named after its timing. 'Extra' has its name from the start; the shift
    // with two timings gets one only with the choice.
    await expect(groups('Extra')).toHaveCount(1);
    await expect(groups('Day shift')).toHaveCount(0);
    // Starts from the checked day, from where one Tab leads to the timings.
    await page.getByRole('radio', { checked: true }).focus();
    await keyboard.press('Tab');
    await expect(focused).toContainText('Day shift');
    // In a group of radios the arrow keys move the focus and choose at the same time. Tab then
    // leaves the whole group, which is why the next stop is the button.
    await keyboard.press('ArrowDown');
    await expect(focused).toContainText('Long day');
    await expect(focused).toBeChecked();
    await expect(groups('Long day')).toHaveCount(1);
    await keyboard.press('Tab');
    await expect(focused).toHaveAccessibleName('sign in');
    await keyboard.press('Enter');
    await expect(person.control('sign out')).toBeVisible();
    expect(service.sent('signIn')).toMatchObject([{ workTimingId: '8', applicableTypeConfigId: '1' }]);
  });

  test('waits for another choice once the chosen timing is taken away', async ({ person, service }) => {
    await person.startsAs(chooser);
    await person.part('radio', { name: 'Long day' }).click();
    await expect(person.control('sign in').first()).toBeEnabled();

    // The person as the service knows them, so changing the shift here changes what the next fetch
    // brings.
    const [shift] = service.company.person(chooser.id)?.shifts ?? [];
    service.company.timings.push({ id: '10', name: 'Short day', from: '08:00', until: '10:00', hours: 4 });
    if (shift) shift.timingIds = ['1', '10'];
    await person.pullsDown();
    await person.doesNotSee('Long day');
    // The choice was 'Long day', which is gone. It must not pass to a timing that remains or is
    // new.
    await expect(person.control('sign in').first()).toBeDisabled();
    await person.part('radio', { name: 'Short day' }).click();
    await expect(person.control('sign in').first()).toBeEnabled();
  });

  test('has no button for who may not sign in', async ({ person, service }) => {
    for (const known of service.people) known.rights = [];
    await person.startsAs(chooser);
    // Waits for the shift to be shown; an empty screen would have no button either.
    await person.sees('Long day');
    await expect(person.control('sign in')).toHaveCount(0);
  });
});

test.describe('before midnight, on a device ahead of the service', () => {
  test.use({ now: '2024-03-20 23:58:00' });

  for (const [who, work] of [
    [employee, 'Day shift'],
    [flexibleEmployee, 'clock in'],
  ] as const) {
    test(`the new day comes to an open application: ${who.name}`, async ({ person, service }) => {
      const { company } = service;
      // The service is four minutes behind the device, so midnight comes to the device first.
      company.clock = clockStartingAt('2024-03-20 23:54:00', company.timeZone);
      await person.startsAs(who);
      await expect(chosenDay(person)).toHaveText('20');
      // The device is now at 00:01. If it asked for the day only at its own midnight, the service
      // could still answer with the 20th.
      await person.waits('03:00');
      company.clock = clockStartingAt('2024-03-21 00:06:00', company.timeZone);
      // Brings the device to 00:10:30, with the service past midnight as well. Nobody presses
      // anything, so the application has to ask again by itself.
      await person.waits('09:30');
      await expect(chosenDay(person)).toHaveText('21');
      await person.sees(work);
    });
  }
});

test.describe('after midnight, east of Greenwich', () => {
  // 01:30 in Riyadh is 22:30 of the day before in UTC. A date taken from UTC would be one day
  // short.
  test.use({ timezoneId: 'Asia/Riyadh', now: '2024-03-20 01:30:00' });

  const guard = makePerson({
    id: '36',
    name: 'Samir Lotfy',
    rights: ['CAN_SIGN_IN'],
    shifts: [{ ...dayShift, timingIds: ['3'] }],
  });

  for (const locale of ['en-US', 'ar-EG']) {
    test(`a night shift goes on, and days are those of the calendar: ${locale}`, async ({
      person,
      service,
    }) => {
      service.company.people.push({ ...structuredClone(guard), locale });
      // Begun at 22:00, so the timer stands at three and a half hours at 01:30, and the open shift
      // makes the 19th the chosen day.
      service.company.begin(guard, {
        day: '2024-03-19',
        shiftId: dayShift.id,
        timingId: '3',
        status: 'Ontime',
        in: { at: '2024-03-19 22:00:00' },
      });
      await person.startsAs(guard);
      await person.readsFrom(locale === 'ar-EG' ? 'right' : 'left');
      await expect(person.part('timer')).toHaveAccessibleName(/^03:30:/);
      await expect(chosenDay(person)).toHaveText('19');
      // The whole day has to be in view, not just an edge of it, whichever side the row is read
      // from.
      await expect(chosenDay(person)).toBeInViewport({ ratio: 1 });

      await person.part('button', { name: /2024 \(/ }).click();
      await person.part('button', { name: /, 15 / }).click();
      await person.presses('Confirm');
      await expect(chosenDay(person)).toHaveText('15');
      await expect(chosenDay(person)).toBeInViewport({ ratio: 1 });
      await expect.poll(() => service.sent('fetchMySchedule').at(-1)?.date).toBe('2024-03-15');
      await expect(person.part('timer')).toHaveCount(0);

      await person.presses('dashboard');
      await person.presses('schedule');
      // The 15th was chosen by hand, but leaving the screen and coming back leads to the day of
      // the open shift again.
      await expect(chosenDay(person)).toHaveText('19');
      await expect(chosenDay(person)).toBeInViewport({ ratio: 1 });
      await expect(person.part('timer')).toBeVisible();
    });
  }
});

test('shows other days although today has no shift or could not be fetched', async ({ person, service }) => {
  const idle = makePerson({ id: '37', name: 'Rana Adly', shifts: [{ ...dayShift, day: '2024-03-21' }] });
  service.company.people.push(idle);
  // Breaks only the first request for the schedule; the days pressed below are answered as usual.
  service.answerOnce(shifts, breakConnection());
  await person.startsAs(idle);
  await person.sees('Ensure that your internet connection is working properly');

  await person.presses('20');
  await person.sees('no data available');
  await person.presses('21');
  await person.sees('Day shift');
  await person.sees('sign-in starting - 08:00 AM - 10:00 AM (8 hours)');
  await expect(person.control('sign in')).toHaveCount(0);
});

test('offers a way to try again where a day is empty or could not be fetched', async ({
  person,
  service,
}) => {
  const shift = { ...dayShift, day: '2024-03-20' };
  const idle = makePerson({ id: '38', name: 'Hany Fathy', rights: ['CAN_SIGN_IN'] });
  // Pushed as it is, not as a copy: the shift added to `idle` further down thereby reaches the
  // service.
  service.company.people.push(idle);
  service.answerOnce(shifts, refuse('busy', 'The service is busy'));
  await person.startsAs(idle);
  await person.sees('The service is busy');
  // The refusal belongs in the place of the day, next to the button for another try, and not in a
  // dialog.
  await expect(person.alert()).toHaveCount(0);
  await person.presses('please try again');
  await person.sees('no data available');
  await expect.poll(() => service.sent('fetchMySchedule').at(-1)?.date).toBe('2024-03-20');

  // The first try failed and the second found an empty day. Only now is there a shift for the
  // third to find.
  idle.shifts.push(shift);
  await person.presses('please try again');
  await expect(person.control('sign in')).toBeEnabled();
});

test.describe('in the morning after a night shift', () => {
  test.use({ now: '2024-03-20 07:40:00' });

  // Leaves the night of the 19th open and adds a day shift for the 20th. It has to run before the
  // application starts, as the first answer decides which day is shown.
  const openNight = (service: Service) => {
    const night = { ...dayShift, id: '2', timingIds: ['3'], day: '2024-03-19' };
    const worker = makePerson({
      id: '39',
      name: 'Ola Nabil',
      rights: ['CAN_SIGN_IN'],
      shifts: [night, { ...dayShift, day: '2024-03-20' }],
    });
    service.company.people.push(worker);
    service.company.begin(worker, {
      day: '2024-03-19',
      shiftId: '2',
      timingId: '3',
      status: 'Ontime',
      in: { at: '2024-03-19 22:00:00' },
    });
    return worker;
  };

  for (const { told, answer } of [
    { told: 'answered', answer: undefined },
    { told: 'recorded, but the answer is lost', answer: breakConnection('after') },
  ]) {
    test(`goes on to today once the shift of yesterday is ended: ${told}`, async ({ person, service }) => {
      await person.startsAs(openNight(service));
      await expect(chosenDay(person)).toHaveText('19');
      if (answer) service.answerOnce('sign_out', answer);
      await person.presses('sign out');
      await expect(person.dialog('Sign out Success')).toContainText(/07:4\d\sAM/);
      await expect(chosenDay(person)).toHaveText('20');
      await expect(person.control('sign in')).toBeEnabled();
      await expect(person.alert()).toHaveCount(0);
    });
  }

  test('says so where a sign-out was not recorded, or nobody knows', async ({ person, service }) => {
    await person.startsAs(openNight(service));
    // In the first round the schedule can still be fetched and shows the shift open. In the second
    // that fetch breaks too, so nobody knows what was recorded. Both times the application must
    // report the failure and stay on the 19th.
    for (const isKnown of [true, false]) {
      service.answerOnce('sign_out', breakConnection());
      if (!isKnown) service.answerOnce(shifts, breakConnection());
      await person.presses('sign out');
      await person.isTold('something went wrong', network);
      await expect(chosenDay(person)).toHaveText('19');
    }
    await expect(person.dialog('Sign out Success')).toHaveCount(0);
    await person.presses('please try again');
    // The sign-out never got through, so another try has to find the shift still open.
    await expect(person.control('sign out')).toBeEnabled();
  });
});

test('a sign-out that was forgotten for days is no work of three days unless somebody says so', async ({
  person,
  service,
}) => {
  const monday = { day: '2024-03-18', in: { at: '2024-03-18 08:50:00' } };
  // `begin` gives back the record itself, which is how the sign-out time can be read from it at
  // the end.
  const record = service.company.begin(employee, { shiftId: '1', timingId: '1', status: 'Late', ...monday });
  service.company.person(employee.id)?.rights.push('APPLY_FOR_EDIT_ATTENDANCE_REQUESTS');
  await person.startsAs(employee);
  await person.presses('18');
  await person.presses('sign out');
  // From Monday 08:50 to Wednesday shortly after 08:00 are a little over 47 hours.
  const question = /Monday, 18 March 2024 · 47 hours\s*You can ask to correct the time afterwards/;
  await person.isTold('Are you sure?', question, 'cancel');
  await expect(person.control('sign out')).toBeEnabled();
  // Cancelling has to stop everything: not even the information for a sign-out was asked for.
  expect(service.sent('getSignOutInfo')).toEqual([]);
  await person.presses('sign out');
  // The answer is lost after the sign-out was recorded, and it still has to be told as a success.
  service.answerOnce('sign_out', breakConnection('after'));
  await person.isTold('Are you sure?', /47 hours/, 'confirm');
  await person.sees('Sign out Success');
  await expect(person.alert()).toHaveCount(0);
  await expect.poll(() => record.out?.at).toMatch(/^2024-03-20 08:0/);
});

test('left open overnight, it shows the new day', async ({ person }) => {
  await person.startsAs(employee);
  await expect(chosenDay(person)).toHaveText('20');
  await person.returnsAt('2024-03-21 08:05:00');
  await expect(chosenDay(person)).toHaveText('21');
  await expect(person.control('sign in')).toBeEnabled();
});

test('nobody signs in to yesterday while the new day is not answered', async ({ person, service }) => {
  await person.startsAs(employee);
  await expect(person.control('sign in')).toBeEnabled();
  const slow = hold();
  service.answerOnce(shifts, slow);
  await person.returnsAt('2024-03-21 08:05:00');
  // The button of the 20th must be gone while the answer is out, or a press would sign in to the
  // wrong day.
  await expect(person.control('sign in')).toHaveCount(0);
  await expect(chosenDay(person)).toHaveText('21');
  slow.release();
  await expect(person.control('sign in')).toBeEnabled();
  await expect.poll(() => service.sent('fetchMySchedule').at(-1)?.date).toBe('2024-03-21');

  service.answerOnce(shifts, refuse('The service is busy'));
  await person.returnsAt('2024-03-22 08:05:00');
  await person.sees('The service is busy');
  // A refusal is no reason to bring back the button of the day before.
  await expect(person.control('sign in')).toHaveCount(0);
  await person.presses('please try again');
  await person.presses('sign in');
  await expect(person.control('sign out')).toBeEnabled();

  // A shift that runs past midnight can always be ended.
  service.answerOnce(shifts, refuse('The service is busy'));
  await person.returnsAt('2024-03-23 00:15:00');
  await person.sees('The service is busy');
  // Here the day stays on the 22nd, unlike above, because its shift is still open and needs its
  // button.
  await expect(chosenDay(person)).toHaveText('22');
  await expect(person.control('sign out')).toBeEnabled();
});

test.describe('taken up again', () => {
  test('it shows what was recorded elsewhere, and no press meets it unread', async ({ person, service }) => {
    await person.startsAs(employee);
    await expect(person.control('sign in')).toBeEnabled();
    // Recorded directly at the service, so the application can't know of it until it asks again.
    service.company.begin(employee, {
      day: '2024-03-20',
      shiftId: '1',
      timingId: '1',
      status: 'Ontime',
      in: { at: '2024-03-20 08:05:00', workplaceId: '3' },
    });
    const slow = hold();
    service.answerOnce(shifts, slow);
    await person.returnsAt('2024-03-20 16:10:00');
    // The answer arrives and the button is tapped as soon as it is visible, like a finger that was
    // already on its way to the 'sign in' that stood there before.
    await person.device.atOnce(async () => {
      slow.release();
      await expect(person.control('sign out')).toBeVisible();
      await person.device.tap(...(await middleOf(person.control('sign out'))));
    });
    await person.sees('Front Office');
    // From 08:05 to 16:10 are eight hours and five minutes.
    await expect(person.part('timer')).toHaveAccessibleName(/^08:0/);
    // The early tap had no effect; the press that follows has to work as usual.
    expect(service.sent('getSignOutInfo')).toEqual([]);
    await person.presses('sign out');
    await expect(person.control('sign out')).toHaveCount(0);
  });

  test('a day that somebody tapped stays for an hour, then the service chooses', async ({
    person,
    service,
  }) => {
    const dates = () => service.sent('fetchMySchedule').map(({ date }) => date);
    await person.startsAs(employee);
    await expect.poll(dates).toEqual([null, '2024-03-20']);
    await person.returnsAt('2024-03-20 09:00:00');
    // Coming back without a day chosen by hand asks twice again: first without a date, then for
    // the day that the service named.
    await expect.poll(dates).toEqual([null, '2024-03-20', null, '2024-03-20']);

    await person.presses('15');
    // Fifty minutes after the tap on the 15th, so that day is asked for again, and there is no
    // request without a date.
    await person.returnsAt('2024-03-20 09:50:00');
    await expect.poll(() => dates().slice(4)).toEqual(['2024-03-15', '2024-03-15']);
    await expect(chosenDay(person)).toHaveText('15');
    // More than an hour after the tap, so the service chooses and the 20th is back.
    await person.returnsAt('2024-03-20 16:05:00');
    await expect.poll(() => dates().slice(6)).toEqual([null, '2024-03-20']);
    await expect(chosenDay(person)).toHaveText('20');

    await person.presses('15');
    await person.returnsAt('2024-03-21 08:00:00');
    await expect(chosenDay(person)).toHaveText('21');
  });

  test('flexible hours come back to today, where somebody can clock out', async ({ person }) => {
    await person.startsAs(flexibleEmployee);
    await person.presses('clock in');
    await expect(person.control('clock out')).toBeEnabled();
    await person.presses('21');
    // Forty-five minutes at most since the tap on the 21st, which therefore stays. At 16:05 the
    // hour is long over.
    await person.returnsAt('2024-03-20 08:50:00');
    await expect(chosenDay(person)).toHaveText('21');
    await person.returnsAt('2024-03-20 16:05:00');
    await expect(chosenDay(person)).toHaveText('20');
    await person.presses('clock out');
    await expect(person.control('clock in')).toBeEnabled();
  });

  for (const who of [employee, flexibleEmployee]) {
    test(`without a connection it says so in its place, not in a dialog: ${who.name}`, async ({ person }) => {
      await person.startsAs(who);
      await expect(person.control(/^(sign|clock) in$/)).toBeEnabled();
      await person.losesConnection();
      // Once on the same day and once on the next, as the new day has to be fetched before it can
      // be shown at all.
      for (const time of ['2024-03-20 09:00:00', '2024-03-21 08:05:00']) {
        await person.returnsAt(time);
        await person.sees(network);
      }
      // No press for another try follows: the application has to load the new day by itself once
      // it is connected.
      await person.regainsConnection();
      await expect(chosenDay(person)).toHaveText('21');
      await expect(person.control(/^(sign|clock) in$/)).toBeEnabled();
      await person.doesNotSee(network);
      // It would still stand there.
      await expect(person.alert()).toHaveCount(0);
    });
  }
});
