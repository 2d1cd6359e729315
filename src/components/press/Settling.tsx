import type { ReactNode } from 'react';
import { ButtonsWait, useUnreadChange } from '../hooks/useUnread';

interface SettlingProps {
  meaning: string;
  children: ReactNode;
}

/** What an answer has changed or moved, under a finger that is on its way, takes no press until it can have been read. */
export const Settling = ({ meaning, children }: SettlingProps) => (
  <ButtonsWait value={useUnreadChange(meaning)}>{children}</ButtonsWait>
);
