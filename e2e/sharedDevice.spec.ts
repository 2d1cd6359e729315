import { addRequest } from '../service/requests/request';
import type { ChosenFile } from './device';
import { faceOf, introduce } from './faces';
import { employee, expect, test, type Visitor } from './fixtures';
import { desk, fillOffice } from './office';
import { eman } from './requesters';

// What a device does for everybody who uses it, and with what they leave on it.

async function opensKiosk(person: Visitor) {
  await person.startsAs(desk);
  // The tab, not the round button in the bar.
  await person.control('Smart roster').first().click();
}

/** After a restart it then goes on as one. */
const isKnownAsKiosk = (person: Visitor) =>
  expect.poll(() => person.device.stored()).toMatch(/isKiosk\W+true/);

test.beforeEach(({ service }) => {
  fillOffice(service, 2);
  introduce(service.company, ['101', '102']);
});

test('a blocked camera is said to be blocked', { tag: '@ios' }, async ({ person }) => {
  await opensKiosk(person);
  await person.forbids('camera');
  await person.presses('capture');
  await person.isTold('Camera permission was denied');
  await person.allows('camera');
  await person.presses('capture');
  await person.takesPhoto(faceOf(101));
  await person.sees('What action would you like to take?');
});

test('phones lead from a blocked camera to their settings', { tag: '@ios' }, async ({ person, phone }) => {
  await opensKiosk(person);
  await person.forbids('camera');
  await person.presses('capture');
  await person.presses('Go to Settings');
  await expect.poll(() => phone.opened).toEqual(['settings:']);
});

test('no face stays on the device', { tag: '@ios' }, async ({ person, phone, service }) => {
  await opensKiosk(person);
  for (const id of ['101', '102']) {
    await person.presses('capture');
    await person.takesPhoto(faceOf(id));
    await person.presses('sign in short');
    await expect(person.dialog('Sign in Success')).toBeVisible();
    await person.presses('Take another picture');
  }
  expect(phone.files.left).toEqual([]);
  // A short video, compressed.
  for (const { face } of service.sent('signInRoster')) expect(String(face).length).toBeLessThan(10_000);
});

test('what somebody sent does not stay on the device, nor what it told them', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  service.people.push(eman);
  addRequest(service.company, {
    ...{ personId: eman.id, typeId: '1', status: 'Pending' },
    ...{ from: '2024-03-25', to: '2024-03-25' },
  });
  await person.startsAs(eman);
  await person.presses('my requests');
  await person.presses('comments');
  await person.presses(/BROWSE/);
  await person.picksFile('files');
  await person.presses('send');
  await expect.poll(() => service.company.requests[0]?.comments).toHaveLength(1);
  await expect.poll(() => phone.files.left).toEqual([]);

  await person.presses('close');
  await person.presses('new request');
  await person.chooses('request type', 'Open Request');
  await person.presses(/BROWSE/);
  await person.picksFile('files');
  await expect(person.control('remove 1')).toBeVisible();
  expect(phone.files.left).toEqual([]);

  phone.messages.push('Your request was accepted');
  await person.presses('menu');
  await person.presses('log out');
  await expect(person.control('login with your email')).toBeVisible();
  expect(phone.messages).toEqual([]);
});

test('what somebody picked and never sent goes with the logout, or at the next start', {
  tag: '@ios',
}, async ({ person, phone, service }) => {
  service.people.push(eman);
  addRequest(service.company, {
    ...{ personId: eman.id, typeId: '1', status: 'Pending' },
    ...{ from: '2024-03-25', to: '2024-03-25' },
  });
  await person.startsAs(eman);
  const picksFile = async () => {
    await person.presses('my requests');
    await person.presses('comments');
    await person.presses(/BROWSE/);
    await person.picksFile('files');
    await expect(person.control('remove 1')).toBeVisible();
    expect(phone.files.left).toHaveLength(1);
  };
  await picksFile();
  await person.reloads();
  await expect.poll(() => phone.files.left).toEqual([]);

  await picksFile();
  await person.presses('close');
  await person.isTold('Are you sure?', 'What you have entered will be lost', 'confirm');
  await person.presses('menu');
  await person.presses('log out');
  await expect.poll(() => phone.files.left).toEqual([]);
});

test('a photo that came too late, since the application had ended, goes at the next start', async ({
  person,
  phone,
  service,
}) => {
  test.skip(!phone.isAndroid, 'Only Android ends what lies behind its camera program');
  service.people.push(employee);
  await person.startsAs(employee);
  phone.hasLittleRoom = true;
  await person.presses('profile');
  await person.presses('Update your profile image');
  await person.presses('Camera');
  await person.takesPhoto();
  await expect.poll(() => phone.files.left).toHaveLength(1);
  await person.reloads();
  await expect.poll(() => phone.files.left).toEqual([]);
});

test('tablets turn, phones stay upright', async ({ person, phone }) => {
  test.skip(!phone.isAndroid, 'iPhones and iPads are told apart by their system');
  const heightOf = async () => (await person.control('capture').boundingBox())?.y ?? 0;
  await opensKiosk(person);
  await isKnownAsKiosk(person);
  const upright = await heightOf();
  phone.turn();
  expect(await heightOf()).toBe(upright);

  Object.assign(phone.window, { width: 800, height: 1280 });
  await person.reloads();
  await expect(person.control('capture')).toBeVisible();
  phone.turn();
  expect(phone.window).toMatchObject({ width: 1280, height: 800 });
  await person.presses('capture');
  await person.takesPhoto(faceOf(101));
  await person.sees('What action would you like to take?');
});

test('whoever was logged in is not any more once the application was deleted', { tag: '@ios' }, async ({
  person,
  phone,
  service,
}) => {
  service.people.push(employee);
  await person.startsAs(employee);
  await expect(person.control('menu')).toBeVisible();
  phone.reinstall();
  await person.opens();
  await expect(person.control('login with your email')).toBeVisible();
  await person.logsIn(employee);
  await person.reloads();
  await expect(person.control('menu')).toBeVisible();
});

const noPicture: ChosenFile = {
  name: 'torn.png',
  mimeType: 'application/octet-stream',
  buffer: Buffer.from('This is no picture'),
};

test('a picture that can not be read is said to be so on the profile', async ({ person, service }) => {
  service.people.push(employee);
  await person.startsAs(employee);
  await person.presses('profile');
  await person.presses('Update your profile image');
  await person.picksFile('Albums', noPicture);
  await person.isTold('something went wrong', 'This file can not be read');
  expect(service.sent('addProfileImage')).toEqual([]);

  await person.forbids('camera');
  await person.presses('Update your profile image');
  await person.presses('Camera');
  await person.isTold('something went wrong', 'Camera permission was denied');
});

/** Somebody asks for something at a kiosk, and is about to choose a file for it. */
async function addsFileAtKiosk(person: Visitor) {
  await opensKiosk(person);
  await person.presses('capture');
  await person.takesPhoto(faceOf(101));
  await person.presses('Request');
  await person.chooses('request type', 'Open Request');
  await person.presses(/BROWSE/);
}

test('and in a request', async ({ person }) => {
  await addsFileAtKiosk(person);
  await person.picksFile('album', noPicture);
  await person.isTold('This file can not be read');
});

test('the next in line at a kiosk waits for nobody’s file', { tag: '@ios' }, async ({ person, phone }) => {
  phone.files.holdCloud();
  await addsFileAtKiosk(person);
  await person.picksFile('album');
  await expect(person.control('submit')).toBeDisabled();
  await person.presses('back');
  await person.presses('capture');
  await person.takesPhoto(faceOf(102));
  await expect(person.control('sign in short')).toBeEnabled();
});

test('a picture that comes late is never that of whoever logs in next', async ({
  person,
  phone,
  service,
}) => {
  service.people.push(employee, eman);
  const cloud = phone.files.holdCloud();
  await person.startsAs(employee);
  await person.presses('profile');
  await person.presses('Update your profile image');
  await person.picksFile('Albums');
  await person.presses('menu');
  await person.presses('log out');
  await person.logsIn(eman);
  await person.getsLate(cloud);
  expect(service.sent('addProfileImage')).toEqual([]);
  await expect(person.alert()).toHaveCount(0);
});
