import { StyleSheet } from 'react-native';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { SchedleProfilCard } from '@/components/people/SchedleProfilCard';
import { Settling } from '@/components/press/Settling';
import { useAppSelector } from '@/state/hooks';
import { FlowPrompts, useSignIn, useSignOut } from '../flows';
import { NotFetched } from '../NotFetched';
import { NoWork } from '../NoWork';
import { DateAndFilter } from './DateAndFilter';
import { ShiftItem } from './ShiftItem';
import { normalizeAvailableShifts } from './shiftCards';
import { useMySchedule } from './useMySchedule';

/** The first screen of everybody who works in shifts: the day's shifts, each with the button to begin or end it. */
export function MiniRoster() {
  const { selectedDay, rows, profile, error, isLoading, selectDay, reload, reloadAfterWork } =
    useMySchedule();
  const signIn = useSignIn({ refetchQueries: reloadAfterWork });
  const signOut = useSignOut({ refetchQueries: reloadAfterWork });
  const isBusy = useLasting(isLoading);
  const known = useAppSelector(({ auth }) => auth.userProfile);
  const shifts = normalizeAvailableShifts(rows);

  return (
    <Screen
      label="schedule"
      header={
        <>
          <SchedleProfilCard
            // The picture can be changed here, after the schedule was fetched.
            data={{ profile: { ...known, ...profile, profile_picture: known.profile_picture } }}
          />
          <DateAndFilter selectedDay={selectedDay} onChange={selectDay} />
        </>
      }
      scrolls
      hasHighHeader
      busy={isBusy}
      // Without its promise: the busy mark tells that it loads.
      onRefresh={() => void reload()}
      contentStyle={styles.content}
    >
      {error !== null && <NotFetched error={error} onRetry={reload} />}
      {rows && shifts.length === 0 && !error && <NoWork onRetry={reload} />}
      {rows && (
        <Settling meaning={JSON.stringify([shifts, error !== null])}>
          {shifts.map((shift) => (
            <ShiftItem
              key={`${shift.date} ${shift.applicable_type_config_id}`}
              shift={shift}
              onSignIn={signIn.signInInfo}
              onSignOut={signOut.signOutInfo}
              signInLoading={signIn.loading}
              signOutLoading={signOut.loading}
            />
          ))}
        </Settling>
      )}
      <FlowPrompts flow={signIn} />
      <FlowPrompts flow={signOut} />
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 10 } });
