import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MISSING } from '@/components/form/amountFault';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useShowFault } from '@/components/form/marks';
import { useAttempts } from '@/components/form/useAttempts';
import { useSaving } from '@/components/form/useSaving';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useIsInView } from '@/components/hooks/useInView';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { goBack } from '@/components/navigate';
import { BackButton } from '@/components/press/BackButton';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ScreenProps, ShiftFormParams } from '@/navigation/routes';
import { textStart } from '@/platform/direction';
import { missingTerms } from '../days-off/dayOffWork';
import { WorksOnDaysOff } from '../days-off/WorksOnDaysOff';
import { choicesOf } from './choices';
import { type Planning, saveShift, textOfShift } from './saveShift';
import { serializeData } from './serializeData';
import { checkValidation, newShift, type ShiftFormState, withDayOffToggled } from './shiftForm';
import { WorkingDay } from './WorkingDay';

/** One day of an employee or a team in a schedule that is being planned: a shift, or a day off. */
export function ShiftFromScreen({ route: { params } }: ScreenProps<ShiftFormParams>) {
  const { data } = params;
  const { shiftData, container_id } = data;
  const [detail] = withoutGaps(shiftData?.ScheduleDetail);
  const initial = (): ShiftFormState =>
    detail && container_id ? serializeData(detail, container_id) : newShift;
  const [form, setForm] = useState(initial);
  const { workTimings, locations, costCenters } = choicesOf(data, detail);
  const [isChecked, setChecked] = useState(false);
  const missing = isChecked ? missingTerms(form.dayOffWork) : [];
  const showFault = useShowFault();
  const planned = { ...data, locations };
  const attempts = useAttempts('planned shift', data.schedule_id, data.resource, data.date);
  const [planning] = useState<Planning>(() => ({
    shiftId: detail && container_id ? `${container_id}---${detail.id}` : null,
    shown: textOfShift(initial(), planned),
    attempts,
  }));
  const isInView = useIsInView();
  const saving = useSaving(() => saveShift(planning, form, planned), {
    reset: () => setForm(initial),
    about: () => (isInView() ? undefined : `${data.title}\n${shownDate(data.date)}`),
    onSaved: goBack,
    onOutdated: goBack,
  });

  const change = (changes: Partial<ShiftFormState>) => setForm((present) => ({ ...present, ...changes }));

  async function handleSubmit() {
    setChecked(true);
    if (!checkValidation(form)) return showFault();
    await saving.save();
  }

  return (
    <Screen
      scrolls
      contentStyle={styles.content}
      header={<MainHeader title="shift form" leftButton={<BackButton />} />}
      isSending={saving.isSaving}
      end={
        <View style={styles.buttons}>
          <CancelButton disabled={saving.isSaving} onPress={goBack} />
          <AcceptButton title="save" loading={saving.isSaving} onPress={handleSubmit} />
        </View>
      }
    >
      <Card>
        <View>
          <Text style={sharedStyles.headerSemiBold}>{shownDate(data.date, 'dddd , DD MMMM YYYY')}</Text>
          <UserText style={styles.whose}>{data.title}</UserText>
        </View>
        <FormCheckBox
          title="make this day off"
          value={form.day_off}
          onPress={() => {
            setForm(withDayOffToggled);
            setChecked(false);
          }}
        />
        {form.day_off ? (
          <WorksOnDaysOff
            hasAlts
            isAllowed={form.allow_work_on_day_off}
            onAllow={(allow_work_on_day_off) => change({ allow_work_on_day_off })}
            work={form.dayOffWork}
            change={(changes) =>
              setForm((present) => ({ ...present, dayOffWork: { ...present.dayOffWork, ...changes } }))
            }
            timings={workTimings}
            halfTimings={workTimings}
            costCenters={costCenters}
            workPlaces={locations}
            errors={Object.fromEntries(missing.map((field) => [field, MISSING]))}
            isChecked={isChecked}
          />
        ) : (
          <WorkingDay {...{ form, change, workTimings, locations, costCenters, isChecked }} />
        )}
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  whose: { ...typeface('regular', 14, colors.accentText), textAlign: textStart },
  buttons: { flexDirection: 'row', gap: 12, marginHorizontal: 20 },
});
