/*
 * Holds the GraphQL operations around a user's account: logging in, passwords, verification,
 * profile, locale and notifications. Each constant pairs the text of an operation with the
 * fragment constants it spreads. A spread such as ...authUser works when its constant stands in
 * that list, because the definitions are added from there. The answer is keyed by alias where one
 * is given, so changing an alias changes what the calling code has to read. Nothing here runs a
 * request or keeps state.
 */
import { graphql } from '../graphql';
import {
  attendanceHistoryRecordFragment,
  authUserFragment,
  commonProfileFragment,
  employeeMultipleSignInsFragement,
  profileFragment,
} from './fragments';

/**
 * The four String! variables must be sent, while mac_id and device_model may be left out, which
 * leaves them out of the input as well. api_type is a literal in the text, so callers cannot set
 * it. The phone is asked for beside the authUser fragment, and the token stands next to the user,
 * not inside it.
 */
export const loginMuatation = graphql(
  `
  mutation authUser(
    $username: String!
    $password: String!
    $device_token: String!
    $device_type: String!
    $mac_id: String
    $device_model: String
  ) {
    login(
      input: {
        username: $username
        password: $password
        device_token: $device_token
        device_type: $device_type
        mac_id: $mac_id
        device_model: $device_model
        api_type: "graphql"
      }
    ) {
      access_token
      user {
        phone
        ...authUser
      }
    }
  }
  `,
  [authUserFragment],
);

/**
 * All three variables are nullable, so a caller can send the email alone or the phone with its
 * code. What is left out is then absent from the input, not an empty string. Note that $dialCode
 * is sent as phone_code.
 */
export const forgotPasswordMutation = graphql(
  `
  mutation forgot_Password($email: String, $phone: String, $dialCode: String) {
    forgotPassword(
      input: { email: $email, phone: $phone, phone_code: $dialCode }
    ) {
      message
      status
    }
  }
  `,
);

/**
 * The field has no selection of its own because it returns a plain value: the answer is
 * requestOTPFromPlatform itself, with no status or message inside it. Adding subfields would fail
 * validation.
 */
export const WASSAGE_VERIFY_MUTATION = graphql(
  `
  mutation requestOTPFromPlatform(
    $phone_code: String
    $phone: String
    $type: String
  ) {
    requestOTPFromPlatform(
      input: { phone: $phone, phone_code: $phone_code, type: $type }
    )
  }
  `,
);

/**
 * $userId is an Int here, while other operations take the user as an ID. An Int variable does not
 * accept a string such as "12", so an id held as text has to be turned into a number first.
 */
export const ADD_TEMPORARY_PASSWORD = graphql(
  `
  mutation addTemporaryPassword($userId: Int, $password: String) {
    addTemporaryPassword(user_id: $userId, password: $password) {
      status
      message
    }
  }
  `,
);

export const profileQuery = graphql(
  `
  query fetchProfile(
    $isOwner: Boolean!
    $canViewHistory: Boolean!
    $from: String
    $to: String
  ) {
    profile {
      ...userProfile @skip(if: $isOwner)
      ...commonProfile
      user_type
      office {
        name
        id
        time_zone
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
      employee {
        ... on Employee {
          relevantAttendanceTypeConfiguration {
            type
          }
        }
        ... on FlexEmployee {
          flexRelevantAttendanceTypeConfiguration {
            type
          }
        }
      }
    }
    sign_in_outs(
      first: 31
      input: {
        date_range: { from: $from, to: $to }
        orderBy: { column: "date", order: DESC }
      }
    ) @include(if: $canViewHistory) {
      data {
        ...attendanceLogHistory
        breakInOuts {
          break_in_time
          break_out_time
        }
        multiple_sign_ins {
          ...attendanceLogHistory
        }
        employee {
          id
        }
      }
    }
  }
  `,
  [profileFragment, commonProfileFragment, attendanceHistoryRecordFragment],
);

/**
 * It takes no variables, because profile is asked for without an id. The two employee types need
 * separate branches, and their fields differ: remaining_permissions and
 * relevantAttendanceTypeConfiguration are asked for on Employee but not on FlexEmployee. A reader
 * has to expect them to be undefined there. A field wanted for both types must be added to both
 * branches.
 */
export const userCurrentBalance = graphql(
  `
  query fetchCurrentBalance {
    profile {
      id
      name
      employee {
        ... on Employee {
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
          on_probation
          relevantAttendanceTypeConfiguration {
            type
            workRemotelySettings {
              can_work_home
              flexible_home
              can_ex_days
              home_days
            }
          }
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            breakSetting {
              allow_break
            }
            unpaidLeaveSetting {
              unpaid_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
        ... on FlexEmployee {
          balance {
            remaining_annual_leaves
            remaining_emergency_leaves
            remaining_sick_leaves
            custom_balance {
              name
              quantity
            }
          }
          on_probation
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            breakSetting {
              allow_break
            }
            unpaidLeaveSetting {
              unpaid_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
      }
    }
  }
  `,
);

/**
 * One emp_id serves both halves: as the id of the user and, wrapped in a list, as the filter of
 * the history. The aliases user and sign_in_outs hide the longer service names from the reader.
 * The history mixes two record types, since showBiotimeLogsWithSignIns is fixed to true, so
 * __typename has to be checked before a row is read: punch_time belongs to BioTimeLog, breakInOuts
 * to Sign_in_out. Both the balance and the settings are narrower here than in userCurrentBalance;
 * on_probation, for one, is not asked for.
 */
export const employeeProfileQuery = graphql(
  `
  query fetchProfile($emp_id: ID, $from: String, $to: String) {
    user: userWithWorkingStatus(id: $emp_id) {
      id
      name
      email
      phone
      working_status
      from_home
      on_break
      work_day_type
      profile_picture {
        path
      }
      position {
        name
        id
      }
      employee {
        ... on Employee {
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
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
        ... on FlexEmployee {
          balance {
            remaining_annual_leaves
            remaining_emergency_leaves
            remaining_sick_leaves
            custom_balance {
              name
              quantity
            }
          }
          permission_leaves_break_setting {
            annualLeaveSetting {
              allowed_emergency_leaves
              allow_annual_leaves
            }
            sickLeaveSetting {
              sick_leaves
            }
            permissionSetting {
              allow_permissions
            }
          }
        }
      }
      attendance_profile {
        activeWorkTiming {
          sign_in_req
        }
      }
      sign_in_time
      sign_out_time
    }
    sign_in_outs: users_sign_in_outs_by_role(
      first: 31
      input: {
        date_range: { from: $from, to: $to }
        orderBy: { column: "date", order: DESC }
        emp_id: [$emp_id]
        showBiotimeLogsWithSignIns: true
      }
    ) {
      data {
        __typename
        ... on Sign_in_out {
          hasBioTimeLogs
          ...empMultiSignIns
          breakInOuts {
            break_in_time
            break_out_time
          }
          multiple_sign_ins {
            ...empMultiSignIns
          }
        }
        ... on BioTimeLog {
          id
          hasMultipleBioTimeLogs
          signable_id
          signable_type
          work_timing_id
          serial_number
          punch_time
          punch_id
          status
          date
          type
          location {
            id
            name
          }
        }
      }
    }
  }
  `,
  [employeeMultipleSignInsFragement],
);

/**
 * The picture travels as text in $file, with its extension beside it. The answer comes under user
 * and repeats the fragments, office and offices of profileQuery, but not user_type or employee. A
 * caller updating a held profile should therefore merge the answer, since replacing the profile
 * would drop those two. isOwner has the same meaning as in profileQuery and must be sent.
 */
export const updateProfileImageMutation = graphql(
  `
  mutation addProfileImage(
    $isOwner: Boolean!
    $file: String
    $extension: String
  ) {
    user: store_profile_picture(
      profile_picture: { file: $file, extension: $extension }
    ) {
      ...userProfile @skip(if: $isOwner)
      ...commonProfile
      office {
        name
        id
        time_zone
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
    }
  }
  `,
  [profileFragment, commonProfileFragment],
);

/**
 * It selects the same fields under the same alias user as updateProfileImageMutation, so one
 * reader can take both answers. Keep the two selections in step when changing either.
 */
export const removeProfileImageMutation = graphql(
  `
  mutation removeProfileImage($isOwner: Boolean!) {
    user: delete_profile_picture {
      ...userProfile @skip(if: $isOwner)
      ...commonProfile
      office {
        name
        id
        time_zone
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
    }
  }
  `,
  [profileFragment, commonProfileFragment],
);

/**
 * The spelling prviliege_ids is that of the service schema and has to stay, or the document no
 * longer validates. The offices come without time_zone and company here, unlike in profileQuery,
 * so they are no full replacement for offices held from there. The company is read from the user
 * directly.
 */
export const upsertUserLocaleMutation = graphql(
  `
  mutation upsertUserLocale($user_id: ID, $locale: String) {
    upsert_locale(user_id: $user_id, locale: $locale) {
      id
      name
      locale
      prviliege_ids
      prviliege_ids_with_all_employee_scope
      prviliege_ids_with_managed_employee_scope
      active
      hasActiveCompany
      office {
        name
        id
        time_zone
      }
      offices {
        id
        name
      }
      company {
        name
        id
        allow_cost_center
      }
    }
  }
  `,
);

/**
 * The alias equals the field name, so the answer has the key it would have without it. The
 * variables go inside an input object, unlike those of sendUserEmailVerificationMutation. With
 * send_via left out, the choice of channel is not part of the request.
 */
export const SendUserPhoneVerificationMutation = graphql(
  `
  mutation SendUserPhoneVerification(
    $phone: String
    $force_send: Boolean
    $send_via: String
  ) {
    send_verification_message: send_verification_message(
      input: { phone: $phone, force_send: $force_send, send_via: $send_via }
    ) {
      status
      message
    }
  }
  `,
);

/**
 * force_send and email are arguments of the field itself, so wrapping them in input as the phone
 * version does would fail validation.
 */
export const sendUserEmailVerificationMutation = graphql(
  `
  mutation sendUserEmailVerification($email: String, $force_send: Boolean) {
    send_verification_email: send_verification_email(
      force_send: $force_send
      email: $email
    ) {
      status
      message
    }
  }
  `,
);

/**
 * The wanted state is sent in $watch rather than toggled. As it is required, false has to be
 * written out and cannot be expressed by leaving it away. The new state is not in the answer,
 * which holds just status and message.
 */
export const followUserMutation = graphql(
  `
  mutation followUser($user_id: ID!, $watch: Boolean!) {
    watch_employee(input: { user_id: $user_id, watch: $watch }) {
      status
      message
    }
  }
  `,
);

/**
 * Reads the settings that updateNotificationMutation writes. That mutation does not return them,
 * so this query has to run again to show what was stored.
 */
export const userNotifications = graphql(
  `
  query fetchUserNotification {
    my_notifications_settings {
      id
      name
      type
      manager_flag
      phone_status
      email_status
    }
  }
  `,
);

/**
 * The whole change goes in one UserNotificationInput. The variable is nullable, so the document
 * itself does not stop a call without input.
 */
export const updateNotificationMutation = graphql(
  `
  mutation updateNotification($input: UserNotificationInput) {
    upsert_notification_settings(input: $input) {
      status
      message
    }
  }
  `,
);

/**
 * Each page holds up to 10 entries, so a total of 23 needs three pages. The employee list for the
 * filter is fetched when the required switch is true; otherwise its key is absent. key is sent as
 * an explicit null, which GraphQL distinguishes from leaving it out. notifiable can be one of
 * several types, told apart by __typename, and a type without a branch brings nothing but that
 * name. The person sits in different places: employee.user for Request and Penalty, employee for
 * Sign_in_out, user for BreakInOut.
 */
export const fetchNotificationsQuery = graphql(
  `
  query userNotifications(
    $notify_for_id: ID
    $page: Int
    $from: String
    $to: String
    $fetchEmployeesFilterOptions: Boolean!
  ) {
    managedAndWatchedEmployees @include(if: $fetchEmployeesFilterOptions) {
      name
      id
    }
    user_notifications_history(
      input: {
        notify_for_id: $notify_for_id
        date_range: { from: $from, to: $to }
        key: null
      }
      first: 10
      page: $page
    ) {
      paginatorInfo {
        hasMorePages
        total
        currentPage
        lastPage
      }
      data {
        id
        message_title
        message_body
        utc_date_time
        seen
        notifiable {
          __typename
          ... on Request {
            id
            status
            time_from
            time_to
            req_day
            payable_interval_in_time
            interval_in_time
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
              }
              ... on OpenRequestInfo {
                data
              }
              ... on AddInfo {
                data
              }
            }
            sign_in_status
            from_home
            actual_sign_in_out {
              actualSignIn
              actualSignOut
            }
            sign_in_time
            sign_out_time
            day_type
            requestType {
              id
              name
            }
            action_by {
              name
              id
            }
            employee {
              user {
                id
                name
              }
            }
            workTimingId {
              id
              name
            }
          }
          ... on Sign_in_out {
            id
            sign_in_time
            sign_out_time
            signed_in_outside_specified_locations
            signed_out_outside_specified_locations
            employee {
              name
              id
            }
          }
          ... on Penalty {
            id
            date
            employee {
              user {
                id
                name
              }
            }
            penalty_reason
            quantity
            deducted_from
          }
          ... on BreakInOut {
            id
            date
            break_in_time
            break_out_time
            user {
              name
              id
            }
          }
          ... on RequestComments {
            id
            updated_at
            user_id
            request_id
            comment
          }
          ... on CheckIn {
            check_in_time
            check_out_time
          }
          ... on FlexCheckIn {
            check_in_time
            check_out_time
          }
        }
      }
    }
  }
  `,
);

/**
 * No variables are taken, so a single message cannot be picked out. The answer carries no
 * messages, and the seen values held from fetchNotificationsQuery stay as they were until fetched
 * again.
 */
export const checkAllNotificationToReadMutation = graphql(
  `
  mutation updatingNotificationsStatus {
    updateNotificationMessagesStatus {
      status
      message
    }
  }
  `,
);
