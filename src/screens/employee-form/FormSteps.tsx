import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface FormStepsProps<Value extends string> {
  /** The labels are translation keys. */
  steps: readonly { value: Value; label: string }[];
  value: Value;
  onClick: (value: Value) => void;
}

/** The steps of a form in a row, those up to the present one in colour. */
export function FormSteps<Value extends string>({ steps, value: current, onClick }: FormStepsProps<Value>) {
  const { t } = useTranslation();
  const reached = steps.findIndex(({ value }) => value === current);

  return (
    <View style={styles.row}>
      {steps.map(({ value, label }, position) => {
        const isActive = position <= reached;
        return (
          <View key={value} style={styles.step}>
            {position > 0 && <View style={[styles.bar, isActive && styles.active]} />}
            <Press
              aria-current={value === current ? 'step' : undefined}
              onPress={() => onClick(value)}
              style={styles.button}
            >
              <View style={[styles.circle, isActive && styles.active]}>
                <Text style={[styles.number, isActive && styles.activeNumber]}>{position + 1}</Text>
              </View>
              <Text style={[styles.label, isActive && styles.activeLabel]}>{t(label)}</Text>
            </Press>
          </View>
        );
      })}
    </View>
  );
}

const SIZE = 36;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', marginVertical: 10, paddingHorizontal: 8 },
  step: { flex: 1, maxWidth: 130 },
  button: { alignItems: 'center', gap: 4, paddingHorizontal: 2 },
  // From the circle of the step before to the own one.
  bar: {
    position: 'absolute',
    top: SIZE / 2 - 1,
    start: '-50%',
    end: '50%',
    height: 2,
    marginHorizontal: SIZE / 2 + 6,
    backgroundColor: colors.card,
  },
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: colors.track,
    backgroundColor: colors.card,
  },
  active: { backgroundColor: colors.accentText, borderColor: colors.accentText },
  number: typeface('medium', 16, colors.muted),
  activeNumber: { color: '#fff' },
  label: { ...typeface('regular', 12, colors.muted), textAlign: 'center' },
  activeLabel: { color: colors.accentText },
});
