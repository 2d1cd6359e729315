import type { Attendance, Company, Person, Shift } from '../company';
import {
  hasOnlyPunched,
  isExtra,
  reasonOfRest,
  recordsOf,
  requestsForRest,
  shiftsShownOn,
  timingOn,
  windowOf,
} from './day';
import { nameOfRest, statusOf } from './history';
import { timingOf } from './shifts';

/** What the board shows of somebody's day: a shift, a sign-in, or why there is neither. */
export interface DayCard {
  record?: Attendance;
  /** What it is called: a work timing, or the day's frame on flexible hours. */
  name?: string;
  timingId?: string;
  shift?: Shift;
  window?: { from: string; until: string };
  status?: string;
  /** How far a request for leave on that day has come. */
  requestStatus?: string;
}

/** What is said of work that can no longer begin. */
const missed = (company: Company, person: Person, day: string) =>
  hasOnlyPunched(company, person, day) ? undefined : 'Absent';

/** A shift that nobody has signed in to, with a card for each timing that the employee may still choose. */
function shiftCards(company: Company, person: Person, day: string, shift: Shift): DayCard[] {
  const cards = company.timings
    .filter(({ id }) => shift.timingIds.includes(id))
    .map((timing) => timingOn(company, person, timing, day))
    .map(({ id, name, ...times }) => ({ shift, timingId: id, name, window: windowOf(times, day) }));
  const open = cards.filter(({ window }) => company.now() <= window.until);
  if (open.length > 0) return open;
  return cards.slice(-1).map((card) => ({ ...card, status: missed(company, person, day) }));
}

function toldCard(company: Company, person: Person, record: Attendance): DayCard {
  const timing = person.isFlexible ? undefined : timingOf(company, record);
  const frame = company.templates.find(({ id }) => id === record.timingId);
  return {
    record,
    shift: person.shifts.find(({ id }) => id === record.shiftId),
    timingId: record.timingId,
    name: (timing ?? frame)?.name,
    window: timing && windowOf(timing, record.day),
    status: statusOf(company, record),
  };
}

function openCards(company: Company, person: Person, day: string, records: Attendance[]): DayCard[] {
  const begun = new Set(records.map(({ shiftId }) => shiftId));
  const open = shiftsShownOn(company, person, day).filter(({ id }) => !begun.has(id));
  if (person.isFlexible) {
    const frames = company.templates.filter(({ id }) => open.some(({ timingIds }) => timingIds.includes(id)));
    const status = day < company.today() ? missed(company, person, day) : undefined;
    return records.length > 0 ? [] : frames.map(({ id, name }) => ({ timingId: id, name, status }));
  }
  return open.flatMap((shift) => shiftCards(company, person, day, shift));
}

/** On a day of rest its reason comes first, and then what may be worked all the same. */
function cardsInOrder(company: Company, person: Person, day: string): DayCard[] {
  const records = recordsOf(company, person, day);
  const begun = records.filter((record) => record.in || record.status);
  const told = begun.map((record) => toldCard(company, person, record));
  const open = openCards(company, person, day, begun);
  const rest = reasonOfRest(company, person, day);
  if (rest && !begun.some((record) => record.in)) {
    const reason = told.length > 0 ? told : [{ status: nameOfRest(rest) }];
    return [...reason, ...open.filter(({ status }) => !status)];
  }
  const [written] = records;
  if (written && told.length + open.length === 0) return [{ status: statusOf(company, written) }];
  return [...told, ...open];
}

export function cardsOf(company: Company, person: Person, day: string): DayCard[] {
  const asked = requestsForRest(company, person, day).map(({ status }) => status);
  const requestStatus = (['Accepted', 'Pending'] as const).find((status) => asked.includes(status));
  // A day off doesn't touch the work that was added to it.
  return cardsInOrder(company, person, day).map((card) =>
    card.shift && isExtra(card.shift) ? card : { ...card, requestStatus },
  );
}
