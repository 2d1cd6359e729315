import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Choices } from '@/components/form/Choices';
import { FieldError } from '@/components/form/FieldError';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import { timingOptions } from '@/foundation/timingLabel';
import type { AssignmentForm } from './useAssignmentForm';

const retentions = [
  { value: 'replace', label: textKey('replace') },
  { value: 'additional', label: textKey('additional') },
];

const halves = [
  { field: 'firstHalfWorkTiming', label: textKey('first half work timing') },
  { field: 'secondHalfWorkTiming', label: textKey('second half work timing') },
] as const;

/** How a normal work day stands to the usual shifts, and whether half of it can be a leave. */
export function NormalWorkDay({ form, change, parts, timings, errors }: AssignmentForm) {
  const { t } = useTranslation();
  return (
    <Card>
      <View>
        <Labelled label="retention type">
          <Choices
            inRow
            name="retention type"
            options={retentions}
            value={form.retainDefaultShifts ? 'additional' : 'replace'}
            onChange={(retention) => change({ retainDefaultShifts: retention === 'additional' })}
          />
        </Labelled>
        <FieldError>{errors.retainDefaultShifts}</FieldError>
      </View>
      {!form.isFlex && (
        <FormCheckBox
          title="allow employees to request half-days"
          value={form.allowEmployeesToRequestHalfDays}
          onPress={() => change({ allowEmployeesToRequestHalfDays: !form.allowEmployeesToRequestHalfDays })}
        />
      )}
      {parts.hasHalves &&
        halves.map(({ field, label }) => (
          <SelectModal
            key={field}
            label={label}
            placeholder="select work timing"
            data={timingOptions(timings.answer?.halfWorkTimingsMenu, t)}
            optionLabel="name"
            optionVal="id"
            searchable
            loading={timings.loading}
            error={errors[field]}
            value={form[field]}
            onChange={(id) => change({ [field]: id })}
          />
        ))}
    </Card>
  );
}
