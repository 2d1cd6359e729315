import { expect, vi } from 'vitest';
import { data, hold, type Service } from '../../../service/start';
import {
  checkInAction,
  checkInLocationVerfication,
  checkOutAction,
  checkOutLocationVerfication,
  hideDoYouWantToCheckInAlert,
  hidePleaseCheckOutAlert,
  showPleaseCheckOutBeforeSingingOutAlert,
} from '../actions/checkIns';
import { test as base, type RunningStore, until } from '../runningStore';
import { openCheckInId } from '../user/checkIns';

const capture = vi.hoisted(() => vi.fn());
vi.mock('@/foundation/face', async (original) => ({
  ...(await original<object>()),
  captureFace: capture,
}));

const office = (id: string, name: string) => ({ id, name, locations: [{ id: `${id}1`, name: 'Lobby' }] });

/** What the service knows about today. */
const answerProfile = (service: Service, timing = {}, company = {}) =>
  service.answerAlways(
    'profile',
    data({
      company,
      attendance_profile: {},
      employee: {
        __typename: 'Employee',
        getTodaySignIn: {
          id: '30',
          checkInOutButtonStatus: 'CheckOut',
          checkIns: [{ id: '5' }],
          work_timing: timing,
        },
      },
    }),
  );

const answerPlaces = (service: Service, offices: object[], responseType = 'availableOffices') =>
  service.answerAlways(
    'verify_my_location',
    data({ __typename: 'AvailableOrSurroundedOffices', responseType, offices }),
  );

const test = base.extend('store', async ({ store, service }) => {
  answerProfile(service);
  return store;
});

const verified = ({ user }: RunningStore) => until(() => !user().isCheckInOutLocationVerficationLoading);

test.for([
  { where: 'nowhere', offices: [], place: { location_id: null, location_name: 'unspecified location' } },
  {
    where: 'at one workplace',
    offices: [office('1', 'North')],
    place: { location_id: '1', location_name: 'North' },
  },
])('standing $where opens the dialog', async ({ offices, place }, { store, service }) => {
  answerPlaces(service, offices);
  store.dispatch(checkInLocationVerfication(31.2, 30));
  await verified(store);
  expect(store.user()).toMatchObject({
    isCheckInAlertVissible: true,
    checkInOutsInfo: place,
    checkInOutSettings: { data: { id: '30' } },
  });
  expect(service.sent('verify_my_location')).toEqual([
    { input: { lng: '31.2', lat: '30', type: 'check_in' }, isAuthFlex: false },
  ]);
});

test('standing at two workplaces asks which one, standing near them tells their names', async ({
  store,
  service,
}) => {
  const offices = [office('1', 'North'), office('2', 'South')];
  answerPlaces(service, offices);
  store.dispatch(checkOutLocationVerfication(31.2, 30));
  await verified(store);
  expect(store.user()).toMatchObject({
    isCheckOutLocationIntesectVissiable: true,
    isCheckOutAlertVissible: false,
    intersectedLocationsOptions: offices,
  });

  answerPlaces(service, offices, 'surroundedOffices');
  store.dispatch(checkInLocationVerfication(31.2, 30));
  expect(await store.alert()).toBe('get Closer,you are near to the following workplaces / North,South');
  expect(store.user()).toMatchObject({
    isCheckInAlertVissible: false,
    isCheckInOutLocationVerficationLoading: false,
  });
});

test('a "No" while the position is being checked opens no dialog', async ({ store, service }) => {
  const late = hold(
    data({ __typename: 'AvailableOrSurroundedOffices', responseType: 'availableOffices', offices: [] }),
  );
  service.answerOnce('verify_my_location', late);
  store.dispatch(checkInLocationVerfication(31.2, 30));
  await until(() => service.sent('verify_my_location').length);

  store.dispatch(hideDoYouWantToCheckInAlert());
  expect(store.user().isCheckInOutLocationVerficationLoading).toBe(false);
  late.release();
  await new Promise((done) => setTimeout(done, 100));
  expect(store.user().isCheckInAlertVissible).toBe(false);
});

test('a check-in takes a photo where the timing asks for one, and a refusal has the day fetched again', async ({
  store,
  service,
}) => {
  answerProfile(service, { face_rekognition: true });
  answerPlaces(service, [office('1', 'North')]);
  store.dispatch(checkInLocationVerfication(31.2, 30));
  await verified(store);

  capture.mockResolvedValue({ data: 'cGhvdG8=', mime: 'jpeg', liveness: null });
  service.answerOnce('check_in', data({ __typename: 'GeneralException', message: 'Already checked in' }));
  store.dispatch(checkInAction({ lng: 31.2, lat: 30, sign_in_id: '30', projectId: '7' }));
  expect(await store.alert()).toBe('Error / Already checked in');
  expect(store.user().isCheckInLoading).toBe(false);
  await until(() => store.auth().checkedIn);

  service.answerOnce('check_in', data({ __typename: 'CheckIn', id: '6' }));
  store.dispatch(checkInAction({ lng: 31.2, lat: 30, sign_in_id: '30', projectId: '7' }));
  await until(() => !store.user().isCheckInLoading);
  expect(service.sent('check_in').at(-1)).toMatchObject({
    input: {
      sign_in_id: '30',
      face: { file: 'cGhvdG8=', extension: 'jpeg' },
      project_id: 7,
      mocked_location_in: 0,
    },
  });
  expect(store.user().checkInOutsInfo.check_in_id).toBe('6');

  const checkIn = checkInAction({ lng: 31.2, lat: 30, sign_in_id: '30' });
  capture.mockRejectedValueOnce(new Error('No camera'));
  store.dispatch(checkIn);
  expect(await store.alert()).toBe('something went wrong / No camera');
  expect(store.user().isCheckInLoading).toBe(false);

  capture.mockRejectedValueOnce(new Error('user cancelled image'));
  store.dispatch(checkIn);
  await until(() => !store.user().isCheckInLoading);
  expect(store.isTold()).toBe(false);
});

test('an invented position is refused where the company forbids it', async ({ store, service }) => {
  answerProfile(service, {}, { dont_allow_fake_location: true });
  answerPlaces(service, [office('1', 'North')]);
  store.dispatch(checkInLocationVerfication(31.2, 30));
  await verified(store);
  store.dispatch(checkInAction({ lng: 31.2, lat: 30, sign_in_id: '30', locationMocked: true }));
  expect(await store.alert()).toBe('something went wrong / incorrect location,try again');
  expect(store.user().isCheckInLoading).toBe(false);
  expect(service.sent('check_in')).toEqual([]);
});

test('a sign-out that stopped at an open check-in goes on after the check-out', async ({
  store,
  service,
}) => {
  answerPlaces(service, [office('1', 'North')]);
  service.answerAlways('check_out', data({ __typename: 'CheckIn', id: '5' }));
  const signOutAgain = vi.fn();

  const checkOut = async (page: 'cameFromPleaseCheckOutBeforeAlert' | null) => {
    store.dispatch(checkOutLocationVerfication(31.2, 30, page));
    await verified(store);
    const check_in_id = openCheckInId(store.user().checkInOutsInfo);
    store.dispatch(checkOutAction({ lng: 31.2, lat: 30, check_in_id }));
    await until(() => !store.user().isCheckOutLoading);
  };

  // This run of the application knows no check-in: the prompt has today's list fetched.
  store.dispatch(showPleaseCheckOutBeforeSingingOutAlert(signOutAgain));
  await until(() => store.user().checkInOutsInfo.checkIns.length);
  await checkOut('cameFromPleaseCheckOutBeforeAlert');
  expect(service.sent('check_out')).toMatchObject([{ input: { check_in_id: '5' } }]);
  expect(signOutAgain).toHaveBeenCalledTimes(1);

  store.dispatch(showPleaseCheckOutBeforeSingingOutAlert(signOutAgain));
  store.dispatch(hidePleaseCheckOutAlert());
  await checkOut('cameFromPleaseCheckOutBeforeAlert');
  store.dispatch(showPleaseCheckOutBeforeSingingOutAlert(signOutAgain));
  await checkOut(null);
  expect(signOutAgain).toHaveBeenCalledTimes(1);
});

test('a check-out that knows no check-in looks for it, and lets the service decide where none is open', async ({
  store,
  service,
}) => {
  service.answerOnce('profile', data({ employee: null }));
  store.dispatch(checkOutAction({ lng: 31.2, lat: 30, check_in_id: null }));
  expect(await store.alert()).toBe('Error / You have no open check-in');
  expect(store.user().isCheckOutLoading).toBe(false);
});
