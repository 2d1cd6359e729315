import { PRIVILEGES } from '../src/foundation/privileges';
import { expect, kiosk, test, user7, user8, user21, user22, type Visitor } from './fixtures';

/** The title of the screen in view, in the words of its key. */
const isOn = (person: Visitor, title: string) =>
  expect(person.page.getByRole('heading', { name: title, exact: true })).toBeVisible();

const isInTab = (person: Visitor, name: string) =>
  expect(person.page.getByRole('tab', { name, exact: true, selected: true })).toBeVisible();

const tabsOf = (person: Visitor) => person.page.getByRole('tab').allTextContents();

test('goes from the menu to a feature and back by the browser', async ({ person }) => {
  await person.logsIn(user21);
  await isInTab(person, 'schedule');
  await person.presses('menu');
  await person.presses('breaks');
  await isOn(person, 'break');
  await person.goesBack();
  await isOn(person, 'menu');
  await person.goesBack();
  await isInTab(person, 'schedule');
});

test('the bell leads to the notifications, also before the menu was ever open', async ({ person }) => {
  await person.logsIn(user21);
  await person.presses('notifications');
  await isOn(person, 'notifications');
  await person.presses('back');
  await isInTab(person, 'schedule');

  await person.presses('notifications');
  await person.presses('menu');
  await isOn(person, 'menu');
});

test('a press on the menu tab always leads to the menu', async ({ person }) => {
  await person.logsIn(user21);
  await person.presses('menu');
  await person.presses('my requests');
  await isOn(person, 'my requests');
  await person.presses('menu');
  await isOn(person, 'menu');

  await person.presses('my requests');
  await person.presses('dashboard');
  await person.presses('menu');
  await isOn(person, 'menu');
});

test('a shortcut returns to where it was taken', async ({ person }) => {
  await person.logsIn(user22);
  for (const [from, shortcut] of [
    ['dashboard', 'New Deduction'],
    ['menu', 'New Bonus'],
  ] as const) {
    await person.presses(from);
    await person.presses('quick actions');
    await person.presses(shortcut);
    await expect(person.page).toHaveURL(/menu.addNew$/);
    await person.presses('back');
    await isOn(person, from);
  }
});

test('a reload starts on the first tab, and the address tells nothing about people', async ({
  person,
  service,
}) => {
  await person.logsIn(user22);
  await person.presses('quick actions');
  await person.presses('New Request');
  await expect(person.page).toHaveURL(`${service.url}/?menu/RequestOnBehalfScreen`);

  await person.reloads();
  await isInTab(person, 'schedule');
  expect(service.sent('authUser')).toHaveLength(1);
  expect(await person.page.title()).toBe('Tolvane HR');
});

test('the screens of one account are out of reach for the next', async ({ person }) => {
  await person.logsIn(user22);
  await person.presses('quick actions');
  await person.presses('New Bonus');
  await expect(person.page).toHaveURL(/menu.addNew$/);
  await person.presses('dashboard');
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(user21);
  await isInTab(person, 'schedule');
  await person.goesBack();
  await isInTab(person, 'schedule');
});

test('a shared device has its own tabs', async ({ person }) => {
  await person.logsIn(kiosk);
  await isInTab(person, 'employees');
  expect(await tabsOf(person)).toEqual(['employees', 'roster', 'Smart roster', 'menu']);
});

test('other rights change the tabs, and leave the user in the menu', async ({ person, service }) => {
  await person.logsIn(user21);
  expect(await tabsOf(person)).toEqual(['schedule', 'dashboard', 'employees', 'menu']);
  for (const known of service.people) known.rights = [PRIVILEGES.VIEW_REQUESTS];
  await person.presses('menu');
  const tabs = person.page.getByRole('tab');
  await expect(tabs).toHaveText(['schedule', 'dashboard', 'my requests', 'menu']);
  await isInTab(person, 'menu');
});

test('a lost connection while a part of the application loads is told and can be tried again', async ({
  person,
}) => {
  let isConnected = false;
  await person.page.route(/NavDrawer/, (route) => (isConnected ? route.continue() : route.abort()));
  await person.logsIn(user21);
  await person.sees('check your internet connection');
  isConnected = true;
  await person.presses('please try again');
  await isInTab(person, 'schedule');
});

/** How often the application has started. */
function countStarts({ page }: Visitor) {
  const starts = { count: 0 };
  page.on('domcontentloaded', () => {
    starts.count += 1;
  });
  return starts;
}

const direction = ({ page }: Visitor) => page.locator('html').getAttribute('dir');

test('an Arabic user gets a mirrored application after a single restart', async ({ person }) => {
  const starts = countStarts(person);
  await person.logsIn(user8);
  await expect.poll(() => direction(person)).toBe('rtl');
  await isInTab(person, 'schedule');
  await expect(person.page.locator('html')).toHaveAttribute('lang', 'ar-EG');
  await person.page.clock.fastForward('00:10');
  await isInTab(person, 'schedule');
  expect(starts.count).toBe(2);
});

test('the language chosen last holds, whichever file comes last', async ({ person, service }) => {
  await person.logsIn(user7);
  await person.presses('menu');
  const starts = countStarts(person);
  let deliver = () => {};
  const delivery = new Promise<void>((resolve) => {
    deliver = resolve;
  });
  await person.page.route(/ar-EG/, async (route) => {
    await delivery;
    await route.continue();
  });
  const arabicFile = person.page.waitForResponse(/ar-EG/);

  for (const language of ['العربية', 'English']) {
    await person.presses('language');
    await person.presses(language);
    await expect.poll(() => service.sent('upsertUserLocale').length).toBe(language === 'English' ? 2 : 1);
  }
  deliver();
  await arabicFile;
  await person.page.clock.fastForward('00:10');
  await isOn(person, 'menu');
  expect(starts.count).toBe(0);
  expect(await direction(person)).toBe('ltr');
});
