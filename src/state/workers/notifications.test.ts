/*
 * Drives the notification workers through a running store, with a reader who has twelve messages
 * waiting. The first half covers the history: paging, renewing, starting over and leaving it while
 * a page is on its way. The second half covers the settings, where held and broken answers show
 * which state wins. Requests are counted with `service.sent` to know how far the workers have
 * come.
 */
import { expect } from 'vitest';
import { notify } from '../../../service/notifications/notifications';
import { breakConnection, hold, refuse, type Service } from '../../../service/start';
import {
  emptyNotificationsHistory,
  fetchNotificationSettingsAction,
  fetchNotificationsAttempt,
  renewNotificationsAttempt,
  updateNotificationSettingsAction,
} from '../actions/notifications';
import { test as running, until } from '../runningStore';

/**
 * With `auto` this runs for every test here, even though none asks for `told`. Twelve messages
 * make one full page of ten and a second page of two.
 */
const test = running.extend('told', { auto: true }, ({ service }) => {
  const [reader] = service.people;
  reader?.rights.push('VIEW_NOTIFICATIONS_HISTORY', 'CUSTOMIZE_NOTIFICATIONS');
  for (let count = 1; reader && count <= 12; count += 1) {
    notify(service.company, { to: reader, title: 'News', body: `${count}` });
  }
});

const everything = { notify_for_id: null };
const sentPages = (service: Service) => service.sent('user_notifications_history').length;

test('pages follow each other, are renewed together, and give way to a first one', async ({
  store,
  service,
}) => {
  const history = () => store.user().notificationHistory;
  store.dispatch(
    fetchNotificationsAttempt({ ...everything, resetData: true, fetchEmployeesFilterOptions: true }),
  );
  await until(() => history().isKnown);
  expect(history().paginatorInfo).toMatchObject({ currentPage: 1, hasMorePages: true });
  store.dispatch(fetchNotificationsAttempt({ ...everything, page: 2 }));
  await until(() => !history().isLoading);
  // The newest message comes first, so the second page holds 2 and 1, and the oldest one ends the
  // list.
  expect(
    history()
      .data.map(({ message_body }) => message_body)
      .at(-1),
  ).toBe('1');
  expect(history().data).toHaveLength(12);

  const [reader = expect.fail()] = service.people;
  // One more message shifts the pages: the first now runs from 13 to 4 and the second from 3 to 1.
  // Renewing the first page alone would lose or repeat a row at the seam.
  notify(service.company, { to: reader, title: 'News', body: '13' });
  store.dispatch(renewNotificationsAttempt(everything));
  await until(() => history().data.length === 13);
  expect(history().data.map(({ message_body }) => Number(message_body))).toEqual(
    Array.from({ length: 13 }, (_, place) => 13 - place),
  );

  store.dispatch(fetchNotificationsAttempt({ ...everything, resetData: true }));
  await until(() => !history().isLoading);
  // Starting over replaces the 13 rows with the first page instead of adding to them.
  expect(history().data).toHaveLength(10);
});

test.for([fetchNotificationsAttempt(everything), renewNotificationsAttempt(everything)])(
  'a page on its way never lands in a history that was left: $type',
  async (asking, { store, service }) => {
    const late = hold();
    service.answerOnce('user_notifications_history', late);
    store.dispatch(asking);
    // The request must be under way before the history is emptied, or there would be no late page
    // to drop.
    await until(() => sentPages(service) === 1);
    store.dispatch(emptyNotificationsHistory());
    late.release();
    // Nothing marks the moment at which a page is dropped. This later request serves as a clock:
    // once its answer is stored, the released page has had its time to arrive.
    store.dispatch(fetchNotificationSettingsAction());
    await until(() => store.user().areNotificationSettingsKnown);
    expect(store.user().notificationHistory).toMatchObject({ data: [], isLoading: false, isKnown: false });
  },
);

test('an older answer turns no saved switch back', async ({ store, service }) => {
  const isOn = () => store.user().notificationSettings.find(({ id }) => id === '1')?.email_status;
  store.dispatch(fetchNotificationSettingsAction(true));
  await until(() => store.user().areNotificationSettingsKnown);
  expect(isOn()).toBe(true);

  const answer = hold();
  // The service answers right away, while the switch is still on, but that answer is held back. It
  // is out of date by the time it is released.
  service.answerOnce('my_notifications_settings', async (proceed, connection) => {
    const before = await proceed();
    return answer(async () => before, connection);
  });
  store.dispatch(fetchNotificationSettingsAction());
  await until(() => service.sent('my_notifications_settings').length === 2);
  store.dispatch(updateNotificationSettingsAction('1', 'email', 0));
  expect(store.user().emailSwitchLoader).toEqual(['1']);
  // The third request is the reload after the switch was saved. It takes the place of the held
  // second one.
  await until(() => service.sent('my_notifications_settings').length === 3);
  answer.release();
  store.dispatch(updateNotificationSettingsAction('1', 'phone', 0));
  // The fourth request follows the second switch. By then the old answer has been released, and
  // the e-mail switch must still be off.
  await until(() => service.sent('my_notifications_settings').length === 4);
  expect(isOn()).toBe(false);
});

test('a failure is told only of a switch that the service has not turned', async ({ store, service }) => {
  store.dispatch(fetchNotificationSettingsAction(true));
  await until(() => store.user().areNotificationSettingsKnown);
  // The connection breaks before the service has saved anything, so the switch stays on and the
  // user is told.
  service.answerOnce('upsert_notification_settings', breakConnection());
  store.dispatch(updateNotificationSettingsAction('1', 'phone', 0));
  expect(await store.alert()).toMatch(/^Error/);
  expect(store.user().notificationSettings[0]?.phone_status).toBe(true);

  // With `'after'` the service saves first and only the answer is lost. The switch ends up off,
  // and no alert may appear.
  service.answerOnce('upsert_notification_settings', breakConnection('after'));
  store.dispatch(updateNotificationSettingsAction('1', 'phone', 0));
  await until(() => store.user().notificationSettings[0]?.phone_status === false);
  expect(store.isTold()).toBe(false);
  expect(store.user().mobileSwitchLoader).toEqual([]);

  // At first, and after each switch: whether it counted, then all of them.
  await until(() => service.sent('my_notifications_settings').length === 5);
  // All five requests must be out by now, 1 + 2 × 2, or one of them would use up the refusal meant
  // for the next load.
  service.answerOnce('my_notifications_settings', refuse('Closed'));
  store.dispatch(fetchNotificationSettingsAction(true));
  expect(await store.alert()).toBe('Error / Closed');
  expect(store.user()).toMatchObject({ notificationSettings: [], areNotificationSettingsKnown: false });
});
