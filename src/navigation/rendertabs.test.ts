import { expect, test } from 'vitest';
import { PRIVILEGES } from '@/foundation/privileges';
import { signInAs } from '@/foundation/signInAs';
import type { UserProfile } from '@/state/types';
import { rendertabs, type TabKey } from './rendertabs';

const {
  VIEW_EMPLOYEES: employees,
  VIEW_EMPLOYEE_REQUESTS: inbound,
  VIEW_REQUESTS: own,
  BUSINESS_PARTNER_PRIVILEGES: partner,
} = PRIVILEGES;

test.each<[string | undefined, string[], TabKey[]]>([
  ['Employee', [employees, inbound, own], ['MiniRoster', 'Employees']],
  ['Employee', [inbound, own], ['MiniRoster', 'HrRequests']],
  ['Employee', [own], ['MiniRoster', 'MyRequests']],
  ['Employee', [], ['MiniRoster']],
  ['employee', [], []],
  ['Owner', [own, inbound, employees], ['Employees', 'HrRequests']],
  ['Owner', [partner, own], ['Employees', 'HrRequests']],
  ['Office', [inbound, own], ['HrRequests', 'MyRequests']],
  [undefined, [], []],
])('%s with the rights %j has %j', (user_type, prviliege_ids, keys) => {
  const userProfile: UserProfile = { user_type, prviliege_ids };
  signInAs(userProfile);
  expect(rendertabs(userProfile)).toEqual(keys);
});
