import { SelectModal } from '@/components/select/SelectModal';
import { weights } from './shiftForm';

interface WeightSelectProps {
  value: string;
  onChange: (weight: string) => void;
}

/** How much of a work day a shift counts. */
export const WeightSelect = ({ value, onChange }: WeightSelectProps) => (
  <SelectModal
    label="weight"
    placeholder="select weight"
    data={weights}
    optionLabel="name"
    optionVal="value"
    skipLocalization={false}
    value={weights.find((weight) => weight.value === value)?.value}
    onChange={(weight) => weight && onChange(weight)}
  />
);
