import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Fact } from '@/components/looks/Fact';
import { fingerRoom } from '@/components/looks/styles';

interface CounterProps {
  /** Translation key: what is counted. */
  label: string;
  icon: ReactNode;
  of: readonly unknown[] | null;
  /** The user may know how many there are, but not read them. */
  isLocked: boolean;
  onPress: () => void;
}

/** How much there is of something, and the way to it. */
export function Counter({ label, icon, of: counted, isLocked, onPress }: CounterProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={`${t(label)}: ${counted?.length ?? '--'}`}
      disabled={isLocked}
      onPress={onPress}
      style={({ pressed }) => [fingerRoom, pressed && styles.pressed]}
    >
      <Fact icon={icon}>{counted?.length}</Fact>
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } });
