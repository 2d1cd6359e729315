import type { EmployeeMonth } from '@/api/wrappers/attendance';
import { monthBounds } from '@/api/wrappers/month';
import type { Patches } from '../patches';
import type { AttendanceRecord, EmployeeProfile } from '../types';

interface EmployeeFields {
  /** Whose page was opened last. */
  viewedEmployee: string;
  employeeProfile: EmployeeProfile;
  /** Their sign-ins and fingerprint punches in the month asked for last, newest first. */
  employeeHistory: AttendanceRecord[];
  /** The first day of that month: "2024/03/01". */
  employeeMonth: string;
  /** Whether an answer told that month's records. */
  isEmployeeHistoryKnown: boolean;
  fetchingEmployeeProfileStatus: boolean;
  fetchingEmployeeAttendanceStatus: boolean;
}

const nobody = {
  viewedEmployee: '',
  employeeProfile: {},
  employeeHistory: [],
  employeeMonth: '',
  isEmployeeHistoryKnown: false,
};

export const employeeFields: EmployeeFields = {
  ...nobody,
  fetchingEmployeeProfileStatus: false,
  fetchingEmployeeAttendanceStatus: false,
};

/** Nobody's records stand under another name, nor those of one month under that of another. */
function show({ emp_id, filter }: EmployeeMonth, shown: EmployeeFields): Partial<EmployeeFields> {
  const month = { viewedEmployee: emp_id, employeeMonth: monthBounds(filter, '/').from };
  if (emp_id !== shown.viewedEmployee) return { ...nobody, ...month };
  if (month.employeeMonth === shown.employeeMonth) return {};
  return { ...month, employeeHistory: [], isEmployeeHistoryKnown: false };
}

export const employeePatches: Patches<EmployeeFields> = {
  FETCH_EMPLOYEE_PROFILE_ATTEMPT: ({ payload }, state) => ({
    ...show(payload, state),
    fetchingEmployeeProfileStatus: state.fetchingEmployeeProfileStatus || !payload.isQuiet,
  }),
  FETCH_EMPLOYEE_PROFILE_SUCCESS: ({ payload }) => ({
    employeeProfile: payload,
    fetchingEmployeeProfileStatus: false,
  }),
  FETCH_EMPLOYEE_PROFILE_FAILED: () => ({ fetchingEmployeeProfileStatus: false }),
  // A page that opens above another has asked for its employee by the time that the one below goes.
  CLEAR_SELECTED_EMPLOYEE_PROFILE: (_, state) => (state.fetchingEmployeeProfileStatus ? {} : nobody),
  FETCH_EMPLOYEE_ATTENDANCE_RECORDS_ATTEMPT: ({ payload }, state) => ({
    ...show(payload, state),
    fetchingEmployeeAttendanceStatus: true,
  }),
  FETCH_EMPLOYEE_ATTENDANCE_RECORDS_SUCCESS: ({ payload }) => ({
    employeeHistory: payload,
    isEmployeeHistoryKnown: true,
    fetchingEmployeeAttendanceStatus: false,
  }),
  FETCH_EMPLOYEE_ATTENDANCE_RECORDS_FAILED: () => ({ fetchingEmployeeAttendanceStatus: false }),
};
