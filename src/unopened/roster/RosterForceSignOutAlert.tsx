import { useTranslation } from 'react-i18next';
import { client } from '@/api/client';
import { signOutMutation } from '@/api/documents/attendance';
import { tellFailure } from '@/components/answers/tellFailure';
import { PromptCard } from '@/components/float/PromptCard';
import { Warning } from '@/components/icons/signs';
import { textKey } from '@/foundation/i18n';
import { attendanceRecorded } from '@/state/actions';
import { showFaceSwalSuccess } from '@/state/actions/roster';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { toggleRosterForceSignOutAlert } from '@/state/unsent/actions/roster';

/** Asks whether an employee is to be signed out before the end of the shift, and does it. */
export function RosterForceSignOutAlert() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { data, isQuickRoster } = useAppSelector(({ user }) => user.rosterForceSignOutAlert);
  if (!data) return null;

  const { sign_in, userImage, ...variables } = data;
  const close = () => dispatch(toggleRosterForceSignOutAlert());

  async function signOut() {
    close();
    try {
      await client.mutate({ mutation: signOutMutation, variables });
    } catch (error) {
      return tellFailure(error);
    }
    dispatch(attendanceRecorded());
    if (!isQuickRoster) return;
    const face = userImage ? { data: userImage.face, mime: userImage.extension } : null;
    dispatch(showFaceSwalSuccess(textKey('Sign Out Success'), sign_in?.employee?.name ?? '', face, 'OUT'));
  }

  return (
    <PromptCard
      Icon={Warning}
      question={t('You are signing out early are you sure you want to sign out')}
      no="Cancel"
      yes="Yes"
      onNo={close}
      onYes={signOut}
    />
  );
}
