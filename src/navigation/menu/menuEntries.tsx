/*
 * Holds the menu's entries as one fixed list and picks from it what a given user is offered. An
 * entry has to pass its own gate, by rights and by facts about the user, and must not already be
 * one of that user's tabs. The list is built once, when the module loads, while the gates are
 * evaluated anew for each call of `menuEntriesFor`. Filtering keeps the order, so the place of an
 * entry in the list is its place in the menu.
 */
import type { ReactNode } from 'react';
import { Edit2 } from '@/components/icons/actions';
import { AddCalendar, AnnouncementsIcon, Building, CheckinsIcon } from '@/components/icons/menu';
import { MyRequestsIcon } from '@/components/icons/tabs';
import { openInMenu } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { isFlexible, isSharedDevice } from '@/state/profileFacts';
import type { UserProfile } from '@/state/types';
import { rendertabs, type TabKey } from '../rendertabs';
import { type Gate, isOpenTo } from './gate';
import * as Icon from './icons';

/**
 * Being a `Gate` itself, an entry is handed whole to `isOpenTo`, which reads only `rights`,
 * `allowBP` and `when`. An entry with none of the three would be offered to everybody.
 */
interface MenuEntry extends Gate {
  /** Translation key. */
  label: string;
  /**
   * Optional, as the two roster entries have none.
   */
  icon?: ReactNode;
  onPress: () => void;
  /** Left out for whoever has the feature as a tab. */
  tab?: TabKey;
}

/**
 * Ignores case, so 'Employee' and 'employee' both count. A user without a type is no employee.
 */
const isEmployee = ({ user_type }: UserProfile) => user_type?.toLowerCase() === 'employee';

/** Everything that the menu can offer, in its order. */
const entries: MenuEntry[] = [
  {
    label: textKey('my penalties'),
    rights: [PRIVILEGES.VIEW_PENALTIES],
    icon: <Icon.PersonMinusIcon />,
    onPress: () => openInMenu('Penalties'),
  },
  {
    label: textKey('my petty cash'),
    rights: [PRIVILEGES.VIEW_PETTY_CASH_BALANCE_LIST],
    icon: <Icon.PersonMinusIcon />,
    // Opens the same screen as 'petty cash' further down and needs the same right. Someone with
    // the right and at least one petty cash sees both entries.
    onPress: () => openInMenu('PettyCash'),
  },
  {
    label: textKey('my requests'),
    rights: [PRIVILEGES.VIEW_REQUESTS],
    tab: 'MyRequests',
    icon: <MyRequestsIcon color="#2764AC" />,
    onPress: () => openInMenu('RequestsStack'),
  },
  {
    label: textKey('inbound requests'),
    rights: [PRIVILEGES.VIEW_EMPLOYEE_REQUESTS],
    allowBP: true,
    tab: 'HrRequests',
    icon: <Icon.EnvelopeIcon />,
    // `allowBP` only replaces the right. A business partner who has `HrRequests` as a tab still
    // doesn't get this entry.
    onPress: () => openInMenu('HrRequestsStack'),
  },
  {
    label: textKey('breaks'),
    rights: [PRIVILEGES.TAKE_BREAKS],
    // Asked in addition to the right: whoever may take breaks but works flexible hours gets no
    // entry.
    when: (user) => !isFlexible(user),
    icon: <Icon.CoffeeIcon />,
    onPress: () => openInMenu('Break'),
  },
  {
    label: textKey('open Check-ins'),
    rights: [PRIVILEGES.SEND_OPEN_CHECK_IN],
    icon: <CheckinsIcon />,
    onPress: () => openInMenu('OpenCheck-ins'),
  },
  {
    label: textKey('Check-ins'),
    // No right is involved, only the attendance profile; without a profile the entry is left out.
    // 'open Check-ins' above is independent of this and goes by a right.
    when: ({ attendance_profile }) => Boolean(attendance_profile?.allow_multiple_check_ins),
    icon: <CheckinsIcon />,
    onPress: () => openInMenu('Check-ins'),
  },
  {
    label: textKey('Employee Claims'),
    rights: [PRIVILEGES.VIEW_EMPLOYEE_CLAIMS],
    allowBP: true,
    icon: <Icon.CoinLeavingIcon />,
    onPress: () => openInMenu('EmployeeClaimRequestsStack'),
  },
  {
    label: textKey('My Claims'),
    rights: [PRIVILEGES.APPLY_FOR_CLAIM_REQUESTS],
    icon: <Icon.WalletIcon />,
    onPress: () => openInMenu('SelfClaimRequestsStack'),
  },
  {
    label: textKey('employees penalties'),
    rights: [PRIVILEGES.VIEW_EMPLOYEE_PENALTIES],
    allowBP: true,
    icon: <Icon.PersonMinusIcon />,
    onPress: () => openInMenu('HrPenaltiesStack'),
  },
  {
    label: textKey('my assignments'),
    rights: [PRIVILEGES.VIEW_ASSIGNMENTS_DEFAULT_PRIVILEGE],
    when: isEmployee,
    icon: <Icon.ClipboardIcon />,
    // The right alone is not enough: a user of type 'owner' who holds it gets no entry, since
    // `isEmployee` must hold too.
    onPress: () => openInMenu('Schedule'),
  },
  {
    label: textKey('employee directory'),
    rights: [PRIVILEGES.VIEW_EMPLOYEE_DIRECTORY_IN_MY_DEPARTMENT],
    allowBP: true,
    icon: <Icon.ListIcon />,
    onPress: () => openInMenu('EmployeeDirectory'),
  },
  {
    label: textKey('petty cash'),
    rights: [PRIVILEGES.VIEW_PETTY_CASH_BALANCE_LIST],
    // An empty or absent list hides the entry even from those who hold the right.
    when: ({ userPettyCash }) => Boolean(userPettyCash?.length),
    icon: <Icon.PersonMinusIcon />,
    onPress: () => openInMenu('PettyCash'),
  },
  {
    label: textKey('roster'),
    when: isSharedDevice,
    // Has no rights, so being a shared device is the whole condition, here and for 'Smart roster'.
    onPress: () => openInMenu('RosterScreen'),
  },
  {
    label: textKey('Smart roster'),
    when: isSharedDevice,
    onPress: () => openInMenu('SmartRosterStack'),
  },
  {
    label: textKey('assignments'),
    rights: [
      PRIVILEGES.VIEW_EMPLOYEE_ASSIGNMENTS,
      PRIVILEGES.VIEW_ASSIGNMENTS_IN_MY_OFFICE,
      PRIVILEGES.VIEW_ASSIGNMENTS_IN_OTHER_OFFICES,
      PRIVILEGES.VIEW_ASSIGNMENTS_IN_MY_DEPARTMENT,
      PRIVILEGES.VIEW_ASSIGNMENTS_IN_OTHER_DEPARTMENTS,
    ],
    allowBP: true,
    // Holds for business partners as well, because `allowBP` lifts only the rights. With the two
    // entries above, this makes 'roster' and 'assignments' exclude each other.
    when: (user) => !isSharedDevice(user),
    icon: <Icon.ClipboardIcon />,
    onPress: () => openInMenu('AssignmentsScreen'),
  },
  {
    label: textKey('adjustments'),
    rights: [PRIVILEGES.VIEW_EMPLOYEE_BONUSES_DEDUCTIONS],
    allowBP: true,
    icon: <Edit2 color="#E68600" />,
    onPress: () => openInMenu('AdjustmentsStack'),
  },
  {
    label: textKey('My Loans'),
    rights: [PRIVILEGES.REQUEST_CANCEL_LOAN],
    icon: <Icon.CardIcon />,
    onPress: () => openInMenu('SelfLoanRequestsStack'),
  },
  {
    label: textKey('Loan Requests'),
    rights: [PRIVILEGES.VIEW_LOAN_REQUEST],
    allowBP: true,
    icon: <Icon.CardIcon color="#0CB4B4" />,
    onPress: () => openInMenu('EmployeeLoanRequestsStack'),
  },
  {
    label: textKey('Payroll'),
    rights: [PRIVILEGES.VIEW_PAYROLL],
    icon: <Icon.CoinIcon />,
    onPress: () => openInMenu('PayRollScreen'),
  },
  {
    label: textKey('my adjustments'),
    when: isEmployee,
    icon: <Edit2 />,
    // Offered to employees whatever their rights, and to a business partner only if they are an
    // employee too.
    onPress: () => openInMenu('MyAdjustmentsScreen', { isMyAdjustments: true }),
  },
  {
    label: textKey('Announcements'),
    rights: [PRIVILEGES.VIEW_COMPANY_ANNOUNCEMENT],
    allowBP: true,
    icon: <AnnouncementsIcon />,
    onPress: () => openInMenu('AnnouncementsStack'),
  },
  {
    label: textKey('my assets'),
    rights: [PRIVILEGES.VIEW_MY_ASSETS, PRIVILEGES.SUBMIT_ASSET_REQUEST, PRIVILEGES.VIEW_MY_ASSET_REQUEST],
    icon: <Building />,
    // Any one of the three rights opens the whole stack.
    onPress: () => openInMenu('AssetsStack'),
  },
  {
    label: textKey('tasks'),
    rights: [PRIVILEGES.VIEW_TASKS, PRIVILEGES.VIEW_MY_TASKS],
    allowBP: true,
    icon: <Icon.PersonMinusIcon />,
    onPress: () => openInMenu('Tasks'),
  },
  {
    label: textKey('work schedules'),
    rights: [
      PRIVILEGES.VIEW_EMPLOYEE_SCHEDULES,
      PRIVILEGES.PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS,
      PRIVILEGES.PLAN_NEW_SCHEDULES_FOR_MANAGED_TEAMS_AND_MANAGED_EMPLOYEES,
    ],
    allowBP: true,
    icon: <AddCalendar color="#0CB4B4" />,
    onPress: () => openInMenu('WorkSchedulesStack'),
  },
  {
    label: textKey('subscription info'),
    rights: [PRIVILEGES.ACCESS_SUBSCRIPTION_INFORMATION_AS_A_CLIENT],
    allowBP: true,
    icon: <Icon.QuestionIcon />,
    onPress: () => openInMenu('ClientSubscriptionInfoStack'),
  },
  {
    label: textKey('hr documents'),
    rights: [PRIVILEGES.VIEW_MY_LETTERS],
    icon: <Icon.LetterIcon />,
    onPress: () => openInMenu('SelfHrLetterRequestsStack'),
  },
];

/** What the menu offers this user. */
export function menuEntriesFor(user: UserProfile) {
  // Worked out once per call, not per entry. Which tabs a user gets depends on the user, so the
  // right to view requests may bring a menu entry for one employee and a tab for another.
  const tabs = rendertabs(user);
  return entries.filter((entry) => isOpenTo(user, entry) && !(entry.tab && tabs.includes(entry.tab)));
}
