import { ApolloLink } from '@apollo/client/link';
import { tap } from 'rxjs';

/** What is true or false in every answer that has it. */
export const flagNames = `
  active allDay allHours allowBreak allow_annual_leaves allow_balance allow_biometric_device allow_break
  allow_cost_center allow_home allow_linked_shifts allow_locations_custom_override allow_maximum_work_hours
  allow_multiple_check_ins allow_overtime allow_overtime_monthly_limit allow_permission allow_permissions
  allow_sign_in_outside_specified_locations allow_sign_out_outside_specified_locations allowance
  apply_facial_challenge_to_sign_in apply_flag archived attachement_required auto_signed_out canAccept
  canAddNewEmployee canApply canCancel canComment canDelete canEdit canReject can_end_break can_ex_days
  can_request_change_shift can_request_day_off can_request_ignore_assignment can_work_home compensate
  consider_permissibility_hours deductible defaultCurrencyOffice dont_allow_fake_location edited
  email_status employee_can_request face_recognition_in face_recognition_out face_rekognition flexible_home
  hasActiveCompany hasBioTimeLogs hasComplementaryPenalty hasMorePages hasMultipleBioTimeLogs
  hasPendingEditAttendanceRequests hasRelatedLeavesOrPermissions has_clock_out_time has_face_recognition
  has_limit has_temporary_password home_face_rekognition ignore_location include_in_payroll include_payroll
  isApproved isHalfDayAvailable isManager is_active is_draft is_holiday is_overdue is_required is_workplace
  manager_flag medicalDeduction onBreak on_break on_probation open_checkin overtime_cutoff overtime_limit
  overtime_permissible penalise phone_status publish_announcement remove_announcement request_leaves
  require_face_recognition_for_open_checkin restrict_work_hours seen set_minimum_work_hours
  sign_in_from_office_ips sign_in_req sign_out_from_office_ips signed_in_outside_specified_locations
  signed_out_outside_specified_locations socialDeduction taxDeduction temp treat_as_normal
  work_hours_exceeded
`
  .trim()
  .split(/\s+/);

const flags = new Set(flagNames);

function asTyped(name: string, value: unknown) {
  if (flags.has(name) && /^[01]$/.test(String(value))) return Number(value) === 1;
  return /^from_(home|field)$/.test(name) && typeof value === 'string' ? Number(value) : value;
}

/** Gives the flags of an answer the types that the schema names: a 0 would be drawn, and the text "0" taken for a yes. */
export function typeFlags(answer: unknown) {
  if (typeof answer !== 'object' || answer === null) return;
  for (const [name, value] of Object.entries(answer)) {
    typeFlags(value);
    const typed = asTyped(name, value);
    if (typed !== value) Reflect.set(answer, name, typed);
  }
}

export const readFlags = new ApolloLink((operation, forward) =>
  forward(operation).pipe(tap(({ data }) => typeFlags(data))),
);
