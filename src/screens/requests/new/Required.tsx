import { FieldError } from '@/components/form/FieldError';
import type { InputProps } from './inputs';

interface RequiredProps extends Pick<InputProps, 'missing'> {
  field: string;
  /** Translation key. */
  msg?: string;
}

/** Says under an input that it was left out. */
export const Required = ({ field, missing, msg = 'This Field Is Required.' }: RequiredProps) => (
  <FieldError>{missing.includes(field) ? msg : undefined}</FieldError>
);
