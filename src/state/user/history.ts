import { monthBounds } from '@/api/wrappers/month';
import type { Patches } from '../patches';
import type { AttendanceRecord } from '../types';

interface HistoryFields {
  /** The own sign-ins of the month asked for last, newest first. */
  attendanceHistory: AttendanceRecord[];
  /** The first day of that month: "2024/03/01". */
  attendanceMonth: string;
  /** Whether an answer told that month's records. */
  isAttendanceHistoryKnown: boolean;
  fetchingAttendanceRecordsStatus: boolean;
  /** Grows whenever the service may have recorded something about the day. */
  attendanceChanges: number;
}

export const historyFields: HistoryFields = {
  attendanceHistory: [],
  attendanceMonth: '',
  isAttendanceHistoryKnown: false,
  fetchingAttendanceRecordsStatus: false,
  attendanceChanges: 0,
};

/** The records of one month never stand under the name of another. */
const showMonth = (attendanceMonth: string, shown: HistoryFields): Partial<HistoryFields> =>
  attendanceMonth === shown.attendanceMonth
    ? {}
    : { attendanceMonth, attendanceHistory: [], isAttendanceHistoryKnown: false };

export const historyPatches: Patches<HistoryFields> = {
  FETCH_PROFILE_ATTEMPT: ({ payload }, state) =>
    payload.filter ? showMonth(monthBounds(payload.filter, '/').from, state) : {},
  FETCH_ATTENDANCE_RECORDS_ATTEMPT: ({ payload }, state) => ({
    ...showMonth(payload.from, state),
    fetchingAttendanceRecordsStatus: true,
  }),
  FETCH_ATTENDANCE_RECORDS_SUCCESS: ({ payload }) => ({
    attendanceHistory: payload,
    isAttendanceHistoryKnown: true,
    fetchingAttendanceRecordsStatus: false,
  }),
  FETCH_ATTENDANCE_RECORDS_FAILED: () => ({ fetchingAttendanceRecordsStatus: false }),
  ATTENDANCE_RECORDED: (_action, { attendanceChanges }) => ({ attendanceChanges: attendanceChanges + 1 }),
};
