import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text } from 'react-native';
import { fingerRoom } from '@/components/looks/styles';
import { taskStatusesStyle } from '@/components/looks/taskStatuses';
import { typeface } from '@/components/looks/typography';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { type Task, taskStatuses } from '../taskKinds';

/** Whether the user may move a task on; whoever may edit it may do that too. */
export const mayChangeStatus = ({ canEdit }: Task) =>
  canEdit || checkPrivileges({ privileges: [PRIVILEGES.CHANGE_TASK_STATUS], allowBP: true });

/** How far a task is; a press changes it. */
export function StatusBadge({ task, onPress }: { task: Task; onPress: () => void }) {
  const { t } = useTranslation();
  const status = taskStatuses.find(({ value }) => value === task.status);
  if (!status) return null;
  const { icon, label } = taskStatusesStyle[status.value];

  return (
    <Pressable
      role="button"
      aria-haspopup="dialog"
      disabled={!mayChangeStatus(task)}
      onPress={onPress}
      style={({ pressed }) => [fingerRoom, styles.badge, pressed && styles.pressed]}
    >
      {icon}
      <Text style={[styles.label, { color: status.textColor }]}>{t(label)}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { ...typeface('medium', 13), textTransform: 'capitalize' },
  pressed: { opacity: 0.5 },
});
