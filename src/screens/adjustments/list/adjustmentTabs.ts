import { textKey } from '@/foundation/i18n';

/** By whether they are of bonuses. */
export const adjustmentTabs = [
  { value: true, label: textKey('bonus') },
  { value: false, label: textKey('deductions') },
];
