import { textKey } from '@/foundation/i18n';

export const PENDING = 2;

/** What has become of a request, under the numbers by which the service lists them. */
export const requestStatuses = [
  { value: PENDING, label: textKey('pending') },
  { value: 1, label: textKey('accepted') },
  { value: 0, label: textKey('rejected') },
];
