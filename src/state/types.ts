import type { employeeProfileQuery, loginMuatation, profileQuery } from '@/api/documents/account';
import type { employeeHistoryQuery, historyQuery } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import type { Merged } from './merged';

type LoginAnswer = NonNullable<ResultOf<typeof loginMuatation>['login']>;
type ProfileAnswer = ResultOf<typeof profileQuery>;

/** What the service told about the signed-in user, gathered from the login and all later answers. */
export type UserProfile = Merged<NonNullable<LoginAnswer['user']> | NonNullable<ProfileAnswer['profile']>>;

export type Office = NonNullable<UserProfile['office']> | NonNullable<UserProfile['offices']>[number];

/** An account that has signed in on this device: its login answer, stored whole. */
export interface SavedAccount {
  access_token: string;
  user: UserProfile;
}

type MonthAnswer =
  | ProfileAnswer
  | ResultOf<typeof historyQuery>
  | ResultOf<typeof employeeProfileQuery>
  | ResultOf<typeof employeeHistoryQuery>;

/** One row of a month's attendance, one's own or an employee's: a sign-in, or punches of the fingerprint device. */
export type AttendanceRecord = Merged<
  NonNullable<NonNullable<NonNullable<MonthAnswer['sign_in_outs']>['data']>[number]>
>;

/** An employee whose profile is looked at. */
export type EmployeeProfile = Merged<NonNullable<ResultOf<typeof employeeProfileQuery>['user']>>;

/** A position that a shared device may use again for a while. */
export interface CachedLocation {
  location: { coords: { longitude: number; latitude: number }; mocked?: boolean } | null;
  cachedTime: number | null;
}
