import { beforeEach, expect, test, vi } from 'vitest';
import type { UpdateStatus } from './types';
// The phones' form: a browser has no update service.
import { checkForUpdate, watchUpdates } from './updates.ts';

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

beforeEach(() => {
  told = [];
  isBusy = false;
  service.latestContext.isUpdatePending = false;
  service.checkForUpdateAsync.mockReset().mockResolvedValue({ isAvailable: true });
  service.fetchUpdateAsync.mockReset().mockImplementation(async () => {
    service.latestContext.isUpdatePending = true;
  });
});

const watch = () =>
  watchUpdates({ onStatus: (status) => told.push(status), onProgress: () => {}, isBusy: () => isBusy });

test('an update waits for the next return while somebody is busy', async () => {
  isBusy = true;
  watch();
  await vi.waitFor(() => expect(service.checkForUpdateAsync).toHaveBeenCalled());
  await new Promise((later) => setTimeout(later));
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
