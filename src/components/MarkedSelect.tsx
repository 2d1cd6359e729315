import { View } from 'react-native';
import { FieldError } from './FieldError';
import { SelectModal } from './select/SelectModal';
import { colors } from './styles';

interface MarkedSelectProps {
  /** Translation keys. */
  label: string;
  placeholder: string;
  data: readonly ({ id: string | null; name: string | null } | null)[] | null | undefined;
  value: string | null;
  onChange: (id: string) => void;
  searchable?: boolean;
  loading?: boolean;
  disabled?: boolean;
  /** What the service has against the choice. */
  error: string | undefined;
}

/** A choice that is marked where it is wrong. Confirming without one changes nothing. */
export const MarkedSelect = ({ error, onChange, ...select }: MarkedSelectProps) => (
  <View>
    <SelectModal
      {...select}
      optionLabel="name"
      optionVal="id"
      borderColor={error ? colors.danger : undefined}
      onChange={(id) => id && onChange(id)}
    />
    <FieldError>{error}</FieldError>
  </View>
);
