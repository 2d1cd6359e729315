/*
 * Flattens an employee's usual and exceptional timings of a day into one list to choose from,
 * usual ones first. Each shift keeps the id and type name that the serializers send, and nameOf
 * finds its label.
 */
import type { applicableWorktimingsQuery } from '@/api/documents/request-creation';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Requestable } from './assignmentInputs';

type Employee = ResultOf<typeof applicableWorktimingsQuery>['employee'];
type Timings = NonNullable<NonNullable<Employee>['applicableWorkTimings']>;
type Shift = NonNullable<NonNullable<Timings['default'] | Timings['exceptions']>[number]>;

/**
 * The types keep their name in different places, so the key that is present decides. If the name
 * behind it is missing, the list shows "--".
 */
function nameOf(shift: Shift) {
  if ('work_timing' in shift) return shift.work_timing?.name;
  if ('ScheduleDetail' in shift) return shift.ScheduleDetail?.WorkTiming?.name;
  if ('FlexScheduleDetail' in shift) return shift.FlexScheduleDetail?.WorkDayTemplate?.name;
  return 'flexWorkDayTemplate' in shift ? shift.flexWorkDayTemplate?.name : shift.normalWorkTiming?.name;
}

/** The shifts of a day that a day off can make up for. */
export function requestablesOf(employee: Employee | undefined): Requestable[] {
  // Without an employee both lists are undefined and the result is empty.
  const { default: usual, exceptions } = employee?.applicableWorkTimings ?? {};
  const shifts: readonly (Shift | null)[] = [...(usual ?? []), ...(exceptions ?? [])];
  return withoutGaps(shifts).map((shift) => ({
    id: shift.id,
    typename: shift.__typename,
    name: nameOf(shift) ?? '--',
  }));
}
