/*
 * Lists the notification settings in up to two groups, the user's own events and those of people
 * they manage. Coming into view starts a fetch through the store, and the same `refresh` serves
 * pulling down and retrying after a failure. The store's flags then decide between spinner,
 * failure and list. The switches themselves live in the rows and write to the store on their own.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Failure } from '@/components/answers/Failure';
import { PullToRefresh } from '@/components/frame/PullToRefresh';
import { ScrollView } from '@/components/frame/scrolling';
import { TAB_BAR_ROOM } from '@/components/frame/tabBarRoom';
import { useInView } from '@/components/hooks/useInView';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { textStart } from '@/platform/direction';
import { fetchNotificationSettingsAction } from '@/state/actions/notifications';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { NotificationSettingRow } from '@/state/user/notifications';
import { SettingRow } from './SettingRow';

/**
 * A profile that passes this gate does not get the group of its own events.
 */
const partner = { reqireMain: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };

/** Of which events the user hears, and how: their own, and those of the employees they manage. */
export function NotificationSettingsScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ auth }) => auth.userProfile);
  const { notificationSettings, areNotificationSettingsKnown, fetchingNotificationStatus } = useAppSelector(
    ({ user }) => user,
  );
  // Tells a screen that has not asked yet from one whose request has failed. In both cases the
  // store may say that nothing is fetched and nothing is known.
  const [isAsked, setAsked] = useState(false);

  function refresh() {
    setAsked(true);
    dispatch(fetchNotificationSettingsAction(true));
  }
  useInView(refresh);

  // Without `isAsked`, the first render could show the failure before `useInView` has started the
  // fetch. While a fetch is flagged, the spinner replaces the list too, which is why the pull
  // control below never shows itself as refreshing.
  if (fetchingNotificationStatus || !isAsked) {
    return <ActivityIndicator size="large" color={colors.busy} style={styles.busy} />;
  }
  if (!areNotificationSettingsKnown) return <Failure onRetry={refresh} />;

  const groups = [
    { title: textKey('Notify Me When'), isForManagers: false, isShown: !passesGate(profile, partner) },
    {
      title: textKey('Notify Me When someone I manage'),
      isForManagers: true,
      isShown: profile.isManager ?? false,
    },
  ].filter(({ isShown }) => isShown);
  // `Boolean` makes a missing or zero flag equal to false, so such settings land in the user's own
  // group.
  const ofGroup = (isForManagers: boolean) =>
    notificationSettings.filter(({ manager_flag }) => Boolean(manager_flag) === isForManagers);
  // True in two cases: no group is left to show, or the managers' group is shown but has no
  // settings. A user who sees just their own group gets no notice.
  const managesNobody =
    groups.length === 0 || (groups.some(({ isForManagers }) => isForManagers) && ofGroup(true).length === 0);

  // Each group adds exactly two children, a header and its rows, so the headers stand at 0 and 2
  // and stick there. Another child per group, or one before them, would make the wrong elements
  // stick. The notice comes last and shifts nothing.
  return (
    <ScrollView
      stickyHeaderIndices={groups.map((_, place) => place * 2)}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={refresh} />}
      contentContainerStyle={styles.content}
    >
      {groups.flatMap(({ title, isForManagers }) => [
        <View key={title} style={styles.header}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {t(title)}
          </Text>
        </View>,
        <Group key={`${title}:`} settings={ofGroup(isForManagers)} />,
      ])}
      {managesNobody && (
        <Text style={[sharedStyles.value, styles.notice]}>
          {t('You do not manage any employees at present')}
        </Text>
      )}
    </ScrollView>
  );
}

const Group = ({ settings }: { settings: NotificationSettingRow[] }) => (
  <View style={styles.group}>
    {settings.map((setting) => (
      <SettingRow key={setting.id} setting={setting} />
    ))}
  </View>
);

/**
 * The header needs its own background, as rows pass beneath it while it sticks.
 */
const styles = StyleSheet.create({
  busy: { marginTop: 60 },
  content: { paddingBottom: TAB_BAR_ROOM },
  header: { paddingHorizontal: 20, paddingVertical: 10, backgroundColor: colors.screen },
  title: { ...typeface('bold', 15, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
  notice: { marginHorizontal: 20 },
  group: { marginHorizontal: 15, marginBottom: 10, borderRadius: 10, backgroundColor: colors.card },
});
