/*
 * Decides which request types a form offers, and reports separately which special types the
 * service has. `getReqData` filters the same list in one of two ways, by whether a new request is
 * made or a day's attendance is edited. The flags come from the list before filtering, so a type
 * can be missing from the options and still be flagged.
 */
import {
  ADDITIONAL_SHIFT,
  CHANGE_SHIFT,
  DAY_OFF,
  EDIT_ATTENDANCE,
  EMERGENCY_HALF_DAY,
  EMERGENCY_LEAVES,
  EXPENSE_CLAIM,
  HOME,
  IGNORE_ASSIGNMENT,
  NORMAL_HALF_DAY,
  NORMAL_LEAVES,
  OPEN_REQUEST,
  OVERTIME,
  OVERTIME_PERMISSION,
  PERMISSIONS,
  REQUEST_LOAN,
  UNPAID_HALF_DAY,
  UNPAID_LEAVES,
  UNPAID_PERMISSIONS,
} from './requests';
import { withoutGaps } from './withoutGaps';

interface RequestType {
  id?: string | null;
}

const leftOut: readonly string[] = [EMERGENCY_LEAVES, EMERGENCY_HALF_DAY];

/**
 * `EMERGENCY_LEAVES` is absent, unlike in `leftOut`: a day can be edited into one. An id that is
 * not listed here counts as a whole day, so a new type that is none must be added.
 */
const leftOutOfEditAttendance: readonly string[] = [
  PERMISSIONS,
  UNPAID_PERMISSIONS,
  OVERTIME,
  OVERTIME_PERMISSION,
  REQUEST_LOAN,
  HOME,
  ADDITIONAL_SHIFT,
  CHANGE_SHIFT,
  DAY_OFF,
  EDIT_ATTENDANCE,
  IGNORE_ASSIGNMENT,
  OPEN_REQUEST,
  EXPENSE_CLAIM,
  EMERGENCY_HALF_DAY,
  NORMAL_HALF_DAY,
  UNPAID_HALF_DAY,
];

/** Whether a day can be written down as that, whatever it was written down as before. */
export const isForWholeDays = (id: string | null) => !leftOutOfEditAttendance.includes(id ?? '');

interface RequestFlags {
  isEmgNormal: boolean;
  isEmgHalf: boolean;
  /** From here on only when a day's attendance is edited. */
  isHome?: boolean;
  isUnpaidLeave?: boolean;
  isNormalLeave?: boolean;
  isUnpaidHalf?: boolean;
  isNormalHalf?: boolean;
}

/** The request types to choose from, and which types the service offers at all. */
export function getReqData<Type extends RequestType>(types: readonly (Type | null)[], kind?: 'edit_att') {
  // Gaps go first, since both helpers below read `id` straight from each entry.
  const offered = withoutGaps(types);
  const offers = (id: string) => offered.some((type) => type.id === id);
  // Types without an id stay, as no list can name them.
  const without = (ids: readonly string[]) => offered.filter(({ id }) => !id || !ids.includes(id));

  const reqFlags: RequestFlags = {
    isEmgNormal: offers(EMERGENCY_LEAVES),
    isEmgHalf: offers(EMERGENCY_HALF_DAY),
  };
  // For ids 1, 5 and 9 this offers only 1, with both flags true. Editing attendance would offer 1
  // and 5.
  if (kind !== 'edit_att') return { availableRequestsOptions: without(leftOut), reqFlags };

  return {
    availableRequestsOptions: without(leftOutOfEditAttendance),
    reqFlags: {
      ...reqFlags,
      isHome: offers(HOME),
      isUnpaidLeave: offers(UNPAID_LEAVES),
      isNormalLeave: offers(NORMAL_LEAVES),
      isUnpaidHalf: offers(UNPAID_HALF_DAY),
      isNormalHalf: offers(NORMAL_HALF_DAY),
    },
  };
}
