import { createStack } from './createStack';
import {
  adjustments,
  announcements,
  assets,
  board,
  claims,
  dashboard,
  letters,
  loans,
  penalties,
  profile,
  requests,
  roster,
  schedules,
  shiftForm,
  subscription,
  tasks,
} from './features';
import type * as Routes from './routes';
import { screen } from './screen';

// The stacks of the features that span several screens.

export const AllEmployeeStack = createStack<Routes.AllEmployeeRoutes>(
  {
    'All Employees': screen(board, 'AllEmployeesScreen'),
    EmployeeDetails: screen(board, 'EmployeeDetailsScreen'),
    'Sign in Record': screen(requests, 'SignInRecordScreen'),
    ChangeShiftScreen: screen(shiftForm, 'ChangeShiftScreen'),
    EmpProfile: screen(profile, 'EmpProfileScreen'),
  },
  'card',
);

export const RequestsStack = createStack<Routes.RequestsRoutes>({
  Requests: screen(requests, 'SelfRequestsScreen'),
  RequestOnBehalfScreen: screen(requests, 'RequestOnBehalfScreen'),
});

export const HrPenaltiesStack = createStack<Routes.HrPenaltiesRoutes>({
  Hr_Penalties: screen(penalties, 'HrPenaltiesScreen2'),
  EmployeeDetails: screen(board, 'EmployeeDetailsScreen'),
});

export const EmployeeClaimRequestsStack = createStack<Routes.EmployeeClaimRequestsRoutes>({
  EmployeeClaimRequests: screen(claims, 'EmployeeClaimRequestListScreen'),
});

export const SelfClaimRequestsStack = createStack<Routes.SelfClaimRequestsRoutes>({
  SelfClaimRequests: screen(claims, 'SelfClaimRequestListScreen2'),
  SelfClaimRequestForm: screen(claims, 'SelfClaimRequestFormScreen'),
});

export const SelfLoanRequestsStack = createStack<Routes.SelfLoanRequestsRoutes>({
  SelfLoanRequests: screen(loans, 'SelfLoanRequestListScreen'),
  SelfLoanRequestForm: screen(loans, 'SelfLoanRequestFormScreen'),
});

export const EmployeeLoanRequestsStack = createStack<Routes.EmployeeLoanRequestsRoutes>({
  EmployeeLoanRequests: screen(loans, 'EmployeeLoanRequestListScreen'),
  EmployeeLoanRequestForm: screen(loans, 'EmployeeLoanRequestFormScreen'),
});

export const SmartRosterStack = createStack<Routes.SmartRosterRoutes>({
  SmartRosterInitialScreen: screen(roster, 'SmartRosterInitialScreen'),
  SmartRosterScreen: screen(roster, 'SmartRosterScreen'),
});

export const DashboardStack = createStack<Routes.DashboardRoutes>({
  Dashboard: screen(dashboard, 'Dashboard'),
  DashBoardCardDetailsScreen: screen(dashboard, 'DashBoardCardDetailsScreen'),
  EmpProfile: screen(profile, 'EmpProfileScreen'),
});

export const AnnouncementsStack = createStack<Routes.AnnouncementsRoutes>({
  AnnouncementsListScreen: screen(announcements, 'AnnouncementsListScreen'),
  AnnouncementsFormScreen: screen(announcements, 'AnnouncementsFormScreen'),
});

export const TasksStack = createStack<Routes.TasksRoutes>({
  TasksList: screen(tasks, 'TasksList'),
  TaskForm: screen(tasks, 'TaskForm'),
});

export const WorkSchedulesStack = createStack<Routes.WorkSchedulesRoutes>({
  WorkSchedules: screen(schedules, 'WorkSchedules'),
  NewWorkScheduleForm: screen(schedules, 'NewWorkScheduleForm'),
  DraftSchedule: screen(schedules, 'DraftSchedule'),
  DraftSchedulesList: screen(schedules, 'DraftSchedulesList'),
  ShiftFromScreen: screen(schedules, 'ShiftFromScreen'),
});

export const SelfHrLetterRequestsStack = createStack<Routes.SelfHrLetterRequestsRoutes>({
  SelfHrLetterRequests: screen(letters, 'SelfHrLetterRequestsListScreen'),
  SelfHrLetterRequestsForm: screen(letters, 'SelfHrLetterRequestsFormScreen'),
});

export const RequestRosterStack = createStack<Routes.RequestRosterRoutes>({
  RosterVerifyUser: screen(roster, 'RosterVerifyUser'),
});

export const AttendanceLogsStack = createStack<Routes.AttendanceLogsRoutes>({
  HistoryLogs: screen(dashboard, 'HistoryLogsScreen'),
});

export const HrRequestsStack = createStack<Routes.HrRequestsRoutes>({
  HrRequests: screen(requests, 'HrRequestsScreen'),
});

export const AdjustmentsStack = createStack<Routes.AdjustmentsRoutes>({
  AdjustmentsScreen: screen(adjustments, 'AdjustmentsScreen'),
});

export const AssetsStack = createStack<Routes.AssetsRoutes>({
  AssetsListScreen: screen(assets, 'AssetsListScreen'),
});

export const ClientSubscriptionInfoStack = createStack<Routes.ClientSubscriptionInfoRoutes>({
  ClientSubscriptionScreen: screen(subscription, 'ClientSubscriptionScreen'),
});
