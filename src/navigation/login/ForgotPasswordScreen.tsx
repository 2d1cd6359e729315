import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet } from 'react-native';
import { client } from '@/api/client';
import { forgotPasswordMutation, WASSAGE_VERIFY_MUTATION } from '@/api/documents/account';
import { reasonOf, serverReasonOf } from '@/api/errors';
import { goBack } from '@/components/navigate';
import {
  callingCode,
  emptyPhone,
  nationalNumber,
  PhoneField,
  type PhoneNumber,
} from '@/components/phone/PhoneField';
import { Button } from '@/components/press/Buttons';
import { showAlert } from '@/platform/alert';
import { platformName } from '@/platform/device';
import { openLink } from '@/platform/links';
import type { ScreenProps } from '../routes';
import { EmailField } from './EmailField';
import { Heading } from './Heading';
import { ChatIcon } from './icons';
import { OtherWay } from './OtherWay';
import { TextLink } from './TextLink';
import { WelcomeFrame } from './WelcomeFrame';

const PHONE_EXAMPLE = ' ex 10123456';

/** Has the service reset a forgotten password, by phone or e-mail, or send a code through a messenger. */
export function ForgotPasswordScreen({ route }: ScreenProps<{ isAddAccount?: boolean } | undefined>) {
  const { t } = useTranslation();
  const { isFocused } = useNavigation();
  const [byPhone, setByPhone] = useState(true);
  const [phone, setPhone] = useState(emptyPhone);
  const [email, setEmail] = useState('');
  /** The messenger's address, where it came too late to open by itself, and the number that it is for. */
  const [waiting, setWaiting] = useState<{ link: string; phone: PhoneNumber }>();
  const unopened = waiting?.phone === phone ? waiting.link : undefined;

  const isAddAccount = route.params?.isAddAccount === true;
  const dialCode = `+${callingCode(phone)}`;

  /** Whoever has left before the answer came stays where they are. */
  function finish() {
    if (isFocused()) goBack();
  }

  async function handleSubmit() {
    Keyboard.dismiss();
    try {
      const { data } = await client.mutate({
        mutation: forgotPasswordMutation,
        variables: byPhone
          ? { email: null, phone: nationalNumber(phone), dialCode }
          : { email, phone: null, dialCode: null },
      });
      showAlert(data?.forgotPassword?.message ?? '');
      finish();
    } catch (error) {
      showAlert(serverReasonOf(error) || t('something went wrong'));
    }
  }

  async function requestCode() {
    const { data } = await client.mutate({
      mutation: WASSAGE_VERIFY_MUTATION,
      variables: { phone: nationalNumber(phone), phone_code: dialCode, type: 'forget' },
    });
    return data?.requestOTPFromPlatform;
  }

  async function openMessenger(link: string) {
    try {
      await openLink(link);
      finish();
    } catch (error) {
      // Browsers open a page only shortly after a press: a link that took longer waits for another one.
      const waits = platformName === 'web' && !unopened;
      setWaiting(waits ? { link, phone } : undefined);
      if (!waits) showAlert(reasonOf(error) || t('something went wrong'));
    }
  }

  async function handleVerifyViaWhatsApp() {
    Keyboard.dismiss();
    try {
      const link = unopened ?? (await requestCode());
      if (!link) return showAlert(t('something went wrong'));
      await openMessenger(link);
    } catch (error) {
      showAlert(t('warning'), reasonOf(error));
    }
  }

  return (
    <WelcomeFrame isInTab={isAddAccount}>
      <Heading title="forgot password" />
      {byPhone ? (
        <PhoneField
          label="phone number"
          placeholder={PHONE_EXAMPLE}
          autoFocus
          value={phone}
          onChange={setPhone}
        />
      ) : (
        <EmailField placeholder="email" autoFocus value={email} onChangeText={setEmail} />
      )}
      <Button title="send" onPress={handleSubmit} />
      {byPhone && (
        <Button
          title={unopened ? 'Open WhatsApp' : 'Send on whatsApp'}
          icon={<ChatIcon />}
          color="#0E7A41"
          backgroundColor="#E6F7ED"
          onPress={handleVerifyViaWhatsApp}
          titleStyle={styles.plain}
        />
      )}
      <OtherWay
        label={byPhone ? 'Or use your email' : 'Or use your phone'}
        title={byPhone ? 'send on email' : 'send on phone number'}
        isPhone={!byPhone}
        onPress={() => setByPhone(!byPhone)}
      />
      <TextLink title={isAddAccount ? 'back to add account' : 'back to login'} onPress={goBack} />
    </WelcomeFrame>
  );
}

const styles = StyleSheet.create({ plain: { textTransform: 'none' } });
