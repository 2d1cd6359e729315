import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { GET_BONUS_OPTIONS } from '@/api/documents/pay';
import type { Known } from '@/api/sendChange';
import { keepBusy } from '@/components/answers/underWay';
import { useAnswer } from '@/components/answers/useAnswer';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { goBack, tell } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import type { BonusFormParams } from '@/navigation/routes';
import { showAlert } from '@/platform/alert';
import { kindOf, textOfRecord } from '../adjustmentsNow';
import { type Choice, editedBonus, handleCheckBox, newBonus, validate } from './bonusForm';
import { formTexts } from './formTexts';
import { correctBonus, sendBonus } from './sendBonus';

/** What the service calls the fields. */
const names = {
  policy: ['policy_id'],
  name: ['name'],
  employee: ['user_id'],
  departments: ['department_id'],
  offices: ['office_id'],
  type: ['payment_factor_id'],
  value: ['value'],
  payroll_at: ['payroll_at'],
  description: ['description'],
  costCenter: ['cost_center_id'],
  files: ['files'],
};

/** A bonus or a deduction while it is being filled in, with what can be chosen for it. */
export function useBonusForm({ isBonus, editForm }: BonusFormParams) {
  const { t } = useTranslation();
  const texts = formTexts[isBonus ? 'bonus' : 'deduction'];
  const { allowCostCenter } = useAllowCostCenter();
  const options = useAnswer(GET_BONUS_OPTIONS, { isBonus, allowCostCenter }, { keeps: true });
  const attempts = useAttempts('adjustment', isBonus);
  const [known] = useState<Known<string | null>>(() => ({ shown: editForm ? textOfRecord(editForm) : null }));
  const answered = useRef<string | null>(null);

  const form = useForm(() => (editForm ? editedBonus(editForm) : newBonus()), {
    names,
    check: validate,
    missing: { title: textKey('warning'), text: textKey('Please fill all required fields') },
    async send(values) {
      answered.current = editForm
        ? await correctBonus(known, editForm, values, isBonus)
        : await sendBonus(attempts, values, isBonus);
    },
    about: ({ name }) => (editForm ? [texts.editTitle, editForm.user?.name ?? name] : [texts.newTitle, name]),
    lostTitle: textKey('warning'),
    refusalTitle: textKey('warning'),
    onSent: ({ bonusType, employee, payroll_at }) =>
      tell('AdjustmentsScreen', {
        sent: { isBonus, isCommission: bonusType === 'bonus' ? 0 : 1, employees: employee, payroll_at },
      }),
    attempts: editForm ? undefined : attempts,
    onOutdated: goBack,
    onSaved() {
      showAlert(t('success'), answered.current ? t(answered.current) : '');
      goBack();
    },
  });

  return {
    ...form,
    save: () => (editForm ? keepBusy(kindOf(isBonus), editForm.id, form.save) : form.save()),
    isBonus,
    /** What is edited as the list had it. */
    record: editForm || undefined,
    allowCostCenter,
    options,
    choose: (choice: Choice) => form.update((present) => handleCheckBox(present, choice)),
  };
}

export type BonusForm = ReturnType<typeof useBonusForm>;
