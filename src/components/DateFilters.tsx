import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { DatePicker } from './DatePicker';

export interface FromToFiltersProps {
  /** "YYYY-MM-DD", or empty. */
  fromDate?: string | null;
  toDate?: string | null;
  /** Called with the one date that was confirmed, as "YYYY-MM-DD". */
  onConfirm: (change: { from: string } | { to: string }) => void;
}

const dayText = (date: Date) => dayjs(date).format('YYYY-MM-DD');

/** The period of a list's filter panel. Both pickers start at its first day. */
export function FromToFilters({ fromDate, toDate, onConfirm }: FromToFiltersProps) {
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker
          label="from"
          value={fromDate}
          placeholder="select time"
          onChange={(date) => onConfirm({ from: dayText(date) })}
        />
      </View>
      <View style={styles.half}>
        <DatePicker
          label="to"
          value={toDate}
          startsAt={fromDate ?? null}
          placeholder="select time"
          onChange={(date) => onConfirm({ to: dayText(date) })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
