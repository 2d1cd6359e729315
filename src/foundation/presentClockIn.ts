import { withoutGaps } from './withoutGaps';

interface ClockIn {
  clock_out_time?: string | null;
}

/** The clock-in of a work-day template that is still open, else the latest. */
export function presentClockIn<Entry extends ClockIn>(
  clockIns: readonly (Entry | null)[] | null | undefined,
) {
  const all = withoutGaps(clockIns);
  return all.find(({ clock_out_time }) => !clock_out_time) ?? all.at(-1);
}
