import { textKey } from '@/foundation/i18n';

/** Where somebody works who isn't at the office. */
export const remotePlaces = [
  { value: 'home', label: textKey('from_home') },
  { value: 'field', label: textKey('from field') },
] as const;

export const leavePayments = [
  { value: 'paid', label: textKey('paid') },
  { value: 'unpaid', label: textKey('unpaid') },
] as const;
