import type { ResultOf } from 'gql.tada';
import type { userPayslipQuery } from '@/api/documents/pay';
import { isAmount, withCents } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';

type Told = NonNullable<ResultOf<typeof userPayslipQuery>['usersPaySlip']>;

export interface Payslip extends Omit<Told, 'taxSettlement'> {
  /** Whatever the schema says, several may come in a list. */
  taxSettlement: Told['taxSettlement'] | Told['taxSettlement'][];
}

type Amount = number | string | null | undefined;
type Tone = 'earned' | 'taken';

interface Entry {
  label: string;
  /** Under the label. */
  note?: string;
  amount: string;
  tone?: Tone;
}

/** A line of its own, or a section: its title, its sum and its entries. */
export interface PayslipPart {
  /** Translation key. */
  title: string;
  look: 'line' | 'section' | 'plain section' | 'result';
  amount?: string;
  tone?: Tone;
  entries?: Entry[];
}

interface Penalty {
  reason: string | null;
  amount: Amount;
}

/** One line for each reason, in the order in which the reasons first come. */
export function combineSimilarKeys(penalties: readonly Penalty[]) {
  const sums = new Map<string | null, number>();
  for (const { reason, amount } of penalties) sums.set(reason, (sums.get(reason) ?? 0) + Number(amount));
  return [...sums].map(([reason, amount]) => ({ reason, amount }));
}

const sumOf = (entries: readonly { amount: Amount }[]) =>
  entries.reduce((sum, { amount }) => sum + Number(amount), 0);

/** All that a payslip tells, from the base salary down to what is paid. Names that the service knows are translated. */
export function payslipParts(payslip: Payslip, t: (key: string) => string): PayslipPart[] {
  const symbol = payslip.currency?.symbol ?? '';
  const spaced = (amount: Amount, sign: string | null = symbol) =>
    `${sign ?? ''} ${withCents(amount)}`.trim();
  const joined = (amount: Amount) => `${symbol}${withCents(amount)}`;
  const translated = (name: string | null) => (name ? t(name) : '--');

  const allowances = withoutGaps(payslip.allowances);
  const bonuses = withoutGaps(payslip.bonuses);
  const claims = withoutGaps(payslip.claims);
  const loans = withoutGaps(payslip.loans);
  const penalties = withoutGaps(payslip.penalties);
  const installments = withoutGaps(payslip.installments);
  const deductions = withoutGaps(payslip.deductions);
  const deductibles = withoutGaps(payslip.deductibles);
  const { overtime, social, medical, taxes, unpaid } = payslip;
  // Without any the list, or all of the record, may be empty.
  const settlements = withoutGaps([payslip.taxSettlement].flat()).filter(({ value }) => isAmount(value));

  const insurances = [
    { title: textKey('social insurance'), amount: social },
    { title: textKey('medical insurance'), amount: medical },
    { title: textKey('taxes'), amount: taxes },
  ].filter(({ amount }) => isAmount(amount));
  const hasExtras = bonuses.length + claims.length + allowances.length > 0 || isAmount(overtime);

  const earned = (title: string, entries: typeof allowances): PayslipPart => ({
    title,
    look: 'section',
    amount: spaced(sumOf(entries)),
    entries: entries.map(({ name, amount }) => ({
      label: name ?? '--',
      amount: withCents(amount),
      tone: 'earned',
    })),
  });

  const parts: (PayslipPart | false)[] = [
    { title: textKey('Base Salary'), look: 'line', amount: String(payslip.base_salary ?? '--') },
    allowances.length > 0 && earned(textKey('allowances'), allowances),
    bonuses.length > 0 && earned(textKey('bonuses'), bonuses),
    isAmount(overtime) && {
      title: textKey('overtime'),
      look: 'line',
      amount: withCents(overtime),
      tone: 'earned',
    },
    claims.length > 0 && {
      title: textKey('claims'),
      look: 'section',
      amount: spaced(sumOf(claims)),
      entries: claims.map(({ reason, amount }) => ({ label: reason ?? '--', amount: spaced(amount) })),
    },
    hasExtras && {
      title: textKey('gross salary'),
      look: 'line',
      amount: spaced(payslip.gross_salary),
      tone: 'earned',
    },
    loans.length > 0 && {
      title: textKey('loans'),
      look: 'plain section',
      entries: loans.map(({ name, amount, currencySymbol }) => ({
        label: translated(name),
        amount: spaced(amount, currencySymbol),
        tone: 'taken',
      })),
    },
    penalties.length > 0 && {
      title: textKey('penalties'),
      look: 'section',
      amount: spaced(sumOf(penalties)),
      entries: combineSimilarKeys(penalties).map(({ reason, amount }) => ({
        label: translated(reason),
        amount: joined(amount),
        tone: 'taken',
      })),
    },
    insurances.length > 0 && {
      title: textKey('insurances and taxes'),
      look: 'section',
      amount: spaced(sumOf(insurances)),
      entries: insurances.map(({ title, amount }) => ({
        label: t(title),
        amount: joined(amount),
        tone: 'taken',
      })),
    },
    installments.length > 0 && {
      title: textKey('installments'),
      look: 'section',
      amount: spaced(sumOf(installments)),
      entries: installments.map(({ loanName, amount, currencySymbol }) => ({
        label: translated(loanName),
        amount: spaced(amount, currencySymbol),
        tone: 'taken',
      })),
    },
    isAmount(unpaid) && {
      title: textKey('unpaid leaves'),
      look: 'line',
      amount: spaced(unpaid),
      tone: 'taken',
    },
    deductions.length + deductibles.length > 0 && {
      title: textKey('Other deductibles'),
      look: 'section',
      amount: spaced(sumOf([...deductions, ...deductibles])),
      entries: [
        ...deductions.map(({ name, amount }) => ({ label: translated(name), amount: spaced(amount) })),
        ...deductibles.map(({ name, amount }) => ({ label: translated(name), amount: joined(amount) })),
      ].map((entry) => ({ ...entry, tone: 'taken' })),
    },
    settlements.length > 0 && {
      title: textKey('tax settlements'),
      look: 'section',
      entries: settlements.map(({ start, end, year, value }) => ({
        label: year ?? '--',
        note: `${shownDate(start)} - ${shownDate(end)}`,
        amount: spaced(-Number(value)),
        tone: 'taken',
      })),
    },
    { title: textKey('net salary'), look: 'result', amount: joined(payslip.net_salary) },
  ];
  return parts.filter((part) => part !== false);
}
