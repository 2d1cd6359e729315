import { StyleSheet, View } from 'react-native';
import { DatePicker } from './DatePicker';

interface FromToFiltersProps {
  /** "YYYY-MM-DD", or empty. */
  fromDate?: string | null;
  toDate?: string | null;
  /** Translation keys. Such fields stand below each other: their names may be long. */
  labels?: { from: string; to: string };
  /** Called with the date that was confirmed, as "YYYY-MM-DD", and with the other one where it had to move along. */
  onConfirm: (change: { from?: string; to?: string }) => void;
}

/** The period of a list's filter panel, which never ends before it begins. Both pickers start at its first day. */
export function FromToFilters({ fromDate, toDate, labels, onConfirm }: FromToFiltersProps) {
  const place = labels ? undefined : styles.half;
  return (
    <View style={labels ? styles.column : styles.row}>
      <View style={place}>
        <DatePicker
          label={labels?.from ?? 'from'}
          value={fromDate}
          onChange={(from) => onConfirm(toDate && toDate < from ? { from, to: from } : { from })}
        />
      </View>
      <View style={place}>
        <DatePicker
          label={labels?.to ?? 'to'}
          value={toDate}
          startsAt={fromDate ?? null}
          onChange={(to) => onConfirm(fromDate && to < fromDate ? { from: to, to } : { to })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
