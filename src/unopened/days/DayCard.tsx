import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

interface DayCardProps {
  dayName: string;
  dayNumber: string | number;
}

/** A day as a small tile: the beginning of its name over its number. */
export const DayCard = (props: DayCardProps) => <Tile {...props} />;

/** The same tile in a lighter look. */
export const NewDayCard = (props: DayCardProps) => <Tile {...props} isLight />;

const Tile = ({ dayName, dayNumber, isLight }: DayCardProps & { isLight?: boolean }) => (
  <View style={[styles.tile, isLight && styles.lightTile]}>
    <Text style={[styles.name, isLight && styles.lightName]}>{dayName.slice(0, 3).toUpperCase()}</Text>
    <Text style={styles.number}>{dayNumber}</Text>
  </View>
);

const styles = StyleSheet.create({
  tile: { width: 56, overflow: 'hidden', backgroundColor: colors.card },
  lightTile: { borderWidth: 1, borderColor: colors.border, borderRadius: 10 },
  name: {
    paddingVertical: 4,
    backgroundColor: colors.accentText,
    ...typeface('medium', 12, '#fff'),
    textAlign: 'center',
  },
  lightName: { backgroundColor: colors.tint, color: colors.accentText },
  number: { paddingVertical: 6, ...typeface('semiBold', 18, colors.dark), textAlign: 'center' },
});
