import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { sharedStyles } from '../../../components/styles';

/** A white card among the others of the screen, its parts one below the other. */
export const Card = ({ children }: { children: ReactNode }) => (
  <View style={[sharedStyles.cardStyle, styles.card]}>{children}</View>
);

const styles = StyleSheet.create({ card: { gap: 14, paddingTop: 16, paddingBottom: 16 } });
