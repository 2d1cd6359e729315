import { StyleSheet, Text } from 'react-native';
import { DateTrigger } from '@/components/dates/DateTrigger';
import { DayStrip } from '@/components/dates/DayStrip';
import { Calendar } from '@/components/icons/attendance';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { shownDate } from '@/foundation/shownDate';

interface DateAndFilterProps {
  /** YYYY-MM-DD */
  selectedDay: string;
  /** Called with a day tapped in the strip or picked from the calendar, YYYY-MM-DD. */
  onChange: (day: string) => void;
}

/** The month of the chosen day with its days in a strip; a press on the month opens the calendar. */
export const DateAndFilter = ({ selectedDay, onChange }: DateAndFilterProps) => (
  <>
    <DateTrigger onPick={onChange} style={styles.header}>
      <Calendar />
      <Text numberOfLines={1} style={styles.month}>
        {shownDate(selectedDay, 'MMMM YYYY (dddd)')}
      </Text>
    </DateTrigger>
    <DayStrip key={selectedDay.slice(0, 7)} selectedDay={selectedDay} onChange={onChange} />
  </>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: 44,
    maxWidth: '100%',
    marginTop: 6,
    paddingHorizontal: 20,
  },
  month: {
    flexShrink: 1,
    ...typeface('medium', 15, colors.text),
    textTransform: 'capitalize',
  },
});
