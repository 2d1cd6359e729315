import { useRef, useState } from 'react';
import { GET_AVIALABLE_WORKDAY_TEMPLATES } from '@/api/documents/attendance';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { askService } from '../flows/service';
import { greetAfterWork } from '../greetAfterWork';
import { endsOfWork, isAtWork, type WorkDayTemplate } from './workDayTemplates';

interface Day {
  templates?: WorkDayTemplate[];
  /** The newest request on its way: an older one no longer counts. */
  request?: Promise<unknown>;
  /** Why the newest request has failed. */
  error?: unknown;
}

/** The own work-day templates, day by day. A day that was shown before is there at once. */
export function useFlexDay() {
  const userId = useAppSelector(({ auth }) => Number(auth.userProfile.id));
  const dispatch = useAppDispatch();
  const [selectedDay, setSelectedDay] = useState(today);
  const [days, setDays] = useState<Record<string, Day>>({});
  const lastSeenOn = useRef('');
  /** The days that were asked for since the screen was last taken up; all others are old. */
  const fresh = useRef(new Set<string>());

  /** `before` is given after a clock-in or clock-out: how the day stood then. */
  async function load(date: string, before?: WorkDayTemplate[]) {
    const request = askService(GET_AVIALABLE_WORKDAY_TEMPLATES, { userId, date });
    const end = (ended: (before: Day) => Day) =>
      setDays((known) => {
        const day = known[date];
        return day?.request === request ? { ...known, [date]: ended(day) } : known;
      });

    fresh.current.add(date);
    setDays((known) => ({ ...known, [date]: { ...known[date], request } }));
    try {
      const { getAvailableWorkDayTemplates: templates } = await request;
      const known = withoutGaps(templates);
      end(() => ({ templates: known }));
      // Whoever has clocked out past midnight is done with that day.
      if (date !== lastSeenOn.current || date === today() || isAtWork(known)) return;
      goOnTo(today());
      if (before) greetAfterWork(endsOfWork(before), endsOfWork(known));
    } catch (error) {
      fresh.current.delete(date);
      end(({ templates }) => ({ templates, error }));
    }
  }

  /** To another day than the one last seen, with all that a new day brings. */
  function goOnTo(day: string) {
    dispatch(fetchProfileAction(null, true, lastSeenOn.current !== ''));
    lastSeenOn.current = today();
    setSelectedDay(day);
    load(day);
  }

  function selectDay(date: string) {
    lastSeenOn.current = today();
    setSelectedDay(date);
    if (!fresh.current.has(date)) load(date);
  }

  useOnReturn(() => {
    const date = today();
    fresh.current.clear();
    if (date === lastSeenOn.current) return void load(selectedDay);
    const wasToday = selectedDay === lastSeenOn.current;
    // Who works past midnight has to clock out of the day on which they came.
    if (wasToday && isAtWork(days[selectedDay]?.templates)) return void load(selectedDay);
    // Who left the application open yesterday wants to clock in today.
    goOnTo(wasToday ? date : selectedDay);
  });

  return {
    selectedDay,
    /** Every day that was shown so far, by its date. */
    days,
    selectDay,
    load,
  };
}
