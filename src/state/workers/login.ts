/*
 * Turns a login attempt into a signed-in session, or tells the user why it failed. The answer is
 * first reduced to an account, then the profile, the token, the device and the saved account go
 * into the store in that order. Refusals thrown by the request go to `reportRefusal`, which can
 * offer a verification message.
 */
import { put } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { gqlAuthUser } from '@/api/wrappers/account';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { dispatchToSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import {
  type ActionOf,
  addAccountToList,
  fetchProfileSuccess,
  loginFailedAction,
  loginSuccessAction,
  sendPhoneVerificationAction,
  setMacId,
} from '../actions';
import { layOutFor } from '../layout';
import { accountOf } from '../savedAccounts';
import { forThisAccount } from './outdated';
import { guard, onLatest } from './watch';

type LoginAttempt = ActionOf<'LOGING_IN_ATTEMPT'>;

/**
 * In milliseconds.
 */
const PROFILE_BEFORE_TOKEN = 150;

const loginFailed = () => loginFailedAction('login Failed');

function* handleLogingInSaga({ payload }: LoginAttempt) {
  const { data } = yield* forThisAccount(() => gqlAuthUser(payload));
  const account = accountOf(data?.login);
  // A suspended user and an empty answer both end here. Nothing has been stored yet, so there is
  // nothing to take back.
  if (!account) {
    yield* put(loginFailed());
    showAlert(localizeFns('You have been Suspended'));
    return;
  }

  // The token opens the main screens, which must find the profile in place.
  yield* put(fetchProfileSuccess(account.user));
  layOutFor(account.user.locale);
  // Whoever takes up a saved account in this moment must not get the token of this one.
  yield* forThisAccount(() => new Promise<void>((resolve) => setTimeout(resolve, PROFILE_BEFORE_TOKEN)));
  // Reached only in the session that began the wait. Otherwise `forThisAccount` throws, and
  // neither the token nor the two steps after it are stored.
  yield* put(loginSuccessAction(account.access_token));
  yield* put(setMacId(payload.mac_id));
  yield* put(addAccountToList(account));
}

function reportRefusal(error: unknown, { payload }: LoginAttempt) {
  const reason = reasonOf(error);
  if (reason !== textKey('phone_verification')) {
    return showAlert(localizeFns('error'), localizeFns(reason));
  }
  showAlert(localizeFns('verify phone number'), localizeFns(reason), [
    { text: localizeFns('Cancel'), style: 'cancel' },
    {
      text: localizeFns('Yes'),
      // The login field is called `email` but holds the phone number when this reason comes back.
      // The press comes after the worker has ended, so the action can't be put from there.
      onPress: () => dispatchToSession(sendPhoneVerificationAction(payload.user.email)),
    },
  ]);
}

export const loginWatchers = [
  onLatest('LOGING_IN_ATTEMPT', guard(handleLogingInSaga, loginFailed, reportRefusal)),
];
