import {
  AbsentIcon,
  DayoffIcon,
  LateIcon,
  LeaveIcon,
  NotSignedInIcon,
  OnTimeIcon,
  PendingLeaveIcon,
} from '@/components/icons/dayStatus';
import { textKey } from '@/foundation/i18n';

interface CalendarDay {
  /** A kind of request and its state: "Leave---1" is an accepted leave, "Leave---2" one that waits for a decision. */
  request_data: string | null;
  sign_in_data: string | null;
  weekend: boolean | null;
}

/** `label` is the word of the day. */
const statuses = {
  leave: { color: '#e7f5ff', Icon: LeaveIcon, label: textKey('leave') },
  pendingLeave: { color: '#fcf3ea', Icon: PendingLeaveIcon, label: textKey('pending leave') },
  notSignedIn: { color: '#efefef', Icon: NotSignedInIcon, size: 21, label: textKey('not signed in') },
  onTime: { color: '#e8f8ee', Icon: OnTimeIcon, size: 19, label: textKey('on time') },
  absent: { color: '#fcecec', Icon: AbsentIcon, label: textKey('absent') },
  dayOff: { color: '#fef8ec', Icon: DayoffIcon, label: textKey('day off') },
  /** Late, or whatever else the service calls it. */
  other: { color: '#fcecec', Icon: LateIcon, label: undefined },
};

const ACCEPTED = 1;
const PENDING = 2;

const stateIn = (request: string | null) => Number(request?.split('---')[1]);

export function statusName({ request_data, sign_in_data, weekend }: CalendarDay): keyof typeof statuses {
  if (request_data?.includes('Leave')) {
    return stateIn(request_data) === ACCEPTED ? 'leave' : 'pendingLeave';
  }
  if (!sign_in_data && !weekend) return 'notSignedIn';
  if (sign_in_data === 'Ontime') return 'onTime';
  if (sign_in_data === 'Absent') return 'absent';
  // Whoever came late on a free day worked all the same.
  return weekend && sign_in_data !== 'Late' ? 'dayOff' : 'other';
}

/** How a day is marked. Where the word isn't drawn, it only names the sign: "not signed in" marks every day to come. */
export function statusOf(day: CalendarDay) {
  const name = statusName(day);
  const { label = day.sign_in_data?.toLowerCase() ?? '', ...look } = statuses[name];
  const isUnclear = name === 'pendingLeave' && stateIn(day.request_data) !== PENDING;
  return { ...look, label, hasWord: name !== 'notSignedIn' && !isUnclear };
}

const LONGEST_NAME = 37;

/** The names of a day's work timings, any of which may have a translation. */
export const timingNames = (names: string | null) =>
  (names ?? '').split(',').map((name) => name.trim().slice(0, LONGEST_NAME));
