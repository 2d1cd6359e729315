import { useState } from 'react';
import { allEmployeesQuery } from '@/api/documents/employees';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { usePagedList } from '@/components/lists/PagedList';
import { today } from '@/foundation/time';
import { boardVariables, type EmployeeBoardFilters, firstFilters } from './boardFilters';

/**
 * The employees of one day. `filters` may be changed at any time; they count from the next time on that the list is asked for
 * from its beginning, so that no list holds rows of two filters.
 */
export function useBoard() {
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

  /** The numbers beside the statuses are those of the rows: both go at once. */
  function refresh() {
    list.clear();
    return list.refresh();
  }

  /** Asks for the list from its beginning, by the filters as they stand and these changes. */
  function fetch(changes: Partial<EmployeeBoardFilters> = {}, name = asked.name) {
    const next = { ...filters, ...changes };
    const isSame = JSON.stringify({ filters: next, name }) === JSON.stringify(asked);
    if (isSame) return refresh();
    begin(next, name);
  }

  useOnReturn(
    () => {
      const present = today();
      if (present === beganOn) return;
      setBeganOn(present);
      if (asked.filters.date === beganOn) begin({ ...filters, date: present }, asked.name);
    },
    () => {
      list.clear();
      begin(firstFilters(), asked.name);
    },
  );

  return {
    list,
    filters,
    changeFilters: setFilters,
    fetch,
    /** Asks for the same again. */
    refresh,
    /** The day of the rows that are shown. */
    day: asked.filters.date,
    name: asked.name,
  };
}
