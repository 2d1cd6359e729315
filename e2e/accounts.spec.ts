import { makePerson } from '../service/company';
import type { Service } from '../service/start';
import { expect, hold, refuse, test, user7, user8, user21, user22, type Visitor } from './fixtures';

type Account = typeof user21;

async function opensAccounts(person: Visitor) {
  await person.presses('menu');
  await person.presses('accounts');
}

const accountRows = (person: Visitor) => person.dialog('accounts').getByRole('button', { name: /^User/ });

/** Late requests of the account just left may be among them. */
const tokensSince = ({ requests }: Service, count: number) =>
  requests.slice(count).map(({ headers }) => headers.authorization);

async function opensAddAccount(person: Visitor) {
  await opensAccounts(person);
  await person.presses('add another account');
  await expect(person.field('email')).toBeVisible();
}

async function enters(person: Visitor, { email, password }: Account) {
  await person.types('email', email);
  await person.types('password', password);
  await person.presses('login');
}

/** Ends with a new start of the application as the added account. */
async function addsAccount(person: Visitor, account: Account) {
  await opensAddAccount(person);
  await enters(person, account);
  await expect(person.field('password')).toHaveCount(0);
  await expect(person.control('menu')).toBeVisible();
}

test('adds accounts and goes on as the newest', async ({ person, service }) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  expect(service.requests.findLast(({ operation }) => operation === 'authUser')).toMatchObject({
    headers: { authorization: 'Bearer tN' },
    variables: { username: user22.email, device_token: expect.any(String), mac_id: expect.any(String) },
  });
  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 22/, /User 21/]);
  await expect(accountRows(person).first()).toBeDisabled();
  await person.presses('close');

  await addsAccount(person, user21);
  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 21/, /User 22/]);
});

test('returns by a saved account without a login', async ({ person, service }) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  await person.presses('menu');
  await person.presses('log out');

  await person.sees('Existing accounts');
  await person.doesNotSee('User 22');
  const earlier = service.requests.length;
  await person.part('button', { name: /^User 21/ }).click();
  await person.presses('menu');
  await person.sees('User 21');
  await expect.poll(() => tokensSince(service, earlier)).toContain('Bearer tN');
  expect(service.sent('authUser')).toHaveLength(2);
});

test('a saved account whose session has ended leaves the list, and the login says so', async ({
  person,
  service,
}) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  await person.presses('menu');
  await person.presses('log out');
  const { company } = service;
  company.sessions = company.sessions.filter(({ personId }) => personId !== user21.id);

  await person.part('button', { name: /^User 21/ }).click();
  await person.sees('Session Expired: User 21');
  await expect(person.field('password')).toBeVisible();
  await person.doesNotSee('Existing accounts');
  await person.reloads();
  await person.sees('Session Expired: User 21');

  await person.logsIn(user21);
  await person.presses('menu');
  await person.presses('log out');
  await expect(person.field('password')).toBeVisible();
  await person.doesNotSee(/Session Expired/);
});

test('returns by a saved account of the other reading direction', async ({ person, service }) => {
  await person.logsIn(user8);
  await person.readsFrom('right');
  await addsAccount(person, user7);
  await person.readsFrom('left');
  await person.presses('menu');
  await person.presses('log out');

  const earlier = service.requests.length;
  await person.part('button', { name: /^User 8/ }).click();
  await person.readsFrom('right');
  await person.presses('menu');
  await expect.poll(() => tokensSince(service, earlier)).toContain('Bearer tB');
  expect(service.sent('authUser')).toHaveLength(2);
});

test('takes a saved account off the device', async ({ person, service }) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  await person.presses('menu');
  await person.presses('log out');

  await person.presses('remove account: User 21');
  await expect(person.field('phone number')).toBeVisible();
  await expect(person.part('heading')).toHaveText('login');
  await expect(person.control('choose from my accounts')).toHaveCount(0);
  await expect
    .poll(() => service.sent('/api/remove_device_token'))
    .toEqual(['22', '21'].map((user_id) => ({ user_id, device_token: expect.any(String) })));
});

test('an account with a temporary password leaves the way back to the others free', async ({
  person,
  service,
}) => {
  const added = service.company.person('22');
  if (added) added.hasTemporaryPassword = true;
  await person.logsIn(user21);
  await opensAddAccount(person);
  await enters(person, user22);
  await expect(person.field('Repeat the new password')).toBeVisible();
  await person.presses('choose from my accounts');
  await person.part('button', { name: /^User 21/ }).click();
  await person.presses('menu');
  await person.sees('User 21');
});

test('changing to another account without a connection keeps the application', async ({ person, page }) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  await opensAccounts(person);
  await person.losesConnection();
  await page.getByRole('button', { name: /^User 21/ }).click();
  await expect(person.dialog('accounts')).toHaveCount(0);
  await expect(person.control('menu')).toBeVisible();

  const { starts } = person.device;
  await person.regainsConnection();
  await expect.poll(() => person.device.starts).toBe(starts + 1);
  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 21/, /User 22/]);
});

test('the form for a further account begins empty each time', async ({ person }) => {
  await person.logsIn(user21);
  await opensAddAccount(person);
  await person.types('email', user22.email);
  await person.types('password', user22.password);
  await person.presses('login with your phone number');
  await expect(person.field('password')).toHaveValue('');
  await person.types('phone', '0100');
  await person.presses('login with your email');
  await expect(person.field('email')).toHaveValue('');

  await person.types('email', user22.email);
  await person.presses('forgot password ?');
  await person.presses('back to add account');
  await expect(person.field('email')).toHaveValue('');
  await person.goesBack();
  await expect(person.control('accounts')).toBeVisible();
});

test('an account that is not verified can be verified where there is an address', async ({
  person,
  service,
}) => {
  const added = service.company.person('22');
  if (added) added.isEmailVerified = false;
  await person.logsIn(user21);
  await opensAddAccount(person);
  await enters(person, user22);
  await person.sees('verify email');
  await expect(person.control('Cancel')).toBeVisible();
  await person.presses('Yes');
  await person.sees('We have sent you a verification email');
  await person.presses('OK');
  expect(service.sent('send_verification_email')).toMatchObject([{ email: user22.email }]);

  await person.presses('login with your phone number');
  service.answerOnce('login', refuse('email_verification'));
  await person.presses('login');
  await person.sees('verify email');
  await expect(person.control('Yes')).toHaveCount(0);
});

test('an account whose login was given up never opens by itself', async ({ person, service }) => {
  await person.logsIn(user21);
  await opensAddAccount(person);
  const slow = hold();
  service.answerOnce('login', slow);
  await enters(person, user22);
  await expect.poll(() => service.sent('authUser').length).toBe(2);
  await person.goesBack();
  await person.presses('log out');
  await person.logsIn(user7);
  const { starts } = person.device;
  slow.release();
  await person.waits('00:05');
  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 7/]);
  expect(person.device.starts).toBe(starts);
});

test('nor does one that gave way to a saved account, once that has logged out', async ({
  person,
  service,
}) => {
  await person.logsIn(user21);
  await addsAccount(person, user7);
  await person.presses('menu');
  await person.presses('log out');
  await person.presses('add another account');
  await person.presses('login with your email');
  const slow = hold();
  service.answerOnce('login', slow);
  await enters(person, user22);
  await expect.poll(() => service.sent('authUser').length).toBe(3);
  await person.presses('choose from my accounts');
  await person.part('button', { name: /^User 21/ }).click();
  await person.presses('menu');
  await person.presses('log out');
  slow.release();
  await person.waits('00:05');
  await expect(person.control('menu')).toHaveCount(0);
  await expect(person.control('login with your email')).toBeVisible();
});

test('a login that waits for the push service gives way to a saved account', async ({
  person,
  service,
  page,
}) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  await person.presses('menu');
  await person.presses('log out');
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    const late = new Promise((answer) => addEventListener('push', () => answer('push token')));
    Storage.prototype.getItem = function (key) {
      return key === 'push_id' ? (late as unknown as string) : getItem.call(this, key);
    };
  });
  await person.reloads();
  await person.presses('add another account');
  await person.presses('login with your email');
  await enters(person, user7);
  await person.presses('choose from my accounts');
  await person.part('button', { name: /^User 21/ }).click();
  await expect(person.control('menu')).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('push')));
  await person.presses('menu');
  await person.sees('User 21');
  await person.waits('00:05');
  await person.sees('User 21');
  expect(service.sent('authUser')).toHaveLength(2);
});

test('a suspended account is not added', async ({ person, service }) => {
  const added = service.company.person('22');
  if (added) added.isActive = false;
  await person.logsIn(user21);
  await opensAddAccount(person);
  await enters(person, user22);
  await person.sees('You have been Suspended');
  await person.presses('OK');

  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 21/]);
});

test('a logout holds in every window of the browser', async ({ person, page }) => {
  await person.startsAs(user21);
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByRole('tab', { name: 'menu' }).click();
  const password = other.getByRole('textbox', { name: 'password' });

  await person.presses('menu');
  await person.presses('log out');
  await expect(password).toBeVisible();
  await other.reload();
  await expect(password).toBeVisible();
  await person.reloads();
  await expect(person.field('password')).toBeVisible();
});

test('an account removed in one window leaves the others, where the same person goes on', async ({
  person,
  page,
}) => {
  await person.logsIn(user21);
  await addsAccount(person, user22);
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByRole('tab', { name: 'menu' }).click();
  await other.getByRole('button', { name: 'accounts' }).click();
  await opensAccounts(person);
  await expect(accountRows(person)).toHaveText([/User 22/, /User 21/]);
  const { starts } = person.device;

  await other.getByRole('button', { name: 'remove account: User 21' }).click();
  await expect(accountRows(person)).toHaveText([/User 22/]);
  // Nor does what this window stores bring it back.
  await person.waits('00:05');
  expect(await person.device.stored()).not.toContain(user21.name);
  expect(person.device.starts).toBe(starts);
  await other.close();
});

test('an account of the company is added beside one of the demo server', async ({ person, service }) => {
  const demo = makePerson({ id: '50', name: 'User 50', token: 'tD', email: 'user50@demo.tolvane.test' });
  service.people.push(demo);
  await person.logsIn(demo);
  await addsAccount(person, user21);
  const logins = service.requests.filter(({ operation }) => operation === 'authUser');
  expect(logins).toMatchObject([
    { path: '/demo/graphql', variables: { username: demo.email } },
    { path: '/graphql', headers: { authorization: 'Bearer null' }, variables: { username: user21.email } },
  ]);
});

test('removing a saved account ends its session, and no other', async ({ person, service }) => {
  const demo = makePerson({ id: '50', name: 'User 50', token: 'tD', email: 'user50@demo.tolvane.test' });
  service.people.push(demo);
  await person.logsIn(user21);
  await addsAccount(person, demo);
  await opensAccounts(person);
  await person.presses('remove account: User 21');
  await expect(accountRows(person)).toHaveText([/User 50/]);
  await expect.poll(() => service.company.sessions.map(({ personId }) => personId)).toEqual(['50']);
  expect(service.requests.filter(({ path }) => path.endsWith('/remove_device_token'))).toMatchObject([
    { path: '/api/remove_device_token', headers: { authorization: `Bearer ${user21.token}` } },
  ]);
});

test('a demo account leaves its own server', async ({ person, service }) => {
  const demo = makePerson({ id: '50', name: 'User 50', token: 'tD', email: 'user50@demo.tolvane.test' });
  service.people.push(demo);
  await person.logsIn(demo);
  await person.presses('menu');
  await person.presses('log out');
  await expect(person.field('password')).toBeVisible();
  expect(service.requests.filter(({ path }) => path.endsWith('/remove_device_token'))).toMatchObject([
    { path: '/demo/api/remove_device_token', headers: { authorization: 'Bearer tD' } },
  ]);
  expect(service.company.sessions).toEqual([]);
});

test('a phone that can not read its accounts loses none, whoever logs in', { tag: '@ios' }, async ({
  person,
  phone,
}) => {
  phone.kept.failures = Number.POSITIVE_INFINITY;
  await person.startsAs(user21);
  await expect(person.control('login with your email')).toBeVisible();
  phone.kept.failures = 0;
  await person.reloads();
  await expect(person.control('menu')).toBeVisible();

  phone.kept.failures = Number.POSITIVE_INFINITY;
  await person.reloads();
  await expect(person.control('login with your email')).toBeVisible();
  phone.kept.failures = 0;
  await person.logsIn(user22);
  for (let starts = 0; starts < 2; starts += 1) {
    await opensAccounts(person);
    await expect(accountRows(person)).toHaveText([/User 22/, /User 21/]);
    await person.reloads();
  }
});

test('an iPhone reads its accounts while it is locked, once it has stored them anew', {
  tag: '@ios',
}, async ({ person, phone }) => {
  test.skip(phone.isAndroid, 'Android reads them at any time');
  phone.kept.isLocked = true;
  await person.startsAs(user21);
  await expect(person.control('login with your email')).toBeVisible();
  phone.kept.isLocked = false;
  await person.reloads();
  await expect(person.control('menu')).toBeVisible();
  await expect.poll(() => phone.kept.needsUnlocking).toBe(false);
  phone.kept.isLocked = true;
  await person.reloads();
  await expect(person.control('menu')).toBeVisible();
});
