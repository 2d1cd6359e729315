import type { RequestForm } from './requestForm';

/** What every input of the form is given. */
export interface InputProps {
  form: RequestForm;
  /** Fills in some of its fields. */
  change: (details: Partial<RequestForm>) => void;
  /** The fields without which it was sent in vain. */
  missing: readonly string[];
}
