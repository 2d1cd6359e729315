import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface FormStepsProps<Value extends string> {
  /** The labels are translation keys. */
  steps: readonly { value: Value; label: string }[];
  value: Value;
  onClick: (value: Value) => void;
}

/** For the longest word among the labels. */
const ROOM_FOR_LABEL = 70;

/** The steps of a form in a row, those up to the present one in colour. Where their names have no room, only that one is named. */
export function FormSteps<Value extends string>({ steps, value: current, onClick }: FormStepsProps<Value>) {
  const { t } = useTranslation();
  const { width, fontScale } = useWindowDimensions();
  const hasLabels = width / fontScale / steps.length >= ROOM_FOR_LABEL;
  const reached = steps.findIndex(({ value }) => value === current);

  return (
    <View style={styles.steps}>
      <View style={styles.row}>
        {steps.map(({ value, label }, position) => {
          const isActive = position <= reached;
          return (
            <View key={value} style={styles.step}>
              {position > 0 && <View style={[styles.bar, isActive && styles.active]} />}
              <Press
                label={hasLabels ? undefined : `${position + 1} ${t(label)}`}
                aria-current={value === current ? 'step' : undefined}
                onPress={() => onClick(value)}
                style={styles.button}
              >
                <View style={[styles.circle, isActive && styles.active]}>
                  <Text style={[styles.number, isActive && styles.activeNumber]}>{position + 1}</Text>
                </View>
                {hasLabels && <Text style={[styles.label, isActive && styles.activeLabel]}>{t(label)}</Text>}
              </Press>
            </View>
          );
        })}
      </View>
      {!hasLabels && <Text style={[styles.label, styles.activeLabel]}>{t(steps[reached]?.label ?? '')}</Text>}
    </View>
  );
}

const SIZE = 36;

const styles = StyleSheet.create({
  steps: { gap: 4, marginVertical: 10, paddingHorizontal: 8 },
  row: { flexDirection: 'row', justifyContent: 'center' },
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
