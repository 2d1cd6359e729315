/*
 * Plays alerts and a drop-down list on a phone while requests fail at chosen moments. Refusals are
 * held back with `hold` and let go by hand, so a scenario decides whether an error arrives before,
 * during or after another alert or a time away. The service must be given an answer before the
 * press that asks for it. `isTold` both reads an alert and closes it, so its calls follow the
 * order in which alerts are to appear.
 */
import { addRequest } from '../service/requests/request';
import { employee, expect, hold, refuse, test, user7 } from './fixtures';
import { eman, farid, mai } from './requesters';

// What floats above the screens, on phones in windows of their own.

test('one reason after the other can be read', { tag: '@ios' }, async ({ person, service }) => {
  // Both are held, so the second can be let go while the alert of the first still stands.
  const first = hold(refuse('broken', 'No company'));
  const second = hold(refuse('validation', 'Not allowed'));
  await person.startsAs(user7);
  service.answerOnce('canAddNewEmployee', first);
  service.answerOnce('logoutFromAllDevices', second);
  await person.presses('menu');
  await person.presses('accounts');
  await person.presses('logout other devices');
  first.release();
  await expect(person.alert()).toContainText('No company');
  second.release();
  // Gives the second refusal time to disturb the open alert before that is answered.
  await person.waits('00:01');
  await person.presses('OK', person.alert());
  await person.isTold('error', 'Not allowed');
});

test('what comes while the phone is locked is read after the return, once', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  const far = hold(refuse('You are too far from the office'));
  const others = hold(refuse('No company'));
  await person.startsAs(employee);
  service.answerOnce('sign_in', far);
  await person.presses('sign in');
  // The request must have reached the service before the phone is left, or there would be no
  // answer to come late.
  await expect.poll(() => service.sent('signIn').length).toBe(1);
  await person.presses('menu');
  service.answerOnce('logoutFromAllDevices', others);
  await person.presses('accounts');
  await person.presses('logout other devices');
  await expect.poll(() => service.sent('LogoutFromAllDevices').length).toBe(1);

  // Both answers arrive between leaving and coming back, the sign-in's first; the alerts are read
  // in that order below.
  phone.surroundings.leave();
  await person.getsLate(far);
  await person.getsLate(others);
  phone.surroundings.comeBack();
  await expect(person.alert()).toContainText('You are too far from the office');
  await person.waits('00:02');
  // A second time away, now with the alert open: it must not be presented again, which the count
  // of repeated alerts shows.
  await person.returnsAt('2024-03-20 08:10:00');
  expect(phone.alerts.repeated).toBe(0);
  await person.isTold('something went wrong', 'You are too far from the office');
  await person.isTold('error', 'No company');
  await expect(person.alert()).toHaveCount(0);

  // One more refusal shows that alerts still come through after those that waited.
  service.answerOnce('logoutFromAllDevices', refuse('Still no company'));
  await person.presses('logout other devices');
  await person.isTold('error', 'Still no company');
});

test('what comes in the moment of locking is read after the return', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  const far = hold(refuse('You are too far from the office'));
  await person.startsAs(employee);
  service.answerOnce('sign_in', far);
  await person.presses('sign in');
  await expect.poll(() => service.sent('signIn').length).toBe(1);
  // The answer falls between the beginning and the end of leaving. On Android one alert is
  // expected to be lost there, and its text must still be read after the return.
  phone.surroundings.beginToLeave();
  await person.getsLate(far);
  if (phone.isAndroid) await expect.poll(() => phone.alerts.lost).toHaveLength(1);
  phone.surroundings.leave();
  phone.surroundings.comeBack();
  await person.isTold('something went wrong', 'You are too far from the office');
  await expect(person.alert()).toHaveCount(0);
  service.answerOnce('sign_in', refuse('Still too far'));
  await person.presses('sign in');
  await person.isTold('something went wrong', 'Still too far');
});

test('a select opened from within a list scrolls by itself', { tag: '@ios' }, async ({ person, service }) => {
  // Copies, so that what this scenario changes in people doesn't reach the others that import
  // them.
  service.company.people = structuredClone([eman, farid, mai]);
  addRequest(service.company, {
    personId: eman.id,
    typeId: '1',
    from: '2024-03-21',
    to: '2024-03-21',
    status: 'Pending',
  });
  await person.startsAs(mai);
  await person.presses('requests');
  await person.presses(/^Eman Adel/);
  await person.isOn('schedule history');
  await person.presses('requests', person.part('tablist').first());
  await person.presses('filter');
  await person.presses(/^status:/);
  await expect(person.dialog('status')).toBeVisible();
  // Scrolls with the dialog open: the list behind it must not take the movement in its place.
  await person.scrollsToEnd();
  await person.presses('accepted');
});
