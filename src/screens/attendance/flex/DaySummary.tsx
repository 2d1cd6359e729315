import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { ArrowDown, ChevronUp } from '@/components/icons/arrows';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { hoursAndMinutes, type WorkDayTemplate } from './workDayTemplates';

interface DaySummaryProps {
  template: WorkDayTemplate;
  /** How many rows the day holds, clock-ins and leaves. */
  count: number;
  isExpanded: boolean;
  onToggle: () => void;
}

/** The totals of a day, and the button that shows its rows. */
export function DaySummary({ template, count, isExpanded, onToggle }: DaySummaryProps) {
  const { t } = useTranslation();

  return (
    <View style={styles.band}>
      <Press aria-expanded={isExpanded} onPress={onToggle} style={styles.toggle}>
        <View style={[styles.circle, isExpanded && styles.filled]}>
          {isExpanded ? <ChevronUp size={10} /> : <ArrowDown size={10} />}
          <View style={styles.badge}>
            <Text style={styles.count}>{count}</Text>
          </View>
        </View>
        <Text style={styles.label}>{t('clock-ins')}</Text>
      </Press>
      <Total label="total hours">{hoursAndMinutes(template.actual_total_time) || '00:00'}</Total>
      <Total label="overtime">{hoursAndMinutes(template.total_overtime) ?? 0}</Total>
    </View>
  );
}

function Total({ label, children }: { label: string; children: string | number }) {
  const { t } = useTranslation();
  return (
    <View style={styles.total}>
      <Text style={styles.value}>{children}</Text>
      <Text style={[styles.label, styles.centred]}>{t(label)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: 10,
    backgroundColor: colors.screen,
  },
  toggle: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  circle: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.card,
  },
  filled: { backgroundColor: colors.accent },
  badge: {
    position: 'absolute',
    top: -5,
    end: -7,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: colors.danger,
  },
  count: typeface('medium', 10, '#fff'),
  total: { flexShrink: 1, alignItems: 'center' },
  value: { ...typeface('semiBold', 16, colors.dark), fontVariant: ['tabular-nums'] },
  label: {
    flexShrink: 1,
    ...typeface('regular', 12, colors.muted),
    textTransform: 'capitalize',
  },
  centred: { textAlign: 'center' },
});
