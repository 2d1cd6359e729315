import { useState } from 'react';
import { MapMarker } from '@/components/icons/signs';
import { colors } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { StoreAction } from '@/state/actions';
import {
  hideCheckInLocationsIntersectAlert,
  hideCheckOutLocationsIntersectAlert,
} from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { Notice } from './Notice';
import { PlaceLine } from './PlaceLine';
import type { ProjectChoice } from './useProject';
import { VisitForm } from './VisitForm';
import type { Way } from './visit';

export const CheckInLocationsIntersectAlert = ({ project }: { project: ProjectChoice }) => (
  <IntersectDialog
    way="in"
    caption={textKey('Checking In From')}
    project={project}
    hide={hideCheckInLocationsIntersectAlert}
  />
);

export const CheckOutLocationsIntersectAlert = () => (
  <IntersectDialog
    way="out"
    title="Locations"
    caption={textKey('Checking Out From')}
    hide={hideCheckOutLocationsIntersectAlert}
  />
);

interface IntersectDialogProps {
  way: Way;
  title?: string;
  caption: string;
  project?: ProjectChoice;
  /** The action that closes the dialog. */
  hide: () => StoreAction;
}

/** The check-in or check-out where several workplaces hold the position: first the user says which one. */
function IntersectDialog({ way, title, caption, project, hide }: IntersectDialogProps) {
  const dispatch = useAppDispatch();
  const places = useAppSelector(({ user }) => user.intersectedLocationsOptions);
  const [placeId, setPlaceId] = useState(places[0]?.id ?? null);
  const [subLocationId, setSubLocationId] = useState<string | null>(null);
  const [isConfirmed, setConfirmed] = useState(false);
  const close = () => dispatch(hide());
  const place = places.find(({ id }) => id === placeId);
  const subLocations = withoutGaps(place?.locations);
  // A workplace without sub-locations is enough by itself.
  const isChosen = place !== undefined && (subLocationId !== null || subLocations.length === 0);

  function handleChangeLocation(id: string | null) {
    setPlaceId(id);
    if (id !== placeId) setSubLocationId(null);
  }

  return (
    <VisitForm
      way={way}
      title={title}
      label={caption}
      place={{ location_id: placeId, sub_location_id: subLocationId }}
      project={project}
      onClose={close}
      first={
        !isConfirmed && {
          content: (
            <>
              <Notice
                Icon={MapMarker}
                msg="Your current location matches with more than one location, please choose a location from the following locations"
              />
              <SelectModal
                searchable
                label="Choose Location"
                placeholder="select location"
                data={places}
                optionLabel="name"
                optionVal="id"
                value={placeId}
                onChange={handleChangeLocation}
              />
              {subLocations.length > 0 && (
                <SelectModal
                  searchable
                  label="Choose Sub Location"
                  placeholder="select location"
                  data={subLocations}
                  optionLabel="name"
                  optionVal="id"
                  value={subLocationId}
                  onChange={setSubLocationId}
                />
              )}
            </>
          ),
          button: (
            <Button
              title="Confirm"
              backgroundColor={colors.successText}
              color="#fff"
              disabled={!isChosen}
              onPress={() => setConfirmed(true)}
            />
          ),
        }
      }
    >
      <PlaceLine caption={caption} name={place?.name} />
    </VisitForm>
  );
}
