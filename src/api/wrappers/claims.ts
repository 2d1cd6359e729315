import { withoutGaps } from '@/foundation/withoutGaps';
import { client } from '../client';
import {
  cancelClaimRequestMutation,
  claimRequestActionMutation,
  employeeClaimRequestQuery,
  myClaimRequestQuery,
  upsertClaimRequestMutation,
} from '../documents/claims';
import { recordOf } from '../errors';
import { findInPages } from '../findInPages';
import type { ResultOf, VariablesOf } from '../graphql';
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

function inputOf({ filter: { from, to }, status, paidFilter = [] }: ClaimsQuestion) {
  if (status === CLAIM.pending) return { status: [status] };
  // Every approved claim is one or the other: only a choice between them narrows the list down.
  const isNarrowed = status === CLAIM.approved && paidFilter.length === 1;
  return { from, to, status: isNarrowed ? [status, ...paidFilter] : [status] };
}

export const gqlFetchEmployeeClaimRequests = ({ page, ...asked }: ClaimsQuestion) =>
  client.query({ query: employeeClaimRequestQuery, variables: { page, input: inputOf(asked) } });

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
  amount: Number(amount),
  payroll_at,
  include_in_payroll,
});

/** What has become of a claim; nothing while it waits. No query gives a single one: it is among the decided ones of its day. */
async function decisionNow({ id, incurred_at: day }: Claim) {
  const input = { from: day, to: day, status: [CLAIM.approved, CLAIM.rejected] };
  const found = await findInPages(
    async (page) =>
      (await client.query({ query: employeeClaimRequestQuery, variables: { page, input } })).data?.claims,
    (claim) => claim.id === id,
  );
  return found && decisionOf(found);
}

/** Decides about a claim as the manager was shown it, once. */
export function decideClaim(shown: Claim, decision: ClaimDecision) {
  const isAccepted = decision.action_type === 'accept';
  return sendChange(
    { shown: decisionOf(shown) },
    {
      lookUp: () => decisionNow(shown),
      isDone(present) {
        if (!present || !isAccepted) return present?.status === 'rejected';
        return (
          present.status !== 'rejected' &&
          present.amount === Number(decision.amount ?? shown.amount) &&
          present.payroll_at === decision.payroll_at &&
          present.include_in_payroll === decision.include_in_payroll
        );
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

/** One's own pending claims, newest first. */
async function pendingClaims() {
  const anyTime = { from: null, to: null };
  const { data } = await gqlFetchMyClaimRequests({ filter: anyTime, status: CLAIM.pending });
  return withoutGaps(data?.my_claims?.data);
}

/** Files a new claim, once: money must not be asked for again because an answer was lost. */
export const fileClaim = (claim: NewClaim, attempts: Attempts = {}) =>
  sendNew(attempts, {
    send: async () => recordOf((await gqlUpsertClaimRequest(claim)).data?.upsert_claim, 'Claim'),
    list: pendingClaims,
    entered: [claim.reason, claim.attachments],
    isSent: ({ amount, incurred_at }) =>
      Number(amount) === Number(claim.amount) && incurred_at === claim.incurred_at,
  });
