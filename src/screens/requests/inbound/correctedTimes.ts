import { EMERGENCY_HALF_DAY, NORMAL_HALF_DAY, UNPAID_HALF_DAY } from '@/foundation/requests';
import { withoutGaps } from '@/foundation/withoutGaps';

interface Timing {
  id: string | null;
  name: string | null;
}

interface TimingMenus {
  work_timings_menu: readonly (Timing | null)[] | null;
  half_work_timings_menu: readonly (Timing | null)[] | null;
  signInOut: { getSignInConfigType: { __typename: string } | null } | null;
}

interface Asked {
  RequestTypeId: string | null;
  workTiming: Timing | null;
}

const halfDays = [NORMAL_HALF_DAY, EMERGENCY_HALF_DAY, UNPAID_HALF_DAY];
const shiftKinds = ['AttendanceProfileWorkTiming', 'Exception'];

/** The timings to which the day can belong: first the one that the request is tied to. */
export function acceptableTimings({ RequestTypeId, workTiming }: Asked, menus: TimingMenus | undefined) {
  const isHalfDay =
    shiftKinds.includes(menus?.signInOut?.getSignInConfigType?.__typename ?? '') &&
    halfDays.includes(String(RequestTypeId));
  const menu = isHalfDay ? menus?.half_work_timings_menu : menus?.work_timings_menu;
  const others = withoutGaps(menu).filter(({ id }) => id !== workTiming?.id);
  return workTiming ? [workTiming, ...others] : others;
}
