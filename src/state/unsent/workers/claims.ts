/*
 * Fetches the user's own claims and cancels one of them on request. First and extra pages use the
 * same shared fetching and differ only in the actions that end them. A cancellation reports its
 * end and then asks for the list anew with the filter it was given.
 */
import { put } from 'typed-redux-saga';
import { successOf } from '@/api/errors';
import { gqlCancelClaimRequest, gqlFetchMyClaimRequests } from '@/api/wrappers/claims';
import type { ActionOf, StoreAction } from '../../actions';
import { type ClaimList, claimsIn, fetching, tell } from '../../workers/claims';
import { Abandoned, forThisAccount } from '../../workers/outdated';
import { onEvery } from '../../workers/watch';
import {
  cancelClaimRequestFailed,
  cancelClaimRequestSuccess,
  fetchAllSelfClaimRequestsAction,
  fetchAllSelfClaimRequestsActionFailed,
  fetchAllSelfClaimRequestsActionSuccess,
  fetchExtraSelfClaimRequestsFailed,
  fetchExtraSelfClaimRequestsSuccess,
} from '../actions/claims';

const ownClaims: ClaimList = {
  name: 'myClaimRequests',
  async ask(question) {
    const { data } = await gqlFetchMyClaimRequests(question);
    return claimsIn(data?.my_claims, data?.pending);
  },
};

function* handleCancelClaimRequestSaga({
  payload,
  filter,
  filterStatus,
}: ActionOf<'CANCEL_CLAIM_REQUEST_ATTEMPT'>) {
  // Success is taken for granted and replaced in the catch, so one put below serves both ends.
  let ended: StoreAction = cancelClaimRequestSuccess(payload);
  try {
    const { data } = yield* forThisAccount(() => gqlCancelClaimRequest(payload));
    // A refusal may arrive as an ordinary answer with status 'error'; this check sends it into the
    // catch like a failed request.
    successOf(data?.cancel_claim);
  } catch (error) {
    // Leaves before the alert and both puts, so an abandoned cancellation neither tells the user
    // anything nor starts a fetch.
    if (error instanceof Abandoned) return;
    tell(error);
    ended = cancelClaimRequestFailed(payload);
  }
  yield* put(ended);
  // Also after a lost answer or a refusal: the list knows what became of the claim.
  yield* put(fetchAllSelfClaimRequestsAction(filter, filterStatus));
}

export const ownClaimWatchers = [
  onEvery(
    'FETCH_ALL_SELF_CLAIM_REQUESTS_ATTEMPT',
    fetching(ownClaims, fetchAllSelfClaimRequestsActionSuccess, fetchAllSelfClaimRequestsActionFailed),
  ),
  onEvery(
    'FETCH_EXTRA_SELF_CLAIM_REQUESTS_ATTEMPT',
    fetching(ownClaims, fetchExtraSelfClaimRequestsSuccess, fetchExtraSelfClaimRequestsFailed),
  ),
  onEvery('CANCEL_CLAIM_REQUEST_ATTEMPT', handleCancelClaimRequestSaga),
];
