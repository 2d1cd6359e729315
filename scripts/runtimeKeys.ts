import { LEAVE_STATUSES } from '../src/foundation/requests';

/** Keys that no source writes out, because the service sends them as data. */
export const runtimeKeys: readonly string[] = [
  // Kinds of accounts
  'Employee',
  'Office',
  ...Object.values(LEAVE_STATUSES),
];
