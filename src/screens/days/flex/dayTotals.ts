import type { flexAttendanceHistoryQuery, GET_TIME_SHEET_LIST } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { clockText, timeToSeconds } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Merged } from '@/state/merged';

type Sheet =
  | ResultOf<typeof flexAttendanceHistoryQuery>['mytimeSheet']
  | ResultOf<typeof GET_TIME_SHEET_LIST>['timeSheet'];

/** A day on flexible hours, one's own or an employee's. */
export type TimeSheetDay = Merged<NonNullable<NonNullable<NonNullable<Sheet>['data']>[number]>>;

/** The work under one template on one day. */
export type DayContainer = NonNullable<NonNullable<TimeSheetDay['details']>[number]>;

export type ClockIn = NonNullable<NonNullable<DayContainer['clockins']>[number]>;

type Totals = NonNullable<DayContainer['calculatedExtraDataPerContainer']>;

/** "HH:MM" of a clock-in's length, which may go on past a day's end. */
export function workedTime(length: string | null | undefined) {
  const seconds = timeToSeconds(length);
  return Number.isFinite(seconds) ? clockText(Number(seconds), false) : '--:--';
}

/** What a day comes to over all its templates, as hours that don't wrap at a day's end. */
export function calculateTotalHoursPerDay(details: TimeSheetDay['details']) {
  const sum = (figure: keyof Totals) =>
    clockText(
      withoutGaps(details)
        .map(({ calculatedExtraDataPerContainer: totals }) => timeToSeconds(totals?.[figure]?.toString()))
        .reduce<number>((total, seconds) => total + (seconds || 0), 0),
    );

  return {
    leave: sum('totalLeave'),
    totalHours: sum('actualTotalHours'),
    overtime: sum('actualTotalOverTime'),
  };
}
