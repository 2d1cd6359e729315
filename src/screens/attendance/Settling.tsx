import type { ReactNode } from 'react';
import { ButtonsWait, useUnreadChange } from '@/components/hooks/useUnread';

interface SettlingProps {
  meaning: string;
  children: ReactNode;
}

/** Cards that an answer has changed or moved, under a finger that is on its way, take no press until they can have been read. */
export const Settling = ({ meaning, children }: SettlingProps) => (
  <ButtonsWait value={useUnreadChange(meaning)}>{children}</ButtonsWait>
);
