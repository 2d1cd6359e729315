import { useEffect, useSyncExternalStore } from 'react';
import { beginWork } from '@/foundation/unfinished';
import { navigation, openSmartRoster } from '../navigate';
import { useInView } from './useInView';

// Whatever a kiosk opens for one person must not meet the next in line.

let present = 0;
const listeners = new Set<() => void>();

/** The number of the visit that goes on now: what is opened for whoever stands before the kiosk carries it. */
export const presentVisit = () => present;

/** The kiosk is free for the next in line. */
export function endVisit() {
  present += 1;
  for (const listener of listeners) listener();
}

/** Anybody may stand before the kiosk, or before what it has opened for a visit. */
export function isKioskInView() {
  const shown = navigation.isReady() ? navigation.getCurrentRoute() : undefined;
  const { name = '', params = {} } = shown ?? {};
  return name.startsWith('SmartRoster') || 'visit' in params;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Whether the visit for which a screen was opened still goes on: after it nothing of the screen may be drawn. One that comes
 * back all the same, by Back or out of the browser's history, leads to the next in line.
 */
export function useDuringVisit(visit: number | undefined) {
  const isOver = useSyncExternalStore(subscribe, () => visit !== undefined && visit !== present);
  const isVisited = visit !== undefined && !isOver;
  useInView(() => {
    if (visit !== undefined && visit !== present) openSmartRoster();
  });
  // Whoever stands there may only be reading: no update takes the screen from them.
  useEffect(() => (isVisited ? beginWork() : undefined), [isVisited]);
  return !isOver;
}
