import { useState } from 'react';
import { type Month, monthBeside, thisMonth } from '@/foundation/time';
import { useOnReturn } from '../hooks/useOnReturn';

interface OfDays {
  /** "YYYY-MM-DD", or empty. */
  from: string | null;
  to: string | null;
}

interface Held<Filter> {
  filter: Filter;
  /** The one that was present when the filter was chosen. */
  month: Month;
}

/** Whoever looks at the whole of the present month goes on with the next one; other days stay as they were chosen. */
function movedOn<Filter extends OfDays>(held: Held<Filter>): Held<Filter> {
  const month = thisMonth();
  const { filter } = held;
  if (month.from === held.month.from) return held;
  const isWhole = filter.from === held.month.from && filter.to === held.month.to;
  return { month, filter: isWhole ? { ...filter, ...month } : filter };
}

/**
 * What narrows a list down that begins with the present month: the list may stay open until the next one. `openingOf` says with
 * what it begins in a month.
 */
export function useMonthlyFilter<Filter extends OfDays>(openingOf: (month: Month) => Filter) {
  const [held, setHeld] = useState<Held<Filter>>(() => {
    const month = thisMonth();
    return { month, filter: openingOf(month) };
  });
  useOnReturn(() => setHeld(movedOn));

  /** For what follows from the present filter, or from the one with which the list begins. */
  const updateFilter = (rule: (present: Filter, opening: Filter) => Filter) =>
    setHeld((before) => {
      const { filter, month } = movedOn(before);
      return { month, filter: rule(filter, openingOf(month)) };
    });

  return {
    filter: held.filter,
    setFilter: (chosen: Filter) => updateFilter(() => chosen),
    updateFilter,
    /** To the month before the days that are listed, or to the one after them: `PagedList` has the arrows. */
    turn: (by: -1 | 1) => updateFilter((present) => ({ ...present, ...monthBeside(present, by) })),
    /** With what the list begins now: its `FilterSheet` must know. */
    opening: openingOf(held.month),
  };
}
