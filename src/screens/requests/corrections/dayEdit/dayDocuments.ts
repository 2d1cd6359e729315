import { graphql, type ResultOf } from '@/api/graphql';

export const fetchEditAttendanceRecord = graphql(`
  query fetchEditAttendanceRecord($id: ID!, $date: String, $signInOutId: ID, $workTimingDate: Date) {
    availableRequests: getAllowedRequests(employeeID: $id, date: $date) {
      id
      name
    }
    work_timings_menu(type: "normal", new_versions_only: true, archive: $workTimingDate) {
      id
      name
      sign_in_req
      sign_in_start_time
      sign_in_end_time
      work_hours
      archived
    }
    half_work_timings_menu: work_timings_menu(type: "half", new_versions_only: true, archive: $workTimingDate) {
      id
      name
      sign_in_req
      sign_in_start_time
      sign_in_end_time
      work_hours
      archived
    }
    employee(id: $id) {
      ... on FlexEmployee {
        on_probation
      }
    }
    signInOut(id: $signInOutId) {
      id
      date
      emp_id
      sign_in_time
      sign_out_time
      work_timing {
        id
        name
        sign_in_req
        sign_in_start_time
        sign_in_end_time
        work_hours
        type: work_timing_profile_type
        archived
      }
      auto_signed_out
      status
      from_home
      day_type
      day_sub_type
      employee {
        id
        name
      }
      sign_in_location: signInSubLocation {
        name
      }
      sign_out_location: signOutSubLocation {
        name
      }
      custom_leave_payment_type
      getSignInConfigType {
        ... on Exception {
          __typename
          id
          assignment {
            first_half_work_timing_id
            second_half_work_timing_id
            treat_as_normal
          }
        }
        ... on ScheduleDetailEmployee {
          __typename
        }
        ... on AttendanceProfileWorkTiming {
          __typename
        }
      }
      cost_center {
        id
      }
    }
  }
`);

export const editAttendanceMutation = graphql(`
  mutation editAttendance($input: EditAttendanceInput) {
    editAttendance(input: $input) {
      id
    }
  }
`);

export type DayAnswer = ResultOf<typeof fetchEditAttendanceRecord>;
export type DayRecord = NonNullable<DayAnswer['signInOut']>;
