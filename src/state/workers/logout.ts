import { put } from 'typed-redux-saga';
import { RestError, removeDeviceToken } from '@/api/rest';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { type ActionOf, logoutAction, removeDeviceTokenFailed } from '../actions';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

/** Answers whether the service replied, be it with a refusal. */
async function forgetDevice(device: { device_token: string; user_id: string }) {
  try {
    await removeDeviceToken(device);
    return true;
  } catch (error) {
    if (!(error instanceof RestError)) throw error;
    showAlert(localizeFns('Error Removing Device Token'), error.message);
    return Boolean(error.response);
  }
}

function* handleRemoveDeviceTokenSaga({ payload }: ActionOf<'REMOVE_DEVICE_TOKEN_ATTEMPT'>) {
  const { logoutFromCurrentAccount, ...device } = payload;
  const replied = yield* forThisAccount(() => forgetDevice(device));
  if (!logoutFromCurrentAccount) return;
  yield* put(replied ? logoutAction() : removeDeviceTokenFailed());
}

export const logoutWatchers = [
  onEvery('REMOVE_DEVICE_TOKEN_ATTEMPT', guard(handleRemoveDeviceTokenSaga, removeDeviceTokenFailed)),
];
