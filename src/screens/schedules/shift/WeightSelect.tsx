import { SelectModal } from '@/components/select/SelectModal';
import { weights } from './shiftForm';

interface WeightSelectProps {
  value: string;
  onChange: (weight: string) => void;
}

/** How much of a work day a shift counts. One that isn't offered may be stored all the same. */
export const WeightSelect = ({ value, onChange }: WeightSelectProps) => (
  <SelectModal
    label="weight"
    placeholder="select weight"
    data={weights.some((weight) => weight.value === value) ? weights : [...weights, { value, name: value }]}
    optionLabel="name"
    optionVal="value"
    skipLocalization={false}
    value={value}
    onChange={(weight) => weight && onChange(weight)}
  />
);
