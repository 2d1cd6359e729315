import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Crosshair, MapMarkerOff } from '@/components/icons/signs';
import { Button } from '@/components/press/Buttons';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import type { StoreAction } from '@/state/actions';
import {
  hideCheckInInvalidLocationAlert,
  hideCheckInOutAlert,
  hideCheckOutInvalidLocationAlert,
} from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { Notice } from './Notice';
import { PlaceLine } from './PlaceLine';
import type { ProjectChoice } from './useProject';
import { VisitForm } from './VisitForm';
import type { Way } from './visit';

/** What the store holds in place of a name when no workplace holds the position. */
const NOWHERE = textKey('unspecified location');

const warnings = {
  nowhere: {
    Icon: Crosshair,
    msg: textKey('Your Current Location Does Not Match Any Of The Locations In the System'),
  },
  elsewhere: {
    Icon: MapMarkerOff,
    msg: textKey('Your current location is outside the location selected'),
  },
};

export const SignInCheckInAlert = ({ project }: { project: ProjectChoice }) => (
  <VisitDialog way="in" title="Questions form" project={project} />
);

export const SignInCheckOutAlert = () => <VisitDialog way="out" caption={textKey('Checking Out From')} />;

export const CheckInInvalidLocationAlert = () => (
  <VisitDialog
    way="in"
    caption={textKey('Checking In From')}
    endElsewhere={hideCheckInInvalidLocationAlert}
  />
);

export const CheckOutInvalidLocationAlert = () => (
  <VisitDialog
    way="out"
    caption={textKey('Checking Out From')}
    endElsewhere={hideCheckOutInvalidLocationAlert}
  />
);

interface VisitDialogProps {
  way: Way;
  title?: string;
  caption?: string;
  project?: ProjectChoice;
  /** The user is away from the workplace that was chosen before. This action ends it, and opens the usual dialog again. */
  endElsewhere?: () => StoreAction;
}

/** The check-in or check-out at the workplace that holds the position, or away from all of them. */
function VisitDialog({ way, title, caption, project, endElsewhere }: VisitDialogProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { location_id, location_name, checkInOutLocations } = useAppSelector(
    ({ user }) => user.checkInOutsInfo,
  );
  const [subLocationId, setSubLocationId] = useState<string | null>(null);
  const isNowhere = location_name.toLowerCase() === NOWHERE;
  const [isWarned, setWarned] = useState(!isNowhere);
  const isElsewhere = endElsewhere !== undefined;

  function close() {
    if (endElsewhere) dispatch(endElsewhere());
    dispatch(hideCheckInOutAlert());
  }

  return (
    <VisitForm
      way={way}
      title={title}
      label={caption}
      place={{ location_id, sub_location_id: subLocationId }}
      project={project}
      onClose={close}
      first={
        !isWarned && {
          content: <Notice {...warnings[isElsewhere ? 'elsewhere' : 'nowhere']} />,
          button: <Button title="Continue" onPress={() => setWarned(true)} />,
        }
      }
    >
      <PlaceLine caption={caption} name={isNowhere ? t(NOWHERE) : location_name} />
      {!isElsewhere && checkInOutLocations.length > 0 && (
        <SelectModal
          label="Choose Sub Location"
          data={checkInOutLocations}
          optionLabel="name"
          optionVal="id"
          value={subLocationId}
          onChange={setSubLocationId}
        />
      )}
    </VisitForm>
  );
}
