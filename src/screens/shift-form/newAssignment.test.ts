import { expect, test, vi } from 'vitest';
import { amongAssignments } from './newAssignment';

vi.mock('@/foundation/session', async (original) => ({
  ...(await original<object>()),
  readProfile: () => ({ name: 'Mai Nabil' }),
}));

const sent = { name: 'Stocktaking', from: '2024-03-20', to: '2024-03-22' };
const kept = {
  ...sent,
  __typename: 'Assignment' as const,
  id: '1',
  workplace_setting: null,
  normalWorkTiming: null,
  locations: null,
  createdBy: { name: 'Mai Nabil' },
  is_holiday: false,
};

test.each([
  ['one’s own', {}, true],
  ['one whose maker isn’t told', { createdBy: null }, true],
  ['another manager’s of the same name', { createdBy: { name: 'Hala Samir' } }, false],
  ['one of another name', { name: 'Fair' }, false],
  ['a longer one', { to: '2024-03-23' }, false],
])('whether %s is the assignment that was sent', (_, details, isSent) => {
  expect(amongAssignments(sent, false).isSent({ ...kept, ...details })).toBe(isSent);
});
