import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { client } from '@/api/client';
import { ADD_TEMPORARY_PASSWORD } from '@/api/documents/account';
import { reasonOf, recordOf } from '@/api/errors';
import { PasswordField } from '@/components/form/PasswordField';
import { usePendingPress } from '@/components/hooks/general';
import { Button } from '@/components/press/Buttons';
import { showAlert } from '@/platform/alert';
import { updateTempPassword } from '@/state/actions';
import { useAppDispatch } from '@/state/hooks';
import type { UserProfile } from '@/state/types';
import { EmailField } from './EmailField';
import { Labelled } from './Labelled';

/** Asks whoever logged in with a temporary password for one of their own. */
export function NewPasswordForm({ user }: { user: UserProfile }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');

  async function handleSetPassword() {
    if (password !== confirmPassword) return showAlert(t('Please make sure your passwords match'));
    if (!password) return showAlert(t('Please Enter your password'));

    const id = user.id ?? '';
    try {
      const { data } = await client.mutate({
        mutation: ADD_TEMPORARY_PASSWORD,
        variables: { userId: Number(id), password },
      });
      recordOf(data?.addTemporaryPassword);
      dispatch(updateTempPassword(id));
    } catch (error) {
      showAlert(t('error'), reasonOf(error));
    }
  }

  const submission = usePendingPress(handleSetPassword);

  return (
    <>
      <Labelled label="email">
        <EmailField placeholder="Enter your email" editable={false} value={user.email || user.phone || ''} />
      </Labelled>
      <PasswordField
        icon="lock"
        placeholder="password"
        autoComplete="new-password"
        value={password}
        onChangeText={setPassword}
      />
      <PasswordField
        icon="lock"
        placeholder="confirm password"
        autoComplete="new-password"
        value={confirmPassword}
        onChangeText={setConfirmPassword}
        returnKeyType="go"
        onSubmitEditing={submission.pending ? undefined : submission.press}
      />
      <Button title="submit" loading={submission.pending} onPress={submission.press} />
    </>
  );
}
