import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { textKey } from '@/foundation/i18n';
import { PlaceChoice, type PlaceChoiceProps } from './PlaceChoice';
import type { SignPlaces } from './signPlaces';

/** How a form asks: translation keys. */
export interface PlaceTexts {
  signIn: string;
  /** On the box that lets signing out follow signing in. */
  same: string;
  signOut: string;
  /** Asks for workplaces to sign out from, where that isn't asked as for signing in. */
  signOutPlaceholder?: string;
  /** Where the text for signing out stands: above that box, under it, or for screen readers alone. */
  signOutStands?: 'above' | 'below' | 'unseen';
}

const shiftWordings: Record<'fixed' | 'flexible', PlaceTexts> = {
  fixed: {
    signIn: textKey('Locations'),
    same: textKey('Apply the same settings to signing out'),
    signOut: textKey('sign out Locations'),
    signOutPlaceholder: textKey('select sign out locations'),
    signOutStands: 'above',
  },
  flexible: {
    signIn: textKey('Locations'),
    same: textKey('Apply the same settings to clocking out'),
    signOut: textKey('clock out loactions'),
    signOutPlaceholder: textKey('select sign out locations'),
    signOutStands: 'above',
  },
};

/** For the shift of one day, wished or given. On flexible hours people clock in and out. */
export const shiftTexts = (isFlex: boolean) => shiftWordings[isFlex ? 'flexible' : 'fixed'];

type Choice = Pick<
  PlaceChoiceProps,
  'options' | 'workPlaces' | 'placeholder' | 'isLocked' | 'allowBP' | 'isDropDown'
>;

interface PlaceFieldsProps extends Choice {
  places: Partial<SignPlaces>;
  /** Those that the form began with. */
  firstPlaces?: Partial<SignPlaces>;
  change: (changes: Partial<SignPlaces>) => void;
  texts: PlaceTexts;
  /** What is wrong, by field: translation keys, or texts of the service. */
  errors?: Partial<Record<keyof SignPlaces, string>>;
  /** What else there is to say about each. */
  signInMore?: ReactNode;
  signOutMore?: ReactNode;
}

/** Where one may sign in, and out: every form asks for it here, with its own texts and rights. */
export function PlaceFields({
  places,
  firstPlaces,
  change,
  texts,
  errors = {},
  signInMore,
  signOutMore,
  ...choice
}: PlaceFieldsProps) {
  const { employeeCanSignInFrom: signIn, applySignInFromAsSignOutFrom: isSame = false } = places;
  const { signOutStands = 'below' } = texts;
  const isNamed = !choice.isDropDown;
  const group = choice.isDropDown ? styles.fields : styles.choices;

  const same = (
    <FormCheckBox
      title={texts.same}
      value={isSame}
      disabled={choice.isLocked}
      onPress={() => change({ applySignInFromAsSignOutFrom: !isSame })}
    />
  );
  const signOut = !isSame && (
    <View style={group}>
      <PlaceChoice
        {...choice}
        name={texts.signOut}
        placeholder={texts.signOutPlaceholder ?? choice.placeholder}
        setting={places.employeeCanSignOutFrom}
        firstSetting={firstPlaces?.employeeCanSignOutFrom}
        onSetting={(setting) => change({ employeeCanSignOutFrom: setting })}
        ids={places.signOutSpecificWorkPlaces}
        onIds={(ids) => change({ signOutSpecificWorkPlaces: ids })}
        error={errors.employeeCanSignOutFrom ?? errors.signOutSpecificWorkPlaces}
      />
      {signOutMore}
    </View>
  );

  return (
    <>
      <Named label={isNamed && texts.signIn}>
        <View style={group}>
          <PlaceChoice
            {...choice}
            name={texts.signIn}
            setting={signIn}
            firstSetting={firstPlaces?.employeeCanSignInFrom}
            onSetting={(setting) => change({ employeeCanSignInFrom: setting })}
            ids={places.signInSpecificWorkPlaces}
            onIds={(ids) => change({ signInSpecificWorkPlaces: ids })}
            error={errors.employeeCanSignInFrom ?? errors.signInSpecificWorkPlaces}
          />
          {signInMore}
        </View>
      </Named>
      {signOutStands === 'above' ? (
        <Labelled label={texts.signOut}>
          <View>
            {same}
            {signOut}
          </View>
        </Labelled>
      ) : (
        // Signing out can follow only what is chosen.
        signIn && (
          <>
            {same}
            {signOut && (
              <Named label={isNamed && signOutStands === 'below' && texts.signOut}>{signOut}</Named>
            )}
          </>
        )
      )}
    </>
  );
}

const Named = ({ label, children }: { label: string | false; children: ReactNode }) =>
  label ? <Labelled label={label}>{children}</Labelled> : children;

const styles = StyleSheet.create({ choices: { gap: 4 }, fields: { gap: 12 } });
