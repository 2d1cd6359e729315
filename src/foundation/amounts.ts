import { isLayoutRightToLeft } from '@/platform/direction';
import { textKey } from './i18n';
import { isStringRTL } from './text';

/** The zeros of the other scripts that people's keyboards write; each script's digits follow its zero in order. */
const zeros = [...'٠۰०০'].map((zero) => zero.charCodeAt(0));

/** The same text with its digits in Latin form, as the service reads them. */
export function latinDigits(text: string) {
  return text.replace(/\D/g, (sign) => {
    const code = sign.charCodeAt(0);
    const zero = zeros.find((first) => code >= first && code < first + 10);
    return zero === undefined ? sign : String(code - zero);
  });
}

/**
 * A typed number as the service reads it, with Latin digits and a point; nothing where it isn't one number from end to end. A
 * comma counts as a point only before one or two last digits: "1,500" may be either. Beyond 13 digits cents would get lost.
 */
export function plainNumber(typed: string | null | undefined) {
  const text = latinDigits(typed ?? '')
    .trim()
    .replace('٫', '.')
    .replace(/^(\d*),(\d{1,2})$/, '$1.$2')
    .replace(/^\./, '0.');
  return /^\d{1,13}(\.\d+)?$/.test(text) ? text : undefined;
}

/** The same as a number to reckon with. */
export function numberIn(typed: string | null | undefined) {
  const text = plainNumber(typed);
  return text === undefined ? undefined : Number(text);
}

/** Stands under a field whose text is no number. */
export const NO_NUMBER = textKey('Enter one number, such as 1500 or 12.50');

/** A whole number, such as one of days. */
export function wholeNumberIn(typed: string) {
  const text = latinDigits(typed).trim();
  return /^\d+$/.test(text) ? Number(text) : undefined;
}

/** What is wrong with a field for one, which may stay empty. */
export const wholeNumberFault = (typed: string) =>
  typed.trim() && wholeNumberIn(typed) === undefined ? textKey('Enter a whole number') : undefined;

/** Whether something was typed that can't be read. */
export const isNoNumber = (typed: string | null | undefined) =>
  Boolean(typed?.trim()) && plainNumber(typed) === undefined;

/** What is wrong with a field that may stay empty. */
export const numberFault = (typed: string | null | undefined) => (isNoNumber(typed) ? NO_NUMBER : undefined);

/** Whether cents show anything of it: 0.004 is no amount. */
export const isAmount = (amount: number | string | null | undefined) =>
  Math.abs(Number(amount ?? 0)) >= 0.005;

/** What is wrong with money that was typed. */
export function moneyFault(typed: string) {
  const amount = numberIn(typed);
  if (amount === undefined) return NO_NUMBER;
  return isAmount(amount) ? undefined : textKey('Enter an amount above 0');
}

/** An amount with two decimals. */
export const withCents = (amount: number | string | null | undefined) => Number(amount ?? 0).toFixed(2);

/** An amount of money with its currency, as far as that is known. */
export const inMoney = (amount: number | string | null | undefined, symbol: string | null | undefined) =>
  inOneAmount(`${withCents(amount)} ${symbol ?? ''}`.trim());

/**
 * Keeps an amount on one line and in its order, in every language. Beside a symbol in Arabic letters the minus would go to the end
 * of its number.
 */
export function inOneAmount(text: string) {
  const unbroken = text.replaceAll(' ', '\u00a0');
  const isArabic = isStringRTL(text);
  if (!isLayoutRightToLeft()) {
    return isArabic || /-\d/.test(text) ? unbroken.replace(/-?\d/, '\u200e$&') : unbroken;
  }
  const ordered = isArabic ? unbroken.replace(/-?\d[\d.,]*/, '\u2066$&\u2069') : `\u2066${unbroken}\u2069`;
  return `\u200f${ordered}`;
}
