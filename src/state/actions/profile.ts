import type { MonthFilter } from '@/api/wrappers/month';
import type { AttendanceRecord, UserProfile } from '../types';

/**
 * Fetches the own profile, with the attendance records of a month unless it is asked for the mini roster; `isQuiet` where
 * nobody waits for it: nothing shows that it is on its way, nor that it failed.
 */
export const fetchProfileAction = (
  filter: MonthFilter | null = null,
  fromMiniRoster = false,
  isQuiet = false,
) => ({ type: 'FETCH_PROFILE_ATTEMPT', payload: { filter, fromMiniRoster, isQuiet } }) as const;

export const fetchProfileSuccess = (payload: UserProfile) =>
  ({ type: 'FETCH_PROFILE_SUCCESS', payload }) as const;

export const fetchProfileFailed = () => ({ type: 'FETCH_PROFILE_FAILED' }) as const;

/** The schedule answer knows the newest setting of the attendance profile. */
export const setMultipleCheckIns = (payload: boolean | null) =>
  ({ type: 'FETCH_ATT_PROFILE_DATA', payload }) as const;

export const fetchAttendanceRecordsAction = (payload: { from: string; to: string }) =>
  ({ type: 'FETCH_ATTENDANCE_RECORDS_ATTEMPT', payload }) as const;

export const fetchAttendanceRecordsSuccessAction = (payload: AttendanceRecord[]) =>
  ({ type: 'FETCH_ATTENDANCE_RECORDS_SUCCESS', payload }) as const;

export const fetchAttendanceRecordsFailed = () => ({ type: 'FETCH_ATTENDANCE_RECORDS_FAILED' }) as const;

/** The service may have recorded a sign-in, a sign-out or a break: open pages about the days fetch again. */
export const attendanceRecorded = () => ({ type: 'ATTENDANCE_RECORDED' }) as const;

/** Opens the dialog that changes the profile picture. */
export const showAlertAction = () => ({ type: 'SHOW_ALERT' }) as const;

export const hideAlertAction = () => ({ type: 'HIDE_ALERT' }) as const;

/** Takes a picked picture: its base64 data and its whole type, such as "image/png". */
export const updateImageAction = ({ data, mime }: { data: string; mime: string }) =>
  ({ type: 'UPDATE_IMAGE_ATTEMPT', payload: { data, ext: mime.split('/')[1] } }) as const;

export const updateUserImageSuccess = (payload: { user: UserProfile }) =>
  ({ type: 'UPDATE_IMAGE_SUCCESS', payload }) as const;

export const updateUserImageFailed = () => ({ type: 'UPDATE_IMAGE_FAILED' }) as const;

export const removeUserImageAction = () => ({ type: 'REMOVE_IMAGE_ATTEMPT' }) as const;

export const removeUserImageSuccess = (payload: UserProfile) =>
  ({ type: 'REMOVE_IMAGE_SUCCESS', payload }) as const;

export const removeUserImageFailed = () => ({ type: 'REMOVE_IMAGE_FAILED' }) as const;

export const updateUserLocaleAction = (user_id: string, locale: string) =>
  ({ type: 'UPDTAE_USER_LOCALE_ATTEMPT', payload: { user_id, locale } }) as const;

export const updateUserLocaleSuccess = (user: UserProfile) =>
  ({ type: 'UPDTAE_USER_LOCALE_SUCCESS', payload: { user } }) as const;

export const updateUserLocaleFailed = () => ({ type: 'UPDTAE_USER_LOCALE_FAILED' }) as const;
