import { PRIVILEGES } from '@/foundation/privileges';
import type { Company, Person } from './company';
import { type Context, caller } from './context';
import { missingRight, refusal } from './errors';

export type Right = keyof typeof PRIVILEGES;

const isRight = (name: string): name is Right => name in PRIVILEGES;

export const everyRight = Object.keys(PRIVILEGES).filter(isRight);

/** How applications know them. */
export const idsOf = (rights: Right[]) => rights.map((right) => PRIVILEGES[right]);

export const has = (person: Person, ...rights: Right[]) =>
  rights.some((right) => person.rights.includes(right));

/** To write down and correct the days of others. */
export const rightsOverDays: readonly Right[] = [
  'EDIT_EMPLOYEE_ATTENDANCE',
  'MANAGE_EMPLOYEE_ATTENDANCE',
  'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES',
];

/** The signed-in person, who needs any one of these rights. */
export function callerWith(context: Context, ...rights: Right[]): Person {
  const person = caller(context);
  if (!has(person, ...rights)) throw missingRight();
  return person;
}

/** Whether somebody manages another, directly or through other managers. */
export function manages(company: Company, manager: Person, person: Person): boolean {
  const above = company.person(person.managerId);
  return above !== undefined && (above === manager || manages(company, manager, above));
}

/** The people on whom somebody may use a right: everybody, or those whom one manages. */
export function peopleUnder(company: Company, person: Person, right: Right): Person[] {
  const reachesAll = person.rightsOverAll.includes(right) || has(person, 'BUSINESS_PARTNER_PRIVILEGES');
  if (reachesAll) return company.people;
  if (!has(person, right)) return [];
  return company.people.filter((other) => manages(company, person, other));
}

/** Whom a request is about: oneself, or somebody on whom one may use any of the rights. */
export function subjectOf(
  context: Context,
  userId: string | number | null | undefined,
  ...rights: Right[]
): Person {
  const asking = caller(context);
  if (!userId || String(userId) === asking.id) return asking;
  const subject = context.company.person(userId);
  if (!subject) throw refusal('Employee not found');
  // A shared device serves everybody at its office.
  const isAtDevice = asking.userType === 'Office' && asking.officeId === subject.officeId;
  const isUnder = rights.some((right) => peopleUnder(context.company, asking, right).includes(subject));
  if (!isAtDevice && !isUnder) throw missingRight();
  return subject;
}

/** Who signs in, clocks in or takes a break. */
export function attendingPerson(context: Context, userId: string | number | null | undefined) {
  return subjectOf(context, userId, 'SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES');
}
