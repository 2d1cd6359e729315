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
export const callingCode = ({ country }: PhoneNumber) => (DIAL_CODES[country] ?? '').replace(/\D/g, '');

/** Egyptian numbers are dialled without their leading 0 from abroad; other countries' stay as typed. */
export function nationalNumber(phone: PhoneNumber) {
  return callingCode(phone) === '20' ? phone.number.replace(/^0/, '') : phone.number;
}

/**
 * The digits of a number as one calls it within its country, without its calling code where that was pasted along; nothing where
 * nobody could call it.
 */
export function dialledNumber(phone: PhoneNumber) {
  const written = phone.number.replace(/[^\d\p{L}+]/gu, '');
  const dialled = written.replace(new RegExp(`^(\\+|00)${callingCode(phone)}`), '');
  return /^\d+$/.test(dialled) ? dialled : undefined;
}

/** The number as a user name: "+201001234567". */
export const phoneUserName = (phone: PhoneNumber) => `+${callingCode(phone)}${nationalNumber(phone)}`;
