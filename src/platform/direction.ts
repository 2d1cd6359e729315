import { I18nManager } from 'react-native';

/** The direction in force since the start. */
export const isLayoutRightToLeft = () => I18nManager.getConstants().isRTL;

/** Where the lines of a full-width text begin (`textAlign`); phones find the side by themselves. */
export const textStart = 'auto';

/** Where typed lines begin (`textAlign`); left to themselves, iPhones begin them on the left. */
export const typedStart = isLayoutRightToLeft() ? 'right' : 'left';

/** Chooses the direction of the next start. */
export function setRightToLeft(on: boolean) {
  I18nManager.allowRTL(on);
  I18nManager.forceRTL(on);
}

/** Phones read texts aloud in the language of the device. */
export function setPageLanguage(_language: string) {}
