import { useSyncExternalStore } from 'react';
import { currentAlert, subscribeToAlerts } from '@/platform/alert';
import { DrawnAlert } from './DrawnAlert';

/** Draws the alerts, one after the other. It stands once, beside the navigators, so that alerts also show at the login. */
export function AlertHost() {
  const alert = useSyncExternalStore(subscribeToAlerts, currentAlert);
  return alert && <DrawnAlert key={alert.id} {...alert} />;
}
