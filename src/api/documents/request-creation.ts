import { graphql } from '../graphql';
import { requestResponseFragment } from './fragments';

export const LEAVE_MUTATION = graphql(
  `
  mutation leaveRequestMutation(
    $homeExchangeRequestInput: HomeExchangeRequestInput
    $homeFlexRequestInput: HomeFlexRequestInput
    $annualFullDayRequestInput: AnnualFullDayRequestInput
    $flexAnnualFullDayRequestInput: FlexAnnualFullDayRequestInput
    $customRequestInput: CustomRequestInput
    $flexCustomRequestInput: FlexCustomRequestInput
    $createPermissionInput: PermissionRequestInput
    $createUnpaidPermissionInput: PermissionRequestInput
    $unpaidLeaveRequestInput: UnpaidRequestInput
    $sickLeaveRequestInput: SickLeaveRequestInput
    $flexSickLeaveRequestInput: FlexSickLeaveRequestInput
    $annualHalfDayRequestInput: AnnualHalfDayRequestInput
    $unpaidHalfDayInput: UnpaidHalfDayInput
    $dayOffRequestInput: DayOffRequestInput
    $flexDayOffRequestInput: FlexDayOffRequestInput
    $flexUnpaidRequestInput: FlexUnpaidRequestInput
    $flexWorkRemotelyRequestInput: FlexWorkRemotelyRequestInput
    $ignoreAssignmentInput: IgnoreExceptionInput! = {
      assignment_id: ""
      date: ""
      employee_id: ""
    }
    $ignoreFlexAssignmentInput: IgnoreExceptionInput! = {
      assignment_id: ""
      date: ""
      employee_id: ""
    }
    $overtimePermissionInput: OvertimePermissionRequestInput
    $changeShiftRequestInput: ChangeShiftRequestInput
    $flexChangeShiftRequestInput: FlexChangeShiftRequestInput
    $isHomeExchangeRequest: Boolean = false
    $isHomeFlexRequest: Boolean = false
    $isAnnualFullDayRequest: Boolean = false
    $isFlexAnnualFullDayRequest: Boolean = false
    $isCustomRequest: Boolean = false
    $isFlexCustomRequest: Boolean = false
    $isCreatePermission: Boolean = false
    $isCreateUnpaidPermission: Boolean = false
    $isUnpaidLeaveRequest: Boolean = false
    $isSickLeaveRequest: Boolean = false
    $isFlexSickLeaveRequest: Boolean = false
    $isAnnualHalfDayRequest: Boolean = false
    $isUnpaidHalfDay: Boolean = false
    $isIgnoreAssignmentRequest: Boolean = false
    $isIgnoreFlexAssignmentRequest: Boolean = false
    $isDayOffRequest: Boolean = false
    $isFlexDayOffRequest: Boolean = false
    $isChangeShiftRequest: Boolean = false
    $isFlexChangeShiftRequest: Boolean = false
    $isFlexUnpaidLeaveRequest: Boolean = false
    $isFlexWorkRemotely: Boolean = false
    $isOvertimePermission: Boolean = false
  ) {
    ignoreException(input: $ignoreAssignmentInput)
      @include(if: $isIgnoreAssignmentRequest) {
      __typename
      ... on Request {
        id
        type
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    ignoreFlexException(input: $ignoreFlexAssignmentInput)
      @include(if: $isIgnoreFlexAssignmentRequest) {
      __typename
      ... on FlexRequest {
        id
        type
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
      ... on FlexEditAttendance {
        flex_request {
          id
          type
        }
      }
    }
    homeExchangeRequest(input: $homeExchangeRequestInput)
      @include(if: $isHomeExchangeRequest) {
      ... on HomeExchange {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    homeFlexRequest(input: $homeFlexRequestInput)
      @include(if: $isHomeFlexRequest) {
      ... on HomeFlexible {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    annualFullDayRequest(input: $annualFullDayRequestInput)
      @include(if: $isAnnualFullDayRequest) {
      ... on AnnualLeave {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on EmergencyLeave {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    flexAnnualFullDayRequest(input: $flexAnnualFullDayRequestInput)
      @include(if: $isFlexAnnualFullDayRequest) {
      ... on FlexAnnualLeave {
        flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on FlexEmergencyLeave {
        flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    customRequest(input: $customRequestInput) @include(if: $isCustomRequest) {
      ... on CustomRequest {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    FlexCustomRequest(input: $flexCustomRequestInput)
      @include(if: $isFlexCustomRequest) {
      ... on FlexCustomRequest {
        flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    createPermission(input: $createPermissionInput)
      @include(if: $isCreatePermission) {
      ... on Permission {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    createUnpaidPermission(input: $createUnpaidPermissionInput)
      @include(if: $isCreateUnpaidPermission) {
      __typename
      ... on GeneralException {
        message
      }
      ... on UnpaidPermission {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
    unpaidLeaveRequest(input: $unpaidLeaveRequestInput)
      @include(if: $isUnpaidLeaveRequest) {
      ... on UnpaidLeave {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    FlexUnpaidLeaveRequest(input: $flexUnpaidRequestInput)
      @include(if: $isFlexUnpaidLeaveRequest) {
      ... on FlexUnpaidLeave {
        flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    sickLeaveRequest(input: $sickLeaveRequestInput)
      @include(if: $isSickLeaveRequest) {
      ... on SickLeave {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    flexSickLeaveRequest(input: $flexSickLeaveRequestInput)
      @include(if: $isFlexSickLeaveRequest) {
      ... on FlexSickLeave {
        flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    annualHalfDayRequest(input: $annualHalfDayRequestInput)
      @include(if: $isAnnualHalfDayRequest) {
      ... on EmergencyHalfDay {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on AnnualHalfDay {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    unpaidHalfDay(input: $unpaidHalfDayInput) @include(if: $isUnpaidHalfDay) {
      ... on UnpaidHalfDay {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
    day_off_request(input: $dayOffRequestInput) @include(if: $isDayOffRequest) {
      __typename
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        employee {
          user {
            id
            name
          }
        }
        Payroll {
          id
          status {
            status
          }
        }
        message
      }
      ... on DayOff {
        request {
          id
        }
      }
    }
    flex_day_off_request(input: $flexDayOffRequestInput)
      @include(if: $isFlexDayOffRequest) {
      __typename
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        employee {
          user {
            id
            name
          }
        }
        Payroll {
          id
          status {
            status
          }
        }
        message
      }
      ... on FlexDayOffRequest {
        request: flex_request {
          id
        }
      }
    }
    change_shift_request(input: $changeShiftRequestInput)
      @include(if: $isChangeShiftRequest) {
      __typename
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        employee {
          user {
            id
            name
          }
        }
        Payroll {
          id
          status {
            status
          }
        }
        message
      }
      ... on ChangeShift {
        request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
    }
    flex_change_shift_request(input: $flexChangeShiftRequestInput)
      @include(if: $isFlexChangeShiftRequest) {
      __typename
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        employee {
          user {
            id
            name
          }
        }
        Payroll {
          id
          status {
            status
          }
        }
        message
      }
      ... on FlexChangeShift {
        request: flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
    }
    FlexWorkRemotelyRequest(input: $flexWorkRemotelyRequestInput)
      @include(if: $isFlexWorkRemotely) {
      __typename
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        employee {
          user {
            id
            name
          }
        }
        Payroll {
          id
          status {
            status
          }
        }
        message
      }
      ... on FlexWorkRemotely {
        request: flex_request {
          id
          employee {
            user {
              name
            }
          }
        }
      }
    }
    overtimePermissionRequest(input: $overtimePermissionInput)
      @include(if: $isOvertimePermission) {
      __typename
      ... on OvertimePermission {
        request {
          id
        }
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const openRequestMutation = graphql(
  `
  mutation createOpenRequest($input: CreateOpenRequestInput) {
    createOpenRequest(input: $input) {
      ... on GeneralException {
        message
      }
      ... on OpenRequest {
        request {
          id
          type
        }
      }
    }
  }
  `,
);

export const FLEX_OPEN_REQUEST = graphql(
  `
  mutation submitFlexOpenRequest($input: FlexOpenRequestInput) {
    flex_open_request(input: $input) {
      ... on GeneralException {
        message
      }
      ... on FlexOpenRequest {
        flex_request {
          id
          type
        }
      }
    }
  }
  `,
);

export const GET_AVAILABLE_REQUESTS = graphql(
  `
  query getAvailableRequests($employeeID: ID = null, $date: String = null) {
    availableRequests: getAllowedRequests(employeeID: $employeeID, date: $date) {
      id
      name
      isCompanyCustomLeave: payment_type
    }
  }
  `,
);

export const getAvailableFlexRequests = graphql(
  `
  query getAvailableRequests($employeeID: ID = null, $date: String = null) {
    availableRequests: getAllowedFlexRequests(
      employeeID: $employeeID
      date: $date
    ) {
      id
      name
      isCompanyCustomLeave: payment_type
    }
  }
  `,
);

export const applicableWorktimingsQuery = graphql(
  `
  query applicableWorktimings($employee_id: ID, $date: String!, $for: String!) {
    employee(id: $employee_id) {
      ... on Employee {
        applicableWorkTimings(date: $date, for: $for) {
          default {
            ... on AttendanceProfileWorkTiming {
              __typename
              id
              work_timing {
                name
              }
            }
            ... on ScheduleDetailEmployee {
              __typename
              id
              ScheduleDetail {
                WorkTiming {
                  id
                  name
                }
                alternativeTiming {
                  work_timing {
                    id
                    name
                  }
                }
                alternativeTimingHavingHalf {
                  work_timing {
                    id
                    name
                  }
                }
              }
            }
          }
          exceptions {
            __typename
            id
            employeeHasShift(date: $date, emp_id: $employee_id)
            normalWorkTiming {
              name
            }
            assignment {
              WorkTiming: normalWorkTiming {
                id
                name
              }
              alternativeTiming: alternativeWorkTimings {
                work_timing {
                  id
                  name
                }
              }
              alternativeTimingHavingHalf {
                work_timing {
                  id
                  name
                }
              }
            }
          }
        }
      }
      ... on FlexEmployee {
        applicableWorkTimings(date: $date, for: $for) {
          default {
            id
            FlexScheduleDetail {
              id
              WorkDayTemplate {
                id
                name
              }
            }
            __typename
          }
          exceptions {
            __typename
            id
            flexWorkDayTemplate {
              id
              name
            }
          }
        }
      }
    }
  }
  `,
);

export const GET_REQUESTS_OPTIONS = graphql(
  `
  query getEmployeeProfile(
    $employeeID: ID
    $date: String
    $isOnBehalf: Boolean = false
    $relevantAssignmentsEmpID: ID!
    $isFlex: Boolean = false
  ) {
    relevantAssignments(
      first: 999
      input: { employee_id: $relevantAssignmentsEmpID, from: $date, to: $date }
    ) @skip(if: $isFlex) {
      data {
        id
        name
      }
    }
    relevantFlexAssignments(
      first: 999
      input: { employee_id: $relevantAssignmentsEmpID, from: $date, to: $date }
    ) @include(if: $isFlex) {
      data {
        id
        name
      }
    }
    employee(id: $employeeID) @include(if: $isOnBehalf) {
      ... on Employee {
        can_request_day_off
        can_request_change_shift
        can_request_ignore_assignment
        probationPeriod {
          end_of_probation
        }
        relevantAttendanceTypeConfiguration(date: $date) {
          workRemotelySettings {
            can_work_home
            employee_can_request
            can_ex_days
            home_days
            flexible_home
          }
        }
      }
      ... on FlexEmployee {
        can_request_day_off
        can_request_change_shift
        can_request_ignore_assignment
        probationPeriod {
          end_of_probation
        }
        relevantAttendanceTypeConfiguration: flexRelevantAttendanceTypeConfiguration(
          date: $date
        ) {
          workRemotelySettings {
            can_work_home
            employee_can_request
            can_ex_days
            home_days
            flexible_home
          }
        }
      }
    }
    profile @skip(if: $isOnBehalf) {
      id
      employee {
        ... on Employee {
          can_request_day_off
          can_request_change_shift
          can_request_ignore_assignment
          probationPeriod {
            end_of_probation
          }
          relevantAttendanceTypeConfiguration(date: $date) {
            workRemotelySettings {
              can_work_home
              employee_can_request
              can_ex_days
              home_days
              flexible_home
            }
          }
        }
        ... on FlexEmployee {
          can_request_day_off
          can_request_change_shift
          can_request_ignore_assignment
          probationPeriod {
            end_of_probation
          }
          relevantAttendanceTypeConfiguration: flexRelevantAttendanceTypeConfiguration(
            date: $date
          ) {
            workRemotelySettings {
              can_work_home
              employee_can_request
              can_ex_days
              home_days
              flexible_home
            }
          }
        }
      }
    }
  }
  `,
);

export const editAttRequestMutation = graphql(
  `
  mutation editAttRequest(
    $id: ID
    $emp_id: ID
    $home: Int
    $sign_in_time: String
    $sign_out_time: String
    $date: String
    $from_field: Int
    $files: [Face]
  ) {
    edit_attendance_request(
      input: {
        id: $id
        emp_id: $emp_id
        home: $home
        sign_in_time: $sign_in_time
        sign_out_time: $sign_out_time
        date: $date
        from_field: $from_field
        files: $files
      }
    ) {
      ...reqUnionResponse
    }
  }
  `,
  [requestResponseFragment],
);

export const flexEditAttendanceRequestMutation = graphql(
  `
  mutation flexEditAttendanceRequest($input: FlexEditAttendanceRequestInput) {
    flexEditAttendanceRequest(input: $input) {
      __typename
      ... on FlexRequest {
        id
        type
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
      ... on FlexEditAttendance {
        flex_request {
          id
          type
        }
      }
    }
  }
  `,
);

export const createPermissionMutation = graphql(
  `
  mutation createPermission(
    $from: String!
    $to: String!
    $requestDay: String!
    $requestableId: ID
    $requestableType: String
    $employeeId: ID = null
  ) {
    permission_request: createPermission(
      input: {
        timeFrom: $from
        timeTo: $to
        requestDay: $requestDay
        requestable: {
          requestableId: $requestableId
          requestableType: $requestableType
        }
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on Permission {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const createNormalLeaveMutation = graphql(
  `
  mutation createNormalLeave(
    $from: String!
    $to: String!
    $deducted_from_emergency: Boolean
    $requestable: RequestableInput
    $employeeId: ID = null
  ) {
    normal_request: annualFullDayRequest(
      input: {
        timeFrom: $from
        timeTo: $to
        deductedFromEmergency: $deducted_from_emergency
        requestable: $requestable
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on AnnualLeave {
        request {
          id
        }
      }
      ... on EmergencyLeave {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const createEmergencyLeaveMutation = graphql(
  `
  mutation createEmergencyLeave($from: String!, $to: String!) {
    emergency_request(input: { emergency_from: $from, emergency_to: $to }) {
      ...reqUnionResponse
    }
  }
  `,
  [requestResponseFragment],
);

export const createUnpaidLeaveMutation = graphql(
  `
  mutation createUnpaidLeave(
    $from: String!
    $to: String!
    $requestable: RequestableInput
    $employeeId: ID = null
  ) {
    unpaid_request: unpaidLeaveRequest(
      input: {
        timeFrom: $from
        timeTo: $to
        requestable: $requestable
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on UnpaidLeave {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const createHalfDayMutation = graphql(
  `
  mutation createHalfDayLeave(
    $half_day: String!
    $half: String!
    $deducted_from_emergency: Boolean
    $requestableId: ID
    $requestableType: String
    $employeeId: ID = null
  ) {
    halfday_request: annualHalfDayRequest(
      input: {
        deductedFromEmergency: $deducted_from_emergency
        requestDay: $half_day
        addInfo: $half
        requestable: {
          requestableId: $requestableId
          requestableType: $requestableType
        }
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on EmergencyHalfDay {
        request {
          id
        }
      }
      ... on AnnualHalfDay {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const createFlexHomeMutation = graphql(
  `
  mutation createFlexHome(
    $req_day: String!
    $requestableId: ID
    $requestableType: String
    $employeeId: ID = null
  ) {
    home_flex_request: homeFlexRequest(
      input: {
        requestDay: $req_day
        requestable: {
          requestableId: $requestableId
          requestableType: $requestableType
        }
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on HomeFlexible {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const createExHomeDayMutation = graphql(
  `
  mutation createExHome(
    $req_day: String!
    $ex_day: String!
    $requestableId: ID
    $requestableType: String
    $employeeId: ID = null
  ) {
    home_exchange_request: homeExchangeRequest(
      input: {
        requestDay: $req_day
        instead: $ex_day
        requestable: {
          requestableId: $requestableId
          requestableType: $requestableType
        }
        employeeId: $employeeId
      }
    ) {
      __typename
      ... on GeneralException {
        message
      }
      ... on HomeExchange {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

export const upsertSickLeavesRequestMutation = graphql(
  `
  mutation upsertSickLeavesRequest($input: SickLeaveRequestInput!) {
    sick_request: sickLeaveRequest(input: $input) {
      __typename
      ... on GeneralException {
        message
      }
      ... on SickLeave {
        request {
          id
        }
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);
