import { type AdjustmentKind, DAYS, FIXED_AMOUNT, HOURS } from './adjustments';

interface Policy {
  id: string;
  name: string;
  factorId: string;
  value: number;
}

/** What the company gives or takes by a rule, so that nobody has to remember how much. */
export const policiesOf: Record<AdjustmentKind, Policy[]> = {
  bonus: [
    { id: '1', name: 'Feast bonus', factorId: FIXED_AMOUNT, value: 250 },
    { id: '2', name: 'A month without absence', factorId: DAYS, value: 1 },
  ],
  deduction: [
    { id: '1', name: 'Lost access card', factorId: FIXED_AMOUNT, value: 15 },
    { id: '2', name: 'Private phone calls', factorId: HOURS, value: 2 },
  ],
};
