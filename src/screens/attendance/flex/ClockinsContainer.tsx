import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { shownDate } from '@/foundation/shownDate';
import { FlowPrompts } from '../flows';
import { TemplateCard } from './TemplateCard';
import { type ClockDay, useClock } from './useClock';
import type { WorkDayTemplate } from './workDayTemplates';

interface ClockinsContainerProps extends ClockDay {
  clockinsContainer: WorkDayTemplate;
  /** Whether its day is the one in view. "while open" stands below that, under its own date, until the clock-out. */
  isShown: boolean | 'while open';
  /** When the newest work has begun that is not ended yet. */
  openSince?: string | null;
}

/** One work-day template of a day. Out of view it goes on with what was begun, and asks what that takes. */
export function ClockinsContainer({ clockinsContainer, isShown, openSince, ...day }: ClockinsContainerProps) {
  const { button, clockIn, clockOut } = useClock(clockinsContainer, day);
  const isLeftOpen = isShown === 'while open' && button?.action === 'clock out';

  return (
    <>
      {isLeftOpen && (
        <Text role="heading" aria-level={2} style={styles.date}>
          {shownDate(day.selectedDate, 'dddd, DD MMMM YYYY')}
        </Text>
      )}
      {(isShown === true || isLeftOpen) && (
        <TemplateCard template={clockinsContainer} date={day.selectedDate} button={button} />
      )}
      <FlowPrompts flow={clockIn} openSince={openSince} />
      <FlowPrompts flow={clockOut} />
    </>
  );
}

const styles = StyleSheet.create({
  date: { marginTop: 10, marginBottom: 6, marginHorizontal: 20, ...typeface('medium', 15, colors.text) },
});
