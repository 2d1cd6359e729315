/*
 * Makes the plain actions for listing the user's own claims and for cancelling one. Nothing is
 * fetched here: an attempt carries the question, and a success or failure action reports how it
 * ended. Both list successes shape their payload through `claimsPage`, so first and further pages
 * look alike.
 */
import type { Filter } from '../../actions/claims';
import { claimsPage, type PageParts } from '../../claimsPage';
import type { Claim } from '../../user/claims';

/** Fetches the user's own claims from their first page on. */
export const fetchAllSelfClaimRequestsAction = (filter: Filter, status: number) =>
  ({ type: 'FETCH_ALL_SELF_CLAIM_REQUESTS_ATTEMPT', payload: { filter, status } }) as const;

export const fetchAllSelfClaimRequestsActionSuccess = (...page: PageParts) =>
  ({ type: 'FETCH_ALL_SELF_CLAIM_REQUESTS_SUCCESS', payload: claimsPage(...page) }) as const;

export const fetchAllSelfClaimRequestsActionFailed = () =>
  ({ type: 'FETCH_ALL_SELF_CLAIM_REQUESTS_FAILED' }) as const;

/**
 * Unlike the first fetch, this one needs the page number from its caller.
 */
export const fetchExtraSelfClaimRequestsAction = (filter: Filter, status: number, page: number) =>
  ({ type: 'FETCH_EXTRA_SELF_CLAIM_REQUESTS_ATTEMPT', payload: { filter, status, page } }) as const;

export const fetchExtraSelfClaimRequestsSuccess = (...page: PageParts) =>
  ({ type: 'FETCH_EXTRA_SELF_CLAIM_REQUESTS_SUCCESS', payload: claimsPage(...page) }) as const;

export const fetchExtraSelfClaimRequestsFailed = () =>
  ({ type: 'FETCH_EXTRA_SELF_CLAIM_REQUESTS_FAILED' }) as const;

/** Takes back an own claim. The filter and its status are those of the list to be fetched again. */
export const cancelClaimRequestAction = (payload: Claim['id'], filter: Filter, filterStatus: number) =>
  ({ type: 'CANCEL_CLAIM_REQUEST_ATTEMPT', payload, filter, filterStatus }) as const;

/**
 * The id is optional, so whatever handles this or the failure below must cope with an undefined
 * payload.
 */
export const cancelClaimRequestSuccess = (payload?: Claim['id']) =>
  ({ type: 'CANCEL_CLAIM_REQUEST_SUCCESS', payload }) as const;

export const cancelClaimRequestFailed = (payload?: Claim['id']) =>
  ({ type: 'CANCEL_CLAIM_REQUEST_FAILED', payload }) as const;
