/*
 * Checks the payment part of a hiring request against what the country of the chosen office
 * offers. The office id leads to its terms, these to a country, and the payment method picks which
 * of the country's provider lists counts. It returns nothing when the payment will do and throws
 * an invalid-input error otherwise, so it has to run before anything is stored.
 */
import type { Company, Named } from '../company';
import { invalid } from '../errors';
import type { Input } from '../types';
import { type Country, offersOf } from './offers';

export type Payment = Input<'UserPaymentInput'> | null | undefined;

interface Details {
  providers: Named[] | undefined;
  providerId: string | null | undefined;
  /**
   * Account or card details that must be filled in; an empty string counts as missing, just like
   * null.
   */
  others: (string | null | undefined)[];
}

/** Where the money goes, and through whom; nothing for cash. */
function detailsOf(country: Country | undefined, payment: NonNullable<Payment>): Details | undefined {
  const { bank_transfer: transfer, prepaid_card: card, phone_wallet: wallet } = payment;
  switch (payment.payment_method) {
    case 'cash':
      return undefined;
    case 'bank transfer':
      return {
        providers: country?.banks,
        providerId: transfer?.bank_id,
        others: [transfer?.account_name, transfer?.account_number, transfer?.iban],
      };
    case 'prepaid card':
      return { providers: country?.cards, providerId: card?.prepaid_card_id, others: [card?.card_number] };
    case 'phone wallet':
      return {
        providers: country?.wallets,
        providerId: wallet?.phone_wallet_id,
        others: [wallet?.number, wallet?.code],
      };
    default:
      throw invalid({ 'input.user_payment.payment_method': ['The payment method is invalid.'] });
  }
}

/** Refuses half a payment, and one that isn't to be had where the office stands. */
export function checkPayment(company: Company, officeId: string | null | undefined, payment: Payment) {
  if (!payment) return;
  const { offices, countries } = offersOf(company);
  const terms = offices.find((office) => office.officeId === officeId);
  // An office without terms leaves the country undefined. The provider list is then undefined too,
  // so only cash gets through.
  const country = countries.find(({ id }) => id === terms?.countryId);
  const details = detailsOf(country, payment);
  if (!details) return;
  // Provider ids are compared within the list of the chosen method only, so bank '1' and wallet
  // '1' can't be confused.
  const isOffered = details.providers?.some(({ id }) => id === details.providerId);
  if (!isOffered || details.others.some((detail) => !detail)) {
    throw invalid({ 'input.user_payment.payment_method': ['The payment details are incomplete.'] });
  }
}
