/*
 * Checks that profile and language answers take effect only where they still belong. Most tests
 * hold an answer back, change the account or the language in the meantime, then release it and
 * look at the store. The last one makes the profile worker fail twice and shows that it and the
 * language worker go on working.
 */
import { expect } from 'vitest';
import { getUserStatus } from '@/api/documents/attendance';
import { breakConnection, data, hold, unauthenticated } from '../../../service/start';
import {
  fetchProfileAction,
  logoutAction,
  switchAccountOnLoggedOut,
  updateUserLocaleAction,
} from '../actions';
import { accountOfKarim, mona, test, until } from '../runningStore';

test('an answer for the account just left is dropped', async ({ store, service }) => {
  const late = hold();
  service.answerOnce('profile', late);
  store.dispatch(fetchProfileAction());
  // Without this wait the logout could come before the request, and no late answer would exist.
  await until(() => service.sent('profile').length);

  store.dispatch(logoutAction());
  store.dispatch(switchAccountOnLoggedOut(accountOfKarim));
  late.release();
  // That nothing happens can't be waited for, so the late answer gets 100 ms to do its harm.
  await new Promise((done) => setTimeout(done, 100));
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
});

test('an answer for the account just left is not kept for the next one', async ({ store, service }) => {
  const { client } = await import('@/api/client');
  const late = hold(data({ hide: 'sign_in', show: 'sign_out' }));
  service.answerOnce('userStatus', late);
  // `network-only` asks the service even if the cache has an answer, but still writes the result
  // to the cache.
  const answer = client.query({ query: getUserStatus, fetchPolicy: 'network-only' });
  store.dispatch(logoutAction());
  late.release();
  await answer;

  // The late answer does reach the cache after the logout. This check gives the one below its
  // meaning: the entry was there, and taking up the next account cleared it.
  expect(client.readQuery({ query: getUserStatus })).not.toBeNull();
  store.dispatch(switchAccountOnLoggedOut(accountOfKarim));
  expect(client.readQuery({ query: getUserStatus })).toBeNull();
});

test('a failure that nobody waits for any more leaves what is busy now alone', async ({ store, service }) => {
  // The first request will fail late, and the second stays open meanwhile, so that the busy flag
  // has a rightful owner.
  const late = hold(breakConnection());
  const present = hold(data({ id: '8' }));
  service.answerOnce('profile', late);
  store.dispatch(fetchProfileAction());
  await until(() => service.sent('profile').length);

  store.dispatch(switchAccountOnLoggedOut(accountOfKarim));
  // Set up after the first request has gone out, so that each request gets the answer meant for
  // it.
  service.answerOnce('profile', present);
  store.dispatch(fetchProfileAction());
  await until(() => service.sent('profile').length === 2);
  late.release();
  await new Promise((done) => setTimeout(done, 100));
  // The flag belongs to Karim's request now. Had the old failure been put into the store, it would
  // have been switched off.
  expect(store.user().fetchingProfileStatus).toBe(true);
  expect(store.isTold()).toBe(false);
  present.release();
  // Lets the open request finish before the test ends.
  await until(() => !store.user().fetchingProfileStatus);
});

test('whoever has left hears nothing of what was still under way, nor why they were signed out', async ({
  store,
  service,
}) => {
  const late = hold(unauthenticated());
  service.answerOnce('profile', late);
  store.dispatch(fetchProfileAction());
  await until(() => service.sent('profile').length);
  store.dispatch(logoutAction());
  late.release();
  await new Promise((done) => setTimeout(done, 100));
  expect(store.isTold()).toBe(false);

  await store.logIn(mona);
  // This time the user is still logged in, and the failure itself ends the session. The worker
  // then finds another session than it began with and stays silent, while `endedSession` keeps the
  // name.
  service.answerOnce('profile', unauthenticated());
  store.dispatch(fetchProfileAction());
  await until(() => !store.auth().token);
  await new Promise((done) => setTimeout(done, 100));
  expect(store.isTold()).toBe(false);
  expect(store.auth().endedSession).toBe('Mona');
});

test('a profile that was read before a change of language does not undo it', async ({ store, service }) => {
  // This answer still says `en-US`. It is released after the change to `ar-EG` has been saved.
  const before = hold(data({ id: '7', locale: 'en-US' }));
  service.answerOnce('profile', before);
  store.dispatch(fetchProfileAction());
  await until(() => service.sent('profile').length);

  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  await until(() => !store.user().updateLocaleLoading);
  before.release();
  // The flag goes down even though the old locale isn't taken over, so the check below comes after
  // the answer was dealt with.
  await until(() => !store.user().fetchingProfileStatus);
  expect(store.auth().userProfile.locale).toBe('ar-EG');
});

// With `'after'` the service has saved the language before the connection breaks, so the new one
// stands and nobody is told. Without it the change is lost, and `en-US` remains.
test.for([
  {
    what: 'counts although its answer was lost',
    reply: breakConnection('after'),
    locale: 'ar-EG',
    isTold: false,
  },
  { what: 'that never arrived is told', reply: breakConnection(), locale: 'en-US', isTold: true },
])('a change of language $what', async ({ reply, locale, isTold }, { store, service }) => {
  service.answerOnce('upsert_locale', reply);
  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  await until(() => !store.user().updateLocaleLoading);
  expect(store.auth().userProfile.locale).toBe(locale);
  expect(store.isTold()).toBe(isTold);
});

test('the language chosen last counts, whichever answer comes last', async ({ store, service }) => {
  const late = hold();
  service.answerOnce('upsert_locale', late);
  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  store.dispatch(updateUserLocaleAction('7', 'ur-PK'));
  // The held answer belongs to the first change. Loading ends with the second one, so a worker
  // that waited for both would hang here.
  await until(() => !store.user().updateLocaleLoading);
  late.release();
  await new Promise((done) => setTimeout(done, 100));
  expect(store.auth().userProfile.locale).toBe('ur-PK');
});

test('a worker that fails leaves all others alive', async ({ store, service }) => {
  // Two kinds of failure: a request that throws, and an answer that arrives but is empty. Both
  // must end the loading and be told.
  for (const reply of [breakConnection(), data(null)]) {
    service.answerOnce('profile', reply);
    store.dispatch(fetchProfileAction());
    await until(() => !store.user().fetchingProfileStatus);
    expect(await store.alert()).toMatch('Fetch Profile Failed');
  }

  // An error that escaped from one worker would stop its siblings too, as they hang on the same
  // root. So the language worker is tried first, then the profile worker that failed.
  store.dispatch(updateUserLocaleAction('7', 'ar-EG'));
  await until(() => store.auth().userProfile.locale === 'ar-EG');
  store.dispatch(fetchProfileAction(null, true));
  await until(() => !store.user().fetchingProfileStatus);
  expect(store.auth().userProfile.department).toBeDefined();
});
