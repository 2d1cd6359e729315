import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '../looks/styles';
import { type Effect, Press } from './Press';

interface IconButtonProps {
  icon: ReactNode;
  /** What screen readers call it; translation key or finished text. */
  label: string;
  about?: string;
  does?: Effect;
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
  about,
  does,
  onPress,
  loading = false,
  isExpanded,
  disabled = false,
}: IconButtonProps) => (
  <Press
    label={label}
    about={about}
    does={does}
    isBusy={loading}
    aria-expanded={isExpanded}
    disabled={disabled}
    onPress={onPress}
    hasRoom
  >
    <View style={styles.icon}>{loading ? <ActivityIndicator size={17} color={colors.busy} /> : icon}</View>
  </Press>
);

const styles = StyleSheet.create({
  icon: { minWidth: 22, minHeight: 22, alignItems: 'center', justifyContent: 'center' },
});
