import { keptBy } from '../company';

interface Payment {
  id: string;
  amount: number;
  dueAt: string;
  /** As the service words it: "1" is paid. */
  status: '1' | '0' | 'pending';
}

/** A period for which the company has subscribed to the service. */
export interface Subscription {
  id: string;
  from: string;
  to: string;
  packageName: string;
  tier: string;
  period: 'monthly' | 'quarterly' | 'anually';
  rate: number;
  payments: Payment[];
}

interface Subscriptions {
  current?: Subscription;
  /** Newest first. */
  previous: Subscription[];
}

export const subscriptionsOf = keptBy((): Subscriptions => ({ previous: [] }));
