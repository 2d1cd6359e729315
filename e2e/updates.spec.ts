import { setTimeout } from 'node:timers/promises';
import type { Service } from '../service/start';
import { dayShift } from '../service/testCompany';
import { faceOf, introduce } from './faces';
import { data, employee, expect, refuse, test, type Visitor, visitor } from './fixtures';
import { desk, fillOffice } from './office';
import type { Phone } from './phone/phone';

// Phones fetch newer scripts from a server of updates, and run them in the build that is installed.

test('an update changes no settings of the installed build', { tag: '@ios' }, async ({ person, phone }) => {
  phone.updates.publish('newer');
  await person.startsAs(employee);
  await expect.poll(() => phone.updates.present).toBe('newer');
  await expect(person.control('sign in')).toBeVisible();
});

test('an update leaves whoever is to be photographed their camera', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  const { updates, surroundings } = phone;
  for (const { profile } of service.people) profile.openCheckInNeedsFace = true;
  updates.isNamed = true;
  await person.startsAs(visitor);
  await person.presses('menu');
  await person.presses('open Check-ins');
  await person.sees('No Check-ins yet');
  updates.publish('newer');
  // The system asks whether the application may use the camera.
  await person.presses('Check In');
  await expect.poll(() => updates.looks).toBe(2);
  await person.seesCamera();
  surroundings.interrupt();
  await expect.poll(() => updates.looks).toBe(3);
  await person.takesPhoto();
  await expect(person.dialog()).toHaveAccessibleName('answer');
  expect(updates.fetches).toBe(0);
});

/** A newer version appears an hour after the start, in which a kiosk doesn't look again. */
async function opensKiosk(person: Visitor, phone: Phone, service: Service) {
  fillOffice(service, 2);
  introduce(service.company, ['101', '102']);
  phone.updates.isNamed = true;
  await person.startsAs(desk);
  // The tab, not the round button in the bar.
  await person.control('Smart roster').first().click();
  await expect(person.control('capture')).toBeVisible();
  await expect.poll(() => person.device.stored()).toMatch(/isKiosk\W+true/);
  await person.waits('01:00:00');
  phone.updates.publish('newer');
}

/** As time goes by with nobody there. */
async function becomesNewer(person: Visitor, { updates }: Phone) {
  const laterVersion = async () => {
    await person.waits('00:30');
    return updates.present;
  };
  await expect.poll(laterVersion, { intervals: [50] }).toBe('newer');
  await expect(person.control('capture')).toBeVisible();
}

test('a kiosk updates itself at rest, and never under a visitor’s hands', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  await opensKiosk(person, phone, service);
  const { updates } = phone;
  await person.presses('capture');
  await person.waits('00:50');
  await person.takesPhoto(faceOf(101));
  await person.sees('What action would you like to take?');
  await person.waits('00:50');
  await person.presses('Request');
  await person.isOn('new request');
  await person.waits('01:50');
  // Whoever walks away in the middle of it keeps no later version away.
  await person.types('comments', 'Training');
  await person.waits('02:01');
  await person.presses('capture');
  await person.closesCamera();
  // Nothing shows that the application is back.
  await setTimeout(300);
  await person.waits('00:50');
  await person.returnsAt('2024-03-20 10:30:00');
  await person.waits('00:50');
  expect(updates.looks).toBe(1);

  updates.isWeak = true;
  await person.waits('00:11');
  await expect.poll(() => updates.fetches).toBe(1);
  await person.waits('00:01');
  await expect(person.control('capture')).toBeVisible();
  updates.isWeak = false;

  await person.waits('58:00');
  expect(updates.looks).toBe(2);
  await becomesNewer(person, phone);
});

test('a question that nobody answered keeps no update from a kiosk', async ({ person, phone, service }) => {
  const { company } = service;
  await opensKiosk(person, phone, service);
  const [samir] = company.people.slice(1);
  samir?.shifts.push({ ...dayShift, id: '2', configuration: 'ScheduleDetailEmployee', workplaceIds: [] });
  const comes = async () => {
    await person.presses('capture');
    await person.takesPhoto(faceOf(101));
    await person.sees('What action would you like to take?');
  };

  await comes();
  await person.presses('sign in short');
  await person.sees('Not recorded yet: choose what it is for');
  await person.presses('Take another picture');

  await comes();
  const places = company.workplaces.map(({ id, name }) => ({ office: { id, name }, subLocations: [] }));
  service.answerOnce(
    'signInPerQuickRoaster',
    data({ __typename: 'GroupOfOfficesWithSubLocations', listOfOffices: places }),
  );
  await person.presses('sign in short');
  await person.sees('work place');
  await person.waits('01:01');

  await comes();
  service.answerOnce(
    'signOutPerQuickRoaster',
    refuse('Too early', { parameters: { workhoursExceed: false } }),
  );
  await person.presses('sign out short');
  await person.sees('You are signing out early are you sure you want to sign out');
  await person.waits('01:01');

  await comes();
  await person.presses('Request');
  await person.chooses('request type', 'Day Off');
  service.answerOnce('day_off_request', refuse('swal', 'There is another request on these days'));
  await person.presses('submit');
  await person.sees('There is another request on these days');
  await person.waits('02:01');

  await expect(person.control('capture')).toBeVisible();
  await becomesNewer(person, phone);
});
