import type { fetchNotifications, NotificationSetting } from '@/api/wrappers/notifications';
import type { NotificationPage, NotificationRows, NotificationSettingRow } from '../user/notifications';

type Asked = Parameters<typeof fetchNotifications>[0] & {
  /** The page takes the place of all rows. */
  resetData?: boolean;
};

export const fetchNotificationsAttempt = (payload: Asked) =>
  ({ type: 'FETCH_NOTIFICATIONS_ATTEMPT', payload }) as const;

export const fetchNotificationsSuccess = (payload: NotificationPage, resetData = false) =>
  ({ type: 'FETCH_NOTIFICATIONS_SUCCESS', payload, resetData }) as const;

export const fetchNotificationsFailed = () => ({ type: 'FETCH_NOTIFICATIONS_FAILED' }) as const;

/** Fetches all pages anew that are there, for whoever comes back to them: nothing shows that they are on their way, nor that it failed. */
export const renewNotificationsAttempt = (payload: Parameters<typeof fetchNotifications>[0]) =>
  ({ type: 'RENEW_NOTIFICATIONS_ATTEMPT', payload }) as const;

/** They take the place of as many notifications as were `held` by then. */
export const renewNotificationsSuccess = (payload: NotificationRows, held: number) =>
  ({ type: 'RENEW_NOTIFICATIONS_SUCCESS', payload, held }) as const;

/** Forgets the history when it is left, also a page that is still on its way. */
export const emptyNotificationsHistory = () => ({ type: 'EMPTY_NOTIFICATIONS_HISTORY' }) as const;

/** Marks all notifications as read. */
export const updateNotificationsStatusAttempt = () =>
  ({ type: 'UPDATE_NOTIFICATIONS_STATUS_ATTEMPT' }) as const;

/** With `refetch` a busy mark takes the place of the settings meanwhile. */
export const fetchNotificationSettingsAction = (refetch = false) =>
  ({ type: 'FETCH_NOTIFICATION_SETTING_ATTEMPT', payload: { refetch } }) as const;

export const fetchNotificationSettingsSuccess = (payload: NotificationSettingRow[]) =>
  ({ type: 'FETCH_NOTIFICATION_SETTING_SUCCESS', payload }) as const;

export const fetchNotificationSettingsFailed = () => ({ type: 'FETCH_NOTIFICATION_SETTING_FAILED' }) as const;

export const updateNotificationSettingsAction = (
  id: string,
  type: NotificationSetting['type'],
  status: NotificationSetting['status'],
) => ({ type: 'UPDATE_NOTIFICATION_SETTING_ATTEMPT', payload: { id, type, status } }) as const;

export const updateNotificationSettingsSuccess = (payload: NotificationSetting) =>
  ({ type: 'UPDATE_NOTIFICATION_SETTING_SUCCESS', payload }) as const;

export const updateNotificationSettingsFailed = (payload: NotificationSetting) =>
  ({ type: 'UPDATE_NOTIFICATION_SETTING_FAILED', payload }) as const;
