import { connectSession, type SessionProfile } from './session';

/** For tests: a session of this user, in place of the store's. */
export const signInAs = (userProfile: SessionProfile) =>
  connectSession({
    getState: () => ({
      auth: { token: null, authForm: { email: '' }, userProfile },
      LoginUserList: { usersList: [] },
    }),
    dispatch: () => undefined,
    subscribe: () => undefined,
  });
