import type { NavigatorScreenParams } from '@react-navigation/native';
import type { announcementFragment } from '@/api/documents/fragments';
import type { usersBonusQuery } from '@/api/documents/pay';
import type { FETCH_SCHEDULE_SHIFT_DETAILS, FETCH_WORK_SCHEDULE } from '@/api/documents/schedules';
import type { FragmentOf, ResultOf, VariablesOf } from '@/api/graphql';
import type { BonusRecord, LoanRequest, RequestRecord, TaskEditData } from '@/api/records';
import type { ScheduleGridShift } from '@/foundation/scheduleGrid';
import type { FaceCaptureResult } from '@/platform/types';
import type { UserProfile } from '@/state/types';

// Route names with the parameters of their screens. Types only: every layer above the store may read them.
// Parameters are data, never functions: a screen fetches again what may have changed when it comes into view.

/** The parameters of the screens of one navigator, by route name. */
export type Params = Record<string, object | undefined>;

/** What a screen is given; it moves on by `src/components/navigate.ts`. */
export interface ScreenProps<RouteParams = object | undefined> {
  route: { key: string; name: string; params: RouteParams };
}

type Stack<Routes extends object> = NavigatorScreenParams<Routes> | undefined;

interface Named {
  id: string;
  name?: string | null;
}

/** Another employee, as the list that opens the profile had them. */
export interface EmployeeParams {
  isEmp: true;
  id: string;
  name?: string | null;
  work_day_type?: string | null;
  profile_picture?: { path?: string | null } | null;
  position?: { name?: string | null } | null;
  department?: { name?: string | null } | null;
}

export interface ChangeShiftParams {
  /** Reviews the request `req`; otherwise plans a shift. */
  isRequest?: boolean;
  req?: RequestRecord;
  /** A change of a planned shift; otherwise an additional one. */
  isChangeShift?: boolean;
  /** YYYY-MM-DD */
  selectedDay?: string;
  emp_id?: string;
  name?: string | null;
  isFlex?: boolean;
  /** What a change takes the place of, by name, where that is known and has to be said. */
  replacedShifts?: string[];
  assignmentTemplate?: RequestRecord['assignmentTemplate'];
}

export interface NewRequestParams {
  onBehalf?: boolean;
  /** Opened by the kiosk for the employee whose face `res` names. */
  isRoster?: boolean;
  /** The kiosk's: with it the form ends. */
  visit?: number;
  res?: { requestFromRoster?: { user?: Named | null } | null };
  isFlex?: boolean;
}

export interface SignInRecordParams {
  employeeId?: string;
  /** YYYY-MM-DD */
  selectedDay?: string;
  /** From when until when the shift took sign-ins that nobody has signed in to: date-times. */
  opening?: string | null;
  closing?: string | null;
}

/** Adds a bonus or a deduction, or edits one as the list has it that was asked for by `listed`. */
export type BonusFormParams = {
  isBonus: boolean;
  /** A new one begins as a commission. */
  isCommission?: boolean;
} & ({ editForm: false } | { editForm: BonusRecord; listed: VariablesOf<typeof usersBonusQuery> });

export interface AdjustmentsParams {
  isMyAdjustments?: boolean;
  isBonus?: boolean;
}

export interface InboundRequestsParams {
  /** The request type to show at first. */
  req_type?: string;
}

export interface EmployeeDetailsParams {
  emp_id: string;
  name: string;
}

export interface ShiftFormParams {
  data: {
    shiftData: ResultOf<typeof FETCH_SCHEDULE_SHIFT_DETAILS> | null;
    schedule_id: string;
    workTimings: Required<Named>[];
    locations: Required<Named>[];
    cost_centers: ResultOf<typeof FETCH_WORK_SCHEDULE>['cost_centers'];
    title: string;
    /** Type and id of the employee or team, joined by "-". */
    resource: string;
    /** As the schedule has it; null for a new shift, like the container's. */
    shift_id: string | null;
    container_id: string | null;
    /** All that the day shows. */
    shifts: ScheduleGridShift[];
    /** YYYY-MM-DD */
    date: string;
  };
}

// Feature stacks

export type AllEmployeeRoutes = {
  'All Employees': undefined;
  EmployeeDetails: EmployeeDetailsParams;
  'Sign in Record': SignInRecordParams | undefined;
  ChangeShiftScreen: ChangeShiftParams | undefined;
  EmpProfile: EmployeeParams;
};

export type RequestsRoutes = {
  Requests: undefined;
  RequestOnBehalfScreen: NewRequestParams | undefined;
};

export type HrPenaltiesRoutes = {
  Hr_Penalties: undefined;
  EmployeeDetails: EmployeeDetailsParams;
};

export type EmployeeClaimRequestsRoutes = {
  EmployeeClaimRequests: undefined;
};

export type SelfClaimRequestsRoutes = {
  SelfClaimRequests: undefined;
  SelfClaimRequestForm: undefined;
};

export type SelfLoanRequestsRoutes = {
  SelfLoanRequests: undefined;
  SelfLoanRequestForm: undefined;
};

export type EmployeeLoanRequestsRoutes = {
  EmployeeLoanRequests: undefined;
  EmployeeLoanRequestForm: { allowEdit: boolean; req: LoanRequest };
};

export type SmartRosterRoutes = {
  SmartRosterInitialScreen: undefined;
  SmartRosterScreen: {
    image: FaceCaptureResult;
    selectedTab: 'fixed' | 'flex';
    visit: number;
    /** What came of a request opened from here, for the sheet: told by the request's screen with `tell`. */
    message?: string;
  };
};

export type DashboardRoutes = {
  Dashboard: undefined;
  DashBoardCardDetailsScreen: {
    filters: { office_id: string | null; department_id: string | null };
    input: { status: string; working_status: string[] | null; page_flag: string };
  };
  EmpProfile: EmployeeParams;
};

export type AnnouncementsRoutes = {
  AnnouncementsListScreen: undefined;
  AnnouncementsFormScreen: { data: FragmentOf<typeof announcementFragment> } | undefined;
};

export type TasksRoutes = {
  TasksList: undefined;
  TaskForm: { taskEditData: TaskEditData } | undefined;
};

export type WorkSchedulesRoutes = {
  WorkSchedules: undefined;
  NewWorkScheduleForm: undefined;
  DraftSchedule: { id: string };
  DraftSchedulesList: undefined;
  ShiftFromScreen: ShiftFormParams;
};

export type SelfHrLetterRequestsRoutes = {
  SelfHrLetterRequests: undefined;
  SelfHrLetterRequestsForm: undefined;
};

export type RequestRosterRoutes = {
  RosterVerifyUser: undefined;
};

export type AttendanceLogsRoutes = {
  HistoryLogs: undefined;
};

export type HrRequestsRoutes = {
  HrRequests: InboundRequestsParams | undefined;
};

export type AdjustmentsRoutes = {
  AdjustmentsScreen: AdjustmentsParams | undefined;
};

export type AssetsRoutes = {
  AssetsListScreen: undefined;
};

export type ClientSubscriptionInfoRoutes = {
  ClientSubscriptionScreen: undefined;
};

// The menu tab

export type MenuRoutes = {
  MenueScreen: undefined;
  SelfClaimRequestsStack: Stack<SelfClaimRequestsRoutes>;
  Profile: undefined;
  Penalties: undefined;
  HrRequestsStack: Stack<HrRequestsRoutes>;
  HrPenaltiesStack: Stack<HrPenaltiesRoutes>;
  AllEmployeeStack: Stack<AllEmployeeRoutes>;
  Notifications: undefined;
  Break: undefined;
  EmployeeDirectory: undefined;
  EmployeeClaimRequestsStack: Stack<EmployeeClaimRequestsRoutes>;
  RosterScreen: undefined;
  'Check-ins': undefined;
  'OpenCheck-ins': undefined;
  SmartRosterStack: Stack<SmartRosterRoutes>;
  Schedule: undefined;
  PettyCash: undefined;
  QuickBreakRoster: undefined;
  EmployeeSchedule: undefined;
  AttendanceLogsStack: Stack<AttendanceLogsRoutes>;
  RequestRoster: Stack<RequestRosterRoutes>;
  AssignmentFormScreen: undefined;
  EmployeeFormScreen: undefined;
  AssignmentPreview: { id: string; name: string; isFlex: boolean };
  AssignmentsScreen: undefined;
  AdjustmentsStack: Stack<AdjustmentsRoutes>;
  SelfLoanRequestsStack: Stack<SelfLoanRequestsRoutes>;
  EmployeeLoanRequestsStack: Stack<EmployeeLoanRequestsRoutes>;
  PayRollScreen: undefined;
  MyAdjustmentsScreen: AdjustmentsParams | undefined;
  AddAccountScreen: undefined;
  ForgotPasswordScreen: { isAddAccount?: boolean } | undefined;
  RequestsStack: Stack<RequestsRoutes>;
  EmpProfile: EmployeeParams;
  ChangeShiftScreen: ChangeShiftParams | undefined;
  'Sign in Record': SignInRecordParams | undefined;
  RequestOnBehalfScreen: NewRequestParams | undefined;
  addNew: BonusFormParams;
  AnnouncementsStack: Stack<AnnouncementsRoutes>;
  AssetsStack: Stack<AssetsRoutes>;
  Tasks: Stack<TasksRoutes>;
  WorkSchedulesStack: Stack<WorkSchedulesRoutes>;
  ClientSubscriptionInfoStack: Stack<ClientSubscriptionInfoRoutes>;
  SelfHrLetterRequestsStack: Stack<SelfHrLetterRequestsRoutes>;
};

// Tabs and root

export type TabRoutes = {
  schedule: undefined;
  DashboardStack: Stack<DashboardRoutes>;
  'my requests': Stack<RequestsRoutes>;
  requests: InboundRequestsParams | undefined;
  employees: Stack<AllEmployeeRoutes>;
  Roster: undefined;
  SmartRosterStack: Stack<SmartRosterRoutes>;
  menu: Stack<MenuRoutes>;
};

export type TabName = keyof TabRoutes;

export interface LoginParams {
  /** The login screen also takes the new password of who signed in with a temporary one: `user`. */
  tempPassword?: boolean;
  user?: UserProfile | null;
}

export type AuthRoutes = {
  LoginScreen: LoginParams | undefined;
  ForgotPasswordScreen: { isAddAccount?: boolean } | undefined;
};

export type RootRoutes = {
  AuthStack: Stack<AuthRoutes>;
  tempAuthStack: LoginParams;
  MainStack: Stack<TabRoutes>;
};

/** Every screen that can open above another one, in whichever stack it stands. */
export type ScreenRoutes = AuthRoutes &
  MenuRoutes &
  AllEmployeeRoutes &
  RequestsRoutes &
  HrPenaltiesRoutes &
  SelfClaimRequestsRoutes &
  SelfLoanRequestsRoutes &
  EmployeeLoanRequestsRoutes &
  SmartRosterRoutes &
  DashboardRoutes &
  AnnouncementsRoutes &
  AdjustmentsRoutes &
  TasksRoutes &
  WorkSchedulesRoutes &
  SelfHrLetterRequestsRoutes;

/** A screen without parameters takes none, one with only optional ones may leave them out. */
export type MoveParams<Params> = undefined extends Params ? [params?: Params] : [params: Params];
