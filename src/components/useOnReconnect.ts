import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from '../platform/connection';

/** Tries again what a lost connection has kept away, as soon as the connection is back; without an action it does nothing. */
export function useOnReconnect(action: (() => unknown) | undefined) {
  const onReturn = useEffectEvent(() => void action?.());
  useEffect(() => onReconnect(onReturn), []);
}
