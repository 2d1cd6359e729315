import type { Attendance, Company, Person, Shift } from '../company';
import {
  hasOnlyPunched,
  isExtra,
  reasonOfRest,
  recordsOf,
  requestsForRest,
  shiftsShownOn,
  slotsOn,
  timesOn,
} from './day';
import { nameOfRest, statusOf } from './history';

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

function toldCard(company: Company, person: Person, record: Attendance): DayCard {
  const frames = person.isFlexible ? company.templates : company.timings;
  const timing = company.timings.find(({ id }) => id === record.timingId);
  return {
    record,
    shift: person.shifts.find(({ id }) => id === record.shiftId),
    timingId: record.timingId,
    name: frames.find(({ id }) => id === record.timingId)?.name,
    window: timing && !person.isFlexible ? timesOn(company, person, timing, record.day) : undefined,
    status: statusOf(company, record),
  };
}

/** What can be signed in to, with a card for each timing that the employee may choose, or what was missed. */
function openCards(company: Company, person: Person, day: string, records: Attendance[]): DayCard[] {
  if (person.isFlexible) {
    if (records.length > 0) return [];
    const ids = shiftsShownOn(company, person, day).flatMap(({ timingIds }) => timingIds);
    const status = day < company.today() ? missed(company, person, day) : undefined;
    return company.templates
      .filter(({ id }) => ids.includes(id))
      .map(({ id, name }) => ({ timingId: id, name, status }));
  }
  const slots = slotsOn(company, person, day);
  return slots.flatMap((slot) => {
    const { shift, timing, record, isOpen } = slot;
    const card = { shift, timingId: timing.id, name: timing.name, window: slot };
    // An absence that was written down has a card already.
    if (isOpen) return !record || record.in ? card : [];
    const others = slots.filter((other) => other.shift === shift);
    const isMissed = !record && others.at(-1) === slot && !others.some((other) => other.isOpen);
    return isMissed ? { ...card, status: missed(company, person, day) } : [];
  });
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
