import { useLateChange } from '@/components/answers/lateChanges';
import { useInView } from '@/components/hooks/useInView';
import { fetchEmployeeProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { daysOf, type Month } from './shownMonth';
import { useMonthRefresh } from './useMonthRefresh';

/** Another employee's profile and month in shifts. The store holds those of the page that asked last. */
export function useEmployeeDays(id: string, month: Month) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const isSamePerson = user.viewedEmployee === id;
  const isShown = isSamePerson && user.employeeMonth === daysOf(month, '/').from;
  const isLoading = user.fetchingEmployeeProfileStatus || !isShown;

  const { refresh, renewBehind, askedAt } = useMonthRefresh(month, user.employeeHistory, (shown, isQuiet) =>
    dispatch(fetchEmployeeProfileAction(id, shown, isQuiet)),
  );
  useInView(refresh, undefined, [month, user.attendanceChanges]);
  useLateChange(refresh);

  return {
    profile: isSamePerson && user.employeeProfile.id === id ? user.employeeProfile : {},
    days: {
      rows: isShown ? user.employeeHistory : [],
      loading: isLoading ? ('first' as const) : null,
      error: !user.isEmployeeHistoryKnown,
      askedAt,
      refresh,
    },
    /** After a change that shows in them, for somebody who looks at something else: nobody hears of a failure. */
    renewBehind,
  };
}
