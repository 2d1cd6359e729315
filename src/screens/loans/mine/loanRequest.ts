import { entriesOf } from '@/components/form/entries';
import { moneyFault, numberIn } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import {
  dayFault,
  type Installment,
  MISSING,
  missingPlan,
  monthlyFrom,
  sentInstallments,
  unlikeSums,
  unreadable,
} from '../plan/installments';

export interface LoanRequestForm {
  name: string;
  /** As typed. */
  amount: string;
  /** Nothing until something was typed. */
  notes: string | null;
  installments: Installment[];
  /** "YYYY-MM-DD" */
  starting_from: string | null;
  /** The rows say when how much is paid; before that only their number counts. */
  isGenerated: boolean;
}

export const loanRequests = entriesOf<LoanRequestForm, number>('loan request', { outlivesPage: true });

export const emptyRequest: LoanRequestForm = {
  name: '',
  amount: '',
  notes: null,
  installments: [],
  starting_from: null,
  isGenerated: false,
};

/** Loans are asked for in whole amounts. */
function amountFault(typed: string) {
  if (!typed) return MISSING;
  return (
    moneyFault(typed) ?? (Number.isInteger(numberIn(typed)) ? undefined : textKey('Enter a whole number'))
  );
}

/** What is divided into parts while the amount may still be refused. */
const wholeAmount = (typed: string) => {
  const amount = numberIn(typed);
  return amount === undefined ? undefined : Math.trunc(amount);
};

/** The same whole amount each month; the last part takes what is left over. */
export function generated(form: LoanRequestForm): LoanRequestForm {
  const { starting_from, installments } = form;
  const count = installments.length;
  const amount = wholeAmount(form.amount);
  if (!amount || !starting_from || count === 0) return form;
  const part = Math.floor(amount / count);
  const parts = installments.map((_, place) => (place < count - 1 ? part : amount - part * (count - 1)));
  return { ...form, installments: monthlyFrom(starting_from, parts), isGenerated: true };
}

/** What keeps a plan from being generated. */
export const missingToGenerate = ({ amount, starting_from, installments }: LoanRequestForm) => ({
  amount: amountFault(amount),
  starting_from: starting_from ? undefined : MISSING,
  installments: installments.length > 0 ? undefined : missingPlan(0),
});

function sumFault(installments: readonly Installment[], loan: number | undefined) {
  const sums = unlikeSums(installments, loan);
  const text = textKey('The installments add up to {{total}}, but the loan is {{amount}}');
  return sums && filledIn(localizeFns(text), sums);
}

/** What is wrong with the plan: it is there from end to end, or not at all. */
function planFaults({ amount, installments, starting_from, isGenerated }: LoanRequestForm) {
  return {
    starting_from: dayFault(starting_from),
    installments: isGenerated
      ? sumFault(installments, wholeAmount(amount))
      : missingPlan(installments.length),
    ...(isGenerated && unreadable(installments)),
  };
}

const isAny = (faults: object) => Object.values(faults).some(Boolean);

/** What keeps a request from being sent. Whoever may propose a plan is reminded of it then. */
export function faultsOf(form: LoanRequestForm, mayPlan: boolean): Partial<Record<string, string>> {
  const faults = {
    name: form.name ? undefined : MISSING,
    amount: amountFault(form.amount),
  };
  const isUntouched = form.installments.length === 0 && !form.starting_from;
  return mayPlan && (isAny(faults) || !isUntouched) ? { ...faults, ...planFaults(form) } : faults;
}

export const requestInput = (
  { name, amount, notes, installments, starting_from }: LoanRequestForm,
  mayPlan: boolean,
) => ({
  name,
  notes,
  amount: numberIn(amount),
  ...(mayPlan && { installments: sentInstallments(installments), starting_from }),
});
