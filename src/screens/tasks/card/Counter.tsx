import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Fact } from '@/components/looks/Fact';
import { Press } from '@/components/press/Press';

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
    <Press
      role="button"
      does="shows"
      label={`${t(label)}: ${counted?.length ?? '--'}`}
      onPress={isLocked ? undefined : onPress}
      hasRoom
    >
      <Fact icon={icon}>{counted?.length}</Fact>
    </Press>
  );
}
