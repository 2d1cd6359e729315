import { useRef, useState } from 'react';
import { isAlike } from '@/api/alike';
import { FETCH_MY_SCHEDULE_QUERY } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { useTappedDay } from '@/components/hooks/useTappedDay';
import { surelyToday, today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { fetchProfileAction, setMultipleCheckIns } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { attendanceClient } from '../flows/service';
import { greetAfterWork } from '../greetAfterWork';
import type { ScheduleRow } from './shiftCards';
import { isOver, situationOf } from './shiftSituation';

type MySchedule = ResultOf<typeof FETCH_MY_SCHEDULE_QUERY>;

interface Answer {
  day: string;
  schedule?: MySchedule;
  /** What is shown of it. */
  rows: readonly ScheduleRow[];
  /** The date on which it came. */
  on: string;
}

const timesOfWork = (schedule: MySchedule | undefined) =>
  withoutGaps(schedule?.getAvaliableWorktimingsToSignInOut).map(({ sign_in_time, sign_out_time }) => ({
    sign_in_time,
    sign_out_time,
  }));

const endsOfWork = (schedule: MySchedule | undefined) =>
  timesOfWork(schedule).map(({ sign_out_time }) => sign_out_time);

/** The own shifts, day by day. Whenever the screen comes into view, the service chooses the day. */
export function useMySchedule() {
  const userId = useAppSelector(({ auth }) => auth.userProfile.id);
  const dispatch = useAppDispatch();
  const [selectedDay, setSelectedDay] = useState(today);
  const [answer, setAnswer] = useState<Answer>();
  const [error, setError] = useState<unknown>(null);
  const [isLoading, setLoading] = useState(false);
  /** The request whose answer counts, with the day it asks for; none while the screen is out of view. */
  const newest = useRef<{ date: string | null }>(null);
  /** The date on which the screen came into view; nothing while it is out of view. */
  const enteredOn = useRef('');
  const { tap, forget, tappedDay } = useTappedDay();

  async function load(date: string | null): Promise<MySchedule | undefined> {
    const request = { date };
    newest.current = request;
    setLoading(true);
    try {
      const { data } = await attendanceClient.query({
        query: FETCH_MY_SCHEDULE_QUERY,
        variables: { userId, date },
      });
      if (newest.current !== request) return;
      const day = date ?? data?.getAvaliableWorktimingsToSignInOut?.[0]?.date ?? today();
      show(day, data);
      // What the service has chosen is asked for like any other day.
      if (date === null) return load(day);
      setLoading(false);
      return data;
    } catch (failure) {
      if (newest.current !== request) return;
      console.log('Schedule not fetched', failure);
      setError(failure);
      setLoading(false);
    }
  }

  function show(day: string, schedule?: MySchedule) {
    setSelectedDay(day);
    const rows = withoutGaps(schedule?.getAvaliableWorktimingsToSignInOut);
    setAnswer({ day, schedule, rows, on: today() });
    setError(null);
    const rules = schedule?.profile?.attendance_profile;
    if (rules?.id) dispatch(setMultipleCheckIns(rules.allow_multiple_check_ins));
  }

  async function reload() {
    if (newest.current) await load(newest.current.date);
  }

  /**
   * Yesterday's shift, ended this morning, makes way for the day that the service chooses. Answers whether anything was recorded, as
   * far as the day tells.
   */
  async function reloadAfterWork() {
    if (!newest.current) return;
    // As it was when the button was pressed: taken up again since, the screen may have asked for another day.
    const workDay = selectedDay;
    const day = tappedDay() ?? workDay;
    const schedule = await load(day);
    if (!schedule || day !== workDay) return;
    if (day < today() && isOver(schedule.getAvaliableWorktimingsToSignInOut)) {
      forget();
      await load(null);
      greetAfterWork(endsOfWork(answer?.schedule), endsOfWork(schedule));
    }
    return !isAlike(timesOfWork(answer?.schedule), timesOfWork(schedule));
  }

  /** What was fetched before may have changed since, at a kiosk or by a manager. */
  function enter() {
    if (enteredOn.current !== today()) {
      dispatch(fetchProfileAction(null, true, enteredOn.current !== ''));
      enteredOn.current = surelyToday();
    }
    if (!tappedDay()) leaveYesterday();
    load(tappedDay());
  }

  /** Until the new day is answered nobody begins yesterday's shift in its place. What is still open can be ended. */
  function leaveYesterday() {
    const present = today();
    if (!answer || answer.on === present || answer.day === present) return;
    const rows = answer.rows.filter((row) => situationOf(row).button === 'sign out');
    setAnswer({ ...answer, rows });
    if (rows.length === 0) setSelectedDay(present);
  }

  function leave() {
    enteredOn.current = '';
    forget();
    newest.current = null;
    setLoading(false);
  }

  useOnReturn(enter, leave);

  return {
    selectedDay,
    /** The shifts of the selected day, as soon as they are known. */
    rows: answer?.day === selectedDay ? answer.rows : undefined,
    profile: answer?.schedule?.profile,
    error,
    isLoading,
    selectDay(day: string) {
      tap(day);
      if (day === newest.current?.date && !error) return;
      setSelectedDay(day);
      setError(null);
      load(day);
    },
    reload,
    reloadAfterWork,
  };
}
