import dayjs from 'dayjs';
import { unlessLoggedOut } from '@/api/sameAccount';
import { askAbove } from '@/components/float/askAbove';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { shownDate } from '@/foundation/shownDate';

/** Whoever clocks out after more hours has hardly worked them all, but forgotten to clock out the day before. */
const LONGEST_STRETCH = 16;

/**
 * Whether somebody means to end now what began then. Only after a very long time they are asked, with what it would come to: once more
 * where that is another figure by the time they answer.
 */
export async function meansToEnd(begunAt: string | null | undefined): Promise<boolean> {
  const hoursByNow = () => (begunAt ? dayjs().diff(begunAt, 'hour', true) : 0);
  const hours = hoursByNow();
  if (!(hours > LONGEST_STRETCH)) return true;
  const told = Math.round(hours);
  const work = [shownDate(begunAt, 'dddd, DD MMMM YYYY'), counted('hours', told, localizeFns)];
  if (!(await unlessLoggedOut(askAbove(textKey('Are you sure?'), '', work)))) return false;
  return Math.round(hoursByNow()) === told || meansToEnd(begunAt);
}
