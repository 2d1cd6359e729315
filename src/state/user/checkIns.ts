import { withoutGaps } from '@/foundation/withoutGaps';
import type { CheckOutPage } from '../actions/checkIns';
import type { CheckInDay, CheckInForm, CheckInPlace, CheckInProfile, CheckInRecord } from '../checkInTypes';
import type { Patches } from '../patches';
import { checkInFields } from './firstValues';

/** The workplace that the last position check found. */
interface MatchedPlace {
  location_id: string | null;
  location_name: string;
  checkInOutLocations: NonNullable<CheckInPlace['locations']>;
}

/** Today's record with its check-ins, and where the user stands. */
export interface CheckInOutsInfo extends Omit<CheckInDay, 'checkIns'>, MatchedPlace {
  /** The check-in made last. */
  check_in_id: string | null;
  checkIns: CheckInRecord[];
  /** Those of them that were closed here since: the list itself may be late. */
  closedIds: readonly CheckInRecord['id'][];
}

export interface CheckInFields {
  checkInOutsInfo: CheckInOutsInfo;
  /** Whether the last answer told today's record; nothing before the first one. */
  isCheckInDayKnown: boolean | null;
  isFetchCheckInOutsLoading: boolean;
  isCheckInLoading: boolean;
  isCheckOutLoading: boolean;
  isCheckInOutLocationVerficationLoading: boolean;

  isDoYouWantToCheckInAlertVissible: boolean;
  isPleaseCheckOutAlertVissible: boolean;
  isCheckInAlertVissible: boolean;
  isCheckOutAlertVissible: boolean;
  isCheckInLocationIntesectVissiable: boolean;
  isCheckOutLocationIntesectVissiable: boolean;
  /** The workplaces to choose from where several hold the position. */
  intersectedLocationsOptions: CheckInPlace[];

  /** Where the check-out under way began. */
  verfiyCheckOutPage: CheckOutPage;
  /** What the last position check told about today; `id` is that of today's record. */
  checkInOutSettings: { data: CheckInProfile & { id?: string | null }; checkInOutForm: CheckInForm | null };
  signInOutInfoComapny: NonNullable<CheckInProfile['company']>;
}

const noSettings = { checkInOutSettings: checkInFields.checkInOutSettings };

/** Today's record is replaced as a whole, so that nothing of yesterday's stays. The matched workplace does. */
function withDay({ checkInOutsInfo }: CheckInFields, day: CheckInDay | null, check_in_id: string | null) {
  const { location_id, location_name, checkInOutLocations } = checkInOutsInfo;
  const checkIns = withoutGaps(day?.checkIns);
  return {
    isFetchCheckInOutsLoading: false,
    checkInOutsInfo: {
      ...day,
      checkIns,
      closedIds: [],
      check_in_id,
      location_id,
      location_name,
      checkInOutLocations,
    },
  };
}

interface FoundPlace {
  id: string | null;
  name: string;
  locations: CheckInPlace['locations'];
}

const withPlace = ({ checkInOutsInfo }: CheckInFields, { id, name, locations }: FoundPlace) => ({
  isCheckInOutLocationVerficationLoading: false,
  checkInOutsInfo: {
    ...checkInOutsInfo,
    location_id: id,
    location_name: name,
    checkInOutLocations: locations ?? [],
  },
});

export const checkInPatches: Patches<CheckInFields> = {
  FETCH_CHECK_IN_OUTS_ATTEMPT: () => ({ isFetchCheckInOutsLoading: true }),
  FETCH_CHECK_IN_OUTS_SUCCESS: ({ payload }, state) => ({
    ...withDay(state, payload, payload && state.checkInOutsInfo.check_in_id),
    isCheckInDayKnown: true,
  }),
  FETCH_CHECK_IN_OUTS_FAILED: (_action, state) => ({
    ...withDay(state, null, openCheckInId(state.checkInOutsInfo)),
    isCheckInDayKnown: false,
  }),

  CHECK_IN_LOCATION_VERFICATION: () => ({ isCheckInOutLocationVerficationLoading: true, ...noSettings }),
  CHECK_OUT_LOCATION_VERFICATION: ({ page }) => ({
    isCheckInOutLocationVerficationLoading: true,
    verfiyCheckOutPage: page,
    ...noSettings,
  }),
  CHECK_IN_OUT_LOCATION_VERFICATION_FAILED: () => ({ isCheckInOutLocationVerficationLoading: false }),
  FETCH_CHECK_IN_OUT_SETTINGS: ({ payload, checkInOutForm }) => ({
    checkInOutSettings: { data: payload, checkInOutForm },
  }),
  SIGN_IN_OUT_INFO_COMPANY: ({ payload }) => ({ signInOutInfoComapny: payload }),

  SHOW_DO_YOU_WANT_TO_CHECK_IN_ALERT: () => ({ isDoYouWantToCheckInAlertVissible: true }),
  HIDE_DO_YOU_WANT_TO_CHECK_IN_ALERT: () => ({ isDoYouWantToCheckInAlertVissible: false }),
  CHECK_IN_LOCATION_VERFICATION_SUCCESS: ({ payload }, state) => ({
    ...withPlace(state, payload),
    isDoYouWantToCheckInAlertVissible: false,
    isCheckInAlertVissible: true,
  }),
  SHOW_CHECK_IN_INTERSECT_LOCATION_ALERT: ({ payload }) => ({
    isCheckInLocationIntesectVissiable: true,
    intersectedLocationsOptions: payload,
    isCheckInAlertVissible: false,
    isDoYouWantToCheckInAlertVissible: false,
  }),
  HIDE_CHECK_IN_INTERSECT_LOCATION_ALERT: () => ({
    isCheckInLocationIntesectVissiable: false,
    intersectedLocationsOptions: [],
  }),

  SHOW_PLEASE_CHECK_OUT_ALERT: () => ({ isPleaseCheckOutAlertVissible: true }),
  HIDE_PLEASE_CHECK_OUT_ALERT: () => ({ isPleaseCheckOutAlertVissible: false }),
  CHECK_OUT_LOCATION_VERFICATION_SUCCESS: ({ payload }, state) => ({
    ...withPlace(state, payload),
    isPleaseCheckOutAlertVissible: false,
    isCheckOutAlertVissible: true,
  }),
  SHOW_CHECK_OUT_INTERSECT_LOCATION_ALERT: ({ payload }) => ({
    isCheckOutLocationIntesectVissiable: true,
    intersectedLocationsOptions: payload,
    isCheckOutAlertVissible: false,
    isPleaseCheckOutAlertVissible: false,
  }),
  HIDE_CHECK_OUT_INTERSECT_LOCATION_ALERT: () => ({
    isCheckOutLocationIntesectVissiable: false,
    intersectedLocationsOptions: [],
  }),

  HIDE_CHECK_IN_OUT_ALERT: () => ({ isCheckInAlertVissible: false, isCheckOutAlertVissible: false }),
  CHECK_IN_ATTEMPT: () => ({ isCheckInLoading: true }),
  CHECK_IN_ATTEMPT_SUBMIT: () => ({ isCheckInLoading: true }),
  CHECK_IN_SUCCESS: ({ payload: { check_in_id } }, { checkInOutsInfo }) => ({
    checkInOutsInfo: { ...checkInOutsInfo, check_in_id },
    isCheckInLoading: false,
  }),
  CHECK_IN_FAILED: () => ({ isCheckInLoading: false }),
  CHECK_OUT_ATTEMPT: () => ({ isCheckOutLoading: true }),
  CHECK_OUT_ATTEMPT_SUBMIT: () => ({ isCheckOutLoading: true }),
  CHECK_OUT_SUCCESS: ({ payload: { check_in_id } }, { checkInOutsInfo }) => ({
    checkInOutsInfo: {
      ...checkInOutsInfo,
      check_in_id,
      closedIds: [...checkInOutsInfo.closedIds, check_in_id],
    },
    isCheckOutLoading: false,
  }),
  CHECK_OUT_FAILED: () => ({ isCheckOutLoading: false }),
};

/** The check-in to close: of those that today's list shows open the one made here last, else the last one. Without any the service decides. */
export function openCheckInId({ check_in_id, checkIns, closedIds }: CheckInOutsInfo) {
  const open = checkIns.filter(({ id, check_out_time }) => !check_out_time && !closedIds.includes(id));
  return (open.find(({ id }) => id === check_in_id) ?? open.at(-1))?.id ?? null;
}
