/*
 * Offers what can be done with one task: edit, delete and a change of status. It changes nothing
 * itself but reports each choice to its callbacks. Editing and deleting depend on `canEdit`, the
 * status on `mayChangeStatus`, so somebody may be offered the one without the other.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { Dialog } from '@/components/float/Dialog';
import { DeleteIcon, EditIcon } from '@/components/icons/actions';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { Press } from '@/components/press/Press';
import { Settling } from '@/components/press/Settling';
import { mayChangeStatus } from '../card/StatusBadge';
import { Pills } from '../Pills';
import { type Task, type TaskStatus, taskStatuses } from '../taskKinds';

interface TaskActionsProps {
  task: Task;
  /**
   * Leaves out edit and delete and changes the heading, for a press that was about the status
   * alone.
   */
  isStatusOnly: boolean;
  /**
   * Disables the pills while a move is running, so that no second one starts meanwhile.
   */
  isChanging: boolean;
  onStatus: (status: TaskStatus) => unknown;
  onEdit: () => unknown;
  onDelete: () => unknown;
  onClose: () => void;
}

/** What can be done with a task. */
export function TaskActions({
  task,
  isStatusOnly,
  isChanging,
  onStatus,
  onEdit,
  onDelete,
  onClose,
}: TaskActionsProps) {
  const { t } = useTranslation();
  // The translated title is also the React key, so no two actions may read the same.
  const actions = [
    { title: t('edit'), icon: <EditIcon />, act: onEdit },
    { title: t('delete'), icon: <DeleteIcon color={colors.danger} />, act: onDelete },
  ];
  // A status that is not among the known ones finds nothing, and then no pill is marked.
  const current = taskStatuses.find(({ value }) => value === task.status);

  return (
    <Dialog title={isStatusOnly ? 'status' : 'more actions'} position="bottom" onClose={onClose}>
      <UserText numberOfLines={2} style={sharedStyles.value}>
        {task.title}
      </UserText>
      {task.canEdit &&
        !isStatusOnly &&
        actions.map(({ title, icon, act }) => (
          <Press
            key={title}
            onPress={() => {
              // Closing has to come first. `onDelete` puts the deletion sheet into the state that
              // `onClose` empties; the other way round the question would be gone before it was
              // seen.
              onClose();
              act();
            }}
            look="darkens"
            style={styles.action}
          >
            {icon}
            <Text style={styles.title}>{title}</Text>
          </Press>
        ))}
      {mayChangeStatus(task) && (
        <Settling meaning={String(task.status)}>
          <Pills
            name="status"
            options={taskStatuses}
            value={current?.value ?? null}
            disabled={isChanging}
            onPick={onStatus}
          />
        </Settling>
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, borderRadius: 8 },
  title: { ...typeface('regular', 15, colors.dark), textTransform: 'capitalize' },
});
