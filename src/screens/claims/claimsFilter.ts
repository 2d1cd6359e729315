import { CLAIM, type ClaimsQuestion } from '@/api/wrappers/claims';
import { textKey } from '@/foundation/i18n';
import type { Month } from '@/foundation/time';

/** By what lists of claims are narrowed down, beside their status. */
export type ClaimsFilter = ClaimsQuestion['filter'] & {
  /** Of the approved: those that are still to be paid, those that are, or both. */
  paidFilter: readonly number[];
};

export const everyPayment = [CLAIM.unpaid, CLAIM.paid];

export const claimsOf = (month: Month): ClaimsFilter => ({
  ...month,
  paidFilter: everyPayment,
});

/** The days of a list: the pending claims are all there. */
export const listedDays = ({ from, to }: ClaimsFilter, status: number) =>
  status === CLAIM.pending ? { from: null, to: null } : { from, to };

export const claimStatuses = [
  { value: CLAIM.pending, label: textKey('pending') },
  { value: CLAIM.approved, label: textKey('approved') },
  { value: CLAIM.rejected, label: textKey('rejected') },
];
