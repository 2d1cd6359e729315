import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { openAbove } from '@/components/navigate';
import { AddNew } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { RadioTabs } from '@/components/press/RadioTabs';
import { Tabs } from '@/components/press/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import { type OwnTab, ownFilters, ownTabs } from '../loanStatuses';
import { loanRequests } from './loanRequest';
import { OwnLoans } from './OwnLoans';
import { OwnRequests } from './OwnRequests';

const beginningOf = (tab: OwnTab): { tab: OwnTab; status: number | null } => ({
  tab,
  status: ownFilters[tab].initial,
});

/** The user's loans and what they have asked for. A new request opens the list in which it stands. */
export function SelfLoanRequestListScreen() {
  const [{ tab, status }, setShown] = useState(() => beginningOf('loans'));
  useSaved(loanRequests, (listed) => setShown({ tab: 'loan_requests', status: listed }));

  return (
    <Screen
      header={
        <MainHeader
          title="My Loans"
          leftButton={<BackButton />}
          rightButton={
            <HasPrivileges reqireMain={[PRIVILEGES.REQUEST_CANCEL_LOAN]}>
              <AddNew label="request new loan" onPress={() => openAbove('SelfLoanRequestForm')} />
            </HasPrivileges>
          }
        />
      }
    >
      <Tabs options={ownTabs} value={tab} onChange={(chosen) => setShown(beginningOf(chosen))} />
      <View style={styles.filters}>
        <RadioTabs
          options={ownFilters[tab].options}
          value={status}
          onChange={(chosen) => setShown({ tab, status: chosen })}
        />
      </View>
      {tab === 'loans' ? <OwnLoans status={status} /> : <OwnRequests status={status} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ filters: { marginHorizontal: 20 } });
