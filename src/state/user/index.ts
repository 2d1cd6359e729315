import type { Reducer } from '@reduxjs/toolkit';
import type { StoreAction } from '../actions';
import { applyPatches, type Patches } from '../patches';
import { checkInFields, checkInPatches } from './checkIns';
import { followingFields, followingPatches } from './following';
import { historyFields, historyPatches } from './history';
import { loginFields, loginPatches } from './login';
import { profileFields, profilePatches } from './profile';

/** What screens and workers share while a user is signed in. It lives in memory only. */
const initialUserState = {
  ...loginFields,
  ...profileFields,
  ...historyFields,
  ...followingFields,
  ...checkInFields,
};

export type UserState = typeof initialUserState;

const families: Patches<UserState>[] = [
  loginPatches,
  profilePatches,
  historyPatches,
  followingPatches,
  checkInPatches,
];

export const userReducer: Reducer<UserState, StoreAction> = (state = initialUserState, action) => {
  if (action.type === 'LOG_OUT' || action.type === 'SWITCH_ACCOUNT') return initialUserState;
  return families.reduce((next, patches) => applyPatches(patches, next, action), state);
};
