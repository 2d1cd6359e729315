import * as types from '@/foundation/requests';
import { addDays, duration, everyDay, hoursIn, minutesBetween } from '../clock';
import type { Attendance, Company, Person } from '../company';
import { leavesWrittenDown, quantityOf } from '../requests/balance';
import {
  daysWithoutWork,
  dueOf,
  isExtra,
  minutesOf,
  minutesOfGrace,
  overlap,
  reasonOfRest,
  recordsOf,
  type Slot,
  shiftsOn,
  slotsOn,
  workingStatus,
} from './day';
import { templateOf } from './flexibleHours';
import { historyOf, statusOf } from './history';

const monthlyMinutesOfGrace = 120;

interface Period {
  from: string;
  to: string;
}

export function monthOf(month: string): Period {
  const from = `${month}-01`;
  return { from, to: addDays(`${addDays(from, 31).slice(0, 7)}-01`, -1) };
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** The accepted requests that touch a period. */
function acceptedIn(company: Company, person: Person, { from, to }: Period, typeId: string) {
  return company.requests
    .filter((request) => request.personId === person.id && request.typeId === typeId)
    .filter((request) => request.status === 'Accepted' && request.from <= to && from <= request.to);
}

/** How late somebody came without being marked late. */
function minutesForgiven(company: Company, person: Person, record: Attendance) {
  const due = record.in && dueOf(company, person, record);
  if (!record.in || !due) return 0;
  const late = minutesBetween(due, record.in.at);
  return late > 0 && late <= minutesOfGrace ? Math.round(late) : 0;
}

/** Of shifts that overlap only the first can be worked; on a leave none is expected, whatever was added to it. */
function hoursInShifts(company: Company, person: Person, day: string) {
  const rest = reasonOfRest(company, person, day);
  if (rest && !daysWithoutWork.includes(rest)) return 0;
  const expected: Slot[] = [];
  for (const slot of slotsOn(company, person, day)) {
    const isOptional = rest && !slot.record && !isExtra(slot.shift);
    const isTaken = (other: Slot) => other.shift === slot.shift || overlap(other, slot);
    if (!isOptional && !expected.some(isTaken)) expected.push(slot);
  }
  return sum(expected.map(({ hours }) => hours));
}

function hoursExpected(company: Company, person: Person, day: string) {
  if (!person.isFlexible) return hoursInShifts(company, person, day);
  const [shift] = shiftsOn(company, person, day);
  return templateOf(company, shift?.timingIds[0])?.hours ?? 0;
}

/** What shifts and flexible hours have in common. */
function figuresOf(company: Company, person: Person, period: Period) {
  const records = recordsOf(company, person).filter(({ day }) => period.from <= day && day <= period.to);
  const writtenDown = leavesWrittenDown(company, person).filter(
    ({ day }) => period.from <= day && day <= period.to,
  );
  const daysOf = (typeId: string) =>
    sum([
      ...acceptedIn(company, person, period, typeId).map((request) => quantityOf(company, request, period)),
      ...writtenDown.filter((leave) => leave.typeId === typeId).map(({ quantity }) => quantity),
    ]);
  const overtime = acceptedIn(company, person, period, types.OVERTIME);
  const days = everyDay(period.from, period.to);
  return {
    records,
    remote: records.filter(({ isRemote }) => isRemote),
    total: duration(minutesOf(company, records)),
    expected: duration(sum(days.map((day) => hoursExpected(company, person, day))) * 60),
    overtime: duration(
      sum(
        overtime.map((request) => hoursIn(request.overtime?.payableHours ?? request.overtime?.hours ?? '')),
      ) * 60,
    ),
    annual: daysOf(types.NORMAL_LEAVES) + daysOf(types.NORMAL_HALF_DAY),
    emergency: daysOf(types.EMERGENCY_LEAVES) + daysOf(types.EMERGENCY_HALF_DAY),
    unpaid: daysOf(types.UNPAID_LEAVES) + daysOf(types.UNPAID_HALF_DAY),
    sick: daysOf(types.SICK_LEAVES),
  };
}

/** A month of somebody in shifts. */
export function monthFigures(company: Company, person: Person, month: string) {
  const period = monthOf(month);
  const absences = historyOf(company, person, period)
    .flatMap(({ records }) => records)
    .filter((record) => statusOf(company, record) === 'Absent');
  const figures = figuresOf(company, person, period);
  const forgiven = sum(figures.records.map((record) => minutesForgiven(company, person, record)));
  const permissions = acceptedIn(company, person, period, types.PERMISSIONS);
  return {
    ...figures,
    absences: absences.length,
    forgiven,
    forgivable: Math.max(0, monthlyMinutesOfGrace - forgiven),
    permissionHours: sum(
      permissions.map(({ start, end }) => (start && end ? minutesBetween(start, end) / 60 : 0)),
    ),
    remoteDays: new Set(figures.remote.map(({ day }) => day)).size,
  };
}

/** A period of somebody on flexible hours, where everything is counted in hours. */
export function periodFigures(company: Company, person: Person, period: Period) {
  const figures = figuresOf(company, person, period);
  const hoursADay = company.templates[0]?.hours ?? 0;
  const missed = everyDay(period.from, period.to).filter(
    (day) => workingStatus(company, person, day) === 'Absent',
  );
  return {
    ...figures,
    missedDays: missed.length,
    remoteHours: Math.round(minutesOf(company, figures.remote) / 60),
    annual: figures.annual * hoursADay,
    emergency: figures.emergency * hoursADay,
    unpaid: figures.unpaid * hoursADay,
    sick: figures.sick * hoursADay,
  };
}
