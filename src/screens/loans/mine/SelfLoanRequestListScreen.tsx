import { StyleSheet, View } from 'react-native';
import { AddNew } from '@/components/AddNew';
import { BackButton } from '@/components/BackButton';
import { MainHeader } from '@/components/MainHeader';
import { openAbove, tell } from '@/components/navigate';
import { RadioTabs } from '@/components/RadioTabs';
import { Screen } from '@/components/Screen';
import { Tabs } from '@/components/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';
import type { ScreenProps, SelfLoanRequestsRoutes } from '@/navigation/routes';
import { ownFilters, ownTabs } from '../loanStatuses';
import { OwnLoans } from './OwnLoans';
import { OwnRequests } from './OwnRequests';

/** The user's loans and what they have asked for. A new request opens the list in which it stands. */
export function SelfLoanRequestListScreen({
  route: { params = {} },
}: ScreenProps<SelfLoanRequestsRoutes['SelfLoanRequests']>) {
  const { tab = 'loans' } = params;
  const { options, initial } = ownFilters[tab];
  const { status = initial } = params;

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
      <Tabs
        options={ownTabs}
        value={tab}
        onChange={(chosen) => tell('SelfLoanRequests', { tab: chosen, status: undefined })}
      />
      <View style={styles.filters}>
        <RadioTabs
          options={options}
          value={status}
          onChange={(chosen) => tell('SelfLoanRequests', { tab, status: chosen })}
        />
      </View>
      {tab === 'loans' ? <OwnLoans status={status} /> : <OwnRequests status={status} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ filters: { marginHorizontal: 20 } });
