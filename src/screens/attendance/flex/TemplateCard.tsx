import { type ComponentProps, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Clock } from '@/components/icons/attendance';
import { rowKeys } from '@/components/lists/rowKeys';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { withoutGaps } from '@/foundation/withoutGaps';
import { HeardToday } from '../HeardToday';
import { WorkButton } from '../home/WorkButton';
import { ClockinCard } from './ClockinCard';
import { DaySummary } from './DaySummary';
import { DAY_OFF, type WorkDayTemplate } from './workDayTemplates';

interface TemplateCardProps {
  template: WorkDayTemplate;
  /** YYYY-MM-DD */
  date: string;
  button: ComponentProps<typeof WorkButton> | null;
}

/** What was worked in a work-day template so far, and the button to go on. */
export function TemplateCard({ template, date, button }: TemplateCardProps) {
  const { t } = useTranslation();
  const [isExpanded, setExpanded] = useState(false);

  if (template.status === DAY_OFF) {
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
        <UserText numberOfLines={1} style={styles.name}>
          {template.work_day_template_name ?? 'work day template name'}
        </UserText>
      </View>
      <HeardToday date={date}>
        <DaySummary
          template={template}
          count={clockins.length + leaves.length}
          isExpanded={isExpanded}
          onToggle={() => setExpanded(!isExpanded)}
        />
      </HeardToday>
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
      {button && <WorkButton {...button} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, ...typeface('medium', 16, colors.dark) },
  dayOff: { ...sharedStyles.labelMedium, textAlign: 'center' },
});
