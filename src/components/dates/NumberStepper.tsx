import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { typedOn, typedOver } from '@/platform/typedOver';
import { onKeys } from '../form/keyboard';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { GlyphButton } from '../press/GlyphButton';

interface NumberStepperProps {
  ref?: Ref<TextInputInstance>;
  /** Translation key or finished text. */
  label: string;
  /** The number as two digits, or what is being typed of it. */
  text: string;
  /** What stands there is marked with the focus. */
  isMarked: boolean;
  /** A finger is about to bring the focus; phones only. */
  onPressIn: () => void;
  onType: (text: string) => void;
  onTyped: () => void;
  onStep: (step: 1 | -1) => void;
}

/** Two digits between an arrow up and an arrow down, which the keys of that name stand for. */
export function NumberStepper({
  ref,
  label,
  text,
  isMarked,
  onPressIn,
  onType,
  onTyped,
  onStep,
}: NumberStepperProps) {
  const { t } = useTranslation();
  const name = t(label);
  return (
    <View style={styles.column}>
      <GlyphButton
        name="up"
        color={colors.muted}
        label={`${name} +`}
        onPress={() => onStep(1)}
        tabIndex={-1}
        style={styles.arrow}
      />
      <TextInput
        ref={ref}
        aria-label={name}
        value={text}
        onChangeText={onType}
        onBlur={onTyped}
        onPressIn={onPressIn}
        inputMode="numeric"
        {...(isMarked ? typedOver : typedOn)}
        {...onKeys({ ArrowUp: () => onStep(1), ArrowDown: () => onStep(-1) })}
        style={styles.number}
      />
      <GlyphButton
        name="down"
        color={colors.muted}
        label={`${name} -`}
        onPress={() => onStep(-1)}
        tabIndex={-1}
        style={styles.arrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  arrow: { margin: 0, paddingVertical: 10, paddingHorizontal: 22 },
  number: {
    width: 64,
    height: 52,
    borderRadius: 10,
    backgroundColor: colors.track,
    textAlign: 'center',
    ...typeface('medium', 24, colors.dark),
    outlineColor: colors.accent,
  },
});
