/*
 * Has an employee sign in where a face is needed, while phone.camera plays a camera that is slow,
 * broken, late to start or facing away. A scenario sets the camera up before the step it should
 * affect, then expects either "sign out" or a message. The setTimeout used here returns a promise
 * and waits in real time, whereas person.waits takes a span written as minutes and seconds.
 */
import { setTimeout } from 'node:timers/promises';
import { faceOf } from './faces';
import { employee, expect, test } from './fixtures';
import { isCamera } from './phone/views';

// The camera that phones draw themselves, so that nothing ends the application behind it.

test.beforeEach(async ({ person, service }) => {
  for (const timing of service.company.timings) timing.needsFace = true;
  await person.startsAs(employee);
});

test('a phone with little room signs people in with their face', async ({ person, phone }) => {
  phone.hasLittleRoom = true;
  await person.presses('sign in');
  await person.takesPhoto();
  await expect(person.control('sign out')).toBeVisible();
  // The photo must not stay behind on the phone once the employee is signed in.
  expect(phone.files.left).toEqual([]);
});

test('its dialog keeps clear of the notch and of what phones draw at the end', { tag: '@ios' }, async ({
  person,
  phone,
}) => {
  const { insets, height } = phone.window;
  await person.presses('sign in');
  await person.seesCamera();
  const view = phone.sight.views().find(isCamera);
  expect(view?.frame.y).toBeGreaterThan(insets.top);
  const button = await person.control('capture').boundingBox();
  // If the button has no box, its top counts as the full height, which is not less than the limit,
  // so a missing button fails too.
  expect((button?.y ?? height) + (button?.height ?? 0)).toBeLessThan(height - insets.bottom);
  await person.closesCamera();
  await person.isTold('user cancelled image');
});

test('whoever goes back while the photo is taken hears nothing of it', async ({ person, phone }) => {
  phone.camera.delay = 1000;
  await person.presses('sign in');
  await person.seesCamera();
  phone.camera.putBefore(faceOf(1));
  await person.presses('capture');
  await person.goesBack();
  await person.isTold('user cancelled image');
  // The photo takes 1000 ms, so its result would arrive only after the cancellation was told.
  // Checking for alerts without this wait would come too early.
  await setTimeout(1000);
  await expect(person.alert()).toHaveCount(0);
  await expect(person.control('sign in')).toBeEnabled();
});

test('whoever presses "capture" before the camera has started is photographed as soon as it has', {
  tag: '@ios',
}, async ({ person, phone }) => {
  // The promise settles a second after this line, so the press on "capture" can come before the
  // camera has started.
  phone.camera.start = setTimeout(1000);
  await person.presses('sign in');
  await person.takesPhoto();
  await expect(person.control('sign out')).toBeVisible();
});

test('but not for ever, and not after they have given up', { tag: '@ios' }, async ({ person, phone }) => {
  // This promise never settles, which stands for a camera that doesn't start at all.
  phone.camera.start = new Promise(() => {});
  await person.presses('sign in');
  await person.seesCamera();
  await person.presses('capture');
  // Nothing is told after four seconds, and the message comes with the fifth: 4 + 1 = 5.
  await person.waits('00:04');
  await expect(person.alert()).toHaveCount(0);
  await person.waits('00:01');
  await person.isTold('Camera not ready', 'Please wait for the camera to initialize.');
  await person.presses('capture');
  await person.closesCamera();
  await person.isTold('user cancelled image');
  // The second press began a wait of its own. Its five seconds have to pass in silence, because
  // the camera was closed meanwhile.
  await person.waits('00:05');
  await expect(person.alert()).toHaveCount(0);
});

test('a camera that can’t start says so at once', { tag: '@ios' }, async ({ person, phone }) => {
  phone.camera.isBroken = true;
  await person.presses('sign in');
  await person.isTold('something went wrong', 'Failed to open camera or capture image');
  phone.camera.isBroken = false;
  await person.presses('sign in');
  await person.takesPhoto();
  await expect(person.control('sign out')).toBeVisible();
});

test('it closes when the session ends', { tag: '@ios' }, async ({ person, service }) => {
  await person.presses('sign in');
  await person.seesCamera();
  // Ending the sessions changes nothing on the screen by itself. The return to the application in
  // the next step brings the login up and closes the camera.
  service.company.sessions = [];
  await person.returnsAt('2024-03-20 08:15:00');
  await expect(person.field('password')).toBeVisible();
  await expect(person.dialog()).toHaveCount(0);
});

test('a phone whose only camera looks away has its program take the face', async ({ person, phone }) => {
  test.skip(!phone.isAndroid, 'iPhones have a front camera');
  phone.camera.isInFront = false;
  await person.presses('sign in');
  // The photo is taken only after the phone's own program was asked for, so the sign-in below
  // can't have come from the drawn camera.
  await expect.poll(() => phone.files.isAsked).toBe(true);
  await person.takesPhoto();
  await expect(person.control('sign out')).toBeVisible();
});
