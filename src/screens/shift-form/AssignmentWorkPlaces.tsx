/*
 * Lets the user choose where an employee may sign in and out, and the default location that goes
 * with it. The places belong to the parent; each edit runs through the inner change function,
 * which has the default location worked out anew from the places as they will be after the edit,
 * then reports both together. The offices offered as default location come from defaultLocations,
 * which depends on the sign-in side only.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { PlaceChoice, placeOptions, type Workplace } from '@/components/form/PlaceChoice';
import { sharedStyles } from '@/components/looks/styles';
import { RecordSelect } from '@/components/select/RecordSelect';
import { DEFAULT_OFFICE, workPlaceSettingOptions } from '@/foundation/constants';
import { PRIVILEGES } from '@/foundation/privileges';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type OwnPlaces, offeredLocation } from './alternativeTimings';

/**
 * Built once and used for signing in and signing out alike. Three settings are each paired with a
 * privilege; DEFAULT_OFFICE stands without one.
 */
const workPlaceSettingOptionsTest = placeOptions(
  [DEFAULT_OFFICE],
  ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_ASSIGNMENTS],
  ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_ASSIGNMENTS],
  ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS],
);

interface AssignmentWorkPlacesProps {
  places: OwnPlaces;
  /**
   * Gets only the edited fields plus space_id, not all places, so the receiver has to merge them
   * into what it holds.
   */
  change: (places: OwnPlaces) => void;
  /**
   * May have gaps: defaultLocations drops them for the default location, while PlaceChoice gets
   * the list as it is.
   */
  assignmentOfficesList: readonly (Workplace | null)[] | null | undefined;
  /** What is wrong, by field. */
  errors?: Partial<Record<keyof OwnPlaces, string>>;
  /** Work on a day off has no default location. */
  isDayOff?: boolean;
}

/** The offices among which the default location is chosen: where workplaces are picked one by one, those. */
export const defaultLocations = (
  offices: readonly (Workplace | null)[] | null | undefined,
  setting: string | null | undefined,
  picked: readonly string[] = [],
) =>
  withoutGaps(offices).filter(
    ({ id }) => setting !== workPlaceSettingOptions.DEFAULT || picked.includes(id ?? ''),
  );

/** Where an employee may sign in and out, for an assignment or for one of its alternatives. */
export function AssignmentWorkPlaces({
  places,
  change: changePlaces,
  assignmentOfficesList,
  errors = {},
  isDayOff = false,
}: AssignmentWorkPlacesProps) {
  const { t } = useTranslation();
  // The setting for signing in also decides about the default location below. An unset isSame
  // counts as false, so the sign-out choice is shown until the box is ticked.
  const { employeeCanSignInFrom: signIn = undefined, applySignInFromAsSignOutFrom: isSame } = places;

  // The changes are laid over the current places first, because the location must be judged by the
  // new setting and workplaces. If 'b' is taken out of the picked ['a', 'b'], offeredLocation gets
  // ['a'] and not the old list.
  function change(changes: OwnPlaces) {
    const { employeeCanSignInFrom, signInSpecificWorkPlaces, space_id } = { ...places, ...changes };
    const location = offeredLocation(space_id, employeeCanSignInFrom, signInSpecificWorkPlaces);
    // The location comes last, so that it replaces a space_id within the changes. It goes in the
    // same call as the edit, since a parent that merges into its last rendered row would lose one
    // of two separate calls.
    changePlaces({ ...changes, space_id: location });
  }

  // Shared by both choices, so signing in and signing out offer the same settings and workplaces.
  const choice = { options: workPlaceSettingOptionsTest, workPlaces: assignmentOfficesList, allowBP: true };

  // Each choice has room for one error: that of the setting comes first, that of the picked
  // workplaces only if there is none. The default location is left out for a day off and for
  // DEFAULT_OFFICE. With the setting for workplaces picked one by one it offers just those, so
  // nothing while none is picked; with any other setting, or none yet, it offers all offices.
  return (
    <View style={styles.places}>
      <Text style={sharedStyles.label}>{t('Employee can sign in from')}</Text>
      <PlaceChoice
        {...choice}
        name="Employee can sign in from"
        setting={signIn ?? undefined}
        onSetting={(setting) => change({ employeeCanSignInFrom: setting })}
        ids={places.signInSpecificWorkPlaces}
        onIds={(ids) => change({ signInSpecificWorkPlaces: ids })}
        error={errors.employeeCanSignInFrom ?? errors.signInSpecificWorkPlaces}
      />

      <FormCheckBox
        title="Apply the same settings when signing out"
        value={isSame}
        onPress={() => change({ applySignInFromAsSignOutFrom: !isSame })}
      />
      {!isSame && (
        <>
          <Text style={sharedStyles.label}>{t('Employee can sign out from')}</Text>
          <PlaceChoice
            {...choice}
            name="Employee can sign out from"
            setting={places.employeeCanSignOutFrom ?? undefined}
            onSetting={(setting) => change({ employeeCanSignOutFrom: setting })}
            ids={places.signOutSpecificWorkPlaces}
            onIds={(ids) => change({ signOutSpecificWorkPlaces: ids })}
            error={errors.employeeCanSignOutFrom ?? errors.signOutSpecificWorkPlaces}
          />
        </>
      )}
      {!isDayOff && signIn !== DEFAULT_OFFICE && (
        <RecordSelect
          data={defaultLocations(assignmentOfficesList, signIn, places.signInSpecificWorkPlaces)}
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
