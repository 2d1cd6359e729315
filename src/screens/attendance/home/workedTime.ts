import dayjs from 'dayjs';

const DEFAULT_HOURS = 8;

/** Whole seconds since a date-time of the service; a sign-in that lies ahead counts as just made. */
export const calculateElapsedSeconds = (since: string, now: number) =>
  Math.max(0, dayjs(now).diff(since, 'second'));

/** The whole hours of the "HH:mm:ss" that a shift requires. */
export const hoursRequired = (expected: string | null | undefined) =>
  expected ? Number.parseInt(expected, 10) : DEFAULT_HOURS;

/** How much of the required hours is worked, in percent. */
export const percentWorked = (seconds: number, requiredHours: number) =>
  seconds && Math.min(100, (seconds / 3600 / requiredHours) * 100);
