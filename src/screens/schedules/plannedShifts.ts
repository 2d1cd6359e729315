import { FETCH_WORK_SCHEDULE } from '@/api/documents/schedules';
import type { ResultOf } from '@/api/graphql';
import { lookInLists } from '@/api/lookInLists';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';

export type Schedule = ResultOf<typeof FETCH_WORK_SCHEDULE>;
export type ListedShift = NonNullable<NonNullable<Schedule['schedule_shifts']>[number]>;

/** A schedule as its grid asks for it: the timings that it offers are those of a user. */
export const fetchSchedule = (id: string) =>
  askService(FETCH_WORK_SCHEDULE, { id, authId: readProfile()?.id });

/** Its container's id stands first in the id of a shift. */
export const containerOf = (shift_id: string | null | undefined) => shift_id?.split('---')[0] ?? null;

export const fetchShifts = async (schedule_id: string) => ({
  data: (await fetchSchedule(schedule_id)).schedule_shifts,
});

export const lookUpShift = (schedule_id: string, id: string) =>
  lookInLists([() => fetchShifts(schedule_id)], (shift) => shift.id === id);

/** What the grid shows of a shift. */
export const shownShift = ({ resource, start, title, location_name, day_off }: ListedShift) => ({
  resource,
  start,
  title,
  location_name,
  day_off,
});

/** What the grid shows of all shifts; nothing where they aren't told. */
export const shownShifts = (schedule: Schedule | undefined) =>
  schedule?.schedule_shifts ? withoutGaps(schedule.schedule_shifts).map(shownShift) : undefined;
