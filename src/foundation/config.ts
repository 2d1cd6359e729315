import { settings } from '@/platform/settings';

/** Addresses of this installation, none with a slash at its end. */
export const Config = {
  API_URL: settings.apiUrl,
  DEMO_URL: settings.demoUrl,
  LOCAL_URL: settings.localesUrl,
} as const;

/** Accounts of this e-mail domain are served by the demo server. */
export const DEMO_EMAIL_DOMAIN = settings.demoEmailDomain;

/** The interface version that the service is told; the application's own has a third number. */
export const APP_VERSION = '6.5';
