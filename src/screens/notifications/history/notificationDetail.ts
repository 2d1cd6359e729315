/*
 * Builds the short text that tells when the subject of a notification takes place. The record's
 * `__typename` picks the branch; requests are then told apart by their type id, and sign-ins and
 * check-ins by the message title. Each text is translated first and gets its dates afterwards.
 * Where nothing fits, the result is an empty string, so callers need no null check.
 */
import { textKey } from '@/foundation/i18n';
import * as types from '@/foundation/requests';
import { shownDate } from '@/foundation/shownDate';
import type { NotificationMessage } from '@/state/user/notifications';

type Translate = (key: string) => string;
type Notifiable = NonNullable<NotificationMessage['notifiable']>;

/** What is read of the record that a notification is about. */
type Read<
  Name extends Notifiable['__typename'],
  Field extends keyof Extract<Notifiable, { __typename: Name }>,
> = Pick<Extract<Notifiable, { __typename: Name }>, '__typename' | Field>;

type Request = Read<
  'Request',
  | 'status'
  | 'time_from'
  | 'time_to'
  | 'req_day'
  | 'interval_in_time'
  | 'payable_interval_in_time'
  | 'add_info'
> & { requestType: { id: string | null } | null };

type SignInOut = Read<
  'Sign_in_out',
  | 'sign_in_time'
  | 'sign_out_time'
  | 'signed_in_outside_specified_locations'
  | 'signed_out_outside_specified_locations'
>;

/**
 * Lists just the fields that are read here, so a caller or a test can pass a partial record. The
 * types without fields of their own end in the empty text.
 */
export interface Notified {
  message_title: string | null;
  notifiable:
    | Request
    | SignInOut
    | Read<'CheckIn', 'check_in_time' | 'check_out_time'>
    | { __typename: 'Penalty' | 'BreakInOut' | 'RequestComments' | 'FlexCheckIn' }
    | null;
}

const day = (date: string | null) => shownDate(date, 'DD/MM/YYYY');

/**
 * The placeholders are filled by `replace` after translation. A translated text must therefore
 * keep `{{time}}` spelled exactly like this, and only its first occurrence is filled.
 */
const AT = textKey('at {{time}}');
const AT_ELSEWHERE = textKey('at {{time}} outside specified locations');
const PERIOD = textKey('from {{from}} to {{to}}');

const leaves: readonly string[] = [
  types.NORMAL_LEAVES,
  types.EMERGENCY_LEAVES,
  types.UNPAID_LEAVES,
  types.SICK_LEAVES,
  types.BEREAVEMENT,
  types.MATERNITY_PATERNITY_LEAVE,
  types.HAJJ_LEAVE,
  types.WORK_INJURY_LEAVE,
  types.STUDY_LEAVE,
  types.SABBATICAL_LEAVE,
];

/**
 * Turns data of '1st' into the key '1st_half' and puts it after the day. Without usable data the
 * second piece is empty, and `trim` removes the space that `join` leaves behind.
 */
function halfDay({ req_day, add_info: info }: Request, t: Translate) {
  const half = info && 'data' in info && typeof info.data === 'string' ? info.data : '';
  return [day(req_day), half && t(`${half.toLowerCase()}_half`)].join(' ').trim();
}

/**
 * Request types with a wording of their own, by type id. A type that is absent here falls through
 * to the period text in `ofRequest`.
 */
const ofSomeTypes: Partial<Record<string, (request: Request, t: Translate) => string>> = {
  [types.OVERTIME]: ({ req_day, status, payable_interval_in_time, interval_in_time }) => {
    // Accepted overtime shows the payable interval, any other status the plain one: 02:00:00
    // against 02:30:00 for the same request in the tests. A missing interval leaves the day alone.
    const isAccepted = status?.toLowerCase() === 'accepted';
    return `${day(req_day)} ${(isAccepted ? payable_interval_in_time : interval_in_time) ?? ''}`.trim();
  },
  [types.HOME]: ({ req_day }, t) => t(AT).replace('{{time}}', day(req_day)),
  [types.NORMAL_HALF_DAY]: halfDay,
  [types.EMERGENCY_HALF_DAY]: halfDay,
  [types.EDIT_ATTENDANCE]: ({ req_day }, t) => t(textKey('for {{day}}')).replace('{{day}}', day(req_day)),
};

function ofRequest(request: Request, t: Translate) {
  const type = request.requestType?.id ?? '';
  const own = ofSomeTypes[type];
  if (own) return own(request, t);
  // Leaves are told in whole days, 20/03/2024, while other types, including a request without a
  // type id, also get the time, 20-03-2024 09:00 am.
  const shown = leaves.includes(type) ? day : (time: string | null) => shownDate(time, 'DD-MM-YYYY hh:mm a');
  return t(PERIOD).replace('{{from}}', shown(request.time_from)).replace('{{to}}', shown(request.time_to));
}

/**
 * A null flag counts as not elsewhere, just like an omitted one.
 */
const at = (time: string | null, t: Translate, isElsewhere: boolean | null = false) =>
  t(isElsewhere ? AT_ELSEWHERE : AT).replace('{{time}}', shownDate(time, 'DD/MM/YYYY hh:mm a'));

/**
 * The same record serves both events, so the title alone decides which time is meant. Another
 * title, such as 'late', gives no detail.
 */
function ofWork(record: SignInOut, title: string, t: Translate) {
  if (title === 'sign in') return at(record.sign_in_time, t, record.signed_in_outside_specified_locations);
  if (title === 'sign out') return at(record.sign_out_time, t, record.signed_out_outside_specified_locations);
  return '';
}

/** When what a notification is about happens or happened, as far as its text leaves that out. */
export function notificationDetail({ notifiable, message_title }: Notified, t: Translate) {
  // Lower case makes 'SIGN in' and 'Sign In' equal for the comparisons below. A null title becomes
  // empty and matches none of them.
  const title = message_title?.toLowerCase() ?? '';
  switch (notifiable?.__typename) {
    case 'Request':
      return ofRequest(notifiable, t);
    case 'Sign_in_out':
      return ofWork(notifiable, title, t);
    case 'CheckIn':
      // Every title other than 'check in' takes the check-out time, so a visit from 10:00 to 11:00
      // titled 'Visit' shows 11:00 am.
      return at(title === 'check in' ? notifiable.check_in_time : notifiable.check_out_time, t);
    default:
      return '';
  }
}
