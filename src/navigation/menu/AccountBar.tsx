import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Buttons';
import { colors, sharedStyles } from '../../components/styles';
import { isLayoutRightToLeft } from '../../platform/direction';
import { ExitIcon } from '../login/accountIcons';
import { AccountsPopup } from './AccountsPopup';
import { handleLogOut } from './logout';

/** The menu's last row: leaving, and the accounts of this device. */
export function AccountBar() {
  return (
    <View style={[styles.bar, sharedStyles.shadow]}>
      <Button
        title="log out"
        icon={
          <View style={isLayoutRightToLeft() && styles.mirrored}>
            <ExitIcon />
          </View>
        }
        backgroundColor="transparent"
        color={colors.danger}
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
    marginBottom: 10,
    paddingHorizontal: 15,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  logout: { paddingHorizontal: 0 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
