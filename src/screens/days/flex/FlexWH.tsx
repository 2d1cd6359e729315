import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/components/looks/Card';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { GlyphButton } from '@/components/press/GlyphButton';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import { textStart } from '@/platform/direction';
import { Column } from './Column';
import { calculateTotalHoursPerDay, type TimeSheetDay } from './dayTotals';
import { FlexHistoryItem } from './FlexHistoryItem';

interface FlexWHProps {
  day: TimeSheetDay;
  /** The day is another employee's. */
  isEmp?: boolean;
  /** Fetches the history again after a correction. */
  fetchProfile: () => unknown;
}

/** A day on flexible hours: its sums, and on request the work behind them. */
export function FlexWH({ day, isEmp = false, fetchProfile }: FlexWHProps) {
  const [isExpanded, setExpanded] = useState(false);
  const { leave, totalHours, overtime } = calculateTotalHoursPerDay(day.details);
  const containers = withoutGaps(day.details);
  const waiting = containers
    .flatMap(({ clockins }) => withoutGaps(clockins))
    .filter((clockIn) => clockIn.hasPendingEditAttendanceRequests);

  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.day}>{shownDate(day.date, 'DD')}</Text>
        <Text style={styles.month}>{shownDate(day.date, 'MMMM YYYY')}</Text>
        <GlyphButton
          name={isExpanded ? 'up' : 'down'}
          label="details"
          isExpanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
        />
      </View>
      <View style={styles.sums}>
        <Sum figure={leave} label="leave" />
        <Sum figure={totalHours} label="total hours" />
        <Sum figure={overtime} label="overtime" />
      </View>
      {isExpanded &&
        containers.map((container) => (
          <FlexHistoryItem key={container.id} {...container} {...{ waiting, isEmp, fetchProfile }} />
        ))}
    </Card>
  );
}

/** A figure over its name. */
export function Sum({ figure, label }: { figure?: string | number | null; label: string }) {
  const { t } = useTranslation();
  return (
    <Column parts={3} style={styles.sum}>
      <Text style={styles.figure}>{figure ?? '--'}</Text>
      <Text style={styles.label}>{t(label)}</Text>
    </Column>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 10, paddingHorizontal: 14, paddingTop: 12, paddingBottom: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  day: typeface('semiBold', 20, colors.dark),
  month: { flex: 1, ...typeface('regular', 13, colors.text), textAlign: textStart },
  sums: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  sum: { alignItems: 'center' },
  figure: typeface('medium', 15, colors.dark),
  label: { ...typeface('regular', 12, colors.text), textTransform: 'capitalize', textAlign: 'center' },
});
