import { dialledNumber } from '@/components/phone/phoneNumber';
import type { Payment } from '../employeeForm';
import type { CountryOptions } from './countryOptions';

const MOST_DIGITS = 11;

/** The number of a phone wallet as it is called in the country of the office; nothing where no wallet has such a one. */
export function walletNumber({ number }: Payment, country: CountryOptions) {
  const dialled = dialledNumber({ country: country?.short_name?.toLowerCase() ?? '', number });
  return dialled && dialled.length <= MOST_DIGITS ? dialled : undefined;
}
