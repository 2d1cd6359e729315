import { graphql } from '@/api/graphql';

export const fetchSignInOptions = graphql(`
  query fetchSignInOptions($allowCostCenter: Boolean!) {
    usersMenu {
      id
      name
      emp_code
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
