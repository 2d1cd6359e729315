import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { sharedStyles } from './styles';

interface CardProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A white card among the others of the screen, its parts one below the other. */
export const Card = ({ children, style }: CardProps) => (
  <View style={[sharedStyles.cardStyle, styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({ card: { gap: 12, paddingTop: 16, paddingBottom: 16 } });
