import { StyleSheet, View } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { openAbove, tell } from '@/components/navigate';
import { AddNew } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { RadioTabs } from '@/components/press/RadioTabs';
import { Tabs } from '@/components/press/Tabs';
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
