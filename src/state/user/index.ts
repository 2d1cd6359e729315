import type { Reducer } from 'redux';
import type { ActionType, StoreAction } from '../actions';
import { patchTables } from '../patches';
import { dialogFields, dialogPatches } from './dialogs';
import { employeeFields, employeePatches } from './employee';
import {
  checkInFields,
  claimFields,
  employeesFields,
  factFields,
  invalidPlaceFields,
  notificationFields,
  officeRosterFields,
  ownClaimFields,
  requestFields,
  rosterFields,
  signInFields,
  viewedRequestFields,
} from './firstValues';
import { followingFields, followingPatches } from './following';
import { historyFields, historyPatches } from './history';
import { loginFields, loginPatches } from './login';
import { profileFields, profilePatches } from './profile';

/** What screens and workers share while a user is signed in. It lives in memory only. */
const initialUserState = {
  ...loginFields,
  ...profileFields,
  ...historyFields,
  ...employeeFields,
  ...dialogFields,
  ...followingFields,
  ...checkInFields,
  ...invalidPlaceFields,
  ...claimFields,
  ...ownClaimFields,
  ...notificationFields,
  ...employeesFields,
  ...factFields,
  ...requestFields,
  ...rosterFields,
  ...officeRosterFields,
  ...signInFields,
  ...viewedRequestFields,
};

export type UserState = typeof initialUserState;

export const userPatches = patchTables<UserState>([
  loginPatches,
  profilePatches,
  historyPatches,
  employeePatches,
  dialogPatches,
  followingPatches,
]);

/** Nothing that one account has asked for may show up, or keep anything waiting, in the next one. */
const newBeginnings: ActionType[] = [
  'LOG_OUT',
  'LOGED_IN_SUCCESS',
  'SWITCH_ACCOUNT',
  'SWITCH_ACCOUNT_ON_LOGGED_OUT',
];

export const userReducer: Reducer<UserState, StoreAction> = (state = initialUserState, action) => {
  if (newBeginnings.includes(action.type)) return initialUserState;
  return userPatches.apply(state, action);
};
