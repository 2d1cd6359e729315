import type { Company, Person } from '../company';
import { has } from '../rights';
import type { Approval } from './request';

/** Longer absences need the word of the manager's manager too. */
const longAbsence = 5;

const mayDecide = (person: Person) => has(person, 'MANAGE_EMPLOYEE_REQUESTS', 'BUSINESS_PARTNER_PRIVILEGES');

/** The managers above somebody who decide on requests, nearest first. */
function managersAbove(company: Company, person: Person): Person[] {
  const manager = company.person(person.managerId);
  if (!manager) return [];
  const others = managersAbove(company, manager);
  return mayDecide(manager) ? [manager, ...others] : others;
}

/** Whose word an absence of some days takes, in turn; nobody's in particular for those without a manager. */
export function approvalsFor(company: Company, person: Person, days = 1): Approval[] {
  return managersAbove(company, person)
    .slice(0, days >= longAbsence ? 2 : 1)
    .map(({ id }) => ({ personId: id, isGiven: false }));
}
