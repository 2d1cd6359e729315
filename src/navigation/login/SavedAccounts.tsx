import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';
import { textStart } from '@/platform/direction';
import type { SavedAccount } from '@/state/types';
import { SwitchAccountCard } from './SwitchAccountCard';

interface SavedAccountsProps {
  accounts: SavedAccount[];
  onAdd: () => void;
}

/** Offers the accounts that have logged in on this device before. */
export function SavedAccounts({ accounts, onAdd }: SavedAccountsProps) {
  const { t } = useTranslation();
  return (
    <>
      <View>
        <Text style={[sharedStyles.labelLg, sharedStyles.textDark]}>{t('Add another account')}</Text>
        <Text style={styles.hint}>{t('So you can switch between them easily.')}</Text>
      </View>
      <Text role="heading" aria-level={2} style={sharedStyles.headerSemiBold}>
        {t('Existing accounts')}
      </Text>
      <View>
        {accounts.map((account) => (
          <SwitchAccountCard
            key={account.user.id}
            account={account}
            action_type="SWITCH_ACCOUNT_ON_LOGGED_OUT"
          />
        ))}
      </View>
      <Button title="add another account" icon={<Glyph name="plus" color="#fff" />} onPress={onAdd} />
    </>
  );
}

const styles = StyleSheet.create({
  hint: { ...typeface('regular', 13, colors.text), textAlign: textStart },
});
