import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDashboardWidgetsQuery } from '@/api/documents/employees';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useAfterWork } from '@/components/hooks/useAfterWork';
import { useInView } from '@/components/hooks/useInView';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { sharedStyles } from '@/components/looks/styles';
import { OwnPicture } from '@/components/people/OwnPicture';
import { NotificationButton } from '@/components/press/Buttons';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { today } from '@/foundation/time';
import { BalanceSection } from '@/screens/balance';
import { fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { AdminDashboard } from './counters/AdminDashboard';
import { DashboardFilter, wholeCompany } from './counters/DashboardFilter';
import { UsedTime } from './figures/UsedTime';
import { useFigures } from './figures/useFigures';

const watching = { reqireMain: [PRIVILEGES.VIEW_EMPLOYEE_DAILY_STATUSES], allowBP: true };

/** The dashboard is about a day: the next one begins anew. */
export function Dashboard() {
  const [day, setDay] = useState(today);
  useOnReturn(() => setDay(today()));
  return <DashboardOfDay key={day} />;
}

/** The user's own balances and figures, and for those who watch attendance how everybody spends the day. */
function DashboardOfDay() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.userProfile);
  const userType = user.user_type?.toLowerCase();
  const isEmployee = userType === 'employee';
  const isFlex = isFlexible(user);
  const isWatching = passesGate(user, watching);

  const [scope, setScope] = useState(wholeCompany);
  const counters = useAnswer(getDashboardWidgetsQuery, isWatching ? scope : null, {
    keeps: 'while fresh',
    renews: true,
  });
  const figures = useFigures({
    user_id: null,
    isFlex,
    hasFigures: userType !== 'owner',
    asksPeriod: true,
  });

  // The balances are the same whatever time the figures are for: they stay while others are on their way.
  const [known, setKnown] = useState(figures.answer);
  if (figures.answer && figures.answer !== known) setKnown(figures.answer);

  const refresh = () => Promise.all([counters.refresh(), figures.refresh()]);

  // One lost connection is told once.
  const isAllLost = counters.error !== undefined && figures.error !== undefined;

  useInView(() => dispatch(fetchProfileAction(null, true)));
  useAfterWork(refresh);

  return (
    <Screen
      scrolls
      onRefresh={refresh}
      header={
        <MainHeader
          title="dashboard"
          leftButton={<OwnPicture person={user} />}
          rightButton={<NotificationButton />}
        />
      }
    >
      {isEmployee && (
        <>
          <SectionTitle title="balance" />
          <View style={styles.balances}>
            <BalanceSection empProfile={known?.profile ?? {}} />
          </View>
        </>
      )}
      <SectionTitle title="statistics">
        {isWatching && <DashboardFilter filters={scope} setFilters={setScope} />}
      </SectionTitle>
      {isWatching && (
        <>
          <View style={sharedStyles.mx20}>
            <FetchAgain of={isAllLost ? { error: counters.error, refresh } : counters} />
          </View>
          {(counters.answer || counters.loading) && (
            <AdminDashboard
              data={counters.answer?.t_attendance}
              usersRequestsCount={counters.answer?.usersRequestsCount}
              loading={counters.loading}
              filters={scope}
            />
          )}
        </>
      )}
      {isEmployee && !isAllLost && <UsedTime figures={figures} isFlex={isFlex} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Nothing below moves when they arrive.
  balances: { minHeight: 76 },
});
