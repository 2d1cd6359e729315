/*
 * Keeps the list of accounts that can be used on this device without a new login. Actions reach
 * the reducer, which looks up their type in the patches table and lays the result over the state.
 * A user's id identifies an entry, and the helpers build new arrays instead of changing the old
 * one. accountOf stands before all this: it turns a login answer into an entry or refuses it.
 */
import type { Reducer } from 'redux';
import type { loginMuatation } from '@/api/documents/account';
import type { ResultOf } from '@/api/graphql';
import type { StoreAction } from './actions';
import { applyPatches, type Patches } from './patches';
import type { SavedAccount, UserProfile } from './types';

export interface SavedAccountsState {
  usersList: SavedAccount[];
}

const initState: SavedAccountsState = { usersList: [] };

/** One entry for each user, at its old place, with the newest token. */
function withAccount(accounts: SavedAccount[], account: SavedAccount) {
  const isSame = ({ user }: SavedAccount) => user.id === account.user.id;
  // A user not yet in the list goes to the end.
  if (!accounts.some(isSame)) return [...accounts, account];
  return accounts.map((saved) => (isSame(saved) ? account : saved));
}

/** The account that a login answer opens; none for a user who is not, or no longer, let in. */
export function accountOf(
  login: ResultOf<typeof loginMuatation>['login'] | undefined,
): SavedAccount | undefined {
  // Only an explicit false shuts a user out; an answer that leaves active out or has it as null is
  // let in.
  if (!login?.access_token || !login.user || login.user.active === false) return undefined;
  return { access_token: login.access_token, user: login.user };
}

const withFacts = (accounts: SavedAccount[], id: string | null | undefined, facts: Partial<UserProfile>) =>
  accounts.map((account) =>
    account.user.id === id ? { ...account, user: { ...account.user, ...facts } } : account,
  );

const patches: Patches<SavedAccountsState> = {
  ADD_ACCOUNT_TO_LIST: ({ payload }, { usersList }) => ({
    usersList: withAccount(usersList, payload.account),
  }),
  REMOVE_ACCOUNT: ({ payload }, { usersList }) => ({
    usersList: usersList.filter(({ user }) => user.id !== payload),
  }),
  SESSION_ENDED: ({ payload }, { usersList }) => ({
    usersList: usersList.filter(({ user }) => user.id !== payload.id),
  }),
  ACCOUNTS_SAVED_ELSEWHERE: ({ payload }) => ({ usersList: payload }),
  // The fold starts from the found accounts and lays the current ones over them, so the current
  // entry wins. Found 7 (old) and 8, with 7 (new) in the list, gives 7 (new) and 8.
  ACCOUNTS_FOUND: ({ payload }, { usersList }) => ({ usersList: usersList.reduce(withAccount, payload) }),
  UPDATE_TEMP_PASSWORD: ({ userId }, { usersList }) => ({
    usersList: withFacts(usersList, userId, { has_temporary_password: false }),
  }),
  // Or the account would come back in its old language.
  UPDTAE_USER_LOCALE_SUCCESS: ({ payload: { user } }, { usersList }) => ({
    usersList: withFacts(usersList, user.id, { locale: user.locale }),
  }),
};

export const LoginUserList: Reducer<SavedAccountsState, StoreAction> = (state = initState, action) =>
  applyPatches(patches, state, action);
