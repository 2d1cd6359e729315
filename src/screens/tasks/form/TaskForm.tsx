import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GET_NEW_TASK_OPTIONS } from '@/api/documents/workplace-services';
import { sendAsking } from '@/api/questions';
import { MayBeSaved } from '@/api/sendNew';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { AttachmentsInput } from '@/components/attachments/AttachmentsInput';
import { DatePicker } from '@/components/dates/DatePicker';
import { useQuestion } from '@/components/float/useQuestion';
import { enteredOver } from '@/components/form/enteredOver';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { backTo, tell } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import type { ScreenProps, TasksRoutes } from '@/navigation/routes';
import { Flag } from '../icons';
import { Pills } from '../Pills';
import { taskPriorities } from '../taskKinds';
import { type Editing, sendTask } from './sendTask';
import { dueOn, type TaskForm as Entered, faultsOf, taskFormOf } from './taskForm';

const units: { value: string }[] = [
  { value: textKey('hours') },
  { value: textKey('days') },
  { value: textKey('months') },
];

/** What the service calls the fields. */
const names = {
  title: ['title'],
  priority: ['priority'],
  unit: ['time_estimated_unit'],
  quantity: ['time_estimated_value'],
  due_date: ['due_date'],
  assign_to: ['assign_to'],
};

/** A new task, or changes to one. */
export function TaskForm({ route }: ScreenProps<TasksRoutes['TaskForm']>) {
  const edited = route.params?.taskEditData;
  const attempts = useAttempts('task');
  const [editing] = useState<Editing>(() => ({ attempts, shown: taskFormOf(edited) }));
  const { ask, dialog } = useQuestion();

  const sendOrAsk = (entered: Entered) =>
    sendAsking(
      ({ mayRepeat }: { mayRepeat?: boolean }) => sendTask(editing, entered, mayRepeat),
      [
        {
          isAsked: (error) => error instanceof MayBeSaved,
          ask: (text) => ask(text, [entered.title]),
          agreed: { mayRepeat: true },
        },
      ],
    );

  const { values, change, update, errors, isSaving, save } = useForm(() => taskFormOf(edited), {
    names,
    check: faultsOf,
    missing: { title: 'warning', text: textKey('Please fill in all required fields') },
    send: async (entered) => (await sendOrAsk(entered)) ?? false,
    about: ({ title }) => [edited ? textKey('update task') : textKey('add new task'), title],
    lostTitle: 'warning',
    refusalTitle: 'warning',
    onSent: ({ status, priority, assign_to, due_date }) =>
      tell('TasksList', { sent: { status, priority, assign_to, due_date } }),
    onSaved: () => backTo('TasksList'),
  });

  async function saveOrShowNews() {
    const before = editing.shown;
    await save();
    if (editing.shown !== before) update((form) => enteredOver(form, before, editing.shown));
  }

  const options = useAnswer(GET_NEW_TASK_OPTIONS, {}, { keeps: true });
  const offered = options.answer?.employeesUserCanAssignTaskTo ?? [];
  const present = edited?.assign_to;
  const isOffered = !present || offered.some((employee) => employee?.id === present.id);

  return (
    <Screen
      scrolls
      contentStyle={styles.content}
      header={<MainHeader title={edited ? 'Update Task' : 'Add New Task'} leftButton={<BackButton />} />}
      isSending={isSaving}
      end={
        <View style={styles.button}>
          <Button title="save" loading={isSaving} onPress={saveOrShowNews} />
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
                error={errors.unit}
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
        {!edited && (
          <AttachmentsInput
            isFile
            includeFullExtension
            attachments={values.files}
            setAttachments={(rule) => update((present) => ({ ...present, files: rule(present.files) }))}
          />
        )}
      </Card>
      {dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  estimate: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  button: { marginHorizontal: 20 },
});
