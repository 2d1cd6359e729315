import type { ForcedSignOut, RosterPage } from '../user/roster';

/** Fetches a page of the employees of a shared device's office; `isReset` begins the list anew. */
export const fetchRosterAction = ({
  page,
  isReset = false,
  name,
}: {
  page: number;
  isReset?: boolean;
  name?: string;
}) => ({ type: 'FETCH_ROSTER_ATTEMPT', payload: { page, isReset, name } }) as const;

export const fetchRosterSuccess = (data: RosterPage, isReset = false) =>
  ({ type: 'FETCH_ROSTER_SUCCESS', payload: { data, isReset } }) as const;

export const fetchRosterFailed = () => ({ type: 'FETCH_ROSTER_FAILED' }) as const;

/** Asks whether an employee is to be signed out early; without a record the question closes. */
export const toggleRosterForceSignOutAlert = (data: ForcedSignOut | null = null, isQuickRoster = false) =>
  ({ type: 'TOGGLE_ROSTER_FORCE_SIGN_OUT_ALERT', payload: { data, isQuickRoster } }) as const;
