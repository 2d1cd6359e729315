import { put, race, take } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { verifyCheckInOutlocation } from '@/api/wrappers/check-ins';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import type { ActionOf } from '../actions';
import {
  checkInLocationVerficationSuccess,
  checkInOutLocationVerficationFailed,
  checkOutLocationVerficationSuccess,
  fetchCheckInOutSetting,
  fetchSignInOutCompanySetting,
  showCheckInLocationsIntersectAlert,
  showCheckOutLocationsIntersectAlert,
} from '../actions/checkIns';
import type { CheckInProfile } from '../checkInTypes';
import { withDayAfterFailure } from './dayAfterFailure';
import { forThisAccount } from './outdated';
import { guard, onLatest } from './watch';

const beforeCheckIn = {
  type: 'check_in',
  form: 'checkInForm',
  declined: 'HIDE_DO_YOU_WANT_TO_CHECK_IN_ALERT',
  onePlace: checkInLocationVerficationSuccess,
  severalPlaces: showCheckInLocationsIntersectAlert,
} as const;

const beforeCheckOut = {
  type: 'check_out',
  form: 'checkOutForm',
  declined: 'HIDE_PLEASE_CHECK_OUT_ALERT',
  onePlace: checkOutLocationVerficationSuccess,
  severalPlaces: showCheckOutLocationsIntersectAlert,
} as const;

type Purpose = typeof beforeCheckIn | typeof beforeCheckOut;

/** Keeps the rules that came with the answer for the attempt that follows. */
function* keepSettings(profile: CheckInProfile, form: Purpose['form']) {
  const today = profile.employee?.getTodaySignIn ?? profile.employee?.getTodayClockIn;
  if (today) {
    const settings = { ...profile, id: today.id };
    yield* put(fetchCheckInOutSetting(settings, profile.attendance_profile?.[form] ?? null));
  }
  yield* put(fetchSignInOutCompanySetting(profile.company ?? {}));
}

const verifyLocation = ({ type, form, declined, onePlace, severalPlaces }: Purpose) =>
  function* verify({
    payload,
  }: ActionOf<'CHECK_IN_LOCATION_VERFICATION' | 'CHECK_OUT_LOCATION_VERFICATION'>) {
    const { verified } = yield* race({
      verified: forThisAccount(() => verifyCheckInOutlocation({ ...payload, type })),
      declined: take([declined, 'HIDE_CHECK_IN_OUT_ALERT']),
    });
    // Whoever says "No" after all, or has left, wants no dialog any more.
    if (!verified) return yield* put(checkInOutLocationVerficationFailed());

    const { data } = verified;
    const answer = payload.isAuthFlex ? data?.flex_verify_my_location : data?.verify_my_location;
    if (answer?.__typename !== 'AvailableOrSurroundedOffices') throw new Error(answer?.message ?? '');

    const places = withoutGaps(answer.offices);
    if (answer.responseType === 'surroundedOffices') {
      yield* put(checkInOutLocationVerficationFailed());
      const names = places.map(({ name }) => name).join(',');
      showAlert(localizeFns('get Closer,you are near to the following workplaces'), names);
      return;
    }

    yield* keepSettings(data?.profile ?? {}, form);
    if (places.length > 1) {
      // No failure, but what ends the busy mark of the check.
      yield* put(checkInOutLocationVerficationFailed());
      yield* put(severalPlaces(places));
      return;
    }
    const [place] = places;
    const name = place?.name ?? textKey('unspecified location');
    yield* put(onePlace(place?.id ?? null, name, place?.locations ?? []));
  };

const guarded = (purpose: Purpose) =>
  guard(withDayAfterFailure(verifyLocation(purpose)), checkInOutLocationVerficationFailed, (error) =>
    showAlert(localizeFns('error'), reasonOf(error)),
  );

export const checkInPlaceWatchers = [
  onLatest('CHECK_IN_LOCATION_VERFICATION', guarded(beforeCheckIn)),
  onLatest('CHECK_OUT_LOCATION_VERFICATION', guarded(beforeCheckOut)),
];
