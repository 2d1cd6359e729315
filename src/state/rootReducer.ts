/*
 * Builds the whole state by handing each action to all three slice reducers. Without a state each
 * gets undefined and so starts from its own initial value.
 */
import type { Reducer } from 'redux';
import type { StoreAction } from './actions';
import { type AuthState, authReducer } from './auth';
import { LoginUserList, type SavedAccountsState } from './savedAccounts';
import { type UserState, userReducer } from './user';

export interface Slices {
  auth: AuthState;
  user: UserState;
  LoginUserList: SavedAccountsState;
}

export const rootReducer: Reducer<Slices, StoreAction> = (state, action) => ({
  auth: authReducer(state?.auth, action),
  user: userReducer(state?.user, action),
  LoginUserList: LoginUserList(state?.LoginUserList, action),
});
