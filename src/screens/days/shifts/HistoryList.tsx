import type { ComponentProps, ReactElement } from 'react';
import { useLasting } from '@/components/hooks/general';
import { PagedList } from '@/components/lists/PagedList';
import { Loader } from '@/components/looks/Loader';
import type { AttendanceRecord } from '@/state/types';
import { DayOfHistory } from './DayOfHistory';

export interface HistoryListProps extends Omit<ComponentProps<typeof DayOfHistory>, 'record'> {
  list: {
    rows: AttendanceRecord[];
    loading: 'first' | null;
    /** Nobody knows the month's days. */
    error: boolean;
    askedAt: number;
    refresh: () => void;
  };
  /** Scrolls with the days, above them. */
  header: ReactElement;
  /** Something else that the days wait for is under way. */
  busy?: boolean;
}

/** A month in shifts, newest day first. What the screen around it can't open isn't offered. */
export function HistoryList({ list, header, busy = false, ...day }: HistoryListProps) {
  const isRefreshing = list.loading !== null && list.rows.length > 0;
  const isSlow = useLasting(isRefreshing || busy);

  return (
    <>
      <PagedList
        list={list}
        header={header}
        renderItem={({ item }) => <DayOfHistory record={item} {...day} />}
      />
      {isSlow && <Loader />}
    </>
  );
}
