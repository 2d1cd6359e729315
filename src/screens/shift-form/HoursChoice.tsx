import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { Choices } from '@/components/form/Choices';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';

const labels = {
  fixed: textKey('a fixed work timing'),
  flexible: textKey('a flexible work schedule'),
};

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
    hasFixed && { value: 'fixed', label: labels.fixed },
    hasFlex && { value: 'flexible', label: labels.flexible },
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

/** Says of a whole department or office that only its people with one kind of working time are meant, where there are others. */
export function OnlyForHours({ isFlex }: Pick<HoursChoiceProps, 'isFlex'>) {
  const { t } = useTranslation();
  const { hasFixed, hasFlex } = useCompanyAttType();
  if (!hasFixed || !hasFlex) return null;
  return (
    <Text style={styles.text}>
      {filledIn(t('Only for: {{hours}}'), { hours: t(isFlex ? labels.flexible : labels.fixed) })}
    </Text>
  );
}

const styles = StyleSheet.create({ text: typeface('regular', 14, colors.dark) });
