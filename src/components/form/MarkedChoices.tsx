import { Choices } from './Choices';
import { Labelled } from './Labelled';

interface MarkedChoicesProps<Value extends string> {
  /** Translation key. */
  label: string;
  options: readonly { value: Value; label: string }[];
  value: string | null;
  onChange: (value: Value) => void;
  disabled: boolean;
  /** What the service has against the choice. */
  error?: string;
}

/** One of a few short ones, marked where it is wrong. */
export const MarkedChoices = <Value extends string>({
  label,
  value,
  disabled,
  ...choices
}: MarkedChoicesProps<Value>) => (
  <Labelled label={label}>
    <Choices inRow name={label} value={value ?? undefined} isDisabled={() => disabled} {...choices} />
  </Labelled>
);
