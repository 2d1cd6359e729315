import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Crosshair } from '@/components/icons/signs';
import { Button } from '@/components/press/Buttons';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { hideCheckInOutAlert } from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { Notice } from './Notice';
import { PlaceLine } from './PlaceLine';
import type { ProjectChoice } from './useProject';
import { VisitForm } from './VisitForm';
import type { Way } from './visit';

/** What the store holds in place of a name when no workplace holds the position. */
export const NOWHERE = textKey('unspecified location');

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
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { location_id, location_name, checkInOutLocations } = useAppSelector(
    ({ user }) => user.checkInOutsInfo,
  );
  const [subLocationId, setSubLocationId] = useState<string | null>(null);
  const isNowhere = location_name.toLowerCase() === NOWHERE;
  const [isWarned, setWarned] = useState(!isNowhere);

  return (
    <VisitForm
      way={way}
      title={title}
      label={caption}
      place={{ location_id, sub_location_id: subLocationId }}
      project={project}
      onClose={() => dispatch(hideCheckInOutAlert())}
      first={
        !isWarned && {
          content: (
            <Notice
              Icon={Crosshair}
              msg="Your Current Location Does Not Match Any Of The Locations In the System"
            />
          ),
          button: <Button title="Continue" onPress={() => setWarned(true)} />,
        }
      }
    >
      <PlaceLine caption={caption} name={isNowhere ? t(NOWHERE) : location_name} />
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
  );
}
