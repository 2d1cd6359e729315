/*
 * Asks for the policy or the name, then hands the form on to AppliedOn for the recipients. Two
 * flags, isBonus and isPolicy, decide which fields are drawn. The same conditions stand in namesIn
 * of useBonusForm, so a change here has to be made there too.
 */
import { Choices } from '@/components/form/Choices';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { AppliedOn } from './AppliedOn';
import { formTexts } from './formTexts';
import type { BonusForm } from './useBonusForm';

/**
 * Choosing the other type resets the factor to null, as a commission can't be counted in days.
 */
const bonusTypes = [
  { value: 'bonus', label: textKey('bonus') },
  { value: 'commission', label: textKey('Commission') },
] as const;

/** Its name or its policy, and who gets it. A deduction by policy has the policy's name. */
export function WhatAndForWhom(form: BonusForm) {
  const { isBonus, values, errors, change, choose, options } = form;
  // Before the options have arrived there is no answer; the empty object keeps this line from
  // throwing and leaves both menus undefined.
  const { bonus_policies, deduction_policies } = options.answer ?? {};
  const isPolicy = values.bonus_deduction_type === 'POLICY';

  // The name is left out only for a deduction by policy, for which serializeVariables sends null.
  // A bonus by policy shows it, but validate asks for it only in a custom form.
  return (
    <Card>
      {isPolicy && (
        <RecordSelect
          label="policy"
          placeholder="select policy"
          data={(isBonus ? bonus_policies : deduction_policies)?.data}
          searchable
          loading={options.loading}
          value={values.policy}
          onChange={(policy) => change({ policy })}
          error={errors.policy}
        />
      )}
      {isBonus && !isPolicy && (
        <Labelled label="bonus type">
          <Choices
            inRow
            name="bonus type"
            options={bonusTypes}
            value={values.bonusType}
            onChange={(bonusType) => choose({ bonusType })}
          />
        </Labelled>
      )}
      {(isBonus || !isPolicy) && (
        <TextField
          label={formTexts[isBonus ? 'bonus' : 'deduction'].name}
          placeholder="Enter Name"
          value={values.name ?? ''}
          onChangeText={(name) => change({ name })}
          error={errors.name}
        />
      )}
      <AppliedOn {...form} />
    </Card>
  );
}
