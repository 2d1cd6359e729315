import type { Patches } from '../patches';
import type { AttendanceRecord } from '../types';

interface HistoryFields {
  /** The own sign-ins of the month asked for last, newest first. */
  attendanceHistory: AttendanceRecord[];
  fetchingAttendanceRecordsStatus: boolean;
}

export const historyFields: HistoryFields = {
  attendanceHistory: [],
  fetchingAttendanceRecordsStatus: false,
};

export const historyPatches: Patches<HistoryFields> = {
  FETCH_ATTENDANCE_RECORDS_ATTEMPT: () => ({ fetchingAttendanceRecordsStatus: true }),
  FETCH_ATTENDANCE_RECORDS_SUCCESS: ({ payload }) => ({
    attendanceHistory: payload,
    fetchingAttendanceRecordsStatus: false,
  }),
  FETCH_ATTENDANCE_RECORDS_FAILED: () => ({ fetchingAttendanceRecordsStatus: false }),
};
