import { StyleSheet, View } from 'react-native';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { getTimeDifferent } from '@/foundation/time';
import { FieldError } from '../form/FieldError';
import { Labelled } from '../form/Labelled';

/** What is wrong with an end that was picked before the beginning. */
export const END_TOO_EARLY = textKey('The end must be after the beginning');

interface ResultingWorkProps {
  /** Date-times. */
  start: string | null | undefined;
  end: string | null | undefined;
}

/** What comes of the times that somebody says: a morning in place of an evening shows by its day, and by its hours. */
export const ResultingWork = ({ start, end }: ResultingWorkProps) => (
  <View>
    <View style={styles.row}>
      <Labelled label="end date" style={styles.share}>
        {shownDate(end, 'ddd DD/MM/YYYY')}
      </Labelled>
      <Labelled label="total hours" style={styles.share}>
        {getTimeDifferent(end, start)}
      </Labelled>
    </View>
    <FieldError>{start && end && end <= start ? END_TOO_EARLY : undefined}</FieldError>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  share: { flex: 1 },
});
