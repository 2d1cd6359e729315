import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { AcceptButton, Button } from '@/components/press/Buttons';
import type { EmployeeForm } from './useEmployeeForm';

/** To the step before and the one after; from the last one the form is saved. */
export function FormNavigation({ step, steps, open, save, isSaving, missing }: EmployeeForm) {
  const position = steps.findIndex(({ value }) => value === step);
  const previous = steps[position - 1];
  const next = steps[position + 1];
  const isHeld = { loading: isSaving || missing?.loading, disabled: missing !== undefined };

  return (
    <View style={styles.row}>
      {previous && (
        <Button
          title="previous"
          icon={<Glyph name="back" size={18} color={colors.dark} />}
          backgroundColor="#fff"
          disabled={isSaving}
          onPress={() => open(previous.value)}
          style={styles.previous}
        />
      )}
      {next ? (
        <AcceptButton title="next" {...isHeld} onPress={() => open(next.value)} />
      ) : (
        <AcceptButton title="save" {...isHeld} onPress={save} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: 20 },
  previous: { flex: 1, minWidth: 80, borderWidth: 1, borderColor: colors.cardBorder },
});
