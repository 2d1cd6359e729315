import { graphql } from '../../../api/graphql';

/** Whose face it is, and in which kind of working time they work. */
export const faceOwnerQuery = graphql(`
  query RequestFromRoster($face: Face) {
    requestFromRoster(face: $face) {
      user {
        id
        name
        work_day_type
      }
    }
  }
`);

/** Whose face it is. */
export const verifyUserQuery = graphql(`
  query RequestFromRoster($face: Face) {
    requestFromRoster(face: $face) {
      user {
        id
        name
      }
    }
  }
`);
