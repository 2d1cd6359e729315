/*
 * Checks what ending a session on the service does to the store, for the account in use and for a
 * saved one. The `authorization` header shows in whose name each request went out, and the alerts
 * show which failures are told.
 */
import { expect } from 'vitest';
import { breakConnection, refuse } from '../../../service/start';
import { addAccountToList, removeAccount, removeDeviceTokenAction } from '../actions';
import { test, until } from '../runningStore';

// A refusal still counts as a reply, so the own account is logged out. Without a connection there
// is no reply, and the token `tA` stays. Logging out another account leaves the present token
// alone either way.
test.for([
  { whose: 'own', reply: undefined, alert: undefined, token: null },
  { whose: 'own', reply: refuse('Gone'), alert: 'Error Removing Device Token / Gone', token: null },
  {
    whose: 'own',
    reply: breakConnection(),
    alert: 'Error Removing Device Token / Ensure that your internet connection is working properly',
    token: 'tA',
  },
  { whose: 'other', reply: refuse('Gone'), alert: 'Error Removing Device Token / Gone', token: 'tA' },
])(
  'logout of the $whose account, told "$alert"',
  async ({ whose, reply, alert, token }, { store, service }) => {
    if (reply) service.answerOnce('/api/remove_device_token', reply);
    store.dispatch(removeDeviceTokenAction('push token', whose === 'own' ? '7' : '8', whose === 'own'));

    await until(() => service.sent('/api/remove_device_token').length);
    if (alert) expect(await store.alert()).toBe(alert);
    await until(() => store.auth().token === token);
    // Account 8 is not in the saved list here, so its request too goes out under the present
    // token.
    expect(service.requests.at(-1)?.headers.authorization).toBe('Bearer tA');
  },
);

test('a saved account is removed in its own name, in silence where its session has ended', async ({
  store,
  service,
}) => {
  store.dispatch(addAccountToList({ access_token: 'ended', user: { id: '8', name: 'Karim' } }));
  store.dispatch(removeDeviceTokenAction('push token', '8', false));
  // The account leaves the list at once, yet the request below bears its token: the worker looked
  // it up when the action came in.
  store.dispatch(removeAccount('8'));

  await until(() => service.sent('/api/remove_device_token').length);
  expect(service.requests.at(-1)?.headers.authorization).toBe('Bearer ended');

  service.answerOnce('/api/remove_device_token', refuse('Gone'));
  store.dispatch(removeDeviceTokenAction('push token', '7', false));
  // An alert about the ended session would have come before this one.
  expect(await store.alert()).toBe('Error Removing Device Token / Gone');
});
