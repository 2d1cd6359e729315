import { withoutGaps } from '@/foundation/withoutGaps';
import { isAlike } from '../alike';
import { client } from '../client';
import {
  checkAllNotificationToReadMutation,
  fetchNotificationsQuery,
  updateNotificationMutation,
  userNotifications,
} from '../documents/account';
import { successOf } from '../errors';
import { sendOnce } from '../sendOnce';

export const gqlFetchNotificationSettings = () => client.query({ query: userNotifications });

export interface NotificationSetting {
  id: string;
  type: 'email' | 'phone';
  /** 1 on, 0 off. */
  status: 0 | 1;
}

export const gqlUpdateNotificationSettings = ({ id, type, status }: NotificationSetting) =>
  client.mutate({ mutation: updateNotificationMutation, variables: { input: { id, type, status } } });

/** Saves one switch; throws the reason of a refusal. */
export const saveNotificationSetting = (setting: NotificationSetting) =>
  sendOnce(
    {},
    {
      send: async () =>
        successOf((await gqlUpdateNotificationSettings(setting)).data?.upsert_notification_settings),
      async isDone() {
        const { data } = await gqlFetchNotificationSettings();
        const present = withoutGaps(data?.my_notifications_settings).find(({ id }) => id === setting.id);
        return present && isAlike(present[`${setting.type}_status`] ?? 0, setting.status);
      },
    },
  );

interface NotificationFilter {
  notify_for_id?: string | null;
  page?: number;
  /** "YYYY-MM-DD"; nothing leaves the range open. */
  from?: string | null;
  to?: string | null;
  fetchEmployeesFilterOptions?: boolean;
}

export const fetchNotifications = ({
  notify_for_id,
  page = 1,
  from,
  to,
  fetchEmployeesFilterOptions = false,
}: NotificationFilter) =>
  client.query({
    query: fetchNotificationsQuery,
    variables: { notify_for_id, page, from: from || null, to: to || null, fetchEmployeesFilterOptions },
  });

export const checkAllNotificationToRead = () =>
  client.mutate({ mutation: checkAllNotificationToReadMutation });
