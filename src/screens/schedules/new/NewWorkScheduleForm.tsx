/*
 * Collects the frame of a new schedule and has it drawn as a draft. The day from which it applies
 * decides which work groups are fetched, and the chosen group decides which teams and employees
 * can be picked. The button runs draw, which checks the lengths and then saves; saving leads to
 * send, to drawSchedule and, on success, to onSaved, which opens the draft by the id kept in a
 * ref. The list of drafts learns the work group from what sent answers.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FETCH_SCHEDULE_WORK_GROUPS } from '@/api/documents/schedules';
import { isLost, reasonOf, refusedValues } from '@/api/errors';
import { accountCheck } from '@/api/sameAccount';
import { MayBeSaved } from '@/api/sendOnce';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { DatePicker } from '@/components/dates/DatePicker';
import { EntryScreen } from '@/components/form/EntryScreen';
import { SuffixInput } from '@/components/form/SuffixInput';
import { useEntry } from '@/components/form/useEntry';
import { useIsInView } from '@/components/hooks/useInView';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { backTo } from '@/components/navigate';
import { Button } from '@/components/press/Buttons';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { wholeNumberFault } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import { drawSchedule } from './drawSchedule';
import { scheduleEntries } from './scheduleEntries';
import { appliedFrom, breaksTooLong, isComplete, membersOf, newSchedule } from './scheduleForm';

/**
 * The const assertion keeps the field names literal, so values[field] is known to be a string and
 * a wrong name fails to compile.
 */
const lengths = [
  { field: 'cycle_days', label: textKey('no. of days in cycle') },
  { field: 'break_into', label: textKey('break into') },
] as const;

/** What the service has against each value, line by line. */
const refusedLines = (error: unknown) =>
  refusedValues(error)
    .map(([name, messages]) => `${name.replace(/input./g, ' ')}: ${messages.join(',')}`)
    .join('\n');

/** The frame of a new schedule for a work group, which is then drawn as a draft. */
export function NewWorkScheduleForm() {
  const { t } = useTranslation();
  const authId = useAppSelector(({ auth }) => auth.userProfile.id);
  // Written by send and read by onSaved. A ref fits because the id must be readable at once and
  // nothing drawn here depends on it.
  const drawn = useRef<string>(null);
  const isInView = useIsInView();
  const form = useEntry(scheduleEntries, {
    initial: () => newSchedule,
    async send(entered, attempts) {
      // Made before the request, so that the check after a failure refers to the account under
      // which the sending began.
      const checkAccount = accountCheck();
      try {
        drawn.current = await drawSchedule(attempts, entered);
      } catch (error) {
        checkAccount();
        // These errors leave open whether the schedule was saved. They must not be shown as a
        // refusal, so they are passed on to useEntry.
        if (isLost(error) || error instanceof MayBeSaved) throw error;
        // A refusal of "input.cycle_days" with the messages "a" and "b" becomes the line "
        // cycle_days: a,b". If no value was refused there are no lines, and the general reason is
        // shown instead.
        const lines = refusedLines(error);
        // Whoever has left the form reads what it is about, and finds the reason in it again.
        if (!isInView()) throw lines ? new Error(lines) : error;
        if (lines) showAlert(t('Validation'), lines);
        else showAlert(reasonOf(error));
        // The alert has already told the user why, so the failure is reported by value and not
        // thrown a second time.
        return false;
      }
    },
    about: () => [textKey('new schedule')],
    sent: ({ work_group_id }) => work_group_id,
    onSaved: () => drawn.current && backTo('DraftSchedule', { id: drawn.current }),
  });
  const { values, change } = form;
  const { apply_from: start_date } = values;
  // Without a day nothing is asked for, and the select below stays disabled and tells the user to
  // pick the date first. Another day means other variables, and so another list of groups.
  const groups = useAnswer(FETCH_SCHEDULE_WORK_GROUPS, start_date ? { start_date, authId } : null);
  const workGroups = withoutGaps(groups.answer?.work_groups_menu);

  function draw() {
    // A break of 10 days in a cycle of 7 stops here with an alert, while 7 in 7 or 7 in 10 is
    // saved. The button is disabled until isComplete holds, so both texts are whole numbers from 1
    // on by then.
    if (breaksTooLong(values)) showAlert(t('Validation'), t('break into greater than cycle days'));
    else form.save();
  }

  // A new first day goes through form.update because appliedFrom needs the present values: it
  // keeps a start that is already set and clears the group and the people. Choosing a work group
  // clears the people as well, or members of the former group would be sent with the new one.
  return (
    <EntryScreen
      title="new schedule"
      form={form}
      end={
        <View style={styles.button}>
          <Button
            title="draw schedule"
            disabled={!isComplete(values)}
            loading={form.isSaving}
            onPress={draw}
          />
        </View>
      }
    >
      <SectionTitle title="schedule details" />
      <Card>
        <DatePicker
          label="apply starting from"
          placeholder="select date"
          value={values.apply_from}
          onChange={(picked) => form.update((present) => appliedFrom(present, picked))}
        />
        <DatePicker
          label="draw schedule from"
          placeholder="select date"
          value={values.start_date}
          onChange={(start_date) => change({ start_date })}
        />
        {lengths.map(({ field, label }) => {
          // A text key, or undefined when the typed text will do. The text is stored as typed even
          // when it is faulty, so the user can see and correct it.
          const fault = wholeNumberFault(values[field]);
          return (
            <SuffixInput
              key={field}
              label={label}
              placeholder="0"
              suffix={t('days')}
              value={values[field]}
              onChangeText={(days) => change({ [field]: days })}
              error={fault !== undefined}
              errorMessage={fault && t(fault)}
            />
          );
        })}
        <FetchAgain of={groups} />
        <RecordSelect
          label="work group"
          placeholder={start_date ? 'select work group' : 'select date first'}
          disabled={!start_date}
          data={workGroups}
          searchable
          loading={groups.loading}
          value={values.work_group_id}
          onChange={(id) => change({ work_group_id: id, work_team_id: null })}
        />
        <SelectModal
          label="employees / teams"
          placeholder="select employees / teams"
          data={membersOf(workGroups.find(({ id }) => id === values.work_group_id))}
          optionLabel="name"
          optionVal="key"
          searchable
          isMultiple
          onChangeReturnOptionObject
          value={values.work_team_id}
          onChange={(work_team_id) => change({ work_team_id })}
        />
      </Card>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 20 } });
