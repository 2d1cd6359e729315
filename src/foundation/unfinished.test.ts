import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preparing } from '@/platform/preparing';
import { asWork, beginWork, isUnfinished } from './unfinished';

const session = vi.hoisted(() => ({ number: 1 }));
vi.mock('./session', () => ({ presentSession: () => session.number }));

beforeEach(() => {
  session.number = 1;
});
afterEach(() => {
  vi.useRealTimers();
});

test('what ends twice, or late, ends nothing of somebody else', () => {
  const end = beginWork();
  end();
  const endNext = beginWork();
  end();
  expect(isUnfinished()).toBe(true);
  endNext();
  expect(isUnfinished()).toBe(false);
});

test('whoever waits for a result goes on with it before anything else comes', async () => {
  const isBusy = await asWork(Promise.resolve()).then(isUnfinished);
  expect(isBusy).toBe(true);
  await vi.waitFor(() => expect(isUnfinished()).toBe(false));
});

test('a picked file that never comes is waited for no longer than two minutes', () => {
  vi.useFakeTimers();
  void preparing(new Promise(() => {}));
  vi.advanceTimersByTime(119_000);
  expect(isUnfinished()).toBe(true);
  vi.advanceTimersByTime(1000);
  expect(isUnfinished()).toBe(false);
});

test('a result that never comes is waited for until the logout', () => {
  void asWork(new Promise(() => {}));
  expect(isUnfinished()).toBe(true);
  session.number = 2;
  expect(isUnfinished()).toBe(false);
});
