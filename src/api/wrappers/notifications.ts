import { client } from '../client';
import {
  checkAllNotificationToReadMutation,
  fetchNotificationsQuery,
  updateNotificationMutation,
  userNotifications,
} from '../documents/account';

export const gqlFetchNotificationSettings = () => client.query({ query: userNotifications });

export interface NotificationSetting {
  id: string;
  type: 'email' | 'phone';
  /** 1 on, 0 off. */
  status: 0 | 1;
}

export const gqlUpdateNotificationSettings = ({ id, type, status }: NotificationSetting) =>
  client.mutate({ mutation: updateNotificationMutation, variables: { input: { id, type, status } } });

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
