import { beforeEach, expect, test, vi } from 'vitest';
import type { UpdateStatus } from './types';
// The phones' form: a browser has no update service.
import { checkForUpdate, lookAtRest, watchUpdates } from './updates.ts';

const service = vi.hoisted(() => ({
  isEnabled: true,
  latestContext: { isUpdatePending: false },
  checkForUpdateAsync: vi.fn(),
  fetchUpdateAsync: vi.fn(),
  reloadAsync: vi.fn(),
  addUpdatesStateChangeListener: () => ({ remove: () => {} }),
}));
const device = vi.hoisted(() => ({ returns: () => {} }));

vi.mock('expo', () => ({ reloadAppAsync: () => {} }));
vi.mock('expo-updates', () => service);
vi.mock('react-native', () => ({
  AppState: {
    addEventListener: (_: string, listener: (state: string) => void) => {
      device.returns = () => listener('active');
      return { remove: () => {} };
    },
  },
}));

let told: UpdateStatus[];
let isBusy: boolean;
let isKiosk: boolean;

beforeEach(() => {
  told = [];
  isBusy = false;
  isKiosk = false;
  service.latestContext.isUpdatePending = false;
  service.checkForUpdateAsync.mockReset().mockResolvedValue({ isAvailable: true });
  service.fetchUpdateAsync.mockReset().mockImplementation(async () => {
    service.latestContext.isUpdatePending = true;
  });
});

const watch = () =>
  watchUpdates({
    onStatus: (status) => told.push(status),
    onProgress: () => {},
    isBusy: () => isBusy,
    isKiosk: () => isKiosk,
  });

const settled = () => new Promise((later) => setTimeout(later));

test('an update waits for the next return while somebody is busy', async () => {
  isBusy = true;
  watch();
  await vi.waitFor(() => expect(service.checkForUpdateAsync).toHaveBeenCalled());
  await settled();
  expect(told).toEqual(['checking']);
  expect(service.fetchUpdateAsync).not.toHaveBeenCalled();

  isBusy = false;
  device.returns();
  await vi.waitFor(() => expect(told).toEqual(['checking', 'checking', 'downloading', 'installed']));
});

test('after a fault of the service a new version is only fetched, and installed at the next return', async () => {
  await checkForUpdate();
  expect(service.fetchUpdateAsync).toHaveBeenCalledOnce();
  expect(service.reloadAsync).not.toHaveBeenCalled();

  service.checkForUpdateAsync.mockResolvedValue({ isAvailable: false });
  watch();
  await vi.waitFor(() => expect(told).toEqual(['checking', 'installed']));
});

test('a kiosk looks at rest, never on return, and not again within an hour of a failed download', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  service.checkForUpdateAsync.mockResolvedValueOnce({ isAvailable: false });
  service.fetchUpdateAsync.mockRejectedValue(new Error('The connection is weak'));
  isKiosk = true;
  watch();
  await settled();
  const failed = ['checking', 'downloading', 'failed'];
  for (const [minutes, heard] of [
    [59, []],
    [1, failed],
    [1, []],
    [58, []],
    [1, failed],
  ] as const) {
    told = [];
    vi.setSystemTime(Date.now() + minutes * 60_000);
    device.returns();
    lookAtRest();
    await settled();
    expect(told).toEqual(heard);
  }
  vi.useRealTimers();
});
