import { isAction } from 'redux';
import type { Persistor } from 'redux-persist';
import { clearCache } from '@/api/client';
import { forgetEntriesOfOthers } from '@/foundation/pageEntries';
import { takeBackQuestions } from '@/platform/alert';
import { setRightToLeft } from '@/platform/direction';
import { clearShownMessages } from '@/platform/push';
import { restartApplication } from '@/platform/updates';
import { discardPicked } from '@/platform/uploads';
import type { ActionOf, ActionType } from './actions';
import { layOutFor } from './layout';
import { storeAccount } from './persistence';
import type { SavedAccount } from './types';

const isOf = <Type extends ActionType>(type: Type, action: unknown): action is ActionOf<Type> =>
  isAction(action) && action.type === type;

const isAnyOf = (types: ActionType[], action: unknown) => types.some((type) => isOf(type, action));

/** What would be missed, or come back, if the application were left right after it. */
const writtenAtOnce: ActionType[] = [
  'ACCOUNTS_FOUND',
  'ADD_ACCOUNT_TO_LIST',
  'REMOVE_ACCOUNT',
  'SWITCH_ACCOUNT_ON_LOGGED_OUT',
  'UPDATE_TEMP_PASSWORD',
  'LOG_OUT',
  'SESSION_ENDED',
];

/** Answers and entries belong to one account. A late answer may still come in after it has left: the next account clears again. */
const forgetsAnswers: ActionType[] = ['LOG_OUT', 'LOGED_IN_SUCCESS', 'SWITCH_ACCOUNT_ON_LOGGED_OUT'];

/** Comes back as another account. The stored state is held still meanwhile, or it would be written over. */
async function restartAs(account: SavedAccount, saved: Promise<unknown>, persistor: Persistor) {
  try {
    await clearCache();
    await saved;
    await storeAccount(account);
    // Or the start would be followed by another one that turns the layout.
    layOutFor(account.user.locale);
    await restartApplication();
  } catch (error) {
    console.log('The account was switched without a restart:', error instanceof Error ? error.name : '');
    persistor.persist();
  }
}

/** What a change of account or language does outside the store, so that reducers stay pure. */
export const accountEffects =
  (persistor: () => Persistor) => () => (next: (action: unknown) => unknown) => (action: unknown) => {
    if (isOf('SWITCH_ACCOUNT', action)) {
      const saved = persistor().flush();
      persistor().pause();
      restartAs(action.payload.account, saved, persistor());
    }
    if (isOf('UPDTAE_USER_LOCALE_SUCCESS', action)) layOutFor(action.payload.user.locale);
    if (isOf('LOG_OUT', action)) {
      setRightToLeft(false);
      clearShownMessages();
      discardPicked();
      takeBackQuestions();
    }
    if (isAnyOf(forgetsAnswers, action)) clearCache();

    const result = next(action);
    if (isAnyOf(forgetsAnswers, action)) forgetEntriesOfOthers();
    if (isAnyOf(writtenAtOnce, action)) persistor().flush();
    return result;
  };
