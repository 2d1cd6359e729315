import { textKey } from '@/foundation/i18n';

/** For where a script can't be loaded: a newer version may have taken its place. */
export const newVersionAdvice = textKey("If that doesn't help, there may be a new version: restart.");
