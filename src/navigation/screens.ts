import { textKey } from '../foundation/i18n';
import { onDemand } from './onDemand';
import { planned } from './PlannedScreen';

// The screens of the signed-in application, by feature. A feature's code is loaded when one of them opens:
//
//   export const BreakScreen = onDemand(async () => (await import('../screens/attendance')).BreakScreen);
//
// What isn't built yet stands as `planned` with its title.

// Attendance, roster and check-ins
export const MiniRoster = onDemand(async () => (await import('../screens/attendance')).MiniRoster);
export const FlexEmployeeScheduleScreen = onDemand(
  async () => (await import('../screens/attendance')).FlexEmployeeScheduleScreen,
);
export const BreakScreen = onDemand(async () => (await import('../screens/attendance')).BreakScreen);
export const RosterScreen = planned(textKey('roster'));
export const QuickBreakRoster = planned(textKey('breaks'));
export const SmartRosterInitialScreen = planned(textKey('smart roster'));
export const SmartRosterScreen = planned(textKey('smart roster'));
export const RosterVerifyUser = planned();
export const CheckInsScreen = onDemand(async () => (await import('../screens/check-ins')).CheckInsScreen);
export const OpenCheckInsScreen = onDemand(
  async () => (await import('../screens/check-ins')).OpenCheckInsScreen,
);

// Profile, history and dashboards
export const DashboardScreen = planned(textKey('schedule history'));
export const EmpProfileScreen = planned(textKey('schedule history'));
export const HistoryLogsScreen = planned();
export const Dashboard = planned(textKey('dashboard'));
export const DashBoardCardDetailsScreen = planned();

// Requests
export const SelfRequestsScreen = planned(textKey('my requests'));
export const HrRequestsScreen = planned(textKey('inbound requests'));
export const RequestOnBehalfScreen = planned(textKey('new request'));
export const SignInRecordScreen = planned(textKey('new record'));

// Employees, schedules and assignments
export const AllEmployeesScreen = planned(textKey('employees'));
export const EmployeeDetailsScreen = planned();
export const EmployeeDirectory = planned(textKey('employee directory'));
export const EmployeeFormScreen = planned(textKey('add new employee'));
export const ScheduleScreen = planned(textKey('my assignments'));
export const AssignmentScreen = planned(textKey('assignments'));
export const AssignmentFormScreen = planned(textKey('new assignment'));
export const AssignmentPreview = planned();
export const ChangeShiftScreen = planned(textKey('change shifts'));
export const WorkSchedules = planned(textKey('employee schedule'));
export const NewWorkScheduleForm = planned();
export const DraftSchedule = planned();
export const DraftSchedulesList = planned();
export const ShiftFromScreen = planned();

// Pay, penalties, claims, loans and petty cash
export const SelfPenaltiesScreen = planned(textKey('my penalties'));
export const HrPenaltiesScreen2 = planned(textKey('employees penalties'));
export const AdjustmentsScreen = planned(textKey('adjustments'));
export const AddBonusScreen = planned(textKey('adjustments'));
export const PayRollScreen = planned(textKey('payroll'));
export const SelfClaimRequestListScreen2 = planned(textKey('my claims'));
export const SelfClaimRequestFormScreen = planned();
export const EmployeeClaimRequestListScreen = planned(textKey('employee claims'));
export const SelfLoanRequestListScreen = planned(textKey('my loans'));
export const SelfLoanRequestFormScreen = planned();
export const EmployeeLoanRequestListScreen = planned(textKey('loan requests'));
export const EmployeeLoanRequestFormScreen = planned();
export const MyPettyCash = planned(textKey('petty cash'));

// Workplace services
export const Notifications = planned(textKey('notifications'));
export const AnnouncementsListScreen = planned(textKey('announcements'));
export const AnnouncementsFormScreen = planned();
export const AssetsListScreen = planned(textKey('my assets'));
export const TasksList = planned(textKey('tasks'));
export const TaskForm = planned();
export const ClientSubscriptionScreen = planned(textKey('subscription info'));
export const SelfHrLetterRequestsListScreen = planned(textKey('hr documents'));
export const SelfHrLetterRequestsFormScreen = planned();

// The menu itself and the accounts
export { AddAccountScreen } from './login/AddAccountScreen';
export { ForgotPasswordScreen } from './login/ForgotPasswordScreen';
export { MenueScreen } from './menu/MenueScreen';
