import * as types from '@/foundation/requests';

const purposes: Partial<Record<string, string>> = {
  [types.PERMISSIONS]: 'Permission',
  [types.UNPAID_PERMISSIONS]: 'Permission',
  [types.HOME]: 'Home',
  [types.NORMAL_HALF_DAY]: 'HalfDay',
  [types.UNPAID_HALF_DAY]: 'HalfDay',
  [types.OVERTIME_PERMISSION]: 'OverTime',
};

const leaves: readonly string[] = [
  types.NORMAL_LEAVES,
  types.UNPAID_LEAVES,
  types.SICK_LEAVES,
  types.DAY_OFF,
  ...types.CUSTOM_LEAVES,
];

/** What a type of request wants of somebody's shifts, as the service calls it. */
export const applicableFor = (type: string) => (leaves.includes(type) ? 'Leave' : purposes[type]);

/** What the form has to know of a type beside its id. */
export interface RequestKind {
  type: string;
  /** The company has defined this leave itself: its id says nothing. */
  isCompanyLeave: boolean;
  /** From a first to a last day; the others are for one day. */
  isRange: boolean;
  purpose?: string;
  /** Tied to one shift of the day. */
  needsShift: boolean;
}

export function requestKind(type: string, isCompanyLeave = false): RequestKind {
  const purpose = isCompanyLeave ? 'Leave' : applicableFor(type);
  return {
    type,
    isCompanyLeave,
    isRange: purpose === 'Leave' || type === types.OPEN_REQUEST,
    purpose,
    needsShift: purpose !== undefined && type !== types.DAY_OFF,
  };
}

export const halfDays: readonly string[] = [types.NORMAL_HALF_DAY, types.UNPAID_HALF_DAY];

/** What a planned leave or half day is called where it comes without notice. */
export const emergencies: Partial<Record<string, string>> = {
  [types.NORMAL_LEAVES]: types.EMERGENCY_LEAVES,
  [types.NORMAL_HALF_DAY]: types.EMERGENCY_HALF_DAY,
};

export const permissions: readonly string[] = [types.PERMISSIONS, types.UNPAID_PERMISSIONS];

/** To work less or more than a shift has: at night they are for the one that somebody is in. */
export const changesOfHours: readonly string[] = [...permissions, types.OVERTIME_PERMISSION];

export const shiftChanges: readonly string[] = [types.CHANGE_SHIFT, types.ADDITIONAL_SHIFT];

/** Leaves of which somebody on flexible hours can take some hours of one day. */
export const takesHours = ({ type, isCompanyLeave }: RequestKind) =>
  isCompanyLeave || [types.NORMAL_LEAVES, types.UNPAID_LEAVES, types.SICK_LEAVES].some((id) => id === type);
