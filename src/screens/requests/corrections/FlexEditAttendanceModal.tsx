import type { FlexEditAttendanceModalProps } from './props';
import { RequestedClockIn } from './RequestedClockIn';
import { WishedClockIn } from './WishedClockIn';

/** Corrections of clock-ins, on flexible hours: one to ask for, or one that was asked for. */
export const FlexEditAttendanceModal = ({
  dismiss,
  fetchData = () => undefined,
  ...record
}: FlexEditAttendanceModalProps) =>
  record.isViewRequest ? (
    <RequestedClockIn request={record} {...{ dismiss, fetchData }} />
  ) : (
    <WishedClockIn clockIn={record} {...{ dismiss, fetchData }} />
  );
