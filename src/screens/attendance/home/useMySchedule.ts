import { useRef, useState } from 'react';
import { client } from '@/api/client';
import { FETCH_MY_SCHEDULE_QUERY } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { surelyToday, today } from '@/foundation/time';
import { fetchProfileAction, setMultipleCheckIns } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isOver } from './shiftSituation';

type MySchedule = ResultOf<typeof FETCH_MY_SCHEDULE_QUERY>;

/** The own shifts, day by day. Whenever the screen comes into view, the service chooses the day. */
export function useMySchedule() {
  const userId = useAppSelector(({ auth }) => auth.userProfile.id);
  const dispatch = useAppDispatch();
  const [selectedDay, setSelectedDay] = useState(today);
  const [answer, setAnswer] = useState<{ day: string; schedule?: MySchedule }>();
  const [error, setError] = useState<unknown>(null);
  const [isLoading, setLoading] = useState(false);
  /** The request whose answer counts, with the day it asks for; none while the screen is out of view. */
  const newest = useRef<{ date: string | null }>(null);
  /** The date on which the screen came into view; nothing while it is out of view. */
  const enteredOn = useRef('');

  async function load(date: string | null): Promise<MySchedule | undefined> {
    const request = { date };
    newest.current = request;
    setLoading(true);
    setError(null);
    try {
      const { data } = await client.query({ query: FETCH_MY_SCHEDULE_QUERY, variables: { userId, date } });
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
    setAnswer({ day, schedule });
    const rules = schedule?.profile?.attendance_profile;
    if (rules?.id) dispatch(setMultipleCheckIns(rules.allow_multiple_check_ins));
  }

  async function reload() {
    if (newest.current) await load(newest.current.date);
  }

  /** Yesterday's shift, ended this morning, makes way for the day that the service chooses. */
  async function reloadAfterWork() {
    const request = newest.current;
    if (!request) return;
    const schedule = await load(request.date);
    const isPast = request.date !== null && request.date < today();
    if (isPast && schedule && isOver(schedule.getAvaliableWorktimingsToSignInOut)) await load(null);
  }

  function enter() {
    // Who left the application open yesterday wants to see today; on the same day all stays as it was left, but for what
    // could not be fetched.
    if (enteredOn.current === today()) {
      if (error) reload();
      return;
    }
    enteredOn.current = surelyToday();
    dispatch(fetchProfileAction(null, true));
    load(null);
  }

  function leave() {
    enteredOn.current = '';
    newest.current = null;
    setLoading(false);
  }

  useOnReturn(enter, leave);

  return {
    selectedDay,
    /** The answer about the selected day, as soon as there is one. */
    schedule: answer?.day === selectedDay ? answer.schedule : undefined,
    profile: answer?.schedule?.profile,
    error,
    isLoading,
    selectDay(day: string) {
      if (day === newest.current?.date && !error) return;
      setSelectedDay(day);
      load(day);
    },
    reload,
    reloadAfterWork,
  };
}
