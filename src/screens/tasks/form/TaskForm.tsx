/*
 * The screen on which a task is written, either new or as changes to the one in the route's
 * taskEditData. That parameter decides nearly everything: the initial values, the titles, the way
 * of sending, and whether files can be attached. useEntry holds the values and errors; fields read
 * from it and report back through change. Saving goes by changeTask or addTask, and afterwards the
 * user returns to the list. The people to choose from are fetched separately, so the form can be
 * filled in while they load.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GET_NEW_TASK_OPTIONS } from '@/api/documents/workplace-services';
import type { Known } from '@/api/sendChange';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { attachedTo } from '@/components/attachments/attachments';
import { DatePicker } from '@/components/dates/DatePicker';
import { EntryScreen } from '@/components/form/EntryScreen';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { useEntry } from '@/components/form/useEntry';
import { Card } from '@/components/looks/Card';
import { backTo } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import type { ScreenProps, TasksRoutes } from '@/navigation/routes';
import { Flag } from '../icons';
import { Pills } from '../Pills';
import { taskPriorities } from '../taskKinds';
import { addTask, changeTask } from './sendTask';
import { taskEntries } from './taskEntries';
import { dueOn, type TaskForm as Entered, faultsOf, taskFormOf } from './taskForm';

/**
 * The value is both the text shown, once translated, and what is sent as time_estimated_unit.
 * Rewording an entry here therefore changes the data too.
 */
const units: { value: string }[] = [
  { value: textKey('hours') },
  { value: textKey('days') },
  { value: textKey('months') },
];

/** What the service calls the fields. */
const names = {
  title: ['title'],
  priority: ['priority'],
  quantity: ['time_estimated_value'],
  due_date: ['due_date'],
  assign_to: ['assign_to'],
};

/** A new task, or changes to one. */
export function TaskForm({ route }: ScreenProps<TasksRoutes['TaskForm']>) {
  // Undefined for a new task; taskFormOf then yields empty fields, no id and the status "to_do".
  const edited = route.params?.taskEditData;
  // Made once, on the first render, and the same object from then on. changeTask needs the task as
  // the user first saw it, so this must not follow what is typed.
  const [known] = useState<Known<Entered>>(() => ({ shown: taskFormOf(edited) }));
  const form = useEntry(taskEntries, {
    initial: () => taskFormOf(edited),
    edits: edited?.id,
    known,
    names,
    check: faultsOf,
    missing: { title: 'warning', text: textKey('Please fill in all required fields') },
    // A change is sent along with the known form, which sendChange works from. A new task has no
    // earlier state and goes with its attempts instead, which sendNew uses.
    send: (entered, attempts) => (edited ? changeTask(known, entered) : addTask(attempts, entered)),
    about: ({ title }) => [edited ? textKey('update task') : textKey('add new task'), title],
    title: 'warning',
    // These are the four fields of SentTask, the type that taskEntries is made with; a field added
    // there has to be added here.
    sent: ({ status, priority, assign_to, due_date }) => ({ status, priority, assign_to, due_date }),
    onSaved: () => backTo('TasksList'),
  });
  // Each field passes change just the part it alters. A description that was never written is null
  // and shown as an empty text; typing and clearing it leaves an empty text, not null.
  const { values, change, errors } = form;

  const options = useAnswer(GET_NEW_TASK_OPTIONS, {}, { keeps: true });
  // Empty until the answer is there, and also if none comes.
  const offered = options.answer?.employeesUserCanAssignTaskTo ?? [];
  const present = edited?.assign_to;
  // The present assignee may be missing from those on offer, and is then put in front so that the
  // picker has a name for the chosen id. With 7 assigned and 3 and 5 offered, the list is 7, 3, 5.
  // While the options load nobody is offered, so the assignee alone is listed and their name shows
  // at once.
  const isOffered = !present || offered.some((employee) => employee?.id === present.id);

  // The date picker works with days, so the time is cut off by taking the first ten characters. On
  // the way back dueOn compares with the task's original date, not the current value: picking
  // another day sets 23:59:59, and returning to the original day brings its own time back. Files
  // can be attached to a new task only, so in a change the list of files stays empty.
  return (
    <EntryScreen
      contentStyle={styles.content}
      title={edited ? 'Update Task' : 'Add New Task'}
      form={form}
      end={
        <View style={styles.button}>
          <Button title="save" loading={form.isSaving} onPress={form.save} />
        </View>
      }
    >
      <Card>
        <TextField
          label="Task Title"
          isRequired
          placeholder="Enter task title"
          value={values.title}
          onChangeText={(title) => change({ title })}
          error={errors.title}
        />
        <TextField
          label="description"
          placeholder="Enter task description"
          lines={4}
          value={values.description ?? ''}
          onChangeText={(description) => change({ description })}
        />
        <Labelled label="priority" isRequired>
          <Pills
            name="priority"
            options={taskPriorities}
            value={values.priority}
            onPick={(priority) => change({ priority })}
            signOf={({ color }, isChosen) => <Flag color={isChosen ? '#fff' : color} />}
          />
          <FieldError>{errors.priority}</FieldError>
        </Labelled>
        <Labelled label="time estimated">
          <View style={styles.estimate}>
            <View style={styles.half}>
              <SelectModal
                label="unit"
                placeholder="unit"
                searchable
                data={units}
                optionLabel="value"
                optionVal="value"
                skipLocalization={false}
                value={values.unit}
                onChange={(unit) => change({ unit })}
              />
            </View>
            <View style={styles.half}>
              <TextField
                label="quantity"
                placeholder="quantity"
                keyboardType="decimal-pad"
                value={values.quantity}
                onChangeText={(quantity) => change({ quantity })}
                error={errors.quantity}
              />
            </View>
          </View>
        </Labelled>
        <DatePicker
          label="overdue date"
          placeholder="select date"
          value={values.due_date?.slice(0, 10)}
          onChange={(day) => change({ due_date: dueOn(day, edited?.due_date) })}
          error={errors.due_date}
        />
        <SelectModal
          label="assign to"
          isRequired
          searchable
          data={isOffered ? offered : [present, ...offered]}
          optionLabel="name"
          optionVal="id"
          loading={options.loading}
          value={values.assign_to}
          onChange={(assign_to) => change({ assign_to })}
          error={errors.assign_to}
        />
        <FetchAgain of={options} />
        {!edited && <AttachmentsInput isFile includeFullExtension {...attachedTo(form)} />}
      </Card>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  estimate: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  button: { marginHorizontal: 20 },
});
