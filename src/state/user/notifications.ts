import type { fetchNotificationsQuery, userNotifications } from '@/api/documents/account';
import type { ResultOf } from '@/api/graphql';
import type { NotificationSetting } from '@/api/wrappers/notifications';
import { eachOnce, renewedRows } from '@/foundation/eachOnce';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { fetchNotificationsAttempt } from '../actions/notifications';
import type { Patches } from '../patches';
import { notificationFields } from './firstValues';

export type NotificationPage = ResultOf<typeof fetchNotificationsQuery>;

type History = NonNullable<NotificationPage['user_notifications_history']>;
export type NotificationMessage = NonNullable<NonNullable<History['data']>[number]>;
export type NotificationRows = Pick<NotificationFields['notificationHistory'], 'data' | 'paginatorInfo'>;
type Employees = NonNullable<NotificationPage['managedAndWatchedEmployees']>;

export type NotificationSettingRow = NonNullable<
  NonNullable<ResultOf<typeof userNotifications>['my_notifications_settings']>[number]
>;

export interface NotificationFields {
  notificationHistory: {
    data: NotificationMessage[];
    isLoading: boolean;
    paginatorInfo: History['paginatorInfo'];
    /** Whether an answer told the rows. */
    isKnown: boolean;
    /** Which notifications were asked for last; none before the first time. */
    filter: string | null;
  };
  /** Whose notifications can be looked at alone. */
  watchAndManagedEmployees: Employees;
  notificationSettings: NotificationSettingRow[];
  /** Whether an answer told the settings. */
  areNotificationSettingsKnown: boolean;
  /** A fetch shows that it is under way. */
  fetchingNotificationStatus: boolean;
  /** The settings whose switch is being saved. */
  emailSwitchLoader: string[];
  mobileSwitchLoader: string[];
}

const loaders = { email: 'emailSwitchLoader', phone: 'mobileSwitchLoader' } as const;

/** A switch is no longer being saved. */
const freed = (
  { id, type }: NotificationSetting,
  state: NotificationFields,
): Partial<NotificationFields> => ({
  [loaders[type]]: state[loaders[type]].filter((saving) => saving !== id),
});

type Asked = ReturnType<typeof fetchNotificationsAttempt>['payload'];

const filterOf = ({ notify_for_id, from, to }: Asked) => JSON.stringify([notify_for_id, from, to]);

export const notificationPatches: Patches<NotificationFields> = {
  FETCH_NOTIFICATIONS_ATTEMPT: ({ payload }, { notificationHistory }) => {
    const filter = filterOf(payload);
    // No notifications stand under the name of others.
    const before =
      filter === notificationHistory.filter ? notificationHistory : notificationFields.notificationHistory;
    return { notificationHistory: { ...before, filter, isLoading: true } };
  },
  FETCH_NOTIFICATIONS_SUCCESS: ({ payload, resetData }, state) => {
    const page = payload.user_notifications_history;
    const rows = withoutGaps(page?.data);
    return {
      notificationHistory: {
        ...state.notificationHistory,
        data: resetData ? rows : eachOnce([...state.notificationHistory.data, ...rows]),
        isLoading: false,
        paginatorInfo: page?.paginatorInfo ?? null,
        isKnown: true,
      },
      watchAndManagedEmployees: payload.managedAndWatchedEmployees ?? state.watchAndManagedEmployees,
    };
  },
  FETCH_NOTIFICATIONS_FAILED: (_action, { notificationHistory }) => ({
    notificationHistory: { ...notificationHistory, isLoading: false },
    watchAndManagedEmployees: [],
  }),
  RENEW_NOTIFICATIONS_SUCCESS: ({ payload, held }, { notificationHistory: shown }) => ({
    notificationHistory: {
      ...shown,
      data: renewedRows(payload.data, shown.data, held),
      paginatorInfo: shown.data.length > held ? shown.paginatorInfo : payload.paginatorInfo,
      isKnown: true,
    },
  }),
  EMPTY_NOTIFICATIONS_HISTORY: () => ({ notificationHistory: notificationFields.notificationHistory }),

  FETCH_NOTIFICATION_SETTING_ATTEMPT: ({ payload }) => ({ fetchingNotificationStatus: payload.refetch }),
  FETCH_NOTIFICATION_SETTING_SUCCESS: ({ payload }) => ({
    notificationSettings: payload,
    areNotificationSettingsKnown: true,
    fetchingNotificationStatus: false,
  }),
  FETCH_NOTIFICATION_SETTING_FAILED: () => ({
    notificationSettings: [],
    areNotificationSettingsKnown: false,
    fetchingNotificationStatus: false,
  }),
  UPDATE_NOTIFICATION_SETTING_ATTEMPT: ({ payload: { id, type } }, state) => ({
    [loaders[type]]: [...state[loaders[type]], id],
  }),
  UPDATE_NOTIFICATION_SETTING_SUCCESS: ({ payload }, state) => ({
    ...freed(payload, state),
    notificationSettings: state.notificationSettings.map((setting) =>
      setting.id === payload.id ? { ...setting, [`${payload.type}_status`]: payload.status === 1 } : setting,
    ),
  }),
  UPDATE_NOTIFICATION_SETTING_FAILED: ({ payload }, state) => freed(payload, state),
};
