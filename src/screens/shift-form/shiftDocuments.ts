/*
 * Holds the GraphQL documents of the shift form: a query for its menus, a mutation that makes a
 * fixed shift and one that accepts a request. A refusal comes back as data with a `message`, so
 * callers have to look into the answer.
 */
import { graphql } from '@/api/graphql';

/**
 * The users are skipped for a request and the cost centers unless allowed, so either field can be
 * absent from the answer.
 */
export const shiftOptionsQuery = graphql(`
  query fetchSignInOptions($allowCostCenter: Boolean!, $isRequest: Boolean!) {
    assignmentUsersList @skip(if: $isRequest) {
      id
      name
      work_day_type
    }
    workPlaces: companyOfficesMenu {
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

export const changeShiftMutation = graphql(`
  mutation changeShift($input: UpdateOrCreateAssignmentInput) {
    updateOrCreateAssignment(input: $input) {
      ... on Assignment {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
`);

/**
 * The files travel beside the input, as a variable of their own.
 */
export const acceptShiftMutation = graphql(`
  mutation accept_change_shift_request($input: AcceptRequestChangeShiftInput, $files: [Face]) {
    accept_change_shift_request(input: $input, files: $files) {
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
      ... on Request {
        id
      }
    }
  }
`);
