import { put, select, take } from 'typed-redux-saga';
import { allReasonsOf, reasonOf } from '../../api/errors';
import type { ClaimsQuestion } from '../../api/wrappers/claims';
import { localizeFns } from '../../foundation/localize';
import { withoutGaps } from '../../foundation/withoutGaps';
import { showAlert } from '../../platform/alert';
import type { ActionOf, StoreAction } from '../actions';
import {
  claimRequestActionFailed,
  claimRequestActionSuccess,
  fetchAllEmployeeClaimRequestsAction,
  fetchAllEmployeeClaimRequestsActionFailed,
  fetchAllEmployeeClaimRequestsActionSuccess,
  fetchExtraEmployeeClaimRequestsFailed,
  fetchExtraEmployeeClaimRequestsSuccess,
  upsertClaimRequestFailed,
  upsertClaimRequestSuccess,
} from '../actions/claims';
import type { RootState } from '../store';
import type { Claim, ClaimsPage } from '../user/claims';
import { expected } from './expected';
import { forThisAccount, Outdated } from './outdated';
import { guard, onEvery } from './watch';

/** The first screens need none of it. */
const wrappers = () => import('../../api/wrappers/claims');

interface ClaimList {
  ask: (question: ClaimsQuestion) => Promise<ClaimsPage>;
  /** What is being asked for now, and what is shown. */
  read: (state: RootState) => { asked: unknown; rows: readonly unknown[] };
}

const employeesClaims: ClaimList = {
  async ask(question) {
    const { gqlFetchEmployeeClaimRequests } = await wrappers();
    const { data } = await gqlFetchEmployeeClaimRequests(question);
    const { data: rows, pagination } = expected(data?.claims);
    return { claimRequests: withoutGaps(rows), pagination, pending: data?.pending?.pagination?.total ?? 0 };
  },
  read: ({ user }) => ({ asked: user.employeeClaimRequestsAsked, rows: user.employeeClaimRequests }),
};

/** Fetches a page, which is good only for the list that asked: by its end another one may be shown. */
const fetching = (
  { ask, read }: ClaimList,
  succeeded: (...page: [ClaimsPage['claimRequests'], ClaimsPage['pagination'], number]) => StoreAction,
  failed: (error: unknown) => StoreAction,
) =>
  function* fetchClaims({ payload }: { payload: ClaimsQuestion }) {
    const { asked } = yield* select(read);
    const isShown = (state: RootState) => read(state).asked === asked;
    try {
      const page = yield* forThisAccount(() => ask(payload));
      if (yield* select(isShown)) yield* put(succeeded(page.claimRequests, page.pagination, page.pending));
    } catch (error) {
      if (error instanceof Outdated || !(yield* select(isShown))) return;
      yield* put(failed(error));
      // Without rows the list itself says so.
      const { rows } = yield* select(read);
      if (rows.length > 0) showAlert(localizeFns('Error'), reasonOf(error));
    }
  };

/** A manager is told whose claim it is about: by then they may look at another one. */
const tell = (error: unknown, claimant?: string | null) =>
  showAlert(localizeFns('Error'), [claimant, allReasonsOf(error)].filter(Boolean).join('\n'));

const claimantOf =
  (id: Claim['id']) =>
  ({ user }: RootState) =>
    user.employeeClaimRequests.find((claim) => claim.id === id)?.user?.name;

/** Has the claims that are looked at by now fetched again, and waits for them. */
function* showWhatIsDecided() {
  const asked = yield* select(({ user }: RootState) => user.employeeClaimRequestsAsked);
  if (!asked) return;
  yield* put(fetchAllEmployeeClaimRequestsAction(asked.filter, asked.status, asked.paidFilter));
  while (yield* select(({ user }: RootState) => user.fetchingEmployeeClaimRequestsStatus)) yield* take();
}

function* handleClaimActionsRequestSaga({
  payload,
}: ActionOf<'ACCEPT_CLAIM_REQUEST_ATTEMPT' | 'REJECT_CLAIM_REQUEST_ATTEMPT'>) {
  const claimant = yield* select(claimantOf(payload.req_id));
  let ended: StoreAction = claimRequestActionSuccess(payload.req_id);
  try {
    const { data } = yield* forThisAccount(async () => (await wrappers()).gqlClaimRqeuestAction(payload));
    expected(data?.claim_actions);
  } catch (error) {
    if (error instanceof Outdated) return;
    tell(error, claimant);
    ended = claimRequestActionFailed(payload.req_id);
  }
  // Also after a lost answer or a refusal: the claim may be decided, and its buttons aren't free before that can be seen.
  yield* showWhatIsDecided();
  yield* put(ended);
}

function* handleUpsertClaimRequestSaga({ payload }: ActionOf<'UPSERT_CLAIM_REQUEST_ATTEMPT'>) {
  yield* forThisAccount(async () => (await wrappers()).fileClaim(payload, payload.attempts));
  yield* put(upsertClaimRequestSuccess());
  payload.callback();
}

export const claimWatchers = [
  onEvery(
    'FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT',
    fetching(
      employeesClaims,
      fetchAllEmployeeClaimRequestsActionSuccess,
      fetchAllEmployeeClaimRequestsActionFailed,
    ),
  ),
  onEvery(
    'FETCH_EXTRA_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT',
    fetching(employeesClaims, fetchExtraEmployeeClaimRequestsSuccess, fetchExtraEmployeeClaimRequestsFailed),
  ),
  onEvery('ACCEPT_CLAIM_REQUEST_ATTEMPT', handleClaimActionsRequestSaga),
  onEvery('REJECT_CLAIM_REQUEST_ATTEMPT', handleClaimActionsRequestSaga),
  onEvery(
    'UPSERT_CLAIM_REQUEST_ATTEMPT',
    guard(handleUpsertClaimRequestSaga, upsertClaimRequestFailed, (error, { payload }) =>
      payload.onFailed ? payload.onFailed(error) : tell(error),
    ),
  ),
];
