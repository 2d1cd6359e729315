import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { TimeAgo } from '@/components/looks/TimeAgo';
import { typeface } from '@/components/looks/typography';
import { UserText } from '@/components/looks/UserText';
import { withWholeDates } from '@/foundation/shownDate';
import { isLayoutRightToLeft, textStart } from '@/platform/direction';
import type { NotificationMessage } from '@/state/user/notifications';
import { notificationDetail } from './notificationDetail';

interface NotificationCardProps {
  notification: NotificationMessage;
  /** No line parts it from the next one. */
  isLast: boolean;
}

/** The service may write in another language: our own words keep their order beside its. */
const besideMessage = (detail: string) =>
  detail && isLayoutRightToLeft() ? `\u2068${detail}\u2069` : detail;

export function NotificationCard({ notification, isLast }: NotificationCardProps) {
  const { t } = useTranslation();
  const { message_title, message_body, utc_date_time, seen, notifiable } = notification;
  const status = notifiable?.__typename === 'Request' ? notifiable.status?.toLowerCase() : null;

  return (
    <View style={[styles.card, seen && styles.seen, !isLast && styles.parted]}>
      <Text style={styles.title}>{message_title}</Text>
      <UserText style={styles.text}>
        {withWholeDates(
          [message_body, besideMessage(notificationDetail(notification, t))].filter(Boolean).join(' '),
        )}
      </UserText>
      <View style={styles.footer}>
        <TimeAgo of={utc_date_time} style={styles.time} />
        {status && status !== 'pending' && <Text style={styles.status}>{t(status)}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: 15, paddingVertical: 12, backgroundColor: colors.card },
  seen: { backgroundColor: '#f8fafc' },
  parted: { borderBottomWidth: 2, borderBottomColor: '#ebebeb' },
  title: { ...typeface('bold', 14, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
  text: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  time: typeface('regular', 12, colors.muted),
  status: { ...typeface('medium', 12, colors.text), textTransform: 'capitalize' },
});
