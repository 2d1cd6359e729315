import dayjs from 'dayjs';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type Scroller, ScrollView } from '../frame/scrolling';
import { useDidUpdateEffect } from '../hooks/general';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { Press } from '../press/Press';
import { daysOf } from './calendarDays';
import { scrollToDay } from './scrollToDay';

interface DayStripProps {
  /** YYYY-MM-DD */
  selectedDay: string;
  onChange: (day: string) => void;
}

/** The days of one month side by side, with the chosen one in view. */
export function DayStrip({ selectedDay, onChange }: DayStripProps) {
  const strip = useRef<Scroller>(null);

  useLayoutEffect(() => scrollToDay(strip.current, selectedDay, false), []);
  useDidUpdateEffect(() => scrollToDay(strip.current, selectedDay, true), [selectedDay]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => scrollToDay(strip.current, selectedDay, false)}
      style={styles.strip}
    >
      <View role="radiogroup" style={styles.days}>
        {daysOf(dayjs(selectedDay)).map((day) => (
          <Day key={day} day={day} isChosen={day === selectedDay} onPress={() => onChange(day)} />
        ))}
      </View>
    </ScrollView>
  );
}

function Day({ day, isChosen, onPress }: { day: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Press
      role="radio"
      aria-checked={isChosen}
      // One stop for the Tab key; arrows reach the other days.
      tabIndex={isChosen ? 0 : -1}
      onPress={onPress}
      style={styles.day}
    >
      <View style={[styles.pill, isChosen && styles.chosen]}>
        <Text style={[styles.number, isChosen && styles.chosenNumber]}>{Number(day.slice(-2))}</Text>
      </View>
      <View style={[styles.dot, isChosen && styles.chosen]} />
    </Press>
  );
}

const styles = StyleSheet.create({
  // Room for the mark of the keyboard's focus, which the strip would cut off.
  strip: { flexGrow: 0, marginTop: -4 },
  days: { flexDirection: 'row', paddingHorizontal: 14, paddingTop: 4, paddingBottom: 8 },
  day: { width: 40, marginHorizontal: 3, alignItems: 'center', gap: 6 },
  pill: {
    width: 40,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.card,
  },
  chosen: { backgroundColor: colors.accent },
  number: typeface('medium', 15, colors.muted),
  chosenNumber: { color: '#fff' },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.border },
});
