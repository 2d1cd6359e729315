import { graphql } from '../graphql';

export const authUserFragment = graphql(
  `
  fragment authUser on User {
    id
    work_day_type
    name
    email
    prviliege_ids
    prviliege_ids_with_all_employee_scope
    prviliege_ids_with_managed_employee_scope
    hasActiveCompany
    user_type
    active
    locale
    isManager
    userPettyCash {
      id
    }
    profile_picture {
      path
    }
    office {
      name
      id
      time_zone
      ignore_location
    }
    offices {
      id
      name
      time_zone
      company {
        id
        name
      }
    }
    company {
      name
      id
      allow_biometric_device
      attendance_type
      allow_cost_center
    }
    employee {
      __typename
      ... on Employee {
        relevantAttendanceTypeConfiguration {
          type
        }
        balance {
          remaining_sick_leaves
          remaining_annual_leaves
          remaining_permissions
          remaining_emergency_leaves
          custom_balance {
            name
            quantity
          }
        }
        permission_leaves_break_setting {
          permissionSetting {
            allow_permissions
          }
          annualLeaveSetting {
            allow_annual_leaves
          }
          sickLeaveSetting {
            allowed_sick_leaves
          }
        }
      }
      ... on FlexEmployee {
        flexRelevantAttendanceTypeConfiguration {
          type
        }
        balance {
          remaining_sick_leaves
          remaining_annual_leaves
          remaining_emergency_leaves
          custom_balance {
            name
            quantity
          }
        }
        permission_leaves_break_setting {
          permissionSetting {
            allow_permissions
          }
          annualLeaveSetting {
            allow_annual_leaves
          }
          sickLeaveSetting {
            allowed_sick_leaves
          }
        }
      }
    }
    position {
      id
      name
    }
    has_temporary_password
    attendance_profile {
      allow_multiple_check_ins
    }
  }
  `,
);

export const profileFragment = graphql(
  `
  fragment userProfile on User {
    working_status
    active
    email
    phone
    from_home
    has_temporary_password
    prviliege_ids
    prviliege_ids_with_all_employee_scope
    prviliege_ids_with_managed_employee_scope
    department {
      name
      id
    }
    position {
      name
      id
    }
    employee {
      ... on Employee {
        on_probation
        balance {
          remaining_annual_leaves
          remaining_emergency_leaves
          remaining_permissions
          remaining_sick_leaves
          custom_balance {
            name
            quantity
          }
        }
        relevantAttendanceTypeConfiguration {
          workRemotelySettings {
            can_work_home
            employee_can_request
            flexible_home
            can_ex_days
          }
        }
        permission_leaves_break_setting {
          submitRequestAbility {
            id
            type
          }
          request_leaves
          annualLeaveSetting {
            allowed_emergency_leaves
            allow_annual_leaves
            allowed_annual_leaves
          }
          sickLeaveSetting {
            sick_leaves
          }
          unpaidLeaveSetting {
            unpaid_leaves
          }
          permissionSetting {
            allow_permissions
            min_permission_unit
          }
        }
      }
      ... on FlexEmployee {
        on_probation
        balance {
          remaining_annual_leaves
          remaining_emergency_leaves
          remaining_sick_leaves
          custom_balance {
            name
            quantity
          }
        }
        flexRelevantAttendanceTypeConfiguration {
          workRemotelySettings {
            can_work_home
            employee_can_request
            flexible_home
            can_ex_days
          }
        }
        permission_leaves_break_setting {
          submitRequestAbility {
            id
            type
          }
          request_leaves
          annualLeaveSetting {
            allowed_emergency_leaves
            allow_annual_leaves
          }
          sickLeaveSetting {
            sick_leaves
          }
          unpaidLeaveSetting {
            unpaid_leaves
          }
          permissionSetting {
            allow_permissions
            min_permission_unit
          }
        }
      }
    }
    attendance_profile {
      name
      id
      isHalfDayAvailable
      allow_multiple_check_ins
      activeWorkTiming {
        sign_in_req
      }
    }
    manager {
      id
      name
    }
    sign_in_time
    sign_out_time
    starts_at
    company {
      allow_cost_center
      attendance_type
    }
    work_day_type
  }
  `,
);

export const commonProfileFragment = graphql(
  `
  fragment commonProfile on User {
    id
    name
    has_temporary_password
    email
    phone
    locale
    isManager
    prviliege_ids
    prviliege_ids_with_all_employee_scope
    prviliege_ids_with_managed_employee_scope
    profile_picture {
      path
    }
    company {
      name
      id
      attendance_type
      allow_cost_center
    }
    userPettyCash {
      id
    }
  }
  `,
);

export const attendanceHistoryRecordFragment = graphql(
  `
  fragment attendanceLogHistory on Sign_in_out {
    id
    from_home
    from_field
    sign_in_time
    sign_out_time
    work_day_hours
    status
    date
    hasPendingEditAttendanceRequests
    day_type
    sign_in_location: signInSubLocation {
      name
    }
    sign_out_location: signOutSubLocation {
      name
    }
    sign_out_lat
    sign_out_lng
    sign_in_lat
    sign_in_lng
    auto_signed_out
    checkIns {
      id
      sign_in_id
      check_in_time
      check_in_description
      check_out_description
      check_out_time
      checkOutSpace {
        id
        name
      }
      checkInSpace {
        id
        name
      }
      checkInLocation {
        id
        name
      }
      checkOutLocation {
        id
        name
      }
      check_out_lat
      check_out_lng
      check_in_lat
      check_in_lng
      checkOutFormAnswers {
        answer
        checkInOutFormField {
          name
        }
      }
      checkInFormAnswers {
        answer
        checkInOutFormField {
          name
        }
      }
    }
    employee {
      id
    }
    breakInOuts {
      break_in_time
      break_out_time
    }
    sign_in_face {
      path
    }
    sign_out_face {
      path
    }
  }
  `,
);

export const employeeMultipleSignInsFragement = graphql(
  `
  fragment empMultiSignIns on Sign_in_out {
    id
    from_home
    from_field
    sign_in_time
    sign_out_time
    work_day_hours
    status
    date
    hasPendingEditAttendanceRequests
    day_type
    sign_in_location: signInSubLocation {
      name
    }
    sign_out_location: signOutSubLocation {
      name
    }
    sign_in_face {
      path
    }
    sign_out_face {
      path
    }
    sign_out_lat
    sign_out_lng
    sign_in_lat
    sign_in_lng
    auto_signed_out
    checkIns {
      id
      sign_in_id
      check_in_time
      check_in_description
      check_out_description
      check_out_time
      checkInFormAnswers {
        id
        checkInOutFormField {
          id
          name
        }
        answer
      }
      checkOutFormAnswers {
        id
        checkInOutFormField {
          id
          name
        }
        answer
      }
      checkInLocation {
        id
        name
      }
      checkOutLocation {
        id
        name
      }
      checkInSpace {
        id
        name
      }
      checkOutSpace {
        id
        name
      }
      check_out_lat
      check_out_lng
      check_in_lat
      check_in_lng
      project {
        name
      }
    }
    breakInOuts {
      break_in_time
      break_out_time
    }
  }
  `,
);

export const requestFragment = graphql(
  `
  fragment requsetInfo on Request {
    __typename
    id
    req_day
    status
    time_from
    time_to
    number_of_comments
    created_at
    payable_at
    assignmentTemplate {
      id
      name
      alternativeWorkTimings {
        weight
        work_timing {
          id
          name
        }
        work_timing_first_half {
          id
          name
        }
        work_timing_second_half {
          id
          name
        }
        cost_center {
          id
          name
        }
        workplace_setting
        workplace_setting_identical
        workplace_setting_sign_out
        office_id
        workPlacesIn {
          id
          name
        }
        workPlacesOut {
          id
          name
        }
      }
    }
    requestType {
      id
      name
    }
    add_info {
      ... on ChangeShiftInfo {
        first_half_work_timing_id
        second_half_work_timing_id
        workplace_setting
        additional_work_places
        additional_work_places_signout
        workplace_setting_signout
        workplace_setting_identical
        cost_center_id
        sign_in_from_office_ips
        sign_out_from_office_ips
        allow_sign_in_outside_specified_locations
        allow_sign_out_outside_specified_locations
        allow_locations_custom_override
        sign_out_locations_custom_override
      }
      ... on OpenRequestInfo {
        data
      }
      ... on AddInfo {
        data
      }
    }
    interval_in_time
    payable_interval_in_time
    progress_indicator
    canCancel
    employee {
      user {
        name
        id
        position {
          id
          name
        }
        profile_picture {
          path
        }
      }
    }
    documents {
      file {
        id
        path
      }
    }
    taken
    layer_approvals {
      level
      acceptor {
        id
        name
      }
      isApproved
    }
    pending_acceptors
    sign_in_office_name
    sign_out_office_name
    workTimingId {
      id
      name
    }
    sign_in_time
    sign_out_time
    day_type
    actual_sign_in_out {
      actualSignIn
      actualSignOut
    }
    comments {
      id
      request_id
      user_id
      user {
        name
        profile_picture {
          path
        }
      }
      comment
      attachments {
        file {
          id
          path
        }
      }
      created_at
    }
  }
  `,
);

export const flexRequestFragment = graphql(
  `
  fragment flexRequsetInfo on FlexRequest {
    __typename
    id
    status
    time_from: date_from
    time_to: date_to
    req_day
    number_of_comments
    created_at
    employee {
      user {
        name
        id
        position {
          id
          name
        }
        profile_picture {
          path
        }
      }
    }
    assignmentTemplate: flexAssignmentTemplate {
      id
      name
    }
    payable_interval_in_time
    interval_in_time
    payable_at
    documents {
      file {
        id
        path
      }
    }
    canCancel
    requestType {
      id
      name
    }
    typeName: __typename
    workDayTemplate {
      id
      name
    }
    pending_acceptors
    layer_approvals {
      level
      acceptor {
        id
        name
      }
      isApproved
    }
    comments {
      id
      flex_request_id
      user_id
      user {
        name
        profile_picture {
          path
        }
      }
      comment
      attachments {
        file {
          id
          path
        }
      }
      created_at
    }
    clock_in_time
    clock_out_time
    createdBy {
      id
      name
    }
    weight
    add_info {
      ... on FlexChangeShiftInfo {
        workplace_setting
        additional_work_places
        additional_work_places_signout
        workplace_setting_signout
        workplace_setting_identical
        cost_center_id
      }
      ... on FlexOpenRequestInfo {
        data
      }
      ... on AddInfo {
        data
      }
    }
  }
  `,
);

export const requestResponseFragment = graphql(
  `
  fragment reqUnionResponse on RequestUnion {
    ... on Request {
      __typename
      id
      requestType {
        id
      }
    }
    ... on GeneralException {
      __typename
      message
    }
    ... on PaidPayrollException {
      __typename
      message
    }
  }
  `,
);

export const flexRequestResponseFragment = graphql(
  `
  fragment flexReqUnionResponse on FlexRequestUnion {
    ... on FlexRequest {
      __typename
      id
      type
    }
    ... on GeneralException {
      __typename
      message
    }
    ... on PaidPayrollException {
      __typename
      message
    }
    ... on FlexEditAttendance {
      __typename
      flex_request {
        id
        type
      }
    }
  }
  `,
);

export const checkInOutsResponseFragment = graphql(
  `
  fragment checkInUnionResponse on CheckInUnion {
    ... on CheckIn {
      __typename
      check_in_id: id
      sign_in_id
      check_in_time
      check_in_description
      check_out_time
      check_out_description
      checkInLocation {
        id
        name
      }
      checkOutLocation {
        id
        name
      }
      checkOutSpace {
        id
        name
      }
      checkInSpace {
        id
        name
      }
    }
    ... on GeneralException {
      __typename
      message
    }
    ... on OpenCheckInException {
      __typename
      message
    }
    ... on InvalidLocationException {
      __typename
      message
    }
    ... on CheckInsIntersectionException {
      __typename
      message
    }
  }
  `,
);

export const flexCheckInOutsResponseFragment = graphql(
  `
  fragment flexCheckInUnionResponse on FlexCheckInUnion {
    ... on FlexCheckIn {
      __typename
      check_in_id: id
      check_in_time
      check_in_description
      check_out_time
      check_out_description
    }
    ... on GeneralException {
      __typename
      message
    }
    ... on OpenCheckInException {
      __typename
      message
    }
    ... on InvalidLocationException {
      __typename
      message
    }
    ... on FlexCheckInsIntersectionException {
      __typename
      message
    }
  }
  `,
);

export const userPenaltiesFragment = graphql(
  `
  fragment userPenalties on Penalty {
    __typename
    id
    order
    penalty_reason
    date
    deducted_from
    quantity
    created_at
    quantity_unit
    apply_flag
    canEdit
    full_cause
    edited
    canApply
    hasComplementaryPenalty
  }
  `,
);

export const userFlexPenaltiesFragment = graphql(
  `
  fragment userFlexPenalties on FlexPenalty {
    __typename
    id
    order
    penalty_reason
    date
    deducted_from
    quantity
    created_at
    quantity_unit
    apply_flag
    canEdit
    full_cause
    edited
    canApply
    hasComplementaryPenalty
  }
  `,
);

export const announcementFragment = graphql(
  `
  fragment announcement on Announcement {
    __typename
    id
    body
    title
  }
  `,
);

export const paginatorFragment = graphql(
  `
  fragment paginator on PaginatorInfo {
    total
    count
    perPage
    lastPage
    lastItem
    firstItem
    currentPage
    hasMorePages
  }
  `,
);

export const dayOffHolidayExceptionConfigFragment = graphql(
  `
  fragment exceptionConfig on DayOffExceptionConfig {
    id
    weight
    apply_compensation
    compensation_type
    payment_factor_id
    compensation_quantity
    treat_as_normal
    allow_permission
    allow_overtime
    workplace_setting
    workplace_setting_identical
    workplace_setting_signout
    workPlacesIn
    workPlacesOut
    normalWorkTiming {
      ... on FlexWorkDayTemplate {
        id
        name
      }
      ... on WorkTiming {
        id
        name
      }
    }
    firstHalfWorkTiming {
      id
      name
    }
    secondHalfWorkTiming {
      id
      name
    }
    cost_center {
      id
      name
    }
    dayOffAlternativeWorkTimings {
      id
      weight
      work_timing {
        id
        name
      }
      work_timing_first_half {
        id
        name
      }
      work_timing_second_half {
        id
        name
      }
      cost_center {
        id
        name
      }
      workplace_setting
      workplace_setting_identical
      workplace_setting_sign_out
      office_id
      workPlacesIn {
        id
        name
      }
      workPlacesOut {
        id
        name
      }
    }
  }
  `,
);
