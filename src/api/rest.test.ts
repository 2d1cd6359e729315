/*
 * Runs the REST functions against a real local server and checks both what arrives there and what
 * callers get back. A made-up state is put through the middleware first, since the account it
 * keeps between requests decides on their token and server. All tests share one server, so its
 * record and reply are reset before each.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startRecordingServer } from './recordingServer';
import { createSignOut, fetchOfficeTime, removeDeviceToken, restAuthMiddleware } from './rest';

/**
 * Hoisted so that the mock below can use it. It is filled only once the server has its port, so
 * the addresses must be read when a request goes out, not copied on import.
 */
const addresses = vi.hoisted(() => ({ API_URL: '', DEMO_URL: '', LOCAL_URL: '' }));
vi.mock('@/foundation/config', () => ({ Config: addresses, DEMO_EMAIL_DOMAIN: 'demo.test' }));

let server: Awaited<ReturnType<typeof startRecordingServer>>;

beforeAll(async () => {
  server = await startRecordingServer();
  addresses.API_URL = server.base;
  addresses.DEMO_URL = `${server.base}/demo`;
});

afterAll(() => server.stop());

beforeEach(() => {
  dispatchWith('now');
  server.received.length = 0;
  server.told.reply = { body: { time: '09:00' } };
});

/** What the store does with any action while these accounts are held. */
function dispatchWith(token: string | null, ...saved: string[]) {
  const next = vi.fn();
  const emailOf = (held: string | null) => `a@${held?.startsWith('demo') ? 'demo' : 'work'}.test`;
  const state = {
    auth: { token, authForm: { email: '' }, userProfile: { email: emailOf(token) } },
    LoginUserList: {
      usersList: saved.map((access_token) => ({ access_token, user: { email: emailOf(access_token) } })),
    },
  };
  restAuthMiddleware({ getState: () => state })(next)({ type: 'ANY' });
  expect(next).toHaveBeenCalledWith({ type: 'ANY' });
}

test.each([
  ['the account in use', 'now', ['demo'], '/api/time', 'Bearer now'],
  ['the first saved account when nobody is signed in', null, ['saved', 'demo'], '/api/time', 'Bearer saved'],
  ['nobody', null, [], '/api/time', undefined],
  ['a demo account in use', 'demo', ['saved'], '/demo/api/time', 'Bearer demo'],
  ['a saved demo account', null, ['demo', 'saved'], '/demo/api/time', 'Bearer demo'],
])('requests speak for %s, at its server', async (_, token, saved, url, authorization) => {
  dispatchWith(token, ...saved);
  await expect(fetchOfficeTime()).resolves.toMatchObject({ status: 200, data: { time: '09:00' } });
  expect(server.received).toMatchObject([{ method: 'GET', url }]);
  expect(server.received[0]?.headers.authorization).toBe(authorization);
});

test('a body travels as JSON', async () => {
  await createSignOut({ lat: 30, lng: 31, force_confirm: false });
  const [request] = server.received;
  expect(request).toMatchObject({
    method: 'POST',
    url: '/api/sign_in_out/sign_out',
    headers: { accept: 'application/json', 'content-type': 'application/json' },
  });
  // Without an image, `face` and `extension` still travel, as null.
  expect(JSON.parse(request?.body ?? '')).toEqual({
    lat: 30,
    lng: 31,
    force_confirm: false,
    face: null,
    extension: null,
  });
});

const remove = () => removeDeviceToken({ device_token: 'd', user_id: '4' });

test('a refusal carries the answer, a lost connection none', async () => {
  server.told.reply = { status: 422, body: { message: 'Unknown device' } };
  await expect(remove()).rejects.toMatchObject({
    message: 'Unknown device',
    response: { status: 422, data: { message: 'Unknown device' } },
  });

  // A body that isn't JSON stays text and holds no message, so the general one is used.
  server.told.reply = { status: 500, body: '<html>' };
  await expect(remove()).rejects.toMatchObject({
    message: 'Something went wrong',
    response: { status: 500 },
  });

  server.told.reply = 'cut';
  await expect(remove()).rejects.toMatchObject({
    message: 'Ensure that your internet connection is working properly',
    response: undefined,
    code: undefined,
  });
});

test('a request gives up after 25 seconds', async () => {
  server.told.reply = 'silence';
  // Only these two are faked, so the request itself still travels in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Both outcomes become plain values at once, so the rejection has a handler before the clock
  // makes it happen.
  const outcome = remove().then(
    () => 'answered',
    (failure) => failure,
  );
  await expect.poll(() => server.received.length).toBe(1);
  vi.advanceTimersByTime(24000);
  // At 24 of the 25 seconds the outcome is still pending and loses the race to the plain value.
  await expect(Promise.race([outcome, 'waiting'])).resolves.toBe('waiting');

  vi.advanceTimersByTime(1000);
  await expect(outcome).resolves.toMatchObject({ code: 'ECONNABORTED', response: undefined });
  vi.useRealTimers();
});
