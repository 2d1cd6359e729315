import { DIAL_CODES } from '@/foundation/dialCodes';

/** A number as it is typed. The country is kept, not its code: several countries share one. */
export interface PhoneNumber {
  /** ISO code in lower case, as in `DIAL_CODES`. */
  country: string;
  /** The national number as typed. */
  number: string;
}

export const emptyPhone: PhoneNumber = { country: 'eg', number: '' };

/** The calling code in digits: "20", or "1684" for "+1-684". */
export const callingCode = ({ country }: Pick<PhoneNumber, 'country'>) =>
  (DIAL_CODES[country] ?? '').replace(/\D/g, '');

/** Without the signs between its digits. Letters stay: what has them is no number. */
const closedUp = (number: string) => number.replace(/[^\d\p{L}+]/gu, '');

/**
 * The phone number after its digits were typed, or filled in by the device. Those that begin with another country's code change the
 * country; where several share the code, the present one stays if it is among them.
 */
export function withNumber(phone: PhoneNumber, number: string): PhoneNumber {
  const written = closedUp(number);
  const lengthIn = (country: string) => {
    const code = `+${callingCode({ country })}`;
    return written.startsWith(code) ? code.length : 0;
  };
  // Of those that share a code the largest stand last, such as the United States and Russia.
  const country = Object.keys(DIAL_CODES).reduceRight(
    (best, other) => (lengthIn(other) > lengthIn(best) ? other : best),
    phone.country,
  );
  return { country, number };
}

/** The number without the signs between its digits, and without the calling code of its country where that stands before it. */
export const withoutCode = (phone: PhoneNumber) =>
  closedUp(phone.number).replace(new RegExp(`^(\\+|00)${callingCode(phone)}`), '');

/** Egyptian numbers are dialled without their leading 0 from abroad; others keep theirs. */
export function nationalNumber(phone: PhoneNumber) {
  const number = withoutCode(phone);
  return callingCode(phone) === '20' ? number.replace(/^0/, '') : number;
}

/** The digits of a number as one calls it within its country; nothing where nobody could call it. */
export function dialledNumber(phone: PhoneNumber) {
  const dialled = withoutCode(phone);
  return /^\d+$/.test(dialled) ? dialled : undefined;
}

/** The number as a user name: "+201001234567". */
export const phoneUserName = (phone: PhoneNumber) => `+${callingCode(phone)}${nationalNumber(phone)}`;
