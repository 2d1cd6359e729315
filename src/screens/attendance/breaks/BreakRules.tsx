import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { timeText } from '@/foundation/time';
import type { BreakInfo } from './useBreakInfo';

/** When breaks can be taken and how much is left of them, as far as there are such rules. */
export function BreakRules({ info }: { info: BreakInfo }) {
  const { t } = useTranslation();
  const limits = [
    [t('Remaining Break Sessions'), info.remaining_break_sessions],
    [t('Max Break Session'), info.max_break_session_duration],
    [t('Remaining Break Duration'), info.remaining_break_duration],
  ];

  return (
    <View style={styles.rules}>
      {info.break_type === 'fixed' && (
        <Block title={t('Break Intervals')}>
          <View style={styles.intervals}>
            {info.break_interval?.map((interval) => (
              <Text key={interval?.start} style={styles.interval}>
                {`${timeText(interval?.start, 'hh:mm a')} - ${timeText(interval?.end, 'hh:mm a')}`}
              </Text>
            ))}
          </View>
        </Block>
      )}
      {Boolean(info.has_limit) && (
        <Block title={t('Break Limits')}>
          {limits.map(([label, value]) => (
            <View key={label} style={styles.limit}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </Block>
      )}
    </View>
  );
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  rules: { alignSelf: 'stretch' },
  title: typeface('medium', 16, colors.dark),
  intervals: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  interval: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: '#EDF7FE',
    ...typeface('regular', 13, colors.text),
  },
  limit: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, ...typeface('regular', 14, colors.muted) },
  value: { ...typeface('medium', 14, colors.dark), fontVariant: ['tabular-nums'] },
});
