import { StyleSheet, View } from 'react-native';
import { DatePicker } from './DatePicker';

interface FromToFiltersProps {
  /** "YYYY-MM-DD", or empty. */
  fromDate?: string | null;
  toDate?: string | null;
  /** Called with the date that was confirmed, as "YYYY-MM-DD", and with the other one where it had to move along. */
  onConfirm: (change: { from?: string; to?: string }) => void;
}

/** The period of a list's filter panel, which never ends before it begins. Both pickers start at its first day. */
export function FromToFilters({ fromDate, toDate, onConfirm }: FromToFiltersProps) {
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker
          label="from"
          value={fromDate}
          onChange={(from) => onConfirm(toDate && toDate < from ? { from, to: from } : { from })}
        />
      </View>
      <View style={styles.half}>
        <DatePicker
          label="to"
          value={toDate}
          startsAt={fromDate ?? null}
          onChange={(to) => onConfirm(fromDate && to < fromDate ? { from: to, to } : { to })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
