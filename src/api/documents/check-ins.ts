import { graphql } from '../graphql';
import { checkInOutsResponseFragment, flexCheckInOutsResponseFragment } from './fragments';

export const checkInOutsQuery = graphql(
  `
  query gqlFetchCheckInOuts {
    profile {
      attendance_profile {
        allow_multiple_check_ins
      }
      employee {
        ... on Employee {
          getTodaySignIn {
            id
            work_timing {
              face_rekognition
              home_face_rekognition
              apply_facial_challenge_to_sign_in
            }
            from_home
            sign_in_time
            sign_in_location: signInSubLocation {
              name
            }
            sign_out_location: signOutSubLocation {
              name
            }
            sign_out_time
            checkInOutButtonStatus
            checkIns {
              id
              checkInFiles {
                id
                path
              }
              checkOutFiles {
                id
                path
              }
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
              checkInFormAnswers {
                answer
                checkInOutFormField {
                  name
                }
              }
              checkOutFormAnswers {
                answer
                checkInOutFormField {
                  name
                }
              }
              project {
                name
              }
            }
          }
        }
        ... on FlexEmployee {
          getTodayClockIn {
            id
            clock_in_time
            clock_out_time
            clockInOffice {
              name
            }
            checkInOutButtonStatus
            checkIns {
              id
              checkInFiles {
                id
                path
              }
              checkOutFiles {
                id
                path
              }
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
              checkOutOffice {
                id
                name
              }
              checkInOffice {
                id
                name
              }
              checkInFormAnswers {
                answer
                checkInOutFormField {
                  name
                }
              }
              checkOutFormAnswers {
                answer
                checkInOutFormField {
                  name
                }
              }
              project {
                name
              }
            }
          }
        }
      }
    }
  }
  `,
);

export const verifyCheckInOutlocationQuery = graphql(
  `
  query verifyCheckInOutlocation(
    $input: VerifyMyLocationInput
    $isAuthFlex: Boolean!
  ) {
    verify_my_location(input: $input) @skip(if: $isAuthFlex) {
      ... on AvailableOrSurroundedOffices {
        __typename
        responseType
        checkInSetting
        offices {
          id
          name
          locations {
            id
            name
          }
        }
      }
      ... on GeneralException {
        __typename
        message
      }
    }
    flex_verify_my_location(input: $input) @include(if: $isAuthFlex) {
      ... on AvailableOrSurroundedOffices {
        __typename
        responseType
        checkInSetting
        offices {
          id
          name
          locations {
            id
            name
          }
        }
      }
      ... on GeneralException {
        __typename
        message
      }
    }
    profile {
      attendance_profile {
        checkin_setting_id
        checkInSetting {
          face_recognition_out
          face_recognition_in
          id
        }
        checkInForm {
          checkInOutFormFields {
            check_in_out_form_field_id: id
            name
            type
          }
        }
        checkOutForm {
          checkInOutFormFields {
            check_in_out_form_field_id: id
            name
            type
          }
        }
      }
      employee {
        ... on Employee {
          getTodaySignIn {
            id
            from_home
            work_timing {
              face_rekognition
              home_face_rekognition
            }
          }
        }
        ... on FlexEmployee {
          getTodayClockIn {
            id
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

export const checkInMutation = graphql(
  `
  mutation checkIn(
    $input: CheckInInput
    $flexInput: FlexCheckInInput
    $isAuthFlex: Boolean!
  ) {
    check_in(input: $input) @skip(if: $isAuthFlex) {
      ...checkInUnionResponse
    }
    flex_check_in(input: $flexInput) @include(if: $isAuthFlex) {
      ...flexCheckInUnionResponse
    }
  }
  `,
  [checkInOutsResponseFragment, flexCheckInOutsResponseFragment],
);

export const checkOutMutation = graphql(
  `
  mutation checkOut(
    $input: CheckOutInput
    $flexInput: FlexCheckOutInput
    $isAuthFlex: Boolean!
  ) {
    check_out(input: $input) @skip(if: $isAuthFlex) {
      ...checkInUnionResponse
    }
    flex_check_out(input: $flexInput) @include(if: $isAuthFlex) {
      ...flexCheckInUnionResponse
    }
  }
  `,
  [checkInOutsResponseFragment, flexCheckInOutsResponseFragment],
);

export const openCheckInQuery = graphql(
  `
  query gqlFetchCheckInOuts {
    profile {
      attendance_profile {
        open_checkin
      }
      openCheckIns {
        id
        datetime
        user_id
        lat
        lng
      }
    }
  }
  `,
);

export const getOpenCheckinFormData = graphql(
  `
  query getOpenCheckinFormData {
    profile {
      attendance_profile {
        open_checkin
        openCheckInForm {
          id
          name
          company {
            id
          }
          checkInOutFormFields {
            id
            name
            type
            attachement_required
            checkInOutForm {
              id
            }
            canDelete
          }
        }
        require_face_recognition_for_open_checkin
      }
    }
  }
  `,
);

export const OPEN_CHECKIN_MUTATION = graphql(
  `
  mutation openCheckin($input: OpenCheckInInput) {
    open_check_in(input: $input) {
      id
    }
  }
  `,
);

export const fetchCheckInFormsQuery = graphql(
  `
  query fetchCheckOutForms {
    checkInOutForms {
      id
      name
      checkInOutFormFields {
        id
        name
        type
        canDelete
        attachement_required
      }
    }
  }
  `,
);

export const GET_USER_AVAILABLE_PROJECTS = graphql(
  `
  query GetUserAvailableProjects($id: ID) {
    user(id: $id) {
      projects {
        id
        name
      }
    }
  }
  `,
);
