import type { Attempts } from '@/api/sendNew';
import type { ClaimDecision, ClaimsQuestion, NewClaim } from '@/api/wrappers/claims';
import { claimsPage, type PageParts } from '../claimsPage';
import type { Claim, ClaimsPage } from '../user/claims';

export type Filter = ClaimsQuestion['filter'];

/** Fetches the employees' claims from their first page on. */
export const fetchAllEmployeeClaimRequestsAction = (
  filter: Filter,
  status: number,
  paidFilter: readonly number[] = [],
) =>
  ({ type: 'FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT', payload: { filter, status, paidFilter } }) as const;

export const fetchAllEmployeeClaimRequestsActionSuccess = (...page: PageParts) =>
  ({ type: 'FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_SUCCESS', payload: claimsPage(...page) }) as const;

/** With the reason, for the list to show. */
export const fetchAllEmployeeClaimRequestsActionFailed = (error?: unknown) =>
  ({ type: 'FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_FAILED', error }) as const;

/** Fetches a further page of the list that is there. */
export const fetchExtraEmployeeClaimRequestsAction = (
  filter: Filter,
  status: number,
  paidFilter: readonly number[],
  page: number,
) =>
  ({
    type: 'FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT',
    payload: { filter, status, page, paidFilter },
  }) as const;

export const fetchExtraEmployeeClaimRequestsSuccess = (...page: PageParts) =>
  ({ type: 'FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_SUCCESS', payload: claimsPage(...page) }) as const;

export const fetchExtraEmployeeClaimRequestsFailed = (error?: unknown) =>
  ({ type: 'FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_FAILED', error }) as const;

/** Fetches all pages anew that are there, once claims are decided. Nobody hears where that fails. */
export const refreshEmployeeClaimRequestsAction = () =>
  ({ type: 'REFRESH_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT' }) as const;

/** Fetches all pages anew that are there, for whoever comes back to them: nothing shows that they are on their way, nor that it failed. */
export const renewEmployeeClaimRequestsAction = () =>
  ({ type: 'RENEW_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT' }) as const;

/** They take the place of as many claims as were `held` by then. */
export const renewEmployeeClaimRequestsSuccess = (payload: ClaimsPage, held: number) =>
  ({ type: 'RENEW_EMPLOYEE_CLAIM_REQUESTS_SUCCESS', payload, held }) as const;

type Paginations =
  `${'employeeClaimRequests' | 'myClaimRequests' | 'myEmployees' | 'usersPenalties'}Pagination`;

/** Says that the list begins anew: the name of its page information. */
export const resetPaginationAction = (payload: Paginations) =>
  ({ type: 'RESET_PAGINATION', payload }) as const;

/** Hears how it ended, also of a failure in place of an alert. */
interface Answered {
  callback: () => void;
  onFailed: (error: unknown) => void;
}

/**
 * Also changes a claim that was accepted before. The filter and its status are those of the list where it stands; `shown` is the
 * claim as the manager has seen it, where the list may have another one by now.
 */
export const acceptClaimRequestAction = (
  req_id: Claim['id'],
  filter: Filter,
  filterStatus: number,
  payroll_at: string | null,
  include_in_payroll: boolean,
  costCenter: ClaimDecision['costCenter'],
  amount?: ClaimDecision['amount'],
  shown?: Claim,
  sender?: Answered,
) =>
  ({
    type: 'ACCEPT_CLAIM_REQUEST_ATTEMPT',
    payload: {
      req_id,
      filter,
      filterStatus,
      payroll_at,
      action_type: 'accept',
      include_in_payroll,
      costCenter,
      amount,
    },
    shown,
    sender,
  }) as const;

export const rejectClaimRequestAction = (
  req_id: Claim['id'],
  filter: Filter,
  filterStatus: number,
  payroll_at: string | null,
  include_in_payroll: boolean,
  shown?: Claim,
) =>
  ({
    type: 'REJECT_CLAIM_REQUEST_ATTEMPT',
    payload: { req_id, filter, filterStatus, payroll_at, action_type: 'reject', include_in_payroll },
    shown,
    sender: undefined,
  }) as const;

export const claimRequestActionSuccess = (payload: Claim['id']) =>
  ({ type: 'CLAIM_ACTION_REQUEST_SUCCESS', payload }) as const;

/** Without an id no decision is on its way any more. */
export const claimRequestActionFailed = (payload?: Claim['id']) =>
  ({ type: 'CLAIM_ACTION_REQUEST_FAILED', payload }) as const;

interface Sender {
  /** What is known of earlier tries to file the same claim. */
  attempts?: Attempts;
  /** Hears of a failure in place of an alert. */
  onFailed?: (error: unknown) => void;
}

/** Files a new claim; `callback` runs once it is saved. */
export const upsertClaimRequestAction = (
  amount: NewClaim['amount'],
  reason: NewClaim['reason'],
  incurred_at: string,
  attachments: NewClaim['attachments'],
  /** Hears under which of `CLAIM` it is listed. */
  callback: (status: number) => void,
  sender: Sender = {},
) =>
  ({
    type: 'UPSERT_CLAIM_REQUEST_ATTEMPT',
    payload: { amount, reason, incurred_at, attachments, callback, ...sender },
  }) as const;

export const upsertClaimRequestSuccess = () => ({ type: 'UPSERT_CLAIM_REQUEST_SUCCESS' }) as const;

export const upsertClaimRequestFailed = () => ({ type: 'UPSERT_CLAIM_REQUEST_FAILED' }) as const;
