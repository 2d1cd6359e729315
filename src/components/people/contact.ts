import { platformName } from '@/platform/device';
import { openLink } from '@/platform/links';
import { tellFailure } from '../answers/tellFailure';

/** An iPhone asks before it calls and comes back to the application afterwards. */
const callScheme = platformName === 'ios' ? 'telprompt' : 'tel';

/** Dials a number; of what people wrote between its digits nothing is dialled. */
export const callPhone = (phone: string) =>
  openLink(`${callScheme}:${phone.replace(/[^\d+]/g, '')}`).catch(tellFailure);

/** Begins a mail to somebody; nothing in the address can add a text or another receiver. */
export const writeMail = (address: string) =>
  openLink(`mailto:${encodeURIComponent(address).replace('%40', '@')}`).catch(tellFailure);
