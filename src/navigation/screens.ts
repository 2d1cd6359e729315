import {
  adjustments,
  announcements,
  assets,
  assignments,
  attendance,
  board,
  checkIns,
  claims,
  dashboard,
  directory,
  employeeForm,
  letters,
  loans,
  notifications,
  pay,
  penalties,
  pettyCash,
  profile,
  requests,
  roster,
  schedules,
  shiftForm,
  subscription,
  tasks,
} from './features';
import { onDemand } from './onDemand';

// The screens of the signed-in application, by feature. A feature names its screens in a file `screens.ts`, and their code
// is loaded when one of them first opens:
//
//   export const BreakScreen = onDemand(async () => (await attendance()).BreakScreen);

// Attendance, roster and check-ins
export const MiniRoster = onDemand(async () => (await attendance()).MiniRoster);
export const FlexEmployeeScheduleScreen = onDemand(
  async () => (await attendance()).FlexEmployeeScheduleScreen,
);
export const BreakScreen = onDemand(async () => (await attendance()).BreakScreen);
export const RosterScreen = onDemand(async () => (await roster()).RosterScreen);
export const QuickBreakRoster = onDemand(async () => (await roster()).QuickBreakRoster);
export const SmartRosterInitialScreen = onDemand(async () => (await roster()).SmartRosterInitialScreen);
export const SmartRosterScreen = onDemand(async () => (await roster()).SmartRosterScreen);
export const RosterVerifyUser = onDemand(async () => (await roster()).RosterVerifyUser);
export const CheckInsScreen = onDemand(async () => (await checkIns()).CheckInsScreen);
export const OpenCheckInsScreen = onDemand(async () => (await checkIns()).OpenCheckInsScreen);

// Profile, history and dashboards
export const DashboardScreen = onDemand(async () => (await profile()).DashboardScreen);
export const EmpProfileScreen = onDemand(async () => (await profile()).EmpProfileScreen);
export const HistoryLogsScreen = onDemand(async () => (await dashboard()).HistoryLogsScreen);
export const Dashboard = onDemand(async () => (await dashboard()).Dashboard);
export const DashBoardCardDetailsScreen = onDemand(
  async () => (await dashboard()).DashBoardCardDetailsScreen,
);

// Requests
export const SelfRequestsScreen = onDemand(async () => (await requests()).SelfRequestsScreen);
export const HrRequestsScreen = onDemand(async () => (await requests()).HrRequestsScreen);
export const RequestOnBehalfScreen = onDemand(async () => (await requests()).RequestOnBehalfScreen);
export const SignInRecordScreen = onDemand(async () => (await requests()).SignInRecordScreen);

// Employees, schedules and assignments
export const AllEmployeesScreen = onDemand(async () => (await board()).AllEmployeesScreen);
export const EmployeeDetailsScreen = onDemand(async () => (await board()).EmployeeDetailsScreen);
export const EmployeeDirectory = onDemand(async () => (await directory()).EmployeeDirectory);
export const EmployeeFormScreen = onDemand(async () => (await employeeForm()).EmployeeFormScreen);
export const ScheduleScreen = onDemand(async () => (await assignments()).MyAssignmentsScreen);
export const AssignmentScreen = onDemand(async () => (await assignments()).AssignmentsScreen);
export const AssignmentFormScreen = onDemand(async () => (await assignments()).AssignmentFormScreen);
export const AssignmentPreview = onDemand(async () => (await assignments()).AssignmentPreview);
export const ChangeShiftScreen = onDemand(async () => (await shiftForm()).ChangeShiftScreen);
export const WorkSchedules = onDemand(async () => (await schedules()).WorkSchedules);
export const NewWorkScheduleForm = onDemand(async () => (await schedules()).NewWorkScheduleForm);
export const DraftSchedule = onDemand(async () => (await schedules()).DraftSchedule);
export const DraftSchedulesList = onDemand(async () => (await schedules()).DraftSchedulesList);
export const ShiftFromScreen = onDemand(async () => (await schedules()).ShiftFromScreen);

// Pay, penalties, claims, loans and petty cash
export const SelfPenaltiesScreen = onDemand(async () => (await penalties()).SelfPenaltiesScreen);
export const HrPenaltiesScreen2 = onDemand(async () => (await penalties()).HrPenaltiesScreen2);
export const AdjustmentsScreen = onDemand(async () => (await adjustments()).AdjustmentsScreen);
export const AddBonusScreen = onDemand(async () => (await adjustments()).AddBonusScreen);
export const PayRollScreen = onDemand(async () => (await pay()).PayRollScreen);
export const SelfClaimRequestListScreen2 = onDemand(async () => (await claims()).SelfClaimRequestListScreen2);
export const SelfClaimRequestFormScreen = onDemand(async () => (await claims()).SelfClaimRequestFormScreen);
export const EmployeeClaimRequestListScreen = onDemand(
  async () => (await claims()).EmployeeClaimRequestListScreen,
);
export const SelfLoanRequestListScreen = onDemand(async () => (await loans()).SelfLoanRequestListScreen);
export const SelfLoanRequestFormScreen = onDemand(async () => (await loans()).SelfLoanRequestFormScreen);
export const EmployeeLoanRequestListScreen = onDemand(
  async () => (await loans()).EmployeeLoanRequestListScreen,
);
export const EmployeeLoanRequestFormScreen = onDemand(
  async () => (await loans()).EmployeeLoanRequestFormScreen,
);
export const MyPettyCash = onDemand(async () => (await pettyCash()).MyPettyCash);

// Workplace services
export const AnnouncementsListScreen = onDemand(async () => (await announcements()).AnnouncementsListScreen);
export const AnnouncementsFormScreen = onDemand(async () => (await announcements()).AnnouncementsFormScreen);
export const TasksList = onDemand(async () => (await tasks()).TasksList);
export const TaskForm = onDemand(async () => (await tasks()).TaskForm);
export const Notifications = onDemand(async () => (await notifications()).Notifications);
export const AssetsListScreen = onDemand(async () => (await assets()).AssetsListScreen);
export const ClientSubscriptionScreen = onDemand(async () => (await subscription()).ClientSubscriptionScreen);
export const SelfHrLetterRequestsListScreen = onDemand(
  async () => (await letters()).SelfHrLetterRequestsListScreen,
);
export const SelfHrLetterRequestsFormScreen = onDemand(
  async () => (await letters()).SelfHrLetterRequestsFormScreen,
);

// The menu itself and the accounts
export { AddAccountScreen } from './login/AddAccountScreen';
export { ForgotPasswordScreen } from './login/ForgotPasswordScreen';
export { MenueScreen } from './menu/MenueScreen';
