import { useState } from 'react';
import { fetchEmployeeDirectoryGql } from '@/api/documents/employees';
import { shownPageOf } from '@/api/lookInLists';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { Loader } from '@/components/looks/Loader';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { useAppSelector } from '@/state/hooks';
import { DirectoryFilter, ownDepartment, serializeScope } from './DirectoryFilter';
import { EmployeeDirectoryCard } from './EmployeeDirectoryCard';

const tabs = [
  { value: false, label: textKey('All') },
  { value: true, label: textKey('available now') },
];

/** The people of the company, to follow, call or write to. */
export function EmployeeDirectory() {
  const own = useAppSelector(({ auth }) => auth.userProfile.department?.id ?? null);
  const isFollowing = useAppSelector(({ user }) => user.followUserLoading.length > 0);
  const [available, setAvailable] = useState(true);
  const [filter, setFilter] = useState(ownDepartment);
  const asked = { available, ...serializeScope(filter, own) };
  const employees = usePagedList(
    fetchEmployeeDirectoryGql,
    (answer) => answer.employees_directory,
    asked,
    // Only the service knows who follows whom by then.
    { keeps: true, isPaused: isFollowing },
  );
  const isSlow = useLasting(isFollowing || (employees.loading === 'first' && employees.rows.length > 0));

  return (
    <Screen
      header={
        <MainHeader
          title="employee directory"
          leftButton={<BackButton />}
          rightButton={
            <DirectoryFilter
              filter={filter}
              setFilter={setFilter}
              departments={employees.answer?.departments}
              own={own}
            />
          }
        />
      }
    >
      <Tabs options={tabs} value={available} onChange={setAvailable} />
      <PagedList
        list={employees}
        renderItem={({ item }) => (
          <EmployeeDirectoryCard {...item} at={{ ...asked, page: shownPageOf(item) }} />
        )}
      />
      {isSlow && <Loader />}
    </Screen>
  );
}
