import { minutesBetween } from '../clock';
import type { Attendance, Break, Company, Person } from '../company';
import { lookUpBy } from '../lookUp';

// The records of work: each is one stretch of it, or says why there was none.

const recordsByPerson = lookUpBy(({ personId }: Attendance) => personId);

export function recordsOf(company: Company, person: Person, day?: string) {
  return recordsByPerson(company.attendance, person.id).filter((record) => !day || record.day === day);
}

/** The stretch of work that has no end yet. */
export function openRecord(company: Company, person: Person): Attendance | undefined {
  return recordsOf(company, person).findLast((record) => record.in && !record.out);
}

/** The record that today's check-ins and breaks belong to. */
export function presentRecord(company: Company, person: Person) {
  return (
    openRecord(company, person) ?? recordsOf(company, person, company.today()).findLast((record) => record.in)
  );
}

function minutesWorked({ in: start, out }: Attendance, now: string) {
  return start ? minutesBetween(start.at, out?.at ?? now) : 0;
}

export const minutesOf = (company: Company, records: Attendance[]) =>
  records.reduce((sum, record) => sum + minutesWorked(record, company.now()), 0);

export function openCheckInOf(record: Attendance | undefined) {
  return record?.checkIns.findLast((checkIn) => !checkIn.out);
}

export function openBreakOf(record: Attendance | undefined) {
  return record?.breaks.findLast((pause) => !pause.to);
}

/** Ends a stretch of work; what is still open inside it ends with it. */
export function closeRecord(record: Attendance, mark: NonNullable<Attendance['out']>) {
  record.out = mark;
  const checkIn = openCheckInOf(record);
  if (checkIn) checkIn.out = { ...mark, answers: [], fileIds: [] };
  const pause = openBreakOf(record);
  if (pause) pause.to = mark.at;
}

/** What is left of the running break, and of the day's. */
export function breakTimeLeft(
  company: Company,
  record: Attendance,
  rules: { sessionMinutes: number; totalMinutes: number },
) {
  const now = company.now();
  const minutesOfBreak = ({ from, to }: Break) => minutesBetween(from, to ?? now);
  const used = record.breaks.reduce((sum, pause) => sum + minutesOfBreak(pause), 0);
  const running = openBreakOf(record);
  const ofDay = Math.max(0, rules.totalMinutes - used);
  if (!running) return { ofDay, ofSession: Math.min(rules.sessionMinutes, ofDay) };
  const ofSession = rules.sessionMinutes - minutesOfBreak(running);
  return { ofDay, ofSession: Math.max(0, Math.min(ofSession, ofDay)) };
}
