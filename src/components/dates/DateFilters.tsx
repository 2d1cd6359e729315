import { StyleSheet, View } from 'react-native';
import { DatePicker } from './DatePicker';

interface FromToFiltersProps {
  /** "YYYY-MM-DD", or empty. */
  fromDate?: string | null;
  toDate?: string | null;
  /** Translation key; shown while a date is missing. */
  placeholder?: string;
  /** Called with the one date that was confirmed, as "YYYY-MM-DD". */
  onConfirm: (change: { from: string } | { to: string }) => void;
}

/** The period of a list's filter panel. Both pickers start at its first day. */
export function FromToFilters({
  fromDate,
  toDate,
  placeholder = 'select time',
  onConfirm,
}: FromToFiltersProps) {
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker
          label="from"
          value={fromDate}
          placeholder={placeholder}
          onChange={(from) => onConfirm({ from })}
        />
      </View>
      <View style={styles.half}>
        <DatePicker
          label="to"
          value={toDate}
          startsAt={fromDate ?? null}
          placeholder={placeholder}
          onChange={(to) => onConfirm({ to })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
