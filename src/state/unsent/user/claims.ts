/*
 * Keeps the user's own claims as a list that grows page by page, and the ids of those being
 * cancelled. A first fetch empties the list, while an extra one leaves the rows and adds to them.
 * Cancelling changes only the ids, not the claims.
 */
import { eachOnce } from '@/foundation/eachOnce';
import type { Patches } from '../../patches';
import { type Claim, type ClaimIds, type ClaimsPage, type Paginator, without } from '../../user/claims';

export interface OwnClaimFields {
  /** The user's own claims, page by page. */
  myClaimRequests: Claim[];
  myClaimRequestsPagination: Paginator['pagination'];
  totalMyClaimPendingRequests: number;
  fetchingMyClaimRequestsStatus: boolean;
  /** The ids of those that are being cancelled. */
  cancelSelectedClaimRequest: ClaimIds;
}

/**
 * A first page comes with before as [], an extra one with the rows held: [1, 2] and a page of [3]
 * give [1, 2, 3]. The pending total is the newest answer's, not a sum over pages.
 */
const withOwnPage = (before: Claim[], { claimRequests, pagination, pending }: ClaimsPage) => ({
  myClaimRequests: eachOnce([...before, ...claimRequests]),
  myClaimRequestsPagination: pagination,
  totalMyClaimPendingRequests: pending,
  fetchingMyClaimRequestsStatus: false,
});

const ownNotFetched = () => ({ fetchingMyClaimRequestsStatus: false });

/**
 * Serves success and failure alike, since either way the id is no longer under way: ['2'] with
 * payload '2' becomes [].
 */
const cancelled = ({ payload }: { payload?: Claim['id'] }, state: OwnClaimFields) => ({
  cancelSelectedClaimRequest: without(state.cancelSelectedClaimRequest, payload),
});

export const ownClaimPatches: Patches<OwnClaimFields> = {
  FETCH_ALL_SELF_CLAIM_REQUESTS_ATTEMPT: () => ({ fetchingMyClaimRequestsStatus: true, myClaimRequests: [] }),
  FETCH_ALL_SELF_CLAIM_REQUESTS_SUCCESS: ({ payload }) => withOwnPage([], payload),
  FETCH_ALL_SELF_CLAIM_REQUESTS_FAILED: ownNotFetched,
  FETCH_EXTRA_SELF_CLAIM_REQUESTS_ATTEMPT: () => ({ fetchingMyClaimRequestsStatus: true }),
  FETCH_EXTRA_SELF_CLAIM_REQUESTS_SUCCESS: ({ payload }, { myClaimRequests }) =>
    withOwnPage(myClaimRequests, payload),
  FETCH_EXTRA_SELF_CLAIM_REQUESTS_FAILED: ownNotFetched,
  CANCEL_CLAIM_REQUEST_ATTEMPT: ({ payload }, { cancelSelectedClaimRequest }) => ({
    cancelSelectedClaimRequest: [...cancelSelectedClaimRequest, payload],
  }),
  CANCEL_CLAIM_REQUEST_SUCCESS: cancelled,
  CANCEL_CLAIM_REQUEST_FAILED: cancelled,
};
