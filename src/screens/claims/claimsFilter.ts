import { CLAIM, type ClaimsQuestion } from '@/api/wrappers/claims';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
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

/** What an empty list says: of decided claims it shows some days only. */
export function emptyText({ from, to }: ClaimsFilter, status: number, t: (key: string) => string) {
  const days = [from && shownDate(from), to && shownDate(to)];
  const isNarrowed = status !== CLAIM.pending && days.some(Boolean);
  return isNarrowed ? `${t('no data available')}\n${days.join(' ~ ')}` : undefined;
}

export const claimStatuses = [
  { value: CLAIM.pending, label: textKey('pending') },
  { value: CLAIM.approved, label: textKey('approved') },
  { value: CLAIM.rejected, label: textKey('rejected') },
];
