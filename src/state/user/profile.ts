import type { Patches } from '../patches';

export const profileFields = {
  fetchingProfileStatus: false,
  updateLocaleLoading: false,
  /** The dialog that changes the profile picture is open. */
  showAlert: false,
  updateProfileImageAttempt: false,
  removeProfileImageAttempt: false,
};

const pictureDone = () => ({
  showAlert: false,
  updateProfileImageAttempt: false,
  removeProfileImageAttempt: false,
});

export const profilePatches: Patches<typeof profileFields> = {
  FETCH_PROFILE_ATTEMPT: ({ payload }, { fetchingProfileStatus }) => ({
    fetchingProfileStatus: fetchingProfileStatus || !payload.isQuiet,
  }),
  FETCH_PROFILE_SUCCESS: () => ({ fetchingProfileStatus: false }),
  FETCH_PROFILE_FAILED: () => ({ fetchingProfileStatus: false }),
  UPDTAE_USER_LOCALE_ATTEMPT: () => ({ updateLocaleLoading: true }),
  UPDTAE_USER_LOCALE_SUCCESS: () => ({ updateLocaleLoading: false }),
  UPDTAE_USER_LOCALE_FAILED: () => ({ updateLocaleLoading: false }),
  SHOW_ALERT: () => ({ showAlert: true }),
  HIDE_ALERT: () => ({ showAlert: false }),
  UPDATE_IMAGE_ATTEMPT: () => ({ updateProfileImageAttempt: true }),
  UPDATE_IMAGE_SUCCESS: pictureDone,
  UPDATE_IMAGE_FAILED: pictureDone,
  REMOVE_IMAGE_ATTEMPT: () => ({ removeProfileImageAttempt: true }),
  REMOVE_IMAGE_SUCCESS: pictureDone,
  // The dialog stays open for another try.
  REMOVE_IMAGE_FAILED: () => ({ removeProfileImageAttempt: false }),
};
