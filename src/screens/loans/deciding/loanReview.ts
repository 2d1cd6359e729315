import type { LoanRequest } from '@/api/records';
import { entriesOf } from '@/components/form/entries';
import { moneyFault, numberIn } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  type Installment,
  incomplete,
  MISSING,
  missedStart,
  missingPlan,
  monthlyFrom,
  sentInstallments,
  unlikeSums,
} from '../plan/installments';

/** The terms of a loan while a manager settles them. Days are "YYYY-MM-DD", or empty. */
export interface LoanReviewFormState {
  name: string;
  /** As typed. */
  amount: string;
  currency_id: string | null;
  granted_on: string;
  notes: string | null;
  include_payroll: boolean;
  /** The service runs the employee's payroll, and can take the installments from the salary. */
  isInternal: boolean;
  /** That payroll has a currency, which the loan must have too. */
  hasPayrollCurrency: boolean;
  starting_from: string;
  /** In how many parts it is to be divided. */
  count: number;
  installments: Installment[];
}

export const loanReviews = entriesOf<LoanReviewFormState>('loan review');

export const reviewOf = (req: LoanRequest): LoanReviewFormState => ({
  name: req.name ?? '',
  amount: String(req.amount ?? ''),
  currency_id: req.currency_id,
  granted_on: req.granted_on ?? '',
  notes: req.notes,
  include_payroll: Boolean(req.include_payroll),
  isInternal: false,
  hasPayrollCurrency: false,
  starting_from: req.starting_from ?? '',
  count: req.installments?.length ?? 0,
  installments: withoutGaps(req.installments).map(({ id, amount, payment_date }) => ({
    id,
    amount: amount ?? 0,
    payment_date: payment_date ?? '',
  })),
});

/** So many equal parts, one a month; nobody rounds them. */
export function divided(form: LoanReviewFormState): LoanReviewFormState {
  const { count } = form;
  const amount = numberIn(form.amount);
  if (!amount || !form.starting_from || count === 0) return form;
  const parts = Array.from({ length: count }, () => amount / count);
  return { ...form, installments: monthlyFrom(form.starting_from, parts) };
}

export const faultsOf = (form: LoanReviewFormState): Partial<Record<string, string>> => ({
  name: form.name ? undefined : MISSING,
  amount: form.amount ? moneyFault(form.amount) : MISSING,
  currency_id: form.currency_id ? undefined : MISSING,
  granted_on: form.granted_on ? undefined : MISSING,
  starting_from: form.starting_from ? undefined : MISSING,
  installments_no: form.installments.length > 0 ? undefined : missingPlan(form.count),
  ...incomplete(form.installments),
});

const unusual = {
  sum: textKey('The installments add up to {{total}}, but the loan is {{amount}}. Approve all the same?'),
  start: textKey('The first installment was due on {{day}}. Approve all the same?'),
  both: textKey(
    'The installments add up to {{total}}, but the loan is {{amount}}. The first one was due on {{day}}. Approve all the same?',
  ),
};

/** What to ask before a plan with interest is approved, or one that has begun already. */
export function questionOf({ installments, amount }: LoanReviewFormState) {
  const sums = unlikeSums(installments, numberIn(amount));
  const start = missedStart(installments);
  if (!sums && !start) return undefined;
  const text = localizeFns(sums ? unusual[start ? 'both' : 'sum'] : unusual.start);
  return filledIn(text, { ...sums, ...(start && { day: shownDate(start) }) });
}

export const approvalInput = (
  req: LoanRequest,
  { count, isInternal, hasPayrollCurrency, ...form }: LoanReviewFormState,
) => ({
  ...form,
  amount: numberIn(form.amount) ?? '',
  installments: sentInstallments(form.installments),
  request_id: req.id,
  user_id: req.employee?.user?.id,
});
