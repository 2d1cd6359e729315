import { StyleSheet, View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { FieldError } from '@/components/form/FieldError';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { useOnBack } from '@/components/hooks/useOnBack';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { BackButton } from '@/components/press/BackButton';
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
  useOnBack(record.isHeld, record.leave);

  return (
    <Screen
      scrolls
      busy={isSlow}
      onRefresh={options.refresh}
      header={<MainHeader title="new record" leftButton={<BackButton onPress={record.leave} />} />}
      isSending={record.isSaving}
      end={
        <View style={styles.end}>
          <FetchAgain of={options} />
          <FetchAgain of={employee} />
          <FetchAgain of={timings} />
          <FieldError>{record.refusal}</FieldError>
          <Button title="save" loading={record.isSaving} disabled={record.isAsking} onPress={record.save} />
        </View>
      }
    >
      <SectionTitle title="employee" />
      <KindOfDayCard record={record} />
      {!isDayOff && <WorkCard record={record} />}
      {!isDayOff && <SectionTitle title="work timing" />}
      {!isDayOff && <TimingCard record={record} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  end: { gap: 10, marginHorizontal: 20 },
});
