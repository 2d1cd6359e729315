/*
 * Joins the rules of the form to useEntry and returns one object for the screen and its sections.
 * The route says whether an entry is new or corrected: initial builds the matching state, validate
 * checks it, and send passes it to sendBonus or correctBonus. What the service answers is kept in
 * a ref until onSaved shows it and goes back. The menus are loaded alongside, by the same isBonus.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { GET_BONUS_OPTIONS } from '@/api/documents/pay';
import type { Known } from '@/api/sendChange';
import { namesOfDrawn } from '@/components/answers/serverMessages';
import { useAnswer } from '@/components/answers/useAnswer';
import { useEntry } from '@/components/form/useEntry';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { goBack } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import type { BonusFormParams } from '@/navigation/routes';
import { showAlert } from '@/platform/alert';
import { adjustments, editsOf, type SentAdjustment } from '../adjustmentEntries';
import {
  type BonusFormState,
  type Choice,
  editedBonus,
  handleCheckBox,
  newBonus,
  validate,
} from './bonusForm';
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

/** A policy knows its terms, and only one kind of recipients is asked for. */
function namesIn(form: BonusFormState, isBonus: boolean, allowCostCenter: boolean) {
  const { bonus_deduction_type, applied_on } = form;
  const isPolicy = bonus_deduction_type === 'POLICY';
  // These conditions repeat those under which the fields are drawn. A deduction by policy, for
  // example, has no name, type or value. payroll_at, description and files are not listed, as the
  // screen draws them in every case.
  return namesOfDrawn(names, {
    policy: isPolicy,
    name: isBonus || !isPolicy,
    employee: applied_on === 'employee',
    departments: applied_on === 'departments',
    offices: applied_on === 'offices',
    type: !isPolicy,
    value: !isPolicy,
    costCenter: allowCostCenter,
  });
}

/** A bonus or a deduction while it is being filled in, with what can be chosen for it. */
export function useBonusForm(params: BonusFormParams) {
  const { t } = useTranslation();
  const { isBonus, isCommission = false } = params;
  /** What is edited, as the list had it. */
  const corrected = params.editForm ? { record: params.editForm, listed: params.listed } : undefined;
  const record = corrected?.record;
  const texts = formTexts[isBonus ? 'bonus' : 'deduction'];
  const { allowCostCenter } = useAllowCostCenter();
  const options = useAnswer(GET_BONUS_OPTIONS, { isBonus, allowCostCenter }, { keeps: true });
  // isCommission of the route counts only for a new entry; editedBonus reads it from the record
  // instead.
  const initial = () => (record ? editedBonus(record) : newBonus(isCommission ? 'commission' : 'bonus'));
  // The initializer runs once, so useEntry and correctBonus are given the same object through
  // every redraw. Building it anew each time would lose what it knows.
  const [known] = useState<Known<BonusFormState>>(() => ({ shown: initial() }));
  // A ref, since the message is only read after saving and its change needs no redraw.
  const answered = useRef<string | null>(null);

  const form = useEntry(adjustments, {
    initial,
    // Whatever was begun as the one never becomes the other.
    opensWith: [isBonus, isCommission],
    edits: record && editsOf(isBonus, record.id),
    attemptsOn: [isBonus],
    known,
    names: (present) => namesIn(present, isBonus, allowCostCenter),
    check: validate,
    missing: { title: textKey('warning'), text: textKey('Please fill all required fields') },
    // Both calls give null when there is no message, and onSaved then shows an empty text under
    // the title.
    async send(values, attempts) {
      answered.current = corrected
        ? await correctBonus(known, corrected, values)
        : await sendBonus(attempts, values, isBonus);
    },
    about: ({ name }) => (record ? [texts.editTitle, record.user?.name ?? name] : [texts.newTitle, name]),
    title: textKey('warning'),
    tellsItself: true,
    // isCommission becomes 0 or 1 here, taken from the form and not from the route, as the user
    // may have switched the type. employees is empty when a department or an office was chosen.
    sent: ({ bonusType, employee, payroll_at }): SentAdjustment => ({
      isBonus,
      isCommission: bonusType === 'bonus' ? 0 : 1,
      employees: employee,
      payroll_at,
      isNew: !record,
    }),
    opensAnywhere: !record,
    onOutdated: goBack,
    onSaved() {
      showAlert(t('success'), answered.current ? t(answered.current) : '');
      goBack();
    },
  });

  return {
    ...form,
    isBonus,
    record,
    allowCostCenter,
    options,
    // Works on the values present at the update, not on those of the last draw, so a choice
    // doesn't undo input made just before it.
    choose: (choice: Choice) => form.update((present) => handleCheckBox(present, choice)),
  };
}

/**
 * Taken from the hook itself, so what is added to its result is typed in AppliedOn, HowMuch and
 * WhatAndForWhom as well.
 */
export type BonusForm = ReturnType<typeof useBonusForm>;
