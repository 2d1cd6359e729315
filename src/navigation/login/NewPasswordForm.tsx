import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { client } from '@/api/client';
import { ADD_TEMPORARY_PASSWORD } from '@/api/documents/account';
import { isLost, reasonOf, successOf } from '@/api/errors';
import { unlessLoggedOut } from '@/api/sameAccount';
import { gqlFetchProfile } from '@/api/wrappers/account';
import { PasswordField } from '@/components/form/PasswordField';
import { usePendingPress } from '@/components/hooks/general';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { Button } from '@/components/press/Buttons';
import { showAlert } from '@/platform/alert';
import { logoutAction, updateTempPassword } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { UserProfile } from '@/state/types';
import { EmailField } from './EmailField';
import { Labelled } from './Labelled';
import { TextLink } from './TextLink';

/** Whether the user has a password of their own by now: a lost attempt may have set it, or another device. */
async function isPasswordSet() {
  const { data } = await gqlFetchProfile({ fromMiniRoster: true });
  return data?.profile?.has_temporary_password === false;
}

/** Asks whoever logged in with a temporary password for one of their own. */
export function NewPasswordForm({ user }: { user: UserProfile }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const id = user.id ?? '';
  const hasOtherAccounts = useAppSelector(({ LoginUserList }) =>
    LoginUserList.usersList.some((account) => account.user.id !== id),
  );

  const openApplication = () => dispatch(updateTempPassword(id));
  const lookWhetherSet = () => unlessLoggedOut(isPasswordSet()).catch(() => false);

  useOnReturn(async () => {
    if (await lookWhetherSet()) openApplication();
  });

  async function send() {
    const { data } = await client.mutate({
      mutation: ADD_TEMPORARY_PASSWORD,
      variables: { userId: Number(id), password },
    });
    successOf(data?.addTemporaryPassword);
  }

  async function handleSetPassword() {
    if (password !== confirmPassword) return showAlert(t('Please make sure your passwords match'));
    if (!password) return showAlert(t('Please Enter your password'));

    try {
      await unlessLoggedOut(send());
    } catch (error) {
      if (!(await lookWhetherSet())) return showAlert(t('error'), reasonOf(error));
      if (!isLost(error)) showAlert(t('Your password has been set already, so this one was not saved'));
    }
    openApplication();
  }

  const submission = usePendingPress(handleSetPassword);

  return (
    <>
      <Labelled label="email">
        <EmailField placeholder="Enter your email" editable={false} value={user.email || user.phone || ''} />
      </Labelled>
      <PasswordField
        icon="lock"
        placeholder="New password"
        autoComplete="new-password"
        value={password}
        onChangeText={setPassword}
      />
      <PasswordField
        icon="lock"
        placeholder="Repeat the new password"
        autoComplete="new-password"
        value={confirmPassword}
        onChangeText={setConfirmPassword}
        returnKeyType="go"
        onSubmitEditing={submission.pending ? undefined : submission.press}
      />
      <Button title="submit" loading={submission.pending} onPress={submission.press} />
      {hasOtherAccounts && (
        <TextLink title="choose from my accounts" onPress={() => dispatch(logoutAction())} />
      )}
    </>
  );
}
