/*
 * Draws one notification setting with a switch for email and one for phone. On and off come from
 * the setting, and saving from lists in the store; a press only dispatches the update, and no copy
 * of the state is kept here. A switch therefore moves when the store changes, not when it is
 * touched.
 */
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Glyph, type GlyphName } from '@/components/looks/Glyph';
import { colors, sharedStyles } from '@/components/looks/styles';
import { Press } from '@/components/press/Press';
import { Settling } from '@/components/press/Settling';
import { SwitchTrack } from '@/components/press/Toggle';
import { updateNotificationSettingsAction } from '@/state/actions/notifications';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { NotificationSettingRow } from '@/state/user/notifications';

/** An event with a switch for each way in which the user can hear of it. */
export function SettingRow({ setting }: { setting: NotificationSettingRow }) {
  const { t } = useTranslation();
  // Both are searched for this row's id. Being separate, they let one channel show that it is
  // saving while the other can still be used.
  const { emailSwitchLoader, mobileSwitchLoader } = useAppSelector(({ user }) => user);
  const id = setting.id ?? '';

  return (
    <View style={styles.row}>
      <Text style={[sharedStyles.label, styles.name]}>{t(setting.name ?? '--')}</Text>
      <ChannelSwitch
        setting={setting}
        channel="email"
        icon="envelope"
        isOn={Boolean(setting.email_status)}
        isSaving={emailSwitchLoader.includes(id)}
      />
      <ChannelSwitch
        setting={setting}
        channel="phone"
        icon="mobile"
        isOn={Boolean(setting.phone_status)}
        isSaving={mobileSwitchLoader.includes(id)}
      />
    </View>
  );
}

interface ChannelSwitchProps {
  setting: NotificationSettingRow;
  /**
   * Compared with the setting's type, sent along with the update and translated for the label. A
   * setting of type 'email' shows the email switch and an empty place for the phone; 'both' shows
   * the two.
   */
  channel: 'email' | 'phone';
  icon: GlyphName;
  /**
   * Also decides what a press asks for: 0 when on, 1 when off.
   */
  isOn: boolean;
  isSaving: boolean;
}

/**
 * The hooks stand before the early return because React needs them called in the same order at
 * each render, also if a setting's type changes.
 */
function ChannelSwitch({ setting, channel, icon, isOn, isSaving }: ChannelSwitchProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The place stays, so that the switches of all rows stand below each other.
  if (setting.type !== channel && setting.type !== 'both') return <View style={styles.channel} />;

  // Whoever is impatient with a slow answer must not turn it back.
  return (
    <Settling meaning={String(isSaving)}>
      <Press
        role="switch"
        label={`${t(setting.name ?? '')}: ${t(channel)}`}
        aria-checked={isOn}
        isBusy={isSaving}
        onPress={() => dispatch(updateNotificationSettingsAction(setting.id ?? '', channel, isOn ? 0 : 1))}
        style={[styles.channel, channel === 'phone' && styles.switchFirst]}
      >
        <Glyph name={icon} size={18} color={isOn ? colors.accent : colors.muted} />
        {isSaving ? (
          <View style={styles.saving}>
            <ActivityIndicator size="small" color={colors.accent} />
          </View>
        ) : (
          <SwitchTrack isOn={isOn} />
        )}
      </Press>
    </Settling>
  );
}

/**
 * The 70 of a channel are the glyph's 18, the gap of 6 and the 46 kept for the spinner. Changing
 * one of them means adjusting the others. The phone's row is reversed, which puts its switch
 * before its glyph.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 14 },
  name: { flex: 1 },
  channel: { width: 70, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  switchFirst: { flexDirection: 'row-reverse' },
  saving: { width: 46 },
});
