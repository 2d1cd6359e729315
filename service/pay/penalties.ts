import { hasWorked } from '../attendance/day';
import { templateOf } from '../attendance/flexibleHours';
import { historyOf, leaveOf, type Period, statusOf } from '../attendance/history';
import { type Attendance, type Company, keptBy, type Person } from '../company';
import { isPaid } from './adjustments/adjustments';
import type { Unit } from './salaries';

/** What somebody has made of a penalty; all else follows from the day's attendance. */
interface Decision {
  isReverted?: boolean;
  quantity?: number;
  unit?: Unit;
}

/** By the attendance record that the penalty is for. */
const decisionsOf = keptBy(() => new Map<string, Decision>());

export interface Penalty {
  /** That of the attendance record. */
  id: string;
  person: Person;
  day: string;
  reason: 'Late' | 'Absence';
  quantity: number;
  unit: Unit;
  isApplied: boolean;
  isEdited: boolean;
  /** A second part is taken from the annual leave, until the first one is edited. */
  hasPartFromLeave: boolean;
  isPaid: boolean;
}

/** By what the history calls a day. */
const reasons: Partial<Record<string, Penalty['reason']>> = { Late: 'Late', Absent: 'Absence' };

const lateDays = 0.25;

/**
 * Who is late loses a quarter of a day's pay, who stays away all that they should have worked of it. Flexible hours know no
 * late, and count in hours.
 */
function usualTerms(company: Company, person: Person, reason: Penalty['reason'], record: Attendance) {
  if (reason === 'Late') return { quantity: lateDays, unit: 'days' as const };
  if (!person.isFlexible) return { quantity: leaveOf(company, record).half ? 0.5 : 1, unit: 'days' as const };
  const [usual] = person.shifts.flatMap(({ timingIds }) => timingIds);
  return { quantity: templateOf(company, usual)?.hours ?? 0, unit: 'hours' as const };
}

function penaltyFor(company: Company, person: Person, record: Attendance): Penalty | undefined {
  const reason = reasons[statusOf(company, record)];
  // Who misses one of two shifts was there on that day.
  if (!reason || (reason === 'Absence' && hasWorked(company, person, record.day))) return undefined;
  const { isReverted = false, ...edited } = decisionsOf(company).get(record.id) ?? {};
  const isEdited = edited.unit !== undefined;
  return {
    id: record.id,
    person,
    day: record.day,
    reason,
    ...usualTerms(company, person, reason, record),
    ...edited,
    isApplied: !isReverted,
    isEdited,
    hasPartFromLeave: reason === 'Absence' && !isEdited,
    isPaid: isPaid(company, { payrollAt: record.day }),
  };
}

/** Somebody's penalties in a period, newest first: as every list, count and payslip has them. */
export const penaltiesOf = (company: Company, person: Person, period: Period): Penalty[] =>
  historyOf(company, person, period)
    .flatMap(({ records }) => records)
    .flatMap((record) => penaltyFor(company, person, record) ?? []);

/** Those that cost something. */
export const appliedPenalties = (company: Company, person: Person, period: Period) =>
  penaltiesOf(company, person, period).filter(({ isApplied }) => isApplied);

export function penaltyById(company: Company, id: string | null | undefined) {
  const record = company.attendance.find((known) => known.id === id);
  const person = company.person(record?.personId);
  return record && person && penaltyFor(company, person, record);
}

export function decide(company: Company, { id }: Penalty, decision: Decision) {
  decisionsOf(company).set(id, { ...decisionsOf(company).get(id), ...decision });
}
