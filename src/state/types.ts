import type { loginMuatation, profileQuery } from '../api/documents/account';
import type { ResultOf } from '../api/graphql';
import type { Merged } from './merged';

type LoginAnswer = NonNullable<ResultOf<typeof loginMuatation>['login']>;
type ProfileAnswer = ResultOf<typeof profileQuery>;

/** What the service told about the signed-in user, gathered from the login and all later answers. */
export type UserProfile = Merged<NonNullable<LoginAnswer['user']> | NonNullable<ProfileAnswer['profile']>>;

/** An account that has signed in on this device: its login answer, stored whole. */
export interface SavedAccount {
  access_token: string;
  user: UserProfile;
}

/** One of the own sign-ins, as both the profile and the history answer hold it. */
export type AttendanceRecord = NonNullable<
  NonNullable<NonNullable<ProfileAnswer['sign_in_outs']>['data']>[number]
>;

/** A position that a shared device may use again for a while. */
export interface CachedLocation {
  location: { coords: { longitude: number; latitude: number }; mocked?: boolean } | null;
  cachedTime: number | null;
}
