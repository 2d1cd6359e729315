import { EgyptId, SaudiId } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';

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

/** What the law of a country asks for, by the country of the office. */
export const countryFields: Partial<Record<string, CountryField[]>> = {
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
