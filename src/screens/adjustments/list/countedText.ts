import type { BonusRecord } from '@/api/records';
import { withCents } from '@/foundation/amounts';
import { counted } from '@/foundation/counted';

/** The ids of payment factors; all others count days. */
const FIXED_AMOUNT = '1';
const HOURS = '8';

type Counted = Pick<BonusRecord, 'value' | 'payment_factor_id'>;

/** How much it is while nobody has reckoned it in money: "1 day", "1.50 hours", or an amount in `money`. */
export function countedText(
  { value, payment_factor_id }: Counted,
  money: string,
  t: (key: string) => string,
) {
  const factor = String(payment_factor_id);
  if (factor === FIXED_AMOUNT) return `${withCents(value)} ${money}`.trim();
  const figure = Number.isInteger(value) ? String(value) : withCents(value);
  return counted(factor === HOURS ? 'hours' : 'days', value, t, figure);
}
