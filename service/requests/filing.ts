import * as types from '@/foundation/requests';
import { daysWithoutWork, isAssigned, reasonOfRest, shiftsOn } from '../attendance/day';
import type { Company, Person, Shift } from '../company';
import { exception, question } from '../errors';
import { checkUnpaidRequest } from '../pay/paid';
import { approvalsFor } from './approvals';
import { balanceLeft, quantityOf } from './balance';
import { accept, recordToCorrect } from './deciding';
import { kindIds, kindOf } from './kinds';
import { overlapsOf } from './overlap';
import { addRequest, type FiledRequest } from './request';

/** Nobody asks for these: they come from the work itself. */
const neverFiled: readonly string[] = [types.OVERTIME, types.EDIT_ATTENDANCE];

/** Kinds that need work to be free from, or to change. */
function needsWork(company: Company, typeId: string) {
  const kind = kindOf(company, typeId);
  const others: readonly string[] = [types.HOME, types.CHANGE_SHIFT, types.OVERTIME_PERMISSION];
  return kind?.isAbsence || kind?.isPermission || others.includes(typeId);
}

/** The assignments of a day, which one may ask to be left out of. */
export const assignmentsOn = (person: Person, day: string) =>
  person.shifts.filter((shift) => shift.day === day && isAssigned(shift));

/** The request types that a day can have: also those that a manager may make of a leave. */
export function allowedTypes(company: Company, person: Person, day: string): string[] {
  if (person.userType !== 'Employee' || day < person.startsAt) return [];
  const rest = reasonOfRest(company, person, day);
  const rests = rest !== undefined && daysWithoutWork.includes(rest);
  return [...kindIds, ...company.ownLeaves.map(({ id }) => id)].filter((typeId) => {
    if (neverFiled.includes(typeId)) return false;
    if (typeId === types.IGNORE_ASSIGNMENT) return assignmentsOn(person, day).length > 0;
    if (rests && needsWork(company, typeId)) return false;
    // What the day is, it may stay.
    return (balanceLeft(company, person, typeId) ?? 1) > 0 || kindOf(company, typeId)?.name === rest;
  });
}

/** Whoever is free on a day can't ask for what only a working day can have. */
const mayFile = (company: Company, person: Person, { typeId, from }: Wish) =>
  allowedTypes(company, person, from).includes(typeId) &&
  !(needsWork(company, typeId) && reasonOfRest(company, person, from));

/** What somebody wants, as it comes from the form. */
export interface Wish extends Omit<FiledRequest, 'id' | 'personId' | 'status' | 'timingId'> {
  /** The shift to which it is to be tied, and the timing within it. */
  shiftId?: string | null;
  shiftTimingId?: string | null;
  /** The user has answered the question about other requests of these days. */
  isConfirmed?: boolean | null;
}

function tiedTiming(company: Company, person: Person, { shiftId, shiftTimingId, from }: Wish) {
  if (!shiftId) return undefined;
  const shift: Shift | undefined = shiftsOn(company, person, from).find(({ id }) => id === shiftId);
  if (!shift) throw exception('This shift is not among those of the day');
  if (shiftTimingId && !shift.timingIds.includes(shiftTimingId)) {
    throw exception('This work timing is not among those of the shift');
  }
  return shiftTimingId ?? shift.timingIds[0];
}

const dayForm = /^\d{4}-\d{2}-\d{2}$/;

function checkDays({ from, to, start, end }: Wish) {
  if (!dayForm.test(from) || !dayForm.test(to)) throw exception('The request needs a first and a last day');
  if (to < from) throw exception('The last day lies before the first one');
  if ((start || end) && !(start && end && start < end)) throw exception('The end lies before the start');
}

function checkOthers(company: Company, request: Omit<FiledRequest, 'id'>, isConfirmed: Wish['isConfirmed']) {
  const { same, different } = overlapsOf(company, request);
  if (same.length > 0) throw exception('There is already a request for these days');
  if (different.length === 0 || isConfirmed) return;
  const reason = 'There is another request on these days';
  throw isConfirmed === undefined ? exception(reason) : question(reason);
}

/** Whoever would decide alone on what they file for somebody has given their word with it, unless deciding asks for more. */
export function acceptOwn(company: Company, request: FiledRequest, filedBy: Person) {
  const { approvals = [] } = request;
  const isTheirs = approvals.length > 0 && approvals.every(({ personId }) => personId === filedBy.id);
  if (isTheirs && !recordToCorrect(company, request)) accept(company, request, filedBy);
}

/** Checks a request by every rule and keeps it. */
export function fileRequest(company: Company, person: Person, filedBy: Person, wish: Wish): FiledRequest {
  const { shiftId, shiftTimingId, isConfirmed, ...details } = wish;
  checkDays(wish);
  checkUnpaidRequest(company, { ...wish, personId: person.id });
  const request = {
    ...details,
    personId: person.id,
    status: 'Pending' as const,
    timingId: tiedTiming(company, person, wish),
    filedById: filedBy.id,
  };
  checkOthers(company, request, isConfirmed);
  if (!mayFile(company, person, wish)) throw exception('This request is not possible on this day');
  const quantity = quantityOf(company, request);
  const left = balanceLeft(company, person, wish.typeId);
  if (left !== undefined && quantity > left)
    throw exception(`This takes ${quantity} of a balance of ${left}`);
  const filed = addRequest(company, { ...request, approvals: approvalsFor(company, person, quantity) });
  acceptOwn(company, filed, filedBy);
  return filed;
}
