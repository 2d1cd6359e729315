import { textKey } from '../../foundation/i18n';

export const PENDING = 2;

/** What has become of a request, under the numbers by which the service lists them. */
export const requestStatuses = [
  { id: PENDING, name: textKey('pending') },
  { id: 1, name: textKey('accepted') },
  { id: 0, name: textKey('rejected') },
];
