import type { FaceSuccess, ForcedSignOut, RosterPage } from '../user/roster';

export const changeRosterSearch = (payload: string) => ({ type: 'CHANGE_ROSTER_SEARCH', payload }) as const;

/** Whether this shared device serves as a kiosk. */
export const keepKiosk = (payload: boolean) => ({ type: 'KEEP_KIOSK', payload }) as const;

/** Tells whoever has just been recorded at a kiosk so, with their face and name; `message` is a translation key. */
export const showFaceSwalSuccess = (
  message: string,
  employeeName: string,
  face: FaceSuccess['face'],
  actionType: FaceSuccess['actionType'],
) => ({ type: 'SHOW_FACE_SWAL_SUCCESS', payload: { message, employeeName, face, actionType } }) as const;

export const hideFaceSwalSuccess = () => ({ type: 'HIDE_FACE_SWAL_SUCCESS' }) as const;

/** Asks whether an employee is to be signed out early; without a record the question closes. */
export const toggleRosterForceSignOutAlert = (data: ForcedSignOut | null = null, isQuickRoster = false) =>
  ({ type: 'TOGGLE_ROSTER_FORCE_SIGN_OUT_ALERT', payload: { data, isQuickRoster } }) as const;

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
