import { FormCheckBox } from '@/components/form/FormCheckBox';
import type { EmployeeFormState } from './employeeForm';

type Flag = {
  [Field in keyof EmployeeFormState]-?: EmployeeFormState[Field] extends boolean ? Field : never;
}[keyof EmployeeFormState];

interface TickProps {
  form: EmployeeFormState;
  change: (changes: Partial<EmployeeFormState>) => void;
  field: Flag;
  /** Translation key. */
  title: string;
}

/** The check box of a field. */
export const Tick = ({ form, change, field, title }: TickProps) => (
  <FormCheckBox title={title} value={form[field]} onPress={() => change({ [field]: !form[field] })} />
);
