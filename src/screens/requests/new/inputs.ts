import type { RequestForm } from './requestForm';

/** What every input of the form is given. */
export interface InputProps {
  form: RequestForm;
  /** Fills in some of its fields. */
  change: (details: Partial<RequestForm>) => void;
  /** What is wrong with each field, by the service's names: translation keys. */
  errors: Partial<Record<string, string>>;
}
