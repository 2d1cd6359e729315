import { StyleSheet } from 'react-native';
import { AddCalendarOutlined } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { openAbove } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';

const toPlan = [
  PRIVILEGES.PLAN_NEW_SCHEDULES_FOR_MANAGED_TEAMS_AND_MANAGED_EMPLOYEES,
  PRIVILEGES.PLAN_NEW_SCHEDULES_FOR_MANAGED_WORKGROUPS,
];

/** The way to a new schedule, for those who may plan one. */
export const AddScheduleButton = () => (
  <HasPrivileges reqireMain={toPlan} allowBP>
    <Button
      label="new schedule"
      icon={<AddCalendarOutlined color="#fff" />}
      backgroundColor={colors.accent}
      style={styles.round}
      onPress={() => openAbove('NewWorkScheduleForm')}
    />
  </HasPrivileges>
);

const styles = StyleSheet.create({ round: { width: 45, paddingHorizontal: 0, borderRadius: 23 } });
