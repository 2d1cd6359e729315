import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { loansUserSalaryConfigCurrencyQuery } from '@/api/documents/pay';
import type { Known } from '@/api/sendChange';
import { useAnswer } from '@/components/answers/useAnswer';
import { useArrival } from '@/components/answers/useArrival';
import { useQuestion } from '@/components/float/useQuestion';
import { useEntry } from '@/components/form/useEntry';
import { backTo } from '@/components/navigate';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import type { EmployeeLoanRequestsRoutes } from '@/navigation/routes';
import { loanSubject } from '../loanSubject';
import { missedStart, rowNames } from '../plan/installments';
import { aboutLoan, approveLoan, type Standing, standingOf } from './decideLoan';
import { faultsOf, loanReviews, reviewOf } from './loanReview';

/** A loan request while its terms are settled. Whoever may not change them any more only gives their word. */
export function useLoanReview({ req, allowEdit }: EmployeeLoanRequestsRoutes['EmployeeLoanRequestForm']) {
  const [known] = useState<Known<Standing>>(() => ({ shown: standingOf(req) }));
  const leave = () => backTo('EmployeeLoanRequests');
  const { t } = useTranslation();
  const { ask, dialog } = useQuestion();
  const [grantedOn, setGrantedOn] = useState<string>();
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
    send: (entered) => approveLoan(known, req, entered),
    about: () => [textKey('review loan request'), aboutLoan(req)],
    lostTitle: 'warning',
    refusalTitle: 'warning',
    onSaved: leave,
    onOutdated: leave,
  });

  const salary = useAnswer(
    loansUserSalaryConfigCurrencyQuery,
    grantedOn ? { user_id: req.employee?.user?.id, date: grantedOn } : null,
    { keeps: true },
  );
  useArrival(salary.answer, ({ relevant_user_salary_config: config }) => {
    const isInternal = config?.salary_management_type === 'internal';
    const currency_id = config?.userSalaryConfigDetail?.currency?.id ?? null;
    form.change({ isInternal, ...(isInternal && { currency_id }) });
  });

  /** Whoever can't change the plan any more is asked where its first month is over. */
  async function isMeant() {
    const start = allowEdit ? undefined : missedStart(form.values.installments);
    if (!start) return true;
    const text = t('The first installment was due on {{day}}. Approve all the same?');
    return ask(filledIn(text, { day: shownDate(start) }), loanSubject(req.employee?.user?.name, req));
  }

  return {
    ...form,
    async save() {
      if (await isMeant()) await form.save();
    },
    question: dialog,
    salary,
    grantOn(day: string) {
      setGrantedOn(day);
      form.change({ granted_on: day });
    },
  };
}
