import { withoutGaps } from '@/foundation/withoutGaps';
import { addDays } from '../../clock';
import type { Company, Person } from '../../company';
import { caller } from '../../context';
import { pageOf } from '../../lists';
import { callerWith, peopleUnder, subjectOf } from '../../rights';
import type { Answer, Input, Queries } from '../../types';
import { type DayOfHistory, historyOf, statusOf } from '../history';
import { punchAnswer, signInOutAnswer } from './records';

type Filter = Input<'SignInOutFilterInput'> | null | undefined;

const asDay = (text: string | null | undefined) => text?.slice(0, 10).replaceAll('/', '-') || undefined;

/** Newest day first, unless asked otherwise. */
function daysIn(company: Company, people: Person[], filter: Filter): DayOfHistory[] {
  const period = { from: asDay(filter?.date_range?.from), to: asDay(filter?.date_range?.to) };
  const days = people
    .flatMap((person) => historyOf(company, person, period))
    .filter(
      ({ records }) =>
        (!filter?.status || records.some((record) => statusOf(company, record) === filter.status)) &&
        (!filter?.work_timing_id || records.some(({ timingId }) => timingId === filter.work_timing_id)),
    )
    .toSorted((one, other) => other.day.localeCompare(one.day));
  return filter?.orderBy?.order === 'ASC' ? days.reverse() : days;
}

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

/** The day's first record carries the further ones. */
function recordRow(company: Company, { records, punches }: DayOfHistory) {
  const [first, ...further] = records;
  if (!first) return [];
  return [
    {
      ...signInOutAnswer(company, first),
      hasBioTimeLogs: punches.length > 0,
      multiple_sign_ins: further.map((record) => signInOutAnswer(company, record)),
    },
  ];
}

/** A day with punches alone shows the first, which leads to the others. */
function punchRow(company: Company, { records, punches }: DayOfHistory) {
  const [first] = punches;
  return first && records.length === 0 ? [punchAnswer(company, first)] : [];
}

export const historyQueries: Queries = {
  sign_in_outs({ first, input }: { first?: number; input?: Filter }, context) {
    const { company } = context;
    const person = callerWith(context, 'VIEW_ATTENDANCE_HISTORY');
    const rows = daysIn(company, [person], input).flatMap((day) => recordRow(company, day));
    return { data: pageOf(rows, first, 1).data };
  },

  users_sign_in_outs_by_role(
    { first, page, input }: { first: number; page?: number; input?: Filter },
    context,
  ) {
    const { company } = context;
    // Profiles ask for the days too, whoever looks at them: without the right there are none.
    const asking = caller(context);
    const people = peopleUnder(company, asking, 'VIEW_ATTENDANCE_HISTORY_LOGS').filter(
      (person) => !person.isFlexible && fits(person, input),
    );
    const days = daysIn(company, people, input).filter(
      ({ records }) => records.length > 0 || input?.showBiotimeLogsWithSignIns,
    );
    const { data, paginatorInfo } = pageOf(days, first, page);
    const rows = data.flatMap((day): Answer<'AttendanceLog'>[] => [
      ...recordRow(company, day),
      ...punchRow(company, day),
    ]);
    return { paginatorInfo, data: rows };
  },

  getBioTimeLogsByUserAndDate({ user_id, date }: { user_id: number; date: string }, context) {
    const { company } = context;
    const person = subjectOf(context, user_id, 'VIEW_ATTENDANCE_HISTORY_LOGS');
    const [day] = historyOf(company, person, { from: asDay(date), to: asDay(date) });
    return (day?.punches ?? []).map((punch) => punchAnswer(company, punch));
  },

  getUserOfficeBoundaries(_: never, context) {
    caller(context);
    const start = `${context.company.today().slice(0, 7)}-01`;
    const nextMonth = `${addDays(start, 31).slice(0, 7)}-01`;
    return { start, end: addDays(nextMonth, -1) };
  },
};
