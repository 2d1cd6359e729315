import type { checkInOutsQuery, verifyCheckInOutlocationQuery } from '@/api/documents/check-ins';
import type { attendanceHistoryRecordFragment } from '@/api/documents/fragments';
import type { FragmentOf, ResultOf } from '@/api/graphql';
import type { Merged } from './merged';

type Verification = ResultOf<typeof verifyCheckInOutlocationQuery>;
type DayAnswer = Merged<NonNullable<ResultOf<typeof checkInOutsQuery>['profile']>>;

/** Employees have a sign-in a day, those on flexible hours a clock-in. */
export type DayEmployee = NonNullable<DayAnswer['employee']>;

/** Today's sign-in, or clock-in on flexible hours, with the check-ins made during it. */
export type CheckInDay = Merged<NonNullable<DayEmployee['getTodaySignIn'] | DayEmployee['getTodayClockIn']>>;

type HistoryRecord = FragmentOf<typeof attendanceHistoryRecordFragment>;

/** One check-in of a day. Today's records carry files but no coordinates, those of the history the reverse. */
export type CheckInRecord = Merged<
  NonNullable<NonNullable<CheckInDay['checkIns'] | HistoryRecord['checkIns']>[number]>
>;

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
