/*
 * Swaps the check-in or check-out dialog for an alert about an invalid location and back. Showing
 * the alert closes the dialog; hiding it opens the dialog again with showChooseAnotherLocation
 * raised, until a verification succeeds or an alert shows again. Check-in and check-out have their
 * own alert and dialog flags but share that one.
 */
import type { Patches } from '../../patches';
import type { CheckInFields } from '../../user/checkIns';

export interface InvalidPlaceFields {
  isCheckInLocationInvalid: boolean;
  isCheckOutLocationInvalid: boolean;
  /** The user was away from the chosen workplace: the dialog opens again for another one. */
  showChooseAnotherLocation: boolean;
}

type Dialogs = Pick<CheckInFields, 'isCheckInAlertVissible' | 'isCheckOutAlertVissible'>;

export const invalidPlacePatches: Patches<InvalidPlaceFields & Dialogs> = {
  // Alert and dialog change in one patch, so no state in between has both open.
  SHOW_CHECK_IN_INVALID_LOCATION_ALERT: () => ({
    isCheckInLocationInvalid: true,
    isCheckInAlertVissible: false,
    showChooseAnotherLocation: false,
  }),
  HIDE_CHECK_IN_INVALID_LOCATION_ALERT: () => ({
    isCheckInLocationInvalid: false,
    isCheckInAlertVissible: true,
    showChooseAnotherLocation: true,
  }),
  CHECK_IN_LOCATION_VERFICATION_SUCCESS: () => ({ showChooseAnotherLocation: false }),

  SHOW_CHECK_OUT_INVALID_LOCATION_ALERT: () => ({
    isCheckOutLocationInvalid: true,
    isCheckOutAlertVissible: false,
    showChooseAnotherLocation: false,
  }),
  HIDE_CHECK_OUT_INVALID_LOCATION_ALERT: () => ({
    isCheckOutLocationInvalid: false,
    isCheckOutAlertVissible: true,
    showChooseAnotherLocation: true,
  }),
  CHECK_OUT_LOCATION_VERFICATION_SUCCESS: () => ({ showChooseAnotherLocation: false }),
};
