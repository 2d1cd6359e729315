import type { LoanRequest } from '@/api/records';
import { entriesOf } from '@/components/form/entries';
import { moneyFault, numberIn } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import {
  dayFault,
  type Installment,
  incomplete,
  MISSING,
  monthlyFrom,
  sentInstallments,
  sumFault,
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
  /** The service runs the employee's payroll: it decides the currency, and can take the installments from the salary. */
  isInternal: boolean;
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

const missingPlan = ({ count }: LoanReviewFormState) =>
  count > 0 ? textKey('please generate installments') : textKey('you should create at least one installment');

export const faultsOf = (form: LoanReviewFormState): Partial<Record<string, string>> => ({
  name: form.name ? undefined : MISSING,
  amount: form.amount ? moneyFault(form.amount) : MISSING,
  currency_id: form.currency_id ? undefined : MISSING,
  granted_on: form.granted_on ? undefined : MISSING,
  starting_from: dayFault(form.starting_from),
  installments_no: form.installments.length > 0 ? undefined : missingPlan(form),
  installments: form.installments.length > 0 ? sumFault(form.installments, numberIn(form.amount)) : undefined,
  ...incomplete(form.installments),
});

export const approvalInput = (req: LoanRequest, { count, isInternal, ...form }: LoanReviewFormState) => ({
  ...form,
  amount: numberIn(form.amount) ?? '',
  installments: sentInstallments(form.installments),
  request_id: req.id,
  user_id: req.employee?.user?.id,
});
