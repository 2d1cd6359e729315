/*
 * Asks the service to send the user a verification message by phone or email, and shows how it
 * went. Status `success` puts the success action and shows the service's message; other answers
 * throw `NotSent`, which `guard` turns into the failed action and an alert. Email knows one more
 * status, `force_send`, which asks the user before sending again.
 */
import { call, put } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { SendUserPhoneVerification, sendUserEmailVerification } from '@/api/wrappers/account';
import { localizeFns } from '@/foundation/localize';
import { dispatchToSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import {
  type ActionOf,
  sendEmailVerificationAction,
  sendEmailVerificationFailed,
  sendEmailVerificationSuccess,
  sendPhoneVerificationFailed,
  sendPhoneVerificationSuccess,
} from '../actions';
import { guard, onEvery } from './watch';

/** The service answered, but sent no message to the user; it may have told why. */
class NotSent extends Error {}

const reportSent = (message: string | null) => showAlert(localizeFns('success'), message ?? '');

/**
 * `||` and not `??`: an empty message must also give way to the general text.
 */
const reportFailure = (message: string) =>
  showAlert(localizeFns('error'), message || localizeFns('something went wrong'));

function* handleSendUserPhoneVerificationSaga({ payload }: ActionOf<'SEND_PHONE_VERIFICATION_ATTEMPT'>) {
  // A missing answer ends as undefined, and so as `NotSent` with an empty message.
  const answer = yield* call(async () => (await SendUserPhoneVerification(payload))?.data);
  const sent = answer?.send_verification_message;
  if (sent?.status !== 'success') throw new NotSent(sent?.message ?? '');

  yield* put(sendPhoneVerificationSuccess());
  reportSent(sent.message);
}

function askToSendAgain(question: string | null, email: string | null) {
  showAlert(localizeFns('verify email'), localizeFns(question), [
    { text: localizeFns('Cancel'), style: 'cancel' },
    {
      text: localizeFns('Yes'),
      // The press comes after the worker has ended, so this dispatches where a saga would put.
      onPress: () => dispatchToSession(sendEmailVerificationAction(email, true)),
    },
  ]);
}

function* handleSendUserEmailVerificationSaga({ payload }: ActionOf<'SEND_EMAIL_VERIFICATION_ATTEMPT'>) {
  const answer = yield* call(async () => (await sendUserEmailVerification(payload))?.data);
  const sent = answer?.send_verification_email;
  if (sent?.status === 'force_send') {
    // Returning normally passes by the `guard`, so the failed action has to be put here.
    yield* put(sendEmailVerificationFailed());
    return askToSendAgain(sent.message, payload.email);
  }
  if (sent?.status !== 'success') throw new NotSent(sent?.message ?? '');

  yield* put(sendEmailVerificationSuccess());
  reportSent(sent.message);
}

/**
 * For the phone, only the message of `NotSent` is shown, and other errors get the general text;
 * for email, `reasonOf` words them all.
 */
export const verificationWatchers = [
  onEvery(
    'SEND_PHONE_VERIFICATION_ATTEMPT',
    guard(handleSendUserPhoneVerificationSaga, sendPhoneVerificationFailed, (error) =>
      reportFailure(error instanceof NotSent ? error.message : ''),
    ),
  ),
  onEvery(
    'SEND_EMAIL_VERIFICATION_ATTEMPT',
    guard(handleSendUserEmailVerificationSaga, sendEmailVerificationFailed, (error) =>
      reportFailure(reasonOf(error)),
    ),
  ),
];
