import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useLasting, usePendingPress } from '../../../components/hooks';
import { PullToRefresh } from '../../../components/PullToRefresh';
import { Screen } from '../../../components/Screen';
import { colors } from '../../../components/styles';
import { TAB_BAR_ROOM } from '../../../components/tabBarRoom';
import { useAppSelector } from '../../../state/hooks';
import { DailogueAlert } from '../../profile';
import { DateAndFilter } from '../home/DateAndFilter';
import { SchedleProfilCard } from '../home/SchedleProfilCard';
import { ClockinsContainer } from './ClockinsContainer';
import { useFlexDay } from './useFlexDay';

/** The first screen of everybody on flexible hours: the frames of a day, each with the button to clock in or out. */
export function FlexEmployeeScheduleScreen() {
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const { selectedDay, days, isLoading, selectDay, load } = useFlexDay();
  const pull = usePendingPress(() => load(selectedDay));
  const isSlow = useLasting(isLoading);

  return (
    <Screen
      header={
        <>
          <StatusBar barStyle="dark-content" backgroundColor={colors.card} />
          <SchedleProfilCard data={{ profile }} updatePFP />
          <DateAndFilter selectedDay={selectedDay} onChange={selectDay} />
        </>
      }
    >
      <ScrollView
        contentContainerStyle={styles.list}
        refreshControl={<PullToRefresh refreshing={pull.pending || isSlow} onRefresh={pull.press} />}
      >
        {Object.entries(days).map(([date, { templates = [] }]) => (
          // Out of view a day keeps its rows: a clock-in under way may still have to ask something.
          <View key={date} style={date !== selectedDay && styles.hidden}>
            {templates.map((template, position) => (
              <ClockinsContainer
                key={[position, template.actual_work_day_template_id].join(' ')}
                clockinsContainer={template}
                refetchQueries={() => load(date)}
                selectedDate={date}
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <DailogueAlert />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 10, paddingBottom: TAB_BAR_ROOM },
  hidden: { display: 'none' },
});
