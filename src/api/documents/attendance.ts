/*
 * Holds the GraphQL operations for recording and showing attendance: signing in and out, breaks,
 * clocking in and out, rosters and histories. The ids in a schedule or template answer are what
 * the info queries and then the mutations take, and a sign-out or clock-out refers to the id of
 * the record it closes. Several mutations return one of a number of types, such as the finished
 * record or a list of offices to choose from, so their readers branch on __typename. Sign-in and
 * clock-in are separate families with similar fields but different key names, so a reader for one
 * does not fit the other unchanged.
 */
import { graphql } from '../graphql';
import { attendanceHistoryRecordFragment, employeeMultipleSignInsFragement } from './fragments';

/**
 * $userId and $date steer the list of work timings alone; profile takes no argument. Each timing
 * supplies what later calls need: actual_work_timing_id and the two applicable_type values for
 * signInMutation, and sign_in_id for signOutMutation. actual_date is renamed to date here, while
 * the roster queries keep actual_date, so the same reader would miss it.
 */
export const FETCH_MY_SCHEDULE_QUERY = graphql(
  `
  query fetchMySchedule($userId: ID, $date: String) {
    profile {
      id
      name
      working_status
      on_break
      position {
        id
        name
      }
      department {
        id
        name
      }
      profile_picture {
        id
        path
      }
      attendance_profile {
        id
        allow_multiple_check_ins
      }
    }
    getAvaliableWorktimingsToSignInOut(user_id: $userId, date: $date) {
      date: actual_date
      actual_work_timing_id
      applicable_type_config_id
      applicable_type_configuration
      show_in_out
      sign_in_end_time
      sign_in_id
      sign_in_start_time
      sign_in_time
      sign_out_time
      work_day_hours
      user_id
      tag
      sign_in_lat
      sign_in_lng
      sign_in_location
      sign_in_out_status
      sign_out_lat
      sign_out_lng
      sign_out_location
      work_timing_name
      from_home
      from_field
      consider_permissibility_hours
      sign_in_permissibility
      expected_work_hours
      sign_in_space
      sign_out_space
      end_of_day
    }
  }
  `,
);

/**
 * Returns two values, hide and show, under the alias userStatus. It takes no variables, so the
 * request names no user or day.
 */
export const getUserStatus = graphql(
  `
  query fetchUserStatus {
    userStatus: check_sign_in_out_status {
      hide
      show
    }
  }
  `,
);

/**
 * Asks what a sign-in will need, using the same user, work timing, type configuration, date and
 * position variables as signInMutation. The argument is called work_timing_id here but
 * actual_work_timing_id there, although both are filled from $workTimingId. Face recognition has
 * separate values for home and elsewhere, to be read together with from_home. The profile part
 * takes no user id, so $userId does not affect it.
 */
export const getSignInInfo = graphql(
  `
  query Get_sign_in_info(
    $userId: ID
    $workTimingId: ID
    $applicableTypeConfigId: ID
    $applicableTypeConfiguration: String
    $date: String
    $lat: Float
    $lng: Float
  ) {
    signInInfo: get_sign_in_info(
      user_id: $userId
      work_timing_id: $workTimingId
      applicable_type_config_id: $applicableTypeConfigId
      applicable_type_configuration: $applicableTypeConfiguration
      date: $date
      lat: $lat
      lng: $lng
    ) {
      from_home
      face_rekognition
      home_face_rekognition
      apply_facial_challenge_to_sign_in
      hasRelatedLeavesOrPermissions
      allowedSpacesWithSubLocations {
        office {
          id
          name
        }
        subLocations {
          id
          name
        }
      }
    }
    profile {
      attendance_profile {
        allow_multiple_check_ins
      }
      company {
        dont_allow_fake_location
      }
    }
  }
  `,
);

/**
 * from_home, skip_location_validation and mocked are Int, so they are sent as numbers such as 0 or
 * 1; a boolean is refused for an Int variable. liveness is a String. The face object is written in
 * the text itself, so without a photograph it is still sent, but empty. The answer has
 * signInOrPlacesIfExists, which holds either a Sign_in_out record or the offices and sub locations
 * to choose from. listOfOffices is renamed there to match the key in getSignInInfo, so the same
 * list reader serves both.
 */
export const signInMutation = graphql(
  `
  mutation signIn(
    $lng: Float
    $lat: Float
    $extension: String
    $face: String
    $from_home: Int
    $userId: ID
    $skip_location_validation: Int
    $liveness: String
    $mocked: Int
    $workTimingId: ID
    $applicableTypeConfigId: ID
    $applicableTypeConfiguration: String
    $date: String
    $accuracy: Float
    $sign_in_space_id: ID
    $sign_in_sub_location_id: ID
  ) {
    sign_in(
      input: {
        lng: $lng
        lat: $lat
        face: { file: $face, extension: $extension }
        from_home: $from_home
        user_id: $userId
        skip_location_validation: $skip_location_validation
        mocked_location_in: $mocked
        liveness_ratio_in: $liveness
        actual_work_timing_id: $workTimingId
        applicable_type_config_id: $applicableTypeConfigId
        applicable_type_configuration: $applicableTypeConfiguration
        date: $date
        location_in_accuracy: $accuracy
        sign_in_space_id: $sign_in_space_id
        sign_in_sub_location_id: $sign_in_sub_location_id
      }
    ) {
      id
      sign_in_time
      sign_out_time
      employee {
        name
      }
      signInOrPlacesIfExists {
        ... on Sign_in_out {
          __typename
          id
          sign_in_time
          sign_out_time
          employee {
            name
          }
        }
        ... on GroupOfOfficesWithSubLocations {
          __typename
          allowedSpacesWithSubLocations: listOfOffices {
            office {
              id
              name
            }
            subLocations {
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

/**
 * The open record is named by sign_in_id, so no work timing or date is needed. from_home lies one
 * level deeper than in getSignInInfo, under signInOut. getTodaySignIn is asked for on Employee
 * alone: for a FlexEmployee the employee object comes back empty, and reading
 * checkInOutButtonStatus through it needs a check first.
 */
export const getSignOutInfo = graphql(
  `
  query getSignOutInfo($userId: ID, $sign_in_id: ID, $lat: Float, $lng: Float) {
    signOutInfo: get_sign_out_info(
      user_id: $userId
      sign_in_id: $sign_in_id
      lat: $lat
      lng: $lng
    ) {
      signInOut {
        from_home
      }
      work_hours_exceeded
      face_rekognition
      home_face_rekognition
      allowedSpacesWithSubLocations {
        office {
          id
          name
        }
        subLocations {
          id
          name
        }
      }
    }
    profile {
      attendance_profile {
        allow_multiple_check_ins
      }
      employee {
        ... on Employee {
          getTodaySignIn {
            checkInOutButtonStatus
            openCheckInOut {
              id
            }
          }
        }
      }
      company {
        dont_allow_fake_location
      }
    }
  }
  `,
);

/**
 * The counterpart of signInMutation, with the record given by sign_in_id instead of timing and
 * date. The input names end in _out where they describe position or liveness, so $mocked fills
 * mocked_location_out here and mocked_location_in there. Location and early leaving are two
 * separate validations with a switch each; setting one does not set the other. The places to
 * choose from arrive in the same shape as for signing in.
 */
export const signOutMutation = graphql(
  `
  mutation signOut(
    $lng: Float
    $lat: Float
    $extension: String
    $face: String
    $userId: ID
    $skip_location_validation: Int
    $skip_early_sign_out_validation: Int
    $liveness: String
    $mocked: Int
    $sign_in_id: ID
    $accuracy: Float
    $sign_out_space_id: ID
    $sign_out_sub_location_id: ID
  ) {
    sign_out(
      input: {
        lng: $lng
        lat: $lat
        face: { file: $face, extension: $extension }
        user_id: $userId
        skip_location_validation: $skip_location_validation
        skip_early_sign_out_validation: $skip_early_sign_out_validation
        mocked_location_out: $mocked
        liveness_ratio_out: $liveness
        sign_in_id: $sign_in_id
        location_out_accuracy: $accuracy
        sign_out_space_id: $sign_out_space_id
        sign_out_sub_location_id: $sign_out_sub_location_id
      }
    ) {
      __typename
      id
      sign_in_time
      sign_out_time
      employee {
        name
      }
      signInOrPlacesIfExists {
        ... on Sign_in_out {
          __typename
          id
          sign_in_time
          sign_out_time
          employee {
            name
          }
        }
        ... on GroupOfOfficesWithSubLocations {
          __typename
          allowedSpacesWithSubLocations: listOfOffices {
            office {
              id
              name
            }
            subLocations {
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

/**
 * Unlike signInMutation, it sends no user id, work timing or date. The result itself is one of
 * three types instead of a record with a nested choice. A Sign_in_out is a single record;
 * WorkingSignInOutDetailsList offers several entries, each with the user_id, work timing and type
 * configuration that signInMutation takes; GroupOfOfficesWithSubLocations lists places. __typename
 * is selected before the branches, so it is there for whichever type arrives.
 */
export const signInRoster = graphql(
  `
  mutation signInRoster(
    $lng: Float
    $lat: Float
    $extension: String
    $face: String
    $from_home: Int
    $skip_location_validation: Int
    $liveness: String
    $mocked: Int
    $sign_in_space_id: ID
    $sign_in_sub_location_id: ID
  ) {
    signInPerQuickRoaster(
      input: {
        lng: $lng
        lat: $lat
        face: { file: $face, extension: $extension }
        from_home: $from_home
        skip_location_validation: $skip_location_validation
        mocked_location_in: $mocked
        liveness_ratio_in: $liveness
        sign_in_space_id: $sign_in_space_id
        sign_in_sub_location_id: $sign_in_sub_location_id
      }
    ) {
      __typename
      ... on Sign_in_out {
        id
        date
        sign_in_time
        sign_out_time
        employee {
          name
        }
      }
      ... on WorkingSignInOutDetailsList {
        list {
          user_id
          sign_in_id
          sign_in_time
          sign_out_time
          show_in_out
          sign_in_out_status
          work_timing_name
          actual_work_timing_id
          applicable_type_config_id
          applicable_type_configuration
          actual_date
          sign_in_start_time
          sign_in_end_time
        }
      }
      ... on GroupOfOfficesWithSubLocations {
        allowedSpacesWithSubLocations: listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
          }
        }
      }
    }
  }
  `,
);

/**
 * The defaults change what is sent when a variable is left out: the early sign-out switch goes as
 * 0 and both place ids as an explicit null. In signOutMutation the same omission leaves the fields
 * out of the input. A default applies to a missing variable but not to null, so passing null for
 * the switch sends null, not 0. The three result types are those of signInRoster.
 */
export const signOutRoster = graphql(
  `
  mutation signOutRoster(
    $lng: Float
    $lat: Float
    $extension: String
    $face: String
    $skip_location_validation: Int
    $liveness: String
    $mocked: Int
    $sign_in_id: ID
    $skip_early_sign_out_validation: Int = 0
    $sign_out_space_id: ID = null
    $sign_out_sub_location_id: ID = null
  ) {
    signOutPerQuickRoaster(
      input: {
        lng: $lng
        lat: $lat
        face: { file: $face, extension: $extension }
        skip_location_validation: $skip_location_validation
        skip_early_sign_out_validation: $skip_early_sign_out_validation
        mocked_location_out: $mocked
        liveness_ratio_out: $liveness
        sign_in_id: $sign_in_id
        sign_out_space_id: $sign_out_space_id
        sign_out_sub_location_id: $sign_out_sub_location_id
      }
    ) {
      __typename
      ... on Sign_in_out {
        id
        date
        sign_in_time
        sign_out_time
        employee {
          name
        }
      }
      ... on WorkingSignInOutDetailsList {
        list {
          sign_in_id
          sign_in_time
          sign_out_time
          show_in_out
          sign_in_out_status
          work_timing_name
          actual_work_timing_id
          applicable_type_config_id
          applicable_type_configuration
          actual_date
          sign_in_start_time
          sign_in_end_time
          user_id
        }
      }
      ... on GroupOfOfficesWithSubLocations {
        __typename
        allowedSpacesWithSubLocations: listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
          }
        }
      }
    }
  }
  `,
);

/**
 * It takes no variables, so it cannot ask about a chosen person. The whole allowance and the
 * current session are counted apart: remaining_break_duration and remaining_break_sessions cover
 * the former, current_remaining_break_session_duration the latter. has_limit is a separate value,
 * to be considered before the remaining amounts are shown as a limit.
 */
export const getBreakInfo = graphql(
  `
  query getBreakInfo {
    breakInfo: break_info {
      status
      remaining_break_duration
      remaining_break_sessions
      on_break
      message
      current_remaining_break_session_duration
      max_break_session_duration
      break_type
      start_break
      break_interval {
        start
        end
      }
      can_end_break
      has_limit
    }
  }
  `,
);

/**
 * A refusal can arrive as ordinary data of type GeneralException, so a request without GraphQL
 * errors does not yet mean the break has begun. Check __typename first: on_break is found under
 * user for BreakInOut, and message exists for GeneralException.
 */
export const breakInMutation = graphql(
  `
  mutation breakIn($input: BreakInOutInput) {
    break_in: breakIn(input: $input) {
      __typename
      ... on BreakInOut {
        user {
          __typename
          id
          name
          on_break
        }
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

/**
 * Takes the same input type and returns the same two types as breakInMutation, but under break_out
 * instead of break_in. A handler shared by both has to be told which key to read.
 */
export const breakOutMutation = graphql(
  `
  mutation breakOut($input: BreakInOutInput) {
    break_out: breakOut(input: $input) {
      __typename
      ... on BreakInOut {
        user {
          __typename
          id
          name
          on_break
        }
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

/**
 * The page size is fixed at 15, so a total of 40 makes three pages. paginatorInfo is renamed to
 * pagination here, unlike in rosterEmployeesQuery. The break setting is read from employee without
 * a type branch, which validates because the field belongs to the declared type of employee
 * itself. It therefore needs no separate copy for Employee and FlexEmployee.
 */
export const gqlRoster = graphql(
  `
  query fetchRoster($page: Int, $name: String) {
    getUsersOfficeSignInOutInfo(first: 15, page: $page, name: $name) {
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
      data {
        user {
          id
          name
          face {
            path
            id
          }
          on_break
          employee {
            permission_leaves_break_setting {
              breakSetting {
                allow_break
              }
            }
          }
        }
        getTodaySignIn {
          sign_in_time
          sign_out_time
          working_status
        }
        sign_in_out_button_status {
          show
        }
      }
    }
  }
  `,
);

/**
 * The caller must choose the page size through $first; keep it constant while paging, because the
 * same page number covers other rows when the size changes. $name is passed as searchable. The
 * outer fields are in camel case and those in details in snake case, so the user is employee_id on
 * the row but user_id inside details. details also carries the timing, configuration and
 * sign_in_id that the sign-in and sign-out mutations take.
 */
export const rosterEmployeesQuery = graphql(
  `
  query rosterEmployeesQuery($name: String, $page: Int, $first: Int!) {
    roasterEmployees(first: $first, searchable: $name, page: $page) {
      paginatorInfo {
        currentPage
        hasMorePages
        total
      }
      data {
        workType
        employee_id
        name
        imagePath
        onBreak
        position
        department
        allowBreak
        maxBreakDuration
        breakDetails {
          __typename
          id
          breakInTime
          remainingBreakDurationForCurrentSignIn
        }
        details {
          user_id
          sign_in_id
          sign_in_time
          sign_out_time
          sign_in_out_status
          show_in_out
          work_timing_name
          actual_work_timing_id
          applicable_type_configuration
          applicable_type_config_id
          actual_date
          from_home
          from_field
          consider_permissibility_hours
          sign_in_permissibility
          sign_in_start_time
          sign_in_end_time
        }
      }
    }
  }
  `,
);

/** Whose face it is that a shared device has photographed. */
export const faceOwnerQuery = graphql(
  `
  query RequestFromRoster($face: Face) {
    requestFromRoster(face: $face) {
      user {
        id
        name
        work_day_type
      }
    }
  }
  `,
);

/**
 * The aliases make sign_in_location and sign_out_location objects with a name, while in
 * FETCH_MY_SCHEDULE_QUERY the same keys are plain values. Records come newest first and end at 45,
 * and no paging information is asked for: of 50 records the 5 oldest are missing without a sign of
 * it in the answer. The nested multiple_sign_ins get the fields of the shared fragment, whereas
 * breaks, sub locations and checkIns are selected on the outer record.
 */
export const historyQuery = graphql(
  `
  query fetchHistory($from: String, $to: String) {
    sign_in_outs(
      first: 45
      input: {
        date_range: { from: $from, to: $to }
        orderBy: { column: "date", order: DESC }
      }
    ) {
      data {
        ...attendanceLogHistory
        multiple_sign_ins {
          ...attendanceLogHistory
        }
        employee {
          id
        }
        sign_in_location: signInSubLocation {
          name
        }
        sign_out_location: signOutSubLocation {
          name
        }
        auto_signed_out
        breakInOuts {
          break_in_time
          break_out_time
        }
        checkIns {
          id
          sign_in_id
          check_in_time
          check_in_description
          check_out_time
          check_out_description
          checkInLocation {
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
          checkOutLocation {
            id
            name
          }
          project {
            name
          }
        }
      }
    }
  }
  `,
  [attendanceHistoryRecordFragment],
);

/**
 * The history half of employeeProfileQuery under the same key sign_in_outs, for when another range
 * is wanted without loading the person again. breakInOuts is selected there but not here, so a
 * shared reader must cope with it being undefined. The single emp_id is wrapped in a list because
 * the filter takes several. Rows are Sign_in_out or BioTimeLog and need __typename to tell them
 * apart.
 */
export const employeeHistoryQuery = graphql(
  `
  query fetchemployeeHistory($emp_id: ID, $from: String, $to: String) {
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
          multiple_sign_ins {
            ...empMultiSignIns
          }
        }
        ... on BioTimeLog {
          id
          signable_id
          hasMultipleBioTimeLogs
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
 * user_id and date are required, and biotime_log_id may be left out. The ids are Int here, while
 * employeeHistoryQuery takes its employee as an ID, so an id held as "12" must become 12 first.
 * The log fields are those of the BioTimeLog branch in the histories, with the person added as
 * employee, an alias of user.
 */
export const fetchBiometricLogsQuery = graphql(
  `
  query getBioTimeLogsByUserAndDate(
    $user_id: Int!
    $date: String!
    $biotime_log_id: Int
  ) {
    getBioTimeLogsByUserAndDate(
      user_id: $user_id
      date: $date
      biotime_log_id: $biotime_log_id
    ) {
      id
      employee: user {
        id
        name
      }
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
  `,
);

/**
 * Plays the part for clocking in that FETCH_MY_SCHEDULE_QUERY plays for signing in. A template can
 * hold several clockIns, whose order and times are read one by one, while clock_in_count and the
 * totals belong to the template. show_in_out exists on both levels, so take care which one is
 * read. The template id and the two applicable_type values are what GET_CLOCK_IN_INFO takes.
 */
export const GET_AVIALABLE_WORKDAY_TEMPLATES = graphql(
  `
  query getAvailableWorkdayTemplates($userId: Int, $date: String) {
    getAvailableWorkDayTemplates(user_id: $userId, date: $date) {
      actual_work_day_template_id
      work_day_template_name
      clock_in_count
      status
      actual_total_time
      total_overtime
      leaveRequests {
        weight
        type
      }
      show_in_out
      applicable_type_config_id
      applicable_type_configuration
      clockIns {
        id
        order
        clock_in_time
        clock_out_time
        clockInSubLocation {
          name
        }
        clockOutSubLocation {
          name
        }
        working_time
        show_in_out
        clock_in_lng
        clock_in_lat
      }
    }
  }
  `,
);

/**
 * Similar to getSignInInfo, but without aliases, so the answer is under get_clock_in_info.
 * actual_work_day_template_id from the template list goes into work_template_id. Each sub location
 * also carries its office_id, which lets a chosen one be traced to its office without the
 * surrounding group.
 */
export const GET_CLOCK_IN_INFO = graphql(
  `
  query getClockInInfo(
    $user_id: ID
    $work_template_id: ID
    $applicable_type_config_id: ID
    $applicable_type_configuration: String
    $date: String
    $lng: Float
    $lat: Float
  ) {
    get_clock_in_info(
      user_id: $user_id
      work_template_id: $work_template_id
      applicable_type_config_id: $applicable_type_config_id
      applicable_type_configuration: $applicable_type_configuration
      date: $date
      lng: $lng
      lat: $lat
    ) {
      from_home
      face_rekognition
      home_face_rekognition
      allowedSpacesWithSubLocations {
        office {
          id
          name
        }
        subLocations {
          id
          name
          office_id
        }
      }
    }
  }
  `,
);

/**
 * The input is passed whole, so its fields are checked against ClockInInput and not listed here.
 * Of the four result types one is the record. StatusResponse brings a status and message, the
 * ForceClockOut type tells whether a face and a time come into play for the earlier clock-in, and
 * the last lists places. That list keeps its name listOfOffices, whereas GET_CLOCK_IN_INFO has
 * allowedSpacesWithSubLocations, so the two are read by different keys.
 */
export const CLOCK_IN = graphql(
  `
  mutation clockIn($input: ClockInInput) {
    clockIn(input: $input) {
      __typename
      ... on Clockin {
        id
        order
      }
      ... on StatusResponse {
        status
        message
      }
      ... on ForceClockOutFromCurrentLocationWithDetails {
        message
        has_face_recognition
        has_clock_out_time
      }
      ... on GroupOfOfficesWithSubLocations {
        listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
            office_id
          }
        }
      }
    }
  }
  `,
);

/**
 * clock_in_id names the record to close. from_home is directly on the answer, not nested as in
 * getSignOutInfo, and home_face_rekognition is not asked for. The second field looks up the
 * employee by the same $user_id and reads the button status for a FlexEmployee; for another type
 * the object comes back empty.
 */
export const GET_CLOCK_OUT_INFO = graphql(
  `
  query getClockOutInfo(
    $user_id: ID
    $clock_in_id: ID
    $lng: Float
    $lat: Float
  ) {
    get_clock_out_info(
      user_id: $user_id
      clock_in_id: $clock_in_id
      lng: $lng
      lat: $lat
    ) {
      from_home
      face_rekognition
      allowedSpacesWithSubLocations {
        office {
          id
          name
        }
        subLocations {
          id
          name
          office_id
        }
      }
    }
    employee(id: $user_id) {
      ... on FlexEmployee {
        getTodayClockIn {
          checkInOutButtonStatus
        }
      }
    }
  }
  `,
);

/**
 * Handled like CLOCK_IN, with ClockOutInput and without the branch for a forced clock-out. A
 * Clockin in the answer is the sign of a recorded result; StatusResponse and the list of offices
 * have to be dealt with before the screen can treat the clock-out as done.
 */
export const CLOCK_OUT = graphql(
  `
  mutation clockOut($input: ClockOutInput) {
    clockOut(input: $input) {
      __typename
      ... on Clockin {
        id
        order
      }
      ... on StatusResponse {
        status
        message
      }
      ... on GroupOfOfficesWithSubLocations {
        listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
            office_id
          }
        }
      }
    }
  }
  `,
);

/**
 * Takes the same input type as CLOCK_IN but answers differently: a refusal comes as
 * GeneralException with a message and no status, and Clockin brings just its id.
 * WorkingClockInDetailsList offers entries with their user, template and configuration. Its
 * template fields carry the names used in GET_AVIALABLE_WORKDAY_TEMPLATES, but its clockIns hold
 * no more than id and times, so order and sub locations are undefined there.
 */
export const CLOCK_IN_PER_QUICK_ROSTER = graphql(
  `
  mutation clockInPerQuickRoaster($input: ClockInInput) {
    clockInPerQuickRoaster(input: $input) {
      __typename
      ... on Clockin {
        id
      }
      ... on GeneralException {
        message
      }
      ... on WorkingClockInDetailsList {
        list {
          user_id
          clock_in_count
          date
          status
          show_in_out
          work_day_template_name
          actual_work_day_template_id
          applicable_type_config_id
          applicable_type_configuration
          actual_total_time
          total_overtime
          clockIns {
            id
            clock_in_time
            clock_out_time
          }
          leaveRequests {
            type
          }
        }
      }
      ... on GroupOfOfficesWithSubLocations {
        listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
            office_id
          }
        }
      }
    }
  }
  `,
);

/**
 * The selection equals that of CLOCK_IN_PER_QUICK_ROSTER, so one reader can serve both if it is
 * given the right top-level key. A field added to one of them should be added to the other, or
 * that reader finds it undefined half the time.
 */
export const CLOCK_OUT_PER_QUICK_ROSTER = graphql(
  `
  mutation clockOutPerQuickRoaster($input: ClockOutInput) {
    clockOutPerQuickRoaster(input: $input) {
      __typename
      ... on Clockin {
        id
      }
      ... on GeneralException {
        message
      }
      ... on WorkingClockInDetailsList {
        list {
          user_id
          clock_in_count
          date
          status
          show_in_out
          work_day_template_name
          actual_work_day_template_id
          applicable_type_config_id
          applicable_type_configuration
          actual_total_time
          total_overtime
          clockIns {
            id
            clock_in_time
            clock_out_time
          }
          leaveRequests {
            type
          }
        }
      }
      ... on GroupOfOfficesWithSubLocations {
        listOfOffices {
          office {
            id
            name
          }
          subLocations {
            id
            name
            office_id
          }
        }
      }
    }
  }
  `,
);

/**
 * A page size of 999 stands in for paging, and no paginatorInfo is asked for, so the filter in
 * $input is what keeps the answer small. The data is nested four deep: a dated entry, its details,
 * their clockins and the checkIns within each. The key is clockins in lower case, not clockIns as
 * in the template queries. The totals come ready from the service in
 * calculatedExtraDataPerContainer, with actual and other totals kept apart.
 */
export const flexAttendanceHistoryQuery = graphql(
  `
  query flexAttendanceHistory($input: TimeSheetFilterInput) {
    mytimeSheet(first: 999, input: $input) {
      data {
        id
        date
        details {
          id
          flexWorkDayTemplate {
            name
            maximum_daily_work_hours
          }
          flexPenalties {
            id
            amount
          }
          clockins {
            id
            order
            clock_in_time
            clock_out_time
            working_time
            clockInOffice {
              name
            }
            clockOutOffice {
              name
            }
            clock_in_lng
            clock_in_lat
            clock_out_lng
            clock_out_lat
            leave_type
            leave_hours
            hasPendingEditAttendanceRequests
            checkIns {
              id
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
              project {
                name
              }
            }
          }
          calculatedExtraDataPerContainer {
            totalClockIns
            totalHours
            totalOverTime
            actualTotalHours
            actualTotalOverTime
            totalLeave
            flexPenaltiesNumber
          }
        }
      }
    }
  }
  `,
);

/**
 * Takes the same filter type as flexAttendanceHistoryQuery but reads timeSheet, names the user in
 * each detail and is paged by 20, so a total of 45 gives three pages. checkIns appears twice in
 * the selection; GraphQL merges equal keys, so the answer has one list whose items hold the fields
 * of both. Compared with the history query, the penalty amount, flexPenaltiesNumber, the order of
 * a clock-in and maximum_daily_work_hours are not selected.
 */
export const GET_TIME_SHEET_LIST = graphql(
  `
  query getTimeSheetList($page: Int, $input: TimeSheetFilterInput) {
    timeSheet(first: 20, page: $page, input: $input) {
      data {
        id
        __typename
        name
        date
        details {
          id
          __typename
          user {
            id
            name
          }
          flexWorkDayTemplate {
            name
          }
          flexPenalties {
            id
          }
          calculatedExtraDataPerContainer {
            totalClockIns
            totalHours
            actualTotalHours
            totalOverTime
            actualTotalOverTime
            totalLeave
          }
          clockins {
            id
            clock_in_time
            clock_out_time
            working_time
            checkIns {
              id
            }
            clockInOffice {
              name
            }
            clockOutOffice {
              name
            }
            clock_in_lng
            clock_in_lat
            clock_out_lng
            clock_out_lat
            leave_hours
            leave_type
            hasPendingEditAttendanceRequests
            checkIns {
              id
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
              project {
                name
              }
            }
          }
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

/**
 * start and end are selected without subfields, so each is a plain value. $user_id is nullable,
 * and the document can be sent without it.
 */
export const GET_USER_OFFICE_BOUNDARIES = graphql(
  `
  query getUserOfficeBoundaries($user_id: ID) {
    getUserOfficeBoundaries(user_id: $user_id) {
      start
      end
    }
  }
  `,
);
