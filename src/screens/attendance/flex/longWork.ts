import dayjs from 'dayjs';
import { unlessLoggedOut } from '@/api/sameAccount';
import { askAbove } from '@/components/float/askAbove';
import { counted } from '@/foundation/counted';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { shownDate } from '@/foundation/shownDate';
import { LONGEST_UNASKED_WORK } from '@/foundation/time';

/** Nobody stays so many hours longer than a shift lasts, which may take a whole day. */
const LONGEST_OVERTIME = 8;

/** The next shift can't begin before this one has ended: who is asked needn't fear for the hours. */
const reassurance = () =>
  checkPrivileges({ privileges: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS] })
    ? textKey('You can ask to correct the time afterwards')
    : '';

/**
 * Whether somebody means to end now what began then. Only after a very long time they are asked, with what it would come to: once more
 * where that is another figure by the time they answer.
 */
export async function meansToEnd(begunAt: string | null | undefined, expectedHours = 0): Promise<boolean> {
  const hoursByNow = () => (begunAt ? dayjs().diff(begunAt, 'hour', true) : 0);
  const hours = hoursByNow();
  if (!(hours > Math.max(LONGEST_UNASKED_WORK, expectedHours + LONGEST_OVERTIME))) return true;
  const told = Math.round(hours);
  const work = [shownDate(begunAt, 'dddd, DD MMMM YYYY'), counted('hours', told, localizeFns)];
  if (!(await unlessLoggedOut(askAbove(textKey('Are you sure?'), reassurance(), work)))) return false;
  return Math.round(hoursByNow()) === told || meansToEnd(begunAt, expectedHours);
}
