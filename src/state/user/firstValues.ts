import type { CheckInFields } from './checkIns';
import type { ClaimFields } from './claims';
import type { NotificationFields } from './notifications';

// The state before anybody has signed in: what changes it comes with the signed-in application.

export const firstPage = { currentPage: 1, hasMorePages: false };

export const checkInFields: CheckInFields = {
  checkInOutsInfo: {
    check_in_id: null,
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
  isCheckInLocationInvalid: false,
  isCheckOutLocationInvalid: false,
  isCheckInLocationIntesectVissiable: false,
  isCheckOutLocationIntesectVissiable: false,
  intersectedLocationsOptions: [],
  verfiyCheckOutPage: '',
  checkInOutSettings: { data: {}, checkInOutForm: null },
  signInOutInfoComapny: { dont_allow_fake_location: false },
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

export const notificationFields: NotificationFields = {
  notificationHistory: {
    data: [],
    isLoading: false,
    paginatorInfo: { ...firstPage, lastPage: null },
    isKnown: false,
  },
  watchAndManagedEmployees: [],
  notificationSettings: [],
  areNotificationSettingsKnown: false,
  fetchingNotificationStatus: false,
  emailSwitchLoader: [],
  mobileSwitchLoader: [],
};
