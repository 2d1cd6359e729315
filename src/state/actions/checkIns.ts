import type { CheckInAttempt, CheckOutAttempt } from '@/api/wrappers/check-ins';
import type { CheckInDay, CheckInForm, CheckInPlace, CheckInProfile } from '../checkInTypes';

/** Whoever asks for a visit to be recorded may hear of it. */
interface Told {
  onRecorded?: () => void;
}

type WithoutPhoto<Attempt> = Omit<Attempt, 'face' | 'liveness'> & Told;

/** Where a check-out began: at the prompt that stands before a sign-out, or anywhere else. */
export type CheckOutPage = 'cameFromPleaseCheckOutBeforeAlert' | '' | null;

/** A quiet one tells nobody when it fails. */
export const fetchCheckInsOutAction = ({ isQuiet = false } = {}) =>
  ({ type: 'FETCH_CHECK_IN_OUTS_ATTEMPT', isQuiet }) as const;

/** Without a record nobody has signed in today. */
export const fetchCheckInOutsSuccess = (payload: CheckInDay | null) =>
  ({ type: 'FETCH_CHECK_IN_OUTS_SUCCESS', payload }) as const;

export const fetchCheckInOutsFailed = () => ({ type: 'FETCH_CHECK_IN_OUTS_FAILED' }) as const;

export const fetchCheckInOutSetting = (
  payload: CheckInProfile & { id?: string | null },
  checkInOutForm: CheckInForm | null,
) => ({ type: 'FETCH_CHECK_IN_OUT_SETTINGS', payload, checkInOutForm }) as const;

export const fetchSignInOutCompanySetting = (payload: NonNullable<CheckInProfile['company']>) =>
  ({ type: 'SIGN_IN_OUT_INFO_COMPANY', payload }) as const;

/** Has the service look which workplaces hold the position. */
export const checkInLocationVerfication = (lng: number, lat: number, isAuthFlex = false) =>
  ({ type: 'CHECK_IN_LOCATION_VERFICATION', payload: { lng, lat, isAuthFlex } }) as const;

export const checkOutLocationVerfication = (
  lng: number,
  lat: number,
  page: CheckOutPage = '',
  isAuthFlex = false,
) => ({ type: 'CHECK_OUT_LOCATION_VERFICATION', payload: { lng, lat, isAuthFlex }, page }) as const;

export const checkInLocationVerficationSuccess = (
  id: string | null,
  name: string,
  locations: CheckInPlace['locations'] = [],
) => ({ type: 'CHECK_IN_LOCATION_VERFICATION_SUCCESS', payload: { id, name, locations } }) as const;

export const checkOutLocationVerficationSuccess = (
  id: string | null,
  name: string,
  locations: CheckInPlace['locations'] = [],
) => ({ type: 'CHECK_OUT_LOCATION_VERFICATION_SUCCESS', payload: { id, name, locations } }) as const;

export const checkInOutLocationVerficationFailed = () =>
  ({ type: 'CHECK_IN_OUT_LOCATION_VERFICATION_FAILED' }) as const;

/** Checks in, after a photo of the face where the rules ask for one. */
export const checkInAction = ({
  locationMocked = false,
  attachments = [],
  isAuthFlex = false,
  projectId = null,
  ...attempt
}: WithoutPhoto<CheckInAttempt>) =>
  ({
    type: 'CHECK_IN_ATTEMPT',
    payload: { ...attempt, locationMocked, attachments, isAuthFlex, projectId },
  }) as const;

export const checkInActionSubmit = (payload: CheckInAttempt & Told) =>
  ({ type: 'CHECK_IN_ATTEMPT_SUBMIT', payload }) as const;

export const checkInSuccess = (check_in_id: string | null) =>
  ({ type: 'CHECK_IN_SUCCESS', payload: { check_in_id } }) as const;

export const checkInFailed = () => ({ type: 'CHECK_IN_FAILED' }) as const;

export const checkOutAction = ({
  locationMocked = false,
  attachments = [],
  isAuthFlex = false,
  ...attempt
}: WithoutPhoto<CheckOutAttempt>) =>
  ({ type: 'CHECK_OUT_ATTEMPT', payload: { ...attempt, locationMocked, attachments, isAuthFlex } }) as const;

export const checkOutActionSubmit = (payload: CheckOutAttempt & Told) =>
  ({ type: 'CHECK_OUT_ATTEMPT_SUBMIT', payload }) as const;

export const checkOutSuccess = (check_in_id: string | null) =>
  ({ type: 'CHECK_OUT_SUCCESS', payload: { check_in_id } }) as const;

export const checkOutFailed = () => ({ type: 'CHECK_OUT_FAILED' }) as const;

export const showDoYouWantToCheckInAlert = () => ({ type: 'SHOW_DO_YOU_WANT_TO_CHECK_IN_ALERT' }) as const;

export const hideDoYouWantToCheckInAlert = () => ({ type: 'HIDE_DO_YOU_WANT_TO_CHECK_IN_ALERT' }) as const;

/** Closes the check-in and the check-out dialog. */
export const hideCheckInOutAlert = () => ({ type: 'HIDE_CHECK_IN_OUT_ALERT' }) as const;

/** Stops a sign-out at an open check-in. `signOutAgain` runs once the user has checked out from here. */
export const showPleaseCheckOutBeforeSingingOutAlert = (signOutAgain: () => void) =>
  ({ type: 'SHOW_PLEASE_CHECK_OUT_ALERT', payload: { signOutAgain } }) as const;

export const hidePleaseCheckOutAlert = () => ({ type: 'HIDE_PLEASE_CHECK_OUT_ALERT' }) as const;

/** Several workplaces hold the position: the user says which one. */
export const showCheckInLocationsIntersectAlert = (payload: CheckInPlace[]) =>
  ({ type: 'SHOW_CHECK_IN_INTERSECT_LOCATION_ALERT', payload }) as const;

export const hideCheckInLocationsIntersectAlert = () =>
  ({ type: 'HIDE_CHECK_IN_INTERSECT_LOCATION_ALERT' }) as const;

export const showCheckOutLocationsIntersectAlert = (payload: CheckInPlace[]) =>
  ({ type: 'SHOW_CHECK_OUT_INTERSECT_LOCATION_ALERT', payload }) as const;

export const hideCheckOutLocationsIntersectAlert = () =>
  ({ type: 'HIDE_CHECK_OUT_INTERSECT_LOCATION_ALERT' }) as const;
