import { delay, expect, test, user7, user8 } from './fixtures';
import type { Phone } from './phone/phone';

// What the system of a phone shows and asks around the application.

const withPushService = (phone: Phone) => Object.assign(phone.configuration.extra, { pushSenderId: '7' });

test('clock and battery can be read above every screen', { tag: '@ios' }, async ({ person, phone }) => {
  const { surroundings } = phone;
  await person.opens();
  await person.presses('login with your email');
  expect(surroundings.clock).toBe('dark-content');
  await person.startsAs(user7);
  for (const tab of ['menu', 'schedule']) {
    await person.presses(tab);
    expect(surroundings.clock).toBe('dark-content');
  }
});

for (const [who, side] of [
  [user7, 'left'],
  [user8, 'right'],
] as const) {
  test(`${who.name} is asked about notifications once, after the login`, { tag: '@ios' }, async ({
    person,
    phone,
    service,
  }) => {
    const { questions } = phone.surroundings;
    withPushService(phone);
    await person.opens();
    await expect(person.control('login with your email')).toBeVisible();
    await person.waits('00:03');
    expect(questions).toEqual([]);
    // Once they are there the layout turns, which takes a restart.
    if (side === 'right') service.answerOnce('/locales/ar-EG/translation.json', delay(1000));
    await person.logsIn(who);
    await person.readsFrom(side);
    await person.presses('menu');
    await person.waits('00:03');
    await expect.poll(() => phone.surroundings.isLaunchPictureShown).toBe(false);
    await person.presses('schedule');
    expect(questions).toEqual(['notifications']);
  });
}

test('whoever comes back is asked once the launch picture is gone', { tag: '@ios' }, async ({
  person,
  phone,
}) => {
  const { questions } = phone.surroundings;
  withPushService(phone);
  await person.startsAs(user7);
  await person.presses('menu');
  await person.waits('00:03');
  await expect.poll(() => questions).toEqual(['notifications']);
});

test('without a push service nobody is asked about notifications', { tag: '@ios' }, async ({
  person,
  phone,
}) => {
  await person.startsAs(user7);
  await person.presses('menu');
  await person.waits('00:03');
  await person.isOn('menu');
  expect(phone.surroundings.questions).toEqual([]);
});

test.describe('in words', () => {
  test.use({ isTranslated: true });

  test('whoever starts without a connection reads their language as soon as it is back', {
    tag: '@ios',
  }, async ({ person, phone }) => {
    await person.startsAs(user8);
    await person.sees('القائمة');
    await person.losesConnection();
    await person.reloads();
    await person.isTold('error', 'Ensure that your internet connection is working properly');
    const { starts } = phone;
    await person.regainsConnection();
    // By themselves the texts would be asked for again after half a minute.
    await person.sees('القائمة');
    expect(phone.starts).toBe(starts);
  });
});
