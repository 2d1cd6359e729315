import { type AlertButton, showAlert } from '@/platform/alert';
import { platformName } from '@/platform/device';
import { openApplicationSettings } from '@/platform/links';
import { localizeFns } from './localize';

/** A button that opens this application's page in the device's settings. */
export const toSettings = (): AlertButton => ({
  text: localizeFns('Go to Settings'),
  onPress: () => openApplicationSettings().catch(() => showAlert(localizeFns('Unable to open settings'))),
});

/** The buttons of an alert about what only the settings allow: phones and tablets lead there. */
export const waysToSettings = (): AlertButton[] =>
  platformName === 'web' ? [] : [{ text: localizeFns('OK'), style: 'cancel' }, toSettings()];
