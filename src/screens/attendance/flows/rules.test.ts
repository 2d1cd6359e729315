import { expect, test } from 'vitest';
import { clockInRules, clockOutRules, signInRules, signOutRules } from './rules';

const office = { office: { id: '1', name: 'Head Office' }, subLocations: [] };
const noProfile = { profile: null };

const signIn = (face_rekognition: boolean, home_face_rekognition: boolean) =>
  signInRules({
    ...noProfile,
    signInInfo: {
      from_home: true,
      face_rekognition,
      home_face_rekognition,
      apply_facial_challenge_to_sign_in: null,
      hasRelatedLeavesOrPermissions: false,
      allowedSpacesWithSubLocations: null,
    },
  });

const signOut = (from_home: 0 | 1, face_rekognition: boolean, home_face_rekognition: boolean) =>
  signOutRules({
    ...noProfile,
    signOutInfo: {
      signInOut: { from_home },
      work_hours_exceeded: true,
      face_rekognition,
      home_face_rekognition,
      allowedSpacesWithSubLocations: null,
    },
  });

const clockIn = (face_rekognition: boolean, home_face_rekognition: boolean, offices = 1) =>
  clockInRules({
    get_clock_in_info: {
      from_home: true,
      face_rekognition,
      home_face_rekognition,
      allowedSpacesWithSubLocations: Array(offices).fill(office),
    },
  });

const clockOut = (from_home: boolean, offices = 1) =>
  clockOutRules({
    employee: null,
    get_clock_out_info: {
      from_home,
      face_rekognition: true,
      allowedSpacesWithSubLocations: Array(offices).fill(office),
    },
  });

test('whether a photo is taken: in the office, and at home', () => {
  const photos = ({ skipFace, skipFaceAtHome }: ReturnType<typeof signIn>) => [!skipFace, !skipFaceAtHome];

  expect(photos(signIn(true, true))).toEqual([true, true]);
  expect(photos(signIn(true, false))).toEqual([true, false]);
  expect(photos(signIn(false, true))).toEqual([false, false]);
  // On flexible hours the rule for home stands alone.
  expect(photos(clockIn(true, false))).toEqual([true, false]);
  expect(photos(clockIn(false, true))).toEqual([false, true]);
});

test('a remote sign-in ends by the rule for home', () => {
  expect(signOut(0, true, false).skipFace).toBe(false);
  expect(signOut(0, false, true).skipFace).toBe(true);
  expect(signOut(1, true, false).skipFace).toBe(true);
  expect(signOut(1, false, true).skipFace).toBe(false);
  expect(clockOut(false).skipFace).toBe(false);
  expect(clockOut(true).skipFace).toBe(true);
  expect(clockOut(true, 2).skipFace).toBe(false);
});

test('who chooses a place to clock in is not asked about remote work', () => {
  expect(clockIn(false, false)).toMatchObject({ hasRemoteRequest: true, withWorkplace: false });
  expect(clockIn(false, false, 2)).toMatchObject({ hasRemoteRequest: false, withWorkplace: true });
});

test('signing out early is asked about unless the service knows that the hours are complete', () => {
  expect(signOut(0, false, false).isEarlySignOut).toBe(false);
  expect(signOutRules({ ...noProfile, signOutInfo: null }).isEarlySignOut).toBe(true);
});
