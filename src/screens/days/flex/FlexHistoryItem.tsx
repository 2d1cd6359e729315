import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Clock } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ClockInRow } from './ClockInRow';
import { Column } from './Column';
import type { ClockIn, DayContainer } from './dayTotals';
import { Sum } from './FlexWH';
import { LeaveRow } from './LeaveRow';

interface FlexHistoryItemProps extends DayContainer {
  /** The clock-ins of the day whose correction waits for a decision. */
  waiting: readonly ClockIn[];
  isEmp: boolean;
  fetchProfile: () => unknown;
}

/** The work under one template on one day; a press shows each clock-in. */
export function FlexHistoryItem({ waiting, isEmp, fetchProfile, ...container }: FlexHistoryItemProps) {
  const { t } = useTranslation();
  const [isExpanded, setExpanded] = useState(false);
  const clockIns = withoutGaps(container.clockins);
  const totals = container.calculatedExtraDataPerContainer;

  return (
    <View style={styles.container}>
      <Press aria-expanded={isExpanded} onPress={() => setExpanded(!isExpanded)} style={styles.header}>
        <Fact icon={<Clock size={16} />}>{container.flexWorkDayTemplate?.name}</Fact>
        <View style={styles.figures}>
          <Column parts={3} style={styles.count}>
            <Text style={styles.badge}>{clockIns.length}</Text>
            <Text style={styles.label}>{t('sign-ins')}</Text>
          </Column>
          <Sum figure={totals?.actualTotalHours ?? ''} label="total hours" />
          <Sum figure={totals?.actualTotalOverTime ?? ''} label="overtime" />
        </View>
      </Press>
      {isExpanded &&
        clockIns.map((clockIn) =>
          clockIn.leave_type ? (
            <LeaveRow key={`leave ${clockIn.id}`} {...clockIn} />
          ) : (
            <ClockInRow key={clockIn.id} {...{ clockIn, waiting, isEmp, fetchProfile }} />
          ),
        )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { gap: 10, padding: 10, borderRadius: 10, backgroundColor: colors.screen },
  header: { gap: 8 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: {
    minWidth: 24,
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: colors.tint,
    ...typeface('medium', 13, colors.accentText),
    lineHeight: 24,
    textAlign: 'center',
  },
  label: { flexShrink: 1, ...typeface('regular', 12, colors.text), textTransform: 'capitalize' },
});
