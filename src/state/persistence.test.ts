/*
 * Checks what survives in localStorage when the application stops, restarts, switches accounts or
 * runs in two windows. Each start loads the store's modules afresh over the same localStorage, so
 * a second start plays a restart if the first was stopped, and another window if it was not.
 * Expectations read either the running store or the stored entry itself, and a flush before a read
 * forces out writes that are still waiting.
 */
import { expect, vi } from 'vitest';
import { refuse } from '../../service/start';
import {
  addAccountToList,
  fetchProfileAction,
  logoutAction,
  removeAccount,
  resetCachedLocation,
  setMacId,
  switchAccount,
  updateUserLocaleAction,
} from './actions';
import { accountOfKarim, mona, STORED, test, until } from './runningStore';

/**
 * The entry is a JSON text whose slices are JSON texts again, so each is parsed twice. With
 * nothing stored this throws, so call it only after a write.
 */
function storedEntry() {
  const { auth, LoginUserList } = JSON.parse(localStorage.getItem(STORED) ?? '{}');
  return { auth: JSON.parse(auth), LoginUserList: JSON.parse(LoginUserList) };
}

const storedAccounts = () =>
  storedEntry().LoginUserList.usersList.map(({ access_token }: { access_token: string }) => access_token);

test('a restart knows the account again, and no password or token is written or logged in the clear', async ({
  start,
  service,
  logged,
}) => {
  const first = await start();
  await first.logIn(mona);
  // At once: nobody has to log in again for having left too early.
  expect(storedEntry()).toMatchObject({
    auth: { token: 'tA', mac_id: 'device', authForm: { email: mona.email } },
    LoginUserList: { usersList: [{ access_token: 'tA' }] },
  });

  await first.stop();
  const second = await start();
  expect(second.auth()).toMatchObject({ token: 'tA', userProfile: { id: '7' } });
  expect(second.user().fetchingProfileStatus).toBe(false);

  service.answerOnce('profile', refuse('busy'));
  second.dispatch(fetchProfileAction());
  expect(await second.alert()).toBe('Fetch Profile Failed / busy');

  expect(localStorage.getItem(STORED)).not.toContain('sesame');
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/sesame|tA/);
  // No flush comes before the next read, so the logout has to be in the storage by the time
  // dispatch returns.
  second.dispatch(logoutAction());
  expect(storedEntry().auth.token).toBeNull();
});

// The first two rows and the last fail while being parsed or hold no slices. The third parses, but
// has no userProfile and a usersList that is no array; in the fourth, null and {} have no user and
// are filtered out.
test.for([
  ['no text of an object', '{"auth":'],
  ['a slice that is no text', '{"auth":{"token":"tA"}}'],
  ['slices of another kind', JSON.stringify({ auth: '{"token":"tA"}', LoginUserList: '{"usersList":7}' })],
  ['accounts of nobody', JSON.stringify({ auth: '{}', LoginUserList: '{"usersList":[null,{}]}' })],
  ['no slices', 'null'],
] as const)('a stored entry with %s leads to the login', async ([, entry], { start }) => {
  localStorage.setItem(STORED, entry);
  const store = await start();
  expect(store.auth().token).toBeNull();
  expect(store.accounts()).toEqual([]);
  await store.logIn(mona);
  expect(store.auth().token).toBe('tA');
});

test('a switch of account changes nothing but the account in the stored state, then restarts', async ({
  store,
  start,
}) => {
  store.dispatch(addAccountToList(accountOfKarim));
  store.dispatch(switchAccount(accountOfKarim));
  expect(store.auth()).toMatchObject({ token: 'tB', userProfile: { id: '8' } });
  await until(() => store.restart.mock.calls.length);

  // Longer than a change waits to be written.
  await new Promise((done) => setTimeout(done, 700));
  // mac_id was set by Mona's login and has to outlive the switch, which replaces token and
  // userProfile only.
  expect(storedEntry().auth).toMatchObject({
    token: 'tB',
    userProfile: accountOfKarim.user,
    mac_id: 'device',
  });
  expect(storedAccounts()).toEqual(['tA', 'tB']);
  expect((await start()).isLayoutRightToLeft()).toBe(true);
});

test('a switch that can not be stored goes on in memory and is stored with the next change', async ({
  store,
}) => {
  // Empties the queue, so that the one failing setItem below hits the write of the switch and not
  // an older one.
  await store.persistor.flush();
  const full = vi.spyOn(localStorage, 'setItem').mockImplementationOnce(() => {
    throw new Error('The storage is full');
  });
  store.dispatch(switchAccount(accountOfKarim));
  await until(() => full.mock.calls.length);
  // A timer runs after the pending promise callbacks, so a restart that wrongly followed the
  // failed write would have happened by now.
  await new Promise((done) => setTimeout(done));
  full.mockRestore();

  expect(store.restart).not.toHaveBeenCalled();
  store.dispatch(resetCachedLocation());
  await store.stop();
  expect(storedEntry().auth.token).toBe('tB');
});

test('a second window never writes back who was logged out or removed in the first', async ({
  store,
  start,
}) => {
  const other = await start();
  other.dispatch(resetCachedLocation());
  await other.persistor.flush();
  expect(other.restart).not.toHaveBeenCalled();

  store.dispatch(logoutAction());
  store.dispatch(removeAccount('7'));
  await store.persistor.flush();
  // At the first change the stored token is null while this window knows tA, so it restarts and
  // gives up writing. The second change finds it already overtaken: no write and no second
  // restart.
  for (const change of [resetCachedLocation(), addAccountToList(accountOfKarim)]) {
    other.dispatch(change);
    await other.persistor.flush();
  }
  expect(other.restart).toHaveBeenCalledTimes(1);
  expect([storedEntry().auth.token, storedAccounts()]).toEqual([null, []]);
});

test('a second window takes over who was removed in the first, and goes on', async ({ store, start }) => {
  store.dispatch(addAccountToList(accountOfKarim));
  await store.persistor.flush();
  const other = await start();
  store.dispatch(removeAccount('8'));
  await store.persistor.flush();
  // Stored are the tokens tA, known here are tA and tB, and the signed-in token is the same. So
  // the first write is turned away and the shorter list taken over; the second then goes through
  // with the new mac_id.
  for (const change of [resetCachedLocation(), setMacId('another')]) {
    other.dispatch(change);
    await other.persistor.flush();
  }
  expect(other.restart).not.toHaveBeenCalled();
  expect(other.accounts().map(({ user }) => user.id)).toEqual(['7']);
  expect(storedEntry().auth.mac_id).toBe('another');
  expect(storedAccounts()).toEqual(['tA']);
});

test('the language sets the direction of the next start, a logout takes it back', async ({
  store,
  start,
}) => {
  store.dispatch(updateUserLocaleAction('7', 'ur-PK'));
  await until(() => !store.user().updateLocaleLoading);
  await store.stop();

  const next = await start();
  expect(next.isLayoutRightToLeft()).toBe(true);
  // The direction is chosen for the next start only, so the effect of the logout shows after one
  // more start.
  next.dispatch(logoutAction());
  await next.stop();
  expect((await start()).isLayoutRightToLeft()).toBe(false);
});
