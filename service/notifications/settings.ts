/*
 * Keeps, for each person of a company, by which channels they hear of which events. The defaults
 * are copied at the first reading, and that copy is what later readings return and changes are
 * made to.
 */
import { type Company, keptBy, type Person } from '../company';

interface NotificationSetting {
  id: string;
  name: string;
  type: 'email' | 'phone' | 'both';
  isForManagers: boolean;
  email: boolean;
  phone: boolean;
}

/**
 * The type says which channels can be changed; a channel outside it starts as false.
 */
const settingsByDefault: readonly NotificationSetting[] = [
  { id: '1', name: 'Request accepted', type: 'both', isForManagers: false, email: true, phone: true },
  { id: '2', name: 'Request rejected', type: 'both', isForManagers: false, email: true, phone: true },
  { id: '3', name: 'Shift reminder', type: 'phone', isForManagers: false, email: false, phone: true },
  { id: '4', name: 'Monthly payslip', type: 'email', isForManagers: false, email: true, phone: false },
  { id: '5', name: 'New request', type: 'both', isForManagers: true, email: false, phone: true },
  { id: '6', name: 'Late sign in', type: 'phone', isForManagers: true, email: false, phone: true },
];

export const notificationNames = settingsByDefault.map(({ name }) => name);

const kept = keptBy(() => new Map<string, NotificationSetting[]>());

/** By which ways somebody hears of what; those who manage nobody have no events of employees. */
export function settingsOf(company: Company, person: Person) {
  // The same list is handed out each time, which is how a change made by a caller lasts.
  const known = kept(company).get(person.id);
  if (known) return known;
  const isManager = company.people.some(({ managerId }) => managerId === person.id);
  // Each setting is copied, since it is changed in place later: shared objects would change the
  // defaults for everybody.
  const settings = settingsByDefault
    .filter(({ isForManagers }) => isManager || !isForManagers)
    .map((setting) => ({ ...setting }));
  kept(company).set(person.id, settings);
  return settings;
}
