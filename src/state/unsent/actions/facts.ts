import type { getUserStatus } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import type { Office, UserProfile } from '../../types';

type UserStatus = ResultOf<typeof getUserStatus>['userStatus'];

/** Fetches how much leave the user has left. */
export const fetchProfileBalanceAction = () => ({ type: 'FETCH_USER_BALANCE_ATTEMPT' }) as const;

export const fetchProfileBalanceSuccess = (payload: UserProfile) =>
  ({ type: 'FETCH_USER_BALANCE_SUCCESS', payload }) as const;

/** Fetches whether the user is signed in to a shift. */
export const fetchUserStatusAction = () => ({ type: 'FETCH_USER_STATUS_ATTEMPT' }) as const;

export const fetchUserStatusSuccess = (payload: UserStatus) =>
  ({ type: 'FETCH_USER_STATUS_SUCCESS', payload }) as const;

export const fetchOfficeTimeAction = () => ({ type: 'FETCH_OFFICE_TIME_ATTEMPT' }) as const;

export const fetchOfficeTimeSuccess = (payload: unknown) =>
  ({ type: 'FETCH_OFFICE_TIME_SUCCESS', payload }) as const;

/** Chooses the office whose time the header shows. */
export const selectOfficeAction = (payload: Office) => ({ type: 'SELECT_OFFICE', payload }) as const;

export const setDeviceTokenAction = (payload: string) => ({ type: 'SET_DEVICE_TOKEN', payload }) as const;
