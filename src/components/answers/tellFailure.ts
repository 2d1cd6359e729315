import { reasonOf } from '@/api/errors';
import { waysOutOf } from '@/foundation/face';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import type { KioskVisitor } from '@/platform/types';

/**
 * Says what went wrong where nothing on the screen does; on a kiosk also who stood before it. A manager is told whose record
 * it is `about`: by then they may look at another one.
 */
export function tellFailure(
  error: unknown,
  title = 'something went wrong',
  whose?: KioskVisitor,
  about?: string | null,
) {
  const text = [about, reasonOf(error)].filter(Boolean).join('\n');
  showAlert(localizeFns(title), text, waysOutOf(error), whose);
}
