import { Config, DEMO_EMAIL_DOMAIN } from '@/foundation/config';

/** Accounts of the demo domain have a server of their own. */
export const isDemoAddress = (email: unknown) =>
  typeof email === 'string' && email.trim().split('@')[1] === DEMO_EMAIL_DOMAIN;

export const serverOf = (isDemo: boolean) => (isDemo ? Config.DEMO_URL : Config.API_URL);
