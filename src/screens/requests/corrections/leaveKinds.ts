import { textKey } from '@/foundation/i18n';
import {
  CUSTOM_LEAVES,
  EMERGENCY_HALF_DAY,
  EMERGENCY_LEAVES,
  NORMAL_HALF_DAY,
  NORMAL_LEAVES,
  UNPAID_HALF_DAY,
  UNPAID_LEAVES,
} from '@/foundation/requests';
import type { leavePayments } from '../choices';

/** How the half of a day without work is booked, by the request type that would ask for it. */
export const halfDayPayments = [
  { value: NORMAL_HALF_DAY, label: textKey('annual') },
  { value: EMERGENCY_HALF_DAY, label: textKey('emergency') },
  { value: UNPAID_HALF_DAY, label: textKey('unpaid') },
] as const;

const wholeDays = {
  [NORMAL_HALF_DAY]: NORMAL_LEAVES,
  [EMERGENCY_HALF_DAY]: EMERGENCY_LEAVES,
  [UNPAID_HALF_DAY]: UNPAID_LEAVES,
};

/** Half a day can be booked as what the employee may take as a whole one. */
export const halvesFor = (leaveTypes: readonly { id: string | null }[]) =>
  halfDayPayments.filter(({ value }) => leaveTypes.some(({ id }) => id === wholeDays[value]));

export type LeavePayment = (typeof leavePayments)[number]['value'];

export type DayType = 'normal' | '1st_half' | '2nd_half';

export const isHalf = (dayType: DayType) => dayType !== 'normal';

/** Of the leaves only these are paid or not by choice. */
export const isCustomLeave = (leaveType: string | null) => CUSTOM_LEAVES.includes(leaveType ?? '');
