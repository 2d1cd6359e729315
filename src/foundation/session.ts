/** What code outside the screens reads of the signed-in account. The store holds more; this is its narrow end. */
export interface SessionProfile {
  id?: string | null;
  name?: string | null;
  profile_picture?: { path?: string | null } | null;
  email?: string | null;
  locale?: string | null;
  prviliege_ids?: (string | null)[] | null;
  prviliege_ids_with_all_employee_scope?: (string | null)[] | null;
  prviliege_ids_with_managed_employee_scope?: (string | null)[] | null;
}

export interface Session {
  auth: {
    token: string | null;
    mac_id?: string | null;
    authForm: { email: string };
    userProfile: SessionProfile;
  };
  LoginUserList: {
    usersList: { access_token?: string | null; user?: Pick<SessionProfile, 'id' | 'email'> }[];
  };
}

interface SessionAction {
  type: string;
  payload?: unknown;
}

interface SessionStore {
  getState(): Session;
  dispatch(action: SessionAction): unknown;
  subscribe(listener: () => void): unknown;
}

let store: SessionStore | undefined;
let sessions = 0;

/** Called once by the store when it is created, so that the layers below can reach it. */
export function connectSession(created: SessionStore) {
  store = created;
  let token: ReturnType<typeof readToken> = null;
  created.subscribe(() => {
    if (readToken() === token) return;
    token = readToken();
    sessions += 1;
  });
}

function connected() {
  if (!store) throw new Error('The store has not been created yet');
  return store;
}

export const readSession = (): Session => connected().getState();

/** By what the service knows the account in use; nothing before the store exists. */
export const readToken = () => store?.getState().auth.token;

/**
 * Counts the logins and logouts. What began in one session means nothing to the next, even if the same account is in use again, or
 * none as before.
 */
export const presentSession = () => sessions;

export const dispatchToSession = (action: SessionAction) => connected().dispatch(action);

/** The profile of the account in use; nothing before the store exists. */
export const readProfile = (): SessionProfile | undefined => store?.getState().auth.userProfile;
