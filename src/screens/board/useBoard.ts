import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { allEmployeesQuery } from '@/api/documents/employees';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { useOnTabPress } from '@/components/hooks/useOnTabPress';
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
  const list = usePagedList(
    allEmployeesQuery,
    (answer) => answer.users,
    boardVariables(asked.filters, asked.name),
  );

  function begin(next: EmployeeBoardFilters, name: string) {
    setFilters(next);
    setAsked({ filters: next, name });
  }

  /** Asks for the list from its beginning, by the filters as they stand and these changes. */
  function fetch(changes: Partial<EmployeeBoardFilters> = {}, name = asked.name) {
    const next = { ...filters, ...changes };
    const isSame = JSON.stringify({ filters: next, name }) === JSON.stringify(asked);
    if (!isSame) return begin(next, name);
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
      const isOutdated = present !== beganOn && asked.filters.date === beganOn;
      setBeganOn(present);
      if (isOutdated) begin({ ...filters, date: present }, asked.name);
      // People have come and gone meanwhile. What comes into view is fetched by itself.
      else if (wasInView) void list.refresh();
    },
    // Below a form it stays as it is: the next shift is for the same day.
    () => isCovered(route) || beginAnew(),
  );
  useOnTabPress(beginAnew);

  return {
    list,
    filters,
    changeFilters: setFilters,
    fetch,
    /** The day of the rows that are shown. */
    day: asked.filters.date,
    name: asked.name,
  };
}
