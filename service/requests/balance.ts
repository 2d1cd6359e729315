import { daysBetween, minutesBetween, weekdayOf } from '../clock';
import type { Company, Person } from '../company';
import { kindOf } from './kinds';
import type { FiledRequest } from './request';

function workDays(company: Company, person: Person, { from, to, countsDaysOff }: Omit<FiledRequest, 'id'>) {
  const isFree = (day: string) => company.holidays.includes(day) || person.daysOff.includes(weekdayOf(day));
  return daysBetween(from, to).filter((day) => countsDaysOff || !isFree(day)).length;
}

/** The part of a work day on flexible hours that a leave of some hours takes. */
function partOfDay(company: Company, { leaveHours, timingId }: Omit<FiledRequest, 'id'>) {
  const minutes = leaveHours ? minutesBetween('2000-01-01', `2000-01-01 ${leaveHours}`) : 0;
  const template = company.templates.find(({ id }) => id === timingId) ?? company.templates[0];
  return minutes && template ? Math.min(1, minutes / 60 / template.hours) : 1;
}

/** How many days a request takes, or how many permissions. */
export function quantityOf(company: Company, request: Omit<FiledRequest, 'id'>): number {
  const person = company.person(request.personId);
  const kind = kindOf(company, request.typeId);
  if (!person || !kind) return 0;
  if (kind.isPermission) return 1;
  if (kind.isHalfDay) return 0.5;
  return request.from === request.to ? partOfDay(company, request) : workDays(company, person, request);
}

/** The balance of a leave that the company defined itself bears its name. */
function ownBalance(company: Company, person: Person, typeId: string) {
  const name = kindOf(company, typeId)?.name;
  return person.balance.custom.find((entry) => entry.name === name);
}

/** What is left for a request; nothing where there is no limit. */
export function balanceLeft(company: Company, person: Person, typeId: string): number | undefined {
  const name = kindOf(company, typeId)?.balance;
  return name ? person.balance[name] : ownBalance(company, person, typeId)?.quantity;
}

/** Takes an accepted request from the balance, or with a negative quantity gives it back. */
export function take(company: Company, { personId, typeId }: Omit<FiledRequest, 'id'>, quantity: number) {
  const person = company.person(personId);
  const name = kindOf(company, typeId)?.balance;
  if (!person) return;
  if (name) person.balance[name] -= quantity;
  const own = ownBalance(company, person, typeId);
  if (own) own.quantity -= quantity;
}
