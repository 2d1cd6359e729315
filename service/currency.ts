import { keptBy } from './company';

/** In which the company pays, and asks to be paid. */
export const currency = { id: '1', name: 'US Dollar', symbol: '$' };

interface Currency {
  id: string;
  name: string;
  symbol: string;
  /** The offices that work with it; every one unless given. */
  officeIds?: string[];
}

/** All that a company works with. */
export const currenciesOf = keptBy((): Currency[] => [currency]);
