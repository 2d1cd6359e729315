import dayjs from 'dayjs';
import { client } from '@/api/client';
import { flexAttendanceHistoryQuery } from '@/api/documents/attendance';
import { flexEditAttendanceRequestMutation } from '@/api/documents/request-creation';
import { savedOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { dayText } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { momentOf } from './moments';
import type { RecordedClockIn } from './props';

/** The times that a clock-in should have had. */
export interface FlexCorrection {
  id: string | null | undefined;
  emp_id: string | null | undefined;
  /** "YYYY-MM-DD" */
  date: string;
  /** "HH:mm", or empty */
  clock_in_time: string;
  clock_out_time: string;
  home: 0 | 1;
}

export const isComplete = ({ date, clock_in_time, clock_out_time }: FlexCorrection) =>
  Boolean(date && clock_in_time && clock_out_time);

/** Whoever stops before they began has worked past midnight. */
export function withMoments(correction: FlexCorrection) {
  const { date, clock_in_time, clock_out_time } = correction;
  const lastDay = clock_out_time < clock_in_time ? dayText(dayjs(date).add(1, 'day')) : date;
  return {
    ...correction,
    clock_in_time: `${date} ${clock_in_time}`,
    clock_out_time: `${lastDay} ${clock_out_time}`,
  };
}

/** What is recorded of a clock-in, as the dialog shows it, and whether a correction of it waits for a decision. */
export function recordedTimes(clockIn: RecordedClockIn, isPending: boolean | null = false) {
  const begun = momentOf(clockIn.clock_in_time, '');
  return {
    date: begun.day,
    clock_in_time: begun.time,
    clock_out_time: momentOf(clockIn.clock_out_time, '').time,
    isPending: Boolean(isPending),
  };
}

export type RecordedTimes = ReturnType<typeof recordedTimes>;

async function lookUp({ id, date }: FlexCorrection): Promise<RecordedTimes | undefined> {
  const input = { date_range: { from: date, to: date } };
  const { mytimeSheet } = await askService(flexAttendanceHistoryQuery, { input });
  const clockIn = withoutGaps(mytimeSheet?.data)
    .flatMap(({ details }) => withoutGaps(details))
    .flatMap(({ clockins }) => withoutGaps(clockins))
    .find((row) => row.id === id && !row.leave_type);
  return clockIn && recordedTimes(clockIn, clockIn.hasPendingEditAttendanceRequests);
}

/** Asks once, and for nothing that would undo what others have put right meanwhile. Throws the reason of a refusal. */
export const askForCorrection = (
  known: Known<RecordedTimes>,
  correction: FlexCorrection,
  files: AttachmentItem[],
) =>
  sendChange(known, {
    of: ['clock-in', correction.id],
    lookUp: () => lookUp(correction),
    isDone: ({ isPending }) => isPending,
    entered: [correction, files],
    async send() {
      const { data } = await client.mutate({
        mutation: flexEditAttendanceRequestMutation,
        variables: { input: { ...withMoments(correction), files } },
      });
      const answer = data?.flexEditAttendanceRequest;
      return savedOf(answer?.__typename === 'FlexEditAttendance' ? answer.flex_request : answer);
    },
  });
