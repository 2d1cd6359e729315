/** The position lies outside the workplace that the user had chosen. */
export const showCheckInInvalidLocationAlert = () =>
  ({ type: 'SHOW_CHECK_IN_INVALID_LOCATION_ALERT' }) as const;

export const hideCheckInInvalidLocationAlert = () =>
  ({ type: 'HIDE_CHECK_IN_INVALID_LOCATION_ALERT' }) as const;

export const showCheckOutInvalidLocationAlert = () =>
  ({ type: 'SHOW_CHECK_OUT_INVALID_LOCATION_ALERT' }) as const;

export const hideCheckOutInvalidLocationAlert = () =>
  ({ type: 'HIDE_CHECK_OUT_INVALID_LOCATION_ALERT' }) as const;
