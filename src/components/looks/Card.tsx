import { createContext, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';
import { sharedStyles } from './styles';

interface CardProps {
  children: ReactNode;
  /** Whatever stands in it is about that: screen readers say so to whoever comes to a button in it. */
  about?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** What the card around a button is about: iPhones don't say the names of groups, so there the button tells it. */
export const CardSubject = createContext<string | undefined>(undefined);

/** A white card among the others of the screen, its parts one below the other. */
export const Card = ({ children, about, style }: CardProps) => (
  <View
    role={about === undefined ? undefined : 'group'}
    aria-label={about ?? undefined}
    style={[sharedStyles.cardStyle, styles.card, style]}
  >
    <CardSubject value={platformName === 'ios' ? (about ?? undefined) : undefined}>{children}</CardSubject>
  </View>
);

const styles = StyleSheet.create({ card: { gap: 12, paddingTop: 16, paddingBottom: 16 } });
