/*
 * Shows a month between two arrows and lets a press on its name pick another. It keeps no state:
 * each control hands onChange a function from the shown month to the next one, which fits a React
 * state setter, and the new month comes back as a prop.
 */
import dayjs from 'dayjs';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { DateTrigger } from '@/components/dates/DateTrigger';
import { CalendarSearch } from '@/components/icons/attendance';
import { useHeardDays } from '@/components/lists/heardTurns';
import { colors, roundControl } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { GlyphButton } from '@/components/press/GlyphButton';
import { type Month, moveMonth } from './shownMonth';

interface MonthBarProps {
  /**
   * Text such as '2024-03'; the code below adds '-01' to make a day of it.
   */
  month: Month;
  /** Takes a change of the newest month, so that quick presses add up. */
  onChange: (change: (month: Month) => Month) => void;
}

/** The month that is shown; a press picks another one. */
export function MonthBar({ month, onChange }: MonthBarProps) {
  const { t } = useTranslation();
  const firstDay = dayjs(`${month}-01`);
  const name = firstDay.format('MMMM YYYY');
  useHeardDays(name);

  // The step starts from the month given to the function, not from the prop. Two quick presses
  // forward at '2024-01' thus reach '2024-03'; with the prop, both would give '2024-02'.
  const arrow = (glyph: 'back' | 'forward', label: string, by: number) => (
    <GlyphButton
      name={glyph}
      label={label}
      style={styles.arrow}
      onPress={() => onChange((shown) => moveMonth(shown, by))}
    />
  );

  // A picked day is cut to its first seven characters, '2024-03-01' to '2024-03', so onPick must
  // give the year first. Unlike the arrows, it ignores the month shown before.
  return (
    <View style={styles.bar}>
      {arrow('back', t('previous'), -1)}
      <DateTrigger
        mode="month"
        day={`${month}-01`}
        onPick={(day) => onChange(() => day.slice(0, 7))}
        style={styles.month}
      >
        <CalendarSearch size={20} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </DateTrigger>
      {arrow('forward', t('next'), 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginHorizontal: 15,
    marginBottom: 10,
  },
  arrow: { ...roundControl, margin: 0, padding: 0 },
  month: {
    flexShrink: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: colors.card,
  },
  name: { flexShrink: 1, ...typeface('medium', 15, colors.text) },
});
