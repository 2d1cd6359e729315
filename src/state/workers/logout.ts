import { put } from 'typed-redux-saga';
import { RestError, removeDeviceToken } from '@/api/rest';
import { localizeFns } from '@/foundation/localize';
import { readSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import { type ActionOf, logoutAction, removeDeviceTokenFailed } from '../actions';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

/** A session that has ended by itself leaves nothing to forget. */
const isOver = ({ response }: RestError) => response?.status === 401;

/** Answers whether the service replied, be it with a refusal. */
async function forgetDevice(...device: Parameters<typeof removeDeviceToken>) {
  try {
    await removeDeviceToken(...device);
    return true;
  } catch (error) {
    if (!(error instanceof RestError)) throw error;
    if (isOver(error)) return true;
    showAlert(localizeFns('Error Removing Device Token'), error.message);
    return Boolean(error.response);
  }
}

const savedAccount = (id: string) =>
  readSession().LoginUserList.usersList.find(({ user }) => user?.id === id);

function* handleRemoveDeviceTokenSaga({ payload }: ActionOf<'REMOVE_DEVICE_TOKEN_ATTEMPT'>) {
  const { logoutFromCurrentAccount, ...device } = payload;
  // Another account's session can only be ended in its own name.
  const account = logoutFromCurrentAccount ? undefined : savedAccount(device.user_id);
  const replied = yield* forThisAccount(() => forgetDevice(device, account));
  if (!logoutFromCurrentAccount) return;
  yield* put(replied ? logoutAction() : removeDeviceTokenFailed());
}

export const logoutWatchers = [
  onEvery('REMOVE_DEVICE_TOKEN_ATTEMPT', guard(handleRemoveDeviceTokenSaga, removeDeviceTokenFailed)),
];
