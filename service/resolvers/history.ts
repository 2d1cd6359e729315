/*
 * Answers the GraphQL queries about attendance history, for oneself and for the people one may
 * see. Both list fields first settle whose days may be shown, then collect those days through
 * recordsIn, cut out one page and shape each record with signInOutAnswer. In the wider list the
 * same input serves twice: fits picks people by it, and recordsIn picks their days.
 */
import { withoutGaps } from '../../src/foundation/withoutGaps';
import { addDays } from '../clock';
import type { Attendance, Company, Person } from '../company';
import { caller } from '../context';
import { recordsOf } from '../day';
import { pageOf } from '../lists';
import { callerWith, peopleUnder } from '../rights';
import type { Input, Queries } from '../types';
import { signInOutAnswer } from './records';

type Filter = Input<'SignInOutFilterInput'> | null | undefined;

/**
 * Turns '2027/02/15 08:00:00' into '2027-02-15', so that a bound can be compared as text with a
 * record's day. Null or undefined gives undefined, which recordsIn takes as no bound.
 */
const asDay = (text: string | null | undefined) => text?.slice(0, 10).replaceAll('/', '-');

/** Newest day first, unless asked otherwise. */
function recordsIn(company: Company, people: Person[], filter: Filter): Attendance[] {
  const from = asDay(filter?.date_range?.from);
  const to = asDay(filter?.date_range?.to);
  const records = people
    .flatMap((person) => recordsOf(company, person))
    .filter(({ day }) => (!from || day >= from) && (!to || day <= to))
    .filter(({ status }) => !filter?.status || status === filter.status)
    .filter(({ timingId }) => !filter?.work_timing_id || timingId === filter.work_timing_id)
    .toSorted((one, other) => other.day.localeCompare(one.day));
  // toSorted has made a new array, so reversing in place disturbs no list of the company.
  return filter?.orderBy?.order === 'ASC' ? records.reverse() : records;
}

/**
 * Each condition passes when its part of the filter is unset; the name falls back to an empty
 * text, which every name includes.
 */
function fits(person: Person, filter: Filter) {
  const ids = withoutGaps(filter?.emp_id);
  const name = filter?.name?.toLowerCase() ?? '';
  return (
    (ids.length === 0 || ids.includes(person.id)) &&
    person.name.toLowerCase().includes(name) &&
    (!filter?.office_id || person.officeId === filter.office_id) &&
    (!filter?.department_id || person.departmentId === filter.department_id)
  );
}

export const historyQueries: Queries = {
  sign_in_outs({ first, input }: { first?: number; input?: Filter }, context) {
    const { company } = context;
    const person = callerWith(context, 'VIEW_ATTENDANCE_HISTORY');
    const { data } = pageOf(recordsIn(company, [person], input), first, 1);
    return { data: data.map((record) => signInOutAnswer(company, record)) };
  },

  users_sign_in_outs_by_role(
    { first, page, input }: { first: number; page?: number; input?: Filter },
    context,
  ) {
    const { company } = context;
    const asking = callerWith(context, 'VIEW_ATTENDANCE_HISTORY_LOGS', 'BUSINESS_PARTNER_PRIVILEGES');
    const people = peopleUnder(company, asking, 'VIEW_ATTENDANCE_HISTORY_LOGS').filter(
      (person) => !person.isFlexible && fits(person, input),
    );
    const { data, paginatorInfo } = pageOf(recordsIn(company, people, input), first, page);
    return { paginatorInfo, data: data.map((record) => signInOutAnswer(company, record)) };
  },

  /** Nobody here uses a fingerprint device. */
  getBioTimeLogsByUserAndDate: () => [],

  getUserOfficeBoundaries(_: never, context) {
    caller(context);
    // On 2027-02-15 the start is 2027-02-01; 31 days on is 2027-03-04, hence 2027-03-01, and the
    // day before that is 2027-02-28. From a first day, 31 days reach the next month whatever the
    // length of this one.
    const start = `${context.company.today().slice(0, 7)}-01`;
    const nextMonth = `${addDays(start, 31).slice(0, 7)}-01`;
    return { start, end: addDays(nextMonth, -1) };
  },
};
