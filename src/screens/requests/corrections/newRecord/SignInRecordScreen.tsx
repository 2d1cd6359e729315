import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { EntryScreen } from '@/components/form/EntryScreen';
import { useLasting } from '@/components/hooks/general';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { Button } from '@/components/press/Buttons';
import type { ScreenProps, SignInRecordParams } from '@/navigation/routes';
import { KindOfDayCard } from './KindOfDayCard';
import { TimingCard } from './TimingCard';
import { useNewRecord } from './useNewRecord';
import { WorkCard } from './WorkCard';

/** Writes down an employee's day of the past, and what kind of day it was. */
export function SignInRecordScreen({ route }: ScreenProps<SignInRecordParams | undefined>) {
  // Another employee or day begins anew.
  return <NewSignInRecord key={JSON.stringify(route.params)} {...route.params} />;
}

function NewSignInRecord(params: SignInRecordParams) {
  const record = useNewRecord(params);
  const { form, options, employee, timings } = record;
  const isSlow = useLasting(options.loading || employee.loading);
  const isDayOff = form.status === 'DayOff';

  return (
    <EntryScreen
      title="new record"
      form={record}
      busy={isSlow}
      onRefresh={options.refresh}
      end={
        <View style={styles.end}>
          <FetchAgain of={options} />
          <FetchAgain of={employee} />
          <FetchAgain of={timings} />
          <Button title="save" loading={record.isSaving} disabled={record.isAsking} onPress={record.save} />
        </View>
      }
    >
      <SectionTitle title="employee" />
      <KindOfDayCard record={record} />
      {!isDayOff && <WorkCard record={record} />}
      {!isDayOff && <SectionTitle title="work timing" />}
      {!isDayOff && <TimingCard record={record} />}
    </EntryScreen>
  );
}

const styles = StyleSheet.create({
  end: { gap: 10, marginHorizontal: 20 },
});
