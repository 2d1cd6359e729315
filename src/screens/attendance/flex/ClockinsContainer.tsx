import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../../components/fonts';
import { Clock } from '../../../components/icons/attendance';
import { rowKeys } from '../../../components/lists/rowKeys';
import { colors, sharedStyles } from '../../../components/styles';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { Card } from '../home/Card';
import { ClockButton } from './ClockButton';
import { ClockinCard } from './ClockinCard';
import { DaySummary } from './DaySummary';
import type { WorkDayTemplate } from './workDayTemplates';

interface ClockinsContainerProps {
  clockinsContainer: WorkDayTemplate;
  /** Fetches the day again. */
  refetchQueries: () => unknown;
  /** YYYY-MM-DD */
  selectedDate: string;
}

/** One work-day template of a day: what was worked in it so far, and the button to go on. */
export function ClockinsContainer({ clockinsContainer: template, ...day }: ClockinsContainerProps) {
  const { t } = useTranslation();
  const [isExpanded, setExpanded] = useState(false);

  if (template.status === 'Day Off') {
    return (
      <Card>
        <Text style={styles.dayOff}>{t('day off')}</Text>
      </Card>
    );
  }

  const clockins = withoutGaps(template.clockIns);
  const leaves = withoutGaps(template.leaveRequests);
  const keys = rowKeys(leaves);

  return (
    <Card>
      <View style={styles.title}>
        <Clock />
        <Text numberOfLines={1} style={styles.name}>
          {template.work_day_template_name ?? 'work day template name'}
        </Text>
      </View>
      <DaySummary
        template={template}
        count={clockins.length + leaves.length}
        isExpanded={isExpanded}
        onToggle={() => setExpanded(!isExpanded)}
      />
      {isExpanded && (
        <>
          {clockins.map((clockin) => (
            <ClockinCard key={clockin.id} clockin={clockin} />
          ))}
          {leaves.map((leave, position) => (
            <ClockinCard key={keys[position]} isLeave clockin={leave} />
          ))}
        </>
      )}
      <ClockButton template={template} {...day} />
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 16, color: colors.dark },
  dayOff: { ...sharedStyles.labelMedium, textAlign: 'center' },
});
