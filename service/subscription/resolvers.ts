/*
 * Answers the queries for a company's current and earlier subscriptions. Both go through one
 * helper that checks the caller's rights before it hands out the kept periods, and both shape a
 * period with the same function.
 */
import type { Company } from '../company';
import type { Context } from '../context';
import { currency } from '../currency';
import { pageOf } from '../lists';
import { callerWith } from '../rights';
import type { Answer, Queries } from '../types';
import { type Subscription, subscriptionsOf } from './subscription';

/**
 * The invoice number comes from the payment's id: payment 20251 reads INV-20251.
 */
const subscriptionAnswer = (company: Company, period: Subscription): Answer<'CompanySubscription'> => ({
  id: period.id,
  company: { id: company.id, name: company.name },
  from: period.from,
  to: period.to,
  packageName: period.packageName,
  currentTier: period.tier,
  period: period.period,
  rpp: period.rate,
  payments: period.payments.map(({ id, amount, dueAt, status }) => ({
    id,
    serial: `INV-${id}`,
    amount,
    currencySymbol: currency.symbol,
    due_date: dueAt,
    status,
  })),
});

/**
 * callerWith is called for its check alone; a new query should get its periods from here to have
 * the same check.
 */
const subscriptionsFor = (context: Context) => {
  callerWith(context, 'ACCESS_SUBSCRIPTION_INFORMATION_AS_A_CLIENT', 'BUSINESS_PARTNER_PRIVILEGES');
  return subscriptionsOf(context.company);
};

export const subscriptionQueries: Queries = {
  payment_tracking_company_current_subscription(_: never, context) {
    const { current } = subscriptionsFor(context);
    return current ? subscriptionAnswer(context.company, current) : null;
  },

  payment_tracking_company_previous_subscriptions(
    { first, page }: { first: number; page?: number | null },
    context,
  ) {
    // Cuts out the page first, so just its periods are turned into answers.
    const { data, paginatorInfo } = pageOf(subscriptionsFor(context).previous, first, page);
    return { paginatorInfo, data: data.map((period) => subscriptionAnswer(context.company, period)) };
  },
};
