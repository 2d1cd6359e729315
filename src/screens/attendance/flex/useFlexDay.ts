import { useRef, useState } from 'react';
import { GET_AVIALABLE_WORKDAY_TEMPLATES } from '@/api/documents/attendance';
import { askService } from '@/components/answers/askService';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { surelyToday, today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isAtWork, type WorkDayTemplate } from './workDayTemplates';

interface Day {
  templates?: WorkDayTemplate[];
  /** The date of the newest request, since the offers of a day change with it; nothing once it has failed. */
  askedOn?: string;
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

  async function load(date: string) {
    const request = askService(GET_AVIALABLE_WORKDAY_TEMPLATES, { userId, date });
    const end = (ended: (before: Day) => Day) =>
      setDays((known) => {
        const day = known[date];
        return day?.request === request ? { ...known, [date]: ended(day) } : known;
      });

    setDays((known) => ({ ...known, [date]: { ...known[date], request, askedOn: surelyToday() } }));
    try {
      const { getAvailableWorkDayTemplates: templates } = await request;
      const known = withoutGaps(templates);
      end(({ askedOn }) => ({ templates: known, askedOn }));
      // Whoever has clocked out past midnight is done with that day.
      if (date === lastSeenOn.current && date !== today() && !isAtWork(known)) goOnTo(today());
    } catch (error) {
      end(({ templates }) => ({ templates, error }));
    }
  }

  /** To another day than the one last seen, with all that a new day brings. */
  function goOnTo(day: string) {
    lastSeenOn.current = today();
    dispatch(fetchProfileAction(null, true));
    setSelectedDay(day);
    load(day);
  }

  function selectDay(date: string) {
    lastSeenOn.current = today();
    setSelectedDay(date);
    if (days[date]?.askedOn !== today()) load(date);
  }

  useOnReturn(() => {
    const date = today();
    // What could not be fetched is tried again.
    if (date === lastSeenOn.current) return selectDay(selectedDay);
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
