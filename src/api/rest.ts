import { fetchWithin, TimedOut } from '@/foundation/fetchWithin';
import { localizeFns } from '@/foundation/localize';
import type { Session } from '@/foundation/session';
import { isDemoAddress, serverOf } from './servers';

const TIME_OUT = 25000;

interface RestResponse {
  status: number;
  headers: Headers;
  /** The parsed body. */
  data: unknown;
}

/** Its message is for the user: the service's own where it gave one. */
export class RestError extends Error {
  override name = 'RestError';
  /** Set when the service answered. */
  response?: RestResponse;
  /** "ECONNABORTED" when no answer came in time. */
  code?: 'ECONNABORTED';
}

/** In whose name a request goes out, which also decides on its server. */
type Account = Session['LoginUserList']['usersList'][number];

let accountInUse: Account | undefined;

function headersOf(account: Account | undefined): Record<string, string> {
  const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
  return account?.access_token ? { ...headers, Authorization: `Bearer ${account.access_token}` } : headers;
}

function parsed(body: string): unknown {
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

function messageOf(data: unknown) {
  const message = typeof data === 'object' && data && 'message' in data ? data.message : undefined;
  return typeof message === 'string' && message ? message : localizeFns('Something went wrong');
}

async function answerTo(path: string, request: RequestInit, account?: Account): Promise<RestResponse> {
  const address = serverOf(isDemoAddress(account?.user?.email)) + path;
  try {
    const response = await fetchWithin(TIME_OUT, address, { ...request, headers: headersOf(account) });
    return { status: response.status, headers: response.headers, data: parsed(await response.text()) };
  } catch (cause) {
    const failure = new RestError(localizeFns('Ensure that your internet connection is working properly'), {
      cause,
    });
    if (cause instanceof TimedOut) failure.code = 'ECONNABORTED';
    throw failure;
  }
}

async function send(path: string, request: RequestInit, account = accountInUse) {
  const response = await answerTo(path, request, account);
  if (response.status >= 200 && response.status < 300) return response;

  const refusal = new RestError(messageOf(response.data));
  refusal.response = response;
  throw refusal;
}

/** The plain endpoints beside GraphQL, in the name of the account in use unless another one is given. */
export const userApiClient = {
  get: (path: string) => send(path, { method: 'GET' }),
  post: (path: string, body: object, account?: Account) =>
    send(path, { method: 'POST', body: JSON.stringify(body) }, account),
};

interface SessionReader {
  getState(): Session;
}

/** Store middleware: later requests speak for the account before each action, or the first saved one where nobody is signed in. */
export const restAuthMiddleware =
  ({ getState }: SessionReader) =>
  (next: (action: unknown) => unknown) =>
  (action: unknown) => {
    const { auth, LoginUserList } = getState();
    accountInUse = auth.token
      ? { access_token: auth.token, user: auth.userProfile }
      : LoginUserList.usersList[0];
    return next(action);
  };

export const removeDeviceToken = (
  { device_token, user_id }: { device_token: string; user_id: string },
  account?: Account,
) => userApiClient.post('/api/remove_device_token', { device_token, user_id }, account);

interface RestPosition {
  lat: number;
  lng: number;
}

export const dismissHomeSignIn = ({ lat, lng }: RestPosition) =>
  userApiClient.post('/api/sign_in_out/dismiss_work_from_home', { lat, lng });

export const fetchOfficeTime = () => userApiClient.get('/api/time');

export const fetchEmployeesNames = () => userApiClient.get('/api/employees_names');

interface RestSignOut extends RestPosition {
  image?: { data: string; ext: string } | null;
  force_confirm: boolean;
}

export const createSignOut = ({ image, lat, lng, force_confirm }: RestSignOut) =>
  userApiClient.post('/api/sign_in_out/sign_out', {
    force_confirm,
    lat,
    lng,
    face: image?.data ?? null,
    extension: image?.ext ?? null,
  });
