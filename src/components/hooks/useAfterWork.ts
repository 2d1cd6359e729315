import { useAppSelector } from '@/state/hooks';
import { useDidUpdateEffect } from './general';

/** Runs the action when somebody signs in or out elsewhere while the page stands open, in view or not. */
export function useAfterWork(action: () => unknown) {
  const changes = useAppSelector(({ user }) => user.attendanceChanges);
  useDidUpdateEffect(action, [changes]);
}
