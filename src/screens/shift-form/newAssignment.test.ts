/*
 * Checks that `isSent` recognizes a listed assignment as the one that was sent, and turns down one
 * that differs in name, maker, period, people, timing, place or pay. The cases start from a
 * matching pair, a row of the list and its fetched details, and change one of the two. The service
 * and the profile are mocked, so nothing is fetched.
 */
import { expect, test, vi } from 'vitest';
import { amongAssignments } from './newAssignment';

/**
 * Wraps ids the way the details nest them: '21' becomes { applicable: { user: { id: '21' } } }.
 */
const applicants = (...ids: string[]) => ids.map((id) => ({ applicable: { user: { id } } }));

/** Two days of leave for a late shift. */
const details = {
  assignmentApplicants: applicants('21', '23'),
  employeeExcludes: [],
  normalWorkTiming: { id: '2' },
  retain_default_work_timing: 1,
  treat_as_normal: false,
  is_holiday: null,
  workplace_setting: 'ANY_PLACE',
  assignmentCompensationConfigurations: [{ type: 'leaves', quantity: 2, payment_factor_id: null }],
};
/**
 * Vitest moves `vi.mock` to the top of the file, so what a factory uses has to be hoisted as well.
 * Each case replaces `assignment` in this shared object before it asks.
 */
const answer = vi.hoisted(() => ({ assignment: {} }));

vi.mock('@/components/answers/askService', () => ({ askService: async () => answer }));
vi.mock('@/foundation/session', async (original) => ({
  ...(await original<object>()),
  // Has to equal the maker in `listed`, or the first case would no longer match.
  readProfile: () => ({ name: 'Mai Nabil' }),
}));

const named = { name: 'Stocktaking', from: '2024-03-20', to: '2024-03-22' };
/**
 * Alike to `details` in content but not in form: the ids are numbers in another order, and
 * `is_holiday` is absent where the details have null. The first case passes only if that makes no
 * difference.
 */
const sent = {
  ...named,
  applicable_on_ids: [23, 21],
  assignment_employee_excludes: [],
  normal_work_timing_id: 2,
  retain_default_work_timing: 1,
  treat_as_normal: false,
  workplace_setting: 'ANY_PLACE',
  assignment_compensation_configurations: [{ type: 'leaves', quantity: 2, payment_factor_id: null }],
};
const listed = {
  ...named,
  __typename: 'Assignment' as const,
  id: '1',
  workplace_setting: null,
  normalWorkTiming: null,
  locations: null,
  createdBy: { name: 'Mai Nabil' },
  is_holiday: false,
};

test.each<[string, Partial<typeof listed> | { createdBy: null }, Partial<typeof details>, boolean]>([
  ['one’s own', {}, {}, true],
  ['one whose maker isn’t told', { createdBy: null }, {}, true],
  ['another manager’s of the same name', { createdBy: { name: 'Hala Samir' } }, {}, false],
  ['one of another name', { name: 'Fair' }, {}, false],
  ['a longer one', { to: '2024-03-23' }, {}, false],
  ['one for somebody else', {}, { assignmentApplicants: applicants('21', '22') }, false],
  ['one with another timing', {}, { normalWorkTiming: { id: '3' } }, false],
  ['one elsewhere', {}, { workplace_setting: 'DEFAULT' }, false],
  [
    'one for more',
    {},
    { assignmentCompensationConfigurations: [{ type: 'leaves', quantity: 3, payment_factor_id: null }] },
    false,
  ],
])('whether %s is the assignment that was sent', async (_, row, changes, isSent) => {
  answer.assignment = { ...details, ...changes };
  expect(await amongAssignments(sent, false).isSent({ ...listed, ...row })).toBe(isSent);
});
