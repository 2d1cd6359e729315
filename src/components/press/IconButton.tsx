import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { colors, fingerRoom } from '../looks/styles';

interface IconButtonProps {
  icon: ReactNode;
  /** What screen readers call it; a translated text. */
  label: string;
  onPress: () => unknown;
  loading?: boolean;
  /** Only for what opens and closes something. */
  isExpanded?: boolean;
  disabled?: boolean;
}

/** The small controls at the end of a card's line. */
export const IconButton = ({
  icon,
  label,
  onPress,
  loading = false,
  isExpanded,
  disabled = false,
}: IconButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-busy={loading}
    aria-expanded={isExpanded}
    disabled={disabled}
    onPress={() => void onPress()}
    style={({ pressed }) => [fingerRoom, (pressed || disabled) && styles.pressed]}
  >
    <View style={styles.icon}>{loading ? <ActivityIndicator size={17} color={colors.busy} /> : icon}</View>
  </Pressable>
);

const styles = StyleSheet.create({
  icon: { minWidth: 22, minHeight: 22, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
