import type { Company, Notice, NotificationSetting, Person } from '../company';
import { type Context, caller } from '../context';
import { invalid, missingRight, refusal } from '../errors';
import { offersOf } from '../hiring/offers';
import { pageOf } from '../lists';
import { ownAdjustments } from '../pay/adjustments/resolvers';
import { callerWith, subjectOf } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { userAnswer } from './people';

const locales = ['en-US', 'ar-EG', 'ur-PK', 'bn-BD', 'hi-IN'];

const done = (message: string): Answer<'StatusResponse'> => ({ status: 'success', message });
const failed = (message: string): Answer<'StatusResponse'> => ({ status: 'fail', message });

function accountOf({ company, isDemo }: Context, name: string | null | undefined) {
  // Whoever may not log in has neither address nor number.
  if (!name) return undefined;
  return company.people.find(
    (person) => isDemoAccount(person) === isDemo && (person.email === name || person.phone === name),
  );
}

export function isDemoAccount(person: Person) {
  return person.email.endsWith('@demo.tolvane.test');
}

const settingsByDefault: NotificationSetting[] = [
  { id: '1', name: 'Request accepted', type: 'both', isForManagers: false, email: true, phone: true },
  { id: '2', name: 'Request rejected', type: 'both', isForManagers: false, email: true, phone: true },
  { id: '3', name: 'Shift reminder', type: 'phone', isForManagers: false, email: false, phone: true },
  { id: '4', name: 'Monthly payslip', type: 'email', isForManagers: false, email: true, phone: false },
  { id: '5', name: 'New request', type: 'both', isForManagers: true, email: false, phone: true },
  { id: '6', name: 'Late sign in', type: 'phone', isForManagers: true, email: false, phone: true },
];

function notificationSettingsOf(company: Company, person: Person) {
  const known = company.notificationSettings.get(person.id);
  if (known) return known;
  const isManager = company.people.some(({ managerId }) => managerId === person.id);
  const settings = settingsByDefault
    .filter(({ isForManagers }) => isManager || !isForManagers)
    .map((setting) => ({ ...setting }));
  company.notificationSettings.set(person.id, settings);
  return settings;
}

function noticeAnswer(notice: Notice): Answer<'Notification'> {
  return {
    id: notice.id,
    message_title: notice.title,
    message_body: notice.body,
    utc_date_time: notice.time,
    seen: notice.isSeen,
  };
}

export const accountQueries: Queries = {
  profile(_: never, context) {
    const { company } = context;
    const person = caller(context);
    return {
      ...userAnswer(company, person),
      ...ownAdjustments(company, person),
      availableAccessLevels: offersOf(company).roles.map(({ id, name }) => ({ id, name })),
    };
  },

  userWithWorkingStatus({ id }: { id?: string }, context) {
    const person = subjectOf(
      context,
      id,
      'VIEW_EMPLOYEES',
      'VIEW_EMPLOYEE_PROFILES',
      'VIEW_EMPLOYEE_DAILY_STATUSES',
      'VIEW_ATTENDANCE_HISTORY_LOGS',
    );
    return userAnswer(context.company, person);
  },

  my_notifications_settings: (_: never, context) =>
    notificationSettingsOf(context.company, caller(context)).map((setting) => ({
      id: setting.id,
      name: setting.name,
      type: setting.type,
      manager_flag: setting.isForManagers,
      email_status: setting.email,
      phone_status: setting.phone,
    })),

  managedAndWatchedEmployees(_: never, context) {
    const asking = caller(context);
    return context.company.people
      .filter(({ id, managerId }) => managerId === asking.id || asking.followedIds.includes(id))
      .map((person) => userAnswer(context.company, person));
  },

  user_notifications_history(
    { input, first, page }: { input?: Input<'NotificationFilterInput'>; first?: number; page?: number },
    context,
  ) {
    const asking = callerWith(context, 'VIEW_NOTIFICATIONS_HISTORY');
    const { notify_for_id: aboutId, date_range: range } = input ?? {};
    const notices = context.company.notices
      .filter(({ personId }) => personId === asking.id)
      .filter((notice) => !aboutId || notice.aboutId === aboutId)
      .filter(({ time }) => !range?.from || time.slice(0, 10) >= range.from)
      .filter(({ time }) => !range?.to || time.slice(0, 10) <= range.to)
      .toSorted((one, other) => other.time.localeCompare(one.time));
    const { paginatorInfo, data } = pageOf(notices, first, page);
    return { paginatorInfo, data: data.map(noticeAnswer) };
  },
};

export const accountMutations: Mutations = {
  login({ input }: { input?: Input<'LoginInput'> }, context) {
    const person = accountOf(context, input?.username);
    if (!person || person.password !== input?.password)
      throw refusal('These credentials do not match our records.');
    const usesPhone = input.username === person.phone;
    if (usesPhone && !person.isPhoneVerified) throw refusal('phone_verification');
    if (!usesPhone && !person.isEmailVerified) throw refusal('email_verification');
    if (!person.isActive) return { user: userAnswer(context.company, person) };
    const { token } = context.company.signIn(person, input.device_token ?? '', context.isDemo);
    return { access_token: token, user: userAnswer(context.company, person) };
  },

  forgotPassword({ input }: { input?: Input<'ForgotPasswordInput'> }, context) {
    const name = input?.email || `${input?.phone_code ?? ''}${input?.phone ?? ''}`;
    if (!accountOf(context, name)) throw refusal('We can not find a user with these credentials.');
    return done('We have sent you a link to reset your password');
  },

  requestOTPFromPlatform({ input }: { input?: Input<'OneTimeCodeInput'> }, context) {
    if (!accountOf(context, `${input?.phone_code ?? ''}${input?.phone ?? ''}`)) return null;
    return `${context.origin}/message?text=reset`;
  },

  addTemporaryPassword({ user_id, password }: { user_id?: number; password?: string }, context) {
    const person = caller(context);
    if (String(user_id) !== person.id || !person.hasTemporaryPassword) throw missingRight();
    if (!password || password.length < 6) return failed('The password must be at least 6 characters.');
    person.password = password;
    person.hasTemporaryPassword = false;
    return done('Password changed successfully');
  },

  logoutFromAllDevices({ device_token }: { device_token?: string }, context) {
    const person = caller(context);
    context.company.sessions = context.company.sessions.filter(
      (session) =>
        session.personId !== person.id || session.deviceToken === device_token || session === context.session,
    );
    return done('Logged out from all other devices');
  },

  store_profile_picture({ profile_picture: picture }: { profile_picture?: Input<'Face'> }, context) {
    const person = caller(context);
    const types = ['png', 'jpeg', 'jpg', 'gif', 'webp'];
    if (!picture?.file || !types.includes(picture.extension ?? '')) {
      throw invalid({ 'profile_picture.file': ['The picture must be an image.'] });
    }
    const content = Buffer.from(picture.file, 'base64');
    person.pictureId = context.company.keepFile(
      content,
      `picture.${picture.extension}`,
      `image/${picture.extension}`,
    ).id;
    return userAnswer(context.company, person);
  },

  delete_profile_picture(_: never, context) {
    const person = caller(context);
    person.pictureId = undefined;
    return userAnswer(context.company, person);
  },

  upsert_locale({ user_id, locale }: { user_id?: string; locale?: string }, context) {
    const person = caller(context);
    if (user_id !== person.id) throw missingRight();
    if (!locale || !locales.includes(locale)) throw invalid({ locale: ['The selected locale is invalid.'] });
    person.locale = locale;
    return userAnswer(context.company, person);
  },

  send_verification_message({ input }: { input?: Input<'VerificationMessageInput'> }, context) {
    const person = accountOf(context, input?.phone);
    if (!person) return failed('This phone number is not registered');
    if (person.isPhoneVerified) return failed('This phone number is already verified');
    return done('We have sent you a verification message');
  },

  send_verification_email({ email, force_send }: { email?: string; force_send?: boolean }, context) {
    const person = accountOf(context, email);
    if (!person) return failed('This email is not registered');
    if (person.isEmailVerified) return failed('This email is already verified');
    if (!force_send && person.verificationSent) {
      return { status: 'force_send', message: 'An email was already sent, do you want to send it again?' };
    }
    person.verificationSent = true;
    return done('We have sent you a verification email');
  },

  watch_employee({ input }: { input: Input<'WatchEmployeeInput'> }, context) {
    const asking = callerWith(context, 'WATCH_OTHER_EMPLOYEES');
    const followed = context.company.person(input.user_id);
    if (!followed) return failed('Employee not found');
    const others = asking.followedIds.filter((id) => id !== followed.id);
    asking.followedIds = input.watch ? [...others, followed.id] : others;
    return done(
      input.watch ? 'You are following this employee now' : 'You are no longer following this employee',
    );
  },

  upsert_notification_settings({ input }: { input?: Input<'UserNotificationInput'> }, context) {
    const person = callerWith(context, 'CUSTOMIZE_NOTIFICATIONS');
    const setting = notificationSettingsOf(context.company, person).find(({ id }) => id === input?.id);
    const channel = input?.type;
    if (
      !setting ||
      (channel !== 'email' && channel !== 'phone') ||
      ![channel, 'both'].includes(setting.type)
    ) {
      return failed('Notification not found');
    }
    setting[channel] = input?.status === 1;
    return done('Updated successfully');
  },

  updateNotificationMessagesStatus(_: never, context) {
    const person = caller(context);
    for (const notice of context.company.notices) {
      if (notice.personId === person.id) notice.isSeen = true;
    }
    return done('Updated successfully');
  },
};
