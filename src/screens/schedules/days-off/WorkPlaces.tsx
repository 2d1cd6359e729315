import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { PlaceChoice, placeOptions, type Workplace } from '@/components/form/PlaceChoice';
import { sharedStyles } from '@/components/looks/styles';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import type { PlaceSettings } from './dayOffWork';

const options = placeOptions([DEFAULT_OFFICE], ['ANY_PLACE'], ['ALL_COMPANY_WORKPLACES'], ['DEFAULT']);

const wordings = {
  fixed: {
    heading: textKey('work places'),
    signIn: textKey('Employee can sign in From'),
    same: textKey('Apply the same settings when signing out'),
    signOut: textKey('Employee can sign out From'),
  },
  flexible: {
    heading: textKey('work places'),
    signIn: textKey('Employee can clock in From'),
    same: textKey('Apply the same settings when clocking out'),
    signOut: textKey('Employee can clock out From'),
  },
  checkIns: {
    heading: textKey('Check-in/out Work Places'),
    signIn: textKey('Employee can check in From'),
    same: textKey('Apply the same settings when checking out'),
    signOut: textKey('Employee can check out From'),
  },
};

interface WorkPlacesProps {
  places: PlaceSettings;
  change: (changes: Partial<PlaceSettings>) => void;
  workPlaces: readonly (Workplace | null)[] | null | undefined;
  /** What is done there: signing in to shifts, clocking in on flexible hours, or checking in during a shift. */
  wording?: keyof typeof wordings;
  /** What is wrong, by field. */
  errors?: Partial<Record<keyof PlaceSettings, string>>;
}

/** Where an employee signs in and out on a free day, or checks in and out. Nobody needs a right to choose any of it. */
export function WorkPlaces({ places, change, workPlaces, wording = 'fixed', errors = {} }: WorkPlacesProps) {
  const { t } = useTranslation();
  const texts = wordings[wording];
  const { workplace_setting: signIn, workplace_setting_identical: isSame } = places;
  const choice = { options, workPlaces, placeholder: 'Additional Workplaces' };

  const signOut = (
    <PlaceChoice
      {...choice}
      name={texts.signOut}
      setting={places.workplace_setting_signout ?? undefined}
      onSetting={(setting) => change({ workplace_setting_signout: setting })}
      ids={places.additional_work_places_signout}
      onIds={(ids) => change({ additional_work_places_signout: ids })}
      error={errors.additional_work_places_signout}
    />
  );

  return (
    <>
      <Text style={sharedStyles.labelMedium}>{t(texts.heading)}</Text>
      <Labelled label={texts.signIn}>
        <PlaceChoice
          {...choice}
          name={texts.signIn}
          setting={signIn ?? undefined}
          onSetting={(setting) => change({ workplace_setting: setting })}
          ids={places.additional_work_places}
          onIds={(ids) => change({ additional_work_places: ids })}
          error={errors.additional_work_places}
        />
      </Labelled>
      {signIn && (
        <FormCheckBox
          title={texts.same}
          value={isSame}
          onPress={() => change({ workplace_setting_identical: !isSame })}
        />
      )}
      {signIn &&
        !isSame &&
        // Of check-ins, only the first of the two is called by a text.
        (wording === 'checkIns' ? signOut : <Labelled label={texts.signOut}>{signOut}</Labelled>)}
    </>
  );
}
