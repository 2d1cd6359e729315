import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/components/dates/DatePicker';
import type { InputProps } from './inputs';
import { Required } from './Required';

/** From when to when somebody is away: hours of the request's day, unless the user picks others. */
export function PermissionTimes({ form, change, missing }: InputProps) {
  const { date, timeFrom, timeTo } = form;
  const atThisHour = `${date} ${dayjs().format('HH:00')}`;

  return (
    <View style={styles.row}>
      <View style={styles.share}>
        <DatePicker
          {...look}
          label="from"
          value={timeFrom}
          startsAt={timeFrom ?? atThisHour}
          onChange={(picked) => change({ timeFrom: picked })}
        />
        <Required field="input.timeFrom" missing={missing} />
      </View>
      <View style={styles.share}>
        <DatePicker
          {...look}
          label="to"
          value={timeTo}
          startsAt={timeTo ?? timeFrom ?? atThisHour}
          onChange={(picked) => change({ timeTo: picked })}
        />
        <Required field="input.timeTo" missing={missing} />
      </View>
    </View>
  );
}

const look = {
  mode: 'datetime',
  format: 'DD/MM/YYYY hh:mm A',
  placeholder: 'select time',
} as const;

const styles = StyleSheet.create({
  // One below the other where two dates with their hours don't fit.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  share: { flexGrow: 1, flexBasis: 220, gap: 5 },
});
