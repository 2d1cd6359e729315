import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { usePendingPress } from '@/components/hooks/general';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Avatar } from '@/components/people/Avatar';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import { removeAccount, removeDeviceTokenAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isSharedDevice } from '@/state/profileFacts';
import type { SavedAccount } from '@/state/types';
import { DrawerContentStyle } from './DrawerContentStyle';
import { askPushToken } from './device';
import { CurrentIcon, ExitIcon } from './icons';

interface SwitchAccountCardProps {
  account: SavedAccount;
  /** What a press on the row does: a signed-in application restarts as the other account. */
  action_type: 'SWITCH_ACCOUNT' | 'SWITCH_ACCOUNT_ON_LOGGED_OUT';
  /** Called after the account was switched. */
  handleClose?: () => void;
}

/** An account saved on this device: a press takes it up, the door takes it off the list. */
export function SwitchAccountCard({ account, action_type, handleClose }: SwitchAccountCardProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { user } = account;
  const isCurrent = useAppSelector(({ auth }) => auth.userProfile.id === user.id);
  const removal = usePendingPress(handleLogOut);

  function handleSwitch() {
    dispatch({ type: action_type, payload: { account } });
    handleClose?.();
  }

  async function handleLogOut() {
    const id = user.id ?? '';
    dispatch(removeDeviceTokenAction(await askPushToken(), id, false));
    dispatch(removeAccount(id));
  }

  const place = isSharedDevice(user) ? user.office : user.position;

  return (
    <View style={DrawerContentStyle.accountContainer}>
      <Press
        role="button"
        aria-current={isCurrent}
        onPress={isCurrent ? undefined : handleSwitch}
        style={styles.account}
      >
        <Avatar person={user} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {user.name}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            {place?.name}
          </Text>
          <Text style={styles.detail}>{user.company?.name}</Text>
        </View>
      </Press>
      {isCurrent ? (
        <CurrentIcon />
      ) : (
        <Press
          label={`${t('remove account')}: ${user.name}`}
          isBusy={removal.pending}
          onPress={removal.press}
          hasRoom
        >
          <ExitIcon />
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  account: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { ...typeface('semiBold', 18, colors.dark), textAlign: textStart },
  detail: { ...typeface('regular', 12, colors.muted), textAlign: textStart },
});
