import { graphql } from '../graphql';

export const myClaimRequestQuery = graphql(
  `
  query fetchMyClaimRequests($input: ClaimsFilterInput, $page: Int) {
    my_claims(first: 10, page: $page, input: $input) {
      data {
        id
        payroll_at
        amount
        reason
        incurred_at
        files {
          path
          id
        }
        user {
          id
          name
          profile_picture {
            path
            id
          }
          position {
            name
            id
          }
        }
        currency {
          id
          symbol
        }
        status
        created_at
        canEdit
        include_in_payroll
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    pending: my_claims(first: 1, input: { status: [2] }) {
      pagination: paginatorInfo {
        total
      }
    }
  }
  `,
);

export const employeeClaimRequestQuery = graphql(
  `
  query fetchEmployeeClaimRequests($input: ClaimsFilterInput, $page: Int) {
    claims(first: 10, page: $page, input: $input) {
      data {
        id
        payroll_at
        amount
        reason
        incurred_at
        user {
          id
          name
          profile_picture {
            path
            id
          }
          position {
            name
            id
          }
        }
        currency {
          id
          symbol
        }
        status
        files {
          id
          path
        }
        created_at
        canEdit
        include_in_payroll
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    pending: claims(first: 1, input: { status: [2] }) {
      pagination: paginatorInfo {
        total
      }
    }
  }
  `,
);

export const upsertClaimRequestMutation = graphql(
  `
  mutation upsertClaimRequest($input: ClaimInput!) {
    upsert_claim(input: $input) {
      ... on Claim {
        id
        __typename
      }
      ... on GeneralException {
        message
        __typename
      }
    }
  }
  `,
);

export const claimRequestActionMutation = graphql(
  `
  mutation mutateClaimRqeuestAction($input: ClaimActionsInput!) {
    claim_actions(input: $input) {
      id
    }
  }
  `,
);

export const cancelClaimRequestMutation = graphql(
  `
  mutation cancelClaimRequest($id: ID) {
    cancel_claim(id: $id) {
      status
      message
    }
  }
  `,
);
