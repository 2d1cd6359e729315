/*
 * Shows a task's status as an icon and a colored label. Whoever may not change the status gets the
 * same badge, but without a press handler. What a press opens is up to the caller, and
 * mayChangeStatus is exported so that others can ask the same question.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { taskStatusesStyle } from '@/components/looks/taskStatuses';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { type Task, taskStatuses } from '../taskKinds';

/** Whether the user may move a task on; whoever may edit it may do that too. */
export const mayChangeStatus = ({ canEdit }: Task) =>
  canEdit || checkPrivileges({ privileges: [PRIVILEGES.CHANGE_TASK_STATUS], allowBP: true });

/** How far a task is; a press changes it. */
export function StatusBadge({ task, onPress }: { task: Task; onPress: () => void }) {
  const { t } = useTranslation();
  // A status that the list doesn't hold finds nothing, and the badge is then left out altogether.
  const status = taskStatuses.find(({ value }) => value === task.status);
  if (!status) return null;
  const { icon, label } = taskStatusesStyle[status.value];

  return (
    <Press
      role="button"
      aria-haspopup="dialog"
      onPress={mayChangeStatus(task) ? onPress : undefined}
      hasRoom
      style={styles.badge}
    >
      {icon}
      <Text style={[styles.label, { color: status.textColor }]}>{t(label)}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { ...typeface('medium', 13), textTransform: 'capitalize' },
});
