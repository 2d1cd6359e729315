import { NO_NUMBER, plainNumber } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';

export const MISSING = textKey('This Field is required');

/** What is wrong with an amount that must be there. */
export function amountFault(typed: string) {
  if (!typed) return MISSING;
  return plainNumber(typed) === undefined ? NO_NUMBER : undefined;
}
