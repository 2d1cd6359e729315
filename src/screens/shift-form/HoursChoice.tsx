import { Choices } from '@/components/form/Choices';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { textKey } from '@/foundation/i18n';

interface HoursChoiceProps {
  /** Translation key: what is chosen, for screen readers. */
  name: string;
  isFlex: boolean;
  onChange: (isFlex: boolean) => void;
}

/** The kind of working time that is planned, of those that the company has. */
export function HoursChoice({ name, isFlex, onChange }: HoursChoiceProps) {
  const { hasFixed, hasFlex } = useCompanyAttType();
  const kinds = [
    hasFixed && { value: 'fixed', label: textKey('a fixed work timing') },
    hasFlex && { value: 'flexible', label: textKey('a flexible work schedule') },
  ].filter((kind) => kind !== false);

  return (
    <Choices
      name={name}
      options={kinds}
      value={isFlex ? 'flexible' : 'fixed'}
      onChange={(kind) => onChange(kind === 'flexible')}
    />
  );
}
