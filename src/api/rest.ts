import { localizeFns } from '@/foundation/localize';
import type { Session } from '@/foundation/session';
import { fetchWithin, TimedOut } from './fetchWithin';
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

const headers: Record<string, string> = { Accept: 'application/json', 'Content-Type': 'application/json' };
/** Whether the token among them belongs to the demo server. */
let isDemo = false;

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

async function answerTo(path: string, request: RequestInit): Promise<RestResponse> {
  try {
    const response = await fetchWithin(TIME_OUT, serverOf(isDemo) + path, { ...request, headers });
    return { status: response.status, headers: response.headers, data: parsed(await response.text()) };
  } catch (cause) {
    const failure = new RestError(localizeFns('Ensure that your internet connection is working properly'), {
      cause,
    });
    if (cause instanceof TimedOut) failure.code = 'ECONNABORTED';
    throw failure;
  }
}

async function send(path: string, request: RequestInit) {
  const response = await answerTo(path, request);
  if (response.status >= 200 && response.status < 300) return response;

  const refusal = new RestError(messageOf(response.data));
  refusal.response = response;
  throw refusal;
}

/** The plain endpoints beside GraphQL, at the server that the token belongs to. */
export const userApiClient = {
  get: (path: string) => send(path, { method: 'GET' }),
  post: (path: string, body: object) => send(path, { method: 'POST', body: JSON.stringify(body) }),
};

interface SessionReader {
  getState(): Session;
}

/**
 * Store middleware: keeps the authorisation of later requests in step with the account before each action, with the first
 * saved account where nobody is signed in.
 */
export const restAuthMiddleware =
  ({ getState }: SessionReader) =>
  (next: (action: unknown) => unknown) =>
  (action: unknown) => {
    const { auth, LoginUserList } = getState();
    const [first] = LoginUserList.usersList;
    const token = auth.token || first?.access_token;
    isDemo = isDemoAddress((auth.token ? auth.userProfile : first?.user)?.email);
    if (token) headers.Authorization = `Bearer ${token}`;
    else delete headers.Authorization;
    return next(action);
  };

export const removeDeviceToken = ({ device_token, user_id }: { device_token: string; user_id: string }) =>
  userApiClient.post('/api/remove_device_token', { device_token, user_id });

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
