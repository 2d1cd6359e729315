/*
 * Sends single actions through the reducer of saved accounts and compares the resulting lists. All
 * tests start from the same saved list, which works because the reducer returns new lists and
 * leaves its input as it was.
 */
import { expect, test } from 'vitest';
import { addAccountToList, removeAccount, updateTempPassword, updateUserLocaleSuccess } from './actions';
import { LoginUserList } from './savedAccounts';

const account = (id: string, access_token: string) => ({
  access_token,
  user: { id, has_temporary_password: true },
});
const saved = { usersList: [account('7', 'old'), account('8', 'tB')] };

test('a user who signs in again keeps the place and gets the newest token', () => {
  const { usersList } = LoginUserList(saved, addAccountToList(account('7', 'new')));
  expect(usersList).toEqual([account('7', 'new'), account('8', 'tB')]);
});

// Each call starts from saved again, not from the result before it, so account 7 is still there
// after its removal.
test('a removed account leaves the others, a new password or language concerns one account', () => {
  expect(LoginUserList(saved, removeAccount('7')).usersList).toEqual([account('8', 'tB')]);
  expect(LoginUserList(saved, updateTempPassword('8')).usersList).toEqual([
    account('7', 'old'),
    { access_token: 'tB', user: { id: '8', has_temporary_password: false } },
  ]);
  const { usersList } = LoginUserList(saved, updateUserLocaleSuccess({ id: '7', locale: 'ar-EG' }));
  expect(usersList.map(({ user }) => user.locale)).toEqual(['ar-EG', undefined]);
});
