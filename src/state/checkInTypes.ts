import type { checkInOutsQuery, verifyCheckInOutlocationQuery } from '../api/documents/check-ins';
import type { ResultOf } from '../api/graphql';
import type { Merged } from './merged';

type Verification = ResultOf<typeof verifyCheckInOutlocationQuery>;
type DayAnswer = Merged<NonNullable<ResultOf<typeof checkInOutsQuery>['profile']>>;

/** Employees have a sign-in a day, those on flexible hours a clock-in. */
export type DayEmployee = NonNullable<DayAnswer['employee']>;

/** Today's sign-in, or clock-in on flexible hours, with the check-ins made during it. */
export type CheckInDay = Merged<NonNullable<DayEmployee['getTodaySignIn'] | DayEmployee['getTodayClockIn']>>;

export type CheckInRecord = Merged<NonNullable<NonNullable<CheckInDay['checkIns']>[number]>>;

/** A workplace that holds the position, with its sub-locations. */
export type CheckInPlace = Merged<
  NonNullable<
    NonNullable<
      Extract<Verification['verify_my_location'], { __typename: 'AvailableOrSurroundedOffices' }>['offices']
    >[number]
  >
>;

/** The rules that the last position check brought along. */
export type CheckInProfile = Merged<NonNullable<Verification['profile']>>;

export type CheckInForm = NonNullable<NonNullable<CheckInProfile['attendance_profile']>['checkInForm']>;
