/*
 * Shows the visit form for a check-in or check-out away from the chosen workplace. Two thin
 * components set the direction, the caption and the hiding action; the shared dialog reads the
 * location from the store. If a real location was chosen, the user first sees a warning and must
 * press on to reach the form.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MapMarkerOff } from '@/components/icons/signs';
import { Button } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { Notice } from '@/screens/check-ins/visits/Notice';
import { PlaceLine } from '@/screens/check-ins/visits/PlaceLine';
import { NOWHERE } from '@/screens/check-ins/visits/VisitDialog';
import { VisitForm } from '@/screens/check-ins/visits/VisitForm';
import type { Way } from '@/screens/check-ins/visits/visit';
import type { StoreAction } from '@/state/actions';
import { hideCheckInOutAlert } from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import {
  hideCheckInInvalidLocationAlert,
  hideCheckOutInvalidLocationAlert,
} from '@/state/unsent/actions/checkIns';

/** Drawn while `isCheckInLocationInvalid`. */
export const CheckInInvalidLocationAlert = () => (
  <InvalidLocationDialog
    way="in"
    caption={textKey('Checking In From')}
    hide={hideCheckInInvalidLocationAlert}
  />
);

/** Drawn while `isCheckOutLocationInvalid`. */
export const CheckOutInvalidLocationAlert = () => (
  <InvalidLocationDialog
    way="out"
    caption={textKey('Checking Out From')}
    hide={hideCheckOutInvalidLocationAlert}
  />
);

interface InvalidLocationDialogProps {
  way: Way;
  caption: string;
  /** The action that closes it, and opens the usual dialog again. */
  hide: () => StoreAction;
}

/** The check-in or check-out away from the workplace that was chosen before. */
function InvalidLocationDialog({ way, caption, hide }: InvalidLocationDialogProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { location_id, location_name } = useAppSelector(({ user }) => user.checkInOutsInfo);
  // The name is put in lower case for this, so `NOWHERE` has to be in lower case as well.
  const isNowhere = location_name.toLowerCase() === NOWHERE;
  // Without a chosen location there is nothing to be outside of, so the warning counts as given.
  // This is only the first value: a location that changes later does not bring the warning back.
  const [isWarned, setWarned] = useState(!isNowhere);

  function close() {
    // The order matters: `hide` opens the usual dialog again, and the second action then closes
    // that one too.
    dispatch(hide());
    dispatch(hideCheckInOutAlert());
  }

  return (
    <VisitForm
      way={way}
      label={caption}
      place={{ location_id, sub_location_id: null }}
      onClose={close}
      first={
        !isWarned && {
          content: (
            <Notice Icon={MapMarkerOff} msg="Your current location is outside the location selected" />
          ),
          button: <Button title="Continue" onPress={() => setWarned(true)} />,
        }
      }
    >
      <PlaceLine caption={caption} name={isNowhere ? t(NOWHERE) : location_name} />
    </VisitForm>
  );
}
