import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Known } from '@/api/sendChange';
import { MISSING } from '@/components/form/amountFault';
import { EntryScreen } from '@/components/form/EntryScreen';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useEntry } from '@/components/form/useEntry';
import { Card } from '@/components/looks/Card';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { goBack } from '@/components/navigate';
import { shownDate } from '@/foundation/shownDate';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ScreenProps, ShiftFormParams } from '@/navigation/routes';
import { textStart } from '@/platform/direction';
import { missingTerms } from '../days-off/dayOffWork';
import { WorksOnDaysOff } from '../days-off/WorksOnDaysOff';
import { choicesOf } from './choices';
import { addShift, changeShift } from './saveShift';
import { serializeData } from './serializeData';
import { shiftEntries } from './shiftEntries';
import { checkValidation, newShift, type ShiftFormState, withDayOffToggled } from './shiftForm';
import { WorkingDay } from './WorkingDay';

/** One day of an employee or a team in a schedule that is being planned: a shift, or a day off. */
export function ShiftFromScreen({ route: { params } }: ScreenProps<ShiftFormParams>) {
  const { data } = params;
  const { shift_id, container_id, schedule_id, resource, date } = data;
  const [detail] = withoutGaps(data.shiftData?.ScheduleDetail);
  const { workTimings, locations, costCenters } = choicesOf(data, detail);
  const initial = () => (detail ? serializeData(detail, container_id) : { ...newShift, container_id });
  const [known] = useState<Known<ShiftFormState>>(() => ({ shown: initial() }));
  const planned = { ...data, locations };
  const day = [schedule_id, resource, date];
  const form = useEntry(shiftEntries, {
    initial,
    opensWith: day,
    edits: shift_id,
    known: shift_id ? known : undefined,
    check: (entered) => ({ day: checkValidation(entered) ? undefined : MISSING }),
    attemptsOn: day,
    send: (entered, attempts) =>
      shift_id ? changeShift(known, shift_id, entered, planned) : addShift(attempts, entered, planned),
    title: 'something went wrong',
    about: () => ['shift form', `${data.title}\n${shownDate(date)}`],
    onOutdated: goBack,
  });
  const { values, change, update } = form;
  const isChecked = Boolean(form.errors.day);
  const missing = isChecked ? missingTerms(values.dayOffWork) : [];

  return (
    <EntryScreen contentStyle={styles.content} title="shift form" form={form}>
      <Card>
        <View>
          <Text style={sharedStyles.headerSemiBold}>{shownDate(date, 'dddd , DD MMMM YYYY')}</Text>
          <UserText style={styles.whose}>{data.title}</UserText>
        </View>
        <FormCheckBox
          title="make this day off"
          value={values.day_off}
          onPress={() => update(withDayOffToggled)}
        />
        {values.day_off ? (
          <WorksOnDaysOff
            hasAlts
            isAllowed={values.allow_work_on_day_off}
            onAllow={(allow_work_on_day_off) => change({ allow_work_on_day_off })}
            work={values.dayOffWork}
            change={(changes) =>
              update((present) => ({ ...present, dayOffWork: { ...present.dayOffWork, ...changes } }))
            }
            timings={workTimings}
            halfTimings={workTimings}
            costCenters={costCenters}
            workPlaces={locations}
            errors={Object.fromEntries(missing.map((field) => [field, MISSING]))}
            isChecked={isChecked}
          />
        ) : (
          <WorkingDay form={values} {...{ change, workTimings, locations, costCenters, isChecked }} />
        )}
      </Card>
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  whose: { ...typeface('regular', 14, colors.accentText), textAlign: textStart },
});
