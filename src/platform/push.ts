import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { keptId } from './keptId';
import { launched } from './phone/launched';
import { settings } from './settings';
import { withinTime } from './withinTime';

interface TokenManager {
  getDevicePushTokenAsync(): Promise<string>;
}

/** The text by which the push service knows this installation; where none is configured, a random id that is kept. */
export function getPushToken(): Promise<string> {
  if (!settings.pushSenderId) return keptId('push_id');
  // The library's own function repeats its first failure until the next start.
  const token = requireNativeModule<TokenManager>('ExpoPushTokenManager').getDevicePushTokenAsync();
  return withinTime(token, 15000, 'The push service did not answer');
}

const show = (isShown: boolean): Notifications.NotificationBehavior => ({
  shouldShowBanner: isShown,
  shouldShowList: isShown,
  shouldPlaySound: isShown,
  shouldSetBadge: isShown,
});

/** Only an empty sound in the message asks for silence; a missing one doesn't. */
function isSilent({ payload }: Notifications.PushNotificationTrigger) {
  const aps = payload?.aps;
  return typeof aps === 'object' && aps !== null && 'sound' in aps && aps.sound === '';
}

/** While the application is open, iPhones show a message of the push service again as one of their own. */
async function handleNotification({ request: { content, trigger } }: Notifications.Notification) {
  const isRemote = trigger !== null && 'type' in trigger && trigger.type === 'push';
  if (!isRemote) return show(true);
  if (Platform.OS === 'ios') {
    await Notifications.scheduleNotificationAsync({
      content: { title: content.title, body: content.body, sound: !isSilent(trigger) },
      trigger: { type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds: 1 },
    });
  }
  return show(false);
}

/** Takes back what the push service has shown: the next user isn't to read it. */
export const clearShownMessages = () =>
  Notifications.dismissAllNotificationsAsync().catch((error) => console.log('Messages stay', error));

/** Takes care of notifications that arrive while the application is open. */
export async function setUpPush(): Promise<void> {
  Notifications.setNotificationHandler({ handleNotification });
  if (Platform.OS !== 'android') return;
  // Android asks for the permission only when there is a channel to allow.
  await Notifications.setNotificationChannelAsync('default', {
    name: 'Tolvane HR',
    importance: Notifications.AndroidImportance.DEFAULT,
  });
}

/** Asks for the permission to notify, where a push service would use it. */
export async function askToNotify(): Promise<void> {
  if (!settings.pushSenderId) return;
  // Android would hold its picture until somebody answers.
  await launched;
  await Notifications.requestPermissionsAsync().catch((error) =>
    console.log('The permission to notify could not be asked for', error),
  );
}
