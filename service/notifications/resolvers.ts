/*
 * Lets callers read their notifications, mark them as seen, and choose by which channel they hear
 * of each event. Histories are filtered from the one list that the company keeps for everybody,
 * and settings come from settingsOf. Both mutations change those kept objects in place, so later
 * queries see the result.
 */
import { caller } from '../context';
import { pageOf } from '../lists';
import { userAnswer } from '../people/people';
import { callerWith } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { type Notice, noticesOf } from './notifications';
import { looksAfter } from './occasions';
import { settingsOf } from './settings';

const done: Answer<'StatusResponse'> = { status: 'success', message: 'Updated successfully' };

/**
 * notifiable is handed on as a function, so the record is built when the field is read and shows
 * its present state, not that of the time of notifying.
 */
const noticeAnswer = ({ id, title, body, time, isSeen, notifiable }: Notice): Answer<'Notification'> => ({
  id,
  message_title: title,
  message_body: body,
  utc_date_time: time,
  seen: isSeen,
  notifiable,
});

export const notificationQueries: Queries = {
  my_notifications_settings: (_: never, context) =>
    settingsOf(context.company, caller(context)).map((setting) => ({
      id: setting.id,
      name: setting.name,
      type: setting.type,
      manager_flag: setting.isForManagers,
      email_status: setting.email,
      phone_status: setting.phone,
    })),

  managedAndWatchedEmployees(_: never, context) {
    const asking = caller(context);
    // The same test picks who is told of work elsewhere, so this list matches the people such
    // notifications can be about.
    return context.company.people
      .filter((person) => looksAfter(asking, person))
      .map((person) => userAnswer(context.company, person));
  },

  user_notifications_history(
    { input, first, page }: { input?: Input<'NotificationFilterInput'>; first?: number; page?: number },
    context,
  ) {
    const asking = callerWith(context, 'VIEW_NOTIFICATIONS_HISTORY', 'BUSINESS_PARTNER_PRIVILEGES');
    const { notify_for_id: aboutId, date_range: range } = input ?? {};
    // Both ends of the range are included, compared with the UTC day of the notice. Reversing
    // before the stable sort matters for equal times: of two notices added in the same second, the
    // later one still comes first.
    const notices = noticesOf(context.company)
      .filter(({ personId }) => personId === asking.id)
      .filter((notice) => !aboutId || notice.aboutId === aboutId)
      .filter(({ time }) => !range?.from || time.slice(0, 10) >= range.from)
      .filter(({ time }) => !range?.to || time.slice(0, 10) <= range.to)
      .toReversed()
      .toSorted((one, other) => other.time.localeCompare(one.time));
    const { paginatorInfo, data } = pageOf(notices, first, page);
    return { paginatorInfo, data: data.map(noticeAnswer) };
  },
};

export const notificationMutations: Mutations = {
  upsert_notification_settings({ input }: { input?: Input<'UserNotificationInput'> }, context) {
    const person = callerWith(context, 'CUSTOMIZE_NOTIFICATIONS', 'BUSINESS_PARTNER_PRIVILEGES');
    const setting = settingsOf(context.company, person).find(({ id }) => id === input?.id);
    const channel = input?.type;
    // The channel must be one that the event offers: a Shift reminder is of type phone, so a
    // change to its email is refused. The find above sees the caller's own settings only, so other
    // ids end here too.
    if (
      !setting ||
      (channel !== 'email' && channel !== 'phone') ||
      ![channel, 'both'].includes(setting.type)
    ) {
      return { status: 'fail', message: 'Notification not found' };
    }
    // Writes to the kept setting itself. Only 1 switches the channel on; any other status, or
    // none, switches it off.
    setting[channel] = input?.status === 1;
    return done;
  },

  updateNotificationMessagesStatus(_: never, context) {
    const person = caller(context);
    for (const notice of noticesOf(context.company)) {
      if (notice.personId === person.id) notice.isSeen = true;
    }
    return done;
  },
};
