import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { usePendingPress } from '../../../components/hooks';
import { PullToRefresh } from '../../../components/PullToRefresh';
import { Screen } from '../../../components/Screen';
import { colors } from '../../../components/styles';
import { TAB_BAR_ROOM } from '../../../components/tabBarRoom';
import { useAppSelector } from '../../../state/hooks';
import { DateAndFilter } from '../home/DateAndFilter';
import { SchedleProfilCard } from '../home/SchedleProfilCard';
import { useLasting } from '../home/useLasting';
import { ClockinsContainer } from './ClockinsContainer';
import { useFlexDay } from './useFlexDay';

/** The first screen of everybody on flexible hours: the frames of a day, each with the button to clock in or out. */
export function FlexEmployeeScheduleScreen() {
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const { selectedDay, templates, isLoading, selectDay, reload } = useFlexDay();
  const pull = usePendingPress(reload);
  const isSlow = useLasting(isLoading);

  return (
    <Screen
      header={
        <>
          <StatusBar barStyle="dark-content" backgroundColor={colors.card} />
          <SchedleProfilCard data={{ profile }} />
          <DateAndFilter selectedDay={selectedDay} onChange={selectDay} />
        </>
      }
    >
      <ScrollView
        contentContainerStyle={styles.list}
        refreshControl={<PullToRefresh refreshing={pull.pending || isSlow} onRefresh={pull.press} />}
      >
        {templates.map((template, position) => (
          <ClockinsContainer
            key={[selectedDay, position, template.actual_work_day_template_id].join(' ')}
            clockinsContainer={template}
            refetchQueries={reload}
            selectedDate={selectedDay}
          />
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 10, paddingBottom: TAB_BAR_ROOM },
});
