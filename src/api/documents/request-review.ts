/*
 * Lists, shows, comments on and decides employee requests. Plain requests and flex requests run
 * side by side with different server fields and input types, so a caller has to pick the side that
 * matches its record. Some documents hold both sides and switch on a Boolean variable, others come
 * as separate pairs. Aliases such as accept, reject, time_from and time_to bring several pairs
 * back to one result shape. Several mutations can return an exception as ordinary data, so look at
 * which member came back before treating the action as done.
 */
import { graphql } from '../graphql';
import {
  flexRequestFragment,
  flexRequestResponseFragment,
  requestFragment,
  requestResponseFragment,
} from './fragments';

/**
 * Runs requests twice in one round trip. The first call follows $input and $page, ten rows at a
 * time, so page 3 covers rows 21 to 30. The second needs the pending alias because GraphQL can't
 * merge one field with different arguments under one key. It ignores the caller's filter, fixes
 * status to 2 and asks for one row, since only total is read. The pending total therefore doesn't
 * depend on how the list is filtered or paged.
 */
export const requestsQuery = graphql(
  `
  query fetchRequests($input: RequestFilterInput, $page: Int) {
    requests(first: 10, page: $page, input: $input) {
      data {
        ...requsetInfo
        ...flexRequsetInfo
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    pending: requests(first: 1, input: { status: [2] }) {
      pagination: paginatorInfo {
        total
      }
    }
  }
  `,
  [requestFragment, flexRequestFragment],
);

/**
 * A row is either a Request or a FlexRequest, each with its own field set. overtime_payable_at
 * appears only when subModel is an OverTime and is separate from the request's own payable_at, so
 * readers must allow for its absence.
 */
export const inboundRequestsQuery = graphql(
  `
  query fetchUsersRequests($input: RequestFilterInput, $page: Int) {
    users_requests: users_requests_by_role(
      first: 10
      page: $page
      input: $input
    ) {
      data {
        ... on Request {
          ...requsetInfo
          payable_at
          subModel {
            ... on OverTime {
              overtime_payable_at
            }
          }
        }
        ... on FlexRequest {
          ...flexRequsetInfo
        }
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
  }
  `,
  [requestFragment, flexRequestFragment],
);

/**
 * Offices and positions rename name to value, while departments keep name and add parent_id for
 * nesting, so the lists can't be filled alike. request_types is paginated: its rows sit under
 * data, and first: 9999 asks for them as one page.
 */
export const GET_REQUESTS_FILTER_OPTIONS = graphql(
  `
  query getRequestsFilterOptions {
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
    offices: companyOfficesMenu {
      id
      value: name
    }
    positions: companyPositionsMenu {
      id
      value: name
    }
    request_types(first: 9999, input: { forRequestRule: true }) {
      data {
        id
        name
      }
    }
  }
  `,
);

/**
 * Finds a request by employee, date and type instead of by its id. The variables are nullable, so
 * nothing in the document forces a caller to supply them.
 */
export const viewAttRequestQuery = graphql(
  `
  query viewAttRequest($emp_id: ID, $date: String, $type: String) {
    view_request(emp_id: $emp_id, date: $date, type: $type) {
      id
      status
      req_day
      sign_in_time
      sign_out_time
      from_home
      from_field
      day_type
      sign_in_status
      actual_sign_in_out {
        actualSignIn
        actualSignOut
      }
      employee {
        user {
          id
          name
        }
      }
      canCancel
      documents {
        file {
          id
          path
        }
      }
    }
  }
  `,
);

/**
 * Flex counterpart of viewAttRequestQuery with the same lookup variables but other result keys:
 * clock_in_time and clock_out_time replace the sign-in and sign-out times, and attachments come
 * under files instead of documents.
 */
export const viewFlexEditAttQuery = graphql(
  `
  query viewAttRequest($emp_id: ID, $date: String, $type: String) {
    view_flex_request(emp_id: $emp_id, date: $date, type: $type) {
      id
      status
      req_day
      clock_in_time
      clock_out_time
      from_home
      work_type
      createdBy {
        id
      }
      employee {
        user {
          name
        }
      }
      canCancel
      files: documents {
        file {
          id
          path
        }
      }
    }
  }
  `,
);

/** What others may have changed of a request. */
export const requestNowQuery = graphql(
  `
  query fetchRequestNow($id: ID, $isFlex: Boolean!) {
    get_request(id: $id) @skip(if: $isFlex) {
      status
      time_from
      time_to
      payable_interval_in_time
      payable_at
      layer_approvals {
        acceptor {
          id
        }
        isApproved
      }
      actual_sign_in_out {
        actualSignIn
        actualSignOut
      }
      workTimingId {
        id
      }
    }
    flex_request(id: $id) @include(if: $isFlex) {
      status
      time_from: date_from
      time_to: date_to
      payable_interval_in_time
      payable_at
      layer_approvals {
        acceptor {
          id
        }
        isApproved
      }
      workDayTemplate {
        id
      }
    }
  }
  `,
);

/**
 * $isFlex decides which field runs for the one id: true skips get_request and includes
 * flex_request, false does the reverse. The branch not taken is missing from the response, so read
 * the key that matches the flag. Aliases give both branches time_from and time_to, but comments
 * still name their parent differently, request_id against flex_request_id. The fields inside
 * add_info depend on its concrete type.
 */
export const requestCommentsQuery = graphql(
  `
  query gqlFetchRequestCommentsData($requestId: ID, $isFlex: Boolean!) {
    get_request(id: $requestId) @skip(if: $isFlex) {
      id
      requestType {
        id
        name
      }
      assignmentTemplate {
        id
        name
      }
      add_info {
        ... on ChangeShiftInfo {
          first_half_work_timing_id
          second_half_work_timing_id
          workplace_setting
          additional_work_places
          additional_work_places_signout
          workplace_setting_signout
          workplace_setting_identical
          cost_center_id
          sign_in_from_office_ips
          sign_out_from_office_ips
          allow_sign_in_outside_specified_locations
          allow_sign_out_outside_specified_locations
          allow_locations_custom_override
          sign_out_locations_custom_override
        }
        ... on OpenRequestInfo {
          data
        }
        ... on AddInfo {
          data
        }
      }
      req_day
      time_from
      time_to
      employee {
        user {
          name
        }
      }
      comments {
        id
        request_id
        user_id
        user {
          name
          profile_picture {
            path
          }
        }
        comment
        attachments {
          file {
            id
            path
          }
        }
        created_at
      }
    }
    flex_request(id: $requestId) @include(if: $isFlex) {
      id
      requestType {
        id
        name
      }
      add_info {
        ... on FlexChangeShiftInfo {
          workplace_setting
          additional_work_places
          additional_work_places_signout
          workplace_setting_signout
          workplace_setting_identical
          cost_center_id
        }
        ... on FlexOpenRequestInfo {
          data
        }
        ... on FlexDeleteRequestableInfo {
          date
          number
        }
        ... on AddInfo {
          data
        }
      }
      req_day
      time_from: date_from
      time_to: date_to
      employee {
        user {
          name
        }
      }
      comments {
        id
        flex_request_id
        user_id
        user {
          name
          profile_picture {
            path
          }
        }
        comment
        attachments {
          file {
            id
            path
          }
        }
        created_at
      }
    }
  }
  `,
);

/**
 * One of the two upserts runs. Omitting $isFlex means false, which sends $input to upsert_comment;
 * true sends $flexCommentInput to the flex field and leaves $input unused. The default covers an
 * omitted variable, not an explicit null. Both inputs are nullable, so filling the one for the
 * wrong side isn't caught here.
 */
export const requestCommentMutation = graphql(
  `
  mutation upsertRequestComments(
    $input: RequestCommentInput
    $isFlex: Boolean = false
    $flexCommentInput: FlexRequestCommentInput
  ) {
    upsert_comment(input: $input) @skip(if: $isFlex) {
      id
      request_id
      attachments {
        file {
          id
          path
        }
      }
    }
    upsert_flex_request_comment(input: $flexCommentInput) @include(if: $isFlex) {
      id
      flex_request_id
      attachments {
        file {
          id
          path
        }
      }
    }
  }
  `,
);

/**
 * Shares the accept key with acceptFlexRequestMutation. Besides the shared response fragment it
 * selects EditAttendanceAndAcceptRequestException, whose __typename tells that outcome apart and
 * whose ids and work timing describe the attendance concerned.
 */
export const acceptRequestMutation = graphql(
  `
  mutation acceptRequest($id: ID, $files: [Face]) {
    accept: accept_request(id: $id, files: $files) {
      ...reqUnionResponse
      ... on EditAttendanceAndAcceptRequestException {
        __typename
        messageForEdit
        SignInId
        RequestTypeId
        workTiming {
          id
          name
          work_timing_profile_type
        }
      }
    }
  }
  `,
  [requestResponseFragment],
);

export const acceptFlexRequestMutation = graphql(
  `
  mutation acceptFlexRequest($id: ID, $files: [Face]) {
    accept: accept_flex_request(id: $id, files: $files) {
      ...flexReqUnionResponse
    }
  }
  `,
  [flexRequestResponseFragment],
);

/**
 * The selected members differ in shape: PaidPayrollException names the employee and the payroll
 * with its status, GeneralException has just a message, and only Request has an id at the top
 * level. Check __typename first.
 */
export const acceptDayOffMutation = graphql(
  `
  mutation acceptDayOff($input: AcceptDayOffRequestInput, $files: [Face]) {
    accept_day_off_request(input: $input, files: $files) {
      __typename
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
        status
      }
    }
  }
  `,
);

/**
 * Selects less than acceptDayOffMutation: the payroll exception gives its message alone, and
 * success gives an id without the new status.
 */
export const ACCEPT_FLEX_DAY_OFF_REQUEST = graphql(
  `
  mutation acceptFlexDayoffRequest(
    $input: AcceptFlexDayOffRequestInput
    $files: [Face]
  ) {
    accept_flex_day_off_request(input: $input, files: $files) {
      __typename
      ... on GeneralException {
        message
      }
      ... on FlexRequest {
        id
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);

/**
 * Selects just an id, with no exception member to inspect. Leaving $force_confirm out omits the
 * argument; it doesn't send false.
 */
export const acceptOvertimeRequestMutation = graphql(
  `
  mutation acceptOvertimeRequest(
    $req_id: ID
    $interval: String
    $payable_at: String
    $force_confirm: Boolean
  ) {
    accept: accept_overtime(
      id: $req_id
      interval_in_time: $interval
      payable_at: $payable_at
      force_confirm: $force_confirm
    ) {
      id
    }
  }
  `,
);

/**
 * Differs from acceptOvertimeRequestMutation in two ways that a shared caller must handle: it also
 * takes $files, and its result has no accept alias.
 */
export const ACCEPT_FLEX_OVERTIME_REQUEST = graphql(
  `
  mutation acceptFlexOvertimeRequest(
    $req_id: ID
    $interval: String
    $payable_at: String
    $force_confirm: Boolean
    $files: [Face]
  ) {
    accept_overtime_flex(
      id: $req_id
      interval_in_time: $interval
      payable_at: $payable_at
      force_confirm: $force_confirm
      files: $files
    ) {
      id
    }
  }
  `,
);

/**
 * Selects the same members as acceptRequestMutation, so one handler can deal with both once it
 * reads the reject key instead of accept.
 */
export const rejectRequestMutation = graphql(
  `
  mutation rejectRequest($id: ID) {
    reject: reject_request(id: $id) {
      ...reqUnionResponse
      ... on EditAttendanceAndAcceptRequestException {
        __typename
        messageForEdit
        SignInId
        RequestTypeId
        workTiming {
          id
          name
          work_timing_profile_type
        }
      }
    }
  }
  `,
  [requestResponseFragment],
);

export const rejectFlexRequestMutation = graphql(
  `
  mutation rejectFlexRequest($id: ID) {
    reject: reject_flex_request(id: $id) {
      ...flexReqUnionResponse
    }
  }
  `,
  [flexRequestResponseFragment],
);

/**
 * The Request member adds status and times to the shared fragment, so a caller can update its row
 * after cancelling without a second query.
 */
export const cancelRequestMutation = graphql(
  `
  mutation cancelRequest($id: ID, $end_date: String) {
    cancel: cancel_request(id: $id, end_date: $end_date) {
      ...reqUnionResponse
      ... on Request {
        status
        time_from
        time_to
      }
    }
  }
  `,
  [requestResponseFragment],
);

/**
 * Success has two shapes: a FlexRequest with id and type at the top level, or a FlexEditAttendance
 * with those fields one level down in flex_request. Reading id directly misses the second.
 */
export const cancelFlexRequestMutation = graphql(
  `
  mutation cancelFlexRequest($input: CancelFlexRequestInput) {
    cancel: cancel_flex_request(input: $input) {
      __typename
      ... on FlexRequest {
        id
        type
      }
      ... on GeneralException {
        message
      }
      ... on PaidPayrollException {
        message
      }
      ... on FlexEditAttendance {
        flex_request {
          id
          type
        }
      }
    }
  }
  `,
);

/**
 * Calls the same server field as cancelFlexRequestMutation but selects status and times in place
 * of type. The result isn't aliased to cancel, and a FlexEditAttendance result would carry only
 * __typename.
 */
export const CANCEL_FLEX_REQUEST = graphql(
  `
  mutation cancelFlexRequest($input: CancelFlexRequestInput) {
    cancel_flex_request(input: $input) {
      __typename
      ... on GeneralException {
        message
      }
      ... on FlexRequest {
        id
        status
        time_from: date_from
        time_to: date_to
      }
      ... on PaidPayrollException {
        message
      }
    }
  }
  `,
);
