/*
 * Runs logins against the test service and checks what they leave in the store, in which order,
 * and what the user is told. Most cases start without an account and log Mona in. The others cover
 * the verification messages and an account switch that falls into the middle of a login.
 */
import { expect } from 'vitest';
import { breakConnection, data, refuse } from '../../../service/start';
import { sendEmailVerificationAction, switchAccountOnLoggedOut } from '../actions';
import { accountOfKarim, mona, test } from '../runningStore';

test('a login has the profile in place before the token opens the main screens', async ({ start }) => {
  const store = await start();
  // Notes each value the first time it is set. Steps completed by one and the same change would be
  // listed in the order of `done`, so the times are kept as well.
  const steps: { step: string; at: number }[] = [];
  store.onChange(() => {
    const { token, userProfile, mac_id } = store.auth();
    const done = { profile: userProfile.id, token, device: mac_id, saved: store.accounts().length };
    for (const [step, isDone] of Object.entries(done)) {
      if (isDone && !steps.some((known) => known.step === step)) steps.push({ step, at: Date.now() });
    }
  });

  await store.logIn(mona);

  expect(steps.map(({ step }) => step)).toEqual(['profile', 'token', 'device', 'saved']);
  // The login waits 150 ms between profile and token. The bound of 149 leaves one millisecond for
  // rounding.
  expect(Number(steps[1]?.at) - Number(steps[0]?.at)).toBeGreaterThanOrEqual(149);
  expect(store.accounts()).toMatchObject([{ access_token: 'tA', user: { id: '7' } }]);
});

test('whoever isn’t said to be suspended may log in', async ({ start, service }) => {
  const store = await start();
  // `active: null` is neither true nor false. Only the `false` in the table below counts as
  // suspended.
  service.answerOnce('login', data({ access_token: 'tA', user: { id: '7', active: null } }));
  await store.logIn(mona);
  expect(store.auth().token).toBe('tA');
});

// Two paths lead here. Refusals and the lost connection throw and are told by `reportRefusal`,
// while a suspended user and an empty answer yield no account and return early. Alerts read as
// "title / message", so one without a message ends in the bare slash.
test.for([
  {
    what: 'a wrong password',
    reply: refuse('These credentials do not match'),
    alert: 'error / These credentials do not match',
  },
  {
    what: 'an unverified e-mail address',
    reply: refuse('email_verification'),
    alert: 'error / email_verification',
  },
  {
    what: 'a suspended user',
    reply: data({ access_token: 'tA', user: { id: '7', active: false } }),
    alert: 'You have been Suspended / ',
  },
  { what: 'an empty answer', reply: data(null), alert: 'You have been Suspended / ' },
  {
    what: 'a lost connection',
    reply: breakConnection(),
    alert: 'error / Ensure that your internet connection is working properly',
  },
])('$what leaves nothing behind', async ({ reply, alert }, { start, service }) => {
  const store = await start();
  service.answerOnce('login', reply);
  await store.logIn(mona);

  expect(await store.alert()).toBe(alert);
  // The empty profile shows that the attempt ended before the first step of a successful login.
  expect(store.auth()).toMatchObject({ token: null, userProfile: {}, errorMessage: 'login Failed' });
  expect(store.accounts()).toEqual([]);
});

test('an unverified phone number is offered a message', async ({ start, service }) => {
  const store = await start();
  Object.assign(service.people[0] ?? {}, { isPhoneVerified: false });
  // The phone number travels in the `email` field, and the login worker passes that same field on
  // when the user agrees to a message.
  await store.logIn({ ...mona, email: mona.phone });

  expect(await store.alert('Yes')).toBe('verify phone number / phone_verification');
  expect(await store.alert()).toBe('success / We have sent you a verification message');
  expect(service.sent('send_verification_message')).toEqual([{ phone: mona.phone, force_send: false }]);
  expect(store.user().sendPhoneVerificationLoading).toBe(false);
});

test('a verification mail goes out a second time only when the user insists', async ({ start, service }) => {
  const store = await start();
  Object.assign(service.people[0] ?? {}, { isEmailVerified: false, verificationSent: true });
  store.dispatch(sendEmailVerificationAction(mona.email));

  expect(await store.alert('Yes')).toMatch('verify email / An email was already sent');
  expect(await store.alert()).toBe('success / We have sent you a verification email');
  // The first request doesn't insist and learns that a mail was already sent. The "Yes" repeats it
  // with `force_send` set.
  expect(service.sent('send_verification_email').map(({ force_send }) => force_send)).toEqual([false, true]);
});

test('a saved account that is taken up while another one logs in keeps its own token', async ({ start }) => {
  const store = await start();
  const stopWatching = store.onChange(() => {
    if (store.auth().userProfile.id !== '7') return;
    // Mona's profile is in place, her token not yet.
    stopWatching();
    // The switch runs in a task of its own, after the change being reported is finished, and still
    // within the 150 ms before Mona's token. Watching has stopped by then, so it is dispatched
    // once.
    setTimeout(() => store.dispatch(switchAccountOnLoggedOut(accountOfKarim)));
  });
  await store.logIn(mona);
  // The wait ends in another session and the login is abandoned, so `tA` doesn't overwrite `tB`.
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
});
