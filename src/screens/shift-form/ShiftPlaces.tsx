/*
 * Lets the user choose where a shift is worked, where it is ended and which location is its
 * default. All values are read from the form and written back through change, one field at a time.
 * Whether it is a request picks the list of settings and, together with fixed hours, decides if
 * the extra office switches appear. The default location is offered through defaultLocations, the
 * same filter that AssignmentWorkPlaces uses.
 */
import { View } from 'react-native';
import { Card } from '../../components/Card';
import { FormCheckBox } from '../../components/FormCheckBox';
import { Labelled } from '../../components/Labelled';
import { PlaceChoice, placeOptions, type Workplace } from '../../components/PlaceChoice';
import { RecordSelect } from '../../components/select/RecordSelect';
import { PRIVILEGES } from '../../foundation/privileges';
import { defaultLocations } from './AssignmentWorkPlaces';
import type { ShiftSection } from './ShiftSection';
import { OFFICE, officeSwitches } from './shiftForm';

/**
 * Both lists have the same four settings in the same order and differ in the privileges paired
 * with them: those for requests or those for assignments. A setting added to one needs its
 * counterpart in the other to be offered in both cases.
 */
const options = {
  request: placeOptions(
    ['default_office_location'],
    ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_ASSIGN_ANY_WORK_PLACE_IN_COMPANY_FOR_REQUEST],
    ['ANY_PLACE', PRIVILEGES.ALLOW_ASSIGN_ANY_LOCATION_FOR_REQUEST],
    ['DEFAULT', PRIVILEGES.ALLOW_ASSIGN_SPECIFIC_WORK_PLACE_FOR_REQUEST],
  ),
  plan: placeOptions(
    ['default_office_location'],
    ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_ASSIGNMENTS],
    ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_ASSIGNMENTS],
    ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_ASSIGNMENTS],
  ),
};

interface ShiftPlacesProps extends ShiftSection {
  workPlaces: readonly (Workplace | null)[] | null | undefined;
  /**
   * Picks between the two lists of options; for fixed hours it also brings in the office switches.
   */
  isRequest: boolean;
}

/** Where the shift is worked. */
export function ShiftPlaces({ form, change, isFlex, errors, workPlaces, isRequest }: ShiftPlacesProps) {
  // The form keeps this as a number, and just 1 means the same. With 0 or no value the sign-out
  // choice is shown, and the check box writes 1 or 0 rather than true or false.
  const isSame = form.workplace_setting_identical === 1;
  // One object for both choices, so that the sign-out side can't offer other settings than the
  // first.
  const choice = { options: options[isRequest ? 'request' : 'plan'], workPlaces, allowBP: true };
  // A shift that is planned takes no such settings along.
  const hasSwitches = isRequest && !isFlex;
  // Used as the label of the section and as the name of the choice within it, so that both say the
  // same.
  const signOutLabel = isFlex ? 'clock out loactions' : 'sign out Locations';

  // Each side has its own condition for the switches: its setting must be OFFICE, and those for
  // signing out also need a setting of their own, so they go once the box is ticked. The default
  // location is left out for OFFICE. With 'ANY_PLACE', for instance, the switches are gone and the
  // select appears. Parts that disappear aren't emptied here; their values stay with the form.
  return (
    <Card>
      <Labelled label="Locations">
        <View>
          <PlaceChoice
            {...choice}
            name="Locations"
            setting={form.workplace_setting}
            onSetting={(setting) => change({ workplace_setting: setting })}
            ids={form.additional_work_places}
            onIds={(ids) => change({ additional_work_places: ids })}
            error={errors.workplace_setting ?? errors.additional_work_places}
          />

          {hasSwitches && form.workplace_setting === OFFICE && (
            <OfficeSwitches of="signIn" form={form} change={change} />
          )}
        </View>
      </Labelled>
      <Labelled label={signOutLabel}>
        <View>
          <FormCheckBox
            title={
              isFlex ? 'Apply the same settings to clocking out' : 'Apply the same settings to signing out'
            }
            value={isSame}
            onPress={() => change({ workplace_setting_identical: isSame ? 0 : 1 })}
          />
          {!isSame && (
            <PlaceChoice
              {...choice}
              name={signOutLabel}
              placeholder="select sign out locations"
              setting={form.workplace_setting_signout}
              onSetting={(setting) => change({ workplace_setting_signout: setting })}
              ids={form.additional_work_places_signout}
              onIds={(ids) => change({ additional_work_places_signout: ids })}
              error={errors.workplace_setting_signout ?? errors.additional_work_places_signout}
            />
          )}
          {hasSwitches && !isSame && form.workplace_setting_signout === OFFICE && (
            <OfficeSwitches of="signOut" form={form} change={change} />
          )}
        </View>
      </Labelled>
      {form.workplace_setting !== OFFICE && (
        <RecordSelect
          label="default location"
          data={defaultLocations(workPlaces, form.workplace_setting, form.additional_work_places)}
          searchable
          placeholder="select default location"
          error={errors.space_id}
          value={form.space_id}
          onChange={(id) => change({ space_id: id })}
        />
      )}
    </Card>
  );
}

/**
 * Takes just the form and its change function from the section, as the switches show no errors.
 */
interface OfficeSwitchesProps extends Pick<ShiftSection, 'form' | 'change'> {
  of: keyof typeof officeSwitches;
}

/**
 * Draws one check box for each entry of officeSwitches on the given side. The entry's field is at
 * once the React key, the value that is read and the name under which the flipped value is
 * written, so it must name a field of the form and occur once per side. A field without a value
 * becomes true at the first press.
 */
const OfficeSwitches = ({ of, form, change }: OfficeSwitchesProps) =>
  officeSwitches[of].map(({ field, title }) => (
    <FormCheckBox
      key={field}
      title={title}
      value={form[field]}
      onPress={() => change({ [field]: !form[field] })}
    />
  ));
