import dayjs from 'dayjs';
import { client } from '@/api/client';
import { flexEditAttendanceRequestMutation } from '@/api/documents/request-creation';
import { recordOf } from '@/api/errors';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { dayText } from '@/foundation/time';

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

/** Throws the reason of a refusal. */
export async function askForCorrection(correction: FlexCorrection, files: AttachmentItem[]) {
  const { data } = await client.mutate({
    mutation: flexEditAttendanceRequestMutation,
    variables: { input: { ...withMoments(correction), files } },
  });
  const answer = recordOf(data?.flexEditAttendanceRequest, 'FlexEditAttendance', 'FlexRequest');
  return answer.__typename === 'FlexEditAttendance' ? recordOf(answer.flex_request) : answer;
}
