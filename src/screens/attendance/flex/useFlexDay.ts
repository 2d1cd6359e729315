import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { isAlike } from '@/api/alike';
import { GET_AVIALABLE_WORKDAY_TEMPLATES } from '@/api/documents/attendance';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { useTappedDay } from '@/components/hooks/useTappedDay';
import { dayText, today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { fetchProfileAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { askUnlessLoggedOut } from '../flows/service';
import { greetAfterWork } from '../greetAfterWork';
import { isNight, isStillAtWork, newestOpen, timesOfWork, type WorkDayTemplate } from './workDayTemplates';

interface Day {
  templates?: WorkDayTemplate[];
  /** The newest request on its way: an older one no longer counts. */
  request?: Promise<unknown>;
  /** Why the newest request has failed. */
  error?: unknown;
}

const yesterday = () => dayText(dayjs().subtract(1, 'day'));

const endsOf = (templates: WorkDayTemplate[]) =>
  timesOfWork(templates).map(({ clock_out_time }) => clock_out_time);

/** Until somebody has clocked in today, yesterday's clock-in may be open: the next one closes it. */
const hasNotBegun = (templates: WorkDayTemplate[] | undefined) => timesOfWork(templates).length === 0;

/** The own work-day templates, day by day. A day that was shown before is there at once. */
export function useFlexDay() {
  const userId = useAppSelector(({ auth }) => Number(auth.userProfile.id));
  const dispatch = useAppDispatch();
  /** Nothing as long as the screen shows the day that it shows by itself. */
  const [chosenDay, chooseDay] = useState<string | null>(null);
  const [days, setDays] = useState<Record<string, Day>>({});
  const lastSeenOn = useRef('');
  const { tap, tappedDay } = useTappedDay();
  /** The days that were asked for since the screen was last taken up; all others are old. */
  const fresh = useRef(new Set<string>());

  const hasNotBegunToday = hasNotBegun(days[today()]?.templates);
  const { templates, error } = days[yesterday()] ?? {};
  // Who works past midnight finds the button to clock out where it was.
  const presentDay = hasNotBegunToday && isStillAtWork(templates) ? yesterday() : today();
  const selectedDay = chosenDay ?? presentDay;
  const isYesterdayKnown = templates !== undefined || error !== undefined;

  /**
   * `before` is given after a clock-in or clock-out: how the day stood then. Answers whether anything was recorded since, as far as the
   * day tells.
   */
  async function load(date: string, before?: WorkDayTemplate[]) {
    const request = askUnlessLoggedOut(GET_AVIALABLE_WORKDAY_TEMPLATES, { userId, date });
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
      if (!before) {
        if (date === today() && hasNotBegun(known) && !fresh.current.has(yesterday())) load(yesterday());
        return;
      }
      // What stood below today is gone with its clock-out.
      if (date < today()) greetAfterWork(endsOf(before), endsOf(known));
      const isChanged = !isAlike(timesOfWork(before), timesOfWork(known));
      // The first clock-in of a day ends what was left open on another.
      const others = isChanged && hasNotBegun(before) ? [...fresh.current] : [];
      for (const other of others) if (other !== date) load(other);
      return isChanged;
    } catch (error) {
      fresh.current.delete(date);
      end(({ templates }) => ({ templates, error }));
    }
  }

  function selectDay(date: string) {
    tap(date);
    chooseDay(date);
    if (!fresh.current.has(date)) load(date);
  }

  function reload() {
    fresh.current.clear();
    return load(selectedDay);
  }

  useOnReturn(() => {
    const date = today();
    fresh.current.clear();
    if (date !== lastSeenOn.current) dispatch(fetchProfileAction(null, true, lastSeenOn.current !== ''));
    lastSeenOn.current = date;
    const day = tappedDay();
    chooseDay(day);
    load(day ?? date);
    if (!day && isNight()) load(yesterday());
  });

  return {
    selectedDay,
    /** Nobody is offered to clock in as long as they may still have to clock out. */
    isDayKnown: chosenDay !== null || isYesterdayKnown || !hasNotBegunToday || !isNight(),
    /** The day before, where somebody may still have to clock out of it. */
    dayBelow: selectedDay === today() && hasNotBegunToday ? yesterday() : undefined,
    /** The beginning of the newest work that has no end: the next clock-in asks for it. */
    openSince: newestOpen(days[today()]?.templates) ?? newestOpen(templates),
    /** Every day that was fetched so far, by its date. */
    days,
    selectDay,
    load,
    reload,
  };
}
