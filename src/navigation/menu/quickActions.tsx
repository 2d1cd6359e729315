/*
 * Lists what a user can create from the round button and filters it for that user. An action has
 * to pass its gate, and one marked `addsEmployee` also needs the company's consent, even for a
 * business partner. Pressing an action opens its screen through `openAlone`, with parameters where
 * one screen serves several actions.
 */
import type { ReactNode } from 'react';
import { MyRequestsIcon } from '@/components/icons/tabs';
import { openAlone } from '@/components/navigate';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import type { UserProfile } from '@/state/types';
import { type Gate, isOpenTo } from './gate';
import * as Icon from './icons';

export interface QuickAction extends Gate {
  /** Translation key. */
  label: string;
  /**
   * Required, unlike in the menu.
   */
  icon: ReactNode;
  onPress: () => void;
  /** Needs a company that may still grow. */
  addsEmployee?: boolean;
}

/**
 * Given to icons whose own default differs; the shift, sign-in and new employee icons already have
 * this colour.
 */
const blue = '#009EFB';
/**
 * One element can stand in several actions, as React elements are never changed once created.
 */
const requestIcon = <MyRequestsIcon color={blue} />;
const coinIcon = <Icon.CoinIcon color={blue} />;

/** What can be created from anywhere, in the order of the list. */
const actions: QuickAction[] = [
  {
    label: textKey('New Assignment'),
    rights: [
      PRIVILEGES.ADD_EDIT_DELETE_EMPLOYEE_ASSIGNMENTS,
      PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_OFFICE,
      PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_OFFICES,
      PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_MY_DEPARTMENT,
      PRIVILEGES.ADD_EDIT_DELETE_ASSIGNMENTS_IN_OTHER_DEPARTMENTS,
    ],
    allowBP: true,
    icon: <Icon.ClipboardIcon color={blue} />,
    onPress: () => openAlone('AssignmentFormScreen'),
  },
  {
    label: textKey('change shifts'),
    rights: [PRIVILEGES.CHANGE_SHIFT],
    allowBP: true,
    icon: <Icon.ChangeShiftIcon />,
    onPress: () => openAlone('ChangeShiftScreen', { isRequest: false, isChangeShift: true }),
  },
  {
    label: textKey('New Sign-in record'),
    rights: [PRIVILEGES.SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES],
    allowBP: true,
    icon: <Icon.EnterIcon />,
    onPress: () => openAlone('Sign in Record'),
  },
  {
    label: textKey('Request On Behalf'),
    rights: [PRIVILEGES.SUBMIT_REQUEST_ON_BEHALF_OF_EMPLOYEES],
    allowBP: true,
    icon: requestIcon,
    onPress: () => openAlone('RequestOnBehalfScreen', { onBehalf: true }),
  },
  {
    label: textKey('New Request'),
    rights: [PRIVILEGES.APPLY_FOR_REQUESTS],
    icon: requestIcon,
    // Same screen as 'Request On Behalf', told apart by `onBehalf`. Without `allowBP`, a business
    // partner needs the right itself.
    onPress: () => openAlone('RequestOnBehalfScreen', { onBehalf: false }),
  },
  {
    label: textKey('New Deduction'),
    rights: [PRIVILEGES.ADD_EDIT_DELETE_BONUSES_DEDUCTIONS],
    allowBP: true,
    icon: coinIcon,
    // Deduction and bonus share a right and a screen; `isBonus` alone separates them.
    onPress: () => openAlone('addNew', { isBonus: false, editForm: false }),
  },
  {
    label: textKey('New Bonus'),
    rights: [PRIVILEGES.ADD_EDIT_DELETE_BONUSES_DEDUCTIONS],
    allowBP: true,
    icon: coinIcon,
    onPress: () => openAlone('addNew', { isBonus: true, editForm: false }),
  },
  {
    label: textKey('Add new employee'),
    rights: [PRIVILEGES.ADD_EDIT_DELETE_EMPLOYEES],
    allowBP: true,
    addsEmployee: true,
    icon: <Icon.PersonPlusIcon size={20} />,
    onPress: () => openAlone('EmployeeFormScreen'),
  },
];

/** What this user can create; `canAddNewEmployee` is the company's word. */
export const quickActionsFor = (user: UserProfile, canAddNewEmployee: boolean) =>
  actions.filter((action) => isOpenTo(user, action) && (canAddNewEmployee || !action.addsEmployee));
