import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FETCH_SCHEDULE_WORK_GROUPS } from '@/api/documents/schedules';
import { isLost, reasonOf, validationOf } from '@/api/errors';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { DatePicker } from '@/components/dates/DatePicker';
import { SuffixInput } from '@/components/form/SuffixInput';
import { useAttempts } from '@/components/form/useAttempts';
import { useSaving } from '@/components/form/useSaving';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { backTo, tell } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { wholeNumberFault } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/state/hooks';
import { drawSchedule } from './drawSchedule';
import {
  appliedFrom,
  breaksTooLong,
  isComplete,
  membersOf,
  newSchedule,
  type WorkScheduleFormState,
} from './scheduleForm';

const lengths = [
  { field: 'cycle_days', label: textKey('no. of days in cycle') },
  { field: 'break_into', label: textKey('break into') },
] as const;

/** The frame of a new schedule for a work group, which is then drawn as a draft. */
export function NewWorkScheduleForm() {
  const { t } = useTranslation();
  const authId = useAppSelector(({ auth }) => auth.userProfile.id);
  const [form, setForm] = useState(newSchedule);
  const { apply_from: start_date } = form;
  const groups = useAnswer(FETCH_SCHEDULE_WORK_GROUPS, start_date ? { start_date, authId } : null);
  const workGroups = withoutGaps(groups.answer?.work_groups_menu);
  const drawn = useRef<string>(null);
  const attempts = useAttempts('schedule');

  const change = (changes: Partial<WorkScheduleFormState>) =>
    setForm((present) => ({ ...present, ...changes }));

  const showInList = () => tell('DraftSchedulesList', { drawn: { work_group_id: form.work_group_id } });

  const drawing = useSaving(
    async () => {
      try {
        drawn.current = await drawSchedule(attempts, form);
        showInList();
      } catch (error) {
        if (isLost(error)) {
          showInList();
          throw error;
        }
        const validation = Object.entries(validationOf(error));
        if (validation.length === 0) showAlert(reasonOf(error));
        else {
          const lines = validation.map(([name, message]) => `${name.replace(/input./g, ' ')}: ${message}`);
          showAlert(t('Validation'), lines.join('\n'));
        }
        return false;
      }
    },
    {
      reset: () => setForm(newSchedule),
      onSaved: () => drawn.current && backTo('DraftSchedule', { id: drawn.current }),
    },
  );

  async function draw() {
    if (breaksTooLong(form)) return showAlert(t('Validation'), t('break into greater than cycle days'));
    await drawing.save();
  }

  return (
    <Screen
      scrolls
      header={<MainHeader title="new schedule" leftButton={<BackButton />} />}
      isSending={drawing.isSaving}
      end={
        <View style={styles.button}>
          <Button
            title="draw schedule"
            disabled={!isComplete(form)}
            loading={drawing.isSaving}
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
          value={form.apply_from}
          onChange={(picked) => setForm((present) => appliedFrom(present, picked))}
        />
        <DatePicker
          label="draw schedule from"
          placeholder="select date"
          value={form.start_date}
          onChange={(start_date) => change({ start_date })}
        />
        {lengths.map(({ field, label }) => {
          const fault = wholeNumberFault(form[field]);
          return (
            <SuffixInput
              key={field}
              label={label}
              placeholder="0"
              suffix={t('days')}
              value={form[field]}
              onChangeText={(days) => change({ [field]: days })}
              error={fault !== undefined}
              errorMessage={fault && t(fault)}
            />
          );
        })}
        <FetchAgain of={groups} />
        <RecordSelect
          label="work group"
          placeholder="select work group"
          data={workGroups}
          searchable
          loading={groups.loading}
          value={form.work_group_id}
          onChange={(id) => change({ work_group_id: id, work_team_id: null })}
        />
        <SelectModal
          label="employees / teams"
          placeholder="select employees / teams"
          data={membersOf(workGroups.find(({ id }) => id === form.work_group_id))}
          optionLabel="name"
          optionVal="key"
          searchable
          isMultiple
          onChangeReturnOptionObject
          value={form.work_team_id}
          onChange={(work_team_id) => change({ work_team_id })}
        />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 20 } });
