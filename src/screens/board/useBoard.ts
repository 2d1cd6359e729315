import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { allEmployeesQuery } from '@/api/documents/employees';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { useOnTabPress } from '@/components/hooks/useOnTabPress';
import { useTappedDay } from '@/components/hooks/useTappedDay';
import { usePagedList } from '@/components/lists/PagedList';
import { isCovered } from '@/components/navigate';
import { today } from '@/foundation/time';
import { boardVariables, type EmployeeBoardFilters, firstFilters } from './boardFilters';

/**
 * The employees of one day. `filters` may be changed at any time; they count from the next time on that the list is asked for
 * from its beginning, so that no list holds rows of two filters.
 */
export function useBoard() {
  const route = useRoute();
  const [filters, setFilters] = useState(firstFilters);
  const [asked, setAsked] = useState({ filters, name: '' });
  // Overnight a board of today becomes one of yesterday.
  const [beganOn, setBeganOn] = useState(today);
  const { tap, tappedDay } = useTappedDay();
  const list = usePagedList(
    allEmployeesQuery,
    (answer) => answer.users,
    boardVariables(asked.filters, asked.name),
  );

  function begin(next: EmployeeBoardFilters, name: string) {
    tap(next.date);
    setFilters(next);
    setAsked({ filters: next, name });
  }

  /** Asks for the list from its beginning, by the filters as they stand and these changes. */
  function fetch(changes: Partial<EmployeeBoardFilters> = {}, name = asked.name) {
    const next = { ...filters, ...changes };
    const isSame = JSON.stringify({ filters: next, name }) === JSON.stringify(asked);
    if (!isSame) return begin(next, name);
    tap(next.date);
    // The numbers beside the statuses are those of the rows: both go at once.
    list.clear();
    return list.refresh();
  }

  /** Whoever comes from another tab begins with today. */
  function beginAnew() {
    list.clear();
    begin(firstFilters(), asked.name);
  }

  useOnReturn(
    (wasInView) => {
      const present = today();
      const { date } = asked.filters;
      // Whoever comes back from a form above goes on with the day that it was for.
      const isMeant = date !== beganOn && (!wasInView || tappedDay() !== null);
      setBeganOn(present);
      if (!isMeant && date !== present) return begin({ ...filters, date: present }, asked.name);
      tap(date);
      // People have come and gone meanwhile. What comes into view is fetched by itself.
      if (wasInView) void list.renew();
    },
    // Below a form it stays as it is: the next shift is for the same day.
    () => isCovered(route) || beginAnew(),
  );
  useOnTabPress(beginAnew);

  return {
    list: {
      ...list,
      /** Whoever has changed something on a day goes on with it. */
      refresh() {
        tap(asked.filters.date);
        return list.refresh();
      },
    },
    filters,
    changeFilters: setFilters,
    fetch,
    /** The day of the rows that are shown. */
    day: asked.filters.date,
    name: asked.name,
  };
}
