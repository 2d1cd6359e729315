/*
 * Gives the rows, loading state and error of the user's own month, taken from the store and
 * matched against the month asked for. The first arrival refreshes through useMonthRefresh, which
 * fetches the profile; later ones fetch the attendance records alone, where the gate lets them.
 */
import { useRef } from 'react';
import { useAfterWork } from '@/components/hooks/useAfterWork';
import { useInView } from '@/components/hooks/useInView';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { fetchAttendanceRecordsAction, fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { daysOf, type Month } from './shownMonth';
import { useMonthRefresh } from './useMonthRefresh';

export const ownHistoryGate = { reqireMain: [PRIVILEGES.VIEW_ATTENDANCE_HISTORY] };

/** The user's own month in shifts. The store holds it. */
export function useOwnDays(month: Month) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const mayView = useAppSelector(({ auth }) => passesGate(auth.userProfile, ownHistoryGate));
  const period = daysOf(month, '/');
  // Rows of another month count as not there: with April asked for and March held, the list is
  // empty and loading.
  const isShown = user.attendanceMonth === period.from;
  const isLoading = user.fetchingProfileStatus || user.fetchingAttendanceRecordsStatus || !isShown;
  const isNew = useRef(true);

  const { refresh, askedAt } = useMonthRefresh(month, user.attendanceHistory, (shown, isQuiet) =>
    dispatch(fetchProfileAction(shown, false, isQuiet)),
  );

  function arrive() {
    if (isNew.current) refresh();
    else if (mayView) dispatch(fetchAttendanceRecordsAction(period));
    // Lowered only after the branch above has read it, so refresh goes first once per mount.
    isNew.current = false;
  }
  useInView(arrive, undefined, [month]);
  useAfterWork(refresh);

  return {
    rows: isShown ? user.attendanceHistory : [],
    loading: isLoading ? ('first' as const) : null,
    error: !user.isAttendanceHistoryKnown,
    askedAt,
    refresh,
  };
}
