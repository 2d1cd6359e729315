/*
 * Sends requests through the whole client to a recording server, then checks what arrived there
 * and what the caller, the session and the alerts were left with. The tests share their state:
 * `auth` is the present session, `server.told` says how the server replies, and `dispatched`
 * gathers the actions. All of these are set anew before each test, which then changes just what it
 * is about, and does so before it sends anything.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { i18n } from '@/foundation/i18n';
import { connectSession, type Session } from '@/foundation/session';
import { currentAlert, dismissAlert } from '@/platform/alert';
import { checkForUpdate } from '@/platform/updates';
import { renamed } from '@/platform/uploads';
import { client } from './client';
import {
  forgotPasswordMutation,
  loginMuatation,
  SendUserPhoneVerificationMutation,
  sendUserEmailVerificationMutation,
  updateNotificationMutation,
  updateProfileImageMutation,
  WASSAGE_VERIFY_MUTATION,
} from './documents/account';
import { getUserStatus } from './documents/attendance';
import { OPEN_CHECKIN_MUTATION } from './documents/check-ins';
import { startRecordingServer } from './recordingServer';

/**
 * Mocks are moved above the imports, so the object they hand out has to be hoisted too. The
 * addresses are filled in once the server runs.
 */
const addresses = vi.hoisted(() => ({ API_URL: '', DEMO_URL: '', LOCAL_URL: '' }));
vi.mock('@/foundation/config', () => ({
  Config: addresses,
  APP_VERSION: '6.5',
  DEMO_EMAIL_DOMAIN: 'demo.test',
}));
// Does nothing but count its calls, by which the tests see whether a failure led to an update
// check.
vi.mock('@/platform/updates', () => ({ checkForUpdate: vi.fn(async () => {}) }));

let server: Awaited<ReturnType<typeof startRecordingServer>>;
let auth: Session['auth'];
const dispatched: string[] = [];

beforeAll(async () => {
  server = await startRecordingServer();
  addresses.API_URL = server.base;
  addresses.DEMO_URL = `${server.base}/demo`;

  connectSession({
    getState: () => ({ auth, LoginUserList: { usersList: [] } }),
    dispatch({ type }) {
      dispatched.push(type);
      // Without this the token would outlive a logout, and the tests that look at it afterwards
      // would fail.
      if (type === 'LOG_OUT') auth = { ...auth, token: null };
    },
    subscribe: () => {},
  });
  // With texts unlike their English keys, a test can tell a translated message from an
  // untranslated one.
  i18n.addResourceBundle('ar-EG', 'translation', {
    'Ensure that your internet connection is working properly': 'لا اتصال',
    'Something went wrong. We are working on it, Please try again later.': 'حدث خطأ',
    'Session Expired': 'انتهت الجلسة',
    'This is too large to send. Please choose smaller files.': 'كبير جدا',
  });
});

afterAll(() => server.stop());

beforeEach(() => {
  auth = {
    token: 'first',
    mac_id: 'device',
    authForm: { email: '' },
    userProfile: { email: 'a@work.test', locale: 'ar-EG' },
  };
  // Emptied in place, since the server goes on writing to this same list.
  server.received.length = 0;
  server.told.beforeReply = undefined;
  server.told.reply = { body: { data: { userStatus: { hide: [], show: [] } } } };
  dispatched.length = 0;
  vi.mocked(checkForUpdate).mockClear();
  // More than one alert may be waiting, so they are dismissed until none is left.
  while (currentAlert()) dismissAlert();
});

const askStatus = () => client.query({ query: getUserStatus });

// Without a token the typed address decides, with one the address of the profile. Spaces around a
// demo address do no harm, but capitals in its domain make it an ordinary one.
test.each([
  ['a typed demo address', null, ' a@demo.test ', null, '/demo/graphql', 'Bearer null'],
  ['its domain in other letters', null, 'a@Demo.test', null, '/graphql', 'Bearer null'],
  ['a typed phone number', null, '+201001234567', null, '/graphql', 'Bearer null'],
  ['a demo profile', 't', '+201001234567', 'a@demo.test', '/demo/graphql', 'Bearer t'],
  ['another profile', 't', 'a@demo.test', 'a@work.test', '/graphql', 'Bearer t'],
  ['a profile without an address', 't', 'a@demo.test', null, '/graphql', 'Bearer t'],
])('%s chooses the server', async (_, token, typed, held, url, authorization) => {
  auth = { ...auth, token, authForm: { email: typed }, userProfile: { email: held } };
  await askStatus();
  expect(server.received).toMatchObject([{ method: 'POST', url, headers: { authorization } }]);
});

// The name in the login itself decides here. Where it belongs to the other server than the present
// account, the token stays behind and `Bearer null` is sent.
test.each([
  ['a@work.test', '/graphql', 'Bearer null'],
  ['+201001234567', '/graphql', 'Bearer null'],
  ['b@demo.test', '/demo/graphql', 'Bearer t'],
])('%s, added beside a demo account, logs in where it belongs', async (username, url, authorization) => {
  auth = { ...auth, token: 't', userProfile: { email: 'a@demo.test' } };
  // A refusal shows whose session is at stake: the present one ends only if its token was sent
  // along.
  server.told.reply = { status: 401, body: {} };
  const variables = { username, password: 'secret', device_token: '', device_type: 'ios' };
  await expect(client.mutate({ mutation: loginMuatation, variables })).rejects.toThrow();
  expect(server.received).toMatchObject([{ url, headers: { authorization } }]);
  expect(auth.token).toBe(url === '/graphql' ? 't' : null);
});

test.each([
  ['a@work.test', '/graphql', 'Bearer null'],
  ['b@demo.test', '/demo/graphql', 'Bearer t'],
])('%s, added beside a demo account, is verified where it belongs', async (address, url, authorization) => {
  auth = { ...auth, token: 't', userProfile: { email: 'a@demo.test' } };
  // The phone variables get an e-mail address too, because only the domain can mark an account as
  // demo.
  const messages = [
    client.mutate({ mutation: sendUserEmailVerificationMutation, variables: { email: address } }),
    client.mutate({ mutation: SendUserPhoneVerificationMutation, variables: { phone: address } }),
    client.mutate({ mutation: forgotPasswordMutation, variables: { email: address } }),
    client.mutate({ mutation: WASSAGE_VERIFY_MUTATION, variables: { phone: address, type: 'forget' } }),
  ];
  // The reply does not fit these mutations; what counts is what was sent, so a failure must not
  // end the test.
  await Promise.allSettled(messages);
  // All four are expected to look alike, so the order in which they arrive does not matter.
  expect(server.received).toMatchObject(messages.map(() => ({ url, headers: { authorization } })));
});

// The address sent with the request outweighs the typed one. Null belongs to no demo account, so
// it leads to the company's server even after a try with a demo address.
test.each([
  ['a demo address, after nothing was tried', null, '', 'a@demo.test', '/demo/graphql', 'Bearer null'],
  [
    'another one, after a try with a demo account',
    null,
    'a@demo.test',
    'a@work.test',
    '/graphql',
    'Bearer null',
  ],
  ['a phone number, after such a try', null, 'a@demo.test', null, '/graphql', 'Bearer null'],
  [
    'a demo address, beside an account of the company',
    't',
    '',
    'a@demo.test',
    '/demo/graphql',
    'Bearer null',
  ],
])(
  'a forgotten password of %s is asked for where it belongs',
  async (_, token, typed, email, url, authorization) => {
    auth = { ...auth, token, authForm: { email: typed } };
    await Promise.allSettled([client.mutate({ mutation: forgotPasswordMutation, variables: { email } })]);
    expect(server.received).toMatchObject([{ url, headers: { authorization } }]);
  },
);

test('a request names the program and the device, and asks nothing unasked', async () => {
  // The client's own headers are laid over those of the caller: `x-mac-id` is replaced, while the
  // unknown `x-own` passes through.
  await client.mutate({
    mutation: updateNotificationMutation,
    variables: { input: { id: '4', type: 'email', status: 0 } },
    context: { headers: { 'x-mac-id': 'other', 'x-own': 'kept' } },
  });
  auth.mac_id = undefined;
  await askStatus();

  const [first, second] = server.received;
  expect(first?.headers).toMatchObject({
    'content-type': 'application/json',
    app_version: '6.5',
    'x-mac-id': 'device',
    'x-own': 'kept',
    'apollographql-client-name': 'attendance-mobile-client',
    'apollographql-client-version': '6.5',
  });
  // A missing device id is sent as the text `null`, not left out.
  expect(second?.headers['x-mac-id']).toBe('null');

  const body = JSON.parse(first?.body ?? '');
  // Type names must not slip into the document, which is why the cache leaves documents as they
  // are.
  expect(body).toEqual({
    operationName: 'updateNotification',
    variables: { input: { id: '4', type: 'email', status: 0 } },
    query: expect.not.stringContaining('__typename'),
  });
});

test('a file travels as a part of its own, under the name that the service expects', async () => {
  const file = renamed(new File(['content'], 'plan.txt', { type: 'text/plain' }), 'attachment-0');
  await client.mutate({
    mutation: OPEN_CHECKIN_MUTATION,
    variables: { input: { open_check_in_files: [file] } },
  });

  const { headers, body = '' } = server.received[0] ?? {};
  expect(headers?.['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  // Tells the service which variable the file part named `1` belongs to.
  expect(body).toContain('{"1":["variables.input.open_check_in_files.0"]}');
  expect(body).toContain('filename="attachment-0"\r\nContent-Type: text/plain\r\n\r\ncontent\r\n');
});

const refused = (message: string, category?: string, reason?: string) => ({
  body: { errors: [{ message, extensions: { category, reason } }], data: null },
});

/**
 * The three outcomes beside the message: nothing more, a check for an update, or a logout.
 */
const nothing = { updates: 0, dispatched: [], alert: undefined };
const updates = { ...nothing, updates: 1 };
const logsOut = { ...nothing, dispatched: ['LOG_OUT', 'SESSION_ENDED'] };

// For errors inside an answer the category decides: `internal` and `graphql` look for an update,
// `authentication` logs out, and `custom` only passes its message on. The text alone does not, as
// `Unauthenticated.` under `graphql` shows. A status of 401 also raises an alert, with the
// service's own message if it has a telling one.
test.each([
  ['a refusal', refused('No', 'custom'), 'No', nothing],
  ['a fault of the service', refused('Internal server error', 'internal'), 'حدث خطأ', updates],
  ['another internal error', refused('Later', 'internal'), 'Later', updates],
  ['a document that is not understood', refused('Unauthenticated.', 'graphql'), 'Unauthenticated.', updates],
  ['an unknown account', refused('Unauthenticated.', 'authentication'), 'Unauthenticated.', logsOut],
  [
    'a refused account with a message',
    { status: 401, body: { errors: { message: 'Blocked' } } },
    'Blocked',
    { ...logsOut, alert: 'Blocked' },
  ],
  [
    'a refused account',
    { status: 401, body: { errors: [{ message: 'Unauthenticated.' }] } },
    'انتهت الجلسة',
    { ...logsOut, alert: 'انتهت الجلسة' },
  ],
  ['a file that is too large', { status: 413, body: '<html>' }, 'كبير جدا', nothing],
  ['a request that is refused as such', { status: 400, body: '<html>' }, 'حدث خطأ', nothing],
  ['a broken service', { status: 502, body: '<html>' }, 'حدث خطأ', nothing],
  ['an answer of someone else', { body: '<html>' }, 'حدث خطأ', nothing],
  ['no answer', 'cut' as const, 'لا اتصال', nothing],
])('%s reaches the caller', async (_, reply, message, effects) => {
  server.told.reply = reply;
  // A text given to toThrow needs only to be contained in the message.
  await expect(askStatus()).rejects.toThrow(message);
  expect({
    updates: vi.mocked(checkForUpdate).mock.calls.length,
    dispatched,
    alert: currentAlert()?.title,
  }).toEqual(effects);
});

test('several refusals of one account log out once', async () => {
  server.told.reply = { status: 401, body: { errors: [] } };
  await Promise.allSettled([askStatus(), askStatus(), askStatus()]);
  // Dismisses one alert; that none follows proves that three refusals raised a single one.
  dismissAlert();
  expect([dispatched, currentAlert()]).toEqual([['LOG_OUT', 'SESSION_ENDED'], null]);
});

test.each([
  ['by message', refused('Unauthenticated.')],
  ['by status', { status: 401, body: {} }],
])('an account left meanwhile does not end the present session: %s', async (_, reply) => {
  server.told.reply = reply;
  // Runs when the request has arrived with the token `first` but is not answered yet, so the
  // refusal concerns a session that is no longer the present one.
  server.told.beforeReply = () => {
    auth = { ...auth, token: 'second' };
  };
  await expect(askStatus()).rejects.toThrow();
  expect([dispatched, currentAlert()]).toEqual([[], null]);
});

test('a failing update check is only logged', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const failure = new Error('offline');
  // Fails for the next call only. The caller must still get the refusal itself, not the failure of
  // the check.
  vi.mocked(checkForUpdate).mockRejectedValueOnce(failure);
  server.told.reply = refused('Unknown field', 'graphql');
  await expect(askStatus()).rejects.toThrow('Unknown field');
  expect(log).toHaveBeenCalledWith('Graphql error', failure);
});

/**
 * The picture travels as text within the variables, so its length sets the size of the request.
 */
const sendPicture = (length: number) =>
  client.mutate({
    mutation: updateProfileImageMutation,
    variables: { isOwner: false, file: 'A'.repeat(length), extension: 'png' },
  });

// Each row gives the seconds after which the client must still wait and the few more after which
// it must have given up: the large picture gets more than 179 and at most 181.
test.each([
  ['a minute', 59, 1, askStatus],
  ['a minute more than a picture takes on a slow connection', 179, 2, () => sendPicture(1_200_000)],
])('a server that stays silent counts as a lost connection after %s', async (_, waits, rest, ask) => {
  server.told.reply = 'silence';
  // Must come before the request, whose time limit is then set on the false clock. Other timers
  // stay real, so that the request can travel.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const outcome = ask().then(
    () => 'answered',
    (failure: Error) => failure.message,
  );
  // Time may move only once the request is with the server; otherwise the limit might not be
  // running yet.
  await expect.poll(() => server.received.length).toBe(1);
  vi.advanceTimersByTime(waits * 1000);
  // A plain value wins the race unless the outcome is already settled, so this looks at it without
  // waiting.
  await expect(Promise.race([outcome, 'waiting'])).resolves.toBe('waiting');

  vi.advanceTimersByTime(rest * 1000);
  await expect(outcome).resolves.toBe('لا اتصال');
  vi.useRealTimers();
});
