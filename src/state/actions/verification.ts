/**
 * Builds the actions that ask for a phone or email verification and report its outcome. The
 * outcomes carry no payload, so they don't tell which number or address they concern.
 */
export const sendPhoneVerificationAction = (
  phone: string | null = null,
  force_send: boolean | null = false,
  send_via?: string | null,
) => ({ type: 'SEND_PHONE_VERIFICATION_ATTEMPT', payload: { phone, force_send, send_via } }) as const;

export const sendPhoneVerificationSuccess = () => ({ type: 'SEND_PHONE_VERIFICATION_SUCCESS' }) as const;

export const sendPhoneVerificationFailed = () => ({ type: 'SEND_PHONE_VERIFICATION_FAILED' }) as const;

/**
 * Defaults replace only undefined: an omitted `force_send` becomes false, an explicit null stays
 * null.
 */
export const sendEmailVerificationAction = (
  email: string | null = null,
  force_send: boolean | null = false,
) => ({ type: 'SEND_EMAIL_VERIFICATION_ATTEMPT', payload: { email, force_send } }) as const;

export const sendEmailVerificationSuccess = () => ({ type: 'SEND_EMAIL_VERIFICATION_SUCCESS' }) as const;

export const sendEmailVerificationFailed = () => ({ type: 'SEND_EMAIL_VERIFICATION_FAILED' }) as const;
