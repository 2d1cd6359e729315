import { createStack } from './createStack';
import {
  adjustments,
  assignments,
  attendance,
  checkIns,
  directory,
  employeeForm,
  notifications,
  pay,
  penalties,
  pettyCash,
  profile,
  requests,
  roster,
  shiftForm,
} from './features';
import { AddAccountScreen } from './login/AddAccountScreen';
import { ForgotPasswordScreen } from './login/ForgotPasswordScreen';
import { MenueScreen } from './menu/MenueScreen';
import type { MenuRoutes } from './routes';
import { screen } from './screen';
import * as Stack from './stacks';

/** The stack behind the menu tab: the menu and nearly every feature. */
export const MenueDrawer = createStack<MenuRoutes>(
  {
    MenueScreen,
    SelfClaimRequestsStack: Stack.SelfClaimRequestsStack,
    Profile: screen(profile, 'DashboardScreen'),
    Penalties: screen(penalties, 'SelfPenaltiesScreen'),
    HrRequestsStack: Stack.HrRequestsStack,
    HrPenaltiesStack: Stack.HrPenaltiesStack,
    AllEmployeeStack: Stack.AllEmployeeStack,
    Notifications: screen(notifications, 'Notifications'),
    Break: screen(attendance, 'BreakScreen'),
    EmployeeDirectory: screen(directory, 'EmployeeDirectory'),
    EmployeeClaimRequestsStack: Stack.EmployeeClaimRequestsStack,
    RosterScreen: screen(roster, 'RosterScreen'),
    'Check-ins': screen(checkIns, 'CheckInsScreen'),
    'OpenCheck-ins': screen(checkIns, 'OpenCheckInsScreen'),
    SmartRosterStack: Stack.SmartRosterStack,
    Schedule: screen(assignments, 'MyAssignmentsScreen'),
    PettyCash: screen(pettyCash, 'MyPettyCash'),
    QuickBreakRoster: screen(roster, 'QuickBreakRoster'),
    EmployeeSchedule: screen(attendance, 'MiniRoster'),
    AttendanceLogsStack: Stack.AttendanceLogsStack,
    RequestRoster: Stack.RequestRosterStack,
    AssignmentFormScreen: screen(assignments, 'AssignmentFormScreen'),
    EmployeeFormScreen: screen(employeeForm, 'EmployeeFormScreen'),
    AssignmentPreview: screen(assignments, 'AssignmentPreview'),
    AssignmentsScreen: screen(assignments, 'AssignmentsScreen'),
    AdjustmentsStack: Stack.AdjustmentsStack,
    SelfLoanRequestsStack: Stack.SelfLoanRequestsStack,
    EmployeeLoanRequestsStack: Stack.EmployeeLoanRequestsStack,
    PayRollScreen: screen(pay, 'PayRollScreen'),
    MyAdjustmentsScreen: screen(adjustments, 'AdjustmentsScreen'),
    AddAccountScreen,
    ForgotPasswordScreen,
    RequestsStack: Stack.RequestsStack,
    EmpProfile: screen(profile, 'EmpProfileScreen'),
    ChangeShiftScreen: screen(shiftForm, 'ChangeShiftScreen'),
    'Sign in Record': screen(requests, 'SignInRecordScreen'),
    RequestOnBehalfScreen: screen(requests, 'RequestOnBehalfScreen'),
    addNew: screen(adjustments, 'AddBonusScreen'),
    AnnouncementsStack: Stack.AnnouncementsStack,
    AssetsStack: Stack.AssetsStack,
    Tasks: Stack.TasksStack,
    WorkSchedulesStack: Stack.WorkSchedulesStack,
    ClientSubscriptionInfoStack: Stack.ClientSubscriptionInfoStack,
    SelfHrLetterRequestsStack: Stack.SelfHrLetterRequestsStack,
  },
  'card',
);
