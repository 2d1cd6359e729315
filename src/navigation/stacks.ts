import { createStack } from './createStack';
import type * as Routes from './routes';
import * as Screen from './screens';

// The stacks of the features that span several screens.

export const AllEmployeeStack = createStack<Routes.AllEmployeeRoutes>(
  {
    'All Employees': Screen.AllEmployeesScreen,
    EmployeeDetails: Screen.EmployeeDetailsScreen,
    'Sign in Record': Screen.SignInRecordScreen,
    ChangeShiftScreen: Screen.ChangeShiftScreen,
    EmpProfile: Screen.EmpProfileScreen,
  },
  'card',
);

export const RequestsStack = createStack<Routes.RequestsRoutes>({
  Requests: Screen.SelfRequestsScreen,
  RequestOnBehalfScreen: Screen.RequestOnBehalfScreen,
});

export const HrPenaltiesStack = createStack<Routes.HrPenaltiesRoutes>({
  Hr_Penalties: Screen.HrPenaltiesScreen2,
  EmployeeDetails: Screen.EmployeeDetailsScreen,
});

export const EmployeeClaimRequestsStack = createStack<Routes.EmployeeClaimRequestsRoutes>({
  EmployeeClaimRequests: Screen.EmployeeClaimRequestListScreen,
});

export const SelfClaimRequestsStack = createStack<Routes.SelfClaimRequestsRoutes>({
  SelfClaimRequests: Screen.SelfClaimRequestListScreen2,
  SelfClaimRequestForm: Screen.SelfClaimRequestFormScreen,
});

export const SelfLoanRequestsStack = createStack<Routes.SelfLoanRequestsRoutes>({
  SelfLoanRequests: Screen.SelfLoanRequestListScreen,
  SelfLoanRequestForm: Screen.SelfLoanRequestFormScreen,
});

export const EmployeeLoanRequestsStack = createStack<Routes.EmployeeLoanRequestsRoutes>({
  EmployeeLoanRequests: Screen.EmployeeLoanRequestListScreen,
  EmployeeLoanRequestForm: Screen.EmployeeLoanRequestFormScreen,
});

export const SmartRosterStack = createStack<Routes.SmartRosterRoutes>({
  SmartRosterInitialScreen: Screen.SmartRosterInitialScreen,
  SmartRosterScreen: Screen.SmartRosterScreen,
});

export const DashboardStack = createStack<Routes.DashboardRoutes>({
  Dashboard: Screen.Dashboard,
  DashBoardCardDetailsScreen: Screen.DashBoardCardDetailsScreen,
  EmpProfile: Screen.EmpProfileScreen,
});

export const AnnouncementsStack = createStack<Routes.AnnouncementsRoutes>({
  AnnouncementsListScreen: Screen.AnnouncementsListScreen,
  AnnouncementsFormScreen: Screen.AnnouncementsFormScreen,
});

export const TasksStack = createStack<Routes.TasksRoutes>({
  TasksList: Screen.TasksList,
  TaskForm: Screen.TaskForm,
});

export const WorkSchedulesStack = createStack<Routes.WorkSchedulesRoutes>({
  WorkSchedules: Screen.WorkSchedules,
  NewWorkScheduleForm: Screen.NewWorkScheduleForm,
  DraftSchedule: Screen.DraftSchedule,
  DraftSchedulesList: Screen.DraftSchedulesList,
  ShiftFromScreen: Screen.ShiftFromScreen,
});

export const SelfHrLetterRequestsStack = createStack<Routes.SelfHrLetterRequestsRoutes>({
  SelfHrLetterRequests: Screen.SelfHrLetterRequestsListScreen,
  SelfHrLetterRequestsForm: Screen.SelfHrLetterRequestsFormScreen,
});

export const RequestRosterStack = createStack<Routes.RequestRosterRoutes>({
  RosterVerifyUser: Screen.RosterVerifyUser,
});

export const AttendanceLogsStack = createStack<Routes.AttendanceLogsRoutes>({
  HistoryLogs: Screen.HistoryLogsScreen,
});

export const HrRequestsStack = createStack<Routes.HrRequestsRoutes>({ HrRequests: Screen.HrRequestsScreen });

export const AdjustmentsStack = createStack<Routes.AdjustmentsRoutes>({
  AdjustmentsScreen: Screen.AdjustmentsScreen,
});

export const AssetsStack = createStack<Routes.AssetsRoutes>({ AssetsListScreen: Screen.AssetsListScreen });

export const ClientSubscriptionInfoStack = createStack<Routes.ClientSubscriptionInfoRoutes>({
  ClientSubscriptionScreen: Screen.ClientSubscriptionScreen,
});
