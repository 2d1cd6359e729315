import { View } from 'react-native';
import { Card } from '../../components/Card';
import { FieldError } from '../../components/FieldError';
import { FormCheckBox } from '../../components/FormCheckBox';
import { Labelled } from '../../components/Labelled';
import { PlaceChoice, placeOptions, type Workplace } from '../../components/PlaceChoice';
import { SelectModal } from '../../components/select/SelectModal';
import { colors } from '../../components/styles';
import { PRIVILEGES } from '../../foundation/privileges';
import { defaultLocations } from './AssignmentWorkPlaces';
import type { ShiftSection } from './ShiftSection';
import { OFFICE, officeSwitches } from './shiftForm';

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
  isRequest: boolean;
}

/** Where the shift is worked. */
export function ShiftPlaces({ form, change, isFlex, errors, workPlaces, isRequest }: ShiftPlacesProps) {
  const isSame = form.workplace_setting_identical === 1;
  const choice = { options: options[isRequest ? 'request' : 'plan'], workPlaces, allowBP: true };
  // A shift that is planned takes no such settings along.
  const hasSwitches = isRequest && !isFlex;
  const signOutLabel = isFlex ? 'clock out loactions' : 'sign out Locations';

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
            isWrong={Boolean(errors.additional_work_places)}
          />
          <FieldError>{errors.workplace_setting ?? errors.additional_work_places}</FieldError>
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
              isWrong={Boolean(errors.additional_work_places_signout)}
            />
          )}
          <FieldError>{errors.workplace_setting_signout ?? errors.additional_work_places_signout}</FieldError>
          {hasSwitches && !isSame && form.workplace_setting_signout === OFFICE && (
            <OfficeSwitches of="signOut" form={form} change={change} />
          )}
        </View>
      </Labelled>
      {form.workplace_setting !== OFFICE && (
        <View>
          <SelectModal
            label="default location"
            data={defaultLocations(workPlaces, form.workplace_setting, form.additional_work_places)}
            optionLabel="name"
            optionVal="id"
            searchable
            placeholder="select default location"
            borderColor={errors.space_id ? colors.danger : undefined}
            value={form.space_id}
            onChange={(id) => id && change({ space_id: id })}
          />
          <FieldError>{errors.space_id}</FieldError>
        </View>
      )}
    </Card>
  );
}

interface OfficeSwitchesProps extends Pick<ShiftSection, 'form' | 'change'> {
  of: keyof typeof officeSwitches;
}

const OfficeSwitches = ({ of, form, change }: OfficeSwitchesProps) =>
  officeSwitches[of].map(({ field, title }) => (
    <FormCheckBox
      key={field}
      title={title}
      value={form[field]}
      onPress={() => change({ [field]: !form[field] })}
    />
  ));
