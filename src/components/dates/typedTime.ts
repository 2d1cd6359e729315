import { latinDigits } from '../digits';

/** The number meant by the digits typed last: both if they make one that is possible, else the very last. */
export function typedNumber(text: string, max: number) {
  const digits = latinDigits(text).replace(/\D/g, '');
  const lastTwo = Number(digits.slice(-2));
  return lastTwo <= max ? lastTwo : Number(digits.slice(-1));
}

/** The hour meant by a typed one. On a dial of twelve it stays in the half of the day that was shown. */
export function hourFrom(typed: number, before: number, is24Hour: boolean) {
  if (is24Hour || typed > 12) return typed;
  return (typed % 12) + (before < 12 ? 0 : 12);
}
