/*
 * Describes the built-in request types in one table and looks a type up by its id, with the
 * company's own leaves taking precedence. Other modules go by the flags instead of listing ids:
 * filing uses them to tell what needs a working day, and the overlap check to tell which requests
 * exclude each other. The names carry meaning too, since filing compares them with the reason why
 * somebody is off.
 */
import * as types from '@/foundation/requests';
import type { Company } from '../company';

type Balance = 'annual' | 'emergency' | 'sick' | 'permissions';

interface Kind {
  /** As the service names it in English. */
  name: string;
  /** What an accepted one takes from. */
  balance?: Balance;
  /** Leaves of whole days. */
  isLeave?: boolean;
  /**
   * Set instead of `isLeave`, not along with it, so a check for `isLeave` alone misses half days.
   */
  isHalfDay?: boolean;
  /** Takes the place of work. */
  isAbsence?: boolean;
  /** Some hours within a shift. */
  isPermission?: boolean;
}

/** A kind of leave that the company defined itself, with a balance of the same name. */
export interface CompanyLeave {
  /**
   * Shares one range of ids with the built-in types; if both have the same id, this leave wins in
   * `kindOf`.
   */
  id: string;
  name: string;
  /**
   * Not passed on by `kindOf`; whoever needs it has to read it from the company.
   */
  isPaid: boolean;
}

/**
 * Full and half days of a kind name the same balance and so use it up together. A day off is an
 * absence without being a leave or a half day.
 */
const kinds: Readonly<Record<string, Kind>> = {
  [types.NORMAL_LEAVES]: { name: 'Normal Leaves', balance: 'annual', isLeave: true, isAbsence: true },
  [types.PERMISSIONS]: { name: 'Permissions', balance: 'permissions', isPermission: true },
  [types.HOME]: { name: 'Work Remotely' },
  [types.OVERTIME]: { name: 'Overtime' },
  [types.EMERGENCY_LEAVES]: {
    name: 'Emergency Leaves',
    balance: 'emergency',
    isLeave: true,
    isAbsence: true,
  },
  [types.SICK_LEAVES]: { name: 'Sick Leaves', balance: 'sick', isLeave: true, isAbsence: true },
  [types.UNPAID_LEAVES]: { name: 'Unpaid Leaves', isLeave: true, isAbsence: true },
  [types.NORMAL_HALF_DAY]: { name: 'Normal Half Day', balance: 'annual', isHalfDay: true, isAbsence: true },
  [types.EMERGENCY_HALF_DAY]: {
    name: 'Emergency Half Day',
    balance: 'emergency',
    isHalfDay: true,
    isAbsence: true,
  },
  [types.EDIT_ATTENDANCE]: { name: 'Edit Attendance' },
  [types.BEREAVEMENT]: { name: 'Bereavement', isLeave: true, isAbsence: true },
  [types.MATERNITY_PATERNITY_LEAVE]: { name: 'Maternity_Paternity Leave', isLeave: true, isAbsence: true },
  [types.HAJJ_LEAVE]: { name: 'Hajj Leave', isLeave: true, isAbsence: true },
  [types.STUDY_LEAVE]: { name: 'Study Leave', isLeave: true, isAbsence: true },
  [types.SABBATICAL_LEAVE]: { name: 'Sabbatical Leave', isLeave: true, isAbsence: true },
  [types.MARRIAGE_LEAVE]: { name: 'Marriage Leave', isLeave: true, isAbsence: true },
  [types.IGNORE_ASSIGNMENT]: { name: 'Ignore Assignment' },
  [types.UNPAID_HALF_DAY]: { name: 'Unpaid Half Day', isHalfDay: true, isAbsence: true },
  [types.DAY_OFF]: { name: 'Day Off', isAbsence: true },
  [types.CHANGE_SHIFT]: { name: 'Change Shift' },
  [types.EXPENSE_CLAIM]: { name: 'Expense Claim' },
  [types.REQUEST_LOAN]: { name: 'Request Loan' },
  [types.In_Lieu_Of_Work_Day_Leave]: { name: 'In Lieu Of Work Day Leave', isLeave: true, isAbsence: true },
  [types.MILITARY_CALL_LEAVE]: { name: 'Military Call Leave', isLeave: true, isAbsence: true },
  [types.ADDITIONAL_SHIFT]: { name: 'Additional Shift' },
  [types.UNPAID_PERMISSIONS]: { name: 'Unpaid Permissions', isPermission: true },
  [types.OPEN_REQUEST]: { name: 'Open Request' },
  [types.WORK_INJURY_LEAVE]: { name: 'Work Injury Leave', isLeave: true, isAbsence: true },
  [types.OVERTIME_PERMISSION]: { name: 'Overtime Permission' },
};

/**
 * Only built-in types; those of a company have to be added by the caller, as `allowedTypes` does.
 * Keys that are whole numbers come out in ascending order, whatever their order in the table.
 */
export const kindIds = Object.keys(kinds);

/**
 * In the same order as `kindIds`, so equal positions belong together.
 */
export const kindNames = Object.values(kinds).map(({ name }) => name);

/** What the service knows of a request type. */
export function kindOf(company: Company, typeId: string): Kind | undefined {
  const ownLeave = company.ownLeaves.find(({ id }) => id === typeId);
  // An own leave always counts as one of whole days and comes back without a `balance`. An id that
  // is known to neither gives undefined.
  return ownLeave ? { name: ownLeave.name, isLeave: true, isAbsence: true } : kinds[typeId];
}
