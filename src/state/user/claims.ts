import type { employeeClaimRequestQuery } from '@/api/documents/claims';
import type { ResultOf } from '@/api/graphql';
import type { Claim, ClaimsQuestion } from '@/api/wrappers/claims';
import { eachOnce, renewedRows } from '@/foundation/eachOnce';
import type { Patches } from '../patches';
import { firstPage } from './firstValues';

export type Paginator = NonNullable<ResultOf<typeof employeeClaimRequestQuery>['claims']>;

export type { Claim };

export type ClaimIds = readonly Claim['id'][];

/** A page of claims, and how many are pending in all. */
export interface ClaimsPage {
  claimRequests: Claim[];
  pagination: Paginator['pagination'];
  pending: number;
}

export interface ClaimFields {
  /** The employees' claims, page by page. */
  employeeClaimRequests: Claim[];
  employeeClaimRequestsPagination: Paginator['pagination'];
  totalEmployeeClaimPendingRequests: number;
  fetchingEmployeeClaimRequestsStatus: boolean;
  /** What is being fetched is a further page. */
  fetchingExtraEmployeeClaimRequestsStatus: boolean;
  /** Which of them were asked for last; each time that the list begins anew it is another record. */
  employeeClaimRequestsAsked: ClaimsQuestion | null;
  /** Why the last try to fetch them failed. */
  employeeClaimRequestsError: unknown;
  acceptClaimRequestStatus: boolean;
  rejectClaimRequestStatus: boolean;
  /** The ids of the claims on which such a decision is on its way. */
  acceptSelectedClaimRequest: ClaimIds;
  rejectSelectedClaimRequest: ClaimIds;
  creatingClaimRequestsStatus: boolean;
}

const notFetching = {
  fetchingEmployeeClaimRequestsStatus: false,
  fetchingExtraEmployeeClaimRequestsStatus: false,
};

const accepting = (ids: ClaimIds) => ({
  acceptSelectedClaimRequest: ids,
  acceptClaimRequestStatus: ids.length > 0,
});

const rejecting = (ids: ClaimIds) => ({
  rejectSelectedClaimRequest: ids,
  rejectClaimRequestStatus: ids.length > 0,
});

export const isPending = ({ status }: Claim) => status?.toLowerCase() === 'pending';

export const isSameQuestion = (one: ClaimsQuestion | null, other: ClaimsQuestion) =>
  JSON.stringify(one) === JSON.stringify(other);

const fetchingAnew = {
  employeeClaimRequestsError: undefined,
  ...notFetching,
  fetchingEmployeeClaimRequestsStatus: true,
};

const withPage = (before: Claim[], { claimRequests, pagination, pending }: ClaimsPage) => ({
  employeeClaimRequests: eachOnce([...before, ...claimRequests]),
  employeeClaimRequestsPagination: pagination,
  totalEmployeeClaimPendingRequests: pending,
  employeeClaimRequestsError: undefined,
  ...notFetching,
});

const notFetched = ({ error }: { error: unknown }) => ({
  employeeClaimRequestsError: error,
  ...notFetching,
});

/** Without an id none is left. */
export const without = (ids: ClaimIds, ended: Claim['id'] | undefined) =>
  ids.filter((id) => ended !== undefined && id !== ended);

const freed = ({ payload }: { payload?: Claim['id'] }, state: ClaimFields) => ({
  ...accepting(without(state.acceptSelectedClaimRequest, payload)),
  ...rejecting(without(state.rejectSelectedClaimRequest, payload)),
});

const saved = () => ({ creatingClaimRequestsStatus: false });

export const claimPatches: Patches<ClaimFields> = {
  FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT: ({ payload }, state) => ({
    // No claims stand under the name of others.
    ...(!isSameQuestion(state.employeeClaimRequestsAsked, payload) && {
      employeeClaimRequests: [],
      employeeClaimRequestsPagination: firstPage,
    }),
    employeeClaimRequestsAsked: payload,
    ...fetchingAnew,
  }),
  FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_SUCCESS: ({ payload }) => withPage([], payload),
  FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_FAILED: notFetched,
  FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT: () => ({
    fetchingEmployeeClaimRequestsStatus: true,
    fetchingExtraEmployeeClaimRequestsStatus: true,
  }),
  FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_SUCCESS: ({ payload }, state) =>
    withPage(state.employeeClaimRequests, payload),
  FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_FAILED: notFetched,
  REFRESH_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT: () => fetchingAnew,
  RENEW_EMPLOYEE_CLAIM_REQUESTS_SUCCESS: ({ payload, held }, { employeeClaimRequests: shown, ...state }) => ({
    employeeClaimRequests: renewedRows(payload.claimRequests, shown, held),
    employeeClaimRequestsPagination:
      shown.length > held ? state.employeeClaimRequestsPagination : payload.pagination,
    employeeClaimRequestsError: undefined,
    totalEmployeeClaimPendingRequests: payload.pending,
  }),
  RESET_PAGINATION: ({ payload }) => ({ [payload]: firstPage }),

  ACCEPT_CLAIM_REQUEST_ATTEMPT: ({ payload }, { acceptSelectedClaimRequest }) =>
    accepting([...acceptSelectedClaimRequest, payload.req_id]),
  REJECT_CLAIM_REQUEST_ATTEMPT: ({ payload }, { rejectSelectedClaimRequest }) =>
    rejecting([...rejectSelectedClaimRequest, payload.req_id]),
  CLAIM_ACTION_REQUEST_SUCCESS: (action, state) => ({
    ...freed(action, state),
    // A list that couldn't be fetched since has it among those that wait.
    ...(state.employeeClaimRequestsError !== undefined && {
      employeeClaimRequests: state.employeeClaimRequests.filter(
        (claim) => claim.id !== action.payload || !isPending(claim),
      ),
    }),
  }),
  CLAIM_ACTION_REQUEST_FAILED: freed,

  UPSERT_CLAIM_REQUEST_ATTEMPT: () => ({ creatingClaimRequestsStatus: true }),
  UPSERT_CLAIM_REQUEST_SUCCESS: saved,
  UPSERT_CLAIM_REQUEST_FAILED: saved,
};
