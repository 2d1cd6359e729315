/*
 * Draws the form in which a bonus or a deduction is entered or corrected. One call of useBonusForm
 * supplies the values, the errors, the menus and the ways to change them, and its whole result is
 * spread into WhatAndForWhom and HowMuch, so these sections work on the same state as the screen.
 * Plain input goes through change; the choice between custom and policy goes through choose, which
 * also clears the value that no longer fits. EntryScreen is handed the same form object.
 */
import { StyleSheet } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { Choices } from '@/components/form/Choices';
import { EntryScreen } from '@/components/form/EntryScreen';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { RecordSelect } from '@/components/select/RecordSelect';
import type { BonusFormParams, ScreenProps } from '@/navigation/routes';
import { formTexts } from './formTexts';
import { HowMuch } from './HowMuch';
import { useBonusForm } from './useBonusForm';
import { WhatAndForWhom } from './WhatAndForWhom';
import { withChosen } from './withChosen';

/** Gives employees a bonus or takes a deduction, or corrects one that isn't paid yet. */
export function AddBonusScreen({ route }: ScreenProps<BonusFormParams>) {
  const form = useBonusForm(route.params);
  // record is set only for a correction. It decides the title and hides the choice between custom
  // and policy; editedBonus builds on newBonus, so such a form starts as CUSTOM.
  const { values, errors, change, record, options } = form;
  const texts = formTexts[form.isBonus ? 'bonus' : 'deduction'];

  // The cost center menu is widened by withChosen: with 1 and 2 on offer and a record that names
  // 4, the menu holds 1, 2 and 4, so the stored choice can still be shown.
  return (
    <EntryScreen contentStyle={styles.content} title={record ? texts.editTitle : texts.newTitle} form={form}>
      <FetchAgain of={options} />
      {!record && (
        <Card>
          <Labelled label="deduction type">
            <Choices
              name="deduction type"
              options={texts.types}
              value={values.bonus_deduction_type}
              onChange={(bonus_deduction_type) => form.choose({ bonus_deduction_type })}
            />
          </Labelled>
        </Card>
      )}
      <WhatAndForWhom {...form} />
      <HowMuch {...form} />
      <SectionTitle title="details" />
      <Card>
        <TextField
          label="Description"
          placeholder={texts.description}
          lines={4}
          value={values.description}
          onChangeText={(description) => change({ description })}
          error={errors.description}
        />
      </Card>
      {form.allowCostCenter && (
        <Card>
          <RecordSelect
            label="cost center"
            placeholder="select cost center"
            data={withChosen(options.answer?.cost_centers?.data, record?.cost_center)}
            searchable
            loading={options.loading}
            value={values.costCenter}
            onChange={(costCenter) => change({ costCenter })}
            error={errors.costCenter}
          />
        </Card>
      )}
      <Card>
        <AttachmentsInput {...attachedTo(form)} />
        <FieldError>{errors.files}</FieldError>
      </Card>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 10 } });
