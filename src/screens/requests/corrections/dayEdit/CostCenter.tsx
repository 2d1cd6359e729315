import { RecordSelect } from '@/components/select/RecordSelect';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { SectionProps } from './useDayEdit';

/** Where the day is booked, in companies that have such places. */
export function CostCenter({ edit, form }: Pick<SectionProps, 'edit' | 'form'>) {
  const { costCenters, errors, isSaving, handleInputChange } = edit;
  if (!costCenters) return null;
  return (
    <RecordSelect
      label="cost center"
      placeholder="select cost center"
      data={withoutGaps(costCenters.answer?.cost_centers?.data)}
      value={form.costCenter}
      onChange={(costCenter) => handleInputChange({ costCenter })}
      loading={costCenters.loading}
      disabled={isSaving}
      error={errors.costCenter}
    />
  );
}
