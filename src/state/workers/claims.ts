import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { allReasonsOf, PATIENCE, reasonOf } from '@/api/errors';
import { rememberPage } from '@/api/lookInLists';
import {
  type ClaimsQuestion,
  decideClaim,
  fileClaim,
  gqlFetchEmployeeClaimRequests,
} from '@/api/wrappers/claims';
import { inMoney } from '@/foundation/amounts';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { announce } from '@/platform/announce';
import type { ActionOf, StoreAction } from '../actions';
import {
  claimRequestActionFailed,
  claimRequestActionSuccess,
  fetchAllEmployeeClaimRequestsActionFailed,
  fetchAllEmployeeClaimRequestsActionSuccess,
  fetchExtraEmployeeClaimRequestsFailed,
  fetchExtraEmployeeClaimRequestsSuccess,
  refreshEmployeeClaimRequestsAction,
  renewEmployeeClaimRequestsSuccess,
  upsertClaimRequestFailed,
  upsertClaimRequestSuccess,
} from '../actions/claims';
import type { RootState } from '../store';
import type { Claim, ClaimFields, ClaimsPage } from '../user/claims';
import { expected } from './expected';
import { Abandoned, beginList, forThisAccount, forThisList } from './outdated';
import { heldPages } from './renewing';
import { guard, onEvery, onLatest } from './watch';

export interface ClaimList {
  name: string;
  ask: (question: ClaimsQuestion) => Promise<ClaimsPage>;
  /** Whether the list itself says why it has no claims. */
  tellsFailure?: (state: RootState) => boolean;
}

type Paginator = ClaimsPage['pagination'];

export const claimsIn = (
  list: { data: (Claim | null)[] | null; pagination: Paginator } | null | undefined,
  pending: { pagination: { total: number | null } | null } | null | undefined,
): ClaimsPage => {
  const { data, pagination } = expected(list);
  return { claimRequests: withoutGaps(data), pagination, pending: pending?.pagination?.total ?? 0 };
};

const employeesClaims: ClaimList = {
  name: 'employeeClaimRequests',
  async ask(question) {
    const { data } = await gqlFetchEmployeeClaimRequests(question);
    return claimsIn(data?.claims, data?.pending);
  },
  tellsFailure: ({ user }) => user.employeeClaimRequests.length === 0,
};

/** Fetches a page of a list. */
export const fetching = (
  { name, ask, tellsFailure = () => false }: ClaimList,
  succeeded: (...page: [ClaimsPage['claimRequests'], Paginator, number]) => StoreAction,
  failed: (error: unknown) => StoreAction,
) =>
  function* fetchClaims({ payload }: { payload: ClaimsQuestion }) {
    try {
      const page = yield* forThisList(name, payload.page, () => ask(payload));
      rememberPage(page.claimRequests, payload.page ?? 1);
      yield* put(succeeded(page.claimRequests, page.pagination, page.pending));
    } catch (error) {
      if (error instanceof Abandoned) return;
      yield* put(failed(error));
      if (!(yield* select(tellsFailure))) showAlert(localizeFns('Error'), reasonOf(error));
    }
  };

/** The claims that are held, as the service tells them by now. */
function* heldClaims(user: ClaimFields) {
  const asked = expected(user.employeeClaimRequestsAsked);
  const { rows, last } = yield* heldPages({
    length: user.employeeClaimRequestsPagination?.currentPage ?? 1,
    ask: (page) => employeesClaims.ask({ ...asked, page }),
    rowsOf: ({ claimRequests }) => claimRequests,
    beginsAnew: ({ type }) =>
      type === 'FETCH_ALL_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT' ||
      type === 'REFRESH_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT',
  });
  return { ...last, claimRequests: rows };
}

/** What somebody has asked for shows by itself. */
function* handleRenewingClaims() {
  const { user } = yield* select((state: RootState) => state);
  if (!user.employeeClaimRequestsAsked || user.fetchingEmployeeClaimRequestsStatus) return;
  const page = yield* heldClaims(user);
  yield* put(renewEmployeeClaimRequestsSuccess(page, user.employeeClaimRequests.length));
}

function* handleRefreshingClaims() {
  // Several decisions may have waited for the same moment: one look tells what came of them all.
  yield* delay(0);
  beginList(employeesClaims.name);
  const { user } = yield* select((state: RootState) => state);
  const { claimRequests, pagination, pending } = yield* heldClaims(user);
  yield* put(fetchAllEmployeeClaimRequestsActionSuccess(claimRequests, pagination, pending));
}

/** A manager is told which claim it is about: by then they may look at another one, also of the same employee. */
export function tell(error: unknown, claim?: Claim) {
  const about = claim && [claim.user?.name, inMoney(claim.amount, claim.currency?.symbol)];
  showAlert(localizeFns('Error'), [...(about ?? []), allReasonsOf(error)].filter(Boolean).join('\n'));
}

const listedClaim =
  (id: Claim['id']) =>
  ({ user }: RootState) =>
    user.employeeClaimRequests.find((claim) => claim.id === id);

/** Waits for the fetch that is under way. */
function* untilFetched() {
  while (yield* select(({ user }: RootState) => user.fetchingEmployeeClaimRequestsStatus)) yield* take();
}

/**
 * Has the claims that are looked at by now fetched again, and waits for them. What is on its way may have been told before, and takes its
 * place in the list first, unless it hangs.
 */
function* showWhatIsDecided() {
  yield* race([call(untilFetched), delay(PATIENCE)]);
  if (!(yield* select(({ user }: RootState) => user.employeeClaimRequestsAsked))) return;
  yield* put(refreshEmployeeClaimRequestsAction());
  yield* untilFetched();
}

function* handleClaimActionsRequestSaga({
  payload,
  shown,
  sender,
}: ActionOf<'ACCEPT_CLAIM_REQUEST_ATTEMPT' | 'REJECT_CLAIM_REQUEST_ATTEMPT'>) {
  const claim = shown ?? (yield* select(listedClaim(payload.req_id)));
  let ended: StoreAction = claimRequestActionSuccess(payload.req_id);
  try {
    const listed = { filter: payload.filter, status: payload.filterStatus };
    yield* forThisAccount(() => decideClaim(expected(claim), listed, payload));
    // A form tells it itself.
    if (sender) sender.callback();
    else announce(localizeFns('Saved successfully'));
  } catch (error) {
    if (error instanceof Abandoned) return;
    if (sender) sender.onFailed(error);
    else tell(error, claim);
    ended = claimRequestActionFailed(payload.req_id);
  }
  // Also after a lost answer or a refusal: the claim may be decided, and its buttons aren't free before that can be seen.
  yield* showWhatIsDecided();
  yield* put(ended);
}

function* handleUpsertClaimRequestSaga({ payload }: ActionOf<'UPSERT_CLAIM_REQUEST_ATTEMPT'>) {
  const status = yield* forThisAccount(() => fileClaim(payload, payload.attempts));
  yield* put(upsertClaimRequestSuccess());
  payload.callback(status);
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
  onLatest('RENEW_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT', guard(handleRenewingClaims)),
  onLatest(
    'REFRESH_EMPLOYEE_CLAIM_REQUESTS_ATTEMPT',
    guard(handleRefreshingClaims, fetchAllEmployeeClaimRequestsActionFailed),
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
