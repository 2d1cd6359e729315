import { duration, everyDay } from '../../clock';
import type { Attendance, Company, DayTemplate, Person } from '../../company';
import { caller } from '../../context';
import { pageOf } from '../../lists';
import { userAnswer } from '../../people/people';
import { kindOf } from '../../requests/kinds';
import type { FiledRequest } from '../../requests/request';
import { subjectOf } from '../../rights';
import type { Answer, Input, Queries } from '../../types';
import { minutesOf, recordsOf } from '../day';
import { templateOf } from '../flexibleHours';
import { clockInAnswer } from './records';

type Filter = Input<'TimeSheetFilterInput'> | null | undefined;

/** Leaves take whole days of a template unless they name their hours. */
function minutesOfLeave({ leaveHours }: FiledRequest, template: DayTemplate | undefined) {
  const [hours = 0, minutes = 0] = (leaveHours ?? '').split(':').map(Number);
  return hours * 60 + minutes || (template?.hours ?? 0) * 60;
}

function leavesOn(company: Company, person: Person, day: string) {
  return company.requests.filter(
    ({ personId, typeId, status, from, to }) =>
      personId === person.id &&
      status === 'Accepted' &&
      kindOf(company, typeId)?.isLeave &&
      from <= day &&
      day <= to,
  );
}

/** The work under one template on one day, and the leave taken from it. */
function entryAnswer(
  company: Company,
  person: Person,
  day: string,
  template: DayTemplate | undefined,
  records: Attendance[],
  leaves: FiledRequest[],
): Answer<'TimeSheetEntry'> {
  const total = minutesOf(company, records);
  const overtime = duration(total - (template?.hours ?? 0) * 60);
  const leaveRows = leaves.map((leave): Answer<'Clockin'> => {
    const hours = minutesOfLeave(leave, template) / 60;
    return { id: leave.id, leave_type: Number(leave.typeId), leave_hours: hours, checkIns: [] };
  });
  const minutesAway = leaves.reduce((sum, leave) => sum + minutesOfLeave(leave, template), 0);
  return {
    id: `${person.id}${day.replaceAll('-', '')}${template?.id ?? ''}`,
    user: userAnswer(company, person),
    flexWorkDayTemplate: template && {
      id: template.id,
      name: template.name,
      maximum_daily_work_hours: duration(template.hours * 60),
    },
    clockins: [...records.map((record) => clockInAnswer(company, record)), ...leaveRows],
    flexPenalties: [],
    calculatedExtraDataPerContainer: {
      totalClockIns: records.length,
      totalHours: duration(total),
      actualTotalHours: duration(total),
      totalOverTime: overtime,
      actualTotalOverTime: overtime,
      totalLeave: duration(minutesAway),
      flexPenaltiesNumber: 0,
    },
  };
}

/** The empty records that a history begins for days without work tell nothing here. */
const toldRecords = (company: Company, person: Person, day?: string) =>
  recordsOf(company, person, day).filter((record) => record.in || record.status);

function dayAnswer(company: Company, person: Person, day: string): Answer<'TimeSheetDay'> {
  const records = toldRecords(company, person, day);
  const leaves = leavesOn(company, person, day);
  const templateIds = new Set(records.map(({ timingId }) => timingId));
  const [usual] = person.shifts.flatMap(({ timingIds }) => timingIds);
  if (templateIds.size === 0 && usual) templateIds.add(usual);
  return {
    id: `${person.id}${day.replaceAll('-', '')}`,
    name: person.name,
    date: day,
    details: [...templateIds].map((id, index) =>
      entryAnswer(
        company,
        person,
        day,
        templateOf(company, id),
        records.filter(({ timingId }) => timingId === id),
        index === 0 ? leaves : [],
      ),
    ),
  };
}

/** The days with clock-ins or leave, newest first. */
function timeSheet(company: Company, person: Person, filter: Filter) {
  const from = filter?.date_range?.from?.slice(0, 10) ?? '';
  const to = filter?.date_range?.to?.slice(0, 10) || '9999';
  const worked = toldRecords(company, person).map(({ day }) => day);
  const away = company.requests
    .filter(({ personId }) => personId === person.id)
    .flatMap((request) => everyDay(request.from, request.to))
    .filter((day) => leavesOn(company, person, day).length > 0);
  return [...new Set([...worked, ...away])]
    .filter((day) => from <= day && day <= to)
    .toSorted()
    .reverse();
}

function answerPage(company: Company, person: Person, filter: Filter, first?: number, page?: number) {
  const { data, paginatorInfo } = pageOf(timeSheet(company, person, filter), first, page);
  return { paginatorInfo, data: data.map((day) => dayAnswer(company, person, day)) };
}

export const timeSheetQueries: Queries = {
  mytimeSheet: ({ first, input }: { first?: number; input?: Filter }, context) =>
    answerPage(context.company, caller(context), input, first),

  timeSheet({ first, page, input }: { first?: number; page?: number; input?: Filter }, context) {
    const person = subjectOf(context, input?.emp_id, 'VIEW_ATTENDANCE_HISTORY_LOGS');
    return answerPage(context.company, person, input, first, page);
  },
};
