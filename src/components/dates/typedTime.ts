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

/** The hour meant by a typed one. On a dial of twelve it stays in the half of the day that was shown. */
export function hourFrom(typed: number, before: number, is24Hour: boolean) {
  // Nobody who thinks in halves of the day types these.
  if (is24Hour || typed === 0 || typed > 12) return typed;
  return (typed % 12) + (before < 12 ? 0 : 12);
}
