import { graphql, type ResultOf } from '@/api/graphql';

export const myLetterRequests = graphql(`
  query myLetterRequests($filter: LetterRequestFilterInput, $first: Int, $page: Int) {
    myLetterRequests(filter: $filter, first: $first, page: $page) {
      data {
        id
        user {
          id
          name
        }
        status
        destination
        language
        letterType {
          id
          name
        }
        action_by_id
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
    letterTypes(first: 9999) {
      data {
        id
        name
      }
    }
  }
`);

export const exportIssuedLetterPdf = graphql(`
  query exportIssuedLetterPdf($id: ID!) {
    exportIssuedLetterPdf(id: $id) {
      status
      message
      file
    }
  }
`);

export const upsertLetterRequest = graphql(`
  mutation upsertLetterRequest($input: LetterRequestInput) {
    upsertLetterRequest(input: $input) {
      id
    }
  }
`);

type Answer = ResultOf<typeof myLetterRequests>;

export type LetterRequest = NonNullable<NonNullable<NonNullable<Answer['myLetterRequests']>['data']>[number]>;

export type LetterTypes = NonNullable<Answer['letterTypes']>['data'];
