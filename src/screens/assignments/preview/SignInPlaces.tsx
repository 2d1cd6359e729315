import { DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import type { AssignmentDetails } from './assignmentDetails';
import { Band } from './Band';
import { Line } from './Line';

const lines: Partial<Record<string, { signIn: string; signOut: string }>> = {
  ANY_PLACE: {
    signIn: textKey('Employees can sign in from anywhere'),
    signOut: textKey('Employees can sign out from anywhere'),
  },
  ALL_COMPANY_WORKPLACES: {
    signIn: textKey('Employees can sign in from all company workplaces'),
    signOut: textKey('Employees can sign out from all company workplaces'),
  },
  DEFAULT: {
    signIn: textKey('Employees must sign in from specific work places'),
    signOut: textKey('Employees must sign out from specific work places'),
  },
};

/** Where one may sign in and out. */
export function SignInPlaces({ assignment }: { assignment: AssignmentDetails }) {
  const { signIn, signOut, isSameSignOut } = assignment;
  const isAtOffice = signIn === DEFAULT_OFFICE;
  return (
    <Band title="sign-in work places">
      {isAtOffice ? (
        <Line
          text={textKey('Sign-in/out location settings are according to employee default office location')}
        />
      ) : (
        <>
          <Line isStrong text={textKey('sign in settings')} />
          <Line text={lines[signIn ?? '']?.signIn ?? '--'} />
          {isSameSignOut ? (
            <Line text={textKey('Apply the same settings when signing out')} />
          ) : (
            <>
              <Line isStrong text={textKey('sign out settings')} />
              <Line text={lines[signOut ?? '']?.signOut ?? '--'} />
            </>
          )}
        </>
      )}
    </Band>
  );
}
