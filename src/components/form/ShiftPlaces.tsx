import type { ReactNode } from 'react';
import { View } from 'react-native';
import { textKey } from '@/foundation/i18n';
import { FormCheckBox } from './FormCheckBox';
import { Labelled } from './Labelled';
import { PlaceChoice, type PlaceChoiceProps } from './PlaceChoice';

/** Where one may sign in to a shift, and out of it. */
export interface SignPlaces {
  workplace_setting: string;
  additional_work_places: string[];
  /** 1: signing out follows the places of signing in. */
  workplace_setting_identical: number;
  workplace_setting_signout: string;
  additional_work_places_signout: string[];
}

type Changes = Partial<SignPlaces> & { workplace_setting_identical?: 0 | 1 };

interface ShiftPlacesProps extends Pick<PlaceChoiceProps, 'options' | 'workPlaces' | 'isLocked' | 'allowBP'> {
  places: SignPlaces;
  change: (changes: Changes) => void;
  /** On flexible hours people clock in and out. */
  isFlex: boolean;
  /** What is wrong with each: translation keys, or texts of the service. */
  errors?: { signIn?: string; signOut?: string };
  /** What else there is to say about each. */
  signInMore?: ReactNode;
  signOutMore?: ReactNode;
}

/** The places of a shift as forms ask for them. */
export function ShiftPlaces({
  places,
  change,
  isFlex,
  errors = {},
  signInMore,
  signOutMore,
  ...choice
}: ShiftPlacesProps) {
  const isSame = Boolean(places.workplace_setting_identical);
  const signOutLabel = isFlex ? textKey('clock out loactions') : textKey('sign out Locations');

  return (
    <>
      <Labelled label="Locations">
        <View>
          <PlaceChoice
            {...choice}
            name="Locations"
            setting={places.workplace_setting}
            onSetting={(setting) => change({ workplace_setting: setting })}
            ids={places.additional_work_places}
            onIds={(ids) => change({ additional_work_places: ids })}
            error={errors.signIn}
          />
          {signInMore}
        </View>
      </Labelled>
      <Labelled label={signOutLabel}>
        <View>
          <FormCheckBox
            title={
              isFlex ? 'Apply the same settings to clocking out' : 'Apply the same settings to signing out'
            }
            value={isSame}
            disabled={choice.isLocked}
            onPress={() => change({ workplace_setting_identical: isSame ? 0 : 1 })}
          />
          {!isSame && (
            <>
              <PlaceChoice
                {...choice}
                name={signOutLabel}
                placeholder="select sign out locations"
                setting={places.workplace_setting_signout}
                onSetting={(setting) => change({ workplace_setting_signout: setting })}
                ids={places.additional_work_places_signout}
                onIds={(ids) => change({ additional_work_places_signout: ids })}
                error={errors.signOut}
              />
              {signOutMore}
            </>
          )}
        </View>
      </Labelled>
    </>
  );
}
