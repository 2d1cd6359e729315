import type { EmployeeMonth } from '@/api/wrappers/attendance';
import type { AttendanceRecord, EmployeeProfile } from '../types';

/** Fetches the profile of an employee with the attendance records of a month; `isQuiet` where nobody waits for it: nothing shows that it is on its way, nor that it failed. */
export const fetchEmployeeProfileAction = (
  emp_id: string,
  filter: EmployeeMonth['filter'] = null,
  isQuiet = false,
) => ({ type: 'FETCH_EMPLOYEE_PROFILE_ATTEMPT', payload: { emp_id, filter, isQuiet } }) as const;

export const fetchEmployeeProfileSuccess = (payload: EmployeeProfile) =>
  ({ type: 'FETCH_EMPLOYEE_PROFILE_SUCCESS', payload }) as const;

export const fetchEmployeeProfileFailed = () => ({ type: 'FETCH_EMPLOYEE_PROFILE_FAILED' }) as const;

/** Forgets the employee when the page is left. */
export const clearSelectedEmployeeAction = () => ({ type: 'CLEAR_SELECTED_EMPLOYEE_PROFILE' }) as const;

export const fetchEmployeeAttendanceRecordsAction = (
  emp_id: string,
  filter: EmployeeMonth['filter'] = null,
) => ({ type: 'FETCH_EMPLOYEE_ATTENDANCE_RECORDS_ATTEMPT', payload: { emp_id, filter } }) as const;

export const fetchEmployeeAttendanceSuccess = (payload: AttendanceRecord[]) =>
  ({ type: 'FETCH_EMPLOYEE_ATTENDANCE_RECORDS_SUCCESS', payload }) as const;

export const fetchEmployeeAttendanceFailed = () =>
  ({ type: 'FETCH_EMPLOYEE_ATTENDANCE_RECORDS_FAILED' }) as const;
