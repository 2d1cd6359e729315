import { withoutGaps } from '../../../foundation/withoutGaps';
import { useAppSelector } from '../../../state/hooks';
import { FlowPrompts, useClockIn, useClockOut } from '../flows';
import { WorkButton } from '../home/WorkButton';
import { buttonOf, type WorkDayTemplate } from './workDayTemplates';

interface ClockButtonProps {
  template: WorkDayTemplate;
  refetchQueries: () => unknown;
  selectedDate: string;
}

/** Clocks in to a work-day template, or out of its latest clock-in; asks whatever that takes. */
export function ClockButton({ template, refetchQueries, selectedDate }: ClockButtonProps) {
  const user_id = useAppSelector(({ auth }) => auth.userProfile.id);
  const clockIn = useClockIn({ refetchQueries });
  const clockOut = useClockOut({ refetchQueries });
  const latest = withoutGaps(template.clockIns).at(-1);
  const action = buttonOf(template, latest);

  const actions = {
    'clock in': () =>
      clockIn.clockInInfo({
        user_id,
        work_template_id: template.actual_work_day_template_id,
        applicable_type_config_id: template.applicable_type_config_id,
        applicable_type_configuration: template.applicable_type_configuration,
        date: selectedDate,
      }),
    'clock out': () => clockOut.clockOutInfo({ user_id, clock_in_id: latest?.id }),
  };

  return (
    <>
      {action && (
        <WorkButton
          action={action}
          onPress={() => void actions[action]()}
          loading={clockIn.loading !== false || clockOut.loading !== false}
        />
      )}
      <FlowPrompts flow={clockIn} />
      <FlowPrompts flow={clockOut} />
    </>
  );
}
