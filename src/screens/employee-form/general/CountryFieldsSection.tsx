import { Card } from '../../../components/Card';
import { SectionTitle } from '../../../components/SectionTitle';
import { RecordSelect } from '../../../components/select/RecordSelect';
import { EgyptId, SaudiId } from '../../../foundation/constants';
import { textKey } from '../../../foundation/i18n';
import { NumberField } from '../NumberField';
import { officeOf } from '../options';
import type { EmployeeForm } from '../useEmployeeForm';

interface CountryField {
  field:
    | 'national_id'
    | 'insurance_number'
    | 'total_income_amount'
    | 'total_tax_amount'
    | 'number_id'
    | 'residency_number';
  label: string;
  maxLength?: number;
  note?: string;
}

/** By the country of the office. */
const countryFields: Partial<Record<string, CountryField[]>> = {
  [EgyptId]: [
    { field: 'national_id', label: textKey('National ID'), maxLength: 14, note: textKey('14 characters') },
    {
      field: 'insurance_number',
      label: textKey('insurance number'),
      maxLength: 8,
      note: textKey('8 characters'),
    },
    { field: 'total_income_amount', label: textKey('total income') },
    { field: 'total_tax_amount', label: textKey('total tax') },
  ],
  [SaudiId]: [
    { field: 'number_id', label: textKey('Number ID') },
    { field: 'residency_number', label: textKey('residency number') },
  ],
};

/** What the law of a country asks for. */
export function CountryFieldsSection({ form, change, errors, options, isLoading }: EmployeeForm) {
  const fields = countryFields[officeOf(form, options)?.country?.id ?? ''] ?? [];

  return (
    <>
      <SectionTitle title="country fields" />
      <Card>
        <RecordSelect
          placeholder="nationality"
          searchable
          loading={isLoading}
          data={options?.countries}
          value={form.nationality_id}
          onChange={(nationality_id) => change({ nationality_id })}
        />
        {fields.map(({ field, label, ...limit }) => (
          <NumberField
            key={field}
            {...limit}
            label={label}
            placeholder={label}
            value={form[field] ?? ''}
            onChangeText={(text) => change({ [field]: text })}
            error={errors[field]}
          />
        ))}
      </Card>
    </>
  );
}
