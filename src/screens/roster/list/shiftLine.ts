import type { rosterEmployeesQuery } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { colors } from '@/components/looks/styles';
import { textKey } from '@/foundation/i18n';
import { presentClockIn } from '@/foundation/presentClockIn';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { Match } from '@/screens/attendance';
import type { Merged } from '@/state/merged';

type Page = NonNullable<ResultOf<typeof rosterEmployeesQuery>['roasterEmployees']>;

/** An employee on the roster of a shared device. */
export type RoasterView = NonNullable<NonNullable<Page['data']>[number]>;

type RosterLine = NonNullable<NonNullable<RoasterView['details']>[number]>;

/** A shift or a work-day template, from the roster or from what a kiosk offers to choose from. */
export type ShiftLine = NonNullable<Merged<RosterLine | Match>>;

const actions: Partial<Record<string, 'in' | 'out'>> = {
  sign_in: 'in',
  clockIn: 'in',
  sign_out: 'out',
  clockOut: 'out',
  // Templates word it in a way of their own.
  'Sign Out': 'out',
};

/** What can be done next: begin the work, end it, or nothing. */
export const nextAction = ({ show_in_out }: ShiftLine) => actions[show_in_out ?? ''];

/** When the work began and ended, as far as it has. */
export function timesOf({ clockIns, sign_in_time, sign_out_time }: ShiftLine) {
  const clockIn = presentClockIn(clockIns);
  return clockIn
    ? { begun: clockIn.clock_in_time, ended: clockIn.clock_out_time }
    : { begun: sign_in_time, ended: sign_out_time };
}

const rests = [
  'Weekend',
  'Holiday',
  'Normal Leaves',
  'Emergency Leaves',
  'Unpaid Leaves',
  'Sick Leaves',
  'Bereavement',
  'Maternity_Paternity Leave',
  'Hajj Leave',
  'Work Injury Leave',
  'Study Leave',
  'Sabbatical Leave',
  'Marriage Leave',
  'Day Off',
];

/** The name of a free day, on which nothing can be done; nothing on all others. */
export function restOf({ sign_in_out_status, status, show_in_out }: ShiftLine) {
  const name = sign_in_out_status ?? status ?? '';
  return rests.includes(name) && show_in_out?.toLowerCase() === 'hide' ? name : undefined;
}

/** How punctual a sign-in was: a translation key, with the level of lateness where there is one. */
export function statusDetails(status: string): { title: string; tier?: number; color: string } {
  if (status === 'Ontime') return { title: textKey('ontime'), color: colors.successText };
  if (status === 'Absent') return { title: textKey('absent'), color: colors.dangerText };
  const [, major, level] = /^(?:Minor|(Major)) Tardiness(10|[1-9])?$/.exec(status) ?? [];
  const isLate = status === 'Minor Tardiness' || major !== undefined;
  if (!isLate) return { title: status, color: colors.accentText };
  const tier = major ? Number(level ?? 0) + 2 : 1;
  return { title: textKey('major late'), tier, color: colors.warningText };
}

/** Whether an employee may begin or end a break now. */
export function offersBreak({ allowBreak, onBreak, details }: RoasterView) {
  const lines = withoutGaps(details);
  const isAtWork = lines.map(timesOf).some(({ begun, ended }) => begun && !ended);
  const maySignOut = lines.some(({ show_in_out }) => show_in_out === 'sign_out');
  return Boolean(allowBreak && (onBreak || isAtWork) && maySignOut);
}

/** Several days are told apart by their dates, and one that isn't today has to be known as such. */
export const tellsDates = ({ details }: RoasterView, now = today()) => {
  const days = new Set(withoutGaps(details).map(({ actual_date }) => actual_date ?? now));
  return days.size > 1 || (days.size > 0 && !days.has(now));
};
