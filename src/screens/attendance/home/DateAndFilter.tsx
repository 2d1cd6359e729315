import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { DateTimeDialog } from '../../../components/dates/DateTimeDialog';
import { DayStrip } from '../../../components/dates/DayStrip';
import { Calendar } from '../../../components/icons/attendance';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { shownDate } from '../../../foundation/shownDate';
import { dayText } from '../../../foundation/time';

interface DateAndFilterProps {
  /** YYYY-MM-DD */
  selectedDay: string;
  /** Called with a day tapped in the strip or picked from the calendar, YYYY-MM-DD. */
  onChange: (day: string) => void;
}

/** The month of the chosen day with its days in a strip; a press on the month opens the calendar. */
export function DateAndFilter({ selectedDay, onChange }: DateAndFilterProps) {
  const [isPicking, setPicking] = useState(false);

  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isPicking}
        onPress={() => setPicking(true)}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <Calendar />
        <Text numberOfLines={1} style={styles.month}>
          {shownDate(selectedDay, 'MMMM YYYY (dddd)')}
        </Text>
      </Pressable>
      <DayStrip key={selectedDay.slice(0, 7)} selectedDay={selectedDay} onChange={onChange} />
      {isPicking && (
        <DateTimeDialog
          onCancel={() => setPicking(false)}
          onConfirm={(picked) => {
            setPicking(false);
            onChange(dayText(picked));
          }}
        />
      )}
    </>
  );
}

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
  pressed: { opacity: 0.6 },
  month: {
    flexShrink: 1,
    ...typeface('medium', 15, colors.text),
    textTransform: 'capitalize',
  },
});
