import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { client } from '@/api/client';
import { cancelClaimRequestMutation, myClaimRequestQuery } from '@/api/documents/claims';
import { recordOf } from '@/api/errors';
import { CLAIM } from '@/api/wrappers/claims';
import { useChange } from '@/components/answers/useChange';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { Tabs } from '@/components/press/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import type { Claim } from '@/state/user/claims';
import { ClaimsFilters } from '../ClaimsFilters';
import { claimStatuses, claimsOfThisMonth, emptyText, everyPayment } from '../claimsFilter';
import { isOpen, SelfClaimRequestItem2 } from '../SelfClaimRequestItem2';
import { NewClaim } from './NewClaim';

async function cancelClaim({ id }: Claim) {
  const { data } = await client.mutate({ mutation: cancelClaimRequestMutation, variables: { id } });
  recordOf(data?.cancel_claim);
}

/** What the user has spent for the company and asks back, one status at a time. */
export function SelfClaimRequestListScreen2() {
  const { t } = useTranslation();
  const [status, setStatus] = useState<number>(CLAIM.pending);
  const [filter, setFilter] = useState(claimsOfThisMonth);
  const [isFiling, setFiling] = useState(false);

  const { from, to, paidFilter } = filter;
  const claims = usePagedList(myClaimRequestQuery, (answer) => answer.my_claims, {
    input: { from, to, status: [status, ...paidFilter] },
  });
  const cancelling = useChange(cancelClaim, { after: claims.restart, afterRefusal: true, title: 'warning' });

  function show(chosen: number) {
    setStatus(chosen);
    setFilter((present) => ({ ...present, paidFilter: everyPayment }));
  }

  /** The new claim is the first of the pending ones. */
  function showNew() {
    setFiling(false);
    show(CLAIM.pending);
  }

  return (
    <Screen
      header={
        <MainHeader
          title="My Claims"
          leftButton={<BackButton />}
          rightButton={<ClaimsFilters filters={filter} setFilters={setFilter} selectedFilter={status} />}
        />
      }
    >
      <Tabs options={claimStatuses} value={status} onChange={show} />
      <View style={styles.list}>
        <PagedList
          list={claims}
          empty={emptyText(filter, status, t)}
          renderItem={({ item }) => (
            <SelfClaimRequestItem2
              data={item}
              actions={
                isOpen(item) && (
                  <Button
                    title="cancel"
                    backgroundColor={colors.track}
                    loading={cancelling.isRunning(item)}
                    onPress={() => void cancelling.run(item)}
                  />
                )
              }
            />
          )}
        />
      </View>
      <HasPrivileges reqireMain={[PRIVILEGES.APPLY_FOR_CLAIM_REQUESTS]}>
        <View style={styles.floating}>
          <Button
            title="add new claim"
            icon={<Glyph name="plus" color="#fff" />}
            onPress={() => setFiling(true)}
          />
        </View>
      </HasPrivileges>
      {isFiling && (
        <NewClaim onCancel={() => setFiling(false)} onSaved={showNew} refetch={() => void claims.restart()} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The last card can be scrolled clear of the button.
  list: { flex: 1, marginBottom: 50 },
  floating: { position: 'absolute', bottom: TAB_BAR_ROOM, start: 20, end: 20 },
});
