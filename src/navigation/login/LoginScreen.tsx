import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FieldError } from '@/components/form/FieldError';
import { useIsDrawn } from '@/components/hooks/general';
import { Loader } from '@/components/looks/Loader';
import { textKey } from '@/foundation/i18n';
import { loginAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { LoginParams, ScreenProps } from '../routes';
import { CredentialsForm, noCredentials } from './CredentialsForm';
import { identifyDevice } from './device';
import { Heading } from './Heading';
import { NewPasswordForm } from './NewPasswordForm';
import { SavedAccounts } from './SavedAccounts';
import { TextLink } from './TextLink';
import { WelcomeFrame } from './WelcomeFrame';

/** The entrance of the application; also where a temporary password is replaced. */
export function LoginScreen({ route }: ScreenProps<LoginParams | undefined>) {
  const { tempPassword = false, user } = route.params ?? {};
  return <WelcomeFrame>{tempPassword && user ? <NewPasswordForm user={user} /> : <Login />}</WelcomeFrame>;
}

/** Why somebody who was signed in stands before the login again. */
function EndedSession() {
  const { t } = useTranslation();
  const name = useAppSelector(({ auth }) => auth.endedSession);
  return <FieldError>{name && `${t('Session Expired')}: ${name}`}</FieldError>;
}

function Login() {
  const dispatch = useAppDispatch();
  const accounts = useAppSelector(({ LoginUserList }) => LoginUserList.usersList);
  const isLoggingIn = useAppSelector(({ user }) => user.isLoading);
  const isVerifying = useAppSelector(({ user }) => user.sendPhoneVerificationLoading);
  const [choosesAccount, setChoosesAccount] = useState(accounts.length > 0);
  const [byPhone, setByPhone] = useState(true);
  const [credentials, setCredentials] = useState(noCredentials);
  const isDrawn = useIsDrawn();

  async function handleLogin(userName: string) {
    const { macId, pushToken } = await identifyDevice();
    // Meanwhile a saved account may have been opened.
    if (!isDrawn()) return;
    dispatch(loginAction({ email: userName, password: credentials.password }, pushToken, macId));
  }

  if (choosesAccount && accounts.length > 0) {
    return (
      <>
        <Heading title="accounts" />
        <EndedSession />
        {isVerifying && <Loader />}
        <SavedAccounts accounts={accounts} onAdd={() => setChoosesAccount(false)} />
      </>
    );
  }

  return (
    <>
      <Heading title="login" isLoud />
      <EndedSession />
      <CredentialsForm
        byPhone={byPhone}
        onOtherWay={() => setByPhone(!byPhone)}
        value={credentials}
        onChange={setCredentials}
        phoneLabel={textKey('phone number')}
        passwordHint={textKey('Enter your password')}
        onLogin={handleLogin}
        isBusy={isLoggingIn || isVerifying}
        isVerifying={isVerifying}
      />
      {accounts.length > 0 && (
        <TextLink title="choose from my accounts" onPress={() => setChoosesAccount(true)} />
      )}
    </>
  );
}
