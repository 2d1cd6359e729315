import { expect, test } from 'vitest';
import type { UpdateStatus } from '@/platform/updates';
import { afterProgress, afterStatus, closed, noNotice } from './updateNotice';

const after = (...statuses: UpdateStatus[]) => statuses.reduce(afterStatus, noNotice);

test.each<[UpdateStatus[], boolean, string]>([
  [['checking', 'upToDate'], false, ''],
  [['downloading'], true, 'Downloading package'],
  [['downloading', 'upToDate'], true, 'Downloading package'],
  [['downloading', 'installing'], true, 'Installing update'],
  [['installing', 'installed'], true, 'Update installed and will be applied on restart'],
  [['ignored'], true, 'Update cancelled by user.'],
  [['failed'], false, 'An unknown error occurred.'],
  [['downloading', 'failed'], true, 'An unknown error occurred.'],
])('after %j the notice is open: %s, "%s"', (statuses, isOpen, message) => {
  expect(after(...statuses)).toMatchObject({ isOpen, message });
});

test('the progress stands in place of the text until the next status', () => {
  const halfway = afterProgress(after('downloading'), 512, 1024);
  expect(halfway).toEqual({ isOpen: true, type: 'downloading', message: '50 %' });
  expect(afterProgress(halfway, 0, 0)).toBe(halfway);
  expect(afterStatus(halfway, 'installing').message).toBe('Installing update');
});

test('a closed notice keeps its last text while it fades', () => {
  expect(closed(after('installed'))).toEqual({ ...after('installed'), isOpen: false, type: null });
});
