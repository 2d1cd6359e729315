/*
 * Runs the whole store against a local test service: login, restart, account switches, late
 * answers, failures and logout. Each test starts its own store, scripts the service's next replies
 * with answerOnce or holds them back, dispatches actions, and then reads the state, the alerts or
 * the requests that arrived. The order matters: a reply has to be scripted before the action that
 * asks for it. Tests stop their store at the end, so that it writes nothing into the localStorage
 * of the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { makePerson } from '../../service/company';
import { breakConnection, data, hold, refuse, type Service, startService } from '../../service/start';
import { getUserStatus } from '../api/documents/attendance';
import {
  addAccountToList,
  fetchAttendanceRecordsAction,
  fetchProfileAction,
  logoutAction,
  removeDeviceTokenAction,
  resetCachedLocation,
  sendEmailVerificationAction,
  switchAccount,
  switchAccountOnLoggedOut,
  updateUserLocaleAction,
} from './actions';
import { STORED, startStore, until } from './runningStore';

const historyRight = '52';
const mona = makePerson({
  id: '7',
  name: 'Mona',
  token: 'tA',
  password: 'open sesame',
  rights: [historyRight],
});
const karim = makePerson({ id: '8', name: 'Karim', token: 'tB', locale: 'ar-EG' });
const accountOfKarim = { access_token: 'tB', user: { id: '8', name: 'Karim', locale: 'ar-EG' } };

let service: Service;
const logged = vi.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(async () => {
  // Has to come before any start, or the store would restore the account that the test before left
  // behind.
  localStorage.clear();
  // The people are copied for each test, because some tests change service.people[0] in place, and
  // mona has to stay as she is for the others.
  service = await startService({ people: [mona, karim].map((who) => ({ ...who })), locales: null });
});

afterEach(() => service.close());

/**
 * Parses twice, since the entry holds each slice as a JSON text of its own. It throws while
 * nothing is stored.
 */
const storedEntry = () => {
  const { auth, LoginUserList } = JSON.parse(localStorage.getItem(STORED) ?? '{}');
  return { auth: JSON.parse(auth), LoginUserList: JSON.parse(LoginUserList) };
};

test('a login has the profile in place before the token opens the main screens', async () => {
  const store = await startStore(service);
  const steps: { step: string; at: number }[] = [];
  // Runs after each dispatch and notes when each fact is first there. Facts that arrive with the
  // same dispatch are noted in the order of the members of done, so profile and token count as
  // separate steps only through the times compared below.
  store.onChange(() => {
    const { token, userProfile, mac_id } = store.auth();
    const done = { profile: userProfile.id, token, device: mac_id, saved: store.accounts().length };
    for (const [step, isDone] of Object.entries(done)) {
      if (isDone && !steps.some((known) => known.step === step)) steps.push({ step, at: Date.now() });
    }
  });

  await store.logIn(mona);

  expect(steps.map(({ step }) => step)).toEqual(['profile', 'token', 'device', 'saved']);
  // The order alone would also hold if both came in one dispatch. The gap proves that screens have
  // time to see the profile before the token lets them open.
  expect(Number(steps[1]?.at) - Number(steps[0]?.at)).toBeGreaterThanOrEqual(149);
  expect(store.accounts()).toMatchObject([{ access_token: 'tA', user: { id: '7' } }]);
  await store.stop();
});

// The suspended user's answer does carry a token, but active is false, so no account may come of
// it. An empty answer yields no account either and therefore ends in the same alert.
test.each([
  ['a wrong password', refuse('These credentials do not match'), 'error / These credentials do not match'],
  ['an unverified e-mail address', refuse('email_verification'), 'error / email_verification'],
  [
    'a suspended user',
    data({ access_token: 'tA', user: { id: '7', active: false } }),
    'You have been Suspended / ',
  ],
  ['an empty answer', data(null), 'You have been Suspended / '],
  [
    'a lost connection',
    breakConnection(),
    'error / Ensure that your internet connection is working properly',
  ],
])('%s leaves nothing behind', async (_, reply, alert) => {
  const store = await startStore(service);
  service.answerOnce('login', reply);
  await store.logIn(mona);

  expect(await store.alert()).toBe(alert);
  expect(store.auth()).toMatchObject({ token: null, userProfile: {}, errorMessage: 'login Failed' });
  expect(store.accounts()).toEqual([]);
  await store.stop();
});

test('an unverified phone number is offered a message', async () => {
  const store = await startStore(service);
  // Changes the person inside the running service, so the login that follows meets an unverified
  // phone.
  Object.assign(service.people[0] ?? {}, { isPhoneVerified: false });
  // The phone number travels in the email field, which is the one login name that logIn passes on.
  await store.logIn({ ...mona, email: mona.phone });

  // Pressing Yes is what sends the message; the second alert then reports the outcome.
  expect(await store.alert('Yes')).toBe('verify phone number / phone_verification');
  expect(await store.alert()).toBe('success / We have sent you a verification message');
  expect(service.sent('send_verification_message')).toEqual([{ phone: mona.phone, force_send: false }]);
  expect(store.user().sendPhoneVerificationLoading).toBe(false);
  await store.stop();
});

test('a verification mail goes out a second time only when the user insists', async () => {
  const store = await startStore(service);
  // With a mail already sent, the first request, force_send false, only brings up the question.
  // Yes repeats it with force_send true, hence the expected pair false, true.
  Object.assign(service.people[0] ?? {}, { isEmailVerified: false, verificationSent: true });
  store.dispatch(sendEmailVerificationAction(mona.email));

  expect(await store.alert('Yes')).toMatch('verify email / An email was already sent');
  expect(await store.alert()).toBe('success / We have sent you a verification email');
  expect(service.sent('send_verification_email').map(({ force_send }) => force_send)).toEqual([false, true]);
  await store.stop();
});

test('a restart knows the account again, and no password or token is written or logged in the clear', async () => {
  const first = await startStore(service);
  await first.logIn(mona);
  // At once: nobody has to log in again for having left too early.
  expect(storedEntry()).toMatchObject({
    auth: { token: 'tA', mac_id: 'device', authForm: { email: mona.email } },
    LoginUserList: { usersList: [{ access_token: 'tA' }] },
  });

  // Flushes and then pauses the first run, so that it can't write into the storage that the second
  // one now uses.
  await first.stop();
  const second = await startStore(service);
  expect(second.auth()).toMatchObject({ token: 'tA', userProfile: { id: '7' } });
  expect(second.user().fetchingProfileStatus).toBe(false);

  // The refusal makes the failing path run too, so the check of the log further down covers what
  // is logged about errors.
  service.answerOnce('profile', refuse('busy'));
  second.dispatch(fetchProfileAction());
  expect(await second.alert()).toBe('Fetch Profile Failed / busy');

  expect(localStorage.getItem(STORED)).not.toContain('sesame');
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/sesame|tA/);
  second.dispatch(logoutAction());
  // Read straight after the dispatch: a logout must not wait in the queue, or leaving now would
  // keep the account signed in.
  expect(storedEntry().auth.token).toBeNull();
  await second.stop();
});

test.each([
  ['no text of an object', '{"auth":'],
  ['a slice that is no text', '{"auth":{"token":"tA"}}'],
  ['slices of another kind', JSON.stringify({ auth: '{"token":"tA"}', LoginUserList: '{"usersList":7}' })],
  ['accounts of nobody', JSON.stringify({ auth: '{}', LoginUserList: '{"usersList":[null,{}]}' })],
  ['no slices', 'null'],
])('a stored entry with %s leads to the login', async (_, entry) => {
  // The entry has to be in place before the start, which is when the stored state is read.
  localStorage.setItem(STORED, entry);
  const store = await startStore(service);
  expect(store.auth().token).toBeNull();
  expect(store.accounts()).toEqual([]);
  // A broken entry must not block later use either: a normal login still works on top of it.
  await store.logIn(mona);
  expect(store.auth().token).toBe('tA');
  await store.stop();
});

test('a switch of account changes nothing but the account in the stored state, then restarts', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  store.dispatch(addAccountToList(accountOfKarim));
  store.dispatch(switchAccount(accountOfKarim));
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
  await until(() => store.restart.mock.calls.length);

  // Longer than a change waits to be written.
  await new Promise((done) => setTimeout(done, 700));
  const { auth, LoginUserList } = storedEntry();
  // The device's id comes from Mona's login. It has to remain although token and profile are now
  // Karim's.
  expect(auth).toMatchObject({ token: 'tB', userProfile: accountOfKarim.user, mac_id: 'device' });
  expect(LoginUserList.usersList.map(({ access_token }: { access_token: string }) => access_token)).toEqual([
    'tA',
    'tB',
  ]);
  // Karim's language is ar-EG, so the switch also has to have set the direction for this next
  // start.
  expect((await startStore(service)).isLayoutRightToLeft()).toBe(true);
});

test('a switch that can not be stored goes on in memory and is stored with the next change', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // Gets older writes out of the way, so that the failure below meets the write of the switch.
  await store.persistor.flush();
  // Only the next setItem throws; later ones reach the real storage again.
  const full = vi.spyOn(localStorage, 'setItem').mockImplementationOnce(() => {
    throw new Error('The storage is full');
  });
  store.dispatch(switchAccount(accountOfKarim));
  await until(() => full.mock.calls.length);
  // Lets the promise callbacks after the failed write finish, so that the check for no restart
  // doesn't come too early.
  await new Promise((done) => setTimeout(done));
  full.mockRestore();

  expect(store.restart).not.toHaveBeenCalled();
  // The change itself is of no interest. It only causes another write, which takes the switched
  // account along.
  store.dispatch(resetCachedLocation());
  await store.stop();
  expect(storedEntry().auth.token).toBe('tB');
});

test('an answer for the account just left is dropped', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  const late = hold();
  service.answerOnce('profile', late);
  store.dispatch(fetchProfileAction());
  // Waits until the request has arrived, so it was surely sent for Mona before she logs out.
  await until(() => service.sent('profile').length);

  store.dispatch(logoutAction());
  store.dispatch(switchAccountOnLoggedOut(accountOfKarim));
  late.release();
  // Nothing is expected to happen, so there is no state to wait for; the pause gives the late
  // answer time to do harm.
  await new Promise((done) => setTimeout(done, 100));
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
  await store.stop();
});

test('an answer for the account just left is not kept for the next one', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // startStore resets the modules, so only an import after it gets the same client that this store
  // uses. An import at the top of the file would give another client with a cache of its own.
  const { client } = await import('../api/client');
  const late = hold(data({ hide: 'sign_in', show: 'sign_out' }));
  service.answerOnce('userStatus', late);
  // network-only makes the query reach the service even if the cache has an answer, and the result
  // is still written to the cache.
  const answer = client.query({ query: getUserStatus, fetchPolicy: 'network-only' });
  store.dispatch(logoutAction());
  late.release();
  await answer;

  // The answer arrived after the logout and did land in the cache. Clearing at logout is therefore
  // not enough: the cache has to be empty once the next account is taken up, as the last check
  // demands.
  expect(client.readQuery({ query: getUserStatus })).not.toBeNull();
  store.dispatch(switchAccountOnLoggedOut(accountOfKarim));
  expect(client.readQuery({ query: getUserStatus })).toBeNull();
  await store.stop();
});

test('a saved account that is taken up while another one logs in keeps its own token', async () => {
  const store = await startStore(service);
  // The listener first runs at a later dispatch, so stopWatching is already assigned when it is
  // called. Stopping at once keeps the switch from being sent a second time.
  const stopWatching = store.onChange(() => {
    if (store.auth().userProfile.id !== '7') return;
    // Mona's profile is in place, her token not yet.
    stopWatching();
    // The timer moves the switch out of the listener, so it comes after the current dispatch but
    // still while the login waits to set its token.
    setTimeout(() => store.dispatch(switchAccountOnLoggedOut(accountOfKarim)));
  });
  await store.logIn(mona);
  // If the login simply went on, Mona's token would end up beside Karim's profile.
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
  await store.stop();
});

test('a profile that was read before a change of language does not undo it', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // This answer stands for a profile read while the language was still en-US; it is held until the
  // change to ar-EG is done.
  const before = hold(data({ id: '7', locale: 'en-US' }));
  service.answerOnce('profile', before);
  store.dispatch(fetchProfileAction());
  await until(() => service.sent('profile').length);

  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  await until(() => !store.user().updateLocaleLoading);
  before.release();
  // Waits for the profile request to end, so the language is checked after the old answer was
  // dealt with.
  await until(() => !store.user().fetchingProfileStatus);
  expect(store.auth().userProfile.locale).toBe('ar-EG');
  await store.stop();
});

test("a late answer leaves the newer month's records alone", async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // Replies are used up in the order they were scripted: the first request for records gets March,
  // the second April.
  const march = hold(data({ data: [{ id: 'march' }] }));
  service.answerOnce('sign_in_outs', march);
  service.answerOnce('sign_in_outs', data({ data: [{ id: 'april' }] }));

  // Given a month, the profile action asks for that month's records as well, which is the request
  // held here.
  store.dispatch(fetchProfileAction({ year: 2024, monthKey: 3 }));
  // Without this wait the April request could arrive first and get the reply meant for March.
  await until(() => service.sent('sign_in_outs').length === 1);
  store.dispatch(fetchAttendanceRecordsAction({ from: '2024/04/01', to: '2024/04/30' }));
  await until(() => !store.user().fetchingAttendanceRecordsStatus);
  // April is already in the state here, so March comes last although it was asked for first.
  march.release();
  await until(() => !store.user().fetchingProfileStatus);
  expect(store.user().attendanceHistory).toMatchObject([{ id: 'april' }]);
  await store.stop();
});

test('an answer without records is a failure, not an empty month', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // An answer of null has to end in an alert; taken as an empty list, it would show a month
  // without any attendance.
  service.answerOnce('sign_in_outs', data(null));
  store.dispatch(fetchAttendanceRecordsAction({ from: '2024/04/01', to: '2024/04/30' }));
  expect(await store.alert()).toBe('Fetch history Failed / Something went wrong');
  expect(store.user().fetchingAttendanceRecordsStatus).toBe(false);
  await store.stop();
});

test('a worker that fails leaves all others alive', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // Two failures in a row, first a lost connection and then an empty answer. The second request is
  // only answered if the worker outlived the first failure.
  for (const reply of [breakConnection(), data(null)]) {
    service.answerOnce('profile', reply);
    store.dispatch(fetchProfileAction());
    await until(() => !store.user().fetchingProfileStatus);
    expect(await store.alert()).toMatch('Fetch Profile Failed');
  }

  // Uses another worker, to show that the failures didn't take it down as well.
  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  await until(() => store.auth().userProfile.locale === 'ar-EG');
  store.dispatch(fetchProfileAction(null, true));
  await until(() => !store.user().fetchingProfileStatus);
  // The department can only come from a profile that was really fetched, so the worker that failed
  // twice works again.
  expect(store.auth().userProfile.department).toBeDefined();
  await store.stop();
});

test('the language chosen last counts, and sets the direction of the next start', async () => {
  const store = await startStore(service);
  await store.logIn(mona);
  // Holds back the answer to the first change of language, so that it arrives after the second
  // change is finished.
  const late = hold();
  service.answerOnce('upsert_locale', late);
  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  store.dispatch(updateUserLocaleAction('7', 'ur-PK'));
  await until(() => !store.user().updateLocaleLoading);
  // If the late answer still counted, the language would fall back from ur-PK to ar-EG.
  late.release();
  await store.stop();
  // Stopping ends only the writing to storage; the state in memory can still be read.
  expect(store.auth().userProfile.locale).toBe('ur-PK');

  const next = await startStore(service);
  expect(next.isLayoutRightToLeft()).toBe(true);
  next.dispatch(logoutAction());
  // Flushes what the logout changed before the next start reads it.
  await next.stop();
  expect((await startStore(service)).isLayoutRightToLeft()).toBe(false);
});

// A refusal by the service still logs the own account out, since the service did answer. A lost
// connection leaves it signed in with tA. Removing another account's device never touches the
// token in use.
test.each([
  { whose: 'own', reply: undefined, alert: undefined, token: null },
  { whose: 'own', reply: refuse('Gone'), alert: 'Error Removing Device Token / Gone', token: null },
  {
    whose: 'own',
    reply: breakConnection(),
    alert: 'Error Removing Device Token / Ensure that your internet connection is working properly',
    token: 'tA',
  },
  { whose: 'other', reply: refuse('Gone'), alert: 'Error Removing Device Token / Gone', token: 'tA' },
])('logout of the $whose account, told "$alert"', async ({ whose, reply, alert, token }) => {
  const store = await startStore(service);
  await store.logIn(mona);
  // Without a scripted reply the service answers by itself, and no alert is expected.
  if (reply) service.answerOnce('/api/remove_device_token', reply);
  store.dispatch(removeDeviceTokenAction('push token', whose === 'own' ? '7' : '8', whose === 'own'));

  await until(() => service.sent('/api/remove_device_token').length);
  if (alert) expect(await store.alert()).toBe(alert);
  await until(() => store.auth().token === token);
  // The last request carries the token of the signed-in Mona, also when the device of account 8 is
  // removed and when her own token is gone from the state by now.
  expect(service.requests.at(-1)?.headers.authorization).toBe('Bearer tA');
  await store.stop();
});
