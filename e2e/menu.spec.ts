import { makePerson, makeProfile } from '../service/company';
import {
  breakConnection,
  data,
  expect,
  hold,
  kiosk,
  refuse,
  test,
  user7,
  user21,
  user22,
  type Visitor,
} from './fixtures';

const dialog = (person: Visitor, name: string) => person.dialog(name);

test.describe('logging out', () => {
  test('has the service forget the device, once however often the button is pressed', async ({
    person,
    service,
  }) => {
    await person.logsIn(user7);
    await person.presses('menu');
    const answer = hold();
    service.answerOnce('/api/remove_device_token', answer);

    const logOut = person.control('log out');
    await logOut.dblclick();
    await expect(logOut).toBeDisabled();
    await expect(logOut).toHaveAttribute('aria-busy', 'true');
    answer.release();

    await expect(person.field('phone number')).toBeVisible();
    const [login] = service.sent('authUser');
    const removals = service.requests.filter(({ path }) => path === '/api/remove_device_token');
    expect(removals).toMatchObject([
      {
        method: 'POST',
        headers: { authorization: 'Bearer tA' },
        variables: { device_token: login?.device_token, user_id: '7' },
      },
    ]);
  });

  test('that the service refuses is told, and ends the session all the same', async ({ person, service }) => {
    await person.startsAs(user7);
    await person.presses('menu');
    service.answerOnce('/api/remove_device_token', refuse('Unknown device'));
    await person.presses('log out');
    await person.isTold('Error Removing Device Token', 'Unknown device');
    await expect(person.field('phone number')).toBeVisible();
  });

  test('without a connection leaves the user signed in, free to try again', async ({ person, service }) => {
    await person.startsAs(user7);
    await person.presses('menu');
    await person.presses('accounts');
    service.answerOnce('/api/remove_device_token', breakConnection());
    await person.presses('logout');
    await person.isTold('Error Removing Device Token', /./);
    await expect(dialog(person, 'accounts').getByRole('button', { name: /User 7/ })).toHaveCount(0);

    await person.presses('logout');
    await expect(person.field('phone number')).toBeVisible();
  });

  test('needs no push service', async ({ person, page, service }) => {
    await page.addInitScript(() => {
      const { getItem } = Storage.prototype;
      Storage.prototype.getItem = function (key) {
        if (key === 'push_id') throw new Error('No push service');
        return getItem.call(this, key);
      };
    });
    await person.logsIn(user7);
    await person.presses('menu');
    await person.presses('log out');
    await expect(person.field('phone number')).toBeVisible();
    expect(service.sent('/api/remove_device_token')).toEqual([{ device_token: '', user_id: '7' }]);
    expect(service.company.sessions).toEqual([]);
  });

  test('on all other devices tells the outcome', { tag: '@ios' }, async ({ person, service }) => {
    await person.logsIn(user7);
    await person.presses('menu');
    await person.presses('accounts');
    await person.presses('logout other devices');
    await person.isTold('success', 'Logged out from all other devices');

    service.answerOnce('logoutFromAllDevices', data({ status: 'fail', message: 'Try later' }));
    await person.presses('logout other devices');
    await person.isTold('error', 'Try later');

    service.answerOnce('logoutFromAllDevices', data({ status: 'busy', message: 'Try in an hour' }));
    await person.presses('logout other devices');
    await person.isTold('error', 'Try in an hour');

    service.answerOnce('logoutFromAllDevices', refuse('validation', 'Not allowed'));
    await person.presses('logout other devices');
    await person.isTold('error', 'Not allowed');

    const [login] = service.sent('authUser');
    const sent = { device_token: login?.device_token };
    expect(service.sent('LogoutFromAllDevices')).toEqual([sent, sent, sent, sent]);
    await person.reloads();
    await expect(person.control('menu')).toBeVisible();
  });
});

test.describe('quick actions', () => {
  const shortcuts = (person: Visitor) => dialog(person, 'quick actions').getByRole('button');
  const always = ['Request On Behalf', 'New Request', 'New Deduction', 'New Bonus'];

  test('offer a new employee once the service allows it', async ({ person, service }) => {
    const answer = hold(data({ company: { canAddNewEmployee: true } }));
    service.answerOnce('canAddNewEmployee', answer);
    await person.startsAs(user22);
    await person.presses('quick actions');
    await expect(shortcuts(person)).toHaveText(always);
    answer.release();
    await expect(shortcuts(person)).toHaveText([...always, 'Add new employee']);
    await person.goesBack();
    await expect(dialog(person, 'quick actions')).toHaveCount(0);
  });

  test('stay when the service fails to answer', async ({ person, service }) => {
    service.answerOnce('canAddNewEmployee', refuse('broken', 'No company'));
    await person.startsAs(user22);
    await person.isTold('error', 'No company');
    await person.presses('quick actions');
    await expect(shortcuts(person)).toHaveText(always);
  });
});

test('a visit to the menu leaves a business partner on flexible hours as they are', async ({
  person,
  service,
}) => {
  const partner = makePerson({
    id: '50',
    name: 'Laila Aziz',
    isFlexible: true,
    rights: ['BUSINESS_PARTNER_PRIVILEGES', 'TAKE_BREAKS'],
    positionId: '1',
    profile: makeProfile({ allowsCheckIns: true }),
  });
  service.people.push(partner);
  service.company.positions = [{ id: '1', name: 'Consultant' }];
  await person.startsAs(partner);

  for (let visit = 1; visit <= 2; visit += 1) {
    const { length: before } = service.sent('fetchProfile');
    await person.presses('menu');
    await expect.poll(() => service.sent('fetchProfile').length).toBeGreaterThan(before);
    await expect(person.control('Check-ins')).toBeVisible();
    await expect(person.control('breaks')).toHaveCount(0);
    await person.sees('Consultant');
    await person.presses('schedule');
  }
});

test('no text of the last row lies under the round button', async ({ person, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await person.startsAs(user7);
  await person.presses('menu');
  const row = await person.control('log out').boundingBox();
  const button = await person.control('quick actions').boundingBox();
  expect((row?.y ?? 0) + (row?.height ?? 0)).toBeLessThanOrEqual(button?.y ?? 0);
});

test('the longest entry and the last of the accounts are whole on a small phone', async ({
  person,
  service,
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  service.company.person(user22.id)?.rights.push('VIEW_COMPANY_ANNOUNCEMENT');
  await person.logsIn(user21);
  await person.presses('menu');
  await person.presses('accounts');
  await person.presses('add another account');
  await person.types('email', user22.email);
  await person.types('password', user22.password);
  await person.presses('login');
  await expect(person.field('password')).toHaveCount(0);
  await person.presses('menu');

  const entry = page.getByRole('button', { name: 'Announcements' });
  const card = await entry.boundingBox();
  const icon = await entry.locator('svg').boundingBox();
  expect((icon?.x ?? 0) + (icon?.width ?? 0)).toBeLessThan((card?.x ?? 0) + (card?.width ?? 0));
  await person.presses('accounts');
  await expect(person.control('logout other devices')).toBeInViewport({ ratio: 1 });
});

test('the profile card opens the own profile', async ({ person }) => {
  await person.startsAs(user21);
  await person.presses('menu');
  await person.part('button', { name: /^User 21/ }).click();
  await person.isOn('profile');
});

test('a shared device has a menu of its own, and keeps its settings when its language changes', async ({
  person,
  service,
}) => {
  await person.logsIn(kiosk);
  const tabs = await person.part('tab').allTextContents();
  await person.presses('menu');
  await expect(person.control('notifications')).toHaveCount(0);
  await expect(person.part('button', { name: /Front desk/ })).toHaveCount(0);
  expect(service.sent('fetchProfile')).toEqual([]);

  await person.presses('language');
  await person.presses('العربية');
  await expect.poll(() => service.sent('upsertUserLocale')).toEqual([{ user_id: '40', locale: 'ar-EG' }]);
  // Nothing can be pressed between the old layout and the new one.
  await expect(person.control('menu')).toHaveCount(0);

  await person.readsFrom('right');
  await expect(person.part('tab')).toHaveText(tabs);
  const stored = (await person.device.stored()).replaceAll('\\', '');
  for (const setting of ['"locale":"ar-EG"', '"attendance_type":"fixed_and_flex"', '"ignore_location":true'])
    expect(stored).toContain(setting);
});
