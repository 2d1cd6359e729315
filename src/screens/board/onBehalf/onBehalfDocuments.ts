import { graphql } from '@/api/graphql';

export const getSignInInfo = graphql(`
  query GetSignInInfo(
    $work_timing_id: ID
    $user_id: ID
    $date: String
    $applicable_type_configuration: String
    $applicable_type_config_id: ID
  ) {
    get_sign_in_info(
      work_timing_id: $work_timing_id
      user_id: $user_id
      date: $date
      applicable_type_configuration: $applicable_type_configuration
      applicable_type_config_id: $applicable_type_config_id
    ) {
      from_home
      expected_sign_in_time
      allowed_locations {
        id
        name
        locations {
          id
          name
        }
      }
    }
  }
`);

export const signInOnBehalf = graphql(`
  mutation SignInOnBehalf($signInInput: SignInOnBehalfInput) {
    sign_in_on_behalf(input: $signInInput) {
      id
      date
    }
  }
`);

export const getSignOutInfo = graphql(`
  query GetSignOutInfo($sign_in_id: ID, $user_id: ID) {
    get_sign_out_info(sign_in_id: $sign_in_id, user_id: $user_id) {
      work_hours_exceeded
      expected_sign_out_time
      allowed_locations {
        id
        name
        locations {
          id
          name
        }
      }
    }
  }
`);

export const signOutOnBehalf = graphql(`
  mutation SignOutOnBehalf($signOutInput: SignOutOnBehalfInput) {
    sign_out_on_behalf(input: $signOutInput) {
      id
      date
    }
  }
`);
