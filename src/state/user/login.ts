import type { Patches } from '../patches';

export const loginFields = {
  /** A login is running. */
  isLoading: false,
  /** The service is asked to let go of the current account. */
  isLoggingOut: false,
  sendPhoneVerificationLoading: false,
  sendEmailVerificationLoading: false,
};

export const loginPatches: Patches<typeof loginFields> = {
  LOGING_IN_ATTEMPT: () => ({ isLoading: true }),
  LOGED_IN_FAILED: () => ({ isLoading: false }),
  REMOVE_DEVICE_TOKEN_ATTEMPT: ({ payload }, { isLoggingOut }) => ({
    isLoggingOut: isLoggingOut || payload.logoutFromCurrentAccount,
  }),
  REMOVE_DEVICE_FAILED_TOKEN: () => ({ isLoggingOut: false }),
  SEND_PHONE_VERIFICATION_ATTEMPT: () => ({ sendPhoneVerificationLoading: true }),
  SEND_PHONE_VERIFICATION_SUCCESS: () => ({ sendPhoneVerificationLoading: false }),
  SEND_PHONE_VERIFICATION_FAILED: () => ({ sendPhoneVerificationLoading: false }),
  SEND_EMAIL_VERIFICATION_ATTEMPT: () => ({ sendEmailVerificationLoading: true }),
  SEND_EMAIL_VERIFICATION_SUCCESS: () => ({ sendEmailVerificationLoading: false }),
  SEND_EMAIL_VERIFICATION_FAILED: () => ({ sendEmailVerificationLoading: false }),
};
