import { timeText } from '@/foundation/time';
import { greet } from './flows/kiosk';

type Times = readonly (string | null | undefined)[];

/** Says that a sign-out counted whose day has just made way for the new one: one of these times wasn't there before. */
export function greetAfterWork(before: Times, now: Times) {
  const endedAt = now.find((time) => time && !before.includes(time));
  if (endedAt) greet('OUT', timeText(endedAt));
}
