import { latinDigits } from '@/foundation/amounts';

/** The digits that have come into a text, wherever the cursor stood. */
function addedTo(before: string, text: string) {
  const differs = [...before].findIndex((digit, index) => digit !== text[index]);
  const from = differs < 0 ? before.length : differs;
  return text.slice(from, from + text.length - before.length);
}

/** What has been typed of a number: after two digits the next one begins anew, and so does one that would make too much. */
export function typedDigits(before: string, text: string, max: number) {
  const all = latinDigits(text).replace(/\D/g, '');
  const digits = (before.length === 2 && addedTo(before, all)) || all;
  const lastTwo = digits.slice(-2);
  return Number(lastTwo) <= max ? lastTwo : digits.slice(-1);
}

/**
 * The hour meant by a typed one on a dial of twelve. With its minutes it is the first such time from `typedFrom` on ("HH:mm"):
 * nobody looks at AM and PM. Without that it stays in the half of the day that shows.
 */
export function hourFrom(typed: number, minute: number, shown: number, typedFrom?: string) {
  // Nobody who thinks in halves of the day types these.
  if (typed === 0 || typed > 12) return typed;
  const morning = typed % 12;
  if (!typedFrom) return morning + (shown < 12 ? 0 : 12);
  const [hour = 0, from = 0] = typedFrom.split(':').map(Number);
  const minutesAfter = (morning - hour) * 60 + minute - from;
  return (minutesAfter + 24 * 60) % (24 * 60) < 12 * 60 ? morning : morning + 12;
}
