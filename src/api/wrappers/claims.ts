import { isAlike, saysWhatWasSent } from '../alike';
import { client } from '../client';
import {
  cancelClaimRequestMutation,
  claimRequestActionMutation,
  employeeClaimRequestQuery,
  myClaimRequestQuery,
  upsertClaimRequestMutation,
} from '../documents/claims';
import { recordOf, savedOf } from '../errors';
import type { ResultOf, VariablesOf } from '../graphql';
import { joined, lookInLists, readFound, shownPageOf, withMoved } from '../lookInLists';
import { sendChange } from '../sendChange';
import { type Attempts, sendNew } from '../sendNew';

/** What became of a claim, under the numbers by which the service lists them. */
export const CLAIM = { approved: 1, pending: 2, paid: 3, unpaid: 4, rejected: 5 } as const;

export interface ClaimsQuestion {
  /** Days; pending claims are listed whatever theirs. */
  filter: { from: string | null; to: string | null };
  status: number;
  /** `CLAIM.unpaid`, `CLAIM.paid` or both. */
  paidFilter?: readonly number[];
  page?: number;
}

/** What the lists of claims are asked for. */
export function inputOf({ filter: { from, to }, status, paidFilter = [] }: ClaimsQuestion) {
  if (status === CLAIM.pending) return { status: [status] };
  // Every approved claim is one or the other: only a choice between them narrows the list down.
  const isNarrowed = status === CLAIM.approved && paidFilter.length === 1;
  return { from, to, status: isNarrowed ? [status, ...paidFilter] : [status] };
}

/** The first page is the one that isn't named. */
export const gqlFetchEmployeeClaimRequests = ({ page, ...asked }: ClaimsQuestion) =>
  client.query({
    query: employeeClaimRequestQuery,
    variables: { page: page === 1 ? undefined : page, input: inputOf(asked) },
  });

export const gqlFetchMyClaimRequests = ({ page, ...asked }: ClaimsQuestion) =>
  client.query({ query: myClaimRequestQuery, variables: { page, input: inputOf(asked) } });

type ActionsInput = VariablesOf<typeof claimRequestActionMutation>['input'];

export interface ClaimDecision
  extends Pick<ActionsInput, 'payroll_at' | 'include_in_payroll' | 'action_type' | 'amount'> {
  req_id: ActionsInput['id'];
  costCenter?: ActionsInput['cost_center_id'];
}

export const gqlClaimRqeuestAction = ({ req_id, costCenter, ...decision }: ClaimDecision) =>
  client.mutate({
    mutation: claimRequestActionMutation,
    variables: {
      input: {
        id: req_id,
        payroll_at: decision.payroll_at,
        action_type: decision.action_type,
        include_in_payroll: decision.include_in_payroll,
        cost_center_id: costCenter,
        amount: decision.amount,
      },
    },
  });

type Listed = NonNullable<ResultOf<typeof employeeClaimRequestQuery>['claims']>;

/** A claim as every list of them has it. */
export type Claim = NonNullable<NonNullable<Listed['data']>[number]>;

/** What a manager decides of a claim, and another one may have decided meanwhile. */
const decisionOf = ({ status, amount, payroll_at, include_in_payroll }: Claim) => ({
  status: status?.toLowerCase(),
  amount,
  payroll_at,
  include_in_payroll,
});

const anyTime = { from: null, to: null };

const decided = [CLAIM.approved, CLAIM.rejected];

/**
 * No query gives a single claim: it stands in the list that showed it, or by now among those that are decided. Newer ones may hide it
 * there, so those of its own day are read, too; but the service may mean another day.
 */
function decisionNow(shown: Claim, listed: ClaimsQuestion) {
  const ask = async (question: ClaimsQuestion) =>
    (await gqlFetchEmployeeClaimRequests(question)).data?.claims;
  const day = shown.incurred_at?.slice(0, 10) ?? null;
  const others = [{ from: day, to: day }, anyTime].flatMap((filter) =>
    decided.map((status) => ({ filter, status })),
  );
  // Two pages of each at once: people wait for it.
  const askOthers = async (turn: number) => {
    const pages = [2 * turn - 1, 2 * turn];
    const asked = pages.flatMap((page) => others.map((question) => ask({ ...question, page })));
    return joined(await Promise.all(asked));
  };
  const lists = [(page: number) => ask({ ...listed, page }), askOthers];
  return readFound(
    lookInLists(lists, ({ id }) => id === shown.id, shownPageOf(shown)),
    decisionOf,
  );
}

/** Decides about a claim as the manager was shown it in a list, once. */
export function decideClaim(shown: Claim, listed: ClaimsQuestion, decision: ClaimDecision) {
  const { amount = shown.amount, payroll_at, include_in_payroll } = decision;
  return sendChange(
    { shown: decisionOf(shown) },
    {
      of: ['claim', shown.id],
      lookUp: () => decisionNow(shown, listed),
      isDone({ status, ...payment }) {
        if (decision.action_type !== 'accept') return status === 'rejected';
        const isDecided = status !== 'pending' && status !== 'rejected';
        return isDecided && isAlike(payment, { amount, payroll_at, include_in_payroll });
      },
      send: async () => recordOf((await gqlClaimRqeuestAction(decision)).data?.claim_actions),
    },
  );
}

export const gqlCancelClaimRequest = (id: string | null) =>
  client.mutate({ mutation: cancelClaimRequestMutation, variables: { id } });

export type NewClaim = Omit<VariablesOf<typeof upsertClaimRequestMutation>['input'], 'id'>;

export const gqlUpsertClaimRequest = ({ amount, reason, incurred_at, attachments }: NewClaim) =>
  client.mutate({
    mutation: upsertClaimRequestMutation,
    variables: { input: { amount, reason, incurred_at, attachments, id: null } },
  });

/** Files a new claim, once: money must not be asked for again because an answer was lost. Answers how far it has come. */
export async function fileClaim(claim: NewClaim, attempts: Attempts = {}) {
  const filed = await sendNew(attempts, {
    send: async () => savedOf((await gqlUpsertClaimRequest(claim)).data?.upsert_claim),
    async list() {
      // A manager may have decided on it by the time that somebody looks for it.
      const asked = [CLAIM.pending, ...decided].map((status) =>
        gqlFetchMyClaimRequests({ filter: anyTime, status }),
      );
      return withMoved((await Promise.all(asked)).map(({ data }) => data?.my_claims));
    },
    entered: [claim.amount, claim.incurred_at, claim.reason, claim.attachments],
    isSent: ({ amount, incurred_at }) =>
      saysWhatWasSent([amount, claim.amount], [incurred_at, claim.incurred_at]),
  });
  const status = 'status' in filed ? filed.status?.toLowerCase() : undefined;
  return status === 'approved' || status === 'rejected' ? CLAIM[status] : CLAIM.pending;
}
