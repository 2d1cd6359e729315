import type { ComponentProps, ReactElement } from 'react';
import { useLasting } from '@/components/hooks/general';
import { PagedList } from '@/components/lists/PagedList';
import { Loader } from '@/components/looks/Loader';
import type { TimeSheetDay } from './dayTotals';
import { FlexWH } from './FlexWH';

interface TimeSheetProps {
  list: ComponentProps<typeof PagedList<TimeSheetDay>>['list'] & { refresh: () => unknown };
  isEmp?: boolean;
  /** Scrolls with the days, above them. */
  header: ReactElement;
}

/** A month on flexible hours, newest day first. */
export function TimeSheet({ list, isEmp, header }: TimeSheetProps) {
  const isSlow = useLasting(list.loading === 'first' && list.rows.length > 0);
  return (
    <>
      <PagedList
        list={list}
        header={header}
        renderItem={({ item }) => <FlexWH day={item} isEmp={isEmp} fetchProfile={list.refresh} />}
      />
      {isSlow && <Loader />}
    </>
  );
}
