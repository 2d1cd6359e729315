import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { reasonOf } from '@/api/errors';
import { IconField } from '@/components/form/IconField';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList } from '@/components/lists/PagedList';
import { sharedStyles } from '@/components/looks/styles';
import { UserText } from '@/components/looks/UserText';
import { SearchButton } from '@/components/press/SearchButton';
import { FlowPrompts } from '@/screens/attendance';
import { changeRosterSearch } from '@/state/actions/roster';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { OfficeName } from '../OfficeName';
import { RosterEmployeeCard } from './RosterEmployeeCard';
import { useFreshRows } from './useFreshRows';
import { useRoster } from './useRoster';
import { useRosterWork } from './useRosterWork';

/** The employees of an office, whom its shared device signs in and out. */
export function RosterScreen() {
  const { t } = useTranslation();
  const [isSearching, setSearching] = useState(false);
  const isSought = useAppSelector(({ user }) => user.rosterSearch.trim() !== '');
  const { toldAt, reload, renew, ...roster } = useRoster();
  const work = useRosterWork(reload);
  useFreshRows(renew, toldAt, work.isRecording);
  const isOutdated = roster.error !== undefined && roster.rows.length > 0;

  return (
    <Screen
      header={
        <>
          <MainHeader
            title="roster"
            leftButton={
              <SearchButton
                isOpen={isSearching}
                isHolding={isSearching || isSought}
                onPress={() => setSearching(!isSearching)}
              />
            }
          />
          <OfficeName />
          {isSearching && <SearchBar />}
        </>
      }
    >
      {isOutdated && (
        <UserText role="alert" style={[sharedStyles.validationText, styles.failure]}>
          {reasonOf(roster.error) || t('Something went wrong')}
        </UserText>
      )}
      <PagedList
        list={roster}
        renderItem={({ item }) => (
          <RosterEmployeeCard item={item} work={work} since={toldAt.get(item.id) ?? 0} />
        )}
      />
      <FlowPrompts flow={work.signIn} />
      <FlowPrompts flow={work.signOut} />
    </Screen>
  );
}

function SearchBar() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const text = useAppSelector(({ user }) => user.rosterSearch);
  const handleNameFilter = (name: string) => dispatch(changeRosterSearch(name));

  return (
    <View style={styles.search}>
      <IconField
        autoFocus
        icon="search"
        aria-label={t('Search By Name')}
        placeholder={`${t('Search By Name')}..`}
        value={text}
        onChangeText={handleNameFilter}
        onClear={() => handleNameFilter('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 20, paddingBottom: 10 },
  failure: { paddingHorizontal: 20, textAlign: 'center' },
});
