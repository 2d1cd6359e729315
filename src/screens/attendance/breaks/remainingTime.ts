import dayjs from 'dayjs';
import duration from 'dayjs/plugin/duration';
import { timeToSeconds } from '@/foundation/time';

dayjs.extend(duration);

/** Whole seconds of an "H:M:S" or ISO 8601 duration; what is over or unknown has none. */
export function durationSeconds(text: string | null | undefined) {
  if (!text || text.startsWith('-')) return 0;
  const seconds = text.startsWith('P') ? dayjs.duration(text).asSeconds() : timeToSeconds(text);
  return Math.max(0, Math.floor(seconds ?? 0) || 0);
}

/** What is left of so many seconds after the time from one instant to the other. */
export const secondsLeft = (seconds: number, from: number, to: number) =>
  Math.max(0, seconds - Math.max(0, Math.floor((to - from) / 1000)));
