/*
 * Writes three months of attendance for one person, without chance: the person's id and a running
 * count pick each day's kind and its small shifts in time. recordPast walks the days and hands
 * each working one to an entry of days; most entries go through work, which begins the record, and
 * some then add punches or check-ins to it.
 */
import { reasonOfRest } from '../attendance/day';
import { addDays, addMinutes, at, weekdayOf } from '../clock';
import type { Attendance, Company, Mark, Person, Shift } from '../company';

/**
 * As many days as three months in a row can have, 31 + 31 + 30.
 */
const threeMonths = 92;

const office = { workplaceId: '1', placeId: '11', position: { lat: 30.0444, lng: 31.2357 } };
const lateMinutes = 40;

interface Day {
  person: Person;
  shift: Shift;
  timingId: string;
  day: string;
  /** Small differences from day to day. */
  minutes: number;
}

/**
 * Fields of the record to override, along with late in minutes and hours of work, which only steer
 * the times. An out given here replaces the computed one.
 */
type Details = Partial<Omit<Attendance, 'in' | 'out'>> & { late?: number; hours?: number; out?: Mark };

function work(company: Company, { person, shift, timingId, day, minutes }: Day, details: Details = {}) {
  const { late = 0, hours = 8, out, ...others } = details;
  const place = others.isRemote ? {} : office;
  // With minutes 23 and late 40 the start is 08:50 + 3 + 40 = 09:33, and the sign-out comes 8
  // hours and 23 minutes later, at 17:56.
  const start = addMinutes(at(day, '08:50'), (minutes % 10) + late);
  const record = company.begin(person, {
    day,
    shiftId: shift.id,
    timingId,
    status: late > 0 && !person.isFlexible ? 'Late' : 'Ontime',
    in: { at: start, ...place },
    out: out ?? { at: addMinutes(start, hours * 60 + minutes), ...place },
    ...others,
  });
  // The three-hour parts of workInParts get no break.
  if (hours > 4) record.breaks.push({ id: company.nextId(), from: at(day, '12:30'), to: at(day, '13:00') });
  return record;
}

/** Two or three stretches of work on one day. */
function workInParts(company: Company, day: Day) {
  // Starts are 230 minutes apart and a part lasts 180 plus at most 39, so at least 11 minutes stay
  // free between parts. Longer hours here would make them overlap. The given status keeps the
  // later parts from counting as late.
  for (const late of [0, 230, 460]) work(company, day, { late, hours: 3, status: 'Ontime' });
}

function forgetToSignOut(company: Company, day: Day) {
  work(company, day, { out: { at: at(day.day, '23:59'), isAutomatic: true } });
}

function stayAway(company: Company, { person, shift, timingId, day }: Day) {
  // Somebody on flexible hours gets no record at all for such a day.
  if (!person.isFlexible) company.begin(person, { day, shiftId: shift.id, timingId, status: 'Absent' });
}

function punch(company: Company, { person, day, minutes }: Day) {
  for (const time of ['08:40', '13:05', '17:10']) {
    const moment = addMinutes(at(day, time), minutes % 9);
    company.punches.push({ id: company.nextId(), personId: person.id, at: moment, workplaceId: '1' });
  }
}

function workWithPunches(company: Company, day: Day) {
  work(company, day);
  punch(company, day);
}

function visit(company: Company, day: Day) {
  const record = work(company, day);
  // For a profile without check-ins this stays an ordinary day of work.
  if (!day.person.profile.allowsCheckIns) return;
  for (const [from, to] of [
    ['10:00', '10:45'],
    ['14:10', '15:30'],
  ] as const) {
    const mark = { ...office, answers: [], fileIds: [] };
    record.checkIns.push({
      id: company.nextId(),
      in: { ...mark, at: at(day.day, from), note: 'Delivery' },
      out: { ...mark, at: at(day.day, to) },
      projectId: '1',
    });
  }
}

/** What working days are like, in turn. A punch alone is a day whose device told nobody who came. */
const days: ((company: Company, day: Day) => unknown)[] = [
  work,
  (company, day) => work(company, day, { late: lateMinutes }),
  visit,
  workWithPunches,
  work,
  workInParts,
  (company, day) => work(company, day, { isRemote: true }),
  work,
  forgetToSignOut,
  work,
  visit,
  stayAway,
  work,
  (company, day) => work(company, day, { isRemote: true, isInField: true }),
  punch,
  (company, day) => work(company, day, { late: 2 * lateMinutes, hours: 7 }),
];

/** Somebody's last three months, up to yesterday: each day of another kind, always the same for the same person. */
export function recordPast(company: Company, person: Person) {
  const [shift] = person.shifts;
  const [timingId] = shift?.timingIds ?? [];
  if (!shift || !timingId) return;
  const today = company.today();
  // Person 1 starts at 5, so the first working day has turn 6: days[6], a remote day, with 42 % 40
  // = 2 minutes. The id has to be numeric, or no entry would be found.
  let turn = Number(person.id) * 5;
  for (let ago = threeMonths; ago > 0; ago -= 1) {
    const day = addDays(today, -ago);
    // Skipped before turn moves on, so days of rest use up no kind of day.
    if (reasonOfRest(company, person, day)) continue;
    turn += 1;
    days[turn % days.length]?.(company, { person, shift, timingId, day, minutes: (turn * 7) % 40 });
  }
}

/** Friday and Saturday, but never today: the sample accounts always have something to do. */
export const weekendBefore = (today: string) => [5, 6].filter((weekday) => weekday !== weekdayOf(today));
