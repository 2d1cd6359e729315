import { graphql } from '@/api/graphql';

export const recordQuery = graphql(`
  query SignInOutRecord($SignInId: ID) {
    signInOut(id: $SignInId) {
      date
      employee {
        id
        name
      }
      day_type
      sign_in_time
      sign_out_time
      work_timing_id
      getSignInConfigType {
        __typename
      }
      work_timing {
        id
        type: work_timing_profile_type
        archived
        created_at
        updated_at
      }
    }
    work_timings_menu(type: "normal", new_versions_only: true) {
      id
      name
      sign_in_req
      sign_in_start_time
      sign_in_end_time
      work_hours
      archived
      created_at
      updated_at
    }
    half_work_timings_menu: work_timings_menu(type: "half", new_versions_only: true) {
      id
      name
      sign_in_req
      sign_in_start_time
      sign_in_end_time
      work_hours
      archived
      created_at
      updated_at
    }
  }
`);

export const acceptMutation = graphql(`
  mutation acceptRequest(
    $RequestId: ID
    $signInOutId: ID
    $workTimingId: ID
    $signOutTime: String
    $signInTime: String
  ) {
    Edit_Attendance_And_Accept_Request(
      input: {
        RequestId: $RequestId
        signInOutId: $signInOutId
        signOutTime: $signOutTime
        signInTime: $signInTime
        workTimingId: $workTimingId
      }
    ) {
      ... on GeneralException {
        message
      }
      ... on Request {
        id
      }
    }
  }
`);
