/*
 * Builds sample subscriptions from the company's own date: the running year and the three before
 * it, replacing whatever was kept.
 */
import { addDays } from '../clock';
import type { Company } from '../company';
import { type Subscription, subscriptionsOf } from './subscription';

/** A year of the service, counted from the year that runs now, with its payments. */
function yearOf(company: Company, yearsAgo: number): Subscription {
  const year = Number(company.today().slice(0, 4)) - yearsAgo;
  const id = String(year);
  // Each year back costs 1500 less: 18000 now, then 16500, 15000 and 13500. A payment is half of
  // that.
  const rate = 18_000 - yearsAgo * 1500;
  return {
    id,
    from: `${year}-01-01`,
    to: `${year}-12-31`,
    packageName: yearsAgo > 1 ? 'Attendance' : 'Attendance and payroll',
    tier: yearsAgo > 1 ? '50 employees' : '100 employees',
    period: 'anually',
    rate,
    payments: [{ id: `${year}1`, amount: rate / 2, dueAt: `${year}-01-15`, status: '1' }],
  };
}

export function addSampleSubscription(company: Company) {
  const subscriptions = subscriptionsOf(company);
  const current = yearOf(company, 0);
  // The second half of the running year, 30 days ahead, so a payment is still open whatever the
  // date. In 2030 its id is 20302, after 20301.
  const next = { id: `${current.id}2`, amount: current.rate / 2, status: 'pending' } as const;
  current.payments.push({ ...next, dueAt: addDays(company.today(), 30) });
  subscriptions.current = current;
  subscriptions.previous = [1, 2, 3].map((yearsAgo) => yearOf(company, yearsAgo));
}
