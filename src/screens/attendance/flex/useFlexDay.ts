import { useRef, useState } from 'react';
import { client } from '../../../api/client';
import { GET_AVIALABLE_WORKDAY_TEMPLATES } from '../../../api/documents/attendance';
import { useOnReturn } from '../../../components/useOnReturn';
import { today } from '../../../foundation/time';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { useAppSelector } from '../../../state/hooks';
import type { WorkDayTemplate } from './workDayTemplates';

interface Day {
  templates?: WorkDayTemplate[];
  /** The date of the answer, since the offers of a day change with it; nothing if it has to be asked again. */
  fetchedOn?: string;
  /** The newest request on its way: an older one no longer counts. */
  request?: Promise<unknown>;
}

/** The own work-day templates, day by day. A day that was shown before is there at once. */
export function useFlexDay() {
  const userId = useAppSelector(({ auth }) => Number(auth.userProfile.id));
  const [selectedDay, setSelectedDay] = useState(today);
  const [days, setDays] = useState<Record<string, Day>>({});
  const lastSeenOn = useRef('');

  async function load(date: string) {
    const request = client.query({ query: GET_AVIALABLE_WORKDAY_TEMPLATES, variables: { userId, date } });
    setDays((known) => ({ ...known, [date]: { ...known[date], request } }));
    const answer = await request.catch((error) => console.log('Day not fetched', error));
    setDays((known) => {
      const day = known[date];
      if (day?.request !== request) return known;
      const fetched = answer?.data && {
        templates: withoutGaps(answer.data.getAvailableWorkDayTemplates),
        fetchedOn: today(),
      };
      return { ...known, [date]: fetched ?? { templates: day.templates } };
    });
  }

  function selectDay(date: string) {
    const { request, fetchedOn } = days[date] ?? {};
    setSelectedDay(date);
    if (!request && fetchedOn !== today()) load(date);
  }

  useOnReturn(() => {
    const date = today();
    // What could not be fetched is tried again.
    if (date === lastSeenOn.current) return selectDay(selectedDay);
    // Who left the application open yesterday wants to clock in today.
    const day = selectedDay === lastSeenOn.current ? date : selectedDay;
    lastSeenOn.current = date;
    setSelectedDay(day);
    load(day);
  });

  return {
    selectedDay,
    /** Every day that was shown so far, by its date. */
    days,
    isLoading: days[selectedDay]?.request !== undefined,
    selectDay,
    load,
  };
}
