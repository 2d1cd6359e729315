import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DateTrigger } from '@/components/dates/DateTrigger';
import { DayStrip } from '@/components/dates/DayStrip';
import { Calendar } from '@/components/icons/attendance';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { GlyphButton } from '@/components/press/GlyphButton';
import { shownDate } from '@/foundation/shownDate';

interface DateAndFilterProps {
  /** YYYY-MM-DD */
  date: string;
  onChange: (day: string) => void;
}

/** The board's day: its month opens a calendar, and the strip of days can be folded away. */
export function DateAndFilter({ date, onChange }: DateAndFilterProps) {
  const [isFolded, setFolded] = useState(false);

  return (
    <>
      <View style={styles.line}>
        <DateTrigger onPick={onChange} style={styles.month}>
          {isFolded ? <Calendar /> : <Text style={styles.day}>{date.slice(-2)}</Text>}
          <Text numberOfLines={1} style={styles.name}>
            {shownDate(date, isFolded ? 'D MMMM YYYY (dddd)' : 'MMMM YYYY')}
          </Text>
        </DateTrigger>
        <GlyphButton
          name={isFolded ? 'down' : 'up'}
          size={18}
          label="days of the month"
          isExpanded={!isFolded}
          onPress={() => setFolded(!isFolded)}
          style={styles.fold}
        />
      </View>
      {!isFolded && <DayStrip key={date.slice(0, 7)} selectedDay={date} onChange={onChange} />}
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: 20,
  },
  month: { flexShrink: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  day: {
    flexShrink: 0,
    ...typeface('medium', 14, '#fff'),
    paddingHorizontal: 9,
    paddingVertical: 2,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.accentText,
  },
  name: { flexShrink: 1, ...typeface('medium', 15, colors.text), textTransform: 'capitalize' },
  fold: { margin: 0, padding: 9, borderRadius: 10, backgroundColor: '#e9e9e9' },
});
