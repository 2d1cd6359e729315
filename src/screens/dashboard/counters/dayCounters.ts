import type { getDashboardWidgetsQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { colors } from '@/components/looks/styles';
import { textKey } from '@/foundation/i18n';

export type DayCounts = NonNullable<ResultOf<typeof getDashboardWidgetsQuery>['t_attendance']>;

interface DayCounter {
  field: keyof DayCounts;
  label: string;
  gradient: readonly [string, string];
  /** Of the texts; white unless given. */
  color?: string;
  /** The status by which the service lists the people behind the count; it titles their list too. */
  status: string;
  isWhole?: boolean;
}

/** How the people of the company spend the day. The colours are the legend of the statuses. */
export const dayCounters: readonly DayCounter[] = [
  {
    field: 'all',
    label: textKey('employees'),
    gradient: ['#0D7BBC', '#009EFB'],
    status: 'All',
    isWhole: true,
  },
  {
    field: 'present',
    label: textKey('present'),
    gradient: ['#31BA17', colors.successText],
    status: 'Present',
  },
  { field: 'late', label: textKey('late'), gradient: ['#E64942', '#F86C66'], status: 'Late' },
  {
    field: 'weekend',
    label: textKey('day off'),
    gradient: ['#D6D623', '#FFFF0A52'],
    color: colors.text,
    status: 'Day Off',
  },
  {
    field: 'not_signed_in_yet',
    label: textKey('not signed in'),
    gradient: ['#fff', '#fff'],
    color: colors.muted,
    status: 'Not signed in',
  },
  { field: 'absent', label: textKey('absent'), gradient: ['#57585A', '#888888'], status: 'Absent' },
  { field: 'leave', label: textKey('on leave'), gradient: ['#F37922', colors.warningText], status: 'Leave' },
];

/** What the service lists the people behind a counter by. */
export const peopleBehind = ({ field, status }: DayCounter) => ({
  status,
  working_status: field === 'all' ? null : [status],
  page_flag: 'daily_status_list',
});
