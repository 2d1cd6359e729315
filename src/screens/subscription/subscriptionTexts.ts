/*
 * Turns raw subscription fields into the texts and chip props that the card shows, with a fallback
 * for each missing value.
 */
import { inOneAmount } from '@/foundation/amounts';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';
import type { CompanySubscription, SubscriptionPayment } from './subscriptionDocuments';

type Translate = (key: string) => string;

const UNKNOWN_PERIOD = '-'.repeat(18);

/**
 * Keys are in lower case because rateText lowers the period before looking it up. A period without
 * an entry is translated as written.
 */
const periodWords: Partial<Record<string, string>> = {
  monthly: textKey('month'),
  quarterly: textKey('Quarter'),
  anually: textKey('year'),
};

/** "1200 / month" */
export function rateText({ rpp, period }: Pick<CompanySubscription, 'rpp' | 'period'>, t: Translate) {
  const word = period ? t(periodWords[period.toLowerCase()] ?? period) : UNKNOWN_PERIOD;
  // Only a missing rate becomes dashes; a rate of 0 is shown as 0.
  return `${rpp ?? '--'} / ${word}`;
}

/** The service writes "100employees" or "100 employees". */
export function tierText(tier: string | null, t: Translate) {
  // Splits off the trailing letters: "51 - 100 users" gives the figure "51 - 100" and the unit
  // "users", with 100 as the number to count by. "Starter" has no figure and is translated whole.
  const [, figure = '', unit = ''] = tier?.match(/^(.*?)\s*([a-z]*)$/is) ?? [];
  const last = figure.match(/\d+$/)?.[0];
  return figure ? counted(unit, last, t, inOneAmount(figure)) : t(unit);
}

export function paymentAmount({ amount, currencySymbol }: SubscriptionPayment) {
  // Latin digits, as everywhere.
  const digits = amount === null ? '--' : Number(amount).toLocaleString('en-US');
  return inOneAmount([digits, currencySymbol].filter(Boolean).join(' '));
}

/** A payment's status as its chip shows it: the service calls the paid ones "1". */
export function paymentStatus(written: string | null) {
  const status = written?.toLowerCase() ?? '';
  if (status === '1') return { status: 'paid', label: textKey('Paid') };
  if (status === 'pending') return { status };
  // Whatever isn't paid or pending gets the rejected tone, a missing status included.
  return { status, label: status === '0' ? textKey('Unpaid') : undefined, tone: 'rejected' as const };
}
