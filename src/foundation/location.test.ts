/*
 * Checks what `location` tells the user and what it hands to its caller, with the device replaced
 * by one mutable object. Each test sets the platform, the permission or the outcome on `device`,
 * calls the functions, then reads the alerts that the mocked `showAlert` has noted there. Texts in
 * angle brackets have passed through `localizeFns`, so a bare one in an expectation was not
 * translated.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { AlertButton } from '@/platform/alert';
import type { PositionPermission } from '@/platform/position';
import { getCurrentLocation, getLocationPermission } from './location';

/**
 * Mock factories are lifted above the imports, so what they use must be hoisted with them.
 */
const device = vi.hoisted(() => ({
  platformName: 'android',
  permission: 'granted',
  fix: async (): Promise<unknown> => ({ coords: { latitude: 30, longitude: 31, accuracy: 9 }, mocked: true }),
  settingsOpen: async () => {},
  shown: [] as string[],
  buttons: [] as AlertButton[],
}));

vi.mock('@/platform/device', () => ({
  // A getter, so that a test can switch the platform after `location` has been imported.
  get platformName() {
    return device.platformName;
  },
}));
vi.mock('@/platform/position', () => ({
  requestPositionPermission: async () => device.permission,
  takePosition: () => device.fix(),
}));
vi.mock('@/platform/links', () => ({ openApplicationSettings: () => device.settingsOpen() }));
vi.mock('@/platform/alert', () => ({
  showAlert(title: string, text = '', buttons: AlertButton[] = []) {
    device.shown.push(text ? `${title} / ${text}` : title);
    device.buttons = buttons;
  },
}));
vi.mock('./localize', () => ({ localizeFns: (key: string) => `<${key}>` }));

beforeEach(() => {
  device.shown = [];
  device.platformName = 'android';
  device.permission = 'granted';
});

const turnOn = 'Turn on Location Services to allow Tolvane HR to determine your location.';
const precise = 'The approximate location is not enough. Turn on "Precise Location" in the settings';

const denied = '<Location permission denied by user.>';
const revoked = '<Location permission revoked by user.>';
const toSettings = ['<OK>', '<Go to Settings>'];

// Each row calls both functions, and each call asks for the permission and shows one alert, hence
// `told` twice. More than two would mean that `getCurrentLocation` tells the refusal again. On
// Android and the web only `revoked` has words of its own, so `restricted` reads as denied.
it.each<[string, PositionPermission, string, string[]]>([
  ['android', 'denied', denied, toSettings],
  ['android', 'revoked', revoked, toSettings],
  ['android', 'restricted', denied, toSettings],
  ['web', 'denied', denied, []],
  ['web', 'revoked', revoked, []],
  ['ios', 'revoked', '<Location Permission Denied>', toSettings],
  ['ios', 'restricted', '<Location Permission Denied>', toSettings],
  ['ios', 'approximate', `<${precise}>`, toSettings],
  ['ios', 'off', `<${turnOn}>`, ['<Go to Settings>', "<Don't Use Location>"]],
])('on %s a permission that is %s is told once', async (platformName, permission, told, buttons) => {
  Object.assign(device, { platformName, permission });
  expect(await getLocationPermission()).toBe(false);
  await expect(getCurrentLocation()).rejects.toThrow('Location permission denied');
  expect(device.shown).toEqual([told, told]);
  expect(device.buttons.map(({ text }) => text)).toEqual(buttons);
});

it('tells when the settings can not be opened', async () => {
  Object.assign(device, {
    platformName: 'ios',
    permission: 'off',
    settingsOpen: () => Promise.reject(new Error('No settings')),
  });
  await getLocationPermission();
  // With `off` on iOS the first button is the one that leads to the settings.
  await device.buttons[0]?.onPress?.();
  expect(device.shown.at(-1)).toBe('<Unable to open settings>');
});

it('gives the position as the device took it', async () => {
  expect(await getCurrentLocation()).toMatchObject({ coords: { latitude: 30, longitude: 31 }, mocked: true });
  expect(device.shown).toEqual([]);
});

it('tells in the language of the user that there is no position, before it fails', async () => {
  // The device's own English reason must reach neither the alert nor the caller: both get the
  // translated advice.
  device.fix = () => Promise.reject(new Error('Timeout expired'));
  const advice = '<Make sure that location services are on, then try again>';
  await expect(getCurrentLocation()).rejects.toThrow(advice);
  expect(device.shown).toEqual([`<Error Retriving location> / ${advice}`]);
});
