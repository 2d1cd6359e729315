import { useState } from 'react';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';
import { NotificationsHistoryScreen } from './history/NotificationsHistoryScreen';
import { NotificationSettingsScreen } from './settings/NotificationSettingsScreen';

const history = { value: 'history', label: textKey('notification history') };
const settings = { value: 'settings', label: textKey('settings') };

/** What the user was told, and what they want to be told. Without the right to the history the settings alone. */
export function Notifications() {
  const [tab, setTab] = useState(history.value);
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const holds = (right: string) => passesGate(profile, { reqireMain: [right], allowBP: true });
  const seesHistory = holds(PRIVILEGES.VIEW_NOTIFICATIONS_HISTORY);
  const tabs = [
    ...(seesHistory ? [history] : []),
    ...(holds(PRIVILEGES.CUSTOMIZE_NOTIFICATIONS) ? [settings] : []),
  ];
  const shown = seesHistory ? tab : settings.value;

  // The next visit begins with the history.
  useInView(
    () => {},
    () => setTab(history.value),
  );

  return (
    <Screen header={<MainHeader title="notifications" leftButton={<BackButton />} />}>
      {tabs.length > 0 && <Tabs options={tabs} value={shown} onChange={setTab} />}
      {shown === history.value ? <NotificationsHistoryScreen /> : <NotificationSettingsScreen />}
    </Screen>
  );
}
