/*
 * Draws the user's own profile from the store, with one of two histories chosen by the kind of
 * hours; whoever lacks the privilege for it gets OwnerProfileScreen instead. Each history holds
 * its own month and asks for its own data, then hands both to a list with a month bar as header.
 */
import { useState } from 'react';
import { flexAttendanceHistoryQuery } from '@/api/documents/attendance';
import { useAnswer } from '@/components/answers/useAnswer';
import { useAfterWork } from '@/components/hooks/useAfterWork';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { withoutGaps } from '@/foundation/withoutGaps';
import { DaysOfMonth, TimeSheet } from '@/screens/days';
import { useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { MonthBar } from './month/MonthBar';
import { daysOf, monthOf } from './month/shownMonth';
import { ownHistoryGate, useOwnDays } from './month/useOwnDays';
import { OwnerProfileScreen } from './owner/OwnerProfileScreen';
import { ProfileScreen } from './ProfileScreen';

/** The own profile: with the history of one's days for those who may see it. */
export function DashboardScreen() {
  // If the stored profile changes to or from flexible hours, the other history is mounted, and it
  // starts with a month of its own instead of the one picked before.
  const profile = useAppSelector(({ auth }) => auth.userProfile);

  return (
    <HasPrivileges reqireMain={[PRIVILEGES.VIEW_PROFILE]} altChildren={<OwnerProfileScreen />}>
      <ProfileScreen data={{ profile }}>
        {isFlexible(profile) ? (
          <HasPrivileges {...ownHistoryGate}>
            <OwnTimeSheet />
          </HasPrivileges>
        ) : (
          <OwnDays />
        )}
      </ProfileScreen>
    </HasPrivileges>
  );
}

/** Fetches the profile too, whoever may see the days. */
function OwnDays() {
  const [month, setMonth] = useState(() => monthOf());
  // Has to stay outside the gate below: moved into a gated component, as with OwnTimeSheet, it
  // would no longer run for those who may not see the days.
  const days = useOwnDays(month);

  return (
    <HasPrivileges {...ownHistoryGate}>
      <DaysOfMonth list={days} header={<MonthBar month={month} onChange={setMonth} />} />
    </HasPrivileges>
  );
}

function OwnTimeSheet() {
  const [month, setMonth] = useState(() => monthOf());
  const variables = { input: { date_range: daysOf(month) } };
  const { answer, loading, error, askedAt, refresh } = useAnswer(flexAttendanceHistoryQuery, variables, {
    keeps: true,
    renews: true,
  });
  useAfterWork(refresh);

  // TimeSheet expects a list, so the single answer is shaped into one: `loading` becomes 'first'
  // or null, and before an answer withoutGaps is given undefined.
  return (
    <TimeSheet
      list={{
        rows: withoutGaps(answer?.mytimeSheet?.data),
        loading: loading ? 'first' : null,
        error,
        askedAt,
        refresh,
      }}
      header={<MonthBar month={month} onChange={setMonth} />}
    />
  );
}
