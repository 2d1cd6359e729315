import { serverReasonOf } from '@/api/errors';
import { localizeFns } from '@/foundation/localize';
import { dispatchToSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import { sendEmailVerificationAction, sendPhoneVerificationAction } from '@/state/actions';

/** Tells why an account could not be added; where it still has to be verified, offers to send the message for that. */
export function reportRefusedAccount(error: unknown, userName: string, byPhone: boolean) {
  const reason = serverReasonOf(error);
  if (reason === 'phone_verification') {
    return offer(
      localizeFns('verify phone number'),
      localizeFns('phone_verification'),
      sendPhoneVerificationAction(userName, null, null),
    );
  }
  if (reason === 'email_verification') {
    const title = localizeFns('verify email');
    const text = localizeFns('email_verification');
    // Without an e-mail address there is none to write to.
    return byPhone ? showAlert(title, text) : offer(title, text, sendEmailVerificationAction(userName));
  }
  showAlert(localizeFns('something went wrong'), reason);
}

const offer = (title: string, text: string, sending: Parameters<typeof dispatchToSession>[0]) =>
  showAlert(title, text, [
    { text: localizeFns('Cancel'), style: 'cancel' },
    { text: localizeFns('Yes'), onPress: () => dispatchToSession(sending) },
  ]);
