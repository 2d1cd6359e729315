import { View } from 'react-native';
import { FormCheckBox } from '../../../components/FormCheckBox';
import { Labelled } from '../../../components/Labelled';
import { PlaceChoice, placeOptions, type Workplace } from '../../../components/PlaceChoice';
import { PRIVILEGES } from '../../../foundation/privileges';
import type { InputProps } from './inputs';
import { Required } from './Required';
import type { Workplaces } from './requestForm';

/** Where one may sign in and out, each with the privilege that it takes to ask for it. */
export const workPlaceSettingOptionsTest = placeOptions(
  ['default_office_location'],
  ['ANY_PLACE', PRIVILEGES.ALLOW_SELECT_ANY_LOCATION_FOR_REQUEST],
  ['ALL_COMPANY_WORKPLACES', PRIVILEGES.ALLOW_SELECT_ANY_WORK_PLACE_IN_COMPANY_FOR_REQUEST],
  ['DEFAULT', PRIVILEGES.ALLOW_SELECT_SPECIFIC_WORK_PLACE_FOR_REQUEST],
);

interface ShiftPlacesProps {
  places: Workplaces;
  change?: (details: Partial<Workplaces>) => void;
  missing?: InputProps['missing'];
  /** On flexible hours people clock in and out. */
  isFlex: boolean;
  isLocked: boolean;
  workPlaces: readonly (Workplace | null)[] | null | undefined;
}

/** Where the employee may sign in to a shift, and where out of it. */
export function ShiftPlaces({
  places,
  change = () => {},
  missing = [],
  isFlex,
  isLocked,
  workPlaces,
}: ShiftPlacesProps) {
  const { workplace_setting_identical: isSame } = places;

  return (
    <>
      <Labelled label="Locations">
        <View>
          <PlaceChoice
            name="Locations"
            setting={places.workplace_setting}
            ids={places.additional_work_places}
            onSetting={(setting) => change({ workplace_setting: setting })}
            onIds={(ids) => change({ additional_work_places: ids })}
            options={workPlaceSettingOptionsTest}
            {...{ isLocked, workPlaces }}
          />
          <Required field="input.additional_work_places" missing={missing} />
        </View>
      </Labelled>
      <Labelled label={isFlex ? 'clock out loactions' : 'sign out Locations'}>
        <View>
          <FormCheckBox
            title={
              isFlex ? 'Apply the same settings to clocking out' : 'Apply the same settings to signing out'
            }
            value={isSame}
            disabled={isLocked}
            onPress={() => change({ workplace_setting_identical: isSame ? 0 : 1 })}
          />
          {!isSame && (
            <PlaceChoice
              name={isFlex ? 'clock out loactions' : 'sign out Locations'}
              setting={places.workplace_setting_signout}
              ids={places.additional_work_places_signout}
              onSetting={(setting) => change({ workplace_setting_signout: setting })}
              onIds={(ids) => change({ additional_work_places_signout: ids })}
              options={workPlaceSettingOptionsTest}
              {...{ isLocked, workPlaces }}
            />
          )}
          <Required field="input.additional_work_places_signout" missing={missing} />
        </View>
      </Labelled>
    </>
  );
}
