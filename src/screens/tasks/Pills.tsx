import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { usePendingPress } from '@/components/hooks/general';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface PillOption<Value> {
  value: Value;
  /** Translation key. */
  label: string;
}

interface PillsProps<Value, Option extends PillOption<Value>> {
  /** Translation key: what is chosen, for screen readers. */
  name: string;
  options: readonly Option[];
  value: Value | null;
  /** A pill whose press answers a promise is busy until that has ended. */
  onPick: (value: Value) => unknown;
  /** While one of them is at work. */
  disabled?: boolean;
  /** A sign before the label, which is white on the chosen one. */
  signOf?: (option: Option, isChosen: boolean) => ReactNode;
}

/** More stand in pairs. */
const IN_ONE_ROW = 3;

/** One of a few words, side by side as far as there is room; the chosen one is dark. */
export function Pills<Value extends string, Option extends PillOption<Value>>({
  name,
  options,
  value,
  onPick,
  disabled = false,
  signOf,
}: PillsProps<Value, Option>) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" aria-label={t(name)} style={styles.row}>
      {options.map((option) => (
        <Pill
          key={option.value}
          isHalf={options.length > IN_ONE_ROW}
          label={option.label}
          isChosen={option.value === value}
          disabled={disabled}
          sign={signOf?.(option, option.value === value)}
          onPress={() => onPick(option.value)}
        />
      ))}
    </View>
  );
}

interface PillProps {
  isHalf: boolean;
  label: string;
  isChosen: boolean;
  disabled: boolean;
  sign: ReactNode;
  onPress: () => unknown;
}

function Pill({ isHalf, label, isChosen, disabled, sign, onPress }: PillProps) {
  const { t } = useTranslation();
  const { pending, press } = usePendingPress(onPress);
  return (
    <Press
      role="radio"
      aria-checked={isChosen}
      isBusy={pending}
      label={label}
      disabled={disabled}
      onPress={press}
      style={[styles.pill, isHalf && styles.half, isChosen && styles.chosen]}
    >
      {pending ? <ActivityIndicator size="small" color={isChosen ? '#fff' : colors.busy} /> : sign}
      <Text numberOfLines={1} style={[styles.label, isChosen && styles.chosenLabel]}>
        {t(label)}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    flexGrow: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
    backgroundColor: '#f8f8f8',
  },
  half: { flexBasis: '40%' },
  chosen: { backgroundColor: '#333', borderColor: '#333' },
  label: { ...typeface('regular', 14, colors.text), textTransform: 'capitalize' },
  chosenLabel: { color: '#fff' },
});
