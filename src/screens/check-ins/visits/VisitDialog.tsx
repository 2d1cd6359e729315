import { useState } from 'react';
import { Button } from '../../../components/Buttons';
import { SelectModal } from '../../../components/SelectModal';
import { textKey } from '../../../foundation/i18n';
import { hideCheckInOutAlert } from '../../../state/actions';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';
import { Crosshair } from '../icons';
import { Notice } from './Notice';
import { PlaceLine } from './PlaceLine';
import type { ProjectChoice } from './useProject';
import { VisitForm } from './VisitForm';
import { VisitOverlay } from './VisitOverlay';
import type { Way } from './visit';

/** What the store holds in place of a name when no workplace holds the position. */
const NOWHERE = textKey('unspecified location');

export const SignInCheckInAlert = ({ project }: { project: ProjectChoice }) => (
  <VisitDialog way="in" title="Questions form" project={project} />
);

export const SignInCheckOutAlert = () => <VisitDialog way="out" caption={textKey('Checking Out From')} />;

interface VisitDialogProps {
  way: Way;
  title?: string;
  caption?: string;
  project?: ProjectChoice;
}

/** The check-in or check-out at the workplace that holds the position, or away from all of them. */
function VisitDialog({ way, title, caption, project }: VisitDialogProps) {
  const dispatch = useAppDispatch();
  const { location_id, location_name, checkInOutLocations } = useAppSelector(
    ({ user }) => user.checkInOutsInfo,
  );
  const [subLocationId, setSubLocationId] = useState<string | null>(null);
  const isNowhere = location_name.toLowerCase() === NOWHERE;
  const [isWarned, setWarned] = useState(!isNowhere);
  const close = () => dispatch(hideCheckInOutAlert());

  return (
    <VisitOverlay title={title} caption={caption} onClose={close}>
      {isWarned ? (
        <VisitForm
          way={way}
          place={{ location_id, sub_location_id: subLocationId }}
          project={project}
          onClose={close}
        >
          <PlaceLine caption={caption} name={location_name} />
          {checkInOutLocations.length > 0 && (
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
      ) : (
        <>
          <Notice
            Icon={Crosshair}
            msg="Your Current Location Does Not Match Any Of The Locations In the System"
          />
          <Button title="Continue" onPress={() => setWarned(true)} />
        </>
      )}
    </VisitOverlay>
  );
}
