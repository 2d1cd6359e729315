import type { LoginAttempt } from '@/api/wrappers/account';
import type { CachedLocation, SavedAccount, UserProfile } from '../types';

export const loginAction = (user: LoginAttempt['user'], device_token: string, mac_id: string | null = null) =>
  ({ type: 'LOGING_IN_ATTEMPT', payload: { user, device_token, mac_id } }) as const;

export const loginSuccessAction = (payload: string) => ({ type: 'LOGED_IN_SUCCESS', payload }) as const;

export const loginFailedAction = (payload: string) => ({ type: 'LOGED_IN_FAILED', payload }) as const;

export const logoutAction = () => ({ type: 'LOG_OUT' }) as const;

/** The service refuses the token of an account, which has just been signed out for that. */
export const sessionEnded = (payload: Pick<UserProfile, 'id' | 'name'>) =>
  ({ type: 'SESSION_ENDED', payload }) as const;

/** Has the service forget this device for a user; the current account is then signed out as well if asked. */
export const removeDeviceTokenAction = (
  device_token: string,
  user_id: string,
  logoutFromCurrentAccount: boolean,
) =>
  ({
    type: 'REMOVE_DEVICE_TOKEN_ATTEMPT',
    payload: { device_token, user_id, logoutFromCurrentAccount },
  }) as const;

/** The service was not reached: nobody is signed out. */
export const removeDeviceTokenFailed = () => ({ type: 'REMOVE_DEVICE_FAILED_TOKEN' }) as const;

export const setMacId = (payload: string | null) => ({ type: 'SET_MAC_ID', payload }) as const;

export const addAccountToList = (account: SavedAccount) =>
  ({ type: 'ADD_ACCOUNT_TO_LIST', payload: { account } }) as const;

export const removeAccount = (userId: string) => ({ type: 'REMOVE_ACCOUNT', payload: userId }) as const;

/** Another window of the browser has changed which accounts are saved. */
export const accountsSavedElsewhere = (accounts: SavedAccount[]) =>
  ({ type: 'ACCOUNTS_SAVED_ELSEWHERE', payload: accounts }) as const;

/** The device answers late which accounts it has stored. */
export const accountsFound = (accounts: SavedAccount[]) =>
  ({ type: 'ACCOUNTS_FOUND', payload: accounts }) as const;

/** Restarts the application as another account. */
export const switchAccount = (account: SavedAccount) =>
  ({ type: 'SWITCH_ACCOUNT', payload: { account } }) as const;

/** Takes up a saved account from the login screen, without a restart. */
export const switchAccountOnLoggedOut = (account: SavedAccount) =>
  ({ type: 'SWITCH_ACCOUNT_ON_LOGGED_OUT', payload: { account } }) as const;

/** The user has replaced a temporary password. */
export const updateTempPassword = (userId: string) => ({ type: 'UPDATE_TEMP_PASSWORD', userId }) as const;

export const cacheLocation = (payload: CachedLocation) =>
  ({ type: 'CACHE_LOCATION_SUCCESS', payload }) as const;

export const resetCachedLocation = () => ({ type: 'RESET_CACHED_LOCATION' }) as const;
