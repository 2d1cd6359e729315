import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import { colors } from '@/components/looks/styles';
import { GlyphButton } from '@/components/press/GlyphButton';

interface PettyCashFiltersProps {
  /** "YYYY-MM-DD", or empty. */
  from: string;
  to: string;
  setFrom: (from: string) => void;
  setTo: (to: string) => void;
}

/** The older period of the ledger, in a row of its own. No screen shows it today. */
export function PettyCashFilters({ from, to, setFrom, setTo }: PettyCashFiltersProps) {
  function clear() {
    setFrom('');
    setTo('');
  }

  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DatePicker label="from" format="ddd DD-MM-YYYY" value={from} onChange={setFrom} />
      </View>
      <View style={styles.half}>
        <DatePicker label="to" format="ddd DD-MM-YYYY" value={to} onChange={setTo} />
      </View>
      <GlyphButton
        name="close"
        label="clear"
        color={from || to ? colors.dangerText : colors.muted}
        onPress={clear}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  half: { flex: 1 },
});
