import { openRecord } from '../attendance/day';
import type { Context } from '../context';
import { pageOf } from '../lists';
import { anyRequestAnswer } from '../requests/resolvers/answers';
import type { Args } from './refused';

type Row = Record<string, unknown>;

/** What becomes of an answer. `ask` gives it as the service has it, also to other arguments than the client's. */
type Way = (ask: (others?: object) => unknown, args: Args, context: Context, owner: unknown) => unknown;

const isRow = (value: unknown): value is Row => typeof value === 'object' && value !== null;

const PLACES = 'GroupOfOfficesWithSubLocations';

const asksForPlace = (answer: unknown): boolean =>
  isRow(answer) && (answer.__typename === PLACES || asksForPlace(answer.signInOrPlacesIfExists));

/** Nothing is said at all once the change is made. */
const silent: Way = async (ask) => {
  const answer = await ask();
  return asksForPlace(answer) ? answer : null;
};

const missing: Way = () => null;

const changed =
  (change: (row: Row) => Row): Way =>
  async (ask) => {
    const answer = await ask();
    return isRow(answer) ? change(answer) : answer;
  };

const withoutStatus = changed((row) => ({ ...row, status: null }));

/** As it was before the change. */
const notYetSwitched = changed((penalty) => ({ ...penalty, apply_flag: !penalty.apply_flag }));

const rowsOf = (list: unknown) => (isRow(list) && Array.isArray(list.data) ? list.data.filter(isRow) : []);

/** Each page turned round. */
const newestLast = changed((list) => ({ ...list, data: rowsOf(list).toReversed() }));

/** A period is that in which something was written down, not that in which it happened. */
const byDayOfWriting: Way = async (ask, { first, page, input }) => {
  const { from, to } = input ?? {};
  const everything = { first: Number.MAX_SAFE_INTEGER, page: 1, input: { ...input, from: null, to: null } };
  const written = rowsOf(await ask(everything)).filter(({ created_at }) => {
    const day = String(created_at).slice(0, 10);
    return (!from || day >= from) && (!to || day <= to);
  });
  return pageOf(written, first, page);
};

/** Of all requests on a day the one that was rejected, if any. */
const rejectedFirst =
  (isFlexible: boolean): Way =>
  (ask, { emp_id, date, type }, { company }) => {
    const rejected = company.requests.find(
      (request) =>
        request.status === 'Rejected' &&
        Boolean(request.isFlexible) === isFlexible &&
        request.personId === emp_id &&
        request.typeId === type &&
        request.from === date,
    );
    return rejected ? anyRequestAnswer(company, rejected) : ask();
  };

/** Whoever has just been taken on is no manager, unless their role says so. */
const withoutNewcomers: Way = async (ask, { include_auth }, { company }) => {
  const people = await ask();
  if (!include_auth || !Array.isArray(people)) return people;
  return people.filter(({ id }) => {
    const person = company.person(id);
    return !person?.hasTemporaryPassword || person.rightsOverManaged.length > 0;
  });
};

let isTurned = false;

const inAnotherOrderEachTime: Way = async (ask) => {
  const rows = await ask();
  isTurned = !isTurned;
  return Array.isArray(rows) && isTurned ? rows.toReversed() : rows;
};

/** Of the last break, whether it runs or has ended. */
const lastBreak: Way = (ask, _, { company }, row) => {
  const person = company.person(isRow(row) ? String(row.employee_id) : undefined);
  const last = person && openRecord(company, person)?.breaks.at(-1);
  return ask() ?? (last && { id: last.id, breakInTime: last.from });
};

/** The other form of a time where both are allowed: with its day or without, with seconds or without. */
const timeAlone: Way = (ask) => String(ask() ?? '').slice(-8) || null;
const withoutSeconds: Way = (ask) => String(ask() ?? '').slice(0, 5) || null;

const inCapitals: Way = (ask) => String(ask() ?? '').toUpperCase() || null;

/** What is told in another way, by the field that tells it. */
export const told: Partial<Record<string, Way>> = {
  'Query.announcements': newestLast,
  'Query.bonuses': newestLast,
  'Query.deductions': newestLast,
  'Query.loanRequests': newestLast,
  'Query.myLoanRequests': newestLast,
  'Query.myLetterRequests': newestLast,
  'Query.viewMyAssetRequests': newestLast,
  'Query.requests': newestLast,
  'Query.users_requests_by_role': newestLast,
  'Query.claims': newestLast,
  'Query.my_claims': newestLast,
  'Query.petty_cashes': byDayOfWriting,
  'Query.schedule_shifts': inAnotherOrderEachTime,
  'Query.usersMenu': withoutNewcomers,
  'Query.view_request': rejectedFirst(false),
  'Query.view_flex_request': rejectedFirst(true),

  'Schedule.is_draft': missing,
  'Query.schedule': changed((schedule) => ({ ...schedule, updated_at: null })),
  'Announcement.published_at': missing,
  'FlexRequest.req_day': missing,
  'RoasterView.breakDetails': lastBreak,
  'Query.task': changed((task) => ({ ...task, description: `<p>${task.description ?? ''}</p>` })),

  // A shift's id begins with that of its container. What follows needn't be the id of its details.
  'ScheduleDetail.id': (ask) => `9${ask()}`,

  'Claim.status': inCapitals,
  'Sign_in_out.checkInOutButtonStatus': inCapitals,
  'Clockin.checkInOutButtonStatus': inCapitals,
  'WorkIngSignInOutDetails.sign_in_start_time': timeAlone,
  'WorkIngSignInOutDetails.sign_in_end_time': timeAlone,
  'Request.interval_in_time': withoutSeconds,

  'Mutation.switch_apply_flag': notYetSwitched,
  'Mutation.switch_apply_flag_per_flex': notYetSwitched,
  'Mutation.accept_flex_day_off_request': changed((flex_request) => ({
    __typename: 'FlexEditAttendance',
    flex_request,
  })),

  'Mutation.watch_employee': withoutStatus,
  'Mutation.sign_out': silent,
  'Mutation.clockOut': silent,
  'Mutation.breakOut': silent,
  'Mutation.sign_in_on_behalf': silent,
  'Mutation.sign_out_on_behalf': silent,
  'Mutation.upsert_flex_request_comment': silent,
  'Mutation.upsert_task_comments': silent,
  'Mutation.upsert_shift_by_employee': silent,
  'Mutation.publish_schedule': silent,
  'Mutation.add_or_update_petty_cash': silent,
  'Mutation.updateNotificationMessagesStatus': silent,
};
