/*
 * Browser tests for the notification history and the notification settings, run against a service
 * whose data and answers each test can reach. Before every test the company is refilled with three
 * people and 23 notices to Hala, and the counts and message numbers expected below follow from
 * that seed. Most tests then open the history as Hala and check both what the page shows and which
 * requests the service received. Answers queued with `answerOnce` must be in place before the step
 * that sends the request they are meant for.
 */
import { makePerson } from '../service/company';
import { noticesOf, notify } from '../service/notifications/notifications';
import { dayShift } from '../service/testCompany';
import { expect, hold, refuse, test, type Visitor } from './fixtures';

const hala = makePerson({
  id: '81',
  name: 'Hala Nabil',
  rights: ['VIEW_NOTIFICATIONS_HISTORY', 'CUSTOMIZE_NOTIFICATIONS'],
  shifts: [dayShift],
});
const salma = makePerson({ id: '82', name: 'Salma Ibrahim', managerId: '81' });
const adel = makePerson({ id: '83', name: 'Adel Fouad', managerId: '81' });

test.beforeEach(({ company }) => {
  // The clone keeps changes made during a test out of the shared constants above.
  company.people = structuredClone([hala, salma, adel]);
  for (let number = 1; number <= 23; number += 1) {
    // Numbers 4, 8, 12, 16 and 20 concern Salma, the other 18 Adel.
    const about = number % 4 === 0 ? salma : adel;
    // The full stop matters to text searches: "Message 1." does not occur within "Message 10.".
    notify(company, { to: hala, about, title: 'Late sign in', body: `Message ${number}.` });
  }
});

/**
 * Opening the history sends its first request, so seed changes and queued answers belong before
 * this call.
 */
async function opensNotifications(person: Visitor) {
  await person.startsAs(hala);
  await person.presses('menu');
  await person.presses('notifications');
  await person.isOn('notifications');
}

test('the history is read to its end, and narrowed down', { tag: '@ios' }, async ({ person, service }) => {
  // A function, not a stored list, so that each check reads the requests sent so far.
  const sent = () => service.sent('user_notifications_history');
  const asked = () => sent().at(-1);
  await opensNotifications(person);
  await person.sees('Message 23.');
  expect(sent()[0]).toMatchObject({ notify_for_id: null, page: 1, fetchEmployeesFilterOptions: true });
  await person.scrollsTo(person.text('Message 1.'));
  expect(asked()?.page).toBe(3);

  await person.chooses('employee', 'Salma Ibrahim');
  await person.sees('Message 20.');
  await person.doesNotSee('Message 23.');
  // Salma's five notices from the seed, 20 down to 4.
  await expect(person.row(/Message/)).toHaveCount(5);
  // A new filter starts again at page 1, and the employee options are not fetched a second time.
  expect(asked()).toMatchObject({ notify_for_id: '82', page: 1, fetchEmployeesFilterOptions: false });

  await person.picks('to', '2024-03-19');
  await person.sees('no data available');
  await person.presses('clear: date');
  await person.presses('clear: employee');
  await person.sees('Message 23.');
  expect(asked()).toMatchObject({ notify_for_id: null, to: null });
});

test('whoever leaves the history has read it, and finds no row twice', async ({ person, service }) => {
  const late = hold();
  // Queued answers are used in order: the first request passes straight through, and the second,
  // for more rows, waits on `late`.
  service.answerOnce('user_notifications_history', (proceed) => proceed());
  service.answerOnce('user_notifications_history', late);
  await opensNotifications(person);
  await person.sees('Message 23.');
  await person.scrollsToEnd();
  // The held request must be under way before the page is left, or it could not arrive late.
  await expect.poll(() => service.sent('user_notifications_history').length).toBe(2);

  await person.presses('settings');
  await person.sees('Notify Me When');
  await expect.poll(() => service.sent('updatingNotificationsStatus').length).toBe(1);
  late.release();
  await person.presses('notification history');
  await person.sees('Message 23.');
  await expect(person.row('Message 14.')).toHaveCount(1);
  expect(noticesOf(service.company).every(({ isSeen }) => isSeen)).toBe(true);
});

test('a failure reads as one, and can be tried again', async ({ person, service }) => {
  service.answerOnce('user_notifications_history', refuse('The archive is closed'));
  await opensNotifications(person);
  await person.isTold('The archive is closed');
  await person.doesNotSee('no data available');
  await person.presses('please try again');
  await person.sees('Message 23.');

  await person.chooses('employee', 'Salma Ibrahim');
  await person.sees('Message 20.');
  // Queued only once the filtered rows are visible, so that clearing the filter meets the refusal,
  // not the filtering itself.
  service.answerOnce('user_notifications_history', refuse('The archive is closed'));
  await person.presses('clear: employee');
  await person.isTold('The archive is closed');
  // Rows of the old filter must not stay under a failed request for the unfiltered list.
  await person.doesNotSee('Message 20.');
  await person.presses('please try again');
  await person.sees('Message 23.');

  service.answerOnce('my_notifications_settings', refuse('The settings are closed'));
  await person.presses('settings');
  await person.isTold('Error', 'The settings are closed');
  await person.presses('please try again');
  await expect(person.control('Shift reminder: phone')).toBeVisible();
});

test('a switch is saved, or turns back with the reason', async ({ person, service }) => {
  await opensNotifications(person);
  await person.presses('settings');
  const byMail = person.control('Request accepted: email');
  await expect(byMail).toHaveAttribute('aria-checked', 'true');
  await expect(person.control('Shift reminder: email')).toHaveCount(0);
  await person.sees('Notify Me When someone I manage');

  await person.presses('Request accepted: email');
  await expect(byMail).toHaveAttribute('aria-checked', 'false');
  await expect(person.control('Request accepted: phone')).toHaveAttribute('aria-checked', 'true');
  // Only the pressed channel is sent, with status 0 for off.
  expect(service.sent('updateNotification')).toEqual([{ input: { id: '1', type: 'email', status: 0 } }]);

  // Holding the refusal leaves time to check the waiting state before the switch turns back.
  const refusal = hold(async () => ({ status: 'fail', message: 'Your company wants these mails' }));
  service.answerOnce('upsert_notification_settings', refusal);
  await person.presses('Request rejected: email');
  await person.isKeptWaitingBy('Request rejected: email');
  refusal.release();
  await person.isTold('Error', 'Your company wants these mails');
  await expect(person.control('Request rejected: email')).toHaveAttribute('aria-checked', 'true');
});

test('a double press turns a switch once', async ({ person, service }) => {
  await opensNotifications(person);
  await person.presses('settings');
  for (const [index, pause] of [50, 300, 500].entries()) {
    await person.tapsTwice('Request rejected: email', pause);
    // The switch starts on, so one turn per double press gives false, true, false for indexes 0, 1
    // and 2. Two turns would leave it on each time.
    await expect(person.control('Request rejected: email')).toHaveAttribute(
      'aria-checked',
      String(index % 2 === 1),
    );
  }
  expect(service.sent('updateNotification')).toHaveLength(3);
});

test('the history tells how long ago it was now, not as it was opened', async ({ person, service }) => {
  // Emptying the array in place removes the seeded notices, leaving one row whose age is checked.
  noticesOf(service.company).length = 0;
  notify(service.company, { to: hala, title: 'News', body: 'The canteen is open' });
  await opensNotifications(person);
  await person.sees('a few seconds ago', person.row('The canteen is open'));
  // The page is not reopened after the hour, so the label has to renew itself.
  await person.waits('01:00:00');
  await person.sees('an hour ago', person.row('The canteen is open'));
});

test('whoever manages nobody reads so in place of settings', async ({ person, company }) => {
  // With Hala alone in the company, nobody has her as manager.
  company.people = [{ ...hala, rights: [...hala.rights, 'BUSINESS_PARTNER_PRIVILEGES'] }];
  await opensNotifications(person);
  await person.presses('settings');
  await person.sees(/^You do not manage any employees/);
});
