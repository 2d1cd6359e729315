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
  /** A kind of request and its state: "Leave---1" is an accepted leave. */
  request_data: string | null;
  sign_in_data: string | null;
  weekend: boolean | null;
}

/** `label` says it to those who can't see the sign. */
const statuses = {
  leave: { color: '#e7f5ff', Icon: LeaveIcon, label: textKey('leave') },
  pendingLeave: { color: '#fcf3ea', Icon: PendingLeaveIcon, label: textKey('pending leave') },
  notSignedIn: { color: '#efefef', Icon: NotSignedInIcon, size: 21, label: textKey('not signed in') },
  onTime: { color: '#e8f8ee', Icon: OnTimeIcon, size: 19, label: textKey('on time') },
  absent: { color: '#fcecec', Icon: AbsentIcon, label: textKey('absent') },
  dayOff: { color: '#fef8ec', Icon: DayoffIcon, label: textKey('day off') },
  late: { color: '#fcecec', Icon: LateIcon, label: textKey('late') },
};

export function statusName({ request_data, sign_in_data, weekend }: CalendarDay): keyof typeof statuses {
  if (request_data?.includes('Leave')) {
    return Number(request_data.split('---')[1]) === 1 ? 'leave' : 'pendingLeave';
  }
  if (!sign_in_data && !weekend) return 'notSignedIn';
  if (sign_in_data === 'Ontime') return 'onTime';
  if (sign_in_data === 'Absent') return 'absent';
  return weekend ? 'dayOff' : 'late';
}

export const statusOf = (day: CalendarDay) => statuses[statusName(day)];

const LONGEST_NAME = 37;

/** The names of a day's work timings, any of which may have a translation. */
export const timingNames = (names: string | null) =>
  (names ?? '').split(',').map((name) => name.trim().slice(0, LONGEST_NAME));
