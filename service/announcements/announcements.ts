import { type Company, keptBy, type Person } from '../company';
import { invalid } from '../errors';
import { departmentsAbove } from '../people/departments';
import { has } from '../rights';

/** Whom an announcement is for, by their ids; one without any groups is for everybody. */
export interface Audience {
  offices?: string[];
  users?: string[];
  managers?: string[];
  positions?: string[];
  departments?: { ids: string[]; justManagers: boolean };
}

export interface Announcement {
  id: string;
  title: string;
  body: string;
  description?: string;
  authorId: string;
  fileId?: string;
  audience: Audience;
  createdAt: string;
  /** Drafts have none. */
  publishedAt?: string;
}

export const announcementsOf = keptBy((): Announcement[] => []);

export const writesAnnouncements = (person: Person) =>
  has(person, 'ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT', 'BUSINESS_PARTNER_PRIVILEGES');

const recordIn = (value: unknown): Record<string, unknown> | undefined =>
  typeof value === 'object' && value !== null ? { ...value } : undefined;

const notUnderstood = () => invalid({ 'input.send_to': ['The audience can not be read.'] });

function idsIn(value: unknown) {
  if (value === undefined) return undefined;
  if (!Array.isArray(value) || !value.every(Number.isInteger)) throw notUnderstood();
  return value.map(String);
}

function parsed(text: unknown) {
  try {
    return typeof text === 'string' ? JSON.parse(text) : text;
  } catch {
    throw notUnderstood();
  }
}

/** What can't be read must not end as an announcement to everybody. */
export function audienceIn(text: unknown): Audience {
  const groups = recordIn(parsed(text));
  if (!groups) throw notUnderstood();
  const { offices, users, managers, positions, departments, ...others } = groups;
  if (Object.keys(others).length > 0) throw notUnderstood();
  const chosen = recordIn(departments);
  const ids = idsIn(chosen?.ids);
  if (departments !== undefined && !ids) throw notUnderstood();
  return {
    offices: idsIn(offices),
    users: idsIn(users),
    managers: idsIn(managers),
    positions: idsIn(positions),
    departments: ids && { ids, justManagers: Boolean(chosen?.justManagers) },
  };
}

export function isFor(company: Company, person: Person, { audience }: Announcement) {
  const { offices, users, managers, positions, departments } = audience;
  const groups = [offices, users, managers, positions, departments];
  if (groups.every((group) => group === undefined)) return true;

  const above = departmentsAbove(company, person.departmentId);
  const isChosen = (id: string) => departments?.ids.includes(id);
  return (
    offices?.includes(person.officeId) ||
    users?.includes(person.id) ||
    managers?.includes(person.id) ||
    positions?.includes(person.positionId ?? '') ||
    (departments?.justManagers
      ? company.departments.some(({ id, managerId }) => managerId === person.id && isChosen(id))
      : above.some(isChosen))
  );
}
