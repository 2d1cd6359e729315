import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface HeadingProps {
  /** Translation key. */
  title: string;
  /** In capitals throughout. */
  isLoud?: boolean;
}

export function Heading({ title, isLoud = false }: HeadingProps) {
  const { t } = useTranslation();
  return (
    <Text role="heading" aria-level={1} style={[styles.heading, isLoud && styles.loud]}>
      {t(title)}
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: {
    ...typeface('semiBold', 22, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  loud: { textTransform: 'uppercase' },
});
