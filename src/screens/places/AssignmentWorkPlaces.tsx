import { StyleSheet, View } from 'react-native';
import { RecordSelect } from '@/components/select/RecordSelect';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { placeOptions, type Workplaces } from './PlaceChoice';
import { PlaceFields } from './PlaceFields';
import { defaultLocations, offeredLocation, type SignPlaces, withOfferedLocation } from './signPlaces';

const workPlaceSettingOptionsTest = placeOptions(
  [DEFAULT_OFFICE],
  ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_ASSIGNMENTS],
  ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_ASSIGNMENTS],
  ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS],
);

const texts = {
  signIn: textKey('Employee can sign in from'),
  same: textKey('Apply the same settings when signing out'),
  signOut: textKey('Employee can sign out from'),
};

interface AssignmentWorkPlacesProps {
  places: Partial<SignPlaces>;
  change: (places: Partial<SignPlaces>) => void;
  workPlaces: Workplaces;
  /** What is wrong, by field. */
  errors?: Partial<Record<keyof SignPlaces, string>>;
  /** Work on a day off has no default location. */
  isDayOff?: boolean;
}

/** Where an employee may sign in and out, for an assignment or for one of its alternatives. */
export function AssignmentWorkPlaces({
  places,
  change,
  workPlaces,
  errors = {},
  isDayOff = false,
}: AssignmentWorkPlacesProps) {
  return (
    <View style={styles.places}>
      <PlaceFields
        places={places}
        change={(changes) => {
          const next = { ...places, ...changes };
          change({
            ...changes,
            space_id: isDayOff ? offeredLocation(next) : withOfferedLocation(next).space_id,
          });
        }}
        texts={texts}
        options={workPlaceSettingOptionsTest}
        workPlaces={workPlaces}
        allowBP
        errors={errors}
      />
      {!isDayOff && places.employeeCanSignInFrom !== DEFAULT_OFFICE && (
        <RecordSelect
          data={defaultLocations(workPlaces, places)}
          searchable
          placeholder="select default location"
          error={errors.space_id}
          value={places.space_id}
          onChange={(id) => change({ space_id: id })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ places: { gap: 8 } });
