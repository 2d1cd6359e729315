import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { sharedStyles } from '@/components/looks/styles';
import { CheckInsPicture } from './icons';

interface NoCheckInsProps {
  /** Translated lines around the picture. */
  above?: string[];
  below?: string[];
}

/** Stands in place of an empty list. */
export function NoCheckIns({ above = [], below = [] }: NoCheckInsProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.place}>
      <Lines of={above} />
      <CheckInsPicture />
      <Text style={sharedStyles.labelLg}>{t('No Check-ins yet')}</Text>
      <Lines of={below} />
    </View>
  );
}

const Lines = ({ of: lines }: { of: string[] }) => (
  <View>
    {lines.map((line) => (
      <Text key={line} style={[sharedStyles.value, styles.line]}>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 14, paddingTop: 30, paddingHorizontal: 40 },
  line: { textAlign: 'center', textTransform: 'none' },
});
