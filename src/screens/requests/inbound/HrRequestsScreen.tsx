import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { IconField } from '@/components/form/IconField';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { useOnTabPress } from '@/components/hooks/useOnTabPress';
import { forgetRequestType, isCovered } from '@/components/navigate';
import { GlyphButton } from '@/components/press/GlyphButton';
import { SearchButton } from '@/components/press/SearchButton';
import type { InboundRequestsParams, ScreenProps } from '@/navigation/routes';
import { InboundRequestsFilters } from './InboundRequestsFilters';
import { inboundInput, initialFilter } from './inboundFilter';
import { RequestsToDecide } from './RequestsToDecide';

const nothing = () => {};

/** What employees ask for and the user may decide on. Whoever comes from another tab finds all that is pending. */
export function HrRequestsScreen({ route }: ScreenProps<InboundRequestsParams | undefined>) {
  const { t } = useTranslation();
  const [filter, setFilter] = useState(initialFilter);
  const [isSearching, setSearching] = useState(false);
  const [searchText, setSearchText] = useState('');
  const [cameFor, setCameFor] = useState(route.params);

  function findAll() {
    setFilter(initialFilter);
    setSearchText('');
  }

  function startAnew() {
    findAll();
    forgetRequestType();
  }

  // Below a profile or a form it stays as it is: the next request is on the same list.
  useInView(nothing, () => isCovered(route) || startAnew());
  useOnTabPress(startAnew);

  // Whoever is sent here for the requests of one type finds them all, whatever was sought here before.
  if (cameFor !== route.params) {
    setCameFor(route.params);
    findAll();
  }

  const asked = { request_type_id: route.params?.req_type, ...filter };
  const { name: _, ...choices } = asked;
  const search = (name: string) => setFilter({ ...filter, name });

  function handleClearSearch() {
    setSearchText('');
    search('');
  }

  return (
    <Screen
      header={
        <MainHeader
          title="inbound requests"
          leftButton={
            <SearchButton
              isOpen={isSearching}
              isHolding={isSearching || searchText !== ''}
              onPress={() => setSearching(!isSearching)}
            />
          }
          rightButton={
            <InboundRequestsFilters
              choices={choices}
              onApply={(chosen) => setFilter({ ...filter, ...chosen })}
            />
          }
        />
      }
    >
      {isSearching && (
        <View style={styles.search}>
          <IconField
            autoFocus
            aria-label={t('Search By Name')}
            placeholder={`${t('Search By Name')}..`}
            value={searchText}
            onChangeText={setSearchText}
            returnKeyType="search"
            onSubmitEditing={() => search(searchText)}
            start={<GlyphButton name="search" label="Search By Name" onPress={() => search(searchText)} />}
            onClear={handleClearSearch}
          />
        </View>
      )}
      <RequestsToDecide input={inboundInput(asked)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginVertical: 10 },
});
