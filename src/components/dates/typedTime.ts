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

/** How far two hours lie apart, across midnight where that is shorter. */
function hoursBetween(one: number, other: number) {
  const hours = Math.abs(one - other);
  return Math.min(hours, 24 - hours);
}

/**
 * The hour meant by a typed one. On a dial of twelve it stays in the half of the day that was shown, unless the other half is meant: nobody
 * looks at AM and PM. It is then the hour beside the shown one, else the one nearer to the time that is expected (`near`, "HH:mm").
 */
export function hourFrom(typed: number, before: number, is24Hour: boolean, near?: string) {
  // Nobody who thinks in halves of the day types these.
  if (is24Hour || typed === 0 || typed > 12) return typed;
  const inShownHalf = (typed % 12) + (before < 12 ? 0 : 12);
  if (!near) return inShownHalf;
  const inOtherHalf = (inShownHalf + 12) % 24;
  const isBesideShown = [inShownHalf, inOtherHalf].some((hour) => hoursBetween(hour, before) <= 1);
  const aim = isBesideShown ? before : Number(near.slice(0, 2));
  return hoursBetween(inOtherHalf, aim) < hoursBetween(inShownHalf, aim) ? inOtherHalf : inShownHalf;
}
