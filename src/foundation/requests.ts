/** Ids of the request types, as texts like the service sends them. */
export const NORMAL_LEAVES = '1';
export const PERMISSIONS = '2';
export const HOME = '3';
export const OVERTIME = '4';
export const EMERGENCY_LEAVES = '5';
export const SICK_LEAVES = '6';
export const UNPAID_LEAVES = '7';
export const NORMAL_HALF_DAY = '8';
export const EMERGENCY_HALF_DAY = '9';
export const EDIT_ATTENDANCE = '10';
export const BEREAVEMENT = '11';
export const MATERNITY_PATERNITY_LEAVE = '12';
export const HAJJ_LEAVE = '13';
export const STUDY_LEAVE = '14';
export const SABBATICAL_LEAVE = '15';
export const MARRIAGE_LEAVE = '16';
export const IGNORE_ASSIGNMENT = '17';
export const UNPAID_HALF_DAY = '18';
export const DAY_OFF = '19';
export const CHANGE_SHIFT = '20';
export const EXPENSE_CLAIM = '21';
export const REQUEST_LOAN = '22';
export const In_Lieu_Of_Work_Day_Leave = '23';
export const MILITARY_CALL_LEAVE = '24';
export const ADDITIONAL_SHIFT = '25';
export const UNPAID_PERMISSIONS = '26';
export const OPEN_REQUEST = '27';
export const WORK_INJURY_LEAVE = '28';
export const OVERTIME_PERMISSION = '32';

/** Leaves with a first and a last date and a choice of paid or unpaid. */
export const CUSTOM_LEAVES: readonly string[] = [
  BEREAVEMENT,
  MATERNITY_PATERNITY_LEAVE,
  HAJJ_LEAVE,
  WORK_INJURY_LEAVE,
  STUDY_LEAVE,
  SABBATICAL_LEAVE,
  MARRIAGE_LEAVE,
  In_Lieu_Of_Work_Day_Leave,
  MILITARY_CALL_LEAVE,
];

/** What the service calls a whole day of leave in the records of attendance, by request type. */
export const LEAVE_STATUSES: Readonly<Record<string, string>> = {
  [NORMAL_LEAVES]: 'Normal Leaves',
  [EMERGENCY_LEAVES]: 'Emergency Leaves',
  [UNPAID_LEAVES]: 'Unpaid Leaves',
  [SICK_LEAVES]: 'Sick Leaves',
  [BEREAVEMENT]: 'Bereavement',
  [MATERNITY_PATERNITY_LEAVE]: 'Maternity_Paternity Leave',
  [HAJJ_LEAVE]: 'Hajj Leave',
  [WORK_INJURY_LEAVE]: 'Work Injury Leave',
  [STUDY_LEAVE]: 'Study Leave',
  [SABBATICAL_LEAVE]: 'Sabbatical Leave',
  [MARRIAGE_LEAVE]: 'Marriage Leave',
};

/** The `status` of a request record. */
export const REQUESTS_STATUS = {
  pending: 'Pending',
  accepted: 'Accepted',
  rejected: 'Rejected',
} as const;
