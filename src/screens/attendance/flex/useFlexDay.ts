import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { client } from '../../../api/client';
import { GET_AVIALABLE_WORKDAY_TEMPLATES } from '../../../api/documents/attendance';
import { useAppSelector } from '../../../state/hooks';
import { rowsOf, type WorkDayTemplate } from './workDayTemplates';

interface Day {
  templates?: WorkDayTemplate[];
  /** The newest request on its way: an older one no longer counts. */
  request?: Promise<unknown>;
}

const today = () => dayjs().format('YYYY-MM-DD');

/** Runs the action when the screen comes into view, and when the application comes back with it in view. */
function useOnReturn(action: () => void) {
  const act = useEffectEvent(action);

  useFocusEffect(
    useCallback(() => {
      act();
      const comingBack = AppState.addEventListener('change', (state) => {
        if (state === 'active') act();
      });
      return () => comingBack.remove();
    }, []),
  );
}

/** The own work-day templates, day by day. A day that was shown before is there at once. */
export function useFlexDay() {
  const userId = useAppSelector(({ auth }) => Number(auth.userProfile.id));
  const [selectedDay, setSelectedDay] = useState(today);
  const [days, setDays] = useState<Record<string, Day>>({});
  const lastSeenOn = useRef('');
  const { templates = [], request } = days[selectedDay] ?? {};

  async function load(date: string) {
    const request = client.query({ query: GET_AVIALABLE_WORKDAY_TEMPLATES, variables: { userId, date } });
    setDays((known) => ({ ...known, [date]: { ...known[date], request } }));
    const answer = await request.catch((error) => console.log('Day not fetched', error));
    setDays((known) => {
      const day = known[date];
      if (day?.request !== request) return known;
      const fetched = answer?.data && rowsOf(answer.data.getAvailableWorkDayTemplates);
      return { ...known, [date]: { templates: fetched ?? day.templates } };
    });
  }

  useOnReturn(() => {
    const date = today();
    if (date === lastSeenOn.current) return;
    // Who left the application open yesterday wants to clock in today; and what a day offers changes with the date.
    const day = selectedDay === lastSeenOn.current ? date : selectedDay;
    lastSeenOn.current = date;
    setSelectedDay(day);
    setDays({});
    load(day);
  });

  return {
    selectedDay,
    templates,
    isLoading: request !== undefined,
    selectDay(day: string) {
      setSelectedDay(day);
      if (!days[day]?.templates && !days[day]?.request) load(day);
    },
    reload: () => load(selectedDay),
  };
}
