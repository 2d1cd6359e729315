import { client } from '@/api/client';
import { flexAttendanceHistoryQuery } from '@/api/documents/attendance';
import { flexEditAttendanceRequestMutation } from '@/api/documents/request-creation';
import { savedOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { momentOf, momentText, workMeant } from './moments';
import type { RecordedClockIn } from './props';

/** The times that a clock-in should have had. */
export interface FlexCorrection {
  id: string | null | undefined;
  emp_id: string | null | undefined;
  /** Of what is recorded, "YYYY-MM-DD". */
  date: string;
  /** "YYYY-MM-DD HH:mm"; null where none is known. */
  clock_in_time: string | null;
  clock_out_time: string | null;
  home: 0 | 1;
}

/** What is recorded of a clock-in, as the dialog shows it, and whether a correction of it waits for a decision. */
export function recordedTimes(clockIn: RecordedClockIn, isPending: boolean | null = false) {
  const begun = momentOf(clockIn.clock_in_time, '');
  const ended = momentOf(clockIn.clock_out_time, begun.day);
  return {
    date: begun.day,
    clock_in_time: begun.time,
    clock_out_time: ended.time,
    lastDay: ended.day,
    isPending: Boolean(isPending),
  };
}

export type RecordedTimes = ReturnType<typeof recordedTimes>;

type Times = Pick<RecordedTimes, 'clock_in_time' | 'clock_out_time'>;

/** No field asks for the days: they follow from the times that somebody wishes in place of the recorded ones. */
export function wishedWork({ date, clock_in_time, clock_out_time, lastDay }: RecordedTimes, wish: Times) {
  const recorded = {
    // What has never begun has no date, and can't be corrected either.
    day: date || today(),
    start: `${date} ${clock_in_time}`,
    end: `${lastDay} ${clock_out_time}`,
    isFlexible: true,
  };
  const { start, end, hoursOf } = workMeant(recorded, {
    start: { time: wish.clock_in_time },
    // What was not touched stays on its day.
    end: wish.clock_out_time === clock_out_time ? {} : { time: wish.clock_out_time },
  });
  return { times: { clock_in_time: momentText(start), clock_out_time: momentText(end) }, hoursOf };
}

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
        variables: { input: { ...correction, files } },
      });
      const answer = data?.flexEditAttendanceRequest;
      return savedOf(answer?.__typename === 'FlexEditAttendance' ? answer.flex_request : answer);
    },
  });
