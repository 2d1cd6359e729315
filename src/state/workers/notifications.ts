/*
 * Loads and renews the notification history, marks notifications as read, and loads and saves the
 * notification settings. Requests go through `forThisAccount` or `heldPages`, so that answers are
 * tied to the state they were asked in, and the results are put into the store as actions. Saving
 * a switch ends in a fresh load of the settings, which passes through the same watcher as any
 * other load. Errors leave the handlers by being thrown and are dealt with by `guard`.
 */
import { put, race, select, take } from 'typed-redux-saga';
import { isRefusal, reasonOf } from '@/api/errors';
import {
  checkAllNotificationToRead,
  fetchNotifications,
  gqlFetchNotificationSettings,
  saveNotificationSetting,
} from '@/api/wrappers/notifications';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import type { ActionOf } from '../actions';
import {
  fetchNotificationSettingsAction,
  fetchNotificationSettingsFailed,
  fetchNotificationSettingsSuccess,
  fetchNotificationsFailed,
  fetchNotificationsSuccess,
  renewNotificationsSuccess,
  updateNotificationSettingsFailed,
  updateNotificationSettingsSuccess,
} from '../actions/notifications';
import type { RootState } from '../store';
import { expected } from './expected';
import { Abandoned, forThisAccount } from './outdated';
import { heldPages } from './renewing';
import { reportError } from './reportError';
import { guard, onEvery, onLatest } from './watch';

function* handleFetchNotifications({
  payload: { resetData, ...asked },
}: ActionOf<'FETCH_NOTIFICATIONS_ATTEMPT'>) {
  // The first to finish wins and the other is cancelled. If the history is left first, `answer` is
  // undefined and nothing is stored.
  const { answer } = yield* race({
    answer: forThisAccount(() => fetchNotifications(asked)),
    // Nobody looks at the history any more, and the next visit begins anew.
    left: take('EMPTY_NOTIFICATIONS_HISTORY'),
  });
  if (answer) yield* put(fetchNotificationsSuccess(expected(answer.data), resetData));
}

/** What somebody has asked for shows by itself. */
function* handleRenewingNotifications({ payload }: ActionOf<'RENEW_NOTIFICATIONS_ATTEMPT'>) {
  const held = yield* select(({ user }: RootState) => user.notificationHistory);
  // A load that is already running brings fresh rows itself, so the renewal gives way.
  if (held.isLoading) return;
  // As many pages as are held now: with `currentPage` 2 that is pages 1 and 2, and with no
  // paginator yet it is one.
  const { rows, last } = yield* heldPages({
    length: held.paginatorInfo?.currentPage ?? 1,
    ask: async (page) =>
      expected((await fetchNotifications({ ...payload, page })).data?.user_notifications_history),
    rowsOf: ({ data }) => withoutGaps(data),
    // Leaving the history or asking for its first page makes the renewed rows pointless. A fetch
    // without `resetData` merely adds a page and doesn't match.
    beginsAnew: (action) =>
      action.type === 'EMPTY_NOTIFICATIONS_HISTORY' ||
      (action.type === 'FETCH_NOTIFICATIONS_ATTEMPT' && action.payload.resetData === true),
  });
  // The length comes from the rows held before the requests, not from the list as it stands now.
  yield* put(renewNotificationsSuccess({ data: rows, paginatorInfo: last.paginatorInfo }, held.data.length));
}

function* handleUpdatingNotificationsStatus() {
  yield* forThisAccount(checkAllNotificationToRead);
}

function* handleFetchNotificationSettingSaga() {
  const { data } = yield* forThisAccount(gqlFetchNotificationSettings);
  yield* put(fetchNotificationSettingsSuccess(withoutGaps(expected(data?.my_notifications_settings))));
}

function* handleUpdateNotificationSettingSaga({ payload }: ActionOf<'UPDATE_NOTIFICATION_SETTING_ATTEMPT'>) {
  try {
    yield* forThisAccount(() => saveNotificationSetting(payload));
    yield* put(updateNotificationSettingsSuccess(payload));
    // Loading by way of the action brings the `onLatest` watcher into play, which drops a load
    // begun before this switch was saved.
    yield* put(fetchNotificationSettingsAction());
  } catch (error) {
    // Must come before the failure is put: the switch belongs to a session that is over, and the
    // present one has nothing to undo.
    if (error instanceof Abandoned) throw error;
    // Takes the payload, so that the store can tell which switch failed while others are still
    // being saved.
    yield* put(updateNotificationSettingsFailed(payload));
    // The service may have saved it all the same.
    if (!isRefusal(error)) yield* put(fetchNotificationSettingsAction());
    // Thrown on so that `guard` can hand it to `reportError`.
    throw error;
  }
}

/**
 * The settings are saved with `onEvery`, since two switches turned in quick succession must both
 * reach the service. That watcher has no failure action because its handler puts one with the
 * payload itself.
 */
export const notificationWatchers = [
  onLatest(
    'FETCH_NOTIFICATIONS_ATTEMPT',
    guard(handleFetchNotifications, fetchNotificationsFailed, (error) =>
      showAlert(reasonOf(error) || localizeFns('something went wrong')),
    ),
  ),
  onLatest('RENEW_NOTIFICATIONS_ATTEMPT', guard(handleRenewingNotifications)),
  onLatest(
    'UPDATE_NOTIFICATIONS_STATUS_ATTEMPT',
    guard(handleUpdatingNotificationsStatus, undefined, reportError),
  ),
  // An older answer doesn't know of the switch that was saved since.
  onLatest(
    'FETCH_NOTIFICATION_SETTING_ATTEMPT',
    guard(handleFetchNotificationSettingSaga, fetchNotificationSettingsFailed, reportError),
  ),
  onEvery(
    'UPDATE_NOTIFICATION_SETTING_ATTEMPT',
    guard(handleUpdateNotificationSettingSaga, undefined, reportError),
  ),
];
