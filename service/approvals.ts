import type { Company, Person } from './company';
import { exception } from './errors';
import { userAnswer } from './people/people';
import { has, type Right } from './rights';
import type { Answer } from './types';

/** Somebody whose word is needed. */
export interface Approval {
  personId: string;
  isGiven: boolean;
}

/** What managers decide on one after the other: requests, loans. */
export interface DecidedInTurn {
  /** In the order in which they are asked; without any, one word of whoever may decide is enough. */
  approvals?: Approval[];
}

const nextApproval = ({ approvals = [] }: DecidedInTurn) => approvals.find(({ isGiven }) => !isGiven);

/** The managers above somebody who have one of the rights, nearest first. */
function managersAbove(company: Company, person: Person, rights: readonly Right[]): Person[] {
  const manager = company.person(person.managerId);
  if (!manager) return [];
  const others = managersAbove(company, manager, rights);
  return has(manager, ...rights) ? [manager, ...others] : others;
}

/** Whose word is needed for somebody, in turn: that of the nearest managers who may decide. */
export const approvalsOf = (company: Company, person: Person, levels: number, ...rights: Right[]) =>
  managersAbove(company, person, rights)
    .slice(0, levels)
    .map(({ id }): Approval => ({ personId: id, isGiven: false }));

/** Whose word is awaited now; nobody named means that of anybody who may decide. */
export function awaitedPeople(subject: DecidedInTurn): string[] {
  const next = nextApproval(subject);
  return next ? [next.personId] : [];
}

/** The levels of a decision as the service tells them. */
export const approvalLevels = (
  company: Company,
  { approvals = [] }: DecidedInTurn,
): Answer<'LayerApproval'>[] =>
  approvals.map(({ personId, isGiven }, index) => ({
    level: index + 1,
    acceptor() {
      const person = company.person(personId);
      return person && userAnswer(company, person);
    },
    isApproved: isGiven,
  }));

/** Refuses who isn't asked yet; business partners needn't wait. */
export function checkTurn(subject: DecidedInTurn, person: Person) {
  const next = nextApproval(subject);
  if (next && next.personId !== person.id && !has(person, 'BUSINESS_PARTNER_PRIVILEGES')) {
    throw exception('The decision of another manager is awaited');
  }
}

/** Gives a word in turn, and answers whether it was the last one. */
export function approve(subject: DecidedInTurn, person: Person) {
  checkTurn(subject, person);
  const next = nextApproval(subject);
  if (next) next.isGiven = true;
  return !nextApproval(subject);
}
