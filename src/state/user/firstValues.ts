import type { InvalidPlaceFields } from '../unsent/user/checkIns';
import type { OwnClaimFields } from '../unsent/user/claims';
import type { ViewedRequestFields } from '../unsent/user/dialogs';
import type { EmployeesFields } from '../unsent/user/employees';
import type { FactFields } from '../unsent/user/facts';
import type { RequestFields } from '../unsent/user/requests';
import type { OfficeRosterFields } from '../unsent/user/roster';
import type { SignInFields } from '../unsent/user/signIns';
import type { CheckInFields } from './checkIns';
import type { ClaimFields } from './claims';
import type { NotificationFields } from './notifications';
import type { RosterFields } from './roster';

// The state before anybody has signed in: what changes it comes with the signed-in application.

export const firstPage = { currentPage: 1, hasMorePages: false, total: null };

export const checkInFields: CheckInFields = {
  checkInOutsInfo: {
    check_in_id: null,
    closedIds: [],
    checkIns: [],
    location_id: null,
    location_name: '',
    checkInOutLocations: [],
  },
  isCheckInDayKnown: null,
  isFetchCheckInOutsLoading: false,
  isCheckInLoading: false,
  isCheckOutLoading: false,
  isCheckInOutLocationVerficationLoading: false,
  isDoYouWantToCheckInAlertVissible: false,
  isPleaseCheckOutAlertVissible: false,
  isCheckInAlertVissible: false,
  isCheckOutAlertVissible: false,
  isCheckInLocationIntesectVissiable: false,
  isCheckOutLocationIntesectVissiable: false,
  intersectedLocationsOptions: [],
  verfiyCheckOutPage: '',
  checkInOutSettings: { data: {}, checkInOutForm: null },
  signInOutInfoComapny: { dont_allow_fake_location: false },
};

export const invalidPlaceFields: InvalidPlaceFields = {
  isCheckInLocationInvalid: false,
  isCheckOutLocationInvalid: false,
  showChooseAnotherLocation: false,
};

export const claimFields: ClaimFields = {
  employeeClaimRequests: [],
  employeeClaimRequestsPagination: firstPage,
  totalEmployeeClaimPendingRequests: 0,
  fetchingEmployeeClaimRequestsStatus: false,
  fetchingExtraEmployeeClaimRequestsStatus: false,
  employeeClaimRequestsAsked: null,
  employeeClaimRequestsError: undefined,
  acceptClaimRequestStatus: false,
  rejectClaimRequestStatus: false,
  acceptSelectedClaimRequest: [],
  rejectSelectedClaimRequest: [],
  creatingClaimRequestsStatus: false,
};

export const ownClaimFields: OwnClaimFields = {
  myClaimRequests: [],
  myClaimRequestsPagination: firstPage,
  totalMyClaimPendingRequests: 0,
  fetchingMyClaimRequestsStatus: false,
  cancelSelectedClaimRequest: [],
};

export const employeesFields: EmployeesFields = {
  myEmployees: [],
  myEmployeesPagination: firstPage,
  myEmployeesDailyStatuses: { All: 0, Present: 0, Late: 0, Absent: 0, Leave: 0 },
  fetchingMyEmployeesStatus: false,
  employeesNames: [],
  employeesPenaltis: [],
  usersPenaltiesPagination: firstPage,
  fetchingEmployeesPenaltiesStatus: false,
};

export const factFields: FactFields = { device_token: null, officeTime: null };

export const requestFields: RequestFields = { creatingRequestsStatus: false };

export const rosterFields: RosterFields = {
  rosterSearch: '',
  showSuccessSignInOutModal: { isOpen: false, message: '', face: null, employeeName: '', actionType: null },
};

export const officeRosterFields: OfficeRosterFields = {
  employeeRoster: { pagination: firstPage, data: [] },
  RosterIsLoading: false,
  rosterForceSignOutAlert: { data: null, isQuickRoster: false },
};

export const viewedRequestFields: ViewedRequestFields = {
  viewAttRequestModal: { isVissible: false, isLoading: false, modalMessage: '' },
  viewAttRequestModalData: {},
};

export const noForcePrompt = {
  showForceSignAlert: false,
  forceSignMessage: '',
  signOut_face_rekognition: null,
  signOut_home_face_rekognition: null,
  signOut_from_home: null,
};

export const noHomePrompt = {
  showHomeSignAlert: false,
  homeSignMessage: '',
  dismissingHomeSignIn: false,
  signIn_face_rekognition: null,
  signIn_home_face_rekognition: null,
  signInHomeInfo: {},
};

export const noSkipPrompt = {
  isSignInSkipLocationValidationVissiable: false,
  isSignOutSkipLocationValidationVissiable: false,
  signInOutSkipLocationValidationAlertData: {},
};

export const signInFields: SignInFields = {
  signInStatus: false,
  signOutStatus: false,
  signInId: '',
  Roster_user_id: null,
  apply_facial_challenge_to_sign_in: undefined,
  askForDoYouWantCheckInToo: 0,
  ...noForcePrompt,
  ...noHomePrompt,
  ...noSkipPrompt,
};

export const notificationFields: NotificationFields = {
  notificationHistory: {
    data: [],
    isLoading: false,
    paginatorInfo: { ...firstPage, lastPage: null },
    isKnown: false,
    filter: null,
  },
  watchAndManagedEmployees: [],
  notificationSettings: [],
  areNotificationSettingsKnown: false,
  fetchingNotificationStatus: false,
  emailSwitchLoader: [],
  mobileSwitchLoader: [],
};
