import type { ShiftForm } from './shiftForm';

/** What every section of the form is given. */
export interface ShiftSection {
  form: ShiftForm;
  change: (changes: Partial<ShiftForm>) => void;
  isFlex: boolean;
  /** What is wrong, by field. */
  errors: Partial<Record<string, string>>;
}
