import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { DatePicker } from '@/components/dates/DatePicker';
import { Choices } from '@/components/form/Choices';
import { EntryScreen } from '@/components/form/EntryScreen';
import { FieldError } from '@/components/form/FieldError';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { textKey } from '@/foundation/i18n';
import { HoursChoice } from '@/screens/shift-form';
import { AppliedOn } from './AppliedOn';
import type { AssignmentType } from './assignmentForm';
import { ExceptionalShift } from './ExceptionalShift';
import { NormalWorkDay } from './NormalWorkDay';
import { useAssignmentForm } from './useAssignmentForm';
import { Work } from './Work';

const types: { value: AssignmentType; label: string }[] = [
  { value: 'NORMAL_WORK_DAY', label: textKey('normal work day') },
  { value: 'EXCEPTIONAL_SHIFT', label: textKey('exceptional shift') },
  { value: 'DAY_OFF', label: textKey('day off') },
  { value: 'HOLIDAY', label: textKey('holiday') },
];

/** Gives some employees other shifts than their usual ones, or none, over a period. */
export function AssignmentFormScreen() {
  const assignment = useAssignmentForm();
  const { form, change, parts, errors, options, timings } = assignment;

  return (
    <EntryScreen
      contentStyle={styles.content}
      title="New Assignment"
      form={assignment}
      onRefresh={() => Promise.all([options.refresh(), timings.refresh()])}
      end={
        <View style={styles.buttons}>
          <CancelButton title="reset" disabled={assignment.isSaving} onPress={assignment.reset} />
          <AcceptButton
            title="save"
            disabled={!assignment.canSave}
            loading={assignment.isSaving}
            onPress={assignment.save}
          />
        </View>
      }
    >
      <FetchAgain of={options} />
      <Card>
        <Labelled label="details">
          <HoursChoice name="details" isFlex={form.isFlex} onChange={assignment.chooseFlex} />
        </Labelled>
        <TextField
          label="name"
          placeholder="enter assignment name"
          value={form.name ?? ''}
          onChangeText={(name) => change({ name })}
          error={errors.name}
        />
        <View>
          <View style={styles.period}>
            {(['from', 'to'] as const).map((end) => (
              <View key={end} style={styles.half}>
                <DatePicker
                  label={end}
                  placeholder="select date"
                  format="DD/MM/YYYY"
                  value={form[end]}
                  startsAt={form[end] ?? form.from}
                  isWrong={Boolean(errors[end])}
                  onChange={(picked) => change({ [end]: picked })}
                />
              </View>
            ))}
          </View>
          <FieldError>{errors.from ?? errors.to}</FieldError>
        </View>
      </Card>
      <AppliedOn {...assignment} />
      <Card>
        <Labelled label="assignment type">
          <Choices
            name="assignment type"
            options={types}
            value={form.assignmentType}
            onChange={(assignmentType) => change({ assignmentType })}
          />
        </Labelled>
      </Card>
      {parts.hasWork && <Work {...assignment} />}
      {parts.isNormal && <NormalWorkDay {...assignment} />}
      {parts.isExceptional && <ExceptionalShift {...assignment} />}
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  period: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
});
