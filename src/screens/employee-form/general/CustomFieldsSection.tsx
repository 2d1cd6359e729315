import { type KeyboardTypeOptions, StyleSheet } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { SelectModal } from '@/components/select/SelectModal';
import {
  CHECKBOX_FIELD,
  DATE_FIELD,
  EMAIL_FIELD,
  NUMBER_FIELD,
  PHONE_FIELD,
  SELECT_FIELD,
  TEXT_AREA_FIELD,
} from '@/foundation/constants';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type CustomField, customFields } from '../options';
import type { EmployeeForm } from '../useEmployeeForm';

/** What the company itself wants to know of its employees. */
export function CustomFieldsSection({ form, changeIn, errors, options }: EmployeeForm) {
  const fields = customFields(form, options);
  if (fields.length === 0) return null;

  return (
    <>
      <SectionTitle title="custom fields" />
      <Card>
        {fields.map((field) => (
          <Field
            key={field.id}
            field={field}
            value={form.custom_fields[field.id] ?? ''}
            onChange={(value) => changeIn('custom_fields', { [field.id]: value })}
            error={errors[field.id]}
          />
        ))}
      </Card>
    </>
  );
}

const area = { lines: 3, maxLength: 50 };

const textInputs: Partial<
  Record<string, { keyboardType?: KeyboardTypeOptions; lines?: number; maxLength?: number }>
> = {
  [NUMBER_FIELD]: { keyboardType: 'numeric' },
  [TEXT_AREA_FIELD]: area,
  [EMAIL_FIELD]: { ...area, keyboardType: 'email-address' },
  [PHONE_FIELD]: { ...area, keyboardType: 'phone-pad' },
};

interface FieldProps {
  field: CustomField;
  value: string;
  onChange: (value: string) => void;
  error?: string;
}

function Field({ field, value, onChange, error }: FieldProps) {
  const label = field.label ?? field.name ?? '';
  const named = { label, placeholder: field.placeholder ?? undefined, error };
  const onClear = field.is_required ? undefined : () => onChange('');

  switch (field.kind) {
    case DATE_FIELD:
      return (
        <DatePicker
          {...named}
          labelStyle={styles.asWritten}
          value={value}
          onChange={onChange}
          onClear={onClear}
        />
      );
    case SELECT_FIELD:
      return (
        <SelectModal
          {...named}
          searchable
          data={withoutGaps(field.options).map((option) => ({ option }))}
          optionLabel="option"
          optionVal="option"
          value={value}
          onChange={(option) => onChange(option ?? '')}
          onClear={onClear}
        />
      );
    case CHECKBOX_FIELD:
      return (
        <FormCheckBox
          title={label}
          titleStyle={styles.asWritten}
          value={value}
          onPress={() => onChange(value ? '' : '1')}
        />
      );
    default:
      return <TextField {...named} {...textInputs[field.kind]} value={value} onChangeText={onChange} />;
  }
}

const styles = StyleSheet.create({ asWritten: { textTransform: 'none' } });
