import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { CutText } from '@/components/float/Tooltip';
import { Clock } from '@/components/icons/attendance';
import { Fact } from '@/components/looks/Fact';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Press } from '@/components/press/Press';
import { shownDate } from '@/foundation/shownDate';
import { textStart } from '@/platform/direction';
import type { AssignmentRecord } from './AssignmentDays';

interface AssignmentCardDetailsProps {
  assignment: AssignmentRecord;
  onPress?: () => void;
}

const timingOf = (assignment: AssignmentRecord) =>
  assignment.__typename === 'FlexAssignment'
    ? assignment.flexWorkDayTemplate?.name
    : assignment.normalWorkTiming?.name;

/** One assignment of a day: what it is called, what is worked, for how long, and who made it. */
export function AssignmentCardDetails({ assignment, onPress }: AssignmentCardDetailsProps) {
  const { t } = useTranslation();
  const { name, from, to, is_holiday, createdBy } = assignment;

  return (
    <View style={styles.card}>
      <Press does="shows" onPress={onPress} style={styles.content}>
        <View style={styles.heading}>
          <UserText numberOfLines={1} style={styles.name}>
            {name || '--'}
          </UserText>
          <Fact icon={<Clock size={14} />} lines={1} style={styles.timing}>
            {is_holiday ? t('holiday') : timingOf(assignment) || t('day off')}
          </Fact>
        </View>
        <View style={styles.period}>
          <Text style={styles.date}>{`${t('from')}: ${shownDate(from)}`}</Text>
          <Text style={styles.date}>{`${t('to')}: ${shownDate(to)}`}</Text>
        </View>
      </Press>
      {createdBy?.name && (
        <View style={styles.maker}>
          <CutText label="created by" text={createdBy.name} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.cardBorder,
    backgroundColor: colors.card,
  },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 10, padding: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, ...typeface('medium', 15, colors.dark), textAlign: textStart },
  timing: { maxWidth: '50%' },
  period: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 2 },
  date: { ...typeface('regular', 12, colors.text), textAlign: textStart },
  // No part of what opens the assignment: a press shows the whole name.
  maker: { alignItems: 'flex-start', paddingHorizontal: 12, paddingBottom: 12 },
});
