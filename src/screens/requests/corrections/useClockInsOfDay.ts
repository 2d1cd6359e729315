import { GET_TIME_SHEET_LIST } from '@/api/documents/attendance';
import { useAnswer } from '@/components/answers/useAnswer';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { FlexCorrectionRequest } from './props';

/**
 * What is recorded of the day of a correction; nothing where that isn't told. No request says which clock-in it is about, so whoever
 * decides sees all of them.
 */
export function useClockInsOfDay(request: FlexCorrectionRequest | undefined) {
  const { req_day, clock_in_time, employee } = request ?? {};
  const emp_id = employee?.user?.id;
  const day = (req_day ?? clock_in_time)?.slice(0, 10);
  const sheet = useAnswer(
    GET_TIME_SHEET_LIST,
    emp_id && day ? { input: { emp_id, date_range: { from: day, to: day } } } : null,
    { keeps: true, renews: true },
  );
  const clockIns = withoutGaps(sheet.answer?.timeSheet?.data)
    .flatMap(({ details }) => withoutGaps(details))
    .flatMap(({ clockins }) => withoutGaps(clockins))
    // Leaves stand among them.
    .filter((row) => row.clock_in_time)
    .map((row) => ({ start: row.clock_in_time, end: row.clock_out_time }));
  return clockIns.length > 0 ? clockIns : undefined;
}
