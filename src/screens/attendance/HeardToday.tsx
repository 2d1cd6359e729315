import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLiveRegion } from '@/components/hooks/useLiveRegion';
import { today } from '@/foundation/time';

interface HeardTodayProps {
  /** YYYY-MM-DD: on any other day nothing is recorded while somebody looks at it. */
  date: string | null | undefined;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Whoever can't see what was recorded hears it: screen readers read out what changes in here. It has to stand there before that, and
 * be it empty, and on phones as a view of its own.
 */
export function HeardToday({ date, children, style }: HeardTodayProps) {
  const isToday = date === today();
  const region = useLiveRegion(isToday);
  return (
    <View ref={region} collapsable={false} aria-live={isToday ? 'polite' : 'off'} style={style}>
      {children}
    </View>
  );
}
