import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { sharedStyles } from '@/components/looks/styles';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { PlaceFields, placeOptions, type SignPlaces, type Workplaces } from '@/screens/places';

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
    signOutStands: 'unseen',
  },
} as const;

interface WorkPlacesProps {
  places: SignPlaces;
  change: (changes: Partial<SignPlaces>) => void;
  workPlaces: Workplaces;
  /** What is done there: signing in to shifts, clocking in on flexible hours, or checking in during a shift. */
  wording?: keyof typeof wordings;
  /** What is wrong, by field. */
  errors?: Partial<Record<keyof SignPlaces, string>>;
}

/** Where an employee signs in and out on a free day, or checks in and out. Nobody needs a right to choose any of it. */
export function WorkPlaces({ wording = 'fixed', ...fields }: WorkPlacesProps) {
  const { t } = useTranslation();
  const { heading, ...texts } = wordings[wording];
  return (
    <>
      <Text style={sharedStyles.labelMedium}>{t(heading)}</Text>
      <PlaceFields {...fields} texts={texts} options={options} placeholder="Additional Workplaces" />
    </>
  );
}
