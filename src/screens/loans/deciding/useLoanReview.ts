import { useState } from 'react';
import { loansUserSalaryConfigCurrencyQuery } from '@/api/documents/pay';
import { isLost } from '@/api/errors';
import type { Known } from '@/api/sendChange';
import { useAnswer } from '@/components/answers/useAnswer';
import { useArrival } from '@/components/answers/useArrival';
import { useQuestion } from '@/components/float/useQuestion';
import { useEntry } from '@/components/form/useEntry';
import { backTo } from '@/components/navigate';
import { numberIn } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import type { EmployeeLoanRequestsRoutes } from '@/navigation/routes';
import { loanSubject } from '../loanSubject';
import { rowNames } from '../plan/installments';
import { aboutLoan, approveLoan, type Standing, standingOf } from './decideLoan';
import { faultsOf, type LoanReviewFormState, loanReviews, questionOf, reviewOf } from './loanReview';

/** A loan request while its terms are settled. Whoever may not change them any more only gives their word. */
export function useLoanReview({ req, allowEdit }: EmployeeLoanRequestsRoutes['EmployeeLoanRequestForm']) {
  const [known] = useState<Known<Standing>>(() => ({ shown: standingOf(req) }));
  const leave = () => backTo('EmployeeLoanRequests');
  const { ask, dialog } = useQuestion();

  async function isMeant(entered: LoanReviewFormState) {
    const question = questionOf(entered);
    const settled = { ...req, amount: numberIn(entered.amount) ?? null };
    return !question || ask(question, loanSubject(req.employee?.user?.name, settled));
  }

  const form = useEntry(loanReviews, {
    initial: () => reviewOf(req),
    edits: req.id,
    names: ({ installments }) => ({
      name: ['name'],
      amount: ['amount'],
      currency_id: ['currency_id'],
      granted_on: ['granted_on'],
      starting_from: ['starting_from'],
      installments_no: ['installments_no'],
      installments: ['installments'],
      include_payroll: ['include_payroll'],
      ...rowNames(installments),
    }),
    check: (entered) => (allowEdit ? faultsOf(entered) : {}),
    send: async (entered) => (await isMeant(entered)) && approveLoan(known, req, entered),
    about: () => [textKey('review loan request'), aboutLoan(req)],
    title: 'warning',
    onSaved: leave,
    onOutdated: leave,
  });

  const { granted_on } = form.values;
  const salary = useAnswer(
    loansUserSalaryConfigCurrencyQuery,
    allowEdit && granted_on ? { user_id: req.employee?.user?.id, date: granted_on } : null,
    { keeps: true },
  );
  useArrival(salary.answer, ({ relevant_user_salary_config: config }) => {
    const isInternal = config?.salary_management_type === 'internal';
    const currency_id = isInternal && config.userSalaryConfigDetail?.currency?.id;
    form.fill((present) => ({
      ...present,
      isInternal,
      hasPayrollCurrency: Boolean(currency_id),
      ...(currency_id && { currency_id }),
    }));
  });

  return {
    ...form,
    question: dialog,
    salary,
    /** Nobody knows yet whether the payroll takes the loan back. What the service refuses to tell isn't waited for. */
    awaitsSalary: salary.loading || isLost(salary.error),
  };
}
