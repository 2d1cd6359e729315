import { StyleSheet, View } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { type Chosen, isOptionDisabled, placeSettings, type ShiftPlaces } from './shiftForm';

interface PlaceFieldsProps {
  places: ShiftPlaces;
  change: (changes: Partial<ShiftPlaces>) => void;
  locations: readonly Chosen[];
  /** Marks what is missing. */
  isChecked: boolean;
}

const signingIn = {
  label: textKey('Employee can additionally sign in From'),
  setting: 'workplace_setting',
  listed: 'additional_work_places',
} as const;

const signingOut = {
  label: textKey('Employee can additionally sign out From'),
  setting: 'workplace_setting_signout',
  listed: 'additional_work_places_signout',
} as const;

/** Where a shift may be worked besides the employee's own places. */
export function PlaceFields({ places, change, locations, isChecked }: PlaceFieldsProps) {
  const isSame = places.workplace_setting_identical;
  const shown = isSame ? [signingIn] : [signingIn, signingOut];
  const named = { optionLabel: 'name', optionVal: 'id' } as const;

  return (
    <>
      {shown.map(({ label, setting, listed }) => (
        <View key={setting} style={styles.setting}>
          <SelectModal
            {...named}
            label={label}
            placeholder="select location"
            data={placeSettings}
            skipLocalization={false}
            isOptionDisabled={isOptionDisabled}
            value={placeSettings.find(({ id }) => id === places[setting])?.id}
            onChange={(id) => id && change({ [setting]: id })}
          />
          {places[setting] === 'DEFAULT' && (
            <SelectModal
              {...named}
              label="Additional Workplaces"
              data={locations}
              searchable
              isMultiple
              onChangeReturnOptionObject
              value={places[listed]}
              onChange={(chosen) => change({ [listed]: chosen.map(({ id, name }) => ({ id, name })) })}
            />
          )}
          {setting === 'workplace_setting' && (
            <FormCheckBox
              title="apply the same settings when signing out"
              value={isSame}
              onPress={() => change({ workplace_setting_identical: !isSame })}
            />
          )}
        </View>
      ))}
      <RecordSelect
        label="default location"
        placeholder="select location"
        data={locations}
        searchable
        isWrong={isChecked && !places.space_id}
        value={places.space_id}
        onChange={(id) => change({ space_id: id })}
      />
    </>
  );
}

const styles = StyleSheet.create({ setting: { gap: 12 } });
