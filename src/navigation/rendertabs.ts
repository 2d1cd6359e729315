import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import type { UserProfile } from '@/state/types';

export type TabKey = 'MiniRoster' | 'Employees' | 'HrRequests' | 'MyRequests';

const MOST_KEYS = 2;

const { VIEW_EMPLOYEES, VIEW_EMPLOYEE_REQUESTS, VIEW_REQUESTS } = PRIVILEGES;

/** Who earns each key. The first ones win, whatever the order of the tabs. */
const earned: [TabKey, (profile: UserProfile) => boolean][] = [
  ['MiniRoster', ({ user_type }) => user_type === 'Employee'],
  ['Employees', () => checkPrivileges({ privileges: [VIEW_EMPLOYEES], allowBP: true })],
  ['HrRequests', () => checkPrivileges({ privileges: [VIEW_EMPLOYEE_REQUESTS], allowBP: true })],
  ['MyRequests', () => checkPrivileges({ privileges: [VIEW_REQUESTS] })],
];

/** The features that the signed-in user has as tabs; the menu offers the others. */
export function rendertabs(userProfile: UserProfile): TabKey[] {
  return earned
    .filter(([, earns]) => earns(userProfile))
    .map(([key]) => key)
    .slice(0, MOST_KEYS);
}
