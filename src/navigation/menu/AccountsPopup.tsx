import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SlideUpComponent, type SlideUpMenuHandle } from '@/components/float/SlideUpMenu';
import { ScrollView } from '@/components/frame/scrolling';
import { colors } from '@/components/looks/styles';
import { openInMenu } from '@/components/navigate';
import { Avatar } from '@/components/people/Avatar';
import { Button } from '@/components/press/Buttons';
import { useAppSelector } from '@/state/hooks';
import type { SavedAccount } from '@/state/types';
import { DrawerContentStyle } from '../login/DrawerContentStyle';
import { ExitIcon } from '../login/icons';
import { SwitchAccountCard } from '../login/SwitchAccountCard';
import { handleLogOut, handleLogOutOtherDevices } from './logout';

/** Stands for the account that could be added. */
const nobodyYet = { name: '+' };

/** The accounts signed in on this device: switching, adding and leaving them. */
export function AccountsPopup() {
  const popup = useRef<SlideUpMenuHandle>(null);
  const currentId = useAppSelector(({ auth }) => auth.userProfile.id);
  const accounts = useAppSelector(({ LoginUserList }) => LoginUserList.usersList);
  const isLoggingOut = useAppSelector(({ user }) => user.isLoggingOut);
  const isCurrent = ({ user }: SavedAccount) => user.id === currentId;
  const current = accounts.filter(isCurrent);
  const others = accounts.filter((account) => !isCurrent(account));

  const handleClose = () => popup.current?.close();

  function handleAddAccount() {
    handleClose();
    openInMenu('AddAccountScreen');
  }

  return (
    <SlideUpComponent
      menuRef={popup}
      label="accounts"
      triggerChildren={
        <View style={styles.trigger}>
          <Avatar person={current[0]?.user ?? {}} size={20} />
          <View style={styles.second}>
            <Avatar person={others[0]?.user ?? nobodyYet} size={20} />
          </View>
        </View>
      }
      optionsTitle="accounts"
      optionsTitleStyle={DrawerContentStyle.accountsPopUpTitle}
      optionsStyles={DrawerContentStyle.accountsPopUp.optionsContainer}
    >
      <ScrollView style={styles.list} nestedScrollEnabled>
        {[...current, ...others].map((account) => (
          <SwitchAccountCard
            key={account.user.id}
            account={account}
            action_type="SWITCH_ACCOUNT"
            handleClose={handleClose}
          />
        ))}
      </ScrollView>
      <Button
        title="add another account"
        backgroundColor={colors.card}
        onPress={handleAddAccount}
        style={DrawerContentStyle.popUpBtn}
        titleStyle={DrawerContentStyle.popUpBtnText}
      />
      <LeaveButton title="logout" loading={isLoggingOut} onPress={handleLogOut} />
      <LeaveButton title="logout other devices" onPress={handleLogOutOtherDevices} />
    </SlideUpComponent>
  );
}

function LeaveButton(props: { title: string; loading?: boolean; onPress: () => Promise<void> }) {
  return (
    <Button
      icon={<ExitIcon color="#fff" />}
      backgroundColor={colors.dangerText}
      color="#fff"
      style={[DrawerContentStyle.popUpBtn, styles.leave]}
      titleStyle={DrawerContentStyle.popUpBtnText}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  trigger: { width: 50, height: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  // The ring parts the two pictures.
  second: { marginStart: -7, padding: 2, borderRadius: 12, backgroundColor: colors.card },
  // The third account shows by half: there is more to scroll to.
  list: { maxHeight: 250 },
  leave: { borderWidth: 0 },
});
