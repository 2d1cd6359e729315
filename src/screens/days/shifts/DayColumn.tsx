import { StyleSheet, Text, View } from 'react-native';
import { FieldWork, House } from '@/components/icons/workPlaces';
import { colors } from '@/components/looks/styles';
import { TellingSign } from '@/components/looks/TellingSign';
import { typeface } from '@/components/looks/typography';
import type { AttendanceRecord } from '@/state/types';
import { dayParts } from './dayTexts';

type Day = Pick<AttendanceRecord, 'date' | 'from_home' | 'from_field'>;

/** Which day it was, and whether it was worked away from the office. */
export function DayColumn({ date, from_home, from_field }: Day) {
  const { number, month } = dayParts(date);

  return (
    <View style={styles.column}>
      <Text style={styles.number}>{number}</Text>
      <Text numberOfLines={1} style={styles.month}>
        {month}
      </Text>
      {from_home ? (
        <TellingSign label={from_field ? 'work from field' : 'work from home'}>
          {from_field ? <FieldWork /> : <House />}
        </TellingSign>
      ) : null}
    </View>
  );
}

export const DAY_COLUMN_WIDTH = 62;

const styles = StyleSheet.create({
  column: { width: DAY_COLUMN_WIDTH, alignItems: 'center', gap: 2 },
  number: typeface('semiBold', 20, colors.dark),
  month: typeface('regular', 11, colors.text),
});
