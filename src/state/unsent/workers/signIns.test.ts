/*
 * Plays whole sign-ins and sign-outs through a running store, with the service scripted and the
 * camera and the position replaced by mocks. The table covers the paths that one dispatch can
 * take, and the tests after it cover those that need a second step, another person or a shared
 * device. The scripted rules steer the path, the position and photo feed the mutation, and the
 * checks look at what was sent, told and stored. Where the busy mark may still be down, a test
 * waits for the mutation before it waits for the mark to fall.
 */
import { expect, vi } from 'vitest';
import { makePerson } from '../../../../service/company';
import { breakConnection, data, refuse, type Service } from '../../../../service/start';
import { dayShift } from '../../../../service/testCompany';
import { fetchProfileAction } from '../../actions';
import { checkOutAction, checkOutLocationVerfication } from '../../actions/checkIns';
import { changeRosterSearch } from '../../actions/roster';
import { test as base, until } from '../../runningStore';
import { openCheckInId } from '../../user/checkIns';
import {
  dismissHomeSignInAction,
  getSignInInfoAction,
  getSignOutInfoAction,
  signInFaceChallengeAttempt,
  signOutFaceAction,
  signOutNoFaceAction,
} from '../actions/signIns';

/**
 * vi.mock is lifted above the imports, so its factories can use only what vi.hoisted has made
 * before them.
 */
const device = vi.hoisted(() => ({ face: vi.fn(), position: vi.fn() }));
vi.mock('@/foundation/face', () => ({ captureFace: device.face, waysOutOf: () => [] }));
// Permission is always granted here, so a test makes the position fail through takePosition alone.
vi.mock('@/platform/position', () => ({
  requestPositionPermission: async () => 'granted',
  takePosition: device.position,
}));

/**
 * The mutation gets these as lng 31.25 and lat 30.05, with mocked false sent as 0, which is what
 * `place` expects below.
 */
const here = { coords: { longitude: 31.25, latitude: 30.05 }, mocked: false };

/**
 * Sets the defaults anew before a test body runs. That also undoes a lasting override such as the
 * invented position in the table.
 */
const test = base.extend('store', async ({ store }) => {
  device.position.mockResolvedValue(here);
  device.face.mockResolvedValue({ data: 'cGhvdG8=', mime: 'jpeg', liveness: 0.9 });
  return store;
});

/** What the service knows of the user's own day. */
const answerProfile = (service: Service, { company = {}, checkIn = 'checkin' } = {}) =>
  service.answerAlways(
    'profile',
    data({
      company,
      attendance_profile: { allow_multiple_check_ins: true },
      employee: {
        __typename: 'Employee',
        getTodaySignIn: { id: '30', checkInOutButtonStatus: checkIn, openCheckInOut: [{ id: '5' }] },
      },
    }),
  );

/**
 * Answers sign-ins and sign-outs alike. The id turns up as signInId '30', and the name in the
 * greeting on a shared device.
 */
const recorded = data({ id: '30', employee: { name: 'Mona' } });
/**
 * Enough for a sign-out to go on without a question or a photo.
 */
const complete = { work_hours_exceeded: true };
const place = { lng: 31.25, lat: 30.05, skip_location_validation: 0, mocked: 0 };
const noFace = { face: null, extension: null };
/**
 * The photo from the camera mock as it is sent: its liveness 0.9 becomes the text '0.9'.
 */
const face = { face: 'cGhvdG8=', extension: 'jpeg', liveness: '0.9' };

interface Case {
  when: string;
  way: 'sign_in' | 'sign_out';
  /**
   * Goes into the answer as it is, so null stands for a service that has no rules to give.
   */
  rules: object | null;
  company?: object;
  position?: object;
  reply?: ReturnType<typeof data>;
  /**
   * Left out, it means that the mutation must not be sent at all.
   */
  sent?: object;
  state?: object;
  /**
   * Left out, it means that no alert may appear.
   */
  told?: string;
}

test.for<Case>([
  {
    when: 'the hours are complete',
    way: 'sign_out',
    rules: complete,
    sent: { ...place, ...noFace, skip_early_sign_out_validation: 1 },
  },
  {
    when: 'a face is needed',
    way: 'sign_out',
    rules: { ...complete, face_rekognition: true },
    sent: { ...place, ...face },
  },
  {
    when: 'only the office needs a face, and the user is at home',
    way: 'sign_out',
    rules: { ...complete, face_rekognition: true, signInOut: { from_home: 1 } },
    sent: noFace,
  },
  {
    when: 'it is too early',
    way: 'sign_out',
    rules: { work_hours_exceeded: false },
    state: {
      showForceSignAlert: true,
      forceSignMessage: 'You are signing out early are you sure you want to sign out',
    },
  },
  {
    when: 'the position is invented, and the company forbids it',
    way: 'sign_out',
    rules: complete,
    company: { dont_allow_fake_location: true },
    position: { ...here, mocked: true },
    told: 'something went wrong / incorrect location,try again',
  },
  {
    when: 'the position is invented',
    way: 'sign_out',
    rules: complete,
    position: { ...here, mocked: true },
    sent: { mocked: 1 },
  },
  {
    when: 'the service offers workplaces instead',
    way: 'sign_out',
    rules: complete,
    reply: data({ signInOrPlacesIfExists: { __typename: 'GroupOfOfficesWithSubLocations' } }),
    sent: place,
    told: 'something went wrong / worckplace is required',
  },
  {
    when: 'the position is refused',
    way: 'sign_out',
    rules: complete,
    reply: refuse('swal', 'You are far away'),
    sent: place,
    state: {
      isSignOutSkipLocationValidationVissiable: true,
      signInOutSkipLocationValidationAlertData: { alertMessage: 'You are far away', data: { lat: 30.05 } },
    },
  },
  {
    when: 'the hours turn out to be incomplete',
    way: 'sign_out',
    rules: complete,
    reply: refuse('Too early', { parameters: { workhoursExceed: false } }),
    sent: place,
    state: { signInOutSkipLocationValidationAlertData: { data: { flag: 'FORCE_OUT' } } },
  },
  {
    when: 'nobody has signed in',
    way: 'sign_out',
    rules: null,
    told: 'something went wrong / Something went wrong',
  },
  {
    when: 'a face is needed',
    way: 'sign_in',
    rules: { face_rekognition: true },
    sent: { ...place, ...face, from_home: 0 },
    state: { signInId: '30', isDoYouWantToCheckInAlertVissible: true },
  },
  {
    when: 'the user may work remotely',
    way: 'sign_in',
    rules: { from_home: true },
    state: { showHomeSignAlert: true, homeSignMessage: 'Are you working Remotely' },
  },
  {
    when: 'there is no shift',
    way: 'sign_in',
    rules: null,
    told: "something went wrong / You don't have any shifts at the moment",
  },
])(
  '$way when $when',
  async ({ way, rules, company, position, reply = recorded, ...then }, { store, service }) => {
    // A row without a company passes undefined, for which the default {} steps in, so nothing is
    // forbidden there.
    answerProfile(service, { company });
    // The way names both fields: 'sign_in' asks get_sign_in_info for the rules and then sends
    // sign_in.
    service.answerOnce(`get_${way}_info`, data(rules));
    service.answerAlways(way, reply);
    if (position) device.position.mockResolvedValue(position);
    const mark = way === 'sign_in' ? 'signInStatus' : 'signOutStatus';
    const marks: boolean[] = [];
    // Notes changes of the busy mark, not states. It starts from false, so false, true, true,
    // false is noted as [true, false], and a mark that drops between two steps would add further
    // entries.
    store.onChange(() => {
      const isBusy = store.user()[mark];
      if (isBusy !== (marks.at(-1) ?? false)) marks.push(isBusy);
    });

    store.dispatch(way === 'sign_in' ? getSignInInfoAction() : getSignOutInfoAction());
    // Read before the wait below, so that isTold() at the end can catch a second alert.
    if (then.told) expect(await store.alert()).toBe(then.told);
    await until(() => !store.user()[mark]);
    // The mark may fall before everything has settled. The pause gives a late mutation or alert
    // the time to show up and fail the checks.
    await new Promise((done) => setTimeout(done, 50));
    expect(service.sent(way)).toEqual(then.sent ? [expect.objectContaining(then.sent)] : []);
    expect(store.user()).toMatchObject(then.state ?? {});
    // Up once and down once, on every path: a mark left up would keep the user waiting.
    expect(marks).toEqual([true, false]);
    expect(store.isTold()).toBe(false);
  },
);

test('an early sign-out goes on after a yes', async ({ store, service }) => {
  service.answerOnce('get_sign_out_info', data({ work_hours_exceeded: false }));
  service.answerOnce('sign_out', recorded);
  store.dispatch(getSignOutInfoAction());
  // The question has to be open first, as the next dispatch stands for the user's yes.
  await until(() => store.user().showForceSignAlert);
  store.dispatch(signOutNoFaceAction());
  // Checked at once: the yes closes the question and raises the busy mark before the position is
  // known.
  expect(store.user()).toMatchObject({ showForceSignAlert: false, signOutStatus: true });
  await until(() => !store.user().signOutStatus);
  // The service is told to skip its own check of the hours, or it could refuse what the user has
  // just confirmed.
  expect(service.sent('sign_out')).toMatchObject([{ skip_early_sign_out_validation: 1 }]);
});

test('who is checked in at a place signs out once, after the check-out', async ({ store, service }) => {
  // This status makes the user count as checked in, which holds the sign-out back.
  answerProfile(service, { checkIn: 'CheckOut' });
  store.dispatch(fetchProfileAction());
  // The rules judge by the profile in the store, so it has to arrive before the sign-out is asked
  // for.
  await until(() => store.auth().userProfile.attendance_profile?.allow_multiple_check_ins);
  service.answerAlways('get_sign_out_info', data(complete));
  service.answerAlways('sign_out', recorded);
  store.dispatch(getSignOutInfoAction());
  await until(() => store.user().isPleaseCheckOutAlertVissible);
  // The sign-out is no longer busy while the prompt is open, and the open check-in '5' from the
  // answer is known to the check-out.
  expect(store.user()).toMatchObject({ signOutStatus: false, checkInOutsInfo: { check_in_id: '5' } });

  service.answerOnce(
    'verify_my_location',
    data({ __typename: 'AvailableOrSurroundedOffices', responseType: 'availableOffices', offices: [] }),
  );
  // The last argument marks this check-out as one that began at the prompt.
  store.dispatch(checkOutLocationVerfication(31.2, 30, 'cameFromPleaseCheckOutBeforeAlert'));
  await until(() => store.user().isCheckOutAlertVissible);
  // Has to change before the check-out. With 'CheckOut' still in the answer, the sign-out that
  // follows would be held back again.
  answerProfile(service);
  service.answerOnce('check_out', data({ __typename: 'CheckIn', id: '5' }));
  store.dispatch(
    checkOutAction({ lng: 31.2, lat: 30, check_in_id: openCheckInId(store.user().checkInOutsInfo) }),
  );
  // The busy mark is still down from the prompt, so waiting for it alone could pass before the
  // sign-out has begun.
  await until(() => service.sent('sign_out').length);
  await until(() => !store.user().signOutStatus);
  // The first request for a sign-out was held back before sending, so the one after the check-out
  // has to be the sole mutation.
  expect(service.sent('sign_out')).toHaveLength(1);
});

test('a manager’s own day says nothing about an employee', async ({ store, service }) => {
  // The manager is checked in, and by the rule for one's own day that would hold a sign-out back.
  // For person '8' it must not.
  answerProfile(service, { checkIn: 'checkout' });
  store.dispatch(fetchProfileAction());
  await until(() => store.auth().userProfile.attendance_profile?.allow_multiple_check_ins);
  service.answerAlways('check_sign_in_out_status', data({ hide: 'sign_in', show: 'sign_out' }));
  service.answerOnce('get_sign_out_info', data(complete));
  service.answerOnce('sign_out', recorded);
  store.dispatch(getSignOutInfoAction({ user_id: '8' }));
  await until(() => service.sent('sign_out').length && !store.user().signOutStatus);
  expect(service.sent('sign_out')).toMatchObject([{ userId: '8' }]);
  // Still true: signing out the employee must leave the manager's own check-in alone.
  expect(store.auth().checkedIn).toBe(true);

  // An empty object still counts as a shift. It asks for neither a face nor a word about remote
  // work, so the sign-in goes straight on.
  service.answerOnce('get_sign_in_info', data({}));
  service.answerOnce('sign_in', recorded);
  store.dispatch(getSignInInfoAction({ user_id: '8' }));
  await until(() => service.sent('sign_in').length && !store.user().signInStatus);
  expect(store.auth().checkedIn).toBe(true);
  // The service answered with id '30', but it belongs to person '8', so it isn't kept and no
  // check-in is offered.
  expect(store.user()).toMatchObject({ signInId: '', isDoYouWantToCheckInAlertVissible: false });
});

test('after a lost answer open screens and the store ask what was recorded', async ({ store, service }) => {
  // Taken beforehand, because the check at the end is for a rise by exactly one.
  const { attendanceChanges } = store.user();
  service.answerOnce('sign_in', breakConnection());
  // The answer to the status query that follows the failure. It offers a sign-out, so the sign-in
  // counts as recorded in spite of the alert.
  service.answerOnce('check_sign_in_out_status', data({ hide: 'sign_in', show: 'sign_out' }));
  // The photo comes with the action, so the camera isn't used. Its mime 'image/png' is sent as the
  // extension 'png'.
  store.dispatch(
    signInFaceChallengeAttempt({ actionType: 'IN', image: { data: 'cGhvdG8=', mime: 'image/png' } }),
  );
  // This action raises both marks, although it is about a sign-in.
  expect(store.user()).toMatchObject({ signInStatus: true, signOutStatus: true });
  expect(await store.alert()).toMatch('something went wrong / ');
  expect(service.sent('sign_in')).toMatchObject([{ face: 'cGhvdG8=', extension: 'png', from_home: 0 }]);
  await until(() => store.auth().isSignedIn);
  expect(store.user()).toMatchObject({ attendanceChanges: attendanceChanges + 1, signInStatus: false });
});

test('without a position or a photo nothing is sent, and the user is told once', async ({
  store,
  service,
}) => {
  // Fails once, then the default position is back. The second attempt below therefore gets past
  // the position and fails at the photo.
  device.position.mockRejectedValueOnce(new Error('No satellites'));
  store.dispatch(signOutFaceAction());
  expect(await store.alert()).toBe(
    'Error Retriving location / Make sure that location services are on, then try again',
  );
  // The first attempt has to be over before the next one starts, or their marks and alerts would
  // mix.
  await until(() => !store.user().signOutStatus);

  device.face.mockRejectedValueOnce(new Error('No camera'));
  store.dispatch(signOutFaceAction());
  expect(await store.alert()).toBe("Error / coudn't access the user face");
  expect(store.user().signOutStatus).toBe(false);
  expect(store.isTold()).toBe(false);
  // Holds for both attempts: a missing position and a missing photo each stop the sign-out before
  // the mutation.
  expect(service.sent('sign_out')).toEqual([]);
});

test('a shared device greets whoever it has signed out, and has its roster fetched again', async ({
  start,
  service,
}) => {
  // The user type makes this account a shared device, which takes the other branch once something
  // is recorded.
  const office = makePerson({ id: '9', name: 'Front desk', token: 'tC', userType: 'Office' });
  service.company.people.push(office);
  const store = await start();
  await store.logIn(office);
  // Needed here because this test starts its store by itself and so goes without the defaults set
  // above.
  device.position.mockResolvedValue(here);
  service.answerOnce('sign_out', recorded);
  // Typed before the sign-out, to show that the roster fetched afterwards keeps the search.
  store.dispatch(changeRosterSearch('Mo'));
  store.dispatch(signOutNoFaceAction());
  await until(() => store.user().showSuccessSignInOutModal.isOpen);
  expect(store.user().showSuccessSignInOutModal).toMatchObject({
    message: 'Sign out Success',
    employeeName: 'Mona',
    actionType: 'OUT',
  });
  await until(() => service.sent('fetchRoster').length);
  // The first page again, with the search kept. The status of the account isn't asked for, as that
  // is the other branch.
  expect(service.sent('fetchRoster')).toEqual([{ page: 1, name: 'Mo' }]);
  expect(service.sent('fetchUserStatus')).toEqual([]);
});

test('who works at the office after all isn’t asked about remote work again', async ({ store, service }) => {
  const [user] = service.people;
  // Lets the service itself answer that remote work is possible. The rules aren't scripted here,
  // so its answer can change after the no.
  Object.assign(user ?? {}, { shifts: [{ ...dayShift, isRemoteAllowed: true }] });
  store.dispatch(getSignInInfoAction());
  await until(() => store.user().showHomeSignAlert);
  store.dispatch(dismissHomeSignInAction(here));
  expect(store.user().dismissingHomeSignIn).toBe(true);
  // The question closes when the service has taken the no, and only then is a second request a
  // fair trial.
  await until(() => !store.user().showHomeSignAlert);

  service.answerOnce('sign_in', recorded);
  store.dispatch(getSignInInfoAction());
  // The sign-in is sent without another yes or no, which shows that the question was skipped.
  await until(() => service.sent('sign_in').length && !store.user().signInStatus);
  expect(store.user().showHomeSignAlert).toBe(false);
});
