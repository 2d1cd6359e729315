/*
 * Shows the tasks as a board of sections, one per status, and opens the sheets in which a task is
 * changed. The filters and the switch to one's own tasks go into `useTasks`; its tasks become rows
 * through `boardRows`, together with the section that is open. A press on a card puts the task and
 * the kind of sheet into `sheet`, and the sheets are drawn from that one state. Changes run
 * through `useTaskChanges`, which gets `refresh` so that the board is fetched again after them.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useDidUpdateEffect } from '@/components/hooks/general';
import { TasksAddButton } from '@/components/icons/tasks';
import type { ListScroller } from '@/components/lists/FlatList';
import { PagedList } from '@/components/lists/PagedList';
import { openAbove } from '@/components/navigate';
import { Press } from '@/components/press/Press';
import { Toggle } from '@/components/press/Toggle';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';
import { TaskCard } from '../card/TaskCard';
import { taskEntries } from '../form/taskEntries';
import { TaskActions } from '../sheets/TaskActions';
import { TaskComments } from '../sheets/TaskComments';
import { TaskFiles } from '../sheets/TaskFiles';
import { type Task, type TaskStatus, taskStatuses } from '../taskKinds';
import { type BoardRow, boardRows } from './boardRows';
import { SectionHead } from './SectionHead';
import { TasksFilters } from './TasksFilters';
import { noFilters, showing } from './taskFilters';
import { useTaskChanges } from './useTaskChanges';
import { useTasks } from './useTasks';

/**
 * 'actions' and 'status' are both drawn by TaskActions, the latter without edit and delete; the
 * others have a component each.
 */
type Sheet = 'actions' | 'status' | 'deletion' | 'comments' | 'files';

/** What is to be done, by how far it is. */
export function TasksList() {
  const { t } = useTranslation();
  const [filters, setFilters] = useState(noFilters);
  const [wantsOwn, setWantsOwn] = useState(false);
  // A single value, so at most one section is open; null when all are folded.
  const [open, setOpen] = useState<TaskStatus | null>('to_do');
  // `of` is the task as it was when the sheet was opened, and it stays so when the board is
  // renewed.
  const [sheet, setSheet] = useState<{ kind: Sheet; of: Task } | null>(null);
  const list = useRef<ListScroller<BoardRow>>(null);
  const { tasks, isKnown, loading, canChoose, refresh, error, askedAt } = useTasks(filters, wantsOwn);
  const changes = useTaskChanges(refresh);
  const ownId = useAppSelector(({ auth }) => auth.userProfile.id);
  // Makes sure that a task sent from the form can be seen on the board. With the status filter at
  // 'completed' and a sent task that is 'to_do', the filter is lifted and the 'to_do' section
  // opens. A status that is not among the sections leaves the open one as it is. One's own list
  // would not hold a task assigned to somebody else, so the switch goes off then.
  useSaved(taskEntries, (sent) => {
    const section = taskStatuses.find(({ value }) => value === sent.status);
    if (section) setOpen(section.value);
    setFilters(showing(filters, sent));
    if (sent.assign_to !== ownId) setWantsOwn(false);
  });

  const close = () => setSheet(null);
  // For comments and files: those sheets don't renew the board themselves, so it is fetched on
  // leaving them, whether or not something was changed.
  const closeAndRefresh = () => {
    close();
    refresh();
  };
  // Looked up again by id, so that TaskActions draws the present status after a refresh. If the
  // task is no longer listed, for instance because a filter hides it now, the sheets for actions
  // and deletion vanish; comments and files go by `sheet.of` and stay.
  const task = sheet ? tasks.find(({ id }) => id === sheet.of.id) : undefined;

  // The heads are near each other only at the top.
  useDidUpdateEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [open]);

  async function move({ id, title, status }: Task, to: TaskStatus) {
    // Without success the sheet and the open section remain, so another status can be picked right
    // there. After it the board follows the task to its new section.
    if (!(await changes.move({ id, title, status, to }))) return;
    close();
    setOpen(to);
  }

  // With three tasks to do, two completed and 'to_do' open, the list has six rows: three heads and
  // the three tasks below the first. Rows are told apart by `count`, which only heads have, so a
  // task must never get a field of that name. Until the answer is known there are no rows at all,
  // or the heads would claim zero tasks. The id of a task can be null, hence the checks before
  // comments and files.
  return (
    <Screen
      header={
        <MainHeader
          title="Tasks"
          leftButton={
            <HasPrivileges reqireMain={[PRIVILEGES.ADD_TASKS, PRIVILEGES.ADD_TASKS_TO_MY_SELF]} allowBP>
              <AddTask />
            </HasPrivileges>
          }
          rightButton={<TasksFilters filters={filters} setFilters={setFilters} />}
        />
      }
    >
      {canChoose && (
        <View style={styles.choice}>
          <Toggle label="show my tasks" value={wantsOwn} onChange={setWantsOwn} />
        </View>
      )}
      <PagedList
        ref={list}
        list={{
          rows: isKnown ? boardRows(tasks, open) : [],
          loading: loading ? 'first' : null,
          error,
          askedAt,
          refresh,
        }}
        contentStyle={styles.list}
        renderItem={({ item }) =>
          'count' in item ? (
            <SectionHead {...item} onPress={() => setOpen(item.isOpen ? null : item.id)} />
          ) : (
            <TaskCard
              task={item}
              isBusy={changes.isBusy(item)}
              onActions={(isStatusOnly) => setSheet({ kind: isStatusOnly ? 'status' : 'actions', of: item })}
              onComments={() => setSheet({ kind: 'comments', of: item })}
              onAttachments={() => setSheet({ kind: 'files', of: item })}
            />
          )
        }
      />
      {task && (sheet?.kind === 'actions' || sheet?.kind === 'status') && (
        <TaskActions
          task={task}
          isStatusOnly={sheet.kind === 'status'}
          isChanging={changes.isMoving}
          onStatus={(status) => move(task, status)}
          onEdit={() => changes.edit(task)}
          onDelete={() => setSheet({ kind: 'deletion', of: task })}
          onClose={close}
        />
      )}
      {task && sheet?.kind === 'deletion' && (
        <SwalModal
          isModalVisible
          title="Delete Task"
          msg={`${task.title ?? ''}\n${t('Its comments and files are deleted too')}`}
          // The board may have been renewed since: that isn't what the answer is about.
          submit={() => changes.remove(sheet.of)}
          dismiss={close}
        />
      )}
      {sheet?.of.id && sheet.kind === 'comments' && (
        <TaskComments id={sheet.of.id} title={sheet.of.title} onClose={closeAndRefresh} />
      )}
      {sheet?.of.id && sheet.kind === 'files' && (
        <TaskFiles id={sheet.of.id} title={sheet.of.title} onClose={closeAndRefresh} />
      )}
    </Screen>
  );
}

/**
 * Opens the form without `taskEditData`, which is what `edit` in useTaskChanges passes along. What
 * is sent there comes back to the board through `useSaved`.
 */
function AddTask() {
  return (
    <Press label="add new task" onPress={() => openAbove('TaskForm')}>
      <TasksAddButton />
    </Press>
  );
}

const styles = StyleSheet.create({
  choice: { marginHorizontal: 20, marginBottom: 6 },
  list: { paddingTop: 6 },
});
