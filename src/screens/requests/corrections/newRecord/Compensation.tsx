import { BonusFields, numberFor } from '@/components/form/BonusFields';
import { Choices } from '@/components/form/Choices';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { textKey } from '@/foundation/i18n';
import type { NewRecord } from './useNewRecord';

const types = [
  { value: 'bonus', label: textKey('award bonus days') },
  { value: 'leaves', label: textKey('award additional annual leaves') },
] as const;

/** What the employee gets for an exceptional shift: a bonus, or days of leave. */
export function Compensation({ record }: { record: NewRecord }) {
  const { form, change, dispatch, errors, isSaving } = record;

  return (
    <>
      <FormCheckBox
        title="compensate employee"
        value={form.compensateEmployee}
        disabled={isSaving}
        onPress={() => dispatch({ type: 'CHANGE_COMPENSATE_EMPLOYEE' })}
      />
      {form.compensateEmployee && (
        <Labelled label="compensation">
          <Choices
            name="compensation"
            options={types}
            value={form.type}
            onChange={(type) => change({ type, quantity: numberFor(type, form.type, form.quantity) })}
            isDisabled={() => isSaving}
            error={errors.type}
          />
        </Labelled>
      )}
      {form.type === 'bonus' && (
        <BonusFields label="value" bonus={form} change={change} errors={errors} disabled={isSaving} />
      )}
      {form.type === 'leaves' && (
        <TextField
          label="Leave Days / Work Day"
          placeholder="quantity"
          keyboardType="decimal-pad"
          editable={!isSaving}
          value={form.quantity}
          onChangeText={(quantity) => change({ quantity })}
          error={errors.quantity}
        />
      )}
    </>
  );
}
