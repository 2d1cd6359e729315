import { withoutGaps } from '@/foundation/withoutGaps';
import { useAppSelector } from '@/state/hooks';
import { useClockIn, useClockOut } from '../flows';
import { meansToEnd } from './longWork';
import { buttonOf, type WorkDayTemplate } from './workDayTemplates';

export interface ClockDay {
  /** Fetches the day again. */
  refetchQueries: () => unknown;
  /** YYYY-MM-DD */
  selectedDate: string;
}

/** Clocks in to a work-day template, or out of its latest clock-in. */
export function useClock(template: WorkDayTemplate, { refetchQueries, selectedDate }: ClockDay) {
  const user_id = useAppSelector(({ auth }) => auth.userProfile.id);
  const clockIn = useClockIn({ refetchQueries });
  const clockOut = useClockOut({ refetchQueries });
  const latest = withoutGaps(template.clockIns).at(-1);

  const actions = {
    'clock in': () =>
      clockIn.clockInInfo({
        user_id,
        work_template_id: template.actual_work_day_template_id,
        applicable_type_config_id: template.applicable_type_config_id,
        applicable_type_configuration: template.applicable_type_configuration,
        date: selectedDate,
      }),
    'clock out': async () => {
      if (!(await meansToEnd(latest?.clock_in_time))) return;
      clockOut.clockOutInfo({ user_id, clock_in_id: latest?.id });
    },
  };
  const action = buttonOf(template, latest);

  return {
    /** What the button of the template does now, if it has one. */
    button: action && {
      action,
      onPress: () => void actions[action](),
      loading: clockIn.loading !== false || clockOut.loading !== false,
    },
    clockIn,
    clockOut,
  };
}
