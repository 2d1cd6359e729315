import { phoneUserName } from '@/components/phone/phoneNumber';
import type { Input } from '../types';

/** A new employee as the form sends them, with fixed work timings or on flexible hours. */
export type Sent =
  { isFlexible: false; input: Input<'UserInput'> } | { isFlexible: true; input: Input<'FlexUserInput'> };

/** As one logs in with it. */
export const phoneOf = ({ phone, country_short_name }: Sent['input']) =>
  phone &&
  phoneUserName({ country: (country_short_name ?? '').toLowerCase(), number: phone.replace(/\D/g, '') });
