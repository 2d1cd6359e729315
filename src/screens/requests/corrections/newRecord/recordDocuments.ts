import { graphql } from '../../../../api/graphql';

export const fetchSignInOptions = graphql(`
  query fetchSignInOptions($allowCostCenter: Boolean!) {
    usersMenu {
      id
      name
    }
    companyOfficesMenu {
      id
      name
    }
    cost_centers: cost_centers_menu(first: 9999) @include(if: $allowCostCenter) {
      data {
        id
        name
      }
    }
  }
`);

export const getWorkTimings = graphql(`
  query getWorkTimings($workTimingDate: Date) {
    normal_work_timings_menu: work_timings_menu(
      new_versions_only: true
      type: "normal"
      archive: $workTimingDate
    ) {
      id
      name
      updated_at
      created_at
      sign_in_start_time
      sign_in_end_time
      work_hours
    }
    half_work_timings_menu: work_timings_menu(new_versions_only: true, type: "half", archive: $workTimingDate) {
      id
      name
      updated_at
      created_at
      sign_in_start_time
      sign_in_end_time
      work_hours
    }
  }
`);

export const createPastSignIn = graphql(`
  mutation createPastSignIn($input: SignInWithAssignmentInput) {
    create_attendance_with_assignment(input: $input) {
      ... on Sign_in_out {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
`);
