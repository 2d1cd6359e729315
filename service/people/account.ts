/*
 * Answers what people do about their own account: signing in, recovering or setting a password,
 * verifying a phone or address, and changing their picture, language or the colleagues they
 * follow. Requests made before signing in find their person by the typed name through one shared
 * lookup, while the others start from the caller in the context. Problems surface in two ways:
 * some are thrown, others come back as an answer with the status "fail". Changes are written
 * straight onto the person or the company's session list.
 */
import type { Person } from '../company';
import { type Context, caller } from '../context';
import { invalid, missingRight, refusal } from '../errors';
import { offersOf } from '../hiring/offers';
import { ownAdjustments } from '../pay/adjustments/resolvers';
import { callerWith, subjectOf } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { userAnswer } from './people';

const locales = ['en-US', 'ar-EG', 'ur-PK', 'bn-BD', 'hi-IN'];

const done = (message: string): Answer<'StatusResponse'> => ({ status: 'success', message });
const failed = (message: string): Answer<'StatusResponse'> => ({ status: 'fail', message });

/**
 * The name must equal the whole stored address or phone number, including its code. Demo contexts
 * find demo accounts only, and other contexts find only the rest.
 */
function accountOf({ company, isDemo }: Context, name: string | null | undefined) {
  // Whoever may not log in has neither address nor number.
  if (!name) return undefined;
  return company.people.find(
    (person) => isDemoAccount(person) === isDemo && (person.email === name || person.phone === name),
  );
}

/**
 * The ending of the address alone decides, so a person without an address counts as not being a
 * demo account.
 */
export function isDemoAccount(person: Person) {
  return person.email.endsWith('@demo.tolvane.test');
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
      // They see figures and requests there.
      'VIEW_EMPLOYEE_REQUESTS',
      'VIEW_EMPLOYEE_BALANCE_ADJUSTMENT',
    );
    return userAnswer(context.company, person);
  },
};

export const accountMutations: Mutations = {
  // The checks run in order: credentials first, then verification, then whether the person is
  // active. An unknown name and a wrong password get the same message.
  login({ input }: { input?: Input<'LoginInput'> }, context) {
    const person = accountOf(context, input?.username);
    if (!person || person.password !== input?.password)
      throw refusal('These credentials do not match our records.');
    // A person was found, so a username was given and input exists from here on. What was typed,
    // phone or address, decides which of the two must be verified.
    const usesPhone = input.username === person.phone;
    if (usesPhone && !person.isPhoneVerified) throw refusal('phone_verification');
    if (!usesPhone && !person.isEmailVerified) throw refusal('email_verification');
    // An inactive person gets their own data but no access token, as no session is opened for
    // them.
    if (!person.isActive) return { user: userAnswer(context.company, person) };
    const { token } = context.company.signIn(person, input.device_token ?? '', context.isDemo);
    return { access_token: token, user: userAnswer(context.company, person) };
  },

  forgotPassword({ input }: { input?: Input<'ForgotPasswordInput'> }, context) {
    // With "+20" and "100" the name sought is "+20100". An empty email falls through to the phone,
    // and if that is missing too, the empty name finds nobody.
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
    // The id arrives as a number while people's ids are strings, hence the conversion. Once the
    // flag is cleared below, a second call is refused here.
    if (String(user_id) !== person.id || !person.hasTemporaryPassword) throw missingRight();
    if (!password || password.length < 6) return failed('The password must be at least 6 characters.');
    person.password = password;
    person.hasTemporaryPassword = false;
    return done('Password changed successfully');
  },

  logoutFromAllDevices({ device_token }: { device_token?: string }, context) {
    const person = caller(context);
    // Keeps everybody else's sessions, and of the caller's own the current one and those with the
    // given device token.
    context.company.sessions = context.company.sessions.filter(
      (session) =>
        session.personId !== person.id || session.deviceToken === device_token || session === context.session,
    );
    return done('Logged out from all other devices');
  },

  store_profile_picture({ profile_picture: picture }: { profile_picture?: Input<'Face'> }, context) {
    const person = caller(context);
    const types = ['png', 'jpeg', 'jpg', 'gif', 'webp'];
    // The extension is checked against the list before it becomes part of the file name and the
    // media type below.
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
    // Only the link from the person is cleared; the kept file stays in the company's files.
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
    // The first request passes and sets the flag below. A later one gets the status "force_send",
    // so that the client can ask and repeat the call with force_send set.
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
    // Taking the id out first keeps it from appearing twice: following "3" again with ["3", "5"]
    // gives ["5", "3"].
    const others = asking.followedIds.filter((id) => id !== followed.id);
    asking.followedIds = input.watch ? [...others, followed.id] : others;
    return done(
      input.watch ? 'You are following this employee now' : 'You are no longer following this employee',
    );
  },
};
