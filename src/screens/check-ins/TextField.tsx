import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { colors, sharedStyles } from '../../components/styles';
import { typeface } from '../../components/typography';
import { textStart } from '../../platform/direction';

interface TextFieldProps
  extends Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'maxLength'> {
  /** Shown as it is: questions come from the service. */
  label: string | null | undefined;
  lines?: number;
}

export function TextField({ label, lines = 1, ...input }: TextFieldProps) {
  return (
    <View style={styles.field}>
      <Text style={[sharedStyles.label, styles.label]}>{label}</Text>
      <TextInput
        {...input}
        aria-label={label ?? ''}
        multiline={lines > 1}
        numberOfLines={lines}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        placeholderTextColor={colors.muted}
        style={[styles.input, { minHeight: 24 + lines * 22 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 5 },
  label: { textAlign: textStart },
  input: {
    padding: 10,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
    ...typeface('regular', 16, colors.dark),
    // Smaller texts make a phone's browser zoom into the field.
    textAlign: textStart,
    textAlignVertical: 'top',
    outlineColor: colors.accent,
  },
});
