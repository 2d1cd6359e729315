import dayjs from 'dayjs';
import type { TFunction } from 'i18next';
import { inOneAmount, isAmount, isNoNumber, numberFault, numberIn, withCents } from '@/foundation/amounts';
import { filledIn } from '@/foundation/filledIn';
import { textKey } from '@/foundation/i18n';
import { dayText, thisMonth, today } from '@/foundation/time';

/** One of the parts in which a loan is paid back. */
export interface Installment {
  /** Nothing until the service has it. */
  id: string | null;
  /** Reckoned, or as typed. */
  amount: number | string;
  /** "YYYY-MM-DD", or empty. */
  payment_date: string;
}

export const MISSING = textKey('This Field Is Required.');

const amountOf = ({ amount }: Installment) => (typeof amount === 'string' ? numberIn(amount) : amount);

const monthsAfter = (day: string, months: number) => dayText(dayjs(day).add(months, 'month'));

/** The months themselves, whatever the day in them. */
const monthsBetween = (earlier: string, later: string) =>
  12 * (dayjs(later).year() - dayjs(earlier).year()) + dayjs(later).month() - dayjs(earlier).month();

/** One part a month. Where a month lacks the day, its last one counts, also for the months after it. */
export function monthlyFrom(start: string, amounts: readonly number[]): Installment[] {
  let payment_date = start;
  return amounts.map((amount, place) => {
    if (place > 0) payment_date = monthsAfter(payment_date, 1);
    return { id: null, amount, payment_date };
  });
}

/** When the part at a place is due by the one before it. */
export function dueAt(place: number, rows: readonly Installment[]) {
  const before = rows[place - 1]?.payment_date;
  return before ? monthsAfter(before, 1) : today();
}

/** One more part, due a month after the last one. */
export const withOneMore = (rows: readonly Installment[]): Installment[] => [
  ...rows,
  { id: null, amount: 0, payment_date: dueAt(rows.length, rows) },
];

/** Every so many months a part is due. */
function stepOf(days: readonly string[]) {
  const steps = days.flatMap((day, place) => {
    const before = days[place - 1];
    return before && day ? [monthsBetween(before, day)] : [];
  });
  return steps.length > 0 ? Math.max(1, Math.min(...steps)) : 1;
}

/**
 * The same parts from another start on: the first one is due then, and those that followed in step still do. What was given a day of
 * its own keeps it, as long as no month gets two parts by that.
 */
export function movedTo(start: string, rows: readonly Installment[]): Installment[] {
  const days = rows.map(({ payment_date }) => payment_date);
  const step = stepOf(days);
  const [first = ''] = days;

  /** A month that was too short for the day shortens it for that month only, or for all after it. */
  const isInStep = (day: string, before: string) =>
    day === monthsAfter(before, step) || day === monthsAfter(first, monthsBetween(first, before) + step);

  let payment_date = start;
  return rows.map((row, place) => {
    const before = days[place - 1];
    if (before !== undefined) {
      const isOnItsOwn =
        !isInStep(row.payment_date, before) && monthsBetween(payment_date, row.payment_date) > 0;
      payment_date = isOnItsOwn ? row.payment_date : monthsAfter(payment_date, step);
    }
    return { ...row, payment_date };
  });
}

/** Rows that somebody has changed, with the start that follows the first of them; without any it stays. */
export function changedRows(rows: Installment[]) {
  const starting_from = rows[0]?.payment_date;
  return { installments: rows, ...(starting_from && { starting_from }) };
}

export const sentInstallments = (rows: readonly Installment[]) =>
  rows.map((row) => ({ id: row.id, amount: amountOf(row) ?? 0, payment_date: row.payment_date }));

/** What is wrong with a plan that has no parts yet, but so many to be made. */
export const missingPlan = (count: number) =>
  count > 0 ? textKey('please generate installments') : textKey('you should create at least one installment');

type RowField = 'amount' | 'payment_date';

/** What the service calls a field of one row, and so do we. */
export const rowField = (place: number, field: RowField) => `installments[${place}].${field}`;

const perField = <Value>(
  rows: readonly Installment[],
  read: (row: Installment, field: RowField, name: string) => Value,
): Record<string, Value> =>
  Object.fromEntries(
    rows.flatMap((row, place) =>
      (['amount', 'payment_date'] as const).map((field) => {
        const name = rowField(place, field);
        return [name, read(row, field, name)];
      }),
    ),
  );

export const rowNames = (rows: readonly Installment[]) => perField(rows, (_, __, name) => [name]);

/** A past month would count as paid back. */
const isPast = (day: string) => day < thisMonth().from;

/** What is wrong with a day of a plan. */
export function dayFault(day: string | null) {
  if (!day) return MISSING;
  return isPast(day) ? textKey('Choose a day from this month on') : undefined;
}

/** When the first part was due, where that month is over. */
export function missedStart(rows: readonly Installment[]) {
  const [first] = rows.flatMap(({ payment_date }) => payment_date || []).sort();
  return first && isPast(first) ? first : undefined;
}

/** What can't be read as an amount, and wrong days; an empty amount counts as nothing. */
export const unreadable = (rows: readonly Installment[]) =>
  perField(rows, ({ amount, payment_date }, field) =>
    field === 'amount' ? numberFault(String(amount)) : dayFault(payment_date),
  );

/** What can't be read as an amount, and what is missing. */
export const incomplete = (rows: readonly Installment[]) =>
  perField(rows, (row, field) => {
    if (field === 'payment_date') return row.payment_date ? undefined : MISSING;
    return numberFault(String(row.amount)) ?? (isAmount(amountOf(row)) ? undefined : MISSING);
  });

const shown = (amount: number) => inOneAmount(withCents(amount));

/** Both sums where a plan pays back more or less than the loan. Nobody rounds its parts: each may differ by a cent. */
export function unlikeSums(rows: readonly Installment[], loan: number | undefined) {
  const total = rows.reduce((sum, row) => sum + (amountOf(row) ?? 0), 0);
  const isKnown = loan !== undefined && rows.every(({ amount }) => !isNoNumber(String(amount)));
  // Half a cent more, since fractions don't add up exactly.
  if (!isKnown || Math.abs(total - loan) < 0.01 * rows.length + 0.005) return undefined;
  return { total: shown(total), amount: shown(loan) };
}

const firstTitles = [
  textKey('1st installment'),
  textKey('2nd installment'),
  textKey('3rd installment'),
] as const;

export function titleOf(place: number, t: TFunction) {
  const title = firstTitles[place];
  return title ? t(title) : filledIn(t('{{number}}th installment'), { number: place + 1 });
}
