import { StyleSheet, View } from 'react-native';
import { colors, sharedStyles } from '@/components/looks/styles';
import { Button } from '@/components/press/Buttons';
import { useAppSelector } from '@/state/hooks';
import { ExitIcon } from '../login/icons';
import { AccountsPopup } from './AccountsPopup';
import { handleLogOut } from './logout';

/** The menu's last row: leaving, and the accounts of this device. */
export function AccountBar() {
  const isLoggingOut = useAppSelector(({ user }) => user.isLoggingOut);
  return (
    <View style={[styles.bar, sharedStyles.shadow]}>
      <Button
        title="log out"
        icon={<ExitIcon />}
        backgroundColor="transparent"
        color={colors.danger}
        loading={isLoggingOut}
        onPress={handleLogOut}
        style={styles.logout}
      />
      <AccountsPopup />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 15,
    marginTop: 6,
    marginBottom: 36,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  logout: { paddingHorizontal: 0 },
});
