import { inMoney } from '@/foundation/amounts';

/** Whose loan a question is about, and which one: somebody may have asked for several. */
export const loanSubject = (
  whose: string | null | undefined,
  { name, amount }: { name: string | null; amount: number | null },
) => [whose, name, amount === null ? null : inMoney(amount, null)] as const;
