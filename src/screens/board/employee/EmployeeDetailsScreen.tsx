import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRenewalOfHeld } from '@/components/answers/useRenewal';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { ScrollView } from '@/components/frame/scrolling';
import { useDidUpdateEffect } from '@/components/hooks/general';
import { useInView } from '@/components/hooks/useInView';
import { BackButton } from '@/components/press/BackButton';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import type { EmployeeDetailsParams, ScreenProps } from '@/navigation/routes';
import { HistoryList } from '@/screens/days';
import {
  clearSelectedEmployeeAction,
  fetchEmployeeAttendanceRecordsAction,
  fetchEmployeeProfileAction,
} from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { EmpProfileCard } from './EmpProfileCard';
import { HistoryFilter } from './HistoryFilter';

/** An employee as a manager looks them up: today, the balances and the days of a month. */
export function EmployeeDetailsScreen({ route }: ScreenProps<EmployeeDetailsParams>) {
  const { emp_id, name } = route.params;
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const [filter, setFilter] = useState(() => ({
    year: dayjs().format('YYYY'),
    monthKey: dayjs().format('MM'),
  }));
  const isShown = user.viewedEmployee === emp_id;
  const profile = isShown ? user.employeeProfile : {};
  const isAsking = user.editAttRequestModal.isLoading;

  const fetchAll = (isQuiet = false) => void dispatch(fetchEmployeeProfileAction(emp_id, filter, isQuiet));
  const fetchDays = (month = filter) => void dispatch(fetchEmployeeAttendanceRecordsAction(emp_id, month));

  function choose(changes: Partial<typeof filter>) {
    const chosen = { ...filter, ...changes };
    if (chosen.year === filter.year && chosen.monthKey === filter.monthKey) return;
    setFilter(chosen);
    fetchDays(chosen);
  }

  useInView(
    () => fetchAll(),
    () => dispatch(clearSelectedEmployeeAction()),
    [emp_id],
  );
  const { askedAt } = useRenewalOfHeld(user.employeeHistory, () => fetchAll(true));
  useDidUpdateEffect(() => !isAsking && fetchDays(), [isAsking]);

  const card = (
    <View style={styles.card}>
      <EmpProfileCard {...profile} name={profile.name ?? name} />
    </View>
  );
  const isLoading = !isShown || user.fetchingEmployeeProfileStatus || user.fetchingEmployeeAttendanceStatus;

  return (
    <Screen header={<MainHeader name={name} leftButton={<BackButton />} />}>
      <HasPrivileges
        reqireMain={[PRIVILEGES.VIEW_ATTENDANCE_HISTORY_LOGS]}
        allowBP
        altChildren={<ScrollView>{card}</ScrollView>}
      >
        <HistoryList
          list={{
            rows: isShown ? user.employeeHistory : [],
            loading: isLoading ? 'first' : null,
            error: !user.isEmployeeHistoryKnown,
            askedAt,
            refresh: () => fetchAll(),
          }}
          emp_id={emp_id}
          employeeName={name}
          header={
            <>
              {card}
              <HistoryFilter
                selectedMonth={filter.monthKey}
                handleMonthChange={(monthKey) => choose({ monthKey })}
                selectedYear={filter.year}
                handleYearChange={(year) => choose({ year })}
              />
            </>
          }
        />
      </HasPrivileges>
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { marginTop: 10, marginBottom: 14 } });
