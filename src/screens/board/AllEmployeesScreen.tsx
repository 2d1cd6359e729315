import { useState } from 'react';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useLasting } from '@/components/hooks/general';
import { PagedList } from '@/components/lists/PagedList';
import { Loader } from '@/components/looks/Loader';
import { SearchButton } from '@/components/press/SearchButton';
import { EditAttendanceLogScreen } from '@/screens/requests';
import { AllEmpoloyeesFilters } from './AllEmpoloyeesFilters';
import { DublicateCard } from './card/DublicateCard';
import { DateAndFilter } from './DateAndFilter';
import type { OnBehalfSlot } from './entry';
import { SignInOnBehalf } from './onBehalf/SignInOnBehalf';
import { SignOutOnBehalf } from './onBehalf/SignOutOnBehalf';
import { SearchBar } from './SearchBar';
import { useBoard } from './useBoard';

interface OpenDialog {
  action: 'signIn' | 'signOut' | 'edit';
  slot: OnBehalfSlot;
}

/** One day of everybody whom the user may see: who is in, who is late, who is missing. */
export function AllEmployeesScreen() {
  const { list, filters, changeFilters, fetch, day, name } = useBoard();
  const [isSearching, setSearching] = useState(false);
  const [dialog, setDialog] = useState<OpenDialog>();
  const isSlow = useLasting(list.loading === 'first' && list.rows.length > 0);

  const closeDialog = () => setDialog(undefined);
  const onBehalf = dialog && { slot: dialog.slot, onDismiss: closeDialog, refreshQuery: list.refresh };

  return (
    <Screen
      header={
        <>
          <MainHeader
            title="employees"
            leftButton={
              <SearchButton
                isOpen={isSearching}
                isHolding={isSearching || name !== ''}
                onPress={() => setSearching(!isSearching)}
              />
            }
            rightButton={
              <AllEmpoloyeesFilters
                filters={filters}
                setFilters={changeFilters}
                ApplyFilter={fetch}
                counts={list.answer?.usersStatus}
              />
            }
          />
          {isSearching && <SearchBar text={name} onChange={(text) => fetch({}, text)} />}
          <DateAndFilter date={day} onChange={(date) => fetch({ date })} />
        </>
      }
    >
      <PagedList
        list={{ ...list, refresh: () => fetch() }}
        renderItem={({ item }) => {
          const { id } = item;
          if (!id) return null;
          const open = (action: OpenDialog['action']) => (slot: OnBehalfSlot) => setDialog({ action, slot });
          return (
            <DublicateCard
              employee={{ ...item, id }}
              date={day}
              onOpenSignInOnBehalf={open('signIn')}
              onOpenSignOutOnBehalf={open('signOut')}
              toggelEditAttendanceModal={open('edit')}
            />
          );
        }}
      />
      {isSlow && <Loader />}
      {onBehalf && dialog.action === 'signIn' && <SignInOnBehalf {...onBehalf} />}
      {onBehalf && dialog.action === 'signOut' && <SignOutOnBehalf {...onBehalf} />}
      {dialog?.action === 'edit' && (
        <EditAttendanceLogScreen
          signInRecord={dialog.slot}
          emp_id={dialog.slot.id}
          name={dialog.slot.name}
          selectedDay={dialog.slot.date}
          refetchAllEmployees={list.refresh}
          close={closeDialog}
        />
      )}
    </Screen>
  );
}
