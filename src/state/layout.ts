import { i18n } from '@/foundation/i18n';
import { setRightToLeft } from '@/platform/direction';

/** Chooses the direction of the next start by a user's language. */
export const layOutFor = (locale: string | null | undefined) =>
  setRightToLeft(i18n.dir(locale ?? undefined) === 'rtl');
