import { moneyFault } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';

export const MISSING = textKey('This Field is required');

/** What is wrong with an amount that must be there. */
export const amountFault = (typed: string) => (typed ? moneyFault(typed) : MISSING);
