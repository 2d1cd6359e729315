import { StyleSheet } from 'react-native';
import { Button } from '../../../components/Buttons';
import { colors } from '../../../components/styles';
import { textKey } from '../../../foundation/i18n';
import { useAppSelector } from '../../../state/hooks';
import { FlowPrompts, useClockIn, useClockOut } from '../flows';
import { LogInArrow, SignOutArrow } from '../home/icons';
import { buttonOf, rowsOf, type WorkDayTemplate } from './workDayTemplates';

const looks = {
  'clock in': {
    title: textKey('clock in'),
    color: '#fff',
    backgroundColor: colors.accent,
    icon: <LogInArrow size={22} />,
  },
  'clock out': {
    title: textKey('clock out'),
    color: colors.danger,
    backgroundColor: '#f7dfdf',
    icon: <SignOutArrow size={22} color={colors.danger} />,
  },
};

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
  const latest = rowsOf(template.clockIns).at(-1);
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
        <Button
          {...looks[action]}
          onPress={() => void actions[action]()}
          loading={clockIn.loading !== false || clockOut.loading !== false}
          style={styles.button}
        />
      )}
      <FlowPrompts flow={clockIn} />
      <FlowPrompts flow={clockOut} />
    </>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 48 } });
