/*
 * Shows one employee, taken from the route, under three tabs, and draws the history as a time
 * sheet for flexible hours or as a month of days otherwise. The month and both queries are held
 * here, above the tabs, so they outlast a change of tab. The profile that comes with the days
 * feeds the balance, an element built once and placed on the statistics and requests tabs. Because
 * data on one tab can change by a decision on another, renewing goes through functions here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GET_TIME_SHEET_LIST } from '@/api/documents/attendance';
import { ScrollView } from '@/components/frame/scrolling';
import { usePagedList } from '@/components/lists/PagedList';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { Tabs } from '@/components/press/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import type { EmployeeParams, ScreenProps } from '@/navigation/routes';
import { type BalanceHolder, BalanceSection } from '@/screens/balance';
import { EmpProfileDashboard } from '@/screens/dashboard';
import { DaysOfMonth, TimeSheet } from '@/screens/days';
import { EmployeeProfileRequestView } from '@/screens/requests';
import { isFlexible } from '@/state/profileFacts';
import { MonthBar } from './month/MonthBar';
import { daysOf, monthOf } from './month/shownMonth';
import { useEmployeeDays } from './month/useEmployeeDays';
import { ProfileScreen } from './ProfileScreen';

const tabs = [
  { value: 'history', label: textKey('history') },
  { value: 'statistics', label: textKey('statistics') },
  { value: 'requests', label: textKey('requests') },
] as const;

/**
 * Becomes 'history' | 'statistics' | 'requests' thanks to the `as const` above. An option added to
 * the array is selectable at once, but shows nothing until the screen has a branch for it.
 */
type Tab = (typeof tabs)[number]['value'];

/** Another employee's days, figures and requests. */
export function EmpProfileScreen({ route }: ScreenProps<EmployeeParams>) {
  const employee = route.params;
  const [selectedTab, setSelectedTab] = useState<Tab>('history');
  const [month, setMonth] = useState(() => monthOf());
  const { profile, days, renewBehind } = useEmployeeDays(employee.id, month);
  // Not every list knows which hours somebody works, and not every viewer is told the profile.
  const work_day_type = profile.work_day_type ?? employee.work_day_type;
  // The fetched profile goes before the route's value, so this can change once the profile
  // arrives, and with it the list that is drawn and the variables of the sheet below.
  const isFlex = isFlexible({ work_day_type });
  // Whose profile names no hours works fixed ones.
  const isKindKnown = Boolean(work_day_type || profile.id);
  // Only flexible hours give the sheet variables; for others it gets null, as their days come from
  // useEmployeeDays.
  const sheet = usePagedList(
    GET_TIME_SHEET_LIST,
    (answer) => answer.timeSheet,
    isFlex ? { input: { date_range: daysOf(month), emp_id: employee.id } } : null,
  );

  /** The balance stands above the requests, and the days on another tab. */
  function renewAll() {
    // The days and the sheet are separate queries, so both need renewing. Nothing waits for the
    // sheet here, hence `void`.
    renewBehind();
    void sheet.renewBehind();
  }

  function refreshSheet() {
    // The profile and days are renewed on the side: the returned value is the sheet's alone, so a
    // caller that waits does so for the sheet.
    renewBehind();
    return sheet.refresh();
  }

  const monthBar = <MonthBar month={month} onChange={setMonth} />;
  // The privilege check is part of the element, so it also holds where the balance stands in as
  // altChildren for content the viewer may not see.
  const balance = (
    <HasPrivileges reqireMain={[PRIVILEGES.VIEW_LEAVE_BALANCE_HISTORY]} allowBP>
      <Balance of={profile} />
    </HasPrivileges>
  );

  // Only the selected tab is mounted, so state inside a tab's content is lost on leaving it. The
  // frame gets the route's employee, which is there before any answer.
  return (
    <ProfileScreen
      data={{ profile: employee }}
      isEmp
      tabs={<Tabs options={tabs} value={selectedTab} onChange={setSelectedTab} />}
    >
      {selectedTab === 'history' && (
        <HasPrivileges reqireMain={[PRIVILEGES.VIEW_ATTENDANCE_HISTORY_LOGS]} allowBP>
          {isFlex ? (
            <TimeSheet isEmp list={{ ...sheet, refresh: refreshSheet }} header={monthBar} />
          ) : (
            <DaysOfMonth list={days} employee={employee} header={monthBar} />
          )}
        </HasPrivileges>
      )}
      {selectedTab === 'statistics' && (
        <HasPrivileges
          reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_REQUESTS, PRIVILEGES.VIEW_EMPLOYEE_BALANCE_ADJUSTMENT]}
          allowBP
          altChildren={<ScrollView>{balance}</ScrollView>}
        >
          {isKindKnown ? (
            <EmpProfileDashboard user_id={employee.id} isFlex={isFlex} header={balance} />
          ) : (
            <ScrollView>{balance}</ScrollView>
          )}
        </HasPrivileges>
      )}
      {selectedTab === 'requests' && (
        <HasPrivileges
          reqireMain={[PRIVILEGES.VIEW_EMPLOYEE_REQUESTS]}
          allowBP
          altChildren={<ScrollView>{balance}</ScrollView>}
        >
          <EmployeeProfileRequestView id={employee.id} header={balance} onDecided={renewAll} />
        </HasPrivileges>
      )}
    </ProfileScreen>
  );
}

const Balance = ({ of: holder }: { of: BalanceHolder }) => (
  <View style={styles.balance}>
    <SectionTitle title="employee balance" />
    <BalanceSection empProfile={holder} />
  </View>
);

const styles = StyleSheet.create({
  balance: { marginBottom: 12 },
});
